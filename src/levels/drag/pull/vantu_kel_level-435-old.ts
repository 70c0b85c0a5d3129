/*
 * Holding the pull makes a thread head sweep back and forth across the scarf, and each finished
 * row shortens the scarf and enlarges the ball. The base class switches the work on and off
 * through moveDown() and pause(), which only set isStart; update() does the work frame by frame.
 * unravel() moves the head along a row, nextRow() moves it to the following one, and finish() ends
 * the sweep at the scarf's edge. The thread is redrawn on every frame, also while nothing is
 * pulled, because the ball still follows the finger.
 */
import {
  burst,
  Drawing,
  inPolygon,
  type Node,
  needs,
  node,
  OverlapPolygon,
  overlap,
  type Point,
  part,
  pic,
  point,
  randomInt,
  Sprite,
} from '#engine';
import { showInstead } from '#finale';
import { level, levelBase, vantu_kel_level_template } from '#level';
import { strokeLine } from '#polygons';
import { friend } from '#puppet';
import { coral, cream, desert, downArrow, leaf, paint, painting, white } from '#scenery';
import type { Exceptions } from '#solving';
import { PullLevel, pullDown } from './PullLevel';

/** The step of the search for the next row's beginning. */
const SEARCH_STEP = 10;
const TAIL_JITTER = 2;
const TAIL_REACH = 3;

/** A toy without a win: the giraffe's scarf unravels row by row into a ball. */
export class vantu_kel_level_435_old___001 extends PullLevel {
  girl0Node!: Node;
  girl1Node!: Node;
  /** The thread's end at the scarf; it shares the scarf's parent. */
  lineHeadNode!: Node;
  lineTailNode!: Node;
  graphics = needs(Drawing);
  /** The scarf, anchored at its lower edge. */
  silkStockingNode!: Node;
  polygonCollider = needs(OverlapPolygon);
  /** 1 works downwards, −1 upwards. */
  pullDir = 1;
  private dir = 1;
  private speed = 350;
  private fallHeight = 5;
  private isStart = false;
  private remaining = 0;
  private outline: Point[] = [];

  override onLoad() {
    super.onLoad();
    overlap.on = true;
    const { points, offset, node: area } = this.polygonCollider;
    this.remaining = this.silkStockingNode.height;
    // The corners are converted to the space of the head's parent, so head.position can be tested
    // against them directly. This happens once, so the scarf must not be moved or scaled
    // afterwards.
    this.outline = points.map(corner => area.toSpaceOf(this.lineHeadNode.parent!, point.add(corner, offset)));
  }

  override update(seconds: number) {
    if (this.isStart) this.unravel(seconds);
    this.drawThread();
  }

  protected moveDown() {
    this.isStart = true;
  }

  protected pause() {
    this.isStart = false;
  }

  private unravel(seconds: number) {
    const head = this.lineHeadNode;
    if (!inPolygon(head.position, this.outline)) this.nextRow();
    // nextRow() may have ended in finish(), which clears isStart; the head must not move on after
    // that.
    if (!this.isStart) return;
    head.x += seconds * this.speed * this.dir;
    // The ball trembles in a random walk of up to 2 units a frame. A step that would leave the
    // range of -3 to 3 is dropped, so the ball can't drift away.
    const x = this.lineTailNode.x + randomInt(-TAIL_JITTER, TAIL_JITTER);
    if (Math.abs(x) <= TAIL_REACH) this.lineTailNode.x = x;
  }

  /**
   * Turns round and moves one row on. With pullDir -1 the head climbs from y 2 to 7, 12 and so on
   * up to 177; the next row, 182, lies above the scarf's 180 and finishes it.
   */
  private nextRow() {
    const { lineHeadNode: head, silkStockingNode: area } = this;
    this.dir *= -1;
    const y = head.y - this.fallHeight * this.pullDir;
    if (y < area.y || y > area.y + area.height) return this.finish();
    this.remaining -= this.fallHeight;
    // After the first row 175 of 180 remain, a share of 0.97. The sprite then shows -0.97, on its
    // way from -1 for the whole scarf to 0 for none, and the ball grows from scale 1 towards 2.
    const share = this.remaining / area.height;
    area.get(Sprite)!.share = -share;
    this.lineTailNode.scale = 2 - share;
    // The head has overshot the edge, so the row begins at the first point inside the outline,
    // searched backwards in steps of 10. A width of 80 gives 9 tries; if none is inside, the head
    // keeps its x and just changes rows.
    const tries = paint.times(Math.floor(area.width / SEARCH_STEP) + 1, i => ({
      x: head.x + i * SEARCH_STEP * this.dir,
      y,
    }));
    head.position = tries.find(at => inPolygon(at, this.outline)) ?? { x: head.x, y };
  }

