/*
 * Runs a timed docking: the first drag launches a rocket, which then climbs by itself and grows
 * while the player steers it. `launch` starts the countdown and the growth together, `update` adds
 * the climb and refreshes the green light, and `judge` gives the verdict when the growth ends.
 * Three flags carry the state from waiting through flight and verdict to standstill. A failed
 * docking restarts the level after a second.
 */
import {
  audio,
  bus,
  clamp,
  Label,
  label,
  type Node,
  needs,
  node,
  type Point,
  picture,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { draggable, liesIn } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { animals, headPicture } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  guideHand,
  leaf,
  outerSpace,
  paint,
  painting,
  saying,
  square,
  sun,
  white,
} from '#scenery';
import { drag, tap, wait } from '#solving';

/**
 * Drives the countdown, the growth and the waits in `solve` and `wrong`, so they stay in step.
 */
const FLIGHT_SECONDS = 6;
/**
 * Height takes care of itself if the player steers sideways only: the rocket climbs 6 * 40 = 240
 * from -200 to 40, and its nose is then 110 * 1.5 = 165 higher, at 205, close to the ring's 200.
 * Changing the scale, the climb or the time upsets this match.
 */
const FULL_SCALE = 1.5;
/** Px a second. */
const RISE = 40;
/** The share of a drag by which the stars move, and how far they may. */
const DEPTH = 0.1;
const STARS = { x: [-76, 70], y: [-76, 75] } as const;

/** The rocket climbs and grows; at the sixth second its nose must be in the docking ring. */
export class vantu_kel_level_404 extends vantu_kel_level_normal {
  roleNode!: Node;
  lipsNode!: Node;
  smallLipsNode!: Node;
  bgNode!: Node;
  aixin!: Node;
  fingerNode!: Node;
  /** Shines while the nose is in the ring. */
  greenLight!: Node;
  countdown = needs(Label);
  kissSound?: Sound;
  /**
   * Set by the first drag and never cleared. The next flag closes the controls at the verdict, and
   * the last one stops the climb.
   */
  private isStartBig = false;
  private isJudged = false;
  private isOver = false;

  override start() {
    draggable(this, this.roleNode, {
      home: false,
      front: false,
      when: () => !this.isJudged,
      start: () => this.launch(),
      move: touch => this.shiftStars(touch.delta),
      miss: () => this.gameBase.onClickSound(),
    });
  }

  override update(seconds: number) {
    // Adds to y instead of setting it, so the climb and the player's drag combine. Multiplying by
    // the frame's seconds keeps the speed the same at any frame rate.
    if (this.isStartBig && !this.isOver) this.roleNode.y += RISE * seconds;
    // Stops after the verdict, or the next frame could light the lamp again that `judge` has just
    // put out.
    if (!this.isJudged) this.greenLight.active = liesIn(this.smallLipsNode, this.lipsNode);
  }

  private launch() {
    // Every new drag calls this, but a second countdown and growth must not start.
    if (this.isStartBig) return;
    this.isStartBig = this.roleNode.child('flame')!.active = true;
    this.fingerNode.active = false;
    let left = FLIGHT_SECONDS;
    // Counts from 5 down to 0, one step a second; the label shows 6 from the start.
    this.every(1, () => void (this.countdown.text = `${--left}`), FLIGHT_SECONDS);
    tween(this.roleNode)
      .to(FLIGHT_SECONDS, { scale: FULL_SCALE })
      .call(() => this.judge());
  }

  private shiftStars(delta: Point) {
    for (const axis of ['x', 'y'] as const) {
      // A 20 px drag moves the stars by 2. A step that would leave the range is dropped whole:
      // from x 69 it would reach 71, past 70, so x stays at 69 while y may still move.
      const to = this.bgNode[axis] + delta[axis] * DEPTH;
      if (to === clamp(to, STARS[axis][0], STARS[axis][1])) this.bgNode[axis] = to;
    }
  }

  private judge() {
    this.isJudged = true;
    this.roleNode.child('flame')!.active = this.greenLight.active = false;
    // The same test as for the green light, so the verdict agrees with what the player could see.
    if (!liesIn(this.smallLipsNode, this.lipsNode)) {
      // Halts the rocket at once on a failure. After a success it drifts up for one more second,
      // until the supper bubble appears.
      this.isOver = true;
      this.roleNode.child('pilot')!.get(Sprite)!.picture = headPicture(animals.dog, 'surprise');
      this.node.find('station/cook')!.get(Sprite)!.picture = headPicture(animals.pig, 'sad');
      this.gameBase.showWrong();
      return void this.after(1, () => bus.emit('onRestartBtn'));
    }
    this.gameBase.decideWin();
    audio.effect(this.kissSound);
    tween(this.lipsNode).to(0.5, { scale: 0, opacity: 0 });
    this.after(1, () => {
      this.aixin.active = this.isOver = true;
      this.gameBase.gameRight(1);
    });
  }
}

