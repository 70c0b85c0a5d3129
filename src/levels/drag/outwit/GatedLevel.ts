import type { Node } from '#engine';
import { type DragRules, draggable } from '#gestures';
import { StandingMarkLevel } from '#level';

/** Buttons with this code are harmless, unless a level turns the rule around. */
export const SPECIAL_CODE = 2;

/** A level that goes through numbered states, with pieces that slide home when they are dropped to no effect. */
export abstract class GatedLevel extends StandingMarkLevel {
  protected override quakes = false;
  protected override tellsIdle = false;
  protected state = 0;
  /** The state in which the level is solved. */
  protected lastState = 1;

  override takesMoves() {
    return this.state !== this.lastState;
  }

  protected override decideWin() {
    this.state = this.lastState;
    super.decideWin();
  }

  setTouch(node: Node, rules: DragRules = {}) {
    return draggable(this, node, { y: [-410, 350], edge: 'setBack', home: 0.1, hearsCancel: false, ...rules });
  }

  onBtn({ node }: { node: Node }, code: string) {
    if (this.takesMoves() && this.isWrong(Number(code))) this.playWrongAction(this.node, node.position);
  }

  protected isWrong(code: number) {
    return code !== SPECIAL_CODE;
  }

  /** Makes a piece that is wrong wherever it is dropped; its mark rides home with it, and `object` may say why. */
  protected setDecoy(node: Node, object = () => {}) {
    const miss = () => {
      this.playBtnSound();
      this.playWrongAction(node);
      object();
    };
    return this.setTouch(node, { miss });
  }
}
