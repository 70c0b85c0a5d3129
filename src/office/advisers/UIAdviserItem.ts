import { adviserColor, adviserHead } from '../art/figures';
import { ChoiceItem } from '../parts/ChoiceItem';
import { UIAdviserCtrl } from './UIAdviserCtrl';

/** An adviser in the list, with a red dot while the next level can be bought. */
export class UIAdviserItem extends ChoiceItem {
  override isLock = true;

  override onLoadComplete() {
    this.emit('reg-remind', { parent: this.node, checkFunc: () => Number(this.getCanUpgrade()) });
  }

  getCanUpgrade() {
    return UIAdviserCtrl.data.getCanUpgrade(this.index + 1);
  }

  updateItem() {
    const id = this.index + 1;
    const caption = `LV.${UIAdviserCtrl.data.getAdviserLevelByID(id)}`;
    this.show({ caption, picture: adviserHead(id, 96), fill: adviserColor(id) });
  }
}
