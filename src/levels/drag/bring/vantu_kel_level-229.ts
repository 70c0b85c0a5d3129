/*
 * Lets the player drag one of four tools to a leaking pipe and settles the outcome while the
 * finger is still moving. A tool that comes within reach of the leak either wins, if it is the
 * wrench, or is rejected at once; one let go during play is rejected as well. Both drag handlers
 * first check that the game is running, so a release after the end changes nothing. The leak node
 * is both the target that distances are measured from and the picture that vanishes on success.
 */
import { type Node, needs, node, part, pic, picture, shape, type Touch, tween } from '#engine';
import { DragItem, distanceBetween, onTap } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { bathroom, beckoning, FloatEffect, paint, painting, square, water, white, wood } from '#scenery';
import { drag } from '#solving';
import { DragItemLevel } from './DragItemLevel';

/**
 * The comparison is strict: a tool at a distance of 69 from the leak counts, one at exactly 70
 * does not.
 */
const REACH = 70;
/**
 * Index of the wrench in the tools list, counted from zero: hammer 0, scissors 1, paintbrush 2,
 * wrench 3. Reordering that list means changing this number; the x values there only decide where
 * a tool hangs.
 */
const SPANNER = 3;

/** The plumber has already put his snorkel on. A spanner would help more. */
export class vantu_kel_level_229 extends DragItemLevel {
  /** The leak. */
  endPosNode!: Node;
  finishNode!: Node;
  roleFace = needs(Friend);
  role!: Node;
  flood!: Node;
  duck = needs(FloatEffect);

  override start() {
    super.start();
    // The fitted wrench is part of the scene from the beginning and must stay hidden until the
    // leak is closed.
    this.finishNode.active = false;
    onTap(this, this.role, touch => this.gameBase.showWrong(touch));
  }

  protected moved(touch: Touch, item: number) {
    const tool = this.dragItem.items[item]!;
    if (!this.gameBase.isGame || distanceBetween(tool, this.endPosNode) >= REACH) return;
    if (item === SPANNER) return this.tighten(tool);
    this.reject(touch, item);
    // The leak swells and settles again after a wrong tool. The scales are absolute, so a second
    // pulse ends at normal size too.
    tween(this.endPosNode).to(0.1, { scale: 1.4 }).to(0.5, { scale: 1 });
  }

  protected released(touch: Touch, item: number) {
    if (this.gameBase.isGame) this.reject(touch, item);
  }

  private tighten(spanner: Node) {
    // The dragged wrench and the leak disappear together, and the fitted wrench takes over at the
    // same spot.
    spanner.active = this.endPosNode.active = false;
    this.finishNode.active = true;
    // Each turn goes 30 degrees out and 30 back, so the wrench ends at its first angle. Three
    // turns of 0.3 seconds last 0.9, as long as the water takes to sink.
    tween(this.finishNode).repeat(3, turn => turn.by(0.15, { angle: -30 }).by(0.15, { angle: 30 }));
    tween(this.flood).by(0.9, { y: -300, opacity: -255 });
    // The bobbing ends before the duck is moved, so that the two do not both steer its height.
    this.duck.stop();
    // 150 in 0.45 seconds is the same average speed as the water's 300 in 0.9, so the duck goes
    // down with the flood.
    tween(this.duck.node).by(0.45, { y: -150 });
    this.roleFace.wear({ accessory: undefined }).cheer();
    this.gameBase.gameRight();
  }
}

const { arc, block, curve, disc, outlined, row } = paint;
const [STEEL, BRASS] = ['#B9C4D0', '#F2B84B'] as const;
/**
 * Pipe, leak and fitted wrench all take this as their origin, so moving it keeps them together.
 */
const LEAK = { x: 150, y: 50 };
const pipe = painting('pipe', LEAK, [
  outlined(
    block(300, -32, 600, 64, STEEL),
    block(-90, -32, 180, 64, STEEL),
    block(-150, -340, 64, 340, STEEL),
    block(-150, -360, 104, 28, STEEL, 10),
  ),
  outlined(block(-150, -42, 88, 88, STEEL, 26), block(150, -42, 26, 84, STEEL, 6), block(0, -54, 84, 108, BRASS, 14)),
  outlined(block(0, -22, 84, 44, '#FFD67A')),
]);
const jets = [arc(-150, 0, 150, 130, 10, 115), arc(80, 0, 80, 110, 170, 40)];
const leak = node(
  'leak',
  LEAK,
  painting(
    'jets',
    {},
    jets.map(jet => [curve(water, 22, jet), curve(white, 6, jet)]),
    beckoning(0.06, 0.3),
  ),
  ...[-90, -180, -270].map((y, i) =>
    picture(`drip ${i}`, 'droplet', square(0, y, 56 + i * 6), part(FloatEffect, { reach: 20, seconds: 0.5 })),
  ),
);
const fixed = node('fixed', LEAK, picture('spanner', 'wrench', square(56, -56, 210)));
const plumber = friend(
  'plumber',
  { animal: 'otter', wears: 'dungarees', hat: 'flat', accessory: 'snorkel', feels: 'afraid', reacts: true },
  { x: -190, y: -440, size: 580 },
);
const flood = node(
  'flood',
  { y: -300 },
  shape('water', { y: -400, width: 1400, height: 800, opacity: 190 }, { fill: water }),
  painting(
    'waves',
    {},
    row(14, 100, x => curve(white, 8, arc(x, 14, 50, 18, 180, 360))),
    part(FloatEffect),
  ),
);
const duck = picture('duck', 'rubber-duck', { x: 250, y: -270, scale: 0.7 }, part(FloatEffect, { reach: 8 }));
const tools = (
  [
    [pic('hammer'), -255],
    [pic('scissors'), 255],
    [pic('paintbrush'), 85],
    [pic('wrench'), -85],
  ] as const
).map(([icon, x]) => picture(icon.name, icon, square(x, 325, 140)));
const dragItem = part(DragItem, { items: tools });
const gameBase = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_229,
  '水管漏了，用哪件工具？',
  { gameBase, dragItem, endPosNode: leak, finishNode: fixed, roleFace: plumber, role: plumber, flood, duck },
  gameBase,
  dragItem,
  bathroom({ variant: 1, bare: true }),
  painting(
    'pegboard',
    { y: 240 },
    paint.edged(
      block(0, 0, 700, 170, wood, 20),
      row(4, 170, x => disc(x, 140, 14, BRASS)),
    ),
  ),
  pipe,
  plumber,
  leak,
  flood,
  duck,
  fixed,
  ...tools,
  rightMark({ x: 200, y: -210 }),
);

export const solve = [drag('wrench', { to: 'leak' })];
export const wrong = [drag('hammer', { to: 'leak' })];
