import { node, Prefab, part, picture, shape } from '#engine';
import { beckoning, ink, white } from '#scenery';
import { GameData } from '../../data/GameData';
import { GameUtils } from '../../frame/GameUtils';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { paragraph } from '../../screens/parts/paragraph';
import { fanFigure, fanShadow } from '../art/figures';
import { GREY, plate, put, sized, VIDEO, write } from '../parts/widgets';
import { type FansRoleRow, GetWay } from '../rows';

/** A fan in the collection, with the box that puts the fan into the company. */
export class UIRoleScrollSubItem extends View {
  private itemData?: FansRoleRow;
  private isUnlock = true;
  /** The fan stands in the company. */
  private isChoose = false;

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.checkBox, this.onCheckBoxClick],
      [this.node, this.onBtnShowItemInfoClick],
    ];
  }

  registerEventListener() {
    this.on('fans-numChange', this.onFansNumChange, this);
  }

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
    this.isChoose = GameData.instance.getFansIsPlace(this.itemData.id);
    this.setIsUnlock(GameData.instance.getFansNum(this.itemData.id) > 0);
  }

  setIsUnlock(isUnlock: boolean) {
    this.isUnlock = isUnlock;
    this.dict.unlockNode!.active = isUnlock;
    this.dict.lockNode!.active = !isUnlock;
    this.onReflesh(isUnlock ? 'unlock' : 'lock');
  }

  onReflesh(side: 'all' | 'unlock' | 'lock' = 'all') {
    if (side !== 'lock') this.updateUnlock();
    if (side !== 'unlock') this.updateLock();
  }

  updateUnlock() {
    if (!this.itemData) return;
    write(this.dict.lblNameUnlock, this.itemData.roleName);
    put(this.dict.itemDisplay, fanFigure(this.itemData.id));
    this.updateImgChoose();
  }

  /** A fan who is won and waits to move in shows a present in place of a lock. */
  updateLock() {
    if (!this.itemData) return;
    const { id, roleName, getWay } = this.itemData;
    const { lblNameLock, itemShadow, waiting, lockNormalNode, lockVideoNode } = this.dict;
    const isWaiting = GameData.instance.getFansIsRecruit(id);
    write(lblNameLock, roleName);
    put(itemShadow, fanShadow(id));
    waiting!.active = isWaiting;
    lockNormalNode!.active = !isWaiting && getWay === GetWay.Level;
    lockVideoNode!.active = !isWaiting && getWay !== GetWay.Level;
  }

  updateImgChoose() {
    this.dict.imgChoose!.active = this.isChoose;
  }

  private onCheckBoxClick() {
    const progress = GameData.instance;
    const { id } = this.itemData!;
    if (!this.isChoose && progress.getFansPlaceIsFull()) return GameUtils.showText('显示位置已满');
    this.isChoose = !this.isChoose;
    this.updateImgChoose();
    this.isChoose ? progress.addFansPlaceID(id) : progress.subFansPlaceID(id);
  }

  private onBtnShowItemInfoClick() {
    const { id, getWay } = this.itemData!;
    click();
    this.emit(Manager.Res.resPath.UIItemInfoTips, { id, type: getWay, isGet: this.isUnlock });
  }
}

const CARD = { width: 208, height: 292 };
const FIGURE = { y: -62, scale: 0.54 };
const CORNER = { x: -64, y: 106 };

const caption = (name: string) =>
  paragraph(name, '', { y: -102, width: 190, height: 72 }, { size: 30, lineHeight: 32 });

/** The whole card opens the fan's popup. */
export const roleEntry = new Prefab(
  node(
    'fan',
    CARD,
    part(UIRoleScrollSubItem),
    plate(
      'unlockNode',
      CARD,
      white,
      node('itemDisplay', FIGURE),
      caption('lblNameUnlock'),
      node(
        'checkBox',
        sized(92, CORNER),
        shape('_box', sized(50), { fill: white, line: ink, lineWidth: 5, radius: 12 }),
        picture('imgChoose', 'check-mark-button', sized(54)),
      ),
    ),
    plate(
      'lockNode',
      CARD,
      GREY,
      node('itemShadow', FIGURE),
      caption('lblNameLock'),
      picture('lockNormalNode', 'locked', sized(50, CORNER)),
      picture('lockVideoNode', VIDEO, sized(50, CORNER)),
      picture('waiting', 'wrapped-gift', sized(60, CORNER), beckoning()),
    ),
    picture('_info', 'information', sized(42, { ...CORNER, x: 68 })),
  ),
);