const { arc, at, block, bothSides, curve, disc, dome, line, outlined, oval, polygon, row, times } = paint;
const HULL = '#E8EEF5';
const RING = { x: 170, y: 200 };
const NOSE = 110;

/**
 * Inside the callback of `row`, `at` is the offset of a line and hides the `at` taken from
 * `paint`.
 */
const panel = (x: number) => [
  outlined(block(x, -44, 130, 88, blue, 6)),
  [line(white, 3, x - 62, 0, x + 62, 0), row(2, 44, at => line(white, 3, x + at, -40, x + at, 40))],
];
const station = painting(
  'station',
  { x: RING.x, y: 345 },
  [
    outlined(block(-150, -9, 620, 18, '#8794A3')),
    [panel(-440), panel(-300)],
    outlined(block(0, -90, 110, 50, '#8794A3', 10), block(-20, -58, 380, 120, HULL, 56)),
    outlined(disc(-130, 2, 96, '#BFE6F7'), block(20, -36, 100, 76, '#2F4050', 14)),
  ],
  picture('cook', headPicture(animals.pig, 'happy'), square(-130, 4, 92)),
);
const countdown = label('countdown', FLIGHT_SECONDS, { x: RING.x + 20, y: 349, color: sun }, { size: 62 });
/**
 * Wider than the ring and drawn before it, so it shows as a halo around it.
 */
const greenLight = painting('green light', { ...RING, active: false }, disc(0, 0, 170, `${leaf}AA`));
/**
 * Eight arcs of 32 degrees start 45 degrees apart, which leaves gaps of 13.
 */
const lipsNode = painting('ring', square(RING.x, RING.y, 160), [
  disc(0, 0, 130, '#FFFFFF33'),
  times(8, i => curve(i % 2 ? white : sun, 12, arc(0, 0, 68, 68, i * 45, i * 45 + 32))),
]);

/**
 * A child of the rocket, so it moves and grows with it: its 40 px box measures 60 at the verdict,
 * against 160 for the ring.
 */
const smallLipsNode = painting('nose', square(0, NOSE, 40), outlined(disc(0, 0, 40, sun)));
const roleNode = node(
  'rocket',
  { x: -150, y: -200, width: 170, height: 270 },
  painting(
    'flame',
    { y: -112, active: false },
    [dome(0, 0, 70, -100, coral), dome(0, 0, 40, -62, sun)],
    beckoning(0.25, 0.2),
  ),
  painting('hull', {}, [
    bothSides(outlined(polygon(coral, 40, -30, 88, -86, 88, -126, 36, -96))),
    outlined(block(0, -118, 70, 30, '#8794A3', 8), oval(0, 0, 124, 214, HULL), at(0, 62, dome(0, 0, 100, 46, coral))),
    outlined(disc(0, 0, 86, '#BFE6F7')),
  ]),
  picture('pilot', headPicture(animals.dog, 'happy'), square(0, 2, 80)),
  smallLipsNode,
);
/**
 * The whole bubble is turned by 180 degrees, so its pictures are turned once more to stand
 * upright.
 */
const aixin = saying(
  'supper',
  { x: -160, y: 130, width: 300, height: 190, angle: 180, active: false },
  { tail: -90, lean: -60 },
  picture('noodles', 'steaming-bowl', { ...square(45, 0, 150), angle: 180 }),
  picture('heart', 'red-heart', { ...square(-80, 0, 84), angle: 180 }, beckoning(0.2, 0.6)),
);
const fingerNode = guideHand('guide', { x: -140, y: -250, active: true }, [240, 40]);
/**
 * Wraps the sky in one node so that `shiftStars` can move all of it by a single position.
 */
const bgNode = node('stars', {}, outerSpace({ variant: 2, bare: true, horizon: -420 }));
const gameBase = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_404,
  '让小火箭准时对接。',
  {
    gameBase,
    roleNode,
    lipsNode,
    smallLipsNode,
    bgNode,
    aixin,
    fingerNode,
    greenLight,
    countdown,
    kissSound: sound('clink'),
  },
  ...[gameBase, bgNode, greenLight, lipsNode, station, countdown, roleNode, aixin, fingerNode],
  rightMark({ x: -130, y: -130 }),
);

/**
 * Steers by 170 + 150 = 320 px to the right and leaves the height to the climb.
 */
export const solve = [drag('rocket', { by: [RING.x + 150, 0] }), wait(FLIGHT_SECONDS)];
export const wrong = [tap('rocket'), wait(FLIGHT_SECONDS)];
