/*
 * Shows the current global multiplier in a popup, with a button that sends the player to the map.
 * The view takes its nodes from dict by name, so the names given in the modal below have to match
 * those used in clickHandlers and onOpen.
 */
import { part } from '#engine';
import { mainPill, white } from '#scenery';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { paragraph } from '../../screens/parts/paragraph';
import { shining } from '../../screens/parts/shining';
import { economy } from '../economy/IdleGameCtrl';
import { isPositive } from '../economy/IdlePurse';
import { line, modal, plate, popup, write } from '../parts/widgets';

/** Explains the global multiplier. */
export class UIGlobalMultTipsView extends View {
  clickHandlers(): ClickEntry[] {
    return [
      [this.dict.btnClose, this.onClose],
      [this.dict.btnGoto, this.onBtnGotoClick],
    ];
  }

  onOpen() {
    const multiplier = economy().getGlobalMult();
    // Falls back to x1 for a multiplier that isn't positive; trim drops spaces around the number,
    // which would part it from the x.
    write(this.dict.lblNow, `x${isPositive(multiplier) ? multiplier.getNumStr().trim() : 1}`);
  }

  private onBtnGotoClick() {
    click();
    this.emit('goto-map');
    this.onClose();
  }
}

export default modal(
  'UIGlobalMultTips',
  part(UIGlobalMultTipsView),
  popup(
    '收益倍率',
    { width: 640, height: 680 },
    shining('imgStar', 'star', { x: -100, y: 145, width: 170 }),
    plate('now', { x: 130, y: 140, width: 200, height: 90 }, white, line('lblNow', '', {}, 56, 170)),
    paragraph(
      'lblHelp',
      '倍率越高，每份订单赚得越多！<br/>在地图上闯关就能提高它。',
      { y: -75, width: 570, height: 190 },
      { size: 36 },
    ),
    mainPill('btnGoto', '去地图', { y: -240, width: 380, height: 110 }, { icon: 'world-map' }),
  ),
);
