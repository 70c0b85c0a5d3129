/*
 * Lets the player push the loose half of a broken heart towards the fixed one. start gives the
 * half to the inherited slide and makes a tap on the fixed half shake the loose one. Once it is
 * close enough, arrive moves it to the seam, and makeUp then fades in the whole heart, brings out
 * hearts and gifts, sends the couple together and reports the win.
 */
import { backOut, type Node, needsAll, node, pics, picture, Sprite, tween } from '#engine';
import { onTap, shake } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { meadow, saying, square } from '#scenery';
import { drag, tap } from '#solving';
import { risingHearts, SlideTogether } from './SlideTogether';

/**
 * Positions on the track node, which lies at 45 - 138 = -93, so whole puts the half exactly on
 * SEAM. From 69 on, half of that way, it goes there by itself.
 */
const HALF_X = { least: 0, start: 20, snaps: 69, whole: 138 };

/** Two have quarrelled, and the heart above them has broken. Push its left half back. */
export class vantu_kel_level_218 extends SlideTogether {
  touchNode!: Node;
  emojiNodes!: Node[];
  emojiSps = needsAll(Sprite);
  loveArmature!: Node[];
  /** It is screwed down; touching it makes the loose half wobble. */
  rightHalf!: Node;
  mended!: Node;
  /** The left one and the right one, back to back. */
  couple = needsAll(Friend);

  override start() {
    // Shakes the picture inside the half, not the half itself, whose position belongs to the
    // slide.
    onTap(this, this.rightHalf, () => shake(this.touchNode.child(0)!));
    this.slide(this.touchNode, {
      range: [HALF_X.least, Number.POSITIVE_INFINITY],
      isThere: x => x > HALF_X.snaps,
      isSilent: true,
      tapIsWrong: true,
    });
  }

  protected arrive() {
    tween(this.touchNode)
      .to(0.3, { x: HALF_X.whole })
      .call(() => this.makeUp());
  }

  private makeUp() {
    this.playLikeAnimSound();
    tween(this.mended).to(0.4, { opacity: 255 });
    this.reveal([...this.loveArmature, ...this.emojiNodes]);
    // These pictures sit inside the bubbles and grow from 0 on their own, while reveal deals with
    // the bubbles around them.
    for (const { node } of this.emojiSps) {
      node.scale = 0;
      tween(node).to(0.5, { scale: 1 }, backOut);
    }
    // They stop 115 on either side of the seam, at x -70 and 160. The first of the couple has to
    // be the one on the left, or they would cross.
    for (const [i, one] of this.couple.entries()) {
      one
        .feel('love')
        .poseHands('spread')
        .walkTo({ x: SEAM + (i ? 115 : -115) });
    }
    this.gameRight(1);
  }
}

/** The x at which the halves meet. */
const SEAM = 45;
const half = node(
  'left half',
  { x: HALF_X.start, width: 250, height: 380, anchorX: 0.9 },
  picture('red', 'heart-left'),
);
const rightHalf = picture('right half', 'heart-right', { x: SEAM, y: 190 });
/**
 * Has the place of the seam and is drawn over both halves, so raising its opacity covers the crack
 * without moving anything.
 */
const mended = picture('mended', 'heart-mended', { x: SEAM, y: 190, opacity: 0 });
const couple = [
  friend(
    'he',
    { animal: 'hedgehog', wears: 'checkedShirt', feels: 'cross', hands: 'hips', looks: 'left', reacts: true },
    { x: -190, y: -460, size: 400 },
  ),
  friend('she', { animal: 'squirrel', wears: 'sundress', feels: 'cry', reacts: true }, { x: 200, y: -460, size: 400 }),
];
const gifts = pics('bouquet', 'chestnut').map(icon => picture(icon.name, icon, square(0, 0, 90)));
/**
 * The first bubble belongs to the figure on the left and the second to the one on the right, hence
 * the mirrored tails. Both stay inactive until the ending.
 */
const bubbles = gifts.map((gift, i) =>
  saying(
    'peace offer',
    { x: i ? 292 : -215, y: 20, width: 130, height: 124, active: false },
    { tail: i ? -14 : 14, lean: i ? -34 : 34 },
    gift,
  ),
);
const hearts = [-150, 240].map(x => risingHearts({ x, y: 240 }));

export default level(
  vantu_kel_level_218,
  '把破碎的心拼回去。',
  { touchNode: half, emojiNodes: bubbles, emojiSps: gifts, loveArmature: hearts, rightHalf, mended, couple },
  meadow({ variant: 1, sunless: true }),
  ...hearts,
  rightHalf,
  node('track', { x: SEAM - HALF_X.whole, y: 190 }, half),
  mended,
  ...couple,
  ...bubbles,
  rightMark({ x: -250, y: 200 }),
);

/**
 * Brings the half from 20 to 120, past the 69 at which it snaps.
 */
export const solve = [drag('left half', { by: [100, 0] })];
/**
 * Counts as a mistake because the slide is set up with tapIsWrong.
 */
export const wrong = [tap('left half')];
