/*
 * Shows a fan as a card with two sides: figure, name and check box when the fan is owned,
 * otherwise shadow, name and a sign for what is still needed. `setData` supplies the row,
 * `updateView` reads ownership and place from `GameData`, and `setIsUnlock` turns the card and
 * redraws the side that shows. Each card also listens for `fans-numChange`, so it turns over while
 * the collection is open. The box changes who stands in the company, and a tap on the card asks
 * for the fan's popup.
 */
import { Label, type Node, needs, node, Prefab, part, picture, shape } from '#engine';
import { beckoning, ink, white } from '#scenery';
import { GameData } from '../../data/GameData';
import { GameUtils } from '../../frame/GameUtils';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { paragraph } from '../../play/scenery/paragraph';
import { click } from '../../screens/parts/click';
import { fanFigure, fanShadow } from '../art/figures';
import { GREY, plate, put, sized, VIDEO } from '../parts/widgets';
import { type FansRoleRow, GetWay } from '../rows';

/** A fan in the collection, with the box that puts the fan into the company. */
export class UIRoleScrollSubItem extends View {
  unlockNode!: Node;
  itemDisplay!: Node;
  lblNameUnlock = needs(Label);
  checkBox!: Node;
  imgChoose!: Node;

  lockNode!: Node;
  itemShadow!: Node;
  lblNameLock = needs(Label);
  /** What the fan waits for: a level, a video, or to be let in. */
  lockNormalNode!: Node;
  lockVideoNode!: Node;
  waiting!: Node;

  /**
   * Unset until `setData`; the update methods return early without it, while the tap handlers
   * count on it.
   */
  private itemData?: FansRoleRow;
  private isUnlock = true;
  /** The fan stands in the company. */
  private isChoose = false;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.checkBox, this.onCheckBoxClick],
      [this.node, this.onBtnShowItemInfoClick],
    ];
  }

  override registerEventListener() {
    this.on('fans-numChange', this.onFansNumChange, this);
  }

  /**
   * Ignores which fan changed and reads its own state again. `moveFansIn` assigns the place before
   * it sends this event, so the card finds both the ownership and the check mark up to date.
   */
  private onFansNumChange() {
    this.updateView();
  }

  setData(row: FansRoleRow) {
    this.itemData = row;
    this.node.name = `fan ${row.id}`;
    this.updateView();
  }

  updateView() {
    if (!this.itemData) return;
    // Must come before `setIsUnlock`, which draws the check mark from this value.
    this.isChoose = GameData.instance.getFansIsPlace(this.itemData.id);
    this.setIsUnlock(GameData.instance.getFansNum(this.itemData.id) > 0);
  }

  setIsUnlock(isUnlock: boolean) {
    this.isUnlock = isUnlock;
    this.unlockNode.active = isUnlock;
    this.lockNode.active = !isUnlock;
    this.onReflesh(isUnlock ? 'unlock' : 'lock');
  }

  /**
   * Naming one side skips the other, so a hidden side isn't rebuilt; without an argument both are
   * drawn.
   */
  onReflesh(side: 'all' | 'unlock' | 'lock' = 'all') {
    if (side !== 'lock') this.updateUnlock();
    if (side !== 'unlock') this.updateLock();
  }

  updateUnlock() {
    if (!this.itemData) return;
    this.lblNameUnlock.text = this.itemData.roleName;
    put(this.itemDisplay, fanFigure(this.itemData.id));
    this.updateImgChoose();
  }

  /** A fan who is won and waits to move in shows a present in place of a lock. */
  updateLock() {
    if (!this.itemData) return;
    const { id, roleName, getWay } = this.itemData;
    const isWaiting = GameData.instance.getFansIsRecruit(id);
    this.lblNameLock.text = roleName;
    put(this.itemShadow, fanShadow(id));
    // Exactly one of the three signs is active. Waiting outranks `getWay`: a level fan who waits
    // shows the present and no lock.
    this.waiting.active = isWaiting;
    this.lockNormalNode.active = !isWaiting && getWay === GetWay.Level;
    this.lockVideoNode.active = !isWaiting && getWay !== GetWay.Level;
  }

  /**
   * Separate from `updateUnlock`, so a tap on the box changes the mark without building the figure
   * again.
   */
  updateImgChoose() {
    this.imgChoose.active = this.isChoose;
  }

  private onCheckBoxClick() {
    const progress = GameData.instance;
    const { id } = this.itemData!;
    // A full company blocks only adding: with 15 of 15 places taken, a ticked box can still be
    // cleared, which makes room for another fan.
    if (!this.isChoose && progress.getFansPlaceIsFull()) return GameUtils.showText('显示位置已满');
    this.isChoose = !this.isChoose;
    // Drawn here because the calls below announce `fans-placeChange`, which the card doesn't
    // listen for.
    this.updateImgChoose();
    this.isChoose ? progress.addFansPlaceID(id) : progress.subFansPlaceID(id);
  }

  /**
   * Passes `isUnlock` as `isGet`, so a fan who waits to move in still opens as a shadow, on the
   * page that fits `getWay`.
   */
  private onBtnShowItemInfoClick() {
    const { id, getWay } = this.itemData!;
    click();
    this.emit(Manager.Res.resPath.UIItemInfoTips, { id, type: getWay, isGet: this.isUnlock });
  }
}

const CARD = { width: 208, height: 292 };
const FIGURE = { y: -62, scale: 0.54 };
/**
 * Shared by the check box and the three signs, so the mark keeps its place when the card turns;
 * the information sign takes the other side at x 68.
 */
const CORNER = { x: -64, y: 106 };

const caption = (name: string) =>
  paragraph(name, '', { y: -102, width: 190, height: 72 }, { size: 30, lineHeight: 32 });

const imgChoose = picture('imgChoose', 'check-mark-button', sized(54));
const box = shape('_box', sized(50), { fill: white, line: ink, lineWidth: 5, radius: 12 });
/**
 * The keys serve twice: spread into `part` they must match the view's field names, and their
 * values become the children of the plate in this order. `imgChoose` is passed separately because
 * it lies inside `checkBox`.
 */
const owned = {
  itemDisplay: node('itemDisplay', FIGURE),
  lblNameUnlock: caption('lblNameUnlock'),
  checkBox: node('checkBox', sized(92, CORNER), box, imgChoose),
};
const unlockNode = plate('unlockNode', CARD, white, ...Object.values(owned));

/**
 * Follows the same pattern for the locked side; the three signs share one corner, and `updateLock`
 * picks which is seen.
 */
const missing = {
  itemShadow: node('itemShadow', FIGURE),
  lblNameLock: caption('lblNameLock'),
  lockNormalNode: picture('lockNormalNode', 'locked', sized(50, CORNER)),
  lockVideoNode: picture('lockVideoNode', VIDEO, sized(50, CORNER)),
  waiting: picture('waiting', 'wrapped-gift', sized(60, CORNER), beckoning()),
};
const lockNode = plate('lockNode', CARD, GREY, ...Object.values(missing));

/** The whole card opens the fan's popup. */
export const roleEntry = new Prefab(
  node(
    'fan',
    CARD,
    part(UIRoleScrollSubItem, { unlockNode, ...owned, imgChoose, lockNode, ...missing }),
    unlockNode,
    lockNode,
    picture('_info', 'information', sized(42, { ...CORNER, x: 68 })),
  ),
);
