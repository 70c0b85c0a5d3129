// ---- fixed names; the game itself never uses them

import { needs } from '#engine';
import { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import { DropPaintGame } from './DropPaintGame';

/** A sample of a dropper level with five regions, built straight on the level base. */
export class vantu_kel_level_droppaint_template extends vantu_kel_level_base {
  dropPaintGame = needs(DropPaintGame);

  override start() {
    const game = this.dropPaintGame;
    game.init([3, 0, 1, 4, 2], ['#CDC6BA', '#E4B68A', '#393531', '#CE8A5D', '#8AD7E3']);
    game.onPaintWrong = touch => this.showWrong(touch);
    game.onPaintWin = () => this.gameRight(1);
  }
}
