import { BigNum, type StoredBigNum } from '../../frame/number/BigNum';
import { Data, VO } from '../../frame/view/MVCS';
import { economy } from '../economy/IdleGameCtrl';

/** Work in the player's absence, and what it was worth when the popup offered it. */
export class Owed {
  seconds = 0;
  gold: StoredBigNum = new BigNum();
}

export class OwedVO extends VO {
  /** One for the popup, and one for each video that hasn't answered. */
  list: Owed[] = [];

  override saveField() {
    return ['list'];
  }
}

/** The pay that the player was offered and hasn't collected. It outlasts the run, as the gold that it was. */
export class OwedData extends Data<OwedVO> {
  override NAME = 'OwedData';
  override _vo = new OwedVO();
  /** Earlier runs have left something, which hasn't been offered again yet. */
  hasLeftOver = false;

  override init() {
    this.takeOverSeconds();
    this.hasLeftOver = this.vo.list.length > 0;
  }

  /** Older saves hold the bare seconds, among the fields of the economy. */
  private takeOverSeconds() {
    const { uncollected: seconds } = economy().vo as { uncollected?: unknown };
    // rounding has left crumbs there
    if (typeof seconds !== 'number' || seconds < 1) return;
    this.keep({ seconds, gold: economy().getProdByEverySecond().mul(new BigNum(seconds)) });
  }

  /** What earlier runs left, in one sum. It is given out once, for the popup's offer. */
  takeLeftOver() {
    const sum = { seconds: 0, gold: new BigNum() };
    if (!this.hasLeftOver) return sum;
    this.hasLeftOver = false;
    for (const { seconds, gold } of this.vo.list.splice(0)) {
      sum.seconds += seconds;
      sum.gold.add(gold);
    }
    return sum;
  }

  /** The economy is saved along: it counts this absence as settled. */
  keep(owed: Owed) {
    if (!this.vo.list.includes(owed)) this.vo.list.push(owed);
    this.saveData();
    economy().saveData();
  }

  remove(owed: Owed) {
    this.vo.list = this.vo.list.filter(each => each !== owed);
  }
}
