/*
 * Checks numbers kept as a digit part and a power of ten, from how they are normalised and
 * reckoned with to how they compare, read as text and report changes.
 */
import { expect, test } from 'vitest';
import { BigNum } from '../../src/frame/number/BigNum';

const big = (value: number, unit = 0) => new BigNum(value, unit);
const written = ({ _num, _unit }: BigNum) => `${_num}e${_unit}`;

test('numbers keep one digit before the point', () => {
  expect(written(big(1234))).toBe('1.234e3');
  expect(written(big(0.5))).toBe('5e-1');
  expect(written(big(0.1))).toBe('10e-2');
  expect(written(big(-4567))).toBe('-4.567e3');
  expect(written(big(3, 5).checkZero())).toBe('3e5');
  expect(written(big(-3).checkZero())).toBe('0e1');
});

test('arithmetic over any distance', () => {
  expect(written(big(1, 20).add(big(1)))).toBe('1e20');
  expect(written(big(1, 3).add(big(5, 20)))).toBe('5e20');
  expect(written(big(1500).sub(big(600)))).toBe('9e2');
  expect(written(big(0).add(big(5, -20)))).toBe('5e-20');
  expect(written(big(4, 300).mul(big(5, 300)))).toBe('2e601');
  expect(written(big(1, 3).div(big(4)))).toBe('2.5e2');
  // 2000 × log10(2) is about 602.06, hence the power 602 and a digit part near 10^0.06.
  const power = big(2).pow(2000);
  expect(power.unit).toBe(602);
  expect(power.num).toBeCloseTo(1.1481306952742545, 8);
  expect(big(1, 12).log(10).num).toBeCloseTo(1.2);
});

test('comparisons go by value', () => {
  // Sorted by value, so the place in the list says what each comparison must return; among
  // negative numbers the greater power makes the smaller number.
  const rising = [big(-5, 9), big(-5, 3), big(-2, 3), big(-0.5), big(0), big(1, -9), big(0.1), big(5), big(5, 3)];
  for (const [i, a] of rising.entries()) {
    for (const [j, b] of rising.entries()) {
      const compared = { lt: a.lt(b), lte: a.lte(b), eq: a.eq(b), gte: a.gte(b), gt: a.gt(b) };
      const expected = { lt: i < j, lte: i <= j, eq: i === j, gte: i >= j, gt: i > j };
      expect(compared, `${written(a)} and ${written(b)}`).toEqual(expected);
    }
  }
  expect(big(-1).checkZero().eq(big(0))).toBe(true);
  expect(big(0.1).eq(big(1, -1))).toBe(true);
});

// Suffixes change with each factor of a thousand, up to oz for 1e1182. Beyond that the count
// before oz grows: 1.5e1194 is 1500000000000oz, and 1.5e1195, ten times as much, has a count with
// a suffix of its own, 15T.
test.each([
  [big(0), '0 '],
  [big(12.5), '13 '],
  [big(110), '110 '],
  [big(999), '999 '],
  [big(1234), '1.23K'],
  [big(2000), '2K'],
  [big(45600), '45.60K'],
  [big(110000), '110K'],
  [big(1, 100), '10bc'],
  [big(1, 1184), '100oz'],
  [big(1.5, 1187), '150000oz'],
  [big(1.23456, 1185), '1234.56oz'],
  [big(1.5, 1194), '1500000000000oz'],
  [big(1.5, 1195), '15Toz'],
  [big(2.5, 1198), '25aaoz'],
  [big(0.5), '1 '],
])('%o reads %s', (value, text) => {
  expect(value.getNumStr()).toBe(text);
});

test('a change of the number is told once, with both values', () => {
  const money = big(1234);
  const told: string[][] = [];
  money.changeCallBack = (before, now) => told.push([written(before), written(now)]);
  // A new power alone is not told; setting `num` afterwards reports both changes at once.
  money.unit = 4;
  expect(told).toEqual([]);
  money.num = 2;
  expect(told).toEqual([['1.234e3', '2e4']]);
  expect(money.getNumStr(false)).toBe('20K');
  expect(big(12.5).getNumStr(false)).toBe('12.50 ');
});
