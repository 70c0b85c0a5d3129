/*
 * Deals picture cards one at a time for the player to drag to the fruit or the vegetable side.
 * `deal` draws a random face and copies the template, `sort` sends a dropped card to a free slot,
 * and the next `deal` follows once it has landed, until the deck is empty and the level is won. A
 * wrong card leads to `gameError` instead. The constants 1 and -1 serve as card type, map key and
 * sign of x at once, so their values cannot be changed freely.
 */
import {
  burst,
  type Color,
  copy,
  label,
  linear,
  type Node,
  needs,
  node,
  type Picture,
  pics,
  picture,
  randomInt,
  Sprite,
  tween,
} from '#engine';
import { boxesMeet, draggable } from '#gestures';
import { ClassicLevel, level, rightMark, type WrongForm } from '#level';
import { Friend, friend } from '#puppet';
import { coral, cream, groundShadow, leaf, paint, painting, shop, square, white, wood } from '#scenery';
import { drag, fieldIs, repeatUntil, wait, when } from '#solving';
import { cardPicture } from './cardPicture';

const [FRUIT, VEGETABLE] = [1, -1];

/** The grocer holds up one card after the other: fruit goes right, vegetables go left. */
export class vantu_kel_level_145 extends ClassicLevel {
  /** The template; its first child shows the face. */
  card!: Node;
  /** Where cards are dealt. */
  actionNode!: Node;
  /** A card that is let go over this returns. */
  actionNode2!: Node;
  boardSpriteFrame!: Picture[];
  cardType!: number[];
  /** The slots of side 1, which stand on the right. */
  leftNodes!: Node[];
  /**
   * The slots of side -1, which stand on the left.
   */
  rightNodes!: Node[];
  grocer = needs(Friend);
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };
  protected override wrongForm: WrongForm = { form: 'fatal', restart: 0.3 };
  /** The side that the dealt card belongs to; 0 between two cards. */
  private answer = 0;
  /** The indices of the faces that are still to come. */
  private deck: number[] = [];
  /**
   * The slots that `sort` has not used yet, taken from the front.
   */
  private freeSlots = new Map<number, Node[]>();

  override start() {
    this.deck = this.cardType.map((_, i) => i);
    // Copies, because `sort` takes slots out of them.
    this.freeSlots.set(FRUIT, [...this.leftNodes]).set(VEGETABLE, [...this.rightNodes]);
    this.deal();
  }

  private deal() {
    if (!this.deck.length) return this.winOnce();
    // Cuts the drawn index out of the deck, so no face is dealt twice.
    const [face] = this.deck.splice(randomInt(0, this.deck.length - 1), 1);
    const card = this.node.addChild(copy(this.card));
    // The template is inactive, so the copy must be switched on. Its name is what the solving
    // steps drag.
    Object.assign(card, this.actionNode.position, { name: 'dealt card', active: true, scale: 0 });
    card.child(0)!.get(Sprite)!.picture = this.boardSpriteFrame[face!]!;
    this.answer = this.cardType[face!]!;
    // Grows a little too large and settles at 0.9, which takes 0.9 seconds altogether.
    tween(card).to(0.5, { scale: 1.1 }).wait(0.2).to(0.2, { scale: 0.9 });
    draggable(this, card, {
      home: 0.2,
      easing: linear,
      // the card leans once it is clear of the middle
      move: () => void (card.angle = this.isUndecided(card) ? 0 : -12 * Math.sign(card.x)),
      // A card that still touches the middle counts as undecided and goes back.
      fits: () => !this.isUndecided(card),
      hit: () => this.sort(card),
      miss: () => this.onBtnSound(),
    });
  }

  private isUndecided(card: Node) {
    return boxesMeet(card, this.actionNode2);
  }

  private sort(card: Node) {
    // `fits` has already ruled out the middle, so the sign of x is enough.
    const side = card.x > 0 ? FRUIT : VEGETABLE;
    // Five slots are enough: a side takes its four right cards and at worst the one wrong card
    // that ends in `gameError`.
    const { x, y, angle } = this.freeSlots.get(side)!.shift()!;
    // Has to be compared before `answer` is cleared. While it is 0, neither kind matches, so the
    // solving steps leave the flying card alone.
    const isRight = side === this.answer;
    this.answer = 0;
    // Leaves the name 'dealt card' to the next card alone.
    card.name = 'sorted card';
    this.onBtnSound();
    tween(card)
      .to(0.3, { x, y, angle })
      .call(() => {
        if (!isRight) return this.gameError();
        burst(this.node, 'stars', card.position, { amount: 6 });
        this.grocer.feel('yum', 0.7);
        this.deal();
      });
  }
}

