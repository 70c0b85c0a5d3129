/*
 * A game of stop and go: the banner rises only while the cord is held, and the owl looks up at
 * intervals. Two processes run side by side, the pull from the base class and the cycle of read()
 * and watch(), and update() compares their flags on every frame to catch the player. gameState
 * orders it all: the first touch starts the cycle, being caught leads to a restart, and
 * completed() wins if the banner gets up first.
 */
import {
  audio,
  burst,
  bus,
  go,
  type Node,
  needs,
  node,
  once,
  pics,
  picture,
  randomInt,
  Skeletal,
  skeletal,
  sound,
  tween,
} from '#engine';
import { showInstead } from '#finale';
import { onTap } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { blue, coral, cream, ink, leaf, office, paint, painting, pink, square, sun } from '#scenery';
import { gone, shown, until } from '#solving';
import { PulledAnimation, pullCord, pullDown } from './PullLevel';

const BLINK = 0.15;
/** Seconds from the last blink to her look, and of the look itself. */
const GRACE = 0.5;
const LOOK = 1;
const RESTART = 0.5;

/** The owl's birthday banner must go up while she is behind her newspaper. */
export class vantu_kel_level_435 extends PulledAnimation {
  /** The owl, reading and looking. */
  girl0Node!: Node;
  girl1Node!: Node;
  surprised!: Node;
  bookNode!: Node;
  hungBanner!: Node;
  plotter = needs(Friend);
  /** 0 before the first touch, 1 running, 2 caught. */
  private gameState = 0;
  /** 1 while she looks. */
  private isComeBack = 0;

  override onLoad() {
    super.onLoad();
    onTap(this, this.touchNode, () => this.begin(), { when: () => this.gameState === 0 });
  }

  override update() {
    // isMoveDown stays set while the finger is down, so a player who has only eased the cord back
    // is caught as well. Lifting the finger is what counts.
    if (this.isComeBack !== 1 || this.gameState !== 1 || !this.isMoveDown || !this.takesMoves()) return;
    // Leaving state 1 makes the catch happen once, although the flags may stay as they are for
    // many frames.
    this.gameState = 2;
    this.girl1Node.get(Friend)!.feel('angry');
    this.plotter.feel('afraid');
    this.gameBase.showWrong(this.handle);
    this.after(RESTART, () => bus.emit('onRestartBtn'));
  }

  protected override moveDown() {
    super.moveDown();
    // moveDown() comes again with each further movement of the finger. The book doubles as the
    // sign that the pose has already changed.
    if (!this.bookNode.active) return;
    this.bookNode.active = false;
    this.plotter.feel('sly').poseHands('raise');
  }

  /**
   * Runs 0.2 seconds after the finger has lifted, so the book comes back only when no new pull has
   * begun in between.
   */
  protected override rest() {
    super.rest();
    this.bookNode.active = true;
    this.plotter.feel('whistle').poseHands('hold');
  }

  protected completed() {
    // The banner may still reach the top between the catch and the restart, and that must not turn
    // into a win.
    if (this.gameState === 2) return;
    showInstead(this.girl0Node, this.girl1Node);
    showInstead(this.sp.node, this.hungBanner);
    // The owl's cycle consists of a timer and a tween on the warning sign, so both are ended. A
    // later watch(false) would bring the reading owl back into the winning scene.
    this.cancel();
    this.surprised.stopTweens();
    this.surprised.opacity = 0;
    this.girl1Node.get(Friend)!.feel('love').poseHands('cheeks').wear({ hat: 'party' });
    this.plotter.feel('laugh').poseHands(null).act('cheer');
    burst(this.node, 'confetti', this.hungBanner.position);
    this.gameBase.gameRight();
  }

  private begin() {
    this.gameState = 1;
    this.read();
  }

  /**
   * One round: 2 to 3 seconds of reading, two blinks of 0.3 seconds each, 0.5 of grace and 1 of
   * looking, after which it calls itself again. The player thus has 1.1 seconds from the bell to
   * let go.
   */
  private read() {
    this.after(randomInt(2, 3), () => {
      audio.effect(sound('ding'));
      tween(this.surprised)
        .repeat(2, blink => blink.to(BLINK, { opacity: 255 }).to(BLINK, { opacity: 0 }))
        .wait(GRACE)
        .call(() => this.watch(true))
        .wait(LOOK)
        .call(() => {
          this.watch(false);
          this.read();
        });
    });
  }

