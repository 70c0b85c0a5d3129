import { type Node, type Point, tween } from '#engine';
import { playFinale } from '#finale';
import { type Drag, draggable, placeInWorld, squash } from '#gestures';
import { NO_ANSWER, StandingMarkLevel } from '#level';

const SECONDS_TO_JOIN = 0.5;

/** Loose things stay wherever they are dropped, and two of them belong together. A mere tap on one is wrong. */
export abstract class PairingLevel extends StandingMarkLevel {
  protected override rightStay = 1.5;

  /** Asked at every release, whichever thing was held. */
  protected abstract isPaired(): boolean;
  /** The thing that slides to its partner, where it goes, and the right mark's place in its own space. */
  protected abstract joining(): { thing: Node; to: Point; mark: Point };

  click_event(thing: Node) {
    const markTap = () => held.wasTap && this.onBtn(thing, thing.name);
    const held: Drag = draggable(this, thing, {
      home: false,
      front: false,
      hearsCancel: false,
      start: touch => placeInWorld(thing, touch.point),
      fits: () => this.isPaired(),
      miss: markTap,
      hit: () => {
        markTap();
        this.join();
      },
    });
  }

  onBtn(thing: Node, code: number | string) {
    if (this.only1 && Number(code) !== NO_ANSWER) this.playWrongAction(this.node, thing.toSpaceOf(this.node));
  }

  private join() {
    const { thing, to, mark } = this.joining();
    this.decideWin();
    tween(thing)
      .to(SECONDS_TO_JOIN, to)
      .call(() => {
        squash(thing);
        playFinale(this.node);
      })
      .wait(0.5)
      .call(() => {
        placeInWorld(this.rightNode, thing.toWorld(mark));
        this.playRightAction();
      });
  }
}
