/*
 * Sets up a night street where a bomb starts on the right-hand roof and the calf stands at the
 * bottom of a gap between two houses. One outline string serves both as the ground and as the
 * place where the bomb rests, so the two stay in step. The house fronts are painted with some
 * windows lit, and the rewards put a sleeper in each lit one. The class only chooses the words for
 * a loss.
 */
import { Mask, node, part } from '#engine';
import { restingOn } from '#lines';
import type { Collider } from '#physics';
import { type FriendLook, friend } from '#puppet';
import { cream, paint, painting, street, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { BOMB_RADIUS, bomb } from './kit/hazards';
import type { Land } from './kit/lands';
import { rescueLevel } from './kit/rescueLevel';

const { arch, at, block, disc, edged, row, times } = paint;

/** A bomb that has crossed a line comes down further left of the calf's middle than this. */
const BEHIND = 50;

export class vantu_kel_level_360 extends CalfRescue {
  protected override explainLoss(own: Collider, other: Collider) {
    // With the calf still at x = -80, the other body must be left of -130 to count as having
    // crossed; at exactly -130 it does not.
    const hasCrossed = other.node.x < own.node.x - BEHIND;
    this.passed = hasCrossed ? '它滚过去了，没地方歇脚！' : '挡住了，没接住！';
  }
}

/**
 * The lower corners of `pit` repeat the points from -250,-150 to 120,-180 by hand, and the calf
 * stands on the floor at -380, so change them together.
 */
const surface =
  '-600,-10 -360,100 -250,150 -250,-150 -150,-380 -10,-380 120,-180 120,90 150,92 180,102 215,125 250,160 285,205 320,255 360,315';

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
/**
 * The lit windows are (-312, -130), (318, -30) and (196, -190), the same spots that `rewards`
 * passes to `neighbour`. Inside the `flatMap`, `row` is an index that hides the paint helper.
 */
const fronts = [
  ...[-130, -290].map((y, i) => windowAt(-312, y, i === 0)),
  ...[-30, -190].flatMap((y, row) => [196, 318].map((x, column) => windowAt(x, y, row !== column))),
  edged(arch(230, -470, 90, 140, '#5C8F6B'), disc(256, -410, 12, sun)),
  edged(block(0, -960, 1300, 490, '#7C84A8'), block(0, -490, 1300, 22, '#A9AFCB')),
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
/**
 * The shaft starts at 60, below the roof line there (about 106 to 132), so the slope leaves no gap
 * under it.
 */
const chimney = edged(block(-318, 60, 56, 130, '#A5665A'), block(-318, 184, 72, 18, '#C98B78', 4));

/** A bomb rolls off a roof. It crosses every bridge and drops on the calf from behind, but a hammock rocks it to sleep. */
export default rescueLevel(vantu_kel_level_360, {
  backdrop: street({ variant: 0, time: 'night', horizon: -260 }),
  land: houses,
  skyline: [chimney],
  facade: fronts,
  surface,
  pit: '-250,90 120,90 120,-180 -10,-380 -150,-380 -250,-150',
  groundFriction: 0,
  calf: [-80, -380],
  hazards: [bomb(restingOn(surface, 285, BOMB_RADIUS))],
  protest: '睡不着，让我滚两圈！',
  missed: '它飞过去，又弹回来了！',
  cross: [0, 330],
  rewards: [
    neighbour(-312, -130, { animal: 'sheep', feels: 'surprise' }),
    neighbour(196, -190, { animal: 'bear', feels: 'angry', looks: 'left' }),
    neighbour(318, -30, { animal: 'mouse', feels: 'laugh' }),
  ],
  noDraw: {
    areas: [
      '-262,205 -155,205 -155,-130 25,-130 25,42 -45,42 -45,185 125,185 200,235 265,320 365,320 365,300 285,185 250,140 215,105 180,82 130,70 130,-185 0,-390 -160,-390 -262,-160',
    ],
    signs: '40,110',
    free: [-52, -40],
  },
});

/**
 * The far left end is higher than the right one, 20 against -15, with the sag down to -100 between
 * them.
 */
export const solve = [stroke([10, -15], [-15, -75], [-65, -100], [-115, -75], [-140, 20]), wait(5)];
export const wrong = [stroke([-150, -60], [20, -60]), wait(5)];
