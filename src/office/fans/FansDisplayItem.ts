import { node, part, picture, tween } from '#engine';
import { beckoning } from '#scenery';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { cheer, fanFigure } from '../art/figures';
import { put, sized } from '../parts/widgets';
import { FansData } from './FansData';

export const SLOT_WIDTH = 100;
const FEET = -72;
/** How far from its place a fan comes in, or goes out. */
const WAY = 200;

/** One place in the row of fans: a fan, a lock, or a present when somebody waits to move in. */
export class FansDisplayItem extends View {
  index = 0;
  /** 0 on a free place, −1 before the first `setData`. */
  private itemID = -1;

  private get isNextFree() {
    return this.index === FansData.instance.getFansPlaceLen();
  }

  clickHandlers(): ClickEntry[] {
    return [[this.node, this.onClick]];
  }

  setData(id: number) {
    const { lockNode, normalLock, recruitLock, itemDisplay } = this.dict;
    const before = this.itemID;
    const canRecruit = this.isNextFree && FansData.instance.getFansRecruitLen() > 0;
    this.itemID = id;
    // a fan hops in over the free places, not behind them
    this.node.zIndex = id ? this.index : -this.index;
    lockNode!.active = id === 0;
    recruitLock!.active = canRecruit;
    normalLock!.active = !canRecruit;
    put(itemDisplay, id ? fanFigure(id) : undefined);
    if (id === 0 || before === -1 || before === id) return;
    this.hopIn();
    if (before > 0) this.slideOut(before);
  }

  private hopIn() {
    const fan = this.dict.itemDisplay!;
    fan.stopTweens();
    Object.assign(fan, { x: WAY, y: FEET, opacity: 0 });
    tween(fan)
      .together(
        come => come.to(0.5, { opacity: 255 }),
        hop => hop.jump(0.5, { x: -WAY, y: 0 }, 50, 2),
      )
      .call(() => cheer(fan));
  }

  private slideOut(id: number) {
    const last = this.dict.lastItemDisplay!;
    put(last, fanFigure(id));
    last.stopTweens();
    Object.assign(last, { x: 0, opacity: 255 });
    tween(last)
      .to(0.2, { x: -WAY, opacity: 0 })
      .call(() => put(last));
  }

  private onClick() {
    click();
    if (this.isNextFree && FansData.instance.recruitFans()) return;
    this.emit(Manager.Res.resPath.UIRole);
    this.emit('gamelog', 'Role_pannel_open');
  }
}

export const fansDisplayItem = (index: number) =>
  node(
    `slot ${index}`,
    { x: (index + 0.5) * SLOT_WIDTH, width: SLOT_WIDTH, height: 180 },
    part(FansDisplayItem, { index }),
    node(
      'lockNode',
      {},
      node(
        'normalLock',
        {},
        picture('itemShadow', 'office-free-place', { y: FEET, anchorY: 0 }),
        picture('_lock', 'locked', sized(36, { y: -44, opacity: 170 })),
      ),
      picture('recruitLock', 'wrapped-gift', sized(96, { y: -30 }), beckoning(0.16, 0.7)),
    ),
    node('lastItemDisplay', { y: FEET, scale: 0.46 }),
    node('itemDisplay', { y: FEET, scale: 0.46 }),
  );
