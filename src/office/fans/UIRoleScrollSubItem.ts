import { node, part, picture, Shape, shape } from '#engine';
import { beckoning, ink, white } from '#scenery';
import { GameUtils } from '../../frame/GameUtils';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { paragraph } from '../../screens/parts/paragraph';
import { fanFigure, fanShadow } from '../art/figures';
import { GREY, plate, put, sized, VIDEO } from '../parts/widgets';
import { type FansRoleRow, GetWay } from '../rows';
import { tables } from '../tables';
import { FansData } from './FansData';

/** A fan in the collection, with the box that puts the fan into the company. */
export class UIRoleScrollSubItem extends View {
  id = 0;

  private get isUnlock() {
    return FansData.instance.getFansNum(this.id) > 0;
  }

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.checkBox, this.onCheckBoxClick],
      [this.node, this.onBtnShowItemInfoClick],
    ];
  }

  registerEventListener() {
    this.on('fans-placeChange', this.updateView, this);
  }

  onLoadComplete() {
    this.updateView();
  }

  private updateView() {
    const { id, isUnlock, dict } = this;
    this.node.get(Shape)!.fill = isUnlock ? white : GREY;
    dict.checkBox!.active = isUnlock;
    dict.waiting!.active = FansData.instance.vo.fansRecruit.includes(id);
    dict.lockNode!.active = !isUnlock && !dict.waiting!.active;
    dict.imgChoose!.active = FansData.instance.getFansIsPlace(id);
    put(dict.itemDisplay, isUnlock ? fanFigure(id) : fanShadow(id));
  }

  private onCheckBoxClick() {
    const fans = FansData.instance;
    if (fans.getFansIsPlace(this.id)) fans.subFansPlaceID(this.id);
    else if (fans.isFull) GameUtils.showText('显示位置已满');
    else fans.addFansPlaceID(this.id);
  }

  private onBtnShowItemInfoClick() {
    const { id, isUnlock: isGet } = this;
    click();
    this.emit(Manager.Res.resPath.UIItemInfoTips, { id, type: tables.FansRole.get(id)!.getWay, isGet });
  }
}

const CORNER = { x: -64, y: 106 };

/** The whole card opens the fan's popup. */
export const roleEntry = ({ id, roleName, getWay }: FansRoleRow) =>
  plate(
    `fan ${id}`,
    { width: 208, height: 292 },
    white,
    part(UIRoleScrollSubItem, { id }),
    node('itemDisplay', { y: -62, scale: 0.54 }),
    paragraph('lblName', roleName, { y: -102, width: 190, height: 72 }, { size: 30, lineHeight: 32 }),
    picture('_info', 'information', sized(42, { ...CORNER, x: 68 })),
    picture('lockNode', getWay === GetWay.Level ? 'locked' : VIDEO, sized(50, CORNER)),
    picture('waiting', 'wrapped-gift', sized(60, CORNER), beckoning()),
    node(
      'checkBox',
      sized(92, CORNER),
      shape('_box', sized(50), { fill: white, line: ink, lineWidth: 5, radius: 12 }),
      picture('imgChoose', 'check-mark-button', sized(54)),
    ),
  );
