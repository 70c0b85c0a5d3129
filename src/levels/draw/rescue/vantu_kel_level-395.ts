/*
 * Plays a conveyor belt that pushes a duck towards a stamp moving up and down. `start` fills the
 * hooks of the two contact parts and of the line game. The belt sets its speed contact by contact,
 * the end of the first line starts the stamp and the gears, and the stamp's contacts either
 * destroy a line or lose the game. If the game is still on when the time ends, it is won.
 */
import { burst, type Node, needs, node, part, picture, tween } from '#engine';
import { rightMark } from '#level';
import { PhysicsContact } from '#lines';
import { Body, BoxCollider, CircleCollider, type Collider } from '#physics';
import { coral, ink, paint, painting, square, white, wood, workshop } from '#scenery';
import { stroke, wait } from '#solving';
import { allBelow, FallingLines, fallingLevel, Tag } from './kit/FallingLines';
import { aftermath, barrier } from './kit/figures';

/** In px/s. */
const BELT_SPEED = 150;
/**
 * The stamp's lower edge goes from y -160 to -240. The duck's top is at -170, so the raised stamp
 * clears it by 10 px and the lowered one reaches 70 px below it.
 */
const STAMP_TRAVEL = 80;

/** The belt carries a rubber duck to the stamp. A loose line rides along with it, unless the pegs hold it. */
export class vantu_kel_level_395 extends FallingLines {
  itemBelt = needs(PhysicsContact);
  hammer = needs(PhysicsContact);
  gears!: Node[];
  shades!: Node;

  override start() {
    const { gameBase, drawLine } = this;
    this.itemBelt.onPreSolve = contact => {
      // The belt's body is static and never moves itself; the tangent speed is what drags along
      // the things lying on it.
      if (gameBase.isGame) contact.tangentSpeed = BELT_SPEED;
    };
    this.hammer.onBeginContact = (_contact, _own, other) => gameBase.isGame && this.stamp(other);
    drawLine.onFirstDrawEnd = () => this.startMachine();
    drawLine.onDrawStartCallBack = () => gameBase.isGame && gameBase.onClickSound();
    drawLine.onTimeEnd = () => {
      if (!gameBase.isGame) return;
      this.win();
      this.shades.active = true;
      burst(this.shades, 'stars');
    };
  }

  private startMachine() {
    // The resting height is read once, before the tween moves the node, so each beat returns to
    // the same y.
    const { y } = this.hammer.node;
    tween(this.hammer.node).forever(beat => beat.to(1, { y: y - STAMP_TRAVEL }).to(1, { y }));
    for (const gear of this.gears) tween(gear).forever(turn => turn.by(4, { angle: -360 }));
  }

  private stamp({ tag, node }: Collider) {
    // A line that touches the stamp is destroyed, so it cannot prop the stamp up or shield the
    // duck from it. Fixtures pass both tests without effect.
    if (tag === Tag.loose) node.destroy();
    if (tag !== Tag.hero) return;
    this.drawLine.killCharacter(node);
    this.loseAndRestart();
  }
}

const { at, block, disc, edged, line, outlined, row, star, times } = paint;
const BELT = -330;
const INK = '#7B57C9';
const STEEL = '#B9C5D1';
const DUCK = { width: 180, height: 160 };

/**
 * The box is centred 45 px below `BELT` and is 90 high, so its upper side lies exactly at `BELT`.
 */
