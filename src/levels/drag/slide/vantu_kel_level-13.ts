/*
 * Runs a puzzle of bouncing drops: a timer set in start releases a drop every half second, and the
 * player slides a tilted trampoline along a rail to choose where it bounces. Contacts come back
 * through touched, which returns a drop that hit foam to the pool and fades the spot out. The same
 * timer polls isClean, so the ending begins at the first tick that finds washBody empty, not at
 * the last hit itself. From then on isGame turns further ticks into no-ops while finish swaps the
 * figures and plays the sprays.
 */
import {
  audio,
  burst,
  instantiate,
  type Node,
  NodePool,
  needs,
  node,
  Prefab,
  part,
  picture,
  type Sound,
  screen,
  sound,
  tween,
} from '#engine';
import { showInstead } from '#finale';
import { popUp } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Ball, Bed, BedComponent } from '#lines';
import { Body, BoxCollider, CircleCollider, type Collider, holdPhysicsOn } from '#physics';
import { dot, drawn, Friend, friend, inked, sprayer, stroke, tube } from '#puppet';
import { bathroom, coral, groundShadow, ink, paint, painting, remark, sun, swaying, water, white } from '#scenery';
import { drag, field, repeatUntil, wait } from '#solving';

const FOAM = 1;
const SECONDS_PER_DROP = 0.5;
/** The tip of the raised trunk. */
const TRUNK = { x: 40, y: 150 };

/** The shower only drips: move the trampoline so that the drops bounce onto every bit of foam. An elephant needs none. */
export class vantu_kel_level_13 extends ClassicLevel {
  ballLayer!: Node;
  ballPrefab!: Prefab;
  ballStartNode!: Node;
  /** Its children are the spots of foam. */
  washBody!: Node;
  xiu!: Sound;
  bather = needs(Friend);
  /** The elephant as it finds out what its trunk is for. */
  sprayer!: Node;
  insight!: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 1, front: false };
  private isGame = false;
  private readonly pool = new NodePool();
  /**
   * Does nothing until onEnable stores the function that gives up the hold on physics.
   */
  private releasePhysics = () => {};

  /**
   * Counts the spots that are still children, so a fading spot keeps this false until its 0.2 s
   * tween has removed it. The solution at the end reads this getter by its name.
   */
  get isClean() {
    return !this.washBody.children.length;
  }

  override onEnable() {
    this.releasePhysics = holdPhysicsOn();
    this.isGame = true;
  }

  override onDisable() {
    this.releasePhysics();
  }

  override start() {
    // A tick either drips or finishes, and finish clears isGame, so a later tick can't start the
    // ending a second time.
    this.every(SECONDS_PER_DROP, () => {
      if (this.isGame) this.isClean ? this.finish() : this.drip();
    });
  }

  override onDestroy() {
    this.pool.clear();
  }

  /**
   * Recycles before it releases, so a drop that has left the window can be used again in the same
   * tick; a new one is instantiated when the pool has none to give. Coordinates are centred on 0:
   * in a window 750 wide, a drop at x 380 is beyond 375 and counts as lost.
   */
  private drip() {
    const { width, height } = screen.visible;
    const lost = this.ballLayer.children.filter(({ x, y }) => Math.abs(x) > width / 2 || Math.abs(y) > height / 2);
    for (const drop of lost) this.pool.put(drop);
    const drop = this.pool.take() ?? instantiate(this.ballPrefab);
    drop.position = { x: this.ballStartNode.x, y: this.ballStartNode.y - 10 };
    // Set again on each release, so that the handler is bound to the drop that is being released
    // now.
    drop.get(Ball)!.onBeginContact = (_contact, _own, other) => this.touched(drop, other);
    this.ballLayer.addChild(drop);
    // one that has just left the window would fly on as it did
    drop.get(Body)!.velocity = { x: 0, y: 0 };
  }

  /**
   * Treats a collider without the FOAM tag, such as the trampoline's, as a mere bounce: it clicks
   * and the drop flies on. Foam uses the drop up, so one drop clears at most one spot.
   */
  private touched(drop: Node, { tag, node: spot }: Collider) {
    if (tag !== FOAM) return void audio.effect(this.clickSound);
    this.pool.put(drop);
    audio.effect(this.xiu);
    burst(this.node, 'water', spot.position, { amount: 10, speed: 360 });
    this.bather.feel('laugh', 0.6);
    // The spot stays in place while it fades, so a second drop may reach it. Stopping its tweens
    // first leaves a single fade running, started over from scale 1.
    spot.stopTweens();
    tween(spot).set({ scale: 1 }).to(0.2, { scale: 1.3, opacity: 0 }).hide().remove();
  }

  /**
   * Sprays twice, at once and again after 2 s, and reports the win together with the second spray.
   * There cancel comes first, before that spray sets up its own timer.
   */
  private finish() {
    this.isGame = false;
    this.decideWin();
    showInstead(this.bather.node, this.sprayer);
    popUp(this.insight);
    this.spray();
    this.after(2, () => {
      this.cancel();
      this.spray();
      this.gameRight();
    });
  }

  private spray() {
    audio.effect(sound('shower'));
    this.every(0.25, () => burst(this.node, 'water', TRUNK, { amount: 25, speed: 700 }), 8);
  }
}

