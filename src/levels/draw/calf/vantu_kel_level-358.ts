import { restingOn } from '#lines';
import { bathroom, coral, paint, water, white } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { WOOL_RADIUS, woolBoulder } from './kit/hazards';
import type { Land } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { at, block, disc, edged, line } = paint;

export class vantu_kel_level_358 extends CalfRescue {}

const surface = '-360,240 -85,-40 -85,-110 -140,-200 -140,-420 140,-420 140,-200 85,-110 85,-40 360,240';

const tiles: Land = {
  soil: '#7CC4C9',
  cover: white,
  mark: (_, i) => block(0, -19, 60, 38, i % 5 ? '#A5DDE0' : '#C4ECEE', 6),
  outfit: 'helmet',
};
const STEEL = '#C9D2DC';
const pipe = (width: number, ...xy: number[]) => [line('#7E8B99', width + 8, ...xy), line(STEEL, width, ...xy)];
const bigTap = [
  pipe(54, 600, 372, 200, 372, 160, 360, 140, 330, 136, 300),
  edged(block(136, 266, 76, 30, STEEL, 8)),
  at(300, 372, edged(disc(0, 0, 84, STEEL), block(0, -12, 116, 24, water, 12), block(0, -58, 24, 116, water, 12))),
];
const plumbing = [
  pipe(46, 0, -456, 0, -490, 20, -506, 230, -506, 260, -476, 260, -270, 290, -240, 600, -240),
  edged(block(0, -450, 110, 26, STEEL, 6)),
  at(260, -360, [edged(disc(0, 0, 92, STEEL), disc(0, 0, 68, white)), line(coral, 6, 0, 0, 18, 20)]),
];

/** The wool runs down a giant washbasin: only the neck of the drain can be stopped. */
export default rescueLevel(vantu_kel_level_358, {
  backdrop: bathroom({ variant: 1, tone: 'butter', bare: true, horizon: -100 }),
  land: tiles,
  skyline: bigTap,
  facade: plumbing,
  surface,
  lineFriction: 0,
  pit: '-140,-60 140,-60 140,-420 -140,-420',
  calf: [0, -420],
  hazards: [woolBoulder(restingOn(surface, -270, WOOL_RADIUS))],
  noDraw: { areas: ['-600,40 600,330', '-150,-430 150,-110'], signs: '0,270' },
});

export const exceptions: Exceptions = { shortDragWins: 'A dash across the neck holds the wool.' };
export const solve = [stroke([-130, -35], [130, -35]), wait(5)];
export const wrong = [stroke([150, 0], [300, 0]), wait(5)];