const { block, line, outlined } = paint;
const CRATE = { x: 238, y: -450 };

const card = picture(
  'card',
  cardPicture('grocery', white),
  { active: false },
  picture('face', 'red-apple', square(0, 14, 136)),
);
/** The grocer balances the card on his head. */
const deal = node('deal', { y: 34 });
/**
 * A strip 140 wide with no picture of its own; it just marks where a drop is undecided.
 */
const middle = node('middle', { width: 140, height: 1334 });
/**
 * Piles the cards in a zigzag: side 1 begins at x 192, y -190 with angle 8, then comes x 284, y
 * -214 with angle -8.
 */
const slots = (side: number) =>
  paint.times(5, i =>
    node(`slot ${side} ${i}`, { x: side * CRATE.x + (i % 2 ? 46 : -46), y: -190 - i * 24, angle: i % 2 ? -8 : 8 }),
  );
const [right, left] = [slots(FRUIT), slots(VEGETABLE)];
const crateBack = (side: number) =>
  painting(
    'crate back',
    { x: side * CRATE.x, y: CRATE.y },
    outlined(block(0, 100, 226, 220, paint.darker(wood, 0.25), 14)),
  );
/**
 * The z-index of 1 keeps this in front of the sorted cards, which in turn lie in front of
 * `crateBack`, so they seem to stand in the crate. `side` also mirrors the arrow, which points
 * outwards.
 */
const crate = (side: number, words: string, color: Color) =>
  painting(
    `crate ${side}`,
    { x: side * CRATE.x, y: CRATE.y, zIndex: 1 },
    [
      outlined(block(0, 0, 244, 190, wood, 14), block(0, 84, 222, 76, cream, 16)),
      line(color, 16, -60 * side, 42, 60 * side, 42),
      line(color, 16, 36 * side, 62, 62 * side, 42, 36 * side, 22),
    ],
    label('sign', words, { y: 122 }, { size: 36 }),
  );
const grocer = friend(
  'grocer',
  { animal: 'pig', wears: 'apron', color: leaf, hands: 'hips', reacts: true },
  { y: -440, size: 400 },
);
const fruit = pics('red-apple', 'banana', 'grapes', 'cherries');
const vegetables = pics('carrot', 'broccoli', 'ear-of-corn', 'eggplant');

/**
 * Frames and types run in parallel: an index drawn from the deck picks from both.
 */
export default level(
  vantu_kel_level_145,
  '水果放右边，蔬菜放左边。',
  {
    card,
    actionNode: deal,
    actionNode2: middle,
    boardSpriteFrame: [...fruit, ...vegetables],
    cardType: [...fruit.map(() => FRUIT), ...vegetables.map(() => VEGETABLE)],
    leftNodes: right,
    rightNodes: left,
    grocer,
  },
  shop({ variant: 1, bare: true }),
  ...[FRUIT, VEGETABLE].flatMap(side => [groundShadow(side * CRATE.x, CRATE.y, 270), crateBack(side)]),
  grocer,
  deal,
  middle,
  ...right,
  ...left,
  card,
  crate(FRUIT, '水果', coral),
  crate(VEGETABLE, '蔬菜', '#5DA832'),
  rightMark({ y: 140 }),
);

/**
 * Waits out the 0.9 seconds in which a card grows. A card of the other kind is left alone, so
 * `solve` can try both kinds in turn.
 */
const send = (kind: number, side: number) => [
  wait(1),
  when(fieldIs('answer', kind), drag('dealt card', { by: [250 * side, 0] })),
];
export const solve = [repeatUntil(fieldIs('gameState', 1), send(FRUIT, 1), send(VEGETABLE, -1))];
/**
 * After the first drag `answer` is 0, so the second condition fails and just one card is put on
 * the wrong side.
 */
export const wrong = [
  when(fieldIs('answer', FRUIT), drag('dealt card', { by: [-250, 0] })),
  when(fieldIs('answer', VEGETABLE), drag('dealt card', { by: [250, 0] })),
];
