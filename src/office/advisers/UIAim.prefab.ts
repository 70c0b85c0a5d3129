/*
 * Lists the milestones of one adviser and writes the gain of the selected one below the list.
 * `onOpen` fills the list and selects a row, and each selection comes back through
 * `onChooseItemCallBack` to redraw the line.
 */
import { Label, type Node, needs, part } from '#engine';
import { white } from '#scenery';
import { formatStr } from '../../data/texts';
import { SelectView } from '../../frame/list/SelectView';
import { BigNum } from '../../frame/number/BigNum';
import type { ClickEntry } from '../../frame/view/MVCS';
import { choiceItem } from '../parts/ChoiceItem';
import { cornerClose, line, modal, plate, popup, scrollList } from '../parts/widgets';
import { AimType } from '../rows';
import { UIAimCtrl } from './UIAimCtrl';
import { UIAimItem } from './UIAimItem';

/** The milestones of one adviser. */
export class UIAimView extends SelectView {
  btnClose!: Node;
  lblText2 = needs(Label);

  private readonly data = UIAimCtrl.data;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnClose, this.onClose]];
  }

  override onClose() {
    // Stops the scrolling that `onOpen` may have started before the panel goes away.
    this.scrollView.stopAutoScroll();
    return super.onClose(false);
  }

  override onOpen() {
    // The row just before the current index: 3 gives row 2, and 0 stays at row 0 instead of
    // becoming -1.
    const latest = Math.max(0, this.data.getCurrAimIndex() - 1);
    this.scrollView.numItems = this.data.getCurConfigList().length;
    this.chooseItem(latest, true);
    this.scrollView.scrollToIndex(latest + 1);
    this.data.countOpening('Page_milestone');
  }

  override onItemRender(_index: number, item: Node) {
    item.get(UIAimItem)!.updateItem();
  }

  override onChooseItemCallBack() {
    this.updateView();
  }

  updateView() {
    // Needs a valid selection, so the list must hold at least one milestone.
    const { AddType, Add } = this.data.getCurConfigList()[this.curSelIndex]!;
    const effect = AddType === AimType.Speed ? '咨询速度x%s' : '收益x%s';
    this.lblText2.text = formatStr(effect, new BigNum(Add).getNumStr());
  }
}

const SIZE = { width: 640, height: 780 };
/**
 * This and the two parts below are constants because the same objects go both into the popup and
 * to the view's fields.
 */
const btnClose = cornerClose(SIZE);
const scrollView = scrollList('ScrollView', { y: 55, width: 584, height: 520 }, choiceItem(UIAimItem, 176, 180), 16);
const lblText2 = line('lblText2', '', {}, 46, 500);

export default modal(
  'UIAim',
  part(UIAimView, { btnClose, scrollView, lblText2 }),
  popup('里程碑', SIZE, btnClose, scrollView, plate('effect', { y: -292, width: 560, height: 110 }, white, lblText2)),
);
