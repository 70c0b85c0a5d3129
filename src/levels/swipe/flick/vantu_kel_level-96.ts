/*
 * An upward swipe on the shutter starts a tween that lifts it out of the doorway, and a further
 * swipe during the rise replaces that tween with a shorter one. The inherited gameState carries
 * the course of the game: push() sets 2 while the shutter is rising, and reveal() sets 1 once it
 * is up. The end of the tween, not a swipe, leads to reveal() and so to the win. The scenery below
 * nests shutter, workshop and hearts in one masked doorway, so the same nodes serve the picture
 * and the logic.
 */
import {
  always,
  audio,
  go,
  keys,
  Mask,
  type Node,
  needs,
  node,
  part,
  picture,
  Skeletal,
  Skeleton,
  shape,
  skeletal,
  sound,
  type Tween,
  tween,
  wobble,
} from '#engine';
import { onSwipe, squash } from '#gestures';
import { ClassicLevel, level, rightMark, SLOW_WIN } from '#level';
import { Friend, friend } from '#puppet';
import {
  breathing,
  coral,
  groundShadow,
  ink,
  paint,
  painting,
  remark,
  speakUp,
  square,
  standingAt,
  street,
  swaying,
  white,
} from '#scenery';
import { repeat, swipe, wait } from '#solving';

/**
 * Both lengths are in the garage's own units, before its scale of 0.78. The shutter rests at
 * -75.7, and -75.7 + 602 gives this height to within a hundredth.
 */
const OPEN = 526.307;
const WAY = 602;

/** A heavy shutter: every further push makes it rise faster. The mechanic behind it needs no jack. */
export class vantu_kel_level_96 extends ClassicLevel {
  curtaintNode!: Node;
  heartArmature = needs(Skeleton);
  customer = needs(Friend);
  car!: Node;
  /** What the mechanic thinks of the car. */
  verdict!: Node;
  /** Asks for a second push when there is none. */
  plea!: Node;
  minLength = 50;
  /** The shutter's speed in px/s. */
  speed = 60.2;
  protected override winTimes = SLOW_WIN;
  /**
   * The running rise, kept so that the next push can stop it; null until the first push.
   */
  private rise: Tween<Node> | null = null;

  override onLoad() {
    // A touch that fails as an upward swipe costs nothing but a sound and a shrug; the rise and
    // its speed stay as they are.
    const miss = () => {
      this.onBtnSound();
      this.customer.act('shrug');
    };
    onSwipe(this, this.curtaintNode, { way: 'up', min: this.minLength, oneFinger: true, hit: () => this.push(), miss });
  }

  /** The rising shutter (state 2) can be pushed again. */
  override takesMoves() {
    return this.gameState !== 1;
  }

  private push() {
    this.onBtnSound();
    if (this.gameState === 2) {
      // The old tween has to go first, or two tweens would move the same y and both would end in
      // reveal().
      this.rise?.stop();
      // One further push takes 60.2 to 160.2, past the 100 that the first push checks after a
      // second, so the plea stays unsaid.
      this.speed += 100;
      console.log('加速', this.speed);
    } else this.after(1, () => this.speed < 100 && speakUp(this.plea));
    this.gameState = 2;
    this.customer.feel('surprise', 0.8);
    // The time comes from the whole way, not from what is left of it: 602 / 60.2 = 10 s for the
    // first push, about 3.8 s for the second and 2.3 s for the third.
    this.rise = tween(this.curtaintNode)
      .to(WAY / this.speed, { y: OPEN })
      .call(() => this.reveal());
  }

  private reveal() {
    // Closes takesMoves() before the celebration, so that no push can start another rise.
    this.gameState = 1;
    this.heartArmature.node.active = true;
    this.customer.cheer().feel('amazed');
    this.after(0.4, () => {
      audio.effect(sound('honk'));
      squash(this.car, 0.2);
      speakUp(this.verdict);
    });
    this.every(0.1, () => audio.effect(this.clickSound), 31);
    this.gameRight();
  }
}

/**
 * Shutter, workshop, mask and frame share this box. The mask keeps its origin at y 0 and moves its
 * anchor instead: 0.5 + 75.7 / 600 is about 0.626, so it spans -375.7 to 224.3 while its children
 * keep garage coordinates.
 */
