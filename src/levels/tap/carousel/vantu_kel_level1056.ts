import {
  box,
  type Color,
  type Node,
  type NodeSpec,
  needs,
  node,
  type Picture,
  type Point,
  pic,
  pick,
  picture,
  point,
  shape,
  type Touch,
  tween,
} from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { clicks, isSwipe, onTap, shake } from '#gestures';
import { level, NumberedLevel, playHearts } from '#level';
import { animals, Friend, friend, headPicture, type Mood } from '#puppet';
import { cafe, coral, cream, ink, mainPill, paint, painting, remark, speakUp, square, white } from '#scenery';
import { swipe, tap, wait } from '#solving';

const MILK = 2;
/** What the bear says to each wrong order. */
const REFUSALS = ['水？越冲越辣！', '我是辣，不是着火！', undefined, '这下又辣又黏！'];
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

/**
 * The bear has bitten into a chili, and water only spreads the fire. The café's champion at eating them, who hangs on the
 * wall, is a cow: she knows why milk helps.
 */
export class vantu_kel_level1056 extends NumberedLevel {
  /** The swipe area. */
  bagArray!: Node[];
  cardArray!: Node[];
  manSprite = needs(Friend);
  /** Two faces for the wrong cards, and the one for milk: his mouth is wide open for it. */
  manSpriteFrame: Mood[] = ['cry', 'sweat', 'yawn'];
  heartBox!: Node;
  heart!: Node;
  champion!: Node;
  plea!: Node;
  envy!: Node;
  order!: Node;
  boast!: Node;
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
      // who feeds him the card learns that it was a page of the menu
      if (box.holds(this.manSprite.node.worldBox(), touch.point)) speakUp(this.order);
    };
    onTap(this, this.bagArray[0]!, lifted, { on: 'lift' });
    onTap(this, this.manSprite.node, () => this.isEnd || speakUp(this.envy));
    this.boast.child('tail')!.x = this.champion.x - this.boast.x;
    onTap(this, this.champion, () => this.isEnd || speakUp(this.boast));
  }

  onBtn({ node: button }: { node: Node }, index: number | string) {
    if (this.isEnd) return;
    const dish = this.nowArr[0]!;
    if (Number(index) !== CONFIRM || dish !== MILK) {
      return this.playWrongAction(this.node, button.toSpaceOf(this.node), { why: REFUSALS[dish] });
    }
    this.decideWin();
    playFinale(this.node);
    playHearts(this, this.heartBox, this.heart, { height: 200, biggest: 1 });
    this.manSprite.hold(pic('glass-of-milk')).act('eat').feel('yum');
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
    const face = this.nowArr[0] === MILK ? MILK : pick([0, 1]);
    this.manSprite.feel(this.manSpriteFrame[face]!).act('stand');
  }
}

const { line, outlined, polygon } = paint;
const glassOf = (drink: Color, top: number) =>
  painting('dish', { y: -90 }, [
    outlined(polygon('#E3F3FB', -62, 0, 62, 0, 80, 190, -80, 190)),
    polygon(drink, -56, 8, 56, 8, 56 + top / 10, top, -56 - top / 10, top),
    line('#FFFFFFCC', 10, -44, 40, -50, 110),
  ]);
const cards = (
  [
    [glassOf('#6CC5F2', 140), '#D3EBFA'],
    [picture('dish', 'fire-extinguisher', square(0, 10, 210)), '#FFD9D0'],
    [glassOf('#FFFDF6', 165), '#B9DE8F'],
    [picture('dish', 'honey-pot', square(0, 10, 210)), '#EBDDF7'],
  ] as const
).map(([dish, fill], i) =>
  shape(
    `card ${i}`,
    { x: i * 15, y: i * 16, angle: -i * 3, width: 290, height: 390, zIndex: 3 - i },
    { fill: white, line: ink, radius: 32 },
    shape('ground', { width: 246, height: 346 }, { fill, radius: 20 }),
    dish,
    picture('menu', 'fork-and-knife', square(0, 142, 52)),
  ),
);
const arrow = [
  paint.line(white, 26, -80, 0, 80, 0, 56, 22, 80, 0, 56, -22),
  paint.line(coral, 12, -80, 0, 80, 0, 56, 22, 80, 0, 56, -22),
];
const stack = node('stack', { x: 140, y: 90, width: 400, height: 540 }, ...cards);
const flames = node('flames', {}, vanishesAtEnd(), picture('fire', 'fire', { ...square(-92, -6, 150), angle: 90 }));
const bear = friend(
  'bear',
  { animal: 'bear', wears: 'dungarees', feels: 'sweat', holds: pic('hot-pepper'), carries: { mouth: flames } },
  { x: -185, y: -455, size: 460 },
);
const heartBox = node('hearts', { x: -200, y: 230 });
/** A photo of somebody who can stand a chili. */
const photo = (name: string, x: number, medal: Picture, ...inside: NodeSpec[]) =>
  shape(
    name,
    { x, y: 262, width: 132, height: 156 },
    { fill: cream, line: ink, lineWidth: 6, radius: 12 },
    ...inside,
    picture('medal', medal, square(44, -66, 62)),
  );
const champion = photo(
  'champion',
  -282,
  pic('1st-place-medal'),
  picture('cow', headPicture(animals.cow, 'happy'), square(0, 14, 116)),
  picture('chili', 'hot-pepper', square(-34, -50, 56)),
);
const runnerUp = photo(
  'runner-up',
  -136,
  pic('2nd-place-medal'),
  picture('who', 'white-question-mark', { ...square(0, 16, 70), opacity: 150 }, vanishesAtEnd()),
  picture('bear', headPicture(animals.bear, 'yum'), { ...square(0, 14, 116), scale: 0 }, appearsAtEnd()),
);
const BUBBLE = { x: -200, y: 108, width: 320, height: 96 };
const says = (name: string, words: string) => remark(name, words, BUBBLE, 'below');
const plea = says('plea', '慢点，一张一张来！');
const envy = says('envy', '墙上那头牛怎么不怕辣？');
const order = says('order', '只是翻了页！点单按“确定”！');
const boast = remark('boast', '哞！解药我自己产！', BUBBLE, 'above');
const heart = picture('heart', 'red-heart', { width: 110, height: 110, active: false });

export default level(
  vantu_kel_level1056,
  '小熊辣坏了！点哪一样？',
  { bagArray: [stack], cardArray: cards, manSprite: bear, heartBox, heart, champion, plea, envy, order, boast },
  cafe({ variant: 1, bare: true }),
  runnerUp,
  champion,
  painting('arrow', { x: 140, y: -138 }, arrow),
  stack,
  bear,
  mainPill('ok', '确定', { x: 160, y: -380 }, {}, clicks(vantu_kel_level1056, 'onBtn', { text: '0' })),
  heartBox,
  heart,
  plea,
  envy,
  order,
  boast,
);

export const solve = [swipe('stack', { by: [-120, 0] }), wait(0.7), tap('stack'), wait(0.7), tap('ok')];
export const wrong = [tap('ok')];
