/*
 * Builds a help popup from two fan figures, a present and a short text, which says that fans move
 * into the company and that a tap on an empty place welcomes a new one. Closing is its one action.
 */
import { type Node, part, picture } from '#engine';
import { beckoning } from '#scenery';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { paragraph } from '../../play/scenery/paragraph';
import { fanFigure } from '../art/figures';
import { cornerClose, modal, popup, sized } from '../parts/widgets';

/** Explains the row of fans. */
export class UIRoleInfoView extends View {
  btnClose!: Node;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnClose, this.onClose]];
  }
}

/**
 * Given to both the popup and `cornerClose`, so the button follows the corner if the size changes.
 */
const SIZE = { width: 640, height: 620 };
const btnClose = cornerClose(SIZE);

export default modal(
  'UIRoleInfo',
  part(UIRoleInfoView, { btnClose }),
  popup(
    '粉丝小秘密',
    SIZE,
    btnClose,
    fanFigure(1, { x: -170, y: -10, scale: 0.66 }),
    picture('_present', 'wrapped-gift', sized(130, { y: 55 }), beckoning()),
    fanFigure(7, { x: 170, y: -10, scale: 0.66 }),
    paragraph(
      'lblHelp',
      '粉丝会住进公司，为你加油！<br/>点一下空位，迎接新粉丝。',
      { y: -155, width: 570, height: 220 },
      { size: 36 },
    ),
  ),
);
