import { box, type Node, needs, node, type Point, pic, pick, picture, point, shape, type Touch, tween } from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { clicks, isSwipe, onTap, shake } from '#gestures';
import { level, NumberedLevel, playHearts } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import { cafe, coral, ink, mainPill, paint, painting, remark, speakUp, square, standingAt, white } from '#scenery';
import { swipe, tap, wait } from '#solving';

const FAVOURITE = 2;
/** What the bear says to each wrong dish. */
const REFUSALS = ['又是蜂蜜？', '我梦见的树不结苹果！', undefined, '上次我喷了火！'];
const CONFIRM = 0;
const THROW = { least: 30, reach: 200, seconds: 0.3 };
const THROWS = { left: [-1, 0], right: [1, 0], up: [0, 1], down: [0, -1] } as const;

/** The way that a card flies; after a tap it fades where it lies. */
function throwOf(touch: Touch): Point {
  const ways = Object.keys(THROWS) as (keyof typeof THROWS)[];
  const way = ways.find(way => isSwipe(touch, { way, sideways: 'less', min: 0 }));
  const isLong = way && isSwipe(touch, { way, sideways: 'any', min: THROW.least });
  const [x, y] = isLong ? THROWS[way] : [0, 0];
  return { x: x * THROW.reach, y: y * THROW.reach };
}

/** The bear dreams of a little tree on a plate. It isn't the honey from its trunk that he wants, nor an apple. */
export class vantu_kel_level1056 extends NumberedLevel {
  /** The swipe area. */
  bagArray!: Node[];
  cardArray!: Node[];
  manSprite = needs(Friend);
  /** Two faces for the wrong cards, and the one for his favourite: he doesn't like to admit it. */
  manSpriteFrame: Mood[] = ['think', 'bored', 'blush'];
  heartBox!: Node;
  heart!: Node;
  plea!: Node;
  secret!: Node;
  order!: Node;
  /** The card in each slot, from the front to the back. */
  nowArr: number[] = [];
  private mountainPos: { pos: Point; angle: number; index: number }[] = [];
  private isRuning = false;

  onLoad() {
    this.mountainPos = this.cardArray.map(card => ({ pos: card.position, angle: card.angle, index: card.zIndex }));
    this.nowArr = [...this.cardArray.keys()];
    const lifted = (touch: Touch) => {
      if (this.isRuning) return this.slowDown();
      this.flip(throwOf(touch));
      // who feeds him the card learns how he is served
      if (box.holds(this.manSprite.node.worldBox(), touch.point)) speakUp(this.order);
    };
    onTap(this, this.bagArray[0]!, lifted, { on: 'lift' });
    onTap(this, this.manSprite.node, () => this.isEnd || speakUp(this.secret));
  }

  onBtn({ node: button }: { node: Node }, index: number | string) {
    if (this.isEnd) return;
    const dish = this.nowArr[0]!;
    if (Number(index) !== CONFIRM || dish !== FAVOURITE) {
      return this.playWrongAction(this.node, button.toSpaceOf(this.node), { why: REFUSALS[dish] });
    }
    this.decideWin();
    playFinale(this.node);
    playHearts(this, this.heartBox, this.heart, { height: 200, biggest: 1 });
    this.manSprite.hold(pic('broccoli')).act('eat').feel('yum');
    this.after(1, () => this.playRightAction(this.node, { x: 213, y: -179 }));
  }

  /** The card before is still on its way. */
  private slowDown() {
    shake(this.bagArray[0]!);
    speakUp(this.plea, 1.2);
  }

  private flip(way: Point) {
    this.clickMusic();
    this.isRuning = true;
    this.nowArr.push(this.nowArr.shift()!);
    for (const [slot, card] of this.nowArr.map(i => this.cardArray[i]!).entries()) {
      const { pos, angle, index } = this.mountainPos[slot]!;
      const isThrown = slot === this.nowArr.length - 1;
      const moves = tween(card);
      card.zIndex = isThrown ? this.cardArray.length : index;
      if (isThrown) moves.to(THROW.seconds, { ...point.add(card.position, way), opacity: 0 }).set({ zIndex: index });
      moves.to(THROW.seconds, { ...pos, angle, opacity: 255 });
      if (isThrown) moves.call(() => void (this.isRuning = false));
    }
    const face = this.nowArr[0] === FAVOURITE ? FAVOURITE : pick([0, 1]);
    this.manSprite.feel(this.manSpriteFrame[face]!).act('stand');
  }
}

