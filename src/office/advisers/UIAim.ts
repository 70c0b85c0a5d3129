/*
 * Shows an adviser's milestones as rows with head, kind of gain and required level, and explains
 * the selected one in a line below. The view stores nothing itself: adviser, milestones and
 * progress are read anew through the getters, so rows drawn later show the state of that moment.
 */
import { type Node, node, part, picture } from '#engine';
import { white } from '#scenery';
import { formatStr } from '../../data/texts';
import { SelectView } from '../../frame/list/SelectView';
import { BigNum } from '../../frame/number/BigNum';
import type { ClickEntry } from '../../frame/view/MVCS';
import { adviserHead } from '../art/figures';
import { economy } from '../economy/IdleGameCtrl';
import { ChoiceItem, choiceItem } from '../parts/ChoiceItem';
import { GOLD, line, modal, plate, popup, scrollList, sized, write } from '../parts/widgets';
import { AimType } from '../rows';
import { UIAimCtrl } from './UIAimCtrl';

const REACHED = '#C9EDA0';

/** The milestones of one adviser; those that are reached are green. */
export class UIAimView extends SelectView {
  private get adviserID() {
    return UIAimCtrl.data.getAdviserID();
  }
  private get milestones() {
    // Rows and milestones share their index, so the order of this list is the order on the screen.
    return economy().getAimConfigList(this.adviserID);
  }
  private get reached() {
    // Used as a count: with 3, rows 0 to 2 are green and row 3 is the next to be earned.
    return economy().getCurrAimIndex(this.adviserID);
  }

  clickHandlers(): ClickEntry[] {
    return [[this.dict.btnClose, this.onClose]];
  }

  onClose() {
    // An automatic scroll from `onOpen` may still be running when the player closes the panel.
    this.scrollView.stopAutoScroll();
    return super.onClose(false);
  }

  onOpen() {
    // Selects the last milestone reached, or the first row while there is none: 3 gives row 2, 0
    // gives row 0.
    const latest = Math.max(0, this.reached - 1);
    this.scrollView.numItems = this.milestones.length;
    this.chooseItem(latest, true);
    // Aims one row further, so that the milestone to come is brought into view too.
    this.scrollView.scrollToIndex(latest + 1);
    UIAimCtrl.data.countOpening('Page_milestone');
  }

  onItemRender(index: number, item: Node) {
    const { TargetUm, AddType } = this.milestones[index]!;
    // Only speed has its own icon; whatever other type there is counts as income, here and in the
    // line below the list.
    const icon = AddType === AimType.Speed ? 'stopwatch' : GOLD;
    const gain = picture('_gain', icon, sized(62, { x: 46, y: -18 }));
    const head = node('_head', { x: -18 }, adviserHead(this.adviserID, 104));
    item.get(ChoiceItem)!.updateItem({
      caption: `LV.${TargetUm}`,
      picture: node(`${icon} for ${this.adviserID}`, {}, head, gain),
      fill: index < this.reached ? REACHED : white,
    });
  }

  onChooseItemCallBack(index: number) {
    const { AddType, Add } = this.milestones[index]!;
    const effect = AddType === AimType.Speed ? '咨询速度x%s' : '收益x%s';
    write(this.dict.lblText2, formatStr(effect, new BigNum(Add).getNumStr()));
  }
}

export default modal(
  'UIAim',
  part(UIAimView),
  popup(
    '里程碑',
    { width: 640, height: 780 },
    scrollList('ScrollView', { y: 55, width: 584, height: 520 }, choiceItem(176, 180), 16),
    plate('effect', { y: -292, width: 560, height: 110 }, white, line('lblText2', '', {}, 46, 500)),
  ),
);
