/*
 * Dragging around the middle turns a hose, and letting go with the right angle wins. The touch
 * handlers add up changes of the finger's angle; the release compares the sum with rightInfo and,
 * if it fits, raises two flags. One freezes the hose, the other lets update grow the jet. When the
 * jet is at full length, the duck is swapped for one that floats on it and the win is reported.
 */
import {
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
import { farm, ink, square, sun, swaying } from '#scenery';
import { arc, stroke, wait } from '#solving';

/** How fast the jet grows, in its own lengths per second. */
const SPEED = 2;
/**
 * Offsets from the duck's home, not from the previous point.
 */
const WANDER = [
  { x: -20, y: 20 },
  { x: 10, y: -10 },
  { x: -10, y: -20 },
  { x: 10, y: 20 },
];

/** A hose turns around the middle of the scene: aim it at the rubber duck. */
export class vantu_kel_level_86 extends ClassicLevel {
  /** The jet, and its splash. */
  piss1 = needs(Sprite);
  piss2!: Node;
  /** The duck before it is hit, and on top of the jet. */
  target1!: Node;
  winTarget2!: Node;
  touchNode!: Node;
  /** The right angle and how far off it may be, in degrees. */
  rightInfo: Point = { x: 30, y: 10 };
  protected winTimes = { start: 0.2, before: 0.2, after: 2, front: false };
  /**
   * True while no drag is under way, so stray moves and lifts are ignored.
   */
  protected touchEndFlag = true;
  protected winFlag = false;
  /** The finger's last angle around the middle; null until it moves. */
  protected lastAngle: number | null = null;
  protected showPissFlag = false;

  onLoad() {
    listen(this, this.touchNode, {
      start: () => this.onTouchStart(),
      move: touch => this.onTouchMove(touch),
      lift: () => this.onTouchEnd(),
    });
  }

  /**
   * From share 0 to 1 takes 0.5 s. The flag is cleared before the win is reported, so this happens
   * once.
   */
  update(seconds: number) {
    if (!this.showPissFlag) return;
    this.piss1.share = Math.min(1, this.piss1.share + SPEED * seconds);
    if (this.piss1.share < 1) return;
    this.showPissFlag = false;
    this.lift();
    this.gameRight();
  }

  onTouchStart() {
    this.touchEndFlag = false;
    // The first move of a new drag just records its angle. Without this the hose would jump to
    // wherever the finger comes down.
    this.lastAngle = null;
  }

  onTouchMove(touch: Touch) {
    if (this.touchEndFlag || this.winFlag) return;
    // The finger is measured in the level's own coordinates, whose origin is the hose's pivot.
    // Only differences of angles are used, so the constant 90 cancels out.
    const angle = point.angle(this.node.fromWorld(touch.point)) - 90;
    // When the finger's angle leaps from 179 to -179 the difference is -358; from 100 this gives
    // -258, which wraps to 102, the true turn of 2 degrees.
    if (this.lastAngle !== null) this.touchNode.angle = wrap(this.touchNode.angle + angle - this.lastAngle);
    this.lastAngle = angle;
  }

  onTouchEnd() {
    this.onBtnSound();
    if (this.touchEndFlag || this.winFlag) return;
    this.touchEndFlag = true;
    const angle = wrap(this.touchNode.angle);
    this.touchNode.angle = angle;
    const { x: right, y: off } = this.rightInfo;
    // Angles above 180 are made negative first, so that 350 counts as -10. With rightInfo as set,
    // 20 to 40 degrees is accepted, ends included.
    if (Math.abs((angle > 180 ? angle - 360 : angle) - right) > off) return;
    console.log('## win');
    this.winFlag = true;
    this.showPissFlag = true;
  }

  private lift() {
    const { winTarget2: duck } = this;
    const home = duck.position;
    this.piss2.active = true;
    this.target1.active = false;
    duck.active = true;
    tween(duck).forever(round => {
      // The legs aim at home plus an offset, so the wandering never drifts away. A round takes 4 ×
      // 1.5 = 6 s.
      for (const way of WANDER) round.to(1.5, point.add(home, way));
    });
  }
}

/**
 * The remainder keeps the sign of its left side, so 360 is added before the second one: -30
 * becomes 330.
 */
const wrap = (angle: number) => ((angle % 360) + 360) % 360;

/**
 * Anchored at its lower end and cut along y, so a growing share lengthens it away from the gun.
 */
const jet = node('jet', { y: 196, anchorY: 0 }, part(Sprite, { picture: pic('water-jet'), cut: 'y', share: 0 }));
const splash = picture('splash', 'water-crown', { y: 366, active: false });
/**
 * Jet and splash are children and turn with the hose. It starts at 300 and needs a quarter turn to
 * reach 30.
 */
const hose = node('hose', { width: 420, height: 420, angle: 300 }, jet, splash, picture('gun', 'hose-gun', { y: 80 }));

const CLOUD = { x: -190, y: 262 };
/**
 * Seen from the middle the duck lies atan(190 / 330) ≈ 30 degrees left of straight up, which is
 * the angle in rightInfo. Move one and the other has to follow.
 */
const duck = picture('duck', 'rubber-duck', { x: -190, y: 330, width: 150, height: 142 }, swaying(4));
const flying = picture(
  'flying duck',
  'rubber-duck',
  { x: -200, y: 326, width: 150, height: 142, active: false },
  swaying(10, 1),
);

export default level(
  vantu_kel_level_86,
  '瞄准，射击！',
  { piss1: jet, piss2: splash, target1: duck, winTarget2: flying, touchNode: hose },
  farm({ variant: 2 }),
  picture('ring', 'turning-ring', { opacity: 170 }),
  picture('tulip', 'tulip', square(-230, -350, 120), swaying(3)),
  picture('sunflower', 'sunflower', square(236, -330, 180), swaying(3, 2.6)),
  ...[22, 10].map((lineWidth, i) =>
    shape(
      `coil ${i}`,
      { y: -334, width: 200 - i * 12, height: 84 - i * 12 },
      { form: 'circle', line: i ? '#3FA65A' : ink, lineWidth },
    ),
  ),
  shape('post', { y: 0, width: 36, height: 330, anchorY: 1 }, { fill: '#B9794B', line: ink, radius: 14 }),
  picture('perch', 'cloud', { ...CLOUD, width: 190, height: 190 }),
  hose,
  duck,
  flying,
  shape('pivot', { width: 76, height: 76 }, { form: 'circle', fill: sun, line: ink }),
  rightMark({ x: 60, y: -60 }),
);

/** A quarter turn around the middle, in a wide arc for the fine aim. */
export const solve = [stroke(...arc([0, 0], 255, 75, 105), ...arc([0, 0], 345, 120, 167)), wait(0.6)];
