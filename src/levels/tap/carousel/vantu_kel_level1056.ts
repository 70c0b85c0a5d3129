/*
 * Plays a scene in which the player picks a tool for a bear detective from a stack of four cards.
 * A tap or swipe on the stack calls `flip`, which moves the front card to the back, and `onBtn`
 * judges whichever card is first in `nowArr`. `nowArr` maps slots to cards and `mountainPos` holds
 * the places of the slots, so a flip rotates the first and sends the cards to the second.
 * `isRuning` keeps another flip from starting before the thrown card is back. Taps on the bear and
 * the things around him bring up remarks.
 */
import { box, type Node, needs, node, type Point, pic, pick, picture, point, shape, type Touch, tween } from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { clicks, isSwipe, onTap, shake } from '#gestures';
import { level, NumberedLevel, playHearts } from '#level';
import { animals, Friend, friend, headPicture, type Mood } from '#puppet';
import { coral, cream, ink, kitchen, mainPill, paint, painting, remark, speakUp, square, white } from '#scenery';
import { swipe, tap, wait } from '#solving';

/**
 * The mirror's index in `cardArray`, and also the index of its mood in `manSpriteFrame`.
 */
const MIRROR = 2;
const CONFIRM = 0;
/**
 * `least` is the swipe length from which a card is thrown, `reach` how far it flies. A flip takes
 * `seconds` twice, out and back.
 */
const THROW = { least: 30, reach: 200, seconds: 0.3 };
const THROWS = { left: [-1, 0], right: [1, 0], up: [0, 1], down: [0, -1] } as const;

/** The way that a card flies; after a tap it fades where it lies. */
function throwOf(touch: Touch): Point {
  const ways = Object.keys(THROWS) as (keyof typeof THROWS)[];
  // Finds the main direction first, whatever the length, and tests the length afterwards. A swipe
  // of 120 to the left gives (-200, 0), while one of 20 gives (0, 0) like a tap.
  const way = ways.find(way => isSwipe(touch, { way, sideways: 'less', min: 0 }));
  const isLong = way && isSwipe(touch, { way, sideways: 'any', min: THROW.least });
  const [x, y] = isLong ? THROWS[way] : [0, 0];
  return { x: x * THROW.reach, y: y * THROW.reach };
}

/**
 * The detective looks for the honey thief, with honey all over his own mouth. The tracks lead to his shoes, and only the
 * mirror shows him the culprit.
 */
export class vantu_kel_level1056 extends NumberedLevel {
  /** The swipe area. */
  bagArray!: Node[];
  cardArray!: Node[];
  manSprite = needs(Friend);
  /** Two faces for the wrong tools, and one for the mirror, in which he sees no use. */
  manSpriteFrame: Mood[] = ['think', 'cross', 'bored'];
  heartBox!: Node;
  heart!: Node;
  poster!: Node;
  tracks!: Node;
  plea!: Node;
  taste!: Node;
  choice!: Node;
  wanted!: Node;
  size!: Node;
  pot!: Node;
  praise!: Node;
  verdict!: Node;
  /** What he says to each wrong tool. All three tell on him. */
  refusals!: Node[];
  /** The card in each slot, from the front to the back. */
  nowArr: number[] = [];
  /**
   * The place, angle and z-index that belong to each slot, front first.
   */
  private mountainPos: { pos: Point; angle: number; index: number }[] = [];
  /**
   * True from the start of a flip until the thrown card has arrived at the back, 0.6 seconds
   * later.
   */
  private isRuning = false;

  override onLoad() {
    // Has to be read before the first flip, which moves the cards out of their first layout. It
    // relies on `cardArray` being listed from front to back.
    this.mountainPos = this.cardArray.map(card => ({ pos: card.position, angle: card.angle, index: card.zIndex }));
    this.nowArr = [...this.cardArray.keys()];
    const lifted = (touch: Touch) => {
      if (this.isRuning) return this.slowDown();
      this.flip(throwOf(touch));
      // whoever hands him the card, or pins it up, learns that this only leafs through them
      if ([this.manSprite.node, this.poster].some(goal => box.holds(goal.worldBox(), touch.point)))
        speakUp(this.choice);
    };
    onTap(this, this.bagArray[0]!, lifted, { on: 'lift' });
    const answers = [
      [this.manSprite.node, this.taste],
      [this.poster, this.wanted],
      [this.tracks, this.size],
      [this.pot, this.praise],
    ] as const;
    // The remarks stop once the level is decided.
    for (const [thing, words] of answers) onTap(this, thing, () => this.isEnd || speakUp(words));
  }

