/*
 * Two pumps feed a fountain, and holding both at once wins. Each press moves a handle and raises
 * touchNum: the first starts a trickle on that pump's side, the second goes to gush, which plays
 * the full fountain and the clip that lifts the frog. Letting go earlier returns the water to its
 * drip. The water is a set of named animations, and flow chains a short change to the loop that
 * follows it.
 */
import {
  always,
  audio,
  breathe,
  burst,
  ClipPlayer,
  type Color,
  clip,
  evenly,
  keys,
  type Node,
  needs,
  node,
  once,
  part,
  picture,
  Skeletal,
  Skeleton,
  type Sound,
  shape,
  show,
  skeletal,
  sound,
  track,
  tween,
} from '#engine';
import { listen } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { blue, coral, groundShadow, ink, mouseSign, paint, painting, street, water } from '#scenery';
import { lift, press, wait } from '#solving';

/** The water's change and its loop while one pump is held. */
const TRICKLES = [
  ['b01', 'b02'],
  ['c01', 'c02'],
] as const;
/**
 * The handle's y when pressed, measured from its rest at 0. The grip's lower edge goes from 116 to
 * 70, still 18 above the top of the barrel's collar at 52.
 */
const PUSHED = -46;

/** The frog is dressed for a swim and sits on a dry fountain. One pump gives a trickle; it takes both. */
export class vantu_kel_level_233 extends vantu_kel_level_normal {
  waterSkeleton = needs(Skeleton);
  /** The two pumps, each with its handle as its first child. */
  touchNodes!: Node[];
  bather = needs(Friend);
  endSound!: Sound;
  /**
   * Presses minus lifts, as far as they were let through by takesMoves.
   */
  private touchNum = 0;

  override start() {
    for (const [i, pump] of this.touchNodes.entries()) {
      listen(this, pump, {
        start: () => this.takesMoves() && this.push(i),
        // Guarded like the press: once moves are no longer taken, a lift neither raises the handle
        // nor cuts off the water.
        lift: () => this.takesMoves() && this.letGo(i),
      });
    }
  }

  private push(pump: number) {
    this.gameBase.onClickSound();
    this.moveHandle(pump, PUSHED);
    // The count goes up before the comparison, so the second press leaves here and skips the
    // trickle and the surprised look.
    if (++this.touchNum === 2) return this.gush();
    this.bather.feel('surprise');
    this.flow(TRICKLES[pump]!);
  }

  private letGo(pump: number) {
    this.touchNum--;
    this.moveHandle(pump, 0);
    this.bather.feel('sad');
    // Replaces whatever trickle was running with the looping drip, without a closing animation.
    this.waterSkeleton.set(0, 'a', true);
  }

  private gush() {
    this.gameBase.gameRight(3);
    this.node.get(ClipPlayer)!.play();
    this.flow(['d', 'e']);
    audio.effect(this.endSound);
    this.bather.feel('laugh').poseHands('raise');
    // The position is read at each burst, so the splashes follow the frog while the clip carries
    // it up.
    this.every(0.5, () => burst(this.node, 'water', this.bather.node.position), 7);
  }

  /**
   * Plays the change once and queues the loop behind it: for the left pump, b01 for 0.25 seconds,
   * then b02 over and over.
   */
  private flow([change, loop]: readonly [string, string]) {
    this.waterSkeleton.set(0, change);
    this.waterSkeleton.queue(0, loop, true);
  }

  /**
   * Takes the first child, so the handle must stay first in each pump.
   */
  private moveHandle(pump: number, y: number) {
    tween(this.touchNodes[pump]!.child(0)!).to(0.1, { y });
  }
}

const BOWL = -125;
/**
 * A side of -1 or 1 mirrors the arc. The flip is on the inner picture, so the animations can scale
 * the outer node from 0 without undoing it.
 */
const arc = (name: string, side: number) =>
  node(
    name,
    { x: side * 100, y: 6, active: false },
    picture(`${name} water`, 'water-arc', { x: side * 34, y: -106, scaleX: -side }),
  );
/** `size` is its width: even a trickle reaches the basin. */
const swell = (name: string, size: number) => [...show(name), ...keys(name, { scaleX: [0, size], scaleY: [0, 1] })];
/**
 * Starts and ends at the size that swell finishes with, so change and loop join smoothly. For a
 * trickle the width goes 0.45, 0.495, 0.45.
 */
const run = (name: string, size: number) => [
  ...show(name),
  ...keys(name, { scaleX: [size, size * 1.1, size], scaleY: [1, 0.94, 1] }),
];
const TRICKLE = 0.45;
/**
 * Most parts start inactive, so an animation has to show the ones it moves. The column's anchor is
 * at its foot, which makes it grow upwards.
 */
