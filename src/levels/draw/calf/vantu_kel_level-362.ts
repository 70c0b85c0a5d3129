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

/**
 * A tunnel leads from the top of the dune to the calf's side, so water gets into any house around it. One long slide from
 * above the hole to the far side of the calf keeps everything out.
 */
export default monsterLevel(
  vantu_kel_level_362,
  {
    backdrop: beach({ variant: 2, sunless: true, horizon: -250 }),
    land: sand,
    surface: '-360,95 -290,95 -265,40 -265,-250 -200,-340 -110,-380 -60,-400 110,-400 360,-200',
    ledges: ['-185,40 -150,95 -120,95 -75,-60 -62,-300 -100,-300 -150,-275 -185,-200'],
    pit: '-265,40 -185,40 -62,-300 -62,-400 -200,-340 -265,-250',
    groundFriction: 0,
    calf: [0, -400],
    noDraw: {
      areas: ['-600,85 -135,85 -90,-60 -72,-300 -72,-420 -600,-420'],
      signs: '-225,-100',
    },
    passed: '天上漏，地道也漏！',
    missed: '水走的是地道！',
    tick: [150, 70],
    rewards: [
      picture('crab', 'crab', { ...standingAt(270, -275, 110), angle: 36 }),
      picture('ring', 'ring-buoy', { x: 232, y: -170, width: 86, height: 86 }),
    ],
  },
  { from: -270, distance: 544, seconds: 6, drops: 16 },
);

export const solve = [stroke([-310, 130], [-100, 120], [50, -170], [130, -395]), wait(5)];
export const wrong = [stroke([-60, -190], [75, -190], [85, -395]), wait(5)];