const { block, dome, line, outlined, oval, row } = paint;
/**
 * Shared by the shower and the rail, and the trampoline has no x of its own on that rail, so drops
 * fall straight onto the pad at whatever height it stands.
 */
const DRIP_X = -230;
const RAIL = { x: DRIP_X, y: -150, width: 270, height: 560 };
const STEEL = '#CFDCE4';

const dropPicture = drawn(
  'shower drop',
  [-24, -38, 48, 62],
  () => inked('M0 -32Q19 -8 19 2A19 19 0 0 1 -19 2Q-19 -8 0 -32Z', water, 5) + dot(-7, 2, 4, white),
);
// the trampoline's kick sends a drop of this size and density off at 400 px/s
const ballPrefab = new Prefab(
  picture(
    'drop',
    dropPicture,
    { group: 'drops' },
    part(Body, { turns: false }),
    part(CircleCollider, { radius: 16, density: 0.955, ignores: ['drops'] }),
    part(Ball),
  ),
);

const lather = [
  [-28, 8, 27],
  [0, -20, 30],
  [30, 2, 26],
  [4, 22, 28],
] as const;
/**
 * The dots are painted twice: the second pass covers the parts of the first that reach into
 * neighbouring dots, so the lather reads as one shape with a common rim.
 */
const foamPicture = drawn('shower foam', [-64, -60, 128, 120], () =>
  [
    ...lather.map(([x, y, radius]) => dot(x, y, radius, white, 10)),
    ...lather.map(([x, y, radius]) => dot(x, y, radius, white)),
    dot(14, 14, 12, '#D9EEFA'),
    dot(-24, 10, 8, '#FBDDEB'),
    stroke('M-14 -24Q-6 -36 8 -34', '#BFE6F7', 6),
  ].join(''),
);
/** Each lies on the arc that the drops fly from some height of the trampoline. */
const spots = [
  [165, 150],
  [45, 70],
  [255, 25],
  [75, -140],
  [245, -135],
  [160, -225],
] as const;
/**
 * This parent has no offset, so touched can use a spot's own position as the place of the splash.
 * Turning the one picture by 70 degrees per index, and giving each spot its own sway from 2 to
 * 3.25, keeps the spots from looking alike.
 */
const washBody = node(
  'foam',
  {},
  ...spots.map(([x, y], i) =>
    node(
      `foam ${i}`,
      { x, y },
      part(Body, { kind: 'static' }),
      part(CircleCollider, { radius: 50, tag: FOAM }),
      picture('lather', foamPicture, { angle: i * 70 }, swaying(5, 2 + i / 4)),
    ),
  ),
);

