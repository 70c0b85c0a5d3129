/*
 * Runs a memory game with twelve cards of six animals. A tap turns a card up, and after the flip
 * `judge` looks for a twin that is face up: a pair vanishes and its animal appears on the stage,
 * otherwise the card waits in `openList` until a third one sends them back. `value` says what a
 * card shows at the moment, and other taps may change it before `judge` runs. Faces, portraits and
 * animals share one set of indices, so their lists must keep the same order.
 */
import {
  audio,
  backOut,
  burst,
  type Node,
  needsAll,
  node,
  type Picture,
  picture,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { listen } from '#gestures';
import { ClassicLevel, level } from '#level';
import { animals, Friend, friend, headPicture, star, stroke } from '#puppet';
import { blue, cream, square, sun, theatre, white } from '#scenery';
import { tap, wait } from '#solving';
import { cardPicture } from './cardPicture';

/**
 * Lies below the indices of the faces, which start at 0.
 */
const FACE_DOWN = -1;
const HALF_FLIP = 0.1;
/** How many unmatched cards may lie face up. */
const MOST_OPEN = 2;

interface Card {
  node: Node;
  /**
   * Stays the same for the whole game, while `value` switches between this and `FACE_DOWN`.
   */
  face: number;
  /** The face that it shows. */
  value: number;
  isMatched: boolean;
}

/** Find the pairs; each animal that is found steps onto the stage. */
export class vantu_kel_level_138 extends ClassicLevel {
  /** Its children are the cards. A card's first child is its sparkle, its second one its portrait. */
  centerContent!: Node;
  /** The face of each card, as an index of `boardSpriteFrame` and `troupe`. */
  boardArr!: number[];
  boardSpriteFrame!: Picture[];
  boardSp!: Picture;
  starAudio!: Sound;
  troupe = needsAll(Friend);
  protected override winTimes = { start: 0.3, before: 0.7, after: 1 };
  private cards: Card[] = [];
  private openList: Card[] = [];

  override start() {
    // Cards and faces are matched by position, so `boardArr` needs an entry for each child.
    this.cards = this.centerContent.children.map((node, i) => ({
      node,
      face: this.boardArr[i]!,
      value: FACE_DOWN,
      isMatched: false,
    }));
    for (const card of this.cards) listen(this, card.node, { end: () => this.turnUp(card) });
  }

  private turnUp(card: Card) {
    if (card.isMatched) return;
    this.onBtnSound();
    // Set before the flip, so that another card can already find this one as its twin while it is
    // still turning.
    card.value = card.face;
    // The picture changes while the card is edge-on. `judge` follows 0.5 seconds after the tap:
    // 0.1 + 0.1 + 0.3.
    tween(card.node)
      .to(HALF_FLIP, { scaleX: 0 })
      .call(() => this.showSide(card))
      .to(HALF_FLIP, { scaleX: 1 })
      .wait(0.3)
      .call(() => this.judge(card));
  }

  private turnDown(card: Card) {
    this.onBtnSound();
    // `showSide` reads `value`, so this comes first. Here the back shows at once, before the card
    // is squeezed.
    card.value = FACE_DOWN;
    this.showSide(card);
    tween(card.node).to(HALF_FLIP, { scaleX: 0 }).to(HALF_FLIP, { scaleX: 1 });
  }

  private showSide({ node, value }: Card) {
    const portrait = node.child(1)!;
    portrait.active = value !== FACE_DOWN;
    node.get(Sprite)!.picture = portrait.active ? front : this.boardSp;
    if (portrait.active) portrait.get(Sprite)!.picture = this.boardSpriteFrame[value]!;
  }

  private judge(card: Card) {
    // Half a second has passed since the tap: another card may have turned this one down or paired
    // with it.
    if (card.value === FACE_DOWN || card.isMatched) return;
    const twin = this.cards.find(other => other !== card && other.value === card.value);
    if (twin) this.match(card, twin);
    // `match` has just taken a matched card off the list, so it is added again here. With
    // [matched, A, C] the loop drops the matched card, whose node is gone by then, and A and C
    // stay open; a further odd card then turns three down.
    if (!this.openList.includes(card)) this.openList.push(card);
    if (this.openList.length <= MOST_OPEN) return;
    for (const open of this.openList) {
      // a matched card stays in the list until it is met here, and saves those behind it for one more turn
      if (!open.node.isValid) return this.forget(open);
      this.turnDown(open);
    }
    this.after(HALF_FLIP, () => void (this.openList = []));
  }

  private forget(...cards: Card[]) {
    this.openList = this.openList.filter(card => !cards.includes(card));
  }

  private match(...pair: [Card, Card]) {
    this.forget(...pair);
    audio.effect(this.starAudio);
    for (const card of pair) {
      // The flags must be set before the test for the win below. The node is removed after 0.4
      // seconds and from then on fails `isValid`.
      card.isMatched = card.node.child(0)!.active = true;
      burst(this.node, 'stars', card.node.position, { amount: 8 });
      tween(card.node).wait(0.2).to(0.2, { opacity: 0 }).remove();
    }
    const { node: figure } = this.troupe[pair[0].face]!.act('wave', 1.5);
    tween(figure).by(0.4, { y: ENTRANCE, opacity: 255 }, backOut);
    if (!this.cards.every(card => card.isMatched)) return;
    this.decideWin();
    this.after(0.5, () => this.gameRight(() => burst(this.node, 'confetti', { x: 0, y: -200 })));
  }
}

/** How far an animal rises as it appears. */
const ENTRANCE = 60;
const front = cardPicture('pairs front', white);
const back = cardPicture('pairs back', blue, stroke('M-56 -76H56V76H-56Z', cream, 5) + star(0, 2, 42, sun, 5));
const cast = [
  ['dog', 'clown'],
  ['cat', 'magician'],
  ['frog', 'pirate'],
  ['panda', 'sailor'],
  ['fox', 'knight'],
  ['owl', 'wizard'],
] as const;
/**
 * Each index from 0 to 5 stands here twice. The win needs every card matched, so an odd one out
 * would make it impossible.
 */
const faces = [3, 0, 4, 1, 5, 2, 0, 3, 1, 4, 5, 2];

/**
 * Four to a row: card 5 is at x -87, y 93. The sparkle has to stay before the portrait, since the
 * class fetches them as children 0 and 1.
 */
const cards = faces.map((_, i) =>
  picture(
    `card ${i}`,
    back,
    { x: (i % 4) * 174 - 261, y: 305 - Math.floor(i / 4) * 212 },
    picture('sparkle', 'sparkles', { ...square(52, 70, 80), active: false, zIndex: 1 }),
    picture('portrait', front, { ...square(0, 0, 140), active: false }),
  ),
);
const board = node('cards', {}, ...cards);
/**
 * Starts transparent and `ENTRANCE` below its final place; the rise in `match` makes up the
 * difference.
 */
const troupe = cast.map(([animal, wears], i) =>
  friend(
    animal,
    { animal, wears, feels: 'happy', looks: i < 3 ? 'right' : 'left', reacts: true },
    { x: i * 118 - 295, y: -470 - ENTRANCE, size: 240, opacity: 0 },
  ),
);

export default level(
  vantu_kel_level_138,
  '翻出成对的小动物。',
  {
    centerContent: board,
    boardArr: faces,
    boardSpriteFrame: cast.map(([animal]) => headPicture(animals[animal])),
    boardSp: back,
    starAudio: sound('star'),
    troupe,
  },
  theatre({ variant: 12, horizon: -300 }),
  ...troupe,
  board,
);

/**
 * The first wait of 0.6 seconds outlasts the 0.5 that pass before a card is judged. Face 0, for
 * example, is on cards 1 and 6.
 */
export const solve = cast.flatMap((_, face) => [
  tap(`card ${faces.indexOf(face)}`),
  wait(0.6),
  tap(`card ${faces.lastIndexOf(face)}`),
  wait(1.2),
]);