  /**
   * Flag, poses and sign change together here, so what the player sees agrees with what update()
   * tests.
   */
  private watch(looks: boolean) {
    this.isComeBack = looks ? 1 : 0;
    this.girl0Node.active = !looks;
    this.girl1Node.active = looks;
    this.surprised.opacity = looks ? 255 : 0;
  }
}

const BANNER = { x: 40, low: -290, high: 320 };
const { at, block, bothSides, cycle, disc, line, outlined, peak, polygon, row, times } = paint;
const banner = (name: string, y: number, active = true) =>
  painting(
    name,
    { x: BANNER.x, y, active },
    [
      bothSides(line('#B98B55', 6, 240, 50, 240, 1200)),
      row(7, 70, (x, i) => outlined(peak(x, -56, 62, -56, cycle([coral, sun, leaf, blue], i)))),
      outlined(block(0, -60, 510, 124, pink, 16)),
    ],
    ...pics('balloon', 'party-popper', 'birthday-cake', 'wrapped-gift', 'balloon').map((icon, i) =>
      picture(`${name} ${i}`, icon, square((i - 2) * 96, 2, i === 2 ? 112 : 80)),
    ),
  );
/**
 * The banner climbs by 610 from -290 to 320 in 4.5 seconds of pulling. The identity easing keeps
 * the speed even, so each second of pulling is worth the same height.
 */
const hoist = skeletal(
  'hoist',
  new Skeletal([banner('banner', BANNER.low)], {
    rise: once(
      4.5,
      go('banner', { y: BANNER.high - BANNER.low }, share => share),
    ),
  }),
  {},
  { animation: 'rise' },
);
/**
 * Hangs at the height where the hoisted banner ends, so completed() can swap them unnoticed.
 */
const hung = banner('hung banner', BANNER.high, false);
const newspaper = painting('newspaper', { y: 250 }, [
  bothSides([
    outlined(polygon('#F4F1EA', 0, 0, 175, 20, 175, 290, 0, 270)),
    line(ink, 16, 30, 232, 145, 245),
    times(5, i => line('#B5AEA2', 8, 30, 50 + i * 34, 145, 63 + i * 34)),
    outlined(disc(172, 80, 52, '#A87B55')),
  ]),
]);
const OWL = { animal: 'owl', wears: 'cardigan', accessory: 'spectacles', looks: 'left' } as const;
/**
 * Both poses share this place, so the owl doesn't shift when she looks up.
 */
const DESK = { x: 205, y: -460, size: 470 };
const reading = friend('owl reading', { ...OWL, hands: 'cheeks' }, DESK, newspaper);
const looking = friend('owl looking', { ...OWL, feels: 'cross', hands: 'hips' }, { ...DESK, active: false });
const warning = picture('warning', 'red-exclamation-mark', { ...square(205, 110, 170), opacity: 0 });
const rabbit = friend(
  'rabbit',
  { animal: 'rabbit', wears: 'stripedJumper', feels: 'whistle', hands: 'hold' },
  { x: -235, y: -465, size: 450 },
);
const book = painting(
  'book',
  { x: -230, y: -270 },
  [
    bothSides(outlined(polygon(leaf, 0, -62, 96, -50, 96, 62, 0, 50))),
    at(-48, 0, [line(cream, 8, -26, -26, 26, -32), line(cream, 8, -26, -6, 26, -12)]),
  ],
  picture('cover', 'house', { ...square(48, 0, 72), angle: 180 }),
);
const cord = pullCord(coral);
/**
 * This node is the touch area and stays put, while the cord inside it gives way to the finger.
 */
const rope = node('rope', { x: -102, y: -20, width: 200, height: 520 }, cord);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_435,
  '偷偷挂好横幅，别被发现。',
  {
    gameBase: base,
    touchNode: rope,
    handle: cord,
    sp: hoist,
    girl0Node: reading,
    girl1Node: looking,
    surprised: warning,
    bookNode: book,
    hungBanner: hung,
    plotter: rabbit,
  },
  base,
  office({ variant: 2 }),
  hoist,
  hung,
  rope,
  reading,
  looking,
  warning,
  rabbit,
  book,
  rightMark({ x: 40, y: 90 }),
);

const pull = (seconds: number) => pullDown([-102, -20], seconds);
/**
 * Two pulls of 2.4 seconds give 4.8, enough for the 4.5 that the hoist needs, with the owl's look
 * waited out in between.
 */
export const solve = [pull(2.4), until(shown('owl looking')), until(gone('owl looking')), pull(2.4)];
/**
 * Her first look comes 4.1 seconds after the first touch at the latest, so one pull of 4.2 runs
 * into it.
 */
export const wrong = pull(4.2);
