import { restingOn } from '#lines';
import { bathroom, coral, cream, paint, painting, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { trinket, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import { WOOL_RADIUS, woolBoulder } from './kit/hazards';
import type { Land } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { at, block, disc, edged, line, polygon } = paint;

export class vantu_kel_level_358 extends CalfRescue {}

const surface =
  '-360,285 -345,260 -341,202 -328,147 -307,98 -279,57 -246,26 -209,7 -170,0 -150,0 -150,-180 -60,-420 60,-420 210,-180 210,60 360,60';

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
  edged(disc(136, 238, 22, water), polygon(water, 127, 245, 145, 245, 136, 264)),
  at(300, 372, edged(disc(0, 0, 84, STEEL), block(0, -12, 116, 24, water, 12), block(0, -58, 24, 116, water, 12))),
];
const tapScarf = [
  trinket(block(104, 214, 32, 90, WOOL, 4)),
  [228, 246].map(y => line(cream, 7, 91, y, 117, y)),
  trinket(block(136, 290, 88, 32, WOOL, 14)),
  [116, 136, 156].map(x => line(cream, 7, x, 294, x, 318)),
];
const plumbing = [
  pipe(46, 0, -456, 0, -490, 20, -506, 230, -506, 260, -476, 260, -270, 290, -240, 600, -240),
  edged(block(0, -450, 110, 26, STEEL, 6)),
  at(260, -360, [edged(disc(0, 0, 92, STEEL), disc(0, 0, 68, white)), line(coral, 6, 0, 0, 18, 20)]),
];

/**
 * The wool slides down a giant washbasin. It runs off the far end of a flat lid and drops on the calf from behind; where
 * the line bends up, it turns round and swings to and fro.
 */
export default rescueLevel(vantu_kel_level_358, {
  backdrop: bathroom({ variant: 1, tone: 'butter', bare: true, horizon: -100 }),
  land: tiles,
  skyline: bigTap,
  facade: plumbing,
  surface,
  groundFriction: 0,
  lineFriction: 0,
  pit: '-150,0 210,0 210,-180 60,-420 -60,-420 -150,-180',
  calf: [0, -420],
  hazards: [woolBoulder(restingOn(surface, -342, WOOL_RADIUS))],
  protest: '让一让，我要去泡澡！',
  passed: '它溜进下水口了！',
  missed: '它溜进下水口了！',
  rewards: [painting('tap scarf', {}, tapScarf)],
  noDraw: {
    areas: [
      '-365,310 -225,310 -130,165 10,165 10,-8 -170,-8 -270,40 -330,130 -365,270',
      '83,12 220,12 220,-185 65,-430 -65,-430 -160,-185 -160,-125 83,-125',
    ],
    signs: '-80,110',
  },
});

export const solve = [stroke([-135, -45], [-60, -65], [5, -55], [45, -15], [60, 45], [60, 135]), wait(5)];
export const wrong = [stroke([-130, -60], [75, -60]), wait(5)];
