import { type Artwork, greyPicture, livingPicture, stillPicture } from '#artwork';
import {
  audio,
  burst,
  Mask,
  type Node,
  type NodeSpec,
  needs,
  node,
  type Point,
  part,
  picture,
  point,
  Shape,
  type Size,
  shape,
  sound,
  tween,
} from '#engine';
import { dragWindow, squash } from '#gestures';
import { ClassicLevel, closeWithPicture } from '#level';
import { Friend } from '#puppet';
import { coral, leaf, paint, speakUp, white } from '#scenery';
import { latch, nudge, nudgeArrow } from '#silhouette';
import { drag, type Exceptions } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';

/** On each axis. */
const TOLERANCE = 15;
const END_HOLD = 1.5;

/** Windows, one after another, each show a part of a painting in colour where they lie over it. */
export abstract class WindowPainting extends ClassicLevel {
  maskNode!: Node[];
  /** The part inside each window; it stays still while the window moves. */
  thingNode!: Node[];
  thingReplaceNode!: Node[];
  endNode!: Node;
  arrow!: Node;
  /** Who sits for the painting, or has ordered it. */
  patron = needs(Friend);
  /** What the patron says at the start and after a miss. */
  order?: Node;
  /** What the patron says to each part but the last. */
  wishes?: Node[];
  protected hearsCancel = true;
  protected override winTimes = { start: 0.2, before: 0.2, after: 0, front: false, open: true };

  override onLoad() {
    const { hearsCancel } = this;
    for (const [step, window] of this.maskNode.entries()) {
      const thing = this.thingNode[step]!;
      const fits = () => {
        const [at, home] = [window.toWorld(), thing.toWorld()];
        return Math.round(Math.max(Math.abs(at.x - home.x), Math.abs(at.y - home.y))) <= TOLERANCE;
      };
      const feel = latch();
      const move = () => {
        this.arrow.active = false;
        window.child('border')!.get(Shape)!.line = feel(fits()) ? leaf : coral;
      };
      const miss = () => {
        nudge(this.arrow, window, thing.toWorld());
        this.patron.refuse('think');
        if (this.order) speakUp(this.order);
      };
      dragWindow(this, window, thing, {
        oneFinger: true,
        hearsCancel,
        fits,
        move,
        miss,
        hit: () => this.finishStep(step),
      });
    }
  }

  override start() {
    if (this.order) speakUp(this.order);
  }

  private finishStep(step: number) {
    const finished = this.thingReplaceNode[step]!;
    LogUtils.log('矫正一下');
    this.maskNode[step]!.active = false;
    this.arrow.active = false;
    finished.active = true;
    squash(finished, 0.05);
    audio.effect(sound('pile-done'));
    burst(this.node, 'stars', finished.position);
    this.patron.feel('love', 1).act('nod');
    const wish = this.wishes?.[step];
    if (wish) speakUp(wish);
    const next = this.maskNode[step + 1];
    if (next) tween(Object.assign(next, { active: true, opacity: 100 })).to(0.2, { opacity: 255 });
    else this.winOnce(() => closeWithPicture(this.endNode, END_HOLD));
  }
}

/** A dashed line through the origin, for the borders between the parts. */
export const dashes = (count: number) => paint.row(count, 40, x => paint.line(white, 7, x - 10, 0, x + 10, 0));

interface Step {
  /** The part's middle, from the middle of the painting. */
  at: Point;
  /** From the part to where its window starts. */
  offset: Point;
}

/** Cuts a painting into parts of one size. `canvas` goes behind the figures, `windows` before them. */
export function windowsOver(art: Artwork, centre: Point, size: Size, steps: Step[], foldLines: NodeSpec) {
  const painted = stillPicture(art);
  const slice = (name: string, { at }: Step, place: Point, active = true) =>
    node(name, { ...place, ...size, active }, part(Mask), picture('painting', painted, { x: -at.x, y: -at.y }));
  const homeOf = ({ at }: Step) => point.add(centre, at);
  const border = { width: size.width + 14, height: size.height + 14 };
  const thingNode = steps.map((step, i) => slice(`part ${i}`, step, { x: -step.offset.x, y: -step.offset.y }));
  const maskNode = steps.map((step, i) =>
    node(
      `window ${i}`,
      { ...point.add(homeOf(step), step.offset), ...size, active: !i },
      shape('pane', size, { fill: '#FFFFFF66' }),
      node('view', size, part(Mask), thingNode[i]!),
      shape('border', border, { line: coral, lineWidth: 12, radius: 10 }),
    ),
  );
  const thingReplaceNode = steps.map((step, i) => slice(`finished ${i}`, step, homeOf(step), false));
  const endNode = livingPicture(art, { ...centre, opacity: 0 });
  const arrow = nudgeArrow();
  return {
    fields: { maskNode, thingNode, thingReplaceNode, endNode, arrow },
    canvas: [picture('sketch', greyPicture(art), centre), foldLines, ...thingReplaceNode, endNode],
    windows: [...maskNode, arrow],
    solve: steps.map((step, i) => drag(`window ${i}`, { to: [homeOf(step).x, homeOf(step).y] })),
  };
}

export const steadyHand: Exceptions = {
  needsSteadyHand: 'A window must lie within 15 px; its border turns green there.',
};
