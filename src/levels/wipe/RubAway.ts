import { type Node, needs, type Point } from '#engine';
import { draggable } from '#gestures';
import { ClassicLevel } from '#level';
import { Daub, wipe } from '#wipe';
import { rubbingSound } from './pieces';

const SPACING = 50;
/** Seconds from a tool's last stroke to the win sequence. */
export const PAUSE_AFTER_TOOL = 1.5;

/** One layer that is rubbed away with the finger. */
export abstract class RubAway extends ClassicLevel {
  daubCom = needs(Daub);
  /** More than this share must be wiped. */
  protected abstract readonly share: number;
  protected abstract readonly brush: number;

  onLoad() {
    this.daubCom.touchNode = this.node;
  }

  start() {
    const { share, brush } = this;
    wipe(this, this.daubCom, { share, radius: SPACING, brush, progress: rubbingSound(), done: () => this.wiped() });
  }

  protected abstract wiped(): void;

  protected hideLayer() {
    this.daubCom.node.parent!.active = false;
  }
}

/** The layer is wiped where the dragged tool is, not where the finger is. */
export abstract class RubAwayWithTool extends RubAway {
  clipperNode!: Node;
  protected readonly brush = SPACING;
  private putToolAway = () => {};

  override start() {
    super.start();
    const layer = this.daubCom;
    layer.touchSwitch(false);
    let last = this.toolOnLayer();
    const stroke = () => {
      const from = last;
      last = this.toolOnLayer();
      if (layer.getCanDraw(last)) layer.daubLine(from, last);
    };
    const drag = draggable(this, this.clipperNode, { home: false, start: stroke, move: stroke });
    this.putToolAway = () => {
      drag.stop();
      drag.goHome();
    };
  }

  protected wiped() {
    this.putToolAway();
    this.reveal();
    this.after(PAUSE_AFTER_TOOL, () => this.winOnce());
  }

  /** The level's own ending. */
  protected abstract reveal(): void;

  private toolOnLayer(): Point {
    const { x, y } = this.daubCom.node.fromWorld(this.clipperNode.toWorld());
    return { x: Math.floor(x), y: Math.floor(y) };
  }
}
