/*
 * Reports a login through game log events and host calls, then asks for the next level to be
 * preloaded. The events go out at once, while the host calls wait until the switches are known or
 * their request has failed. A module flag keeps later visits to the title from reporting again.
 */
import { onReset } from '#engine';
import { GameData } from '../../data/GameData';
import { EventSystem } from '../../frame/EventSystem';
import { switchNumber } from '../../frame/host';
import { Platform } from '../../hosts/Platform';

const log = (what: string) => console.log(`[GameStart] --> ${what}`);

let isSent = false;
// Module state outlives a scene, so the flag needs clearing when the engine resets.
onReset(() => {
  isSent = false;
});

/** Sends the login analytics and preloads the next level, once per run. */
export function sendFirstReport() {
  if (isSent) return;
  isSent = true;
  const { instance: data } = GameData;
  const day = data.getLoginDay();
  // Counts the first login of a day, except on day 1: day 3 with top level 12 emits Day_marker_3
  // with "12".
  if (data.getCurDayLoginNum() === 1 && day !== 1) {
    EventSystem.emit('gamelog', `Day_marker_${day}`, `${data.getTopLevel()}`);
  }
  EventSystem.emit('gamelog', 'game_in');
  EventSystem.emit('gamelog', 'game_loading');
  whenSwitchesAreKnown(() => tellHost(day, data.getIsNewUser()));
  EventSystem.emit('preload-level');
}

/** Calls back at once when there is no server or it has answered; otherwise when its request ends. */
function whenSwitchesAreKnown(act: () => void) {
  const { server } = Platform.instance;
  if (!server.isChildren || server.isGetServer) {
    log('the switches are known');
    return act();
  }
  log('waiting for the switches');
  const answered = () => {
    // One listener serves both events, so it is removed before acting; otherwise a second event
    // would send the reports again.
    EventSystem.offTarget(answered);
    act();
  };
  for (const event of ['bms-switch', 'bms-switch-fail'] as const) EventSystem.on(event, answered, answered);
}

function tellHost(day: number, isNew: boolean) {
  log('sending the login reports');
  const { instance: platform } = Platform;
  platform.gameLoginDayLog(day);
  platform.gameUserTypeLog(isNew ? 'new_type' : 'old_type');
  platform.gainDayTime(day);
  platform.authorizeTrack(switchNumber('tktp'));
}