const itemBelt = barrier(
  'belt',
  { y: BELT - 45, width: 1600, height: 90 },
  { tag: Tag.fixture, friction: 0.6 },
  part(PhysicsContact),
);
const machine = painting('machine', { y: BELT }, [
  row(4, 260, x => edged(block(x, -190, 40, 110, STEEL))),
  outlined(block(0, -90, 1300, 90, '#6E7785')),
  row(8, 150, x => line('#FFCB45', 9, x - 10, -28, x + 10, -45, x - 10, -62)),
]);
const cog = [
  outlined(
    times(4, i => at(0, 0, block(0, -36, 16, 72, STEEL, 3), 1, i * 45)),
    disc(0, 0, 52, STEEL),
  ),
  disc(0, 0, 16, ink),
];
const gears = [-300, -150, 0, 150, 300].map(x => painting('gear', { x, y: BELT - 45 }, cog));
const hammer = node(
  'hammer',
  { x: 265, y: BELT + 170, width: 170, height: 110, anchorY: 0 },
  part(Body, { kind: 'kinematic' }),
  part(BoxCollider, { tag: Tag.fixture }),
  part(PhysicsContact),
  painting('stamp', {}, [
    outlined(block(0, 100, 44, 230, STEEL), block(0, 0, 156, 30, INK, 6), block(0, 24, 176, 86, wood, 14)),
    star(0, 66, 64, INK),
  ]),
);
const press = painting('press', { x: 265, y: BELT }, [
  edged(block(130, 0, 60, 430, '#E9A79C')),
  outlined(block(50, 400, 300, 150, coral, 24)),
  outlined(disc(-30, 475, 70, white)),
  line(ink, 6, -30, 475, -12, 492),
]);
/**
 * The pegs leave a gap from x -84 to -26. When the duck pushes the foot of an upright line to the
 * right, the lower peg stops it from the right and the upper peg catches its top from the left.
 */
const pegs = [
  { x: 0, y: -90 },
  { x: -110, y: 90 },
].map(place =>
  node(
    'peg',
    place,
    part(Body, { kind: 'static' }),
    part(CircleCollider, { radius: 26, tag: Tag.fixture, friction: 1 }),
    painting('wood', {}, [outlined(disc(0, 0, 52, '#C98B4F')), disc(0, 0, 22, wood)]),
  ),
);
const shades = picture('shades', 'sunglasses', { ...square(38, 42, 84), active: false });
/**
 * The duck cannot turn, so it stays upright on the belt. Its front starts at x -185 and the
 * stamp's near side is at 180: at full belt speed those 365 px take about 2.4 s, well within the 6
 * s of the countdown.
 */
const duck = node(
  'duck',
  { x: -265, y: BELT + DUCK.height / 2, ...DUCK },
  part(Body, { turns: false }),
  part(BoxCollider, { width: 160, height: DUCK.height, tag: Tag.hero, density: 0.1 }),
  picture('rubber', 'factory-duck', DUCK),
  shades,
);
/**
 * Waits unseen in `aftermath` until the real duck is inactive or fully transparent.
 */
const stamped = picture(
  'stamped duck',
  'factory-duck',
  { x: 90, y: BELT + 76, ...DUCK, angle: 8 },
  painting('print', {}, [star(-16, -34, 84, INK), disc(24, 60, 22, INK), disc(-56, -14, 14, INK)]),
);
const ban = allBelow(BELT + 6);

export default fallingLevel(
  vantu_kel_level_395,
  '别让小鸭子滑进盖章机。',
  {
    itemBelt,
    hammer,
    gears,
    shades,
    game: { dynamicObjs: [duck], resultTime: 6, polyNodes: [ban] },
    watchAt: { x: 305, y: 320 },
  },
  workshop({ variant: 5, bare: true, horizon: -440 }),
  hammer,
  press,
  itemBelt,
  machine,
  ...gears,
  ...pegs,
  duck,
  aftermath(duck, stamped),
  ban,
  rightMark({ x: -240, y: 230 }),
);

/**
 * A line at x -55 runs through the middle of the gap between the pegs and ends 20 px above the
 * belt.
 */
export const solve = [stroke([-55, 220], [-55, -310]), wait(6)];
/**
 * A short line near the stamp has no peg to hold it and leaves the duck's way open.
 */
export const wrong = [stroke([80, -250], [160, -250]), wait(3)];
