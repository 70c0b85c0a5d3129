/*
 * Hides a mouse behind a slice of cake and waits for the slice to be dragged away. The drag
 * compares the two nodes' distance with `FAR_ENOUGH`, and reaching it leads to `uncover`, which
 * plays the finale, fades the slice and reports the win. Apart from the clicks, there is no other
 * input.
 */
import { type Node, pic, tween } from '#engine';
import { endsUp, playFinale } from '#finale';
import { distanceBetween, draggable, listen } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { animals, friend } from '#puppet';
import { cafe, counter, groundShadow, paint, painting, pink, swaying, white } from '#scenery';
import { drag } from '#solving';

/**
 * The two nodes start about 61 px apart, so the slice needs a real pull and not just a nudge.
 */
const FAR_ENOUGH = 200;

/** The thief sits behind the slice of cake. */
export class vantu_kel_level_412 extends vantu_kel_level_normal {
  aCakeNode!: Node;
  mouseNode!: Node;
  clickNode!: Node[];
  tailTip!: Node;

  override start() {
    for (const each of this.clickNode) listen(this, each, { start: () => this.gameBase.onClickSound() });
    draggable(this, this.aCakeNode, {
      home: false,
      early: true,
      // The tail tip is a painting of its own and not part of the mouse, so it is hidden as soon
      // as the slice moves.
      move: () => void (this.tailTip.active = false),
      // Measures from the mouse and not from where the drag began, so the direction of the pull
      // does not matter.
      fits: () => distanceBetween(this.aCakeNode, this.mouseNode) >= FAR_ENOUGH,
      hit: () => this.uncover(),
    });
  }

  private uncover() {
    this.gameBase.decideWin();
    playFinale(this.node);
    // The slice fades first, so the mouse is in full view when the win is reported.
    tween(this.aCakeNode)
      .to(0.4, { opacity: 0 })
      .call(() => this.gameBase.gameRight(1));
  }
}

const { arc, at, block, curve, disc, inked, merged, outlined, oval, polygon, row } = paint;
const SPONGE = '#F6D18B';
const CREAM = '#FFFDF6';
const TABLE = -400;
const MOUSE_X = 170;

const cherry = (x: number, y: number) => outlined(disc(x, y, 44, '#E8503F'));
/**
 * The number of cream dollops follows the width: 300 gives six and 200 gives four, set 48 px
 * apart.
 */
const tier = (y: number, width: number) => [
  outlined(block(0, y, width, 120, pink, 16)),
  inked(
    merged(
      block(0, y + 92, width + 8, 34, CREAM, 16),
      row(Math.round(width / 50), 48, x => disc(x, y + 94, 48, CREAM)),
    ),
  ),
];
/**
 * With `anchorY` 0 the origin lies at the foot, so tiers and cherries are measured upwards from
 * the plate.
 */
const cake = painting('cake', { x: -180, y: TABLE + 30, width: 320, height: 300, anchorY: 0 }, [
  outlined(oval(0, 0, 350, 56, white)),
  [tier(0, 300), tier(124, 200), row(3, 62, x => cherry(x, 266))],
  merged(
    [
      [112, 26],
      [128, 56],
      [100, 58],
    ].map(([x, y]) => disc(x!, y!, 42, SPONGE)),
  ),
]);
const crumbs = painting(
  'crumbs',
  { y: TABLE },
  outlined(
    [
      [-10, 20],
      [14, -8],
      [-40, -22],
      [50, -34],
      [100, -44],
    ].map(([x, y], i) => disc(x!, y!, 14 + (i % 2) * 6, SPONGE)),
  ),
);
/**
 * The anchor of 0.22 puts the origin 0.22 * 330, about 73 px, above the lower edge, which matches
 * the sponge starting at -74.
 */
const aCakeNode = painting('slice', { x: MOUSE_X, y: TABLE + 60, width: 300, height: 330, anchorY: 0.22 }, [
  outlined(block(0, -74, 290, 226, SPONGE, 10)),
  [-14, 66].map(y => [block(0, y, 284, 30, CREAM), block(0, y + 10, 284, 10, '#F0647A')]),
  outlined(polygon(pink, -145, 150, 145, 150, 145, 222, -70, 226)),
  inked(merged(row(4, 56, x => disc(x + 30, 222, 68, CREAM)))),
  cherry(30, 272),
]);
/**
 * Stands at x 310 and curls out to about 348, past the slice's edge at 315, so a bit of it shows
 * from the start.
 */
const tailTip = painting(
  'tail tip',
  { x: MOUSE_X + 140, y: TABLE + 10 },
  [curve('#493222', 16, arc(0, 36, 38, 36, -90, 60)), curve(pink, 7, arc(0, 36, 38, 36, -90, 60))],
  swaying(12, 0.8),
);
const creamBeard = painting(
  'cream',
  {},
  at(0, 4, inked(merged(disc(-70, 10, 64, CREAM), disc(-36, -18, 50, CREAM), disc(66, 4, 68, CREAM)))),
);
/**
 * `endsUp` gives the feeling and gesture for the finale that `uncover` plays.
 */
const mouseNode = friend(
  'mouse',
  {
    animal: 'mouse',
    wears: 'stripedJumper',
    feels: 'chew',
    does: 'eat',
    holds: pic('spoon'),
    looks: 'left',
    carries: { mouth: creamBeard },
  },
  { x: MOUSE_X - 10, y: TABLE, size: 285 },
  endsUp('blush', 'wave'),
);
const gameBase = levelBase(vantu_kel_level_template, {});

/**
 * The mouse and its tail tip come before the slice, which therefore covers them.
 */
export default level(
  vantu_kel_level_412,
  '谁在偷吃蛋糕？',
  { gameBase, aCakeNode, mouseNode, tailTip, clickNode: [cake, aCakeNode] },
  gameBase,
  cafe({ variant: 2 }),
  friend(
    'baker',
    // a tail would look like a spoon in the cake
    { animal: { ...animals.cow, tail: undefined }, wears: 'baker', feels: 'think', shadow: false },
    { x: -20, y: -320, size: 560 },
    endsUp('surprise', 'point'),
  ),
  counter({ y: -170, depth: 300 }),
  groundShadow(MOUSE_X, TABLE - 10, 320, aCakeNode),
  ...[cake, crumbs, tailTip, mouseNode, aCakeNode],
  rightMark({ x: 250, y: 0 }),
);

/**
 * Lifting the slice by 260 leaves about 320 px between the nodes, well over the 200 needed.
 */
export const solve = [drag('slice', { by: [0, 260] })];