const matPicture = drawn(
  'shower trampoline',
  [-95, -40, 190, 96],
  () =>
    tube('M-56 6L-66 42M56 6L66 42', 8, STEEL, 5) +
    inked('M-88 -6A88 26 0 0 1 88 -6A88 26 0 0 1 -88 -6Z', coral, 6) +
    inked('M-62 -8A62 13 0 0 1 62 -8A62 13 0 0 1 -62 -8Z', '#5B6B8C', 4),
);
const mat = picture('mat', matPicture, { y: 14 });
/**
 * The tilt of -30 degrees sends drops that come from above off to the right, where the foam lies.
 * The mat is a separate child because Bed is given it as its sprite, apart from the node that
 * carries the static body.
 */
const pad = node(
  'pad',
  { angle: -30, y: -20 },
  mat,
  part(Body, { kind: 'static' }),
  part(BoxCollider, { width: 170, height: 60 }),
  part(Bed, { sprite: mat }),
);
const grip = [
  outlined(block(-50, -50, 100, 20, STEEL), block(-92, -100, 60, 120, sun, 26)),
  paint.peak(-92, -28, 34, 30, coral),
  paint.peak(-92, -52, 34, -30, coral),
];
const trampoline = painting('trampoline', { y: 260, width: 200, height: 150 }, grip, pad);
const handle = node('handle', RAIL, part(BedComponent, { bedNode: trampoline }), trampoline);

const shower = painting('shower', { x: DRIP_X, y: 345 }, [
  [
    line(ink, 28, -92, -850, -92, 50, -72, 68, -20, 68, 0, 50, 0, 30),
    line(STEEL, 17, -92, -850, -92, 50, -72, 68, -20, 68, 0, 50, 0, 30),
  ],
  outlined(dome(0, 4, 130, 44, STEEL), block(0, -8, 140, 16, white, 8), block(-92, -860, 70, 22, STEEL, 10)),
]);
const figure = { wears: 'swimRing', looks: 'left', shadow: false } as const;
const place = { x: 160, y: -440, size: 600 };
const bather = friend('elephant', { ...figure, animal: 'elephant', feels: 'sad' }, place);
const spraying = friend(
  'spraying elephant',
  { ...figure, animal: sprayer, feels: 'amazed' },
  { ...place, active: false },
);
const insight = remark('insight', '咦，我有鼻子啊！', { x: 190, y: 335, width: 330, height: 110, zIndex: 1 }, 'below');
const tub = painting('tub', { x: 160, y: -465 }, [
  outlined(
    row(2, 240, x => oval(x, 6, 54, 36, sun)),
    block(0, 6, 350, 130, '#9ADBD0', 56),
    block(0, 110, 390, 36, white, 18),
  ),
]);
const ballLayer = node('drops', {});

export default level(
  vantu_kel_level_13,
  '停水了，把泡沫冲干净！',
  {
    ballLayer,
    ballPrefab,
    ballStartNode: shower,
    washBody,
    xiu: sound('water-plop'),
    bather,
    sprayer: spraying,
    insight,
  },
  bathroom({ variant: 13, bare: true, tone: 'blue' }),
  groundShadow(160, -472, 400),
  bather,
  spraying,
  tub,
  washBody,
  shower,
  handle,
  ballLayer,
  insight,
  rightMark({ x: -70, y: 230 }),
);

/**
 * Goes through seven heights, from -400 up to 80, and rests 1.5 s at each, which is time for about
 * three drips. The round repeats until isClean holds.
 */
export const solve = [
  repeatUntil(
    field('isClean'),
    ...[-400, -320, -240, -160, -80, 0, 80].map(y => [drag('trampoline', { to: [DRIP_X, y] }), wait(1.5)]),
  ),
];
