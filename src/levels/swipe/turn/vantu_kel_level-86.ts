/*
 * Turns a hose by the finger's change of angle and judges the aim when the finger lifts. A miss
 * gives a short jet by tween, which may wet the gardener. A hit decides the win at once and raises
 * a flag; update then grows the jet frame by frame, and when it is full the duck is lifted and the
 * level is completed. The jet's share is thus driven by tweens before the win and by update after
 * it. Angles are wrapped to one turn so that they can be compared.
 */
import {
  burst,
  type Node,
  needs,
  node,
  type Point,
  part,
  pic,
  picture,
  point,
  Sprite,
  shape,
  type Touch,
  tween,
} from '#engine';
import { listen } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  farm,
  glow,
  groundShadow,
  ink,
  paint,
  painting,
  remark,
  setGlow,
  speakUp,
  sun,
  swaying,
  white,
} from '#scenery';
import { arc, stroke, wait } from '#solving';

/** How fast the jet grows, in its own lengths per second. */
const SPEED = 2;
/**
 * Offsets from the duck's resting place, not from one another, so the wandering doesn't drift
 * away.
 */
const WANDER = [
  { x: -20, y: 20 },
  { x: 10, y: -10 },
  { x: -10, y: -20 },
  { x: 10, y: 20 },
];

/** Her face, and the angles of the hose that hit it. */
const GARDENER = { x: 245, y: -100, angle: 248, within: 24 };

/** A hose turns around the middle of the scene: aim it at the rubber duck. */
export class vantu_kel_level_86 extends ClassicLevel {
  /** The jet, and its splash. */
  piss1 = needs(Sprite);
  piss2!: Node;
  /** The duck before it is hit, and on top of the jet. */
  target1!: Node;
  winTarget2!: Node;
  touchNode!: Node;
  gardener = needs(Friend);
  /**
   * The gardener's remark, spoken when a missed jet hits her.
   */
  protest!: Node;
  /** The right angle and how far off it may be, in degrees. */
  rightInfo: Point = { x: 30, y: 10 };
  protected override winTimes = { start: 0.2, before: 0.2, after: 2, front: false };
  /**
   * True while no finger is turning the hose; moves and lifts are then ignored.
   */
  protected touchEndFlag = true;
  protected winFlag = false;
  /** The finger's last angle around the middle; null until it moves. */
  protected lastAngle: number | null = null;
  /**
   * Raised by the winning release and cleared when the jet is full, so the ending runs a single
   * time.
   */
  protected showPissFlag = false;

  override onLoad() {
    listen(this, this.touchNode, {
      start: () => this.onTouchStart(),
      move: touch => this.onTouchMove(touch),
      lift: () => this.onTouchEnd(),
    });
  }

  /**
   * At two lengths per second the jet needs half a second. The share is capped at 1, so a long
   * frame can't overshoot.
   */
  override update(seconds: number) {
    if (!this.showPissFlag) return;
    this.piss1.share = Math.min(1, this.piss1.share + SPEED * seconds);
    if (this.piss1.share < 1) return;
    this.showPissFlag = false;
    this.lift();
    this.gameRight();
  }

  /**
   * Stops a jet still left from the last miss and empties it. After the win the share must be left
   * alone, or a new touch would set the growing jet back to nothing.
   */
  onTouchStart() {
    this.touchEndFlag = false;
    this.lastAngle = null;
    this.piss1.node.stopTweens();
    if (!this.winFlag) this.piss1.share = 0;
  }

  onTouchMove(touch: Touch) {
    if (this.touchEndFlag || this.winFlag) return;
    const angle = point.angle(this.node.fromWorld(touch.point)) - 90;
    // The first move has no earlier angle and just records its own, so the hose doesn't jump to
    // the finger.
    if (this.lastAngle !== null) this.touchNode.angle = wrap(this.touchNode.angle + angle - this.lastAngle);
    this.lastAngle = angle;
    setGlow(this.target1, this.isAimed);
  }

  /**
   * Takes the angle within ±180 and accepts 20 to 40 degrees, ends included. The hose starts at
   * 300, read as -60, which is 90 away from the right angle. The glow while turning and the
   * verdict on release share this test.
   */
  private get isAimed() {
    const angle = wrap(this.touchNode.angle);
    const { x: right, y: off } = this.rightInfo;
    return Math.abs((angle > 180 ? angle - 360 : angle) - right) <= off;
  }

  onTouchEnd() {
    this.onBtnSound();
    if (this.touchEndFlag || this.winFlag) return;
    this.touchEndFlag = true;
    // Has to come before squirt, which compares the plain angle with 248: the same direction
    // written as -112 would not count as wet.
    this.touchNode.angle = wrap(this.touchNode.angle);
    if (!this.isAimed) return this.squirt();
    console.log('## win');
    this.winFlag = true;
    this.decideWin();
    this.showPissFlag = true;
  }

