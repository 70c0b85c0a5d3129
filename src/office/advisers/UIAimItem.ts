/*
 * Draws one milestone row, taking the adviser and the milestone list from the data of UIAimCtrl
 * and picking its own milestone by index.
 */
import { node, pic, picture } from '#engine';
import { white } from '#scenery';
import { adviserHead } from '../art/figures';
import { ChoiceItem } from '../parts/ChoiceItem';
import { GOLD, sized } from '../parts/widgets';
import { AimType } from '../rows';
import { UIAimCtrl } from './UIAimCtrl';

const REACHED = '#C9EDA0';

/** A milestone in the list; it is green once it is reached. */
export class UIAimItem extends ChoiceItem {
  updateItem() {
    const { data } = UIAimCtrl;
    const id = data.getAdviserID();
    const { TargetUm, AddType } = data.getCurConfigList()[this.index]!;
    const icon = AddType === AimType.Speed ? pic('stopwatch') : GOLD;
    const gain = picture('_gain', icon, sized(62, { x: 46, y: -18 }));
    const head = node('_head', { x: -18 }, adviserHead(id, 104));
    // With 3 milestones reached, the rows with index 0 to 2 are green and index 3 is white, as the
    // index counts from 0.
    this.show({
      caption: `LV.${TargetUm}`,
      picture: node(`${icon.name} for ${id}`, {}, head, gain),
      fill: this.index < data.getCurrAimIndex() ? REACHED : white,
    });
  }
}
