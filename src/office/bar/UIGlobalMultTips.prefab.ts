/*
 * Builds the popup about the global multiplier and fills in the current value when it opens. Its
 * nodes are handed to the view as fields, so the view needs no lookup by name. The map button just
 * announces 'goto-map' and closes the popup; the change of screen is left to whoever listens.
 */
import { Label, type Node, needs, part, pic } from '#engine';
import { mainPill, white } from '#scenery';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { paragraph } from '../../play/scenery/paragraph';
import { click } from '../../screens/parts/click';
import { shining } from '../../screens/parts/shining';
import { economy } from '../economy/IdleGameCtrl';
import { isPositive } from '../economy/IdlePurse';
import { cornerClose, line, modal, plate, popup } from '../parts/widgets';

/** Explains the global multiplier. */
export class UIGlobalMultTipsView extends View {
  btnClose!: Node;
  btnGoto!: Node;
  lblNow = needs(Label);

  override clickHandlers(): ClickEntry[] {
    return [
      [this.btnClose, this.onClose],
      [this.btnGoto, this.onBtnGotoClick],
    ];
  }

  override onOpen() {
    const multiplier = economy().getGlobalMult();
    // A multiplier that isn't positive reads x1, so the popup doesn't claim that orders pay
    // nothing.
    this.lblNow.text = `x${isPositive(multiplier) ? multiplier.getNumStr().trim() : 1}`;
  }

  private onBtnGotoClick() {
    click();
    this.emit('goto-map');
    this.onClose();
  }
}

const SIZE = { width: 640, height: 680 };
/**
 * Kept as a constant because the same node goes both into the view's fields and into the popup's
 * content.
 */
const btnClose = cornerClose(SIZE);
const btnGoto = mainPill('btnGoto', '去地图', { y: -240, width: 380, height: 110 }, { icon: pic('world-map') });
const lblNow = line('lblNow', '', {}, 56, 170);

export default modal(
  'UIGlobalMultTips',
  part(UIGlobalMultTipsView, { btnClose, btnGoto, lblNow }),
  popup(
    '收益倍率',
    SIZE,
    btnClose,
    shining('imgStar', pic('star'), { x: -100, y: 145, width: 170 }),
    plate('now', { x: 130, y: 140, width: 200, height: 90 }, white, lblNow),
    paragraph(
      'lblHelp',
      '倍率越高，每份订单赚得越多！<br/>在地图上闯关就能提高它。',
      { y: -75, width: 570, height: 190 },
      { size: 36 },
    ),
    btnGoto,
  ),
);
