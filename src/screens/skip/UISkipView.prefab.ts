import {
  audio,
  InputBlocker,
  Label,
  label,
  type Node,
  needs,
  node,
  Prefab,
  part,
  picture,
  type Sound,
  sound,
} from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { clickLock } from '../../frame/Decorator';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { mainPill } from '../../play/scenery/buttons';
import { paragraph } from '../../play/scenery/paragraph';
import { cardClose, panel } from '../parts/panel';
import { SKIP_PRICE } from '../parts/purse';

/** Asks whether a level is to be skipped for keys. */
export class UISkipView extends View {
  btnOK!: Node;
  btnClose!: Node;
  lblMessage = needs(Label);
  buttonSound!: Sound;

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnOK, this.onBtnOKClick],
      [this.btnClose, this.onClose],
    ];
  }

  override onLoadComplete() {
    this.lblMessage.text = formatStr('跳过此关需要%d个脑力币，是否跳过？', SKIP_PRICE);
  }

  override onOpen() {
    Platform.instance.showBannerAd();
  }

  @clickLock(1)
  onBtnOKClick() {
    audio.effect(this.buttonSound);
    if (GameData.instance.getKey() < SKIP_PRICE) return;
    GameData.instance.addKey(-SKIP_PRICE);
    this.emit('game-skip');
    this.onClose();
  }

  /** For a layout with a second way back. */
  onBtnBackClick() {
    audio.effect(this.buttonSound);
    this.emit('game-skipClose');
  }

  override onClose() {
    Platform.instance.hideBannerAd();
    return super.onClose();
  }
}

const HEIGHT = 640;
const btnOK = mainPill('btnOK', '确定', { y: -220, width: 320, height: 110 });
const btnClose = cardClose(HEIGHT);
const lblMessage = paragraph('lblMessage', '', { y: -30, width: 550, height: 110 }, { size: 39 });

export default new Prefab(
  node(
    'UISkipView',
    {},
    part(UISkipView, { btnOK, btnClose, lblMessage, buttonSound: sound('click') }),
    part(InputBlocker),
    panel(
      '跳过',
      { height: HEIGHT },
      picture('imgSkip', 'kangaroo', { y: 135, width: 210, height: 210 }),
      lblMessage,
      picture('imgPrice', 'key', { x: -52, y: -118, width: 56, height: 56 }),
      label('lblPrice', `-${SKIP_PRICE}`, { x: 32, y: -118 }, { size: 46 }),
      btnOK,
      btnClose,
    ),
  ),
);
