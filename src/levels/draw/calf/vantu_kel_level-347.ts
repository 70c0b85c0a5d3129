import { backOut, box, cubicIn, type Point, picture, tween } from '#engine';
import { restingOn } from '#lines';
import type { Collider } from '#physics';
import { cream, farm, paint, painting, standingAt, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { trinket } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { BOMB_RADIUS, bomb } from './kit/hazards';
import { pasture } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';
import { Tag } from './kit/tags';

const { at, disc, edged, line, oval, times } = paint;

const maize = (i: number) =>
  at(
    0,
    0,
    [
      line('#6DB33A', 8, 0, 0, 0, 60),
      edged(oval(0, 74, 26, 56, sun)),
      edged(oval(-14, 48, 18, 52, '#6DB33A')),
      edged(oval(14, 44, 18, 46, '#8FD14F')),
    ],
    1,
    i % 2 ? 5 : -5,
  );
const popcorn = times(40, i => {
  const kernel = trinket(disc(-9, 0, 22, cream), disc(9, 2, 24, i % 3 ? cream : '#FFE08A'), disc(0, 12, 22, cream));
  return at(((i * 111) % 180) - 90, 106 - 2.1 * i, kernel, 1, i * 97);
});

const surface = '-360,40 -10,-120 -10,-390 230,-390 230,-150 360,-140';
const SLOPE_END = -10;
const BOMB_X = -270;
/** Where the bomb lands in the maize at the win. */
const BANK: Point = { x: 300, y: -100 };
/** A line higher above the slope lets the bomb through below. */
const GAP = 20;

export class vantu_kel_level_347 extends CalfRescue {
  protected override rewardDelay = 0.6;

  /** Wherever the bomb lands in the maize there is popcorn; from the bank it tumbles down to the calf. */
  protected override onDecided(isWon: boolean) {
    if (!isWon) return;
    const [popcorn] = this.rewards;
    const { x, y } = popcorn!;
    popcorn!.position = BANK;
    tween(popcorn!).wait(this.rewardDelay).to(0.25, { x }).to(0.3, { y }, cubicIn);
  }

  protected override explainLoss(_own: Collider, other: Collider) {
    if (other.tag === Tag.bomb) tween(this.rewards[0]!).set({ scale: 0 }).show().to(0.4, { scale: 1 }, backOut);
    const ahead = this.strokes.filter(corners => box.centre(box.around(corners)).x > BOMB_X);
    if (!ahead.length) this.passed = this.missed;
    else if (this.hasGap(ahead)) this.passed = this.missed = '线底下有缝，它钻过去了！';
  }

  private hasGap(strokes: Point[][]) {
    const overSlope = strokes.flat().filter(({ x }) => Math.abs(x) < 360 && x < SLOPE_END);
    return overSlope.length > 0 && overSlope.every(({ x, y }) => y > restingOn(surface, x, 0).y + GAP);
  }
}

/** In the maize a bomb rolls towards the calf's pit: a wall on the slope stops it. */
export default rescueLevel(vantu_kel_level_347, {
  backdrop: farm({ variant: 1, time: 'dawn', horizon: -110 }),
  land: { ...pasture, plant: maize },
  surface,
  pit: '-10,-150 230,-150 230,-390 -10,-390',
  calf: [110, -390],
  hazards: [bomb(restingOn(surface, BOMB_X, BOMB_RADIUS))],
  rewards: [painting('popcorn', { x: 110, y: -390 }, popcorn), picture('tub', 'popcorn', standingAt(298, -148, 150))],
  lastStop: [BANK.x, BANK.y],
  guide: '-60,-95 -60,90',
});

export const solve = [stroke([-60, -100], [-60, 90]), wait(5)];
export const wrong = [stroke([280, -130], [280, 40]), wait(5)];
