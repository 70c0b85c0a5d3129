import { storage } from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { EventSystem } from '../../frame/EventSystem';
import { GameUtils } from '../../frame/GameUtils';
import { switched } from '../../frame/host';

/** What things cost in keys, and what a video brings. */
export const HINT = 50;
export const SKIP = 100;
export const KEYS_PER_VIDEO = 50;

const WELCOMED = 'notNewHand';

/** Keys as a reward, and a word about them. */
export function giveKeys(count = KEYS_PER_VIDEO) {
  GameData.instance.addKey(count);
  GameUtils.showText(formatStr('脑力币+%d', count));
}

/** The same with stamina. */
export function givePower(count: number) {
  GameData.instance.addPower(count);
  EventSystem.emit('power-change');
  GameUtils.showText(formatStr('体力值+%d', count));
}

/** Whichever comes first, the first stamina display or the first level's price, gives a new player the first stamina. */
export function giveFirstPower() {
  if (storage.get(WELCOMED) !== null) return;
  GameData.instance.setPower(switched('staminadefault'));
  storage.set(WELCOMED, 'true');
}

/** What a level costs; with nothing left it costs nothing. */
export function payEntry() {
  giveFirstPower();
  const { instance: data } = GameData;
  data.setPower(Math.max(data.getPowerNow() - 1, 0));
  EventSystem.emit('power-change');
}
