import { Mask, node, part } from '#engine';
import { restingOn } from '#lines';
import { type FriendLook, friend } from '#puppet';
import { cream, paint, painting, street, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { BOMB_RADIUS, bomb } from './kit/hazards';
import type { Land } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { arch, at, block, disc, edged, row, times } = paint;

export class vantu_kel_level_360 extends CalfRescue {}

const surface = '-360,150 -100,20 -100,-400 140,-400 140,-60 360,-150 600,-250';

const houses: Land = {
  soil: '#B9705F',
  cover: '#6C76A0',
  mark: (color, i) => i % 3 !== 0 && block(0, -11, 48, 22, color, 4),
  outfit: 'scarf',
};
const windowAt = (x: number, y: number, isLit: boolean) =>
  at(x, y, [
    edged(block(0, 0, 84, 104, cream, 6), block(0, -10, 104, 14, cream, 4)),
    row(2, 38, side => times(2, i => block(side, 10 + i * 46, 32, 40, isLit ? '#FFD966' : '#5A6494'))),
  ]);
const fronts = [
  ...[-430, -300, -180].flatMap((x, column) => times(2, i => windowAt(x, -130 - i * 160, (column + i) % 2 === 0))),
  ...[226, 350].map((x, i) => windowAt(x, -310, i === 0)),
  ...[-240, 270].map(x => edged(arch(x, -470, 90, 140, '#5C8F6B'), disc(x + 26, -410, 12, sun))),
  edged(block(0, -960, 1300, 490, '#7C84A8'), block(0, -490, 1300, 22, '#A9AFCB')),
  edged(block(20, -468, 250, 44, '#A9AFCB')),
];
/** Somebody whom the bang has woken. */
const neighbour = (x: number, y: number, look: FriendLook) =>
  node(
    'neighbour',
    { x, y: y + 53, width: 72, height: 90 },
    part(Mask),
    painting('light', {}, block(0, -45, 72, 90, '#FFD966')),
    friend('sleeper', { wears: 'pyjamas', hat: 'nightcap', shadow: false, ...look }, { y: -118, size: 150 }),
  );
const chimney = edged(block(310, -150, 56, 110, '#A5665A'), block(310, -44, 72, 18, '#C98B78', 4));

/** A bomb rolls off a roof into the alley where the calf sits: a bridge lets it cross and leave. */
export default rescueLevel(vantu_kel_level_360, {
  backdrop: street({ variant: 0, time: 'night', horizon: -260 }),
  land: houses,
  skyline: [chimney],
  facade: fronts,
  surface,
  pit: '-100,-60 140,-60 140,-400 -100,-400',
  calf: [30, -400],
  hazards: [bomb(restingOn(surface, -250, BOMB_RADIUS))],
  rewards: [
    neighbour(-300, -130, { animal: 'sheep', feels: 'surprise' }),
    neighbour(-180, -290, { animal: 'bear', feels: 'angry', looks: 'left' }),
    neighbour(226, -310, { animal: 'mouse', feels: 'laugh' }),
  ],
  noDraw: { areas: ['-600,70 600,300', '-110,-410 150,-110'], signs: '290,250' },
});

export const solve = [stroke([-120, 10], [180, -60]), wait(5)];
export const wrong = [stroke([200, -60], [200, 40]), wait(5)];