  onBtn({ node: button }: { node: Node }, index: number | string) {
    if (this.isEnd) return;
    // `flip` rotates the list as it starts, so during a flip this is already the card that is
    // coming to the front.
    const tool = this.nowArr[0]!;
    if (Number(index) !== CONFIRM || tool !== MIRROR) {
      this.playWrongAction(this.node, button.toSpaceOf(this.node));
      // `refusals` has no entry for the mirror, so the tool after it moves up by one: 0 and 1
      // stay, 3 becomes 2.
      return speakUp(this.refusals[tool < MIRROR ? tool : tool - 1]!);
    }
    this.decideWin();
    playFinale(this.node);
    playHearts(this, this.heartBox, this.heart, { height: 200, biggest: 1 });
    this.manSprite.hold(pic('mirror')).poseHands('catch').feel('love');
    speakUp(this.verdict, 4);
    this.after(1, () => this.playRightAction(this.node, { x: 213, y: -179 }));
  }

  /** The card before is still on its way. */
  private slowDown() {
    // Refuses the touch without changing `nowArr`, so the running flip ends as planned.
    shake(this.bagArray[0]!);
    speakUp(this.plea, 1.2);
  }

  private flip(way: Point) {
    this.clickMusic();
    this.isRuning = true;
    // [0, 1, 2, 3] becomes [1, 2, 3, 0]: the front card goes to the last slot.
    this.nowArr.push(this.nowArr.shift()!);
    for (const [slot, card] of this.nowArr.map(i => this.cardArray[i]!).entries()) {
      const { pos, angle, index } = this.mountainPos[slot]!;
      const isThrown = slot === this.nowArr.length - 1;
      const moves = tween(card);
      // The thrown card flies on top, at 4 where the slots go up to 3. It takes the lowest index
      // when it has faded out, so the drop behind the stack is not seen.
      card.zIndex = isThrown ? this.cardArray.length : index;
      if (isThrown) moves.to(THROW.seconds, { ...point.add(card.position, way), opacity: 0 }).set({ zIndex: index });
      // The other cards have just this move and arrive after 0.3 seconds. The thrown one makes it
      // after flying out, so it is the last to arrive and the one that clears `isRuning`.
      moves.to(THROW.seconds, { ...pos, angle, opacity: 255 });
      if (isThrown) moves.call(() => void (this.isRuning = false));
    }
    // The mood fits the new front card: bored for the mirror, otherwise think or cross at random.
    const face = this.nowArr[0] === MIRROR ? MIRROR : pick([0, 1]);
    this.manSprite.feel(this.manSpriteFrame[face]!).act('stand');
  }
}

/**
 * `MIRROR` and `refusals` depend on this order. The first card lies in front, as the z-index falls
 * from 3 to 0, and those behind are shifted and turned a little further: card 2 is at (30, 32)
 * with an angle of -6.
 */
const cards = (
  [
    [pic('magnifying-glass-tilted-left'), '#D3EBFA'],
    [pic('dog'), '#FFE3C2'],
    [pic('mirror'), '#EBDDF7'],
    [pic('telescope'), '#D5EDC0'],
  ] as const
).map(([tool, fill], i) =>
  shape(
    `card ${i}`,
    { x: i * 15, y: i * 16, angle: -i * 3, width: 290, height: 390, zIndex: 3 - i },
    { fill: white, line: ink, radius: 32 },
    shape('ground', { width: 246, height: 346 }, { fill, radius: 20 }),
    picture('tool', tool, square(0, 0, 210)),
  ),
);
/** Whatever way a card goes, it ends up behind. */
const around = [
  [white, 28],
  [coral, 13],
] as const;
/**
 * The broad white strokes are painted first and remain visible as a rim around the coral ones.
 */
const arrow = around.map(([color, width]) => [
  paint.curve(color, width, paint.arc(0, 16, 84, 34, 185, 360)),
  paint.line(color, width, 56, 10, 84, 36, 112, 10),
]);
/**
 * This is the swipe area, larger than a card: 400 × 540 against 290 × 390.
 */
