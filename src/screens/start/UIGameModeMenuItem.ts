import { Label, Prefab, part, picture } from '#engine';
import { Manager } from '../../frame/Manager';
import { ScrollItem } from '../../frame/view/MVCS';
import { pressable } from '../../play/scenery/buttons';
import { iconOfMode } from '../modes/modePictures';
import { paragraph } from '../parts/paragraph';
import { modeInMenu } from './modeInMenu';

/** A mode in the menu of the title. */
export class UIGameModeMenuItem extends ScrollItem {
  updateItem() {
    const { GameModeID, Desc } = modeInMenu(this.index);
    this.dict.lblGameModeName!.get(Label)!.text = Desc;
    Manager.Res.setSprite(iconOfMode(GameModeID), this.dict.iconGameMode);
  }
}

export const menuItem = new Prefab(
  pressable(
    'item',
    { width: 186, height: 206 },
    { radius: 40 },
    part(UIGameModeMenuItem),
    picture('iconGameMode', 'puzzle-piece', { y: 28, width: 100, height: 100 }),
    paragraph('lblGameModeName', '', { y: -60, width: 168, height: 76 }, { size: 32 }),
  ),
);
