import { Component, needs } from '#engine';
import { vantu_kel_level_base } from './vantu_kel_level-base';

/** A script that holds the level base instead of extending it. Such levels extend this class. */
export class vantu_kel_level_normal extends Component {
  gameBase = needs(vantu_kel_level_base);

  /** Gestures pause while this is false. */
  takesMoves() {
    return this.gameBase.isGame;
  }
}

/** A sample that makes the three usual calls on its base. */
export class vantu_kel_level_normal___001 extends vantu_kel_level_normal {
  start() {
    this.gameBase.gameRight(1);
    this.gameBase.showWrong();
    this.gameBase.onClickSound();
  }
}
