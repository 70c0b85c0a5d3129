import { storage } from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { EventSystem } from '../../frame/EventSystem';
import { GameUtils } from '../../frame/GameUtils';
import { switchNumber } from '../../frame/host';

/** What things cost in keys. */
export const HINT_PRICE = 50;
export const SKIP_PRICE = 100;
/** The keys that a video brings. */
export const KEYS_PER_VIDEO = 50;
/** On the result screen it brings more. */
export const KEYS_PER_RESULT_VIDEO = 75;

const FIRST_POWER_GIVEN = 'notNewHand';

/** Grants keys and shows a notice. */
export function giveKeys(count = KEYS_PER_VIDEO) {
  GameData.instance.addKey(count);
  GameUtils.showText(formatStr('脑力币+%d', count));
}

/** Grants stamina and shows a notice. */
export function givePower(count: number) {
  GameData.instance.addPower(count);
  EventSystem.emit('power-change');
  GameUtils.showText(formatStr('体力值+%d', count));
}

/** Gives a new player the starting stamina, once. Every stamina display and every level entry calls this. */
export function giveFirstPower() {
  if (storage.get(FIRST_POWER_GIVEN) !== null) return;
  GameData.instance.setPower(switchNumber('staminadefault'));
  storage.set(FIRST_POWER_GIVEN, 'true');
}

/** Takes a level's one point of stamina, but never goes below 0. */
export function payEntry() {
  giveFirstPower();
  const { instance: data } = GameData;
  data.setPower(Math.max(data.getPowerNow() - 1, 0));
  EventSystem.emit('power-change');
}