const jets = new Skeletal(
  [
    shape('pool', { y: -196, width: 400, height: 66, active: false }, { form: 'circle', fill: `${water}CC` }),
    arc('left', -1),
    arc('right', 1),
    picture('column', 'water-column', { anchorY: 0, active: false }),
    picture('drip', 'droplet', { x: 112, y: -24, width: 40, height: 40, active: false }),
  ],
  {
    a: always(1.8, show('drip'), keys('drip', { y: [0, 0, 0, -160], opacity: [0, 255, 255, 0] })),
    b01: once(0.25, swell('left', TRICKLE)),
    b02: always(0.4, run('left', TRICKLE)),
    c01: once(0.25, swell('right', TRICKLE)),
    c02: always(0.4, run('right', TRICKLE)),
    d: once(0.5, show('pool'), swell('left', 1), swell('right', 1), swell('column', 1)),
    e: always(0.5, show('pool', 'column'), run('left', 1), run('right', 1), breathe('column')),
  },
);
const spray = skeletal('spray', jets, { y: BOWL }, { animation: 'a' });

const { block, outlined, line, arc: bow, curve } = paint;
const pump = (name: string, x: number, color: Color) =>
  node(
    name,
    { x, y: -300, width: 160, height: 340 },
    painting('handle', {}, outlined(block(0, 0, 24, 130, '#C9D2DC'), block(0, 116, 146, 50, color, 25))),
    painting('barrel', {}, [
      outlined(
        block(0, -150, 88, 190, color, 16),
        block(0, 26, 104, 26, '#C9D2DC', 10),
        block(0, -164, 126, 30, '#C9D2DC', 10),
      ),
      paint.polygon('#FFFFFF', -10, -14, 10, -14, 10, -60, 26, -60, 0, -96, -26, -60, -10, -60),
    ]),
  );
/**
 * Left comes first, to match TRICKLES, where the b animations move the left arc and the c ones the
 * right.
 */
const pumps = [pump('left pump', -285, coral), pump('right pump', 285, blue)];
const hoses = painting(
  'hoses',
  { y: -440 },
  paint.bothSides([line(ink, 28, 270, 0, 210, -12, 150, 20), line('#8FD14F', 16, 270, 0, 210, -12, 150, 20)]),
);
/**
 * The radii shrink by 25 while the bands are 26 wide, so neighbours overlap by 1 and leave no gap.
 */
const rainbow = painting(
  'rainbow',
  { y: 20, opacity: 0 },
  (['#FF9D8F', '#FFDD7A', '#B4E58A', '#9AD4F5'] as const).map((color, i) =>
    curve(color, 26, bow(0, 0, 330 - i * 25, 330 - i * 25, 0, 180)),
  ),
);
/**
 * This y is also the clip's first value for the frog; if they differed, it would jump when the
 * clip starts.
 */
const frog = friend(
  'frog',
  { animal: 'frog', wears: 'swimRing', accessory: 'snorkel', feels: 'sad', does: 'sit', shadow: false },
  { y: BOWL - 6, size: 320 },
);
/**
 * The tracks find their nodes by name. The frog rises from -131 to 125 in 0.5 seconds, the length
 * of d, and the rainbow stays hidden for the first half of its 1.6 seconds.
 */
const finale = clip('finale', {
  tracks: [
    // as fast as the column that carries it
    track('frog', evenly(0.5, { y: [BOWL - 6, BOWL + 250] })),
    track('rainbow', evenly(1.6, { opacity: [0, 0, 255] })),
  ],
});
const base = levelBase(vantu_kel_level_template, {});

/**
 * The clip player is a part of the level's own node, which is where gush looks for it.
 */
export default level(
  vantu_kel_level_233,
  '让喷泉喷起来。',
  { gameBase: base, waterSkeleton: spray, touchNodes: pumps, bather: frog, endSound: sound('splash') },
  base,
  part(ClipPlayer, { clips: [finale] }),
  street({ variant: 2 }),
  rainbow,
  groundShadow(0, -420, 480),
  ...[-285, 285].map(x => groundShadow(x, -462, 160)),
  hoses,
  picture('fountain', 'dry-fountain', { y: BOWL - 146 }),
  spray,
  frog,
  ...pumps,
  rightMark({ x: 240, y: 60 }),
  mouseSign(),
);

/**
 * The second press comes while the first is still held, and both lifts follow the win.
 */
export const solve = [press('left pump', 1), wait(0.5), press('right pump', 2), wait(0.2), lift(1), lift(2)];
