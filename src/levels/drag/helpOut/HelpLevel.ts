import { type Node, node, type Touch, tween } from '#engine';
import { type DragRules, draggable, listenToOne } from '#gestures';
import { levelBase, type Reason, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { WINDOW } from '#scenery';

const SECONDS_TO_SNAP = 0.2;

/** A little scene in which somebody needs a hand. Its decoys and its background give the wrong mark. */
export class HelpLevel extends vantu_kel_level_normal {
  bgNode?: Node[];

  override start() {
    for (const area of this.bgNode ?? []) listenToOne(this, area, { start: touch => this.wrongTapAt(touch) });
  }

  wrongTapAt(touch: Touch) {
    if (!this.takesMoves()) return;
    this.gameBase.showWrong(touch);
    this.protest();
  }

  /** The scene's answer to a wrong move, where no puppet gives one. */
  protected protest() {}

  /** A drag that clicks when the thing is picked up. */
  protected pickUp(thing: Node, rules: DragRules) {
    return draggable(this, thing, { start: () => this.gameBase.onClickSound(), ...rules });
  }

  /** Things that are wrong wherever they are let go, and slide home. */
  protected decoyItems(things: readonly Node[], rules: DragRules = {}) {
    for (const thing of things) draggable(this, thing, { miss: touch => this.wrongTapAt(touch), ...rules });
  }

  /** A thing that slides into its place when it is let go there, and is wrong anywhere else. Every release clicks. */
  protected bringTo(thing: Node, place: Node, arrived: () => void, { why, ...rules }: DragRules & Reason = {}) {
    draggable(this, thing, {
      ...rules,
      target: place,
      hit: () => {
        this.gameBase.onClickSound();
        tween(thing).to(SECONDS_TO_SNAP, place.position).call(arrived);
      },
      miss: () => {
        this.gameBase.onClickSound();
        this.gameBase.showWrong(thing, { why });
      },
    });
  }
}

export const gameBase = levelBase(vantu_kel_level_template, {});

/** Takes the touches that nothing else wants. List it right after the backdrop. */
export const background = node('background', WINDOW);
