import { restingOn } from '#lines';
import type { Collider } from '#physics';
import { cream, ink, leaf, outerSpace, paint, painting, white } from '#scenery';
import { stroke, wait } from '#solving';
import { solid, trinket, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { plank, WOOL_RADIUS, woolBoulder } from './kit/hazards';
import { moon } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';
import { Tag } from './kit/tags';

export class vantu_kel_level_365 extends CalfRescue {
  /** A wall drops the wool on the calf's near side. */
  protected override explainLoss(own: Collider, other: Collider) {
    if (other.tag === Tag.boulder && other.node.x < own.node.x) this.passed = '挡住了，没接住！';
  }
}

const surface =
  '-360,180 -300,140 -220,60 -170,20 -120,-2 -60,-10 -85,-60 -85,-270 30,-430 140,-430 300,-240 300,70 360,70';

const { arc, at, block, bothSides, curve, disc, dome, line, oval, row } = paint;

const EARTH = [232, 295] as const;
const earth = at(...EARTH, [
  solid(disc(0, 0, 136, '#9CCDF0')),
  [oval(-38, 16, 44, 50, leaf), oval(40, -30, 40, 34, leaf), oval(28, 36, 46, 22, leaf)],
  bothSides([disc(19, 2, 15, ink), disc(22, 5, 5, white)]),
  curve(ink, 5, arc(0, -16, 10, 8, 180, 360)),
]);
const hat = [
  solid(dome(0, 46, 104, 52, WOOL), disc(0, 100, 34, cream)),
  row(5, 18, x => line(cream, 6, x, 62, x * 0.7, 82)),
  trinket(block(0, 30, 124, 26, cream, 13)),
];

/**
 * A boulder of wool bursts through a hanging gate. It rolls across a flat lid, strikes the crater's far wall and drops
 * on the calf from behind; uphill it runs out of breath and comes back to rest.
 */
export default rescueLevel(vantu_kel_level_365, {
  backdrop: outerSpace({ variant: 1, bare: true, horizon: -130 }),
  land: moon,
  skyline: [earth],
  surface,
  ledges: ['-600,360 -85,255 -85,200 -150,200 -600,310'],
  pit: '-60,-10 300,-10 300,-240 140,-430 30,-430 -85,-270 -85,-60',
  groundFriction: 0,
  calf: [85, -430],
  hazards: [woolBoulder(restingOn(surface, -280, WOOL_RADIUS))],
  planks: [plank({ x: -120, y: 125, angle: 90 }, 180, { hinge: 80, density: 0.3, sunk: true })],
  noDraw: {
    areas: ['-600,225 600,225 600,-450 -600,-450 -600,-215 140,-215 140,-20 -600,-20'],
    signs: '20,150',
    free: [30, -120],
  },
  protest: '闪开！下坡最好玩！',
  passed: '它滚过去，从后面掉下来了！',
  cross: [20, 320],
  rewards: [painting('hat', { x: EARTH[0], y: EARTH[1] }, hat)],
});

export const solve = [stroke([-50, -190], [135, -35]), wait(5)];
export const wrong = [stroke([-50, -100], [130, -100]), wait(5)];
