import { picture } from '#engine';
import type { Collider } from '#physics';
import { beach, coral, paint, standingAt, white } from '#scenery';
import { stroke, wait } from '#solving';
import { heading } from './kit/art';
import type { Land } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

/** How many drops fall into the hole before the monster has passed it. */
const TUNNEL_DROPS = 2;

export class vantu_kel_level_362 extends MonsterRescue {
  /** The reason for a loss is the way that the water took. */
  protected override explainLoss(_own: Collider, other: Collider) {
    const drop = this.hazardLayer.children.indexOf(other.node);
    if (drop >= 0)
      this.passed = this.missed = drop < TUNNEL_DROPS ? '水走的是地道！' : '地道堵上了，天上还漏！再补一笔！';
  }
}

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
 * The monster sets off right above a hole, and a tunnel leads from there to the calf's side: under a roof, however long,
 * the calf gets wet from below. A wall that shuts the tunnel's end needs a roof too, for what runs down the dune.
 */
export default monsterLevel(
  vantu_kel_level_362,
  {
    backdrop: beach({ variant: 2, sunless: true, horizon: -250 }),
    land: sand,
    skyline: [heading(1)],
    surface: '-360,182 -285,182 -262,130 -262,-250 -225,-340 -150,-385 -90,-400 110,-400 360,-215',
    ledges: ['-180,130 -162,180 -125,165 -108,-300 -150,-300 -172,-270 -180,-220'],
    pit: '-262,130 -180,130 -108,-300 -108,-400 -150,-385 -225,-340 -262,-250',
    groundFriction: 0,
    calf: [45, -400],
    noDraw: {
      // up to the rope, or the bucket would swing through a line
      areas: ['-600,281 600,281 600,190 -148,190 -130,-250 -118,-300 -118,-420 -600,-420'],
      signs: '-225,-100',
      free: [120, 0],
    },
    tick: [150, 70],
    rewards: [
      picture('crab', 'crab', { ...standingAt(282, -266, 110), angle: 36 }),
      picture('ring', 'ring-buoy', { x: 240, y: -170, width: 86, height: 86 }),
    ],
  },
  { from: -270, distance: 544, seconds: 6, drops: 16 },
);

export const solve = [stroke([-80, -385], [-80, -185], [170, -185]), wait(5)];
export const wrong = [stroke([-110, 130], [330, 60]), wait(5)];
