import { label, type Node, needs, node, picture, shape } from '#engine';
import { endsUp } from '#finale';
import { boxesMeet, distanceBetween, squash } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { classroom, counter, cream, ink, square, wood } from '#scenery';
import { drag } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';
import { blankBox, snapInto } from './BlankLevel';
import { NameMatching } from './NameMatching';

/** What turns into popcorn, a chick, cheese? Nothing snaps in until all eight sums are right. */
export class vantu_kel_level_90 extends NameMatching {
  /** What each sum makes, in the order of the places. */
  results!: Node[];
  teacher = needs(Friend);

  start() {
    for (const item of this.goodsRootNode.children) {
      this.offer(item, { blank: () => this.nearestPlace(item), dropped: () => this.countPairs() });
    }
  }

  private nearestPlace(item: Node) {
    const touched = this.places.filter(place => boxesMeet(item, place));
    return touched.sort((a, b) => distanceBetween(item, a) - distanceBetween(item, b))[0];
  }

  private countPairs() {
    const before = this.pairNode;
    this.pairNode = this.places.map(place => this.itemOn(place));
    for (const [i, item] of this.pairNode.entries()) if (item) LogUtils.log('[i]', i, '[j]', item.index);
    LogUtils.log('[匹配项数量]', this.pairNode.filter(Boolean).length);
    for (const [i, result] of this.results.entries()) {
      if (!this.pairNode[i] || before[i]) continue;
      squash(result, 0.35);
      this.teacher.feel('yum', 1).act('nod');
    }
    if (!this.pairNode.every(Boolean)) return;
    this.gameState = 2;
    for (const [i, place] of this.places.entries()) {
      snapInto(this.pairNode[i]!, place, () => {
        LogUtils.log('测试啊啊啊');
        if (i === 0) this.winOnce();
      });
    }
  }
}

/** Name and picture of the missing thing, what is added to it, and the result. */
const sums = [
  ['corn', 'ear-of-corn', 'fire', 'popcorn'],
  ['egg', 'egg', 'alarm-clock', 'front-facing-baby-chick'],
  ['caterpillar', 'bug', 'alarm-clock', 'butterfly'],
  ['wheat', 'sheaf-of-rice', 'fire', 'bread'],
  ['milk', 'milk-carton', 'alarm-clock', 'cheese-wedge'],
  ['ice', 'ice', 'sun', 'droplet'],
  ['sprout', 'seedling', 'droplet', 'sunflower'],
  ['yarn', 'yarn', 'palms-up-together', 'scarf'],
] as const;
const cardAt = (i: number) => ({ x: i % 2 ? 174 : -174, y: 338 - Math.floor(i / 2) * 120 });
const results = sums.map(([, , , icon]) => picture('result', icon, square(122, 0, 82)));
const cards = sums.map(([, , added], i) =>
  shape(
    'card',
    { ...cardAt(i), width: 338, height: 112 },
    { fill: cream, radius: 22 },
    label('plus', '+', { x: -46 }, { size: 44 }),
    picture('added', added, square(10, 0, 74)),
    label('equals', '=', { x: 64 }, { size: 44 }),
    results[i]!,
  ),
);
const gaps = node('gaps', {}, ...sums.map(([name], i) => blankBox(name, square(cardAt(i).x - 113, cardAt(i).y, 100))));
const goods = node(
  'goods',
  {},
  ...[4, 7, 2, 0, 6, 3, 1, 5].map((sum, i) =>
    picture(sums[sum]![0], sums[sum]![1], square((i % 4) * 118 - 300, i < 4 ? -295 : -405, 98)),
  ),
);
const teacher = friend(
  'teacher',
  { animal: 'hamster', wears: 'cardigan', hat: 'graduate', accessory: 'spectacles', looks: 'left' },
  { x: 255, y: -455, size: 315 },
  endsUp('yum', 'eat', 'popcorn'),
);

export default level(
  vantu_kel_level_90,
  '学算数。',
  { containerRootNode: gaps, goodsRootNode: goods, results, teacher },
  classroom({ variant: 0, bare: true }),
  counter({ y: -235, depth: 235 }),
  shape('frame', { y: 158, width: 736, height: 524 }, { fill: wood, line: ink, radius: 30 }),
  shape('blackboard', { y: 158, width: 704, height: 492 }, { fill: '#4E8069', radius: 20 }),
  ...cards,
  gaps,
  teacher,
  goods,
  rightMark({ x: -110, y: -320 }),
);

export const solve = sums.map(([name]) => drag(`goods/${name}`, { to: `gaps/${name}` }));
