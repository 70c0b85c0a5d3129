import { Component, needs } from '#engine';
import type { LevelScript } from './levelScript';
import { vantu_kel_level_base } from './vantu_kel_level-base';

/** A script that holds the level base instead of extending it. Such levels extend this class. */
export class vantu_kel_level_normal extends Component implements LevelScript {
  gameBase = needs(vantu_kel_level_base);

  takesMoves() {
    return this.gameBase.takesMoves();
  }

  get isWon() {
    return this.gameBase.isWon;
  }
}

// ---- fixed names; the game itself never uses them

/** A sample that makes the three usual calls on its base. */
export class vantu_kel_level_normal___001 extends vantu_kel_level_normal {
  override start() {
    this.gameBase.gameRight(1);
    this.gameBase.showWrong();
    this.gameBase.onClickSound();
  }
}
