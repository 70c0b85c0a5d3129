/*
 * Presents a single fan and, if they aren't owned yet, the way to get them. Here the view has no
 * node fields: it finds its nodes in `dict` under the names given in the tree at the bottom, so a
 * renamed node needs the same change in the class. `vo` carries the state, written by the
 * controller before opening and by the video callback afterwards, and `updateView` turns it into
 * visible pages.
 */
import { node, part } from '#engine';
import { closeButton, mainPill } from '#scenery';
import { GameData } from '../../data/GameData';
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
import { UIItemInfoTipsCtrl } from './UIItemInfoTipsCtrl';

/** One fan in full size, or the fan's shadow and the way to win them. */
export class UIItemInfoTipsView extends View {
  private readonly data = UIItemInfoTipsCtrl.data;

  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.btnClose, this.onClose],
      [this.dict.btnClose_tt, this.onClose],
      [this.dict.btnOK, this.onBtnOK],
      [this.dict.btnVideo, this.onBtnVideoUnlock],
    ];
  }

  /**
   * The data must be set by now, as the page is chosen at once.
   */
  onOpen() {
    this.updateView();
  }

  onClose() {
    click();
    return super.onClose();
  }

  /**
   * The three conditions exclude each other. For example, `isGet` false with `type` Level gives
   * only `recruitPage`, while `isGet` true gives `getPage` whatever the type.
   */
  private updateView() {
    const { dict } = this;
    const { id, isGet, type } = this.data.vo;
    const hasNoVideos = switchNumber('Adpannel') === 1;
    dict.getPage!.active = isGet;
    dict.recruitPage!.active = !isGet && type === GetWay.Level;
    dict.videoPage!.active = !isGet && type !== GetWay.Level;
    // Both buttons follow the same switch, and `tt` takes the opposite value, so the two close
    // buttons are never active together.
    dict.btnVideo!.active = dict.btnClose!.active = !hasNoVideos;
    dict.tt!.active = hasNoVideos;
    if (isGet) {
      put(dict.itemDisplay, fanFigure(id));
      cheer(dict.itemDisplay!);
    } else put(type === GetWay.Level ? dict.shadowRecruit : dict.shadowVideo, fanShadow(id));
    write(dict.lblName, tables.FansRole.get(id)!.roleName);
    this.report('show', id);
  }

  /**
   * Builds the event name from the step and the id padded to 3, so the steps 'show', 'click' and
   * 'end' of one fan differ only in the middle.
   */
  private report(step: string, id: number) {
    this.emit('gamelog', `Role_adrecruit_${step}_${GameUtils.padding(id, 3)}`);
  }

  onBtnOK() {
    this.onClose();
  }

  /**
   * Reports 'click' before the video and 'end' in its callback. The id is read first, since a
   * later opening writes another fan into the same `vo`; the comparison in the callback then keeps
   * that other fan from being marked as owned.
   */
  onBtnVideoUnlock() {
    const { vo } = this.data;
    const { id } = vo;
    click();
    this.report('click', id);
    forVideo(null, () => {
      this.report('end', id);
      GameData.instance.moveFansIn(id);
      if (this.isValid && vo.id === id) {
        vo.isGet = true;
        this.updateView();
      }
      // Uses the kept id, so the name is right even when the popup has moved on.
      GameUtils.showText(formatStr('获得%s', tables.FansRole.get(id)!.roleName));
    });
  }
}

const BUTTON = { y: -275, width: 360, height: 104 };
/**
 * Fixed for the panel of 600 by 760: 34 less than half its width and 10 less than half its height.
 * Another panel size needs other numbers here.
 */
const CORNER = { x: 266, y: 370 };

export default modal(
  'UIItemInfoTips',
  part(UIItemInfoTipsView),
  panel(
    '',
    { width: 600, height: 760, titleName: 'lblName' },
    node('getPage', { y: -20 }, rays({}, 540), node('itemDisplay', { y: -220, scale: 1.3 })),
    node(
      'recruitPage',
      {},
      node('shadowRecruit', { y: -95 }),
      paragraph('lblWay', '在冒险模式闯关就能遇见！', { y: -155, width: 520, height: 100 }, { size: 36 }),
      mainPill('btnOK', '知道了', BUTTON),
    ),
    node('videoPage', { y: 40 }, node('shadowVideo', { y: -135 }), videoPill('btnVideo', '邀请', BUTTON)),
  ),
  closeButton(CORNER),
  node('tt', {}, closeButton(CORNER, 'btnClose_tt')),
);