const stack = node('stack', { x: 140, y: 90, width: 400, height: 540 }, ...cards);
const { at, block, disc, edged, oval, times } = paint;
const HONEY = '#F5A623';
/** On his chin, with a drop that hangs from it. */
const smear = painting('smear', {}, [
  edged(disc(-46, 12, 20, HONEY), disc(-34, -8, 14, HONEY), disc(50, 4, 18, HONEY)),
  edged(oval(6, -30, 62, 24, HONEY), block(16, -66, 16, 40, HONEY, 8), disc(16, -64, 22, HONEY)),
]);
const bear = friend(
  'bear',
  { animal: 'bear', wears: 'detective', feels: 'think', hands: 'hips', carries: { mouth: smear } },
  { x: -200, y: -455, size: 440 },
);
const puddle = painting(
  'puddle',
  { x: 262, y: -268 },
  edged(oval(0, 0, 130, 30, HONEY), oval(-46, -10, 60, 20, HONEY)),
);
const pot = picture('pot', 'honey-pot', { ...square(290, -222, 130), angle: 100 });
/** Of a shoe on its way to the left. */
const print = [oval(0, 0, 46, 24, HONEY), oval(35, 0, 18, 20, HONEY)];
/**
 * The prints run left and down towards the bear, from (130, 42) to (-118, -70). Every other one is
 * raised by 26, which sets the two feet apart.
 */
const tracks = painting(
  'tracks',
  { x: 60, y: -300, width: 300, height: 190 },
  times(5, i => at(130 - i * 62, 42 - i * i * 7 + (i % 2) * 26, print)),
);
const heartBox = node('hearts', { x: -200, y: 230 });
/**
 * At the end the question mark vanishes and the bear's own head appears in its place, while the
 * honey pot stays.
 */
const poster = shape(
  'poster',
  { x: -215, y: 305, width: 170, height: 190, angle: -3 },
  { fill: cream, line: ink, lineWidth: 6, radius: 12 },
  picture('who', 'white-question-mark', { ...square(0, 10, 100), opacity: 170 }, vanishesAtEnd()),
  picture('bear', headPicture(animals.bear, 'yum'), { ...square(0, 14, 140), scale: 0 }, appearsAtEnd()),
  picture('loot', 'honey-pot', square(54, -66, 62)),
);
const says = (name: string, words: string) => remark(name, words, { x: -200, y: 150, width: 320, height: 96 }, 'below');
const plea = says('plea', '慢点，一张一张来！');
const taste = says('taste', '一想到蜂蜜，嘴里就甜！');
const choice = says('choice', '牌翻走了！翻回来再按“确定”！');
const wanted = says('wanted', '抓到贼就贴他的照片！');
const size = says('size', '怪了，跟我的鞋一样大！');
const praise = says('praise', '舔得真干净，是个高手！');
/**
 * In the order of the cards with the mirror left out: magnifying glass, dog, telescope.
 */
const refusals = ['脚印到我脚下就断了！', '它光舔我的嘴！', '远处一个贼也没有！'].map(words => says('refusal', words));
const verdict = says('verdict', '这个贼真帅！');
const heart = picture('heart', 'red-heart', { width: 110, height: 110, active: false });

export default level(
  vantu_kel_level1056,
  '蜂蜜被偷了！用什么抓贼？',
  {
    bagArray: [stack],
    cardArray: cards,
    manSprite: bear,
    heartBox,
    heart,
    poster,
    tracks,
    plea,
    taste,
    choice,
    wanted,
    size,
    pot,
    praise,
    verdict,
    refusals,
  },
  kitchen({ variant: 0, tone: 'mint', bare: true }),
  poster,
  painting('arrow', { x: 130, y: -162 }, arrow, vanishesAtEnd()),
  puddle,
  pot,
  tracks,
  stack,
  bear,
  mainPill('ok', '确定', { x: 190, y: -390 }, {}, clicks(vantu_kel_level1056, 'onBtn', { text: '0' })),
  heartBox,
  heart,
  plea,
  taste,
  choice,
  wanted,
  size,
  praise,
  verdict,
  ...refusals,
);

/**
 * Two flips turn [0, 1, 2, 3] into [2, 3, 0, 1], which puts the mirror in front. The waits of 0.7
 * seconds outlast a flip of 0.6, so the second touch is not refused.
 */
export const solve = [swipe('stack', { by: [-120, 0] }), wait(0.7), tap('stack'), wait(0.7), tap('ok')];
/**
 * Confirms the magnifying glass, which lies in front at the start, and so gets the first refusal.
 */
export const wrong = [tap('ok')];