const dishes = [
  [pic('honey-pot'), '#D3EBFA'],
  [pic('red-apple'), '#EBDDF7'],
  [pic('broccoli'), '#DDF2C4'],
  [pic('hot-pepper'), '#FFD9D0'],
] as const;
const cards = dishes.map(([dish, fill], i) =>
  shape(
    `card ${i}`,
    { x: i * 15, y: i * 16, angle: -i * 3, width: 290, height: 390, zIndex: dishes.length - 1 - i },
    { fill: white, line: ink, radius: 32 },
    shape('ground', { width: 246, height: 346 }, { fill, radius: 20 }),
    shape('plate', { y: -96, width: 220, height: 64 }, { form: 'circle', fill: white, line: ink, lineWidth: 5 }),
    picture('dish', dish, square(0, 0, 220)),
  ),
);
const arrow = [
  paint.line(white, 26, -80, 0, 80, 0, 56, 22, 80, 0, 56, -22),
  paint.line(coral, 12, -80, 0, 80, 0, 56, 22, 80, 0, 56, -22),
];
const stack = node('stack', { x: 140, y: 90, width: 400, height: 540 }, ...cards);
const bear = friend(
  'bear',
  { animal: 'bear', wears: 'dungarees', does: 'think', reacts: true },
  { x: -185, y: -455, size: 460 },
);
const heartBox = node('hearts', { x: -200, y: 230 });
const says = (name: string, words: string) => remark(name, words, { x: -215, y: 108, width: 270, height: 96 }, 'below');
const plea = says('plea', '慢点，一张一张来！');
const secret = says('secret', '可别告诉别的熊……');
const order = says('order', '先按“确定”，我才开饭！');
const { disc, edged, inked, merged, outlined, oval } = paint;
const dream = node(
  'dream',
  { x: -220, y: 228, scale: 1.1 },
  vanishesAtEnd(),
  painting('cloud', {}, [
    inked(
      merged(
        oval(0, 0, 200, 110, white),
        ...[-62, 0, 62].flatMap(x => [disc(x, 34, 76, white), disc(x, -34, 76, white)]),
      ),
    ),
    outlined(disc(-14, -100, 28, white), disc(6, -138, 18, white)),
    edged(oval(0, -42, 130, 34, '#E4F1F8')),
  ]),
  picture('tree', pic('deciduous-tree'), standingAt(0, -44, 104)),
);
const SHELF = 334;
/** He has more than enough honey, until the end. */
const larder = [
  shape('shelf', { x: -176, y: SHELF - 8, width: 236, height: 16 }, { fill: '#D9B48A', radius: 6 }),
  ...[-248, -176, -104].flatMap(x => [
    picture('honey', pic('honey-pot-plain'), { ...standingAt(x, SHELF, 74), opacity: 190 }, vanishesAtEnd()),
    picture('broccoli', pic('broccoli-plain'), { ...standingAt(x, SHELF, 74), scale: 0 }, appearsAtEnd()),
  ]),
];
const heart = picture('heart', 'red-heart', { width: 110, height: 110, active: false });

export default level(
  vantu_kel_level1056,
  '小熊想吃哪一样？',
  { bagArray: [stack], cardArray: cards, manSprite: bear, heartBox, heart, plea, secret, order },
  cafe({ variant: 1, bare: true }),
  ...larder,
  dream,
  painting('arrow', { x: 140, y: -138 }, arrow),
  stack,
  bear,
  mainPill('ok', '确定', { x: 160, y: -380 }, {}, clicks(vantu_kel_level1056, 'onBtn', { text: '0' })),
  heartBox,
  heart,
  plea,
  secret,
  order,
);

export const solve = [swipe('stack', { by: [-120, 0] }), wait(0.7), tap('stack'), wait(0.7), tap('ok')];
export const wrong = [tap('ok')];
