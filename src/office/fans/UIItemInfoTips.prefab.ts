/*
 * Shows one fan on one of three pages: the figure of a fan who is owned, a shadow with a hint
 * about levels, or a shadow with a video button. The controller fills the shared `vo` before the
 * view opens, and `updateView` picks the page from it. The callback of `forVideo` moves the fan in
 * through `GameData`, sets `isGet` in that same `vo` and runs `updateView` again, so the open
 * popup turns to the first page. The nodes are built as constants below the class and reach its
 * fields through `part`.
 */
import { Label, type Node, needs, node, part, partOf } from '#engine';
import { mainPill } from '#scenery';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { GameUtils } from '../../frame/GameUtils';
import { switchNumber } from '../../frame/host';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { paragraph } from '../../play/scenery/paragraph';
import { click } from '../../screens/parts/click';
import { card, ribbon } from '../../screens/parts/panel';
import { rays } from '../../screens/parts/shining';
import { cheer, fanFigure, fanShadow } from '../art/figures';
import { forVideo } from '../parts/video';
import { cornerClose, modal, put, videoPill } from '../parts/widgets';
import { GetWay } from '../rows';
import { tables } from '../tables';
import { UIItemInfoTipsCtrl } from './UIItemInfoTipsCtrl';

/** One fan in full size, or the fan's shadow and the way to win them. */
export class UIItemInfoTipsView extends View {
  getPage!: Node;
  recruitPage!: Node;
  videoPage!: Node;
  itemDisplay!: Node;
  shadowRecruit!: Node;
  shadowVideo!: Node;
  lblName = needs(Label);
  btnOK!: Node;
  btnVideo!: Node;
  btnClose!: Node;
  /** Holds the close button that stays where there are no videos. */
  tt!: Node;
  btnClose_tt!: Node;

  /**
   * Each opening overwrites the fields of this one `vo`, so what it holds can change while a video
   * runs.
   */
  private readonly data = UIItemInfoTipsCtrl.data;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnClose_tt, this.onClose],
      [this.btnOK, this.onBtnOK],
      [this.btnVideo, this.onBtnVideoUnlock],
    ];
  }

  override onOpen() {
    this.updateView();
  }

  /**
   * The close buttons and `btnOK` end up here, so `click` runs once whichever of them is tapped.
   */
  override onClose() {
    click();
    return super.onClose();
  }

  /**
   * Leaves exactly one page active: `isGet` decides first, and `type` counts only for a fan who
   * isn't owned. It runs on opening and once more after a video, so the 'show' step can be
   * reported twice for one opening.
   */
  private updateView() {
    const { id, isGet, type } = this.data.vo;
    const hasNoVideos = switchNumber('Adpannel') === 1;
    this.getPage.active = isGet;
    this.recruitPage.active = !isGet && type === GetWay.Level;
    this.videoPage.active = !isGet && type !== GetWay.Level;
    // At switch value 1 the video button goes, and `btnClose` with it; `tt` then brings the other
    // close button, so one way out remains.
    this.btnVideo.active = this.btnClose.active = !hasNoVideos;
    this.tt.active = hasNoVideos;
    if (isGet) {
      put(this.itemDisplay, fanFigure(id));
      cheer(this.itemDisplay);
    } else put(type === GetWay.Level ? this.shadowRecruit : this.shadowVideo, fanShadow(id));
    // The id must have a row in `FansRole`; an unknown one throws here.
    this.lblName.text = tables.FansRole.get(id)!.roleName;
    this.report('show', id);
  }

  private report(step: string, id: number) {
    this.emit('gamelog', `Role_adrecruit_${step}_${GameUtils.padding(id, 3)}`);
  }

  /**
   * Needs no `click` of its own, because `onClose` makes it.
   */
  onBtnOK() {
    this.onClose();
  }

  onBtnVideoUnlock() {
    const { vo } = this.data;
    // Kept apart from `vo`, which may belong to another fan by the time the callback runs. The fan
    // is moved in even then; only the redraw depends on the popup still being there with the same
    // id.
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
      // Stands outside the check above, so the player reads whom they got even after closing the
      // popup.
      GameUtils.showText(formatStr('获得%s', tables.FansRole.get(id)!.roleName));
    });
  }
}

/**
 * Serves both pages, but `videoPage` lies 40 higher: its button ends at -275 + 40 = -235, the one
 * on `recruitPage` at -275.
 */
const BUTTON = { y: -275, width: 360, height: 104 };
const SIZE = { width: 600, height: 760 };

const itemDisplay = node('itemDisplay', { y: -220, scale: 1.3 });
const getPage = node('getPage', { y: -20 }, rays({}, 540), itemDisplay);

const shadowRecruit = node('shadowRecruit', { y: -95 });
const btnOK = mainPill('btnOK', '知道了', BUTTON);
const recruitPage = node(
  'recruitPage',
  {},
  shadowRecruit,
  paragraph('lblWay', '在冒险模式闯关就能遇见！', { y: -155, width: 520, height: 100 }, { size: 36 }),
  btnOK,
);

/**
 * With the page's offset this gives -135 + 40 = -95, the same height as `shadowRecruit`.
 */
const shadowVideo = node('shadowVideo', { y: -135 });
const btnVideo = videoPill('btnVideo', '邀请', BUTTON);
const videoPage = node('videoPage', { y: 40 }, shadowVideo, btnVideo);

const name = ribbon('', SIZE.height, 'lblName');
const btnClose = cornerClose(SIZE);
/**
 * Lies on the same corner as `btnClose`; `updateView` shows one of the two at a time.
 */
const btnClose_tt = cornerClose(SIZE, 'btnClose_tt');
const tt = node('tt', {}, btnClose_tt);

export default modal(
  'UIItemInfoTips',
  part(UIItemInfoTipsView, {
    getPage,
    recruitPage,
    videoPage,
    itemDisplay,
    shadowRecruit,
    shadowVideo,
    lblName: partOf(name, Label),
    btnOK,
    btnVideo,
    btnClose,
    tt,
    btnClose_tt,
  }),
  card(SIZE, getPage, recruitPage, videoPage, name),
  btnClose,
  tt,
);
