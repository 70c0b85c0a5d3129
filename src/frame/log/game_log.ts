/*
 * Passes analytics events on to the host. Nothing is relayed until `init` has subscribed the
 * handlers.
 */
import { EventSystem } from '../EventSystem';
import { host } from '../host';

const STYLE = 'color:#F500FF';

/** Relays analytics events to the host. */
export class game_log {
  init() {
    EventSystem.on('gamelog', this.onGameLog, this);
    EventSystem.on('gameTime-log', this.onGameTimeLog, this);
    EventSystem.on('gameLevel-log', this.onGameLevelLog, this);
    EventSystem.on('language-init', this.onLanguageInit, this);
  }

  onGameLog(name: string, subEvent: unknown = 'count') {
    // The sub-event becomes the key and the value stays 1: 3 gives `{"k_3":1}`, an omitted one
    // `k_count`, and 0 or an empty string `k_0`.
    const json = JSON.stringify({ [`k_${subEvent || '0'}`]: 1 });
    host.gameLog(name, json);
    console.log(`%c [GameLog] 事件打点: ${name}  子事件 ${json}`, STYLE);
  }

  onGameTimeLog(isBegin: boolean, page: string) {
    host.gameTimePageLog(isBegin, page);
  }

  onGameLevelLog(level: number) {
    host.gameLevelLog(level);
    console.log(`%c [GameLog] **** 关卡打点: ${level} ****}`, STYLE);
  }

  onLanguageInit(code: string) {
    host.gainLanguage(code);
  }
}
