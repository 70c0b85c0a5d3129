import { picture } from '#engine';
import { beach, coral, paint, standingAt, white } from '#scenery';
import { stroke, wait } from '#solving';
import type { Land } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

export class vantu_kel_level_362 extends MonsterRescue {}

const { at, dome, star } = paint;

const sand: Land = {
  soil: '#F5D6A0',
  cover: '#FFF0CC',
  mark: (color, i) =>
    i % 11
      ? i % 2 === 0 && paint.disc(0, 0, 8, color)
      : at(0, 0, i % 2 ? star(0, 0, 36, coral) : dome(0, -10, 34, 24, white), 1, i * 7),
  outfit: 'daisy',
};

/** Drops roll down both slopes of a hole in the sand: a roof alone is not enough. */
export default monsterLevel(
  vantu_kel_level_362,
  {
    backdrop: beach({ variant: 2, sunless: true, horizon: -250 }),
    land: sand,
    surface: '-360,-200 -90,-400 90,-400 360,-200',
    calf: [0, -400],
    noDraw: { areas: ['-600,-400 -180,278', '180,-400 600,278'], signs: '270,-60' },
    passed: '水不敲门，有缝就进！',
    missed: '水不敲门，有缝就进！',
    rewards: [
      picture('crab', 'crab', { ...standingAt(-270, -275, 110), angle: -36 }),
      picture('ring', 'ring-buoy', { x: -232, y: -170, width: 86, height: 86 }),
    ],
  },
  { from: -270, distance: 544, seconds: 6, drops: 16 },
);

export const solve = [stroke([-133, -372], [-133, -195], [133, -195], [133, -372]), wait(5)];
export const wrong = [stroke([-135, -195], [135, -195]), wait(5)];