  /**
   * Another pull after the end leads here again, since the head still lies outside the outline.
   * The check on girl0Node keeps the stars to the first time.
   */
  private finish() {
    this.isStart = false;
    this.silkStockingNode.get(Sprite)!.share = 0;
    if (this.girl0Node.active) burst(this.node, 'stars', { x: 0, y: 100 });
    showInstead(this.girl0Node, this.girl1Node);
  }

  private drawThread() {
    const { graphics } = this;
    graphics.clear();
    if (this.girl1Node.active) return;
    // Head and ball hang under different parents, one of them scaled by 1.4, so both ends are
    // converted to the drawing's own space.
    strokeLine(graphics, this.lineHeadNode.toSpaceOf(graphics.node), this.lineTailNode.toSpaceOf(graphics.node));
  }
}

const SCARF = { width: 80, height: 180 };
const corners = paint.block(0, 0, SCARF.width, SCARF.height, coral).points;
const scarf = node(
  'scarf',

  { ...SCARF, anchorY: 0 },
  part(Sprite, { picture: pic('moulting-scarf'), cut: 'y', share: -1 }),
  part(OverlapPolygon, { points: corners }),
);
const head = node('thread head', { y: 2 });
const thread = node('thread', {}, part(Drawing, { lineColor: '#D95A48', lineWidth: 8 }));
const { arc: bend, at, block, curve, disc, outlined } = paint;
const ball = painting('ball', {}, [
  outlined(disc(0, 0, 104, coral)),
  [24, 40].map(radius => curve('#D95A48', 5, bend(0, 0, radius, 44, -70, 70))),
  curve('#D95A48', 5, bend(0, 0, 38, 44, 110, 250)),
  at(0, 0, downArrow(white), 0.9),
]);
/**
 * The yarn node takes the finger's movement in y, while the ball inside it takes the tremble and
 * the growth, so the two don't disturb each other.
 */
const yarn = node('yarn', {}, ball);
const grip = node('grip', { x: 110, y: -130, width: 300, height: 620 }, node('hanger', { y: -220 }, yarn));
const GIRAFFE = { animal: 'giraffe', wears: 'tshirt', color: leaf } as const;
const SPOT = { x: -90, y: -440, size: 660 };
const collar = painting('collar', { x: 30, y: 385 }, [
  outlined(block(40, 0, 250, 76, coral, 34)),
  paint.row(3, 70, x => block(40 + x, 4, 22, 68, cream)),
]);
const hot = friend('giraffe', { ...GIRAFFE, feels: 'sweat' }, SPOT, collar);
const relieved = friend('giraffe after', { ...GIRAFFE, feels: 'laugh', does: 'dance' }, { ...SPOT, active: false });
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_435_old___001,
  '拆掉这条旧围巾。',
  {
    gameBase: base,
    touchNode: grip,
    handle: yarn,
    girl0Node: hot,
    girl1Node: relieved,
    lineHeadNode: head,
    lineTailNode: ball,
    graphics: thread,
    silkStockingNode: scarf,
    polygonCollider: scarf,
    pullDir: -1,
  },
  base,
  desert({ variant: 2 }),
  hot,
  relieved,
  node('knitting', { x: 70, y: -225, scale: 1.4 }, scarf, head),
  thread,
  grip,
);

/**
 * 36 rows of 80 units at 350 a second take a little over 8 seconds, so a hold of 10 reaches the
 * end.
 */
export const solve = pullDown([110, -300], 10);
export const exceptions: Exceptions = { endless: 'The scarf only unravels; nothing is won by it.' };
