import { officeColor, officePicture } from '../art/pictures';
import { ChoiceItem } from '../parts/ChoiceItem';
import { UIOfficeCtrl } from './UIOfficeCtrl';

/** An office in the list, with the adviser level that it allows. It is locked until it is owned. */
export class UIOfficeItem extends ChoiceItem {
  updateItem() {
    const { data } = UIOfficeCtrl;
    const id = this.index + 1;
    const caption = `LV.${data.getOfficeConfigByID(id).LevelMax}`;
    this.isLock = data.getOfficeLevelByID(id) <= 0;
    this.show({ caption, picture: officePicture(id, 110), fill: officeColor(id) });
  }
}
