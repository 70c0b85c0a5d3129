import { node, part } from '#engine';
import { closeButton, mainPill } from '#scenery';
import { formatStr } from '../../data/texts';
import { GameUtils } from '../../frame/GameUtils';
import { switchNumber } from '../../frame/host';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { panel } from '../../screens/parts/panel';
import { paragraph } from '../../screens/parts/paragraph';
import { rays } from '../../screens/parts/shining';
import { cheer, fanFigure, fanShadow } from '../art/figures';
import { forVideo } from '../parts/video';
import { modal, put, videoPill, write } from '../parts/widgets';
import { GetWay } from '../rows';
import { tables } from '../tables';
import { FansData } from './FansData';
import { UIItemInfoTipsCtrl } from './UIItemInfoTipsCtrl';

/** One fan in full size, or the fan's shadow and the way to win them. */
export class UIItemInfoTipsView extends View {
  clickHandlers(): ClickEntry[] {
    const { btnClose, btnClose_tt, btnOK, btnVideo } = this.dict;
    return [...[btnClose, btnClose_tt, btnOK].map(button => [button, this.onClose]), [btnVideo, this.onBtnVideoUnlock]];
  }

  onOpen() {
    this.updateView();
  }

  onClose() {
    click();
    return super.onClose();
  }

  private updateView() {
    const { dict } = this;
    const { id, isGet, type } = UIItemInfoTipsCtrl.data.vo;
    const hasNoVideos = switchNumber('Adpannel') === 1;
    dict.getPage!.active = isGet;
    dict.recruitPage!.active = !isGet && type === GetWay.Level;
    dict.videoPage!.active = !isGet && type !== GetWay.Level;
    dict.btnVideo!.active = dict.btnClose!.active = !hasNoVideos;
    dict.tt!.active = hasNoVideos;
    put(dict.itemDisplay, isGet ? fanFigure(id) : undefined);
    put(dict.itemShadow, isGet ? undefined : fanShadow(id));
    if (isGet) cheer(dict.itemDisplay!);
    write(dict.lblName, tables.FansRole.get(id)!.roleName);
    this.emit('gamelog', `Role_adrecruit_show_${GameUtils.padding(id, 3)}`);
  }

  private onBtnVideoUnlock() {
    const { vo } = UIItemInfoTipsCtrl.data;
    const { id } = vo;
    click();
    forVideo(`Role_adrecruit_%s_${GameUtils.padding(id, 3)}`, () => {
      FansData.instance.moveIn(id);
      GameUtils.showText(formatStr('获得%s', tables.FansRole.get(id)!.roleName));
      if (!this.isValid || vo.id !== id) return;
      vo.isGet = true;
      this.updateView();
    });
  }
}

const BUTTON = { y: -275, width: 360, height: 104 };
const CORNER = { x: 266, y: 370 };

export default modal(
  'UIItemInfoTips',
  part(UIItemInfoTipsView),
  panel(
    '',
    { width: 600, height: 760, titleName: 'lblName' },
    node('getPage', { y: -20 }, rays({}, 540), node('itemDisplay', { y: -220, scale: 1.3 })),
    node('itemShadow', { y: -95, scale: 1 }),
    node(
      'recruitPage',
      {},
      paragraph('lblWay', '在冒险模式闯关就能遇见！', { y: -155, width: 520, height: 100 }, { size: 36 }),
      mainPill('btnOK', '知道了', BUTTON),
    ),
    node('videoPage', { y: 40 }, videoPill('btnVideo', '邀请', BUTTON)),
  ),
  closeButton(CORNER),
  node('tt', {}, closeButton(CORNER, 'btnClose_tt')),
);
