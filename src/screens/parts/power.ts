import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { EventSystem } from '../../frame/EventSystem';
import { GameUtils } from '../../frame/GameUtils';
import { GameLaunch } from '../splash/GameLaunch';
import { switched } from './switched';

/** Stamina for a video, and a word about it. */
export function givePower(count: number) {
  GameData.instance.addPower(count);
  EventSystem.emit('power-change');
  GameUtils.showText(formatStr('体力值+%d', count));
}

/** What a level costs; with nothing left it costs nothing. */
export function payEntry() {
  const { instance: data } = GameData;
  data.setPower(Math.max(data.getPowerNow() - 1, 0));
  EventSystem.emit('power-change');
}

/** The stamina bar has buttons of its own, some of which come when a level takes long. */
export const hasTimedButtons = () => GameLaunch.instance.isOpenPowerSystem && switched('Adpannel') === 2;