const DOOR = { y: -75.7, width: 560, height: 600 };
const shutter = picture(
  'shutter',
  'shutter',
  { y: DOOR.y },
  picture('who', 'red-question-mark', square(0, 60, 190), swaying(7, 0.5)),
);

const hearts = [-225, -170, 170, 225].map((x, i) =>
  picture(`heart ${i}`, 'two-hearts', { x, y: -150, width: 80, height: 80 }),
);
/**
 * The animation finds the hearts by name. Odd ones aim 60 px higher than even ones, and the
 * opacity is 0 at both ends, which hides the jump back to the start.
 */
const rising = new Skeletal(hearts, {
  rise: always(
    1.6,
    ...hearts.flatMap(({ name }, i) => [
      go(name, { y: 240 + (i % 2) * 60 }),
      keys(name, { opacity: [0, 255, 255, 0] }),
      wobble(name, 12, 2),
    ]),
  ),
});
const love = skeletal('love', rising, { active: false }, { animation: 'rise' });

/**
 * One node with two users: granny carries it on her head, and reveal() squashes it.
 */
const car = picture('car', 'automobile', square(0, 175, 520), breathing(0.4));
const granny = friend(
  'granny',
  {
    animal: 'sheep',
    wears: 'dungarees',
    accessory: 'spectacles',
    feels: 'whistle',
    hands: 'ears',
    carries: { head: car },
  },
  { x: -10, y: -280, size: 380 },
);
const { block, disc, edged, inked, outlined, polygon, times } = paint;
const wheel = painting('wheel', { x: 185, y: -215 }, [
  outlined(disc(0, 0, 116, '#5B5560')),
  outlined(disc(0, 0, 62, '#E8EDF3')),
  disc(0, 0, 18, ink),
]);
const workshop = node(
  'workshop',
  { y: DOOR.y },
  shape('back', { width: 560, height: 600 }, { fill: '#FFE9B8' }),
  shape('floor', { y: -210, width: 560, height: 180 }, { fill: '#D9A679' }),
  picture('toolbox', 'toolbox', standingAt(-190, -250, 110)),
  wheel,
  granny,
  love,
);
/** Hides the shutter when it is up. Its origin is that of the garage. */
const doorway = node('doorway', { ...DOOR, y: 0, anchorY: 0.5 - DOOR.y / DOOR.height }, part(Mask), workshop, shutter);

const building = painting('building', { y: -378 }, [
  inked(edged(polygon('#FFD9A8', -330, 0, 330, 0, 330, 690, 0, 850, -330, 690))),
  times(8, i => [-1, 1].map(side => block(side * 306, 30 + i * 80 + side * 14, 30, 22, '#F0B87C', 5))),
  inked(edged(polygon(coral, -370, 660, 0, 836, 370, 660, 370, 715, 0, 895, -370, 715))),
]);
/**
 * The frame comes after the doorway, so its line covers the cut edge of the mask.
 */
const garage = node(
  'garage',
  { x: 85, y: -45, scale: 0.78 },
  groundShadow(0, -380, 760),
  building,
  shape('sign', { y: 315, width: 290, height: 116 }, { fill: white, line: ink, radius: 40 }),
  picture('car sign', 'automobile-plain', square(-60, 328, 110)),
  picture('wrench sign', 'hammer-and-wrench-plain', square(70, 315, 84)),
  doorway,
  shape('frame', { ...DOOR, width: 572, height: 612 }, { line: ink, lineWidth: 12 }),
);
const customer = friend(
  'customer',
  { animal: 'fox', wears: 'anorak', hat: 'flat', does: 'think' },
  { x: -245, y: -465, size: 390 },
);
const verdict = remark('verdict', '小车嘛，轻得很！', { x: 130, y: -410, width: 360, height: 84 }, 'above');
const plea = remark('plea', '好沉！再推一下！', { x: -205, y: 25, width: 300, height: 120 }, 'below');

export default level(
  vantu_kel_level_96,
  '谁在修车？',
  { curtaintNode: shutter, heartArmature: love, customer, car, verdict, plea },
  street({ variant: 6, horizon: -240 }),
  garage,
  customer,
  verdict,
  plea,
  rightMark({ x: -235, y: 230 }),
);

/**
 * The last wait outlasts the 2.3 s that the rise takes after the third push.
 */
export const solve = [repeat(3, swipe([0, -75], { by: [0, 80] })), wait(3)];
