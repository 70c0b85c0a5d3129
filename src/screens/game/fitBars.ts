import { Shrinks } from '../../frame/fit/Shrinks';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { hasTimedButtons } from '../parts/topBar';
import { GameLaunch } from '../splash/GameLaunch';
import type { LevelGameView } from './LevelGameView';

/** What two half buttons and the gaps beside the level's number take. */
const BUTTONS = 116;
/** A button whose middle is here would touch the counter in the corner. */
const BESIDE_COUNTER = 210;
/** In less room the number would be too small to read. */
const LEAST_ROOM = 120;

/**
 * Hides what the stamina bar replaces or the host has itself. The level's number then stands between the buttons, or
 * above them where they leave no room.
 */
export function fitBars({ currency, imgVideoBg, btnHome, btnSetting, lblLevel }: LevelGameView) {
  if (GameLaunch.instance.isOpenPowerSystem) for (const each of [currency, imgVideoBg, btnHome]) each.active = false;
  if (Platform.instance.getIsWeChat() || isQuickGame()) btnHome.active = false;

  const { x: left } = btnSetting;
  const right = btnHome.active || isQuickGame() ? btnHome.x : BESIDE_COUNTER;
  const room = hasTimedButtons() ? 0 : right - left - BUTTONS;
  if (room < LEAST_ROOM) {
    Object.assign(lblLevel.node, { x: 0, y: 66 });
    lblLevel.size = 30;
  } else {
    lblLevel.node.x = (left + right) / 2;
    lblLevel.node.get(Shrinks)!.room = room;
  }
}
