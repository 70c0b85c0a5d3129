import { Component, type Node, type Sound, type Touch } from '#engine';
import { listenToOne } from '../gestures/listening';
import { boxesMeet, distanceBetween, placeInWorld } from '../gestures/space';
import { type LevelScript, tellWin } from './levelScript';
import { popWrong, SLOW_WIN, showRight } from './marks';
import type { Reason } from './reason';

/** A small base that stands on the root beside a level's script. */
export class BaseLevel extends Component implements LevelScript {
  rightNode!: Node;
  rightSound?: Sound;
  errorNode!: Node;
  errorSound?: Sound;
  clickSound?: Sound;
  bgNode?: Node | null;
  /** 0 playing, 1 ended. */
  gameState = 0;
  isWon = false;

  override onLoad() {
    if (this.bgNode) listenToOne(this, this.bgNode, { start: touch => this.touchStart(touch) });
  }

  takesMoves() {
    return this.gameState === 0 && !this.isWon;
  }

  touchStart(touch: Touch) {
    placeInWorld(this.errorNode, touch.point);
    this.gameError();
  }

  /** Decides the level as won; `gameRight` follows, at once or after a last scene. */
  decideWin() {
    this.gameState = 1;
    tellWin(this);
  }

  gameRight() {
    showRight(this, this.rightNode, this.rightSound, SLOW_WIN);
  }

  gameError(reason?: Reason) {
    if (this.gameState !== 1) popWrong(this.errorNode, this.errorSound, reason);
  }

  getInstance(a: Node, b: Node) {
    return distanceBetween(a, b);
  }

  // ---- fixed names; the game itself never calls them

  isIntersects(a: Node, b: Node) {
    return boxesMeet(a, b);
  }
}
