/*
 * Shows a mode's title, colour and picture from its config row. Without a row or a title child the
 * old look stays, although `gameMode` has already changed.
 */
import { type Color, Component, Label, needs, Sprite } from '#engine';
import { GameData } from '../../data/GameData';
import { Manager } from '../../frame/Manager';
import { pictureOfMode } from './modePictures';

/** The title colours, by mode number. */
const colors: Color[] = ['#F17C09', '#124ed4', '#cb2ba0', '#e0512a', '#ed093a', '#124ed4'];

/** A mode's picture, and its title on the child "lblGameModeTitle". */
export class GameModeDisplay extends Component {
  img = needs(Sprite);
  gameMode = 0;

  setGameMode(mode: number) {
    console.log('gameMode', mode);
    this.gameMode = mode;
    const title = this.node.child('lblGameModeTitle');
    const row = GameData.instance.modeCfgByGameID.get(mode);
    if (!row || !title) return;
    title.get(Label)!.text = row.Desc;
    // A mode without a colour of its own takes the first one.
    title.color = colors[mode] ?? colors[0]!;
    Manager.Res.setSprite(pictureOfMode(row.GameModeID), this.img);
  }
}
