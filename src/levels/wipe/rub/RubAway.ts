import { type Node, needs, type Point, type Touch, tween } from '#engine';
import { draggable, trackFinger } from '#gestures';
import { ClassicLevel } from '#level';
import { Friend } from '#puppet';
import { Daub, wipe } from '#wipe';
import { isOn, rubbingSound } from './pieces';

const SPACING = 50;
/** Seconds from a tool's last stroke to the win sequence. */
export const PAUSE_AFTER_TOOL = 1.5;

/** One layer that is rubbed away with the finger. */
export abstract class RubAway extends ClassicLevel {
  daubCom = needs(Daub);
  /** The spacing of the layer's check points. */
  radius = SPACING;
  /** More than this share must be wiped. */
  protected abstract readonly share: number;
  protected abstract readonly brush: number;

  override onLoad() {
    this.daubCom.touchNode = this.node;
  }

  override start() {
    const { share, radius, brush } = this;
    const done = () => {
      this.decideWin();
      this.wiped();
    };
    wipe(this, this.daubCom, { share, radius, brush, progress: rubbingSound(), done });
    const figures = this.node.getAll(Friend);
    const start = (touch: Touch) => {
      if (isOn(touch, this.daubCom.node)) return;
      const figure = figures.findLast(({ node }) => node.isLive && isOn(touch, node));
      if (figure) this.poked(figure);
    };
    trackFinger(this, this.node, {}, { start });
  }

  protected poked(figure: Friend) {
    figure.feel('surprise', 0.8);
  }

  /** The last scene, which ends in `gameRight`. */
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
    const { daubCom: layer, clipperNode: tool } = this;
    layer.touchSwitch(false);
    let last = this.toolOnLayer();
    const stroke = () => {
      const from = last;
      last = this.toolOnLayer();
      if (layer.getCanDraw(last)) layer.daubLine(from, last);
    };
    const drag = draggable(this, tool, { home: false, start: stroke, move: stroke });
    // a bare finger wipes nothing, so the tool calls attention to itself
    const start = (touch: Touch) => {
      if (isOn(touch, tool) || !isOn(touch, layer.node)) return;
      tween(tool).repeat(2, beat => beat.to(0.15, { scale: 1.25 }).to(0.15, { scale: 1 }));
    };
    const nudge = trackFinger(this, this.node, { oneFinger: true }, { start });
    this.putToolAway = () => {
      nudge.stop();
      drag.stop();
      drag.goHome();
    };
  }

  protected wiped() {
    this.putToolAway();
    this.reveal();
    this.after(PAUSE_AFTER_TOOL, () => this.gameRight());
  }

  /** The level's own ending. */
  protected abstract reveal(): void;

  private toolOnLayer(): Point {
    const { x, y } = this.daubCom.node.fromWorld(this.clipperNode.toWorld());
    return { x: Math.floor(x), y: Math.floor(y) };
  }
}
