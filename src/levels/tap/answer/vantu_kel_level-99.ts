/*
 * Six animals are dragged onto their six shadows, and each right pair locks at once, on its own. A
 * drop runs match over the places, which books every new pair in pairNode and in the count and
 * then has the thing snap in; its arrival asks whether the level is won. pairNode is indexed by
 * place, in the order of the shadows, and doubles as the lock that keeps a matched thing from
 * being picked up again.
 */
import { type Node, needs, node, pics, picture, shape, tween } from '#engine';
import { endsUp } from '#finale';
import { boxesMeet } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { ink, square, theatre, wood } from '#scenery';
import { drag } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';
import { snapInto } from './BlankLevel';
import { NameMatching } from './NameMatching';

/** The magician has taken six shadows for his shadow play: bring each owner to its own. */
export class vantu_kel_level_99 extends NameMatching {
  magician = needs(Friend);
  /**
   * Raised at the drop, before the thing has arrived, so it can run ahead of what is seen.
   */
  private matchAmount = 0;

  override start() {
    for (const item of this.goodsRootNode.children) {
      this.offer(item, {
        when: () => !this.pairNode.includes(item),
        blank: () => this.places.find(place => this.itemOn(place) === item),
        dropped: () => this.match(item),
      });
    }
  }

  private match(dropped: Node) {
    const before = this.matchAmount;
    for (const [i, place] of this.places.entries()) {
      // A place already in pairNode is passed over, so an old pair is neither counted nor snapped
      // in twice.
      const item = !this.pairNode[i] && this.itemOn(place);
      if (!item) continue;
      this.pairNode[i] = item;
      this.matchAmount++;
      LogUtils.log('[i]', i, '[j]', item.index, 'matchAmount===>', this.matchAmount);
      snapInto(item, place, () => this.arrive(item));
    }
    // The count from before the loop tells a hit from a miss. A miss gets a laugh only if the
    // thing touches some shadow; dropped anywhere else it gets no answer.
    if (this.matchAmount > before) this.magician.feel('surprise', 0.8);
    else if (this.places.some(place => boxesMeet(dropped, place))) this.magician.act('laugh', 1).feel('laugh', 1);
  }

  private arrive(item: Node) {
    item.index = 0;
    if (this.matchAmount === this.goodsRootNode.children.length) this.winOnce(() => this.hopTogether());
  }

  private hopTogether() {
    // Shadow and owner share one delay and so hop as a pair; the sixth pair starts 5 * 0.08 = 0.4
    // seconds after the first.
    for (const [i, place] of this.places.entries()) {
      for (const each of [place, this.pairNode[i]!]) {
        tween(each)
          .wait(i * 0.08)
          .jump(1.5, { x: 0, y: 0 }, 26, 4);
      }
    }
  }
}

const SIZE = 150;
const owners = pics('giraffe', 'elephant', 'penguin', 'duck', 'rabbit', 'turtle');
// the anchor sets each shadow a little beside its owner
const shade = { color: '#000000', opacity: 150, anchorX: 0.42 } as const;
/**
 * The shadows hang in another order than their owners lie: the first is owner 4, the rabbit, at x
 * -205, y 290, while the rabbit itself lies at x 158 - 280 = -122, y -365.
 */
const shadows = node(
  'shadows',
  {},
  ...[4, 0, 5, 3, 1, 2].map((owner, i) =>
    picture(owners[owner]!.name, owners[owner]!, { ...square((i % 3) * 200 - 205, i < 3 ? 290 : 100, SIZE), ...shade }),
  ),
);
const goods = node(
  'goods',
  {},
  ...owners.map((icon, i) => picture(icon.name, icon, square((i % 3) * 158 - 280, i < 3 ? -200 : -365, SIZE))),
);
const magician = friend(
  'magician',
  { animal: 'raccoon', wears: 'magician', feels: 'sly', looks: 'left' },
  { x: 235, y: -440, size: 350 },
  endsUp('blush', 'bow'),
);

export default level(
  vantu_kel_level_99,
  '把影子还给主人。',
  { containerRootNode: shadows, goodsRootNode: goods, magician },
  theatre({ variant: 0, horizon: -110 }),
  ...[-318, 318].map(x => shape('pole', { x, y: 130, width: 26, height: 560 }, { fill: wood, line: ink, radius: 12 })),
  shape(
    'sheet',
    { y: 195, width: 630, height: 400 },
    { fill: { from: '#FFFBEA', to: '#FFE39B' }, line: ink, radius: 14 },
  ),
  shadows,
  magician,
  goods,
  rightMark({ x: -110, y: -260 }),
);

export const solve = owners.map(({ name }) => drag(`goods/${name}`, { to: `shadows/${name}` }));
