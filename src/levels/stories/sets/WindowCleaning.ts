import { type Color, type Node, needs, point, tween } from '#engine';
import { follow, shake } from '#gestures';
import { setGlow } from '#scenery';
import { vantu_kel_level_storytemp } from '#story';
import { Daub, puffs } from '#wipe';

const CLEAN_SHARE = 0.8;
/** From the squeegee's node to its blade. */
const BLADE = { x: 0, y: 124 };

/** The base of the stories in which the bakery's window is wiped; `shopWindow` makes its nodes. */
export class WindowCleaning extends vantu_kel_level_storytemp {
  daub0 = needs(Daub);
  /** The squeegee. */
  item0!: Node;
  /** Shows where the squeegee lies at first. */
  guide!: Node;
  pane!: Node;

  protected cleanWindow(dust: Color, done: () => void) {
    const { item0, guide, pane, daub0 } = this;
    const home = item0.position;
    const drawing = item0.child('tool')!;
    drawing.position = { x: 0, y: 0 };
    this.touch(item0, {
      start: () => {
        guide.active = false;
        setGlow(item0, false);
      },
      move: touch => follow(item0, touch, { x: [-250, 250], y: [-420, 190], offStage: true }),
    });
    this.touch(pane, { start: () => this.pointOutSqueegee() });
    const clean = () => {
      this.decideWin();
      this.stopListening(item0, pane);
      setGlow(item0, false);
      // the squeegee itself keeps its place
      tween(drawing).to(0.4, point.sub(home, item0.position));
      tween(daub0.displayNode).to(0.3, { opacity: 0 });
      done();
    };
    daub0.sheds = puffs(dust);
    this.wipe(daub0, CLEAN_SHARE, clean, { radius: 32, offset: BLADE });
  }

  /** A bare finger gets nothing off this window. */
  protected pointOutSqueegee() {
    setGlow(this.item0, true);
    shake(this.item0.child('tool')!);
  }
}
