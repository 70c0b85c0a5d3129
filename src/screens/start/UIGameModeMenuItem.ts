/*
 * Draws one entry of the mode menu, an icon above a caption on a pressable button. The menu sets
 * the script's index and then calls updateItem, which looks up the mode and fills in both.
 */
import { Label, needs, Prefab, part, picture, Sprite } from '#engine';
import { Manager } from '../../frame/Manager';
import { ScrollItem } from '../../frame/view/MVCS';
import { pressable } from '../../play/scenery/buttons';
import { paragraph } from '../../play/scenery/paragraph';
import { iconOfMode } from '../modes/modePictures';
import { modeInMenu } from './modeInMenu';

/** A mode in the menu of the title. */
export class UIGameModeMenuItem extends ScrollItem {
  iconGameMode = needs(Sprite);
  lblGameModeName = needs(Label);

  /**
   * Works from index alone, so the caller must set that first and keep it below modesInMenu().
   */
  updateItem() {
    const { GameModeID, Desc } = modeInMenu(this.index);
    this.lblGameModeName.text = Desc;
    Manager.Res.setSprite(iconOfMode(GameModeID), this.iconGameMode);
  }
}

const iconGameMode = picture('iconGameMode', 'puzzle-piece', { y: 28, width: 100, height: 100 });
const lblGameModeName = paragraph('lblGameModeName', '', { y: -60, width: 168, height: 76 }, { size: 32 });

/**
 * Icon and caption are given twice: as fields, so that the script can fill them, and as children,
 * so that they are drawn.
 */
export const menuItem = new Prefab(
  pressable(
    'item',
    { width: 186, height: 206 },
    { radius: 40 },
    part(UIGameModeMenuItem, { iconGameMode, lblGameModeName }),
    iconGameMode,
    lblGameModeName,
  ),
);
