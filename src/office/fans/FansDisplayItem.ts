import { type Color, type Node, node, part, picture, tween } from '#engine';
import { beckoning } from '#scenery';
import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { cheer, fanFigure } from '../art/figures';
import { put, sized } from '../parts/widgets';

export const SLOT_WIDTH = 100;
const FEET = -72;
const FIGURE = { y: FEET, scale: 0.46 };
/** How far from its place a fan comes in, or goes out. */
const WAY = 200;

export interface SlotInfo {
  /** A fan stands there. */
  isUnlock: boolean;
  id: number;
  /** The colour of a free place's silhouette. */
  colorHex: Color | '';
  /** A fan who takes another one's place hops in. */
  isAction: boolean;
}

/** One place in the row of fans: a fan, a lock, or a present when somebody waits to move in. */
export class FansDisplayItem extends View {
  unlockNode!: Node;
  itemDisplay!: Node;
  /** The fan who goes out. */
  lastItemDisplay!: Node;
  lockNode!: Node;
  recruitLock!: Node;
  normalLock!: Node;
  itemShadow!: Node;

  index = 0;
  /** The fan who is shown, and the one before; 0 on a free place, −1 before the first `setData`. */
  private itemID = -1;
  private lastDisplayID = -1;
  private colorHex: Color | '' = '#ffffff';
  private isUnlock = false;
  private canRecruit = false;
  /** False while the place is free: whoever comes next hops in. */
  private isAction = true;
  /** The `isAction` of the latest `setData`. */
  private isActionEx = false;

  private get isNextFree() {
    return this.index === GameData.instance.getFansPlaceLen();
  }

  override clickHandlers(): ClickEntry[] {
    return [[this.node, this.onClick]];
  }

  setData({ isUnlock, id, colorHex, isAction }: SlotInfo) {
    this.lastDisplayID = this.itemID;
    this.itemID = id;
    this.isUnlock = isUnlock;
    this.colorHex = colorHex;
    this.isActionEx = isAction;
    this.onReflesh();
  }

  onReflesh() {
    const { isUnlock, index } = this;
    this.unlockNode.active = isUnlock;
    this.lockNode.active = !isUnlock;
    // a fan hops in over the free places, not behind them
    this.node.zIndex = isUnlock ? index : -index;
    if (isUnlock) return this.updateUnlock();
    this.isAction = false;
    this.updateLock();
  }

  updateUnlock() {
    const { itemID, lastDisplayID } = this;
    const isReplaced = lastDisplayID !== -1 && lastDisplayID !== itemID;
    const hops = !this.isAction || (isReplaced && this.isActionEx);
    this.isAction = itemID > 0;
    if (itemID <= 0) return;
    put(this.itemDisplay, fanFigure(itemID));
    if (!hops) return;
    this.hopIn();
    if (lastDisplayID > 0) this.slideOut(lastDisplayID);
  }

  updateLock() {
    this.canRecruit = this.isNextFree && GameData.instance.getFansRecruitLen() > 0;
    this.recruitLock.active = this.canRecruit;
    this.normalLock.active = !this.canRecruit;
    if (this.colorHex) this.itemShadow.color = this.colorHex;
  }

  private hopIn() {
    const fan = this.itemDisplay;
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
    const last = this.lastItemDisplay;
    put(last, fanFigure(id));
    last.stopTweens();
    Object.assign(last, { x: 0, opacity: 255 });
    tween(last)
      .to(0.2, { x: -WAY, opacity: 0 })
      .call(() => put(last));
  }

  private onClick() {
    click();
    if (this.isNextFree && GameData.instance.recruitFans()) return;
    this.emit(Manager.Res.resPath.UIRole);
    this.emit('gamelog', 'Role_pannel_open');
  }
}

export function fansDisplayItem(index: number) {
  const itemShadow = picture('itemShadow', 'office-free-place', { y: FEET, anchorY: 0 });
  const padlock = picture('_lock', 'locked', sized(36, { y: -44, opacity: 170 }));
  const normalLock = node('normalLock', {}, itemShadow, padlock);
  const recruitLock = picture('recruitLock', 'wrapped-gift', sized(96, { y: -30 }), beckoning(0.16, 0.7));
  const lockNode = node('lockNode', {}, normalLock, recruitLock);
  const lastItemDisplay = node('lastItemDisplay', FIGURE);
  const itemDisplay = node('itemDisplay', FIGURE);
  const unlockNode = node('unlockNode', {}, lastItemDisplay, itemDisplay);
  const free = { lockNode, recruitLock, normalLock, itemShadow };
  return node(
    `slot ${index}`,
    { x: (index + 0.5) * SLOT_WIDTH, width: SLOT_WIDTH, height: 180 },
    part(FansDisplayItem, { index, unlockNode, itemDisplay, lastItemDisplay, ...free }),
    lockNode,
    unlockNode,
  );
}