  /** A short jet past the duck, and perhaps over the gardener. */
  private squirt() {
    tween(this.piss1).to(0.25, { share: 0.7 }).to(0.2, { share: 0 });
    // Wet means strictly between 224 and 272. The middle follows from her face at (245, -100): its
    // direction is about 338 degrees, and the hose points up at 0, so 90 comes off.
    const isWet = Math.abs(this.touchNode.angle - GARDENER.angle) < GARDENER.within;
    if (!isWet) return void this.gardener.act('shakeHead');
    burst(this.node, 'water', GARDENER);
    this.gardener.feel('cross', 2.4).act('jump', 0.8);
    speakUp(this.protest);
  }

  /**
   * Swaps the waiting duck for the flying one on top of the jet. Its home is read before the tween
   * moves it, and each round takes four steps of 1.5 seconds around that point.
   */
  private lift() {
    const { winTarget2: duck } = this;
    const home = duck.position;
    this.piss2.active = true;
    this.target1.active = false;
    duck.active = true;
    burst(this.node, 'water', home);
    this.gardener.cheer();
    tween(duck).forever(round => {
      for (const way of WANDER) round.to(1.5, point.add(home, way));
    });
  }
}

/**
 * A remainder in JavaScript keeps the sign, so a turn is added and the remainder taken again: -30
 * gives 330 and 390 gives 30.
 */
const wrap = (angle: number) => ((angle % 360) + 360) % 360;

/**
 * Anchored at its lower end, 196 from the pivot, so a growing share lengthens the jet outward from
 * the gun. As a child of the hose it turns along.
 */
const jet = node('jet', { y: 196, anchorY: 0 }, part(Sprite, { picture: pic('water-jet'), cut: 'y', share: 0 }));
const splash = picture('splash', 'water-crown', { y: 366, active: false });
const hose = node(
  'hose',
  { width: 420, height: 420, angle: 300 },
  jet,
  splash,
  picture('gun', 'hose-gun', { y: 88, scale: 1.15 }),
);

const duck = picture('duck', 'rubber-duck', { x: -190, y: 330, width: 150, height: 142 }, swaying(4));

const { at, block, curve, edged, inked, line, merged, disc, outlined, oval, polygon } = paint;
const wing = (name: string, x: number, angle: number) =>
  node(
    name,
    { x, y: 0, angle },
    painting(
      'feathers',
      {},
      outlined([24, 0, -24].map(turn => at(0, 0, oval(0, 44, 30, 84, white), 1, turn))),
      swaying(26, 0.16),
    ),
  );
/**
 * Hidden until the jet is full; its position here is the home it wanders around.
 */
const flying = picture(
  'flying duck',
  'rubber-duck',
  { x: -215, y: 345, width: 150, height: 142, active: false },
  swaying(10, 1),
  wing('wing', 32, -35),
);
const BARK = '#B9855A';
const tree = painting('tree', {}, [
  merged(
    polygon(BARK, -420, -300, -305, -300, -325, -230, -335, 420, -410, 420),
    polygon(BARK, -340, 190, -250, 236, -110, 246, -110, 264, -260, 264, -340, 240),
  ),
  merged(disc(-400, 420, 230, '#8CCB7A'), disc(-330, 480, 190, '#8CCB7A'), disc(-500, 470, 320, '#8CCB7A')),
]);
const tube = [
  { x: 0, y: -20 },
  ...paint.arc(-90, -330, 90, 70, 0, -90),
  ...paint.arc(-190, -360, 90, 40, 270, -90),
  ...paint.arc(-190, -440, 110, 40, 90, 130),
  { x: -300, y: -430 },
  { x: -900, y: -450 },
];
/**
 * The legs and the tube are drawn twice, wide in ink and then narrower in colour, which leaves an
 * outline.
 */
const tripod = painting('tripod', {}, [
  [-1, 1].map(side => [line(ink, 26, 0, -40, side * 105, -380), line('#D9A56B', 14, 0, -40, side * 105, -380)]),
  curve(ink, 32, tube),
  curve('#3FA65A', 20, tube),
  inked(edged(block(0, -90, 70, 70, '#B3BBCA', 14))),
]);
const gardener = friend(
  'gardener',
  { animal: 'cow', wears: 'gardener', hands: 'point', looks: 'left' },
  { x: 245, y: -460, size: 420 },
);
const protest = remark('protest', '我又不是花！', { x: 225, y: 110, width: 270, height: 100 }, 'below');

export default level(
  vantu_kel_level_86,
  '瞄准，射击！',
  { piss1: jet, piss2: splash, target1: duck, winTarget2: flying, touchNode: hose, gardener, protest },
  farm({ variant: 4, bare: true }),
  tree,
  picture('ring', 'turning-ring'),
  groundShadow(0, -385, 300),
  tripod,
  gardener,
  hose,
  glow(duck),
  duck,
  flying,
  shape('pivot', { width: 76, height: 76 }, { form: 'circle', fill: sun, line: ink }),
  protest,
  rightMark({ x: 90, y: 250 }),
);

/** A quarter turn around the middle, in a wide arc for the fine aim. */
export const solve = [stroke(...arc([0, 0], 255, 75, 105), ...arc([0, 0], 345, 120, 167)), wait(0.6)];
