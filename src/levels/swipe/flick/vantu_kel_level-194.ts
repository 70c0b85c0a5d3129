/*
 * Asks the player to close a box of chocolates before a panda has eaten three. A tap on a
 * chocolate sends it to the panda's mouth through feed, and the third one eaten counts as wrong
 * and restarts the level. A downward swipe on the box calls shut, which hides the sweets, swaps in
 * the closed picture and wins. The count of eaten chocolates links the two paths, as it decides
 * whether the swipe is still accepted.
 */
import {
  audio,
  bus,
  type Color,
  type Node,
  needs,
  node,
  type Picture,
  picture,
  pop,
  type Sound,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { onSwipe, onTap, squash } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { dot, drawn, Friend, friend, inked, mirrored, oval, repeated, stroke } from '#puppet';
import { cafe, coral, counter, cream, groundShadow, pink, sun, WINDOW } from '#scenery';
import { swipe, tap, wait } from '#solving';
import { Dialogue, dialogue } from '#talk';

/**
 * The chocolates fly here by a tween on their own position, so it counts in their parent's
 * coordinates. That parent has no offset, which makes them the scene's.
 */
const MOUTH = { x: -25.58, y: 201 };
const TOO_MANY = 3;

/** The panda can't stop at one chocolate: swipe the lid shut. */
export class vantu_kel_level_194 extends ClassicLevel {
  boxNode!: Node;
  closeBoxSprite = needs(Sprite);
  closeBoxSpriteFrame!: Picture;
  chocolatesNode!: Node;
  dialogueNode = needs(Dialogue);
  bgNode!: Node;
  boxSound!: Sound;
  eater = needs(Friend);
  minLength = 50;
  protected override winTimes = { start: 1.2, before: 0.2, after: 1, front: false };
  /** Chocolates tapped, and chocolates eaten. */
  private clickTimes = 0;
  /**
   * Kept apart from clickTimes because it rises about 0.6 seconds later, when a chocolate lands.
   * In that gap after the third tap the box can still be shut.
   */
  private errorTimes = 0;

  override onLoad() {
    onTap(this, this.bgNode, () => this.onBtnSound(), { oneFinger: true });
    onTap(this, this.chocolatesNode.children, touch => this.feed(touch), { oneFinger: true });
    onSwipe(this, this.boxNode, {
      way: 'down',
      min: this.minLength,
      // From the third bite on the swipe is refused, so a lid shut during the wait for the restart
      // can't win.
      when: () => this.errorTimes < TOO_MANY,
      hit: () => this.shut(),
      miss: () => squash(this.boxNode, 0.04),
    });
  }

  override start() {
    this.dialogueNode.init();
  }

  /**
   * Taps are counted at once, so no more than three chocolates can be on their way or eaten; a
   * fourth tap just makes its sound.
   */
  private feed({ current: chocolate, point }: Touch) {
    this.onBtnSound();
    if (this.clickTimes >= TOO_MANY) return;
    this.clickTimes++;
    tween(chocolate)
      .to(0.5, MOUTH, pop)
      .to(0.1, { opacity: 0 })
      .call(() => {
        // Tested on landing and not on the tap, because the game may have moved on during the 0.6
        // seconds of flight.
        if (this.gameState === 1) return;
        audio.effect(sound('crunch'));
        // Bites one and two end here with a chew. The third goes on to the sick face, the wrong
        // mark at the tapped point and a restart one second later.
        if (++this.errorTimes < TOO_MANY) return void this.eater.feel('chew', 1);
        this.eater.feel('sick').act('shakeHead');
        this.wrongTouch({ point });
        this.after(1, () => bus.emit('onRestartBtn'));
      });
  }

  private shut() {
    audio.effect(this.boxSound);
    // Hiding the parent also hides a chocolate that is still in flight.
    this.chocolatesNode.active = this.dialogueNode.node.active = false;
    this.closeBoxSprite.picture = this.closeBoxSpriteFrame;
    squash(this.boxNode);
    this.eater.poseHands(null).feel('proud').feel('surprise', 0.6).act('clap');
    this.winOnce();
  }
}

const VIEW = [-260, -260, 520, 520] as const;
const GOLD = '#F2C55C';
const bow = (y: number) =>
  mirrored(inked(`M0 ${y}Q70 ${y - 70} 80 ${y}Q70 ${y + 50} 0 ${y}Z`, sun, 5)) + dot(0, y, 16, sun, 5);
const tray = inked('M-220 -20H220L250 214V250H-250V214Z', coral, 6) + stroke('M-250 214H250');
/**
 * Three columns 136 apart in two rows: index 4 gives x 0 and y 148. In the drawing y grows
 * downwards.
 */
const placeOf = (i: number) => ({ x: ((i % 3) - 1) * 136, y: i < 3 ? 48 : 148 });
const open = drawn('chocolate box open', VIEW, () =>
  [
    inked('M-220 -20L-240 -210H240L220 -20Z', coral, 6) + inked('M-196 -40L-210 -188H210L196 -40Z', pink, 4),
    inked('M-36 -250H36V-130H64L0 -70L-64 -130H-36Z', sun, 5),
    tray + inked('M-200 -2H200L224 198H-224Z', GOLD, 4),
    repeated(6, i => oval(placeOf(i).x, placeOf(i).y + 8, 54, 38, '#C9953A')),
  ].join(''),
);
/**
 * Shares VIEW and the tray with the open box, so the tray doesn't jump when the picture is
 * swapped.
 */
const shut = drawn(
  'chocolate box shut',
  VIEW,
  () => tray + inked('M-24 -20H24L28 250H-28Z', sun, 5) + inked('M-232 76H232L238 120H-238Z', sun, 5) + bow(96),
);
const BOX_Y = -200;
const box = picture('box', open, { y: BOX_Y });
const flavours: Color[] = ['#7A4A2E', '#F7E7C6', '#A66A3F'];
/**
 * Kind 1 is the pale flavour, so its zigzag takes the dark colour; the others get cream.
 */
const praline = (kind: number) =>
  drawn(
    `praline ${kind}`,
    [-56, -48, 112, 96],
    () =>
      oval(0, 0, 48, 40, flavours[kind]!, 6) +
      stroke('M-28 8L-14 -16L-2 12L12 -16L26 8', kind === 1 ? flavours[0] : cream, 5),
  );
/**
 * The drawing's y is subtracted because the scene's y grows upwards: index 0 lands at -200 - 48 =
 * -248, on its hollow in the tray.
 */
const chocolates = node(
  'chocolates',
  {},
  ...[0, 1, 2, 2, 0, 1].map((kind, i) =>
    picture(`chocolate ${i}`, praline(kind), { x: placeOf(i).x, y: BOX_Y - placeOf(i).y }),
  ),
);
const eater = friend(
  'panda',
  { animal: 'panda', wears: 'tracksuit', feels: 'love', hands: 'cheeks' },
  { x: MOUTH.x, y: -225, size: 630 },
);
const bubble = dialogue('craving', '再吃一颗就好……', { x: 215, y: 225, width: 240, shift: 40, lean: -70 });
const bgNode = node('room', WINDOW, cafe({ variant: 14 }));

export default level(
  vantu_kel_level_194,
  '我在戒甜食，帮帮我！',
  {
    boxNode: box,
    closeBoxSprite: box,
    closeBoxSpriteFrame: shut,
    chocolatesNode: chocolates,
    dialogueNode: bubble,
    bgNode,
    boxSound: sound('case-shut'),
    eater,
  },
  bgNode,
  eater,
  counter({ y: -120, depth: 370 }),
  groundShadow(0, -450, 560),
  box,
  chocolates,
  bubble,
  rightMark({ x: 230, y: -100 }),
);

/**
 * Starts on the raised lid, above the upper chocolates, whose tops reach -248 + 48 = -200.
 */
export const solve = [swipe([0, -70], { by: [0, -160] })];
/**
 * The wait covers the last flight, 0.5 + 0.1 seconds, so that the third bite counts.
 */
export const wrong = [tap('chocolate 0'), tap('chocolate 1'), tap('chocolate 2'), wait(0.6)];
