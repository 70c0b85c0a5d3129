import { Label, label, type Node, needs, node, pic, pics, picture, point } from '#engine';
import { appearsAtEnd, endsUp } from '#finale';
import { boxesMeet, distanceBetween, listen, onTap, squash, standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { cream, paint, painting, remark, speakUp, square, sun, veil, WINDOW, white } from '#scenery';
import { drag } from '#solving';
import { formatStr } from '../../../data/texts';
import { LogUtils } from '../../../frame/log/LogUtils';
import { blankBox, snapInto } from './BlankLevel';
import { NameMatching } from './NameMatching';

const COUNTED = '对了%d个，再想想！';
/** Of a box that holds something, so that nobody takes a crooked thing for a refused one. */
const FILLED = '#FFE79A';
/** A thing that has come no further than this was only tapped. */
const TAP = 20;

/**
 * Sums with a twist: a snowman in the sun leaves a carrot. Most things seem to fit two sums, and nothing snaps in until
 * all eight are right.
 */
export class vantu_kel_level_90 extends NameMatching {
  cards!: Node[];
  /** What each sum makes, in the order of the places. */
  results!: Node[];
  teacher = needs(Friend);
  /** The teacher's remarks on a box with two things, on things beside the boxes, on eight full boxes and on taps. */
  crowded!: Node;
  stray!: Node;
  inMyFace!: Node;
  notAll!: Node;
  empty!: Node;
  clue!: Node;

  override start() {
    onTap(this, this.places, () => this.takesMoves() && speakUp(this.empty));
    onTap(this, this.teacher.node, () => this.takesMoves() && speakUp(this.clue));
    for (const item of this.goodsRootNode.children) {
      let from = item.position;
      this.offer(item, {
        start: () => {
          from = item.position;
          Object.assign(item, { index: Number.POSITIVE_INFINITY, opacity: 255 });
        },
        blank: () => this.nearestPlace(item),
        dropped: place => {
          // a right sum answers like a wrong one: only all eight together count
          if (place) squash(this.results[this.places.indexOf(place)]!, 0.35);
          else if (this.coversSum(item)) this.leaveLoose(item, this.stray);
          else if (standsIn(item, this.teacher.node)) this.leaveLoose(item, this.inMyFace);
          else if (point.distance(from, item.position) < TAP) {
            squash(item);
            speakUp(this.clue);
          }
          if (place && !this.liesAlone(item)) this.leaveLoose(item, this.crowded);
          this.countPairs();
        },
      });
      // also when the finger has left a thing behind at the edge, which isn't judged
      listen(this, item, { lift: () => this.showFilled() });
    }
  }

  private showFilled() {
    for (const place of this.places) place.color = this.isFilled(place) ? FILLED : white;
    for (const item of this.goodsRootNode.children) if (this.liesAlone(item)) item.opacity = 255;
  }

  private coversSum(item: Node) {
    return this.cards.some(card => card.children.some(sign => boxesMeet(item, sign)));
  }

  /** It stays where it is, but what lies below shows through. */
  private leaveLoose(item: Node, remark: Node) {
    item.opacity = 130;
    speakUp(remark);
  }

  /** In a box that holds nothing else. */
  private liesAlone(item: Node) {
    const place = this.nearestPlace(item);
    return !!place && this.goodsRootNode.children.every(other => other === item || this.nearestPlace(other) !== place);
  }

  private nearestPlace(item: Node) {
    const touched = this.places.filter(place => boxesMeet(item, place));
    return touched.sort((a, b) => distanceBetween(item, a) - distanceBetween(item, b))[0];
  }

  private isFilled(place: Node) {
    return this.goodsRootNode.children.some(item => this.nearestPlace(item) === place);
  }

  /** The teacher waits until no box is empty, and tells how many sums are right, but not which. */
  private correct() {
    if (!this.places.every(place => this.isFilled(place))) return;
    this.teacher.refuse('cross');
    this.notAll.child('words')!.get(Label)!.text = formatStr(COUNTED, this.pairNode.filter(Boolean).length);
    speakUp(this.notAll);
  }

  private countPairs() {
    this.pairNode = this.places.map(place => this.itemOn(place));
    for (const [i, item] of this.pairNode.entries()) if (item) LogUtils.log('[i]', i, '[j]', item.index);
    LogUtils.log('[匹配项数量]', this.pairNode.filter(Boolean).length);
    if (!this.pairNode.every(Boolean)) return this.correct();
    this.gameState = 2;
    for (const [i, place] of this.places.entries()) {
      this.pairNode[i]!.opacity = 255;
      snapInto(this.pairNode[i]!, place, () => {
        LogUtils.log('测试啊啊啊');
        if (i === 0) this.winOnce();
      });
    }
  }
}

/** Name and picture of the missing thing, what is added to it, and the result. */
const sums = [
  ['bear', ...pics('bear', 'snowflake', 'polar-bear')],
  ['ice', ...pics('ice', 'sun', 'droplet')],
  ['dromedary', ...pics('camel', 'mountain', 'two-hump-camel')],
  ['horse', ...pics('horse', 'mountain', 'camel')],
  ['snowman', ...pics('snowman-without-snow', 'sun', 'carrot')],
  ['caterpillar', ...pics('bug', 'bed', 'butterfly')],
  ['worm', ...pics('worm', 'house', 'snail')],
  ['polar bear', ...pics('polar-bear', 'sunglasses', 'panda')],
] as const;
const { block, bothSides, edged, line, outlined, polygon, star, times } = paint;
const cardAt = (i: number) => ({ x: i % 2 ? 180 : -180, y: -16 - Math.floor(i / 2) * 130 });
const shelfAt = (i: number) => ({ x: (i % 4) * 124 - 296, y: i < 4 ? 346 : 196 });

const study = painting('study', {}, [
  times(40, i => star(((i * 263) % 1100) - 550, ((i * 149) % 760) + 60, 18 + (i % 3) * 9, '#7A66B8', 4)),
  edged(block(0, -900, WINDOW.width, 900, '#7A5140')),
  [274, 124].map(y => edged(block(-130, y, 540, 20, '#B98A55', 8))),
]);
const spellBook = painting('spell book', {}, [
  outlined(block(0, -504, 770, 570, '#A83B4E', 22), polygon(sun, -16, -480, 16, -480, 16, -540, 0, -524, -16, -540)),
  bothSides([
    outlined(polygon(cream, 0, 54, 60, 76, 200, 82, 364, 68, 364, -484, 200, -474, 60, -478, 0, -492)),
    times(3, i => line('#E9D8B4', 4, 24, -81 - i * 130, 340, -81 - i * 130)),
  ]),
]);
const results = sums.map(([, , , icon]) => picture('result', icon, square(116, 0, 108)));
const cards = sums.map(([, , added], i) =>
  node(
    'card',
    cardAt(i),
    label('plus', '+', { x: -48 }, { size: 40 }),
    picture('added', added, square(-1, 0, 66)),
    label('equals', '=', { x: 46 }, { size: 40 }),
    results[i]!,
  ),
);
/** All results but the carrot, which the teacher eats. */
const conjured = sums.flatMap(([name, , , icon], i) =>
  name === 'snowman'
    ? []
    : [picture('conjured', icon, { ...square(shelfAt(i).x, shelfAt(i).y, 112), scale: 0 }, appearsAtEnd())],
);
const gaps = node('gaps', {}, ...sums.map(([name], i) => blankBox(name, square(cardAt(i).x - 116, cardAt(i).y, 108))));
const goods = node(
  'goods',
  {},
  ...[7, 4, 6, 3, 2, 5, 0, 1].map((sum, i) =>
    picture(sums[sum]![0], sums[sum]![1], square(shelfAt(i).x, shelfAt(i).y, 102)),
  ),
);
const teacher = friend(
  'teacher',
  { animal: 'hamster', wears: 'wizard', holds: pic('magic-wand'), accessory: 'spectacles', looks: 'left' },
  { x: 256, y: -70, size: 320 },
  endsUp('yum', 'eat', pic('carrot')),
);
const says = (name: string, words: string) => remark(name, words, { x: 254, y: 364, width: 212, height: 112 }, 'below');
const crowded = says('crowded', '两个挤一格？那是乘法！');
const stray = says('stray', '放进格子，别压着算式！');
const inMyFace = says('in my face', '放格子里，别放我脸上！');
const notAll = says('not all', COUNTED);
const empty = says('empty', '从架子上拖一个来！');
const clue = says('clue', '先看清答案，再挑东西！');
const words = { crowded, stray, inMyFace, notAll, empty, clue };

export default level(
  vantu_kel_level_90,
  '学算数。',
  {
    containerRootNode: gaps,
    goodsRootNode: goods,
    cards,
    results,
    teacher,
    ...words,
  },
  veil('wall', '#57458F'),
  study,
  teacher,
  spellBook,
  ...cards,
  gaps,
  ...conjured,
  ...Object.values(words),
  goods,
  rightMark(square(254, 372, 116)),
);

export const solve = sums.map(([name]) => drag(`goods/${name}`, { to: `gaps/${name}` }));
