import { units } from './units';

/** A number as it is stored: `_num` × 10^`_unit`. */
export interface StoredBigNum {
  _num: number;
  _unit: number;
}
type Changed = (before: BigNum, now: BigNum) => void;

/** When two terms differ by more powers of ten than this, their sum is the larger one. */
const PRECISION = 14;
/** Beyond the last unit a figure grows up to these powers of ten, and from there on takes a second unit. */
const LONGEST_FIGURE = 12;
const rounded = (value: number) => Number(value.toFixed(PRECISION));

/** A number of any size, for money. Its arithmetic changes the number itself and returns it. */
export class BigNum implements StoredBigNum {
  _num = 0;
  _unit = 0;
  _lastUnit = 0;
  _lastNum = 0;
  changeCallBack: Changed = () => {};

  constructor(value?: number | StoredBigNum, unit = 0) {
    if (typeof value === 'object') {
      this._num = value._num;
      this._unit = value._unit;
    } else {
      this._num = value || 0;
      this._unit = unit;
    }
    this.format();
  }

  get num() {
    return this._num;
  }
  set num(value: number) {
    const before = new BigNum(this._lastNum, this._lastUnit);
    this._num = value;
    const now = new BigNum(value, this._unit);
    this.format();
    this.changeCallBack(before, now);
  }

  /** Setting the exponent calls no callback: set `num` afterwards. */
  get unit() {
    return this._unit;
  }
  set unit(value: number) {
    this._lastNum = this._num;
    this._lastUnit = this._unit;
    this._unit = value;
  }

  /** Brings the mantissa to one digit before the point. */
  format() {
    const size = Math.abs(this._num);
    this._lastUnit = this._unit;
    this._lastNum = this._num;
    if (size === 0) this._unit = 0;
    else if (size < 1) this.shift(-this.getNumPow(1 / size) - 1);
    else if (size >= 10) this.shift(this.getNumPow(size));
  }

  private shift(powers: number) {
    this._unit += powers;
    this._num = rounded(powers < 0 ? this._num * 10 ** -powers : this._num / 10 ** powers);
  }

  add(other: StoredBigNum) {
    const gap = this._unit - other._unit;
    if (other._num === 0) return this;
    if (this._num === 0 || gap < -PRECISION) {
      this.unit = other._unit;
      this.num = other._num;
    } else if (gap <= PRECISION) this.num = this._num + other._num / 10 ** gap;
    return this;
  }

  sub(other: StoredBigNum) {
    return this.add({ _num: -other._num, _unit: other._unit });
  }

  mul(other: StoredBigNum) {
    this.unit = this._unit + other._unit;
    this.num = this._num * other._num;
    return this;
  }

  div(other: StoredBigNum) {
    this.unit = this._unit - other._unit;
    this.num = this._num / other._num;
    return this;
  }

  /** For whole powers from 0 up. */
  pow(power: number) {
    const result = new BigNum(1);
    const square = new BigNum(this);
    for (let left = power; left > 0; left = Math.floor(left / 2)) {
      if (left % 2 === 1) result.mul(square);
      square.mul(square);
    }
    this.unit = result._unit;
    this.num = result._num;
    return this;
  }

  lt(other: StoredBigNum) {
    return this.compare(other) < 0;
  }
  gte(other: StoredBigNum) {
    return this.compare(other) >= 0;
  }
  lte(other: StoredBigNum) {
    return this.compare(other) <= 0;
  }

  /** Negative, zero or positive when this number is smaller than, equal to or larger than the other. */
  private compare(other: StoredBigNum) {
    if (this._num * other._num <= 0) return this._num - other._num;
    const gap = this._unit - other._unit;
    // a mantissa may be a full 10, so neighbours are compared by value
    return Math.abs(gap) > 1 ? gap * this._num : this._num * 10 ** gap - other._num;
  }

  /** The display text: 1234 is "1.23K". Below a thousand, `roundUp` leaves no fraction. */
  getNumStr(roundUp = true): string {
    const last = units.length - 1;
    const beyond = this._unit - 3 * last;
    if (beyond > LONGEST_FIGURE) return new BigNum(this._num, beyond).getNumStr() + units[last];
    if (beyond >= 3) return this.figure(beyond) + units[last];
    const [group, rest] = this._unit < 0 ? [0, this._unit] : this.getPowInfo();
    return this.figure(rest, roundUp && this._unit < 3) + units[group];
  }

  private figure(powers: number, roundUp = false) {
    const value = Number((this._num * 10 ** powers).toFixed(10));
    const shown = roundUp ? Math.ceil(value) : value;
    return this.getIsFloat(shown) ? shown.toFixed(2) : `${shown}`;
  }

  /** How many powers of ten a positive number has. */
  getNumPow(value: number) {
    return Number(Math.trunc(value).toExponential().split('e')[1]);
  }

  /** The powers of a thousand, and the powers of ten beyond them. */
  getPowInfo(): [number, number] {
    return [Math.abs(Math.floor(this._unit / 3)), this._unit % 3];
  }

  getIsFloat(value: number) {
    return `${value}`.includes('.');
  }

  // ---- fixed names; the game itself never calls them

  eq(other: StoredBigNum) {
    return this.compare(other) === 0;
  }
  gt(other: StoredBigNum) {
    return this.compare(other) > 0;
  }

  /** Turns a negative number into zero. */
  checkZero() {
    if (this._num < 0) {
      this._num = 0;
      this._unit = 1;
    }
    return this;
  }

  log(base: number) {
    const value = (Math.log(this._num) + this._unit * Math.LN10) / Math.log(base);
    this.unit = 0;
    this.num = value;
    return this;
  }
}
