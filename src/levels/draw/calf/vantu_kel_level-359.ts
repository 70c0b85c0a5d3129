import { node, picture, Skeleton } from '#engine';
import { forest, ink, leaf, paint, painting, standingAt } from '#scenery';
import { stroke, wait } from '#solving';
import { woods } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

const { edged, line, oval, times, at } = paint;

export class vantu_kel_level_359 extends MonsterRescue {
  /** This monster has watered a flower, and is in love with it. */
  protected override onDecided(isWon: boolean) {
    isWon ? this.monster.get(Skeleton)!.set(1, 'swoon', true) : super.onDecided(false);
  }
}

const stem = [
  line(ink, 20, 0, 0, 0, 660),
  line(leaf, 9, 0, 0, 0, 660),
  times(5, i => at(0, 60 + i * 110, edged(oval(i % 2 ? 30 : -30, 0, 60, 28, leaf)), 1, i % 2 ? 25 : -25)),
];

/** The calf sits in a hollow that gathers every drop: the umbrella must be wider than the hollow. */
export default monsterLevel(
  vantu_kel_level_359,
  {
    backdrop: forest({ variant: 0, horizon: -300 }),
    land: woods,
    surface: '-360,-420 -230,-420 -190,-290 -70,-350 70,-350 190,-290 230,-420 360,-420',
    calf: [0, -350],
    noDraw: { areas: ['-185,-360 185,-90'], signs: '135,-140' },
    rewards: [
      node(
        'giant',
        { x: 322, y: -424 },
        painting('stem', {}, stem),
        picture('blossom', 'flower-glad', { y: 725, scale: 0.85 }),
      ),
      picture('tulip', 'tulip', standingAt(-295, -424, 140)),
    ],
  },
  { from: -230, distance: 454, seconds: 5, drops: 16 },
);

export const solve = [stroke([-260, -90], [-150, 0], [0, 30], [150, 0], [260, -90]), wait(5)];
export const wrong = [stroke([-70, -40], [70, -40]), wait(5)];
