import { Component, type Sprite, tween } from '../../engine';

/** A ring that draws itself around what has been found. */
export class CircleEff extends Component {
  /** Cut around its centre. */
  sprite!: Sprite;

  showEffect() {
    this.sprite.share = 0;
    tween(this.sprite).to(0.2, { share: 1 });
  }
}
