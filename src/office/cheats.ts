/*
 * Gives the cheat panel checked access to the economy. Each method validates its input first and
 * returns false without changing anything when an id is not in the tables or a number is out of
 * range.
 */
import { BigNum } from '../frame/number/BigNum';
import type { OfficeCheats } from '../screens/splash/IdleGameEntry';
import { economy } from './economy/IdleGameCtrl';
import { tables } from './tables';

/**
 * Accepts 1, 2, 3 and so on; refuses 0, negatives, fractions, NaN and anything above the safe
 * integer limit.
 */
const isCount = (value: number) => Number.isSafeInteger(value) && value > 0;

/** What the cheat panel's office buttons do. */
export const cheats: OfficeCheats = {
  setAdviserLevel(id, level) {
    if (!tables.Consult.get(id) || !isCount(level)) return false;
    economy().setAdviserLevelByID(id, level);
    return true;
  },

  setOfficeLevel(id, level) {
    if (!tables.Office.get(id) || !isCount(level)) return false;
    economy().setOfficeLevelByID(id, level);
    return true;
  },

  setOfficeCanUnlock(id) {
    if (!tables.Office.get(id)) return false;
    economy().setOfficeCanUnlock(id, true);
    economy().saveData();
    return true;
  },

  // Replaces the balance instead of adding to it: the whole present gold is paid away, then the
  // new amount is added. An exponent of 0 is refused, as isCount starts at 1.
  setGold(mantissa, exponent) {
    if (!(Number.isFinite(mantissa) && mantissa > 0) || !isCount(exponent)) return false;
    const data = economy();
    data.pay(new BigNum(data.getIdleGold()));
    data.addIdleGold(new BigNum(mantissa, exponent));
    data.saveData();
    return true;
  },
};
