/*
 * Four windows appear one after another, and each has to be dragged to the place where its quarter
 * of a painting belongs. The quarter hangs inside its window behind a mask but keeps still in the
 * scene, so the window shows just the part it lies over. onLoad wires the windows with checks of
 * their own; a hit goes to finishStep, which puts the finished quarter in place and brings on the
 * next window. After the fourth, unveil fades in the moving painting and sends the closing event.
 */
import { appears, artwork, greyPicture, hops, livingPicture, standingFrame, stillPicture, travels } from '#artwork';
import {
  audio,
  burst,
  bus,
  Mask,
  type Node,
  needs,
  node,
  type Point,
  part,
  picture,
  Shape,
  shape,
  sound,
  tween,
} from '#engine';
import { dragWindow, squash } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import { coral, leaf, paint, painting, papered, square, sun, swaying, white } from '#scenery';
import { nudge, nudgeArrow } from '#silhouette';
import { drag, type Exceptions } from '#solving';

/** On each axis. */
const TOLERANCE = 15;
const END_HOLD = 1.5;

/** Four windows, one after another, each show a quarter of the painting in colour where they lie over it. */
export class vantu_kel_level_30 extends ClassicLevel {
  maskNode!: Node[];
  /** The quarter inside each window; it stays still while the window moves. */
  thingNode!: Node[];
  thingReplaceNode!: Node[];
  endNode!: Node;
  arrow!: Node;
  king = needs(Friend);
  protected override winTimes = { start: 0.2, before: 0.2, after: 0, front: false, open: true };

  onLoad() {
    for (const [step, window] of this.maskNode.entries()) {
      const thing = this.thingNode[step]!;
      // Compares the two centres in world coordinates and takes the larger of both distances. It
      // is rounded first, so 15.4 px still fits and 15.6 does not.
      const fits = () => {
        const [at, home] = [window.toWorld(), thing.toWorld()];
        return Math.round(Math.max(Math.abs(at.x - home.x), Math.abs(at.y - home.y))) <= TOLERANCE;
      };
      // Runs during a drag: the arrow of an earlier miss goes away and the border tells whether
      // letting go here would fit.
      const move = () => {
        this.arrow.active = false;
        window.child('border')!.get(Shape)!.line = fits() ? leaf : coral;
      };
      // The arrow leads from the window to its quarter, which marks the goal.
      const miss = () => nudge(this.arrow, window, thing.toWorld());
      dragWindow(this, window, thing, { oneFinger: true, fits, move, miss, hit: () => this.finishStep(step) });
    }
  }

  /**
   * Hides the window together with the quarter inside it and shows a separate copy at the exact
   * place, so a window let go up to 15 px off leaves no visible error.
   */
  private finishStep(step: number) {
    const quarter = this.thingReplaceNode[step]!;
    this.maskNode[step]!.active = false;
    this.arrow.active = false;
    quarter.active = true;
    squash(quarter, 0.05);
    audio.effect(sound('pile-done'));
    burst(this.node, 'stars', quarter.position);
    this.king.feel('love', 1).act('nod');
    // Undefined after the last window, which leads to the unveiling.
    const next = this.maskNode[step + 1];
    if (next) tween(Object.assign(next, { active: true, opacity: 100 })).to(0.2, { opacity: 255 });
    else this.winOnce(() => this.unveil());
  }

  /**
   * The living picture fades in over the four finished quarters. The event follows 0.2 + 0.7 + 1.5
   * = 2.4 s after the start.
   */
  private unveil() {
    tween(this.endNode)
      .show()
      .wait(0.2)
      .to(0.7, { opacity: 255 })
      .wait(END_HOLD)
      .call(() => bus.emit('game_success2'));
  }
}

const SIDE = 520;
const QUARTER = SIDE / 2;
const CENTRE = { x: 0, y: 130 };
const castle = artwork(
  'castle with flags',
  SIDE,
  SIDE,
  picture('castle', 'flagged-castle'),
  picture('dragon', 'dragon', square(195, 185, 115), hops(16, { seconds: 0.6, delay: 0.8 })),
  picture('swan', 'swan', square(190, -215, 80), travels(-70, 0, 1.6, 0.8)),
  picture('queen', headPicture(animals.rabbit, 'happy'), square(0, 28, 62), appears(0.8)),
  picture('pony', 'unicorn', square(-195, -165, 100), swaying(6, 0.8)),
  ...[-190, -95].map((x, i) => picture('sparkles', 'sparkles', square(x, 190 + 20 * i, 70), appears(1 + 0.2 * i))),
);
/**
 * The quarters all use this one still picture, so they join without a seam.
 */
const painted = stillPicture(castle);
/**
 * Clockwise from the top left. The windows, quarters and finished parts are built from this list
 * and share its index, so its order is also the order of play.
 */
const corners: Point[] = [
  { x: -1, y: 1 },
  { x: 1, y: 1 },
  { x: 1, y: -1 },
  { x: -1, y: -1 },
];
/**
 * For the top left corner this gives x = 0 - 130 = -130 and y = 130 + 130 = 260.
 */
const homeOf = ({ x, y }: Point) => ({ x: CENTRE.x + (x * QUARTER) / 2, y: CENTRE.y + (y * QUARTER) / 2 });
/**
 * The whole painting is shifted against the corner and masked to a quarter: for the top left it
 * sits at 130, -130, which brings that corner into the square.
 */
const quarter = (name: string, corner: Point, { x, y }: Point, active = true) =>
  node(
    name,
    { ...square(x, y, QUARTER), active },
    part(Mask),
    picture('painting', painted, square((-corner.x * QUARTER) / 2, (-corner.y * QUARTER) / 2, SIDE)),
  );
/** From its place to where a window starts. */
const offsetOf = (corner: Point) => ({ x: corner.x * 95, y: -90 });
/**
 * The shift is the reverse of the window's, so both cancel. The first window starts at -225, 170
 * and its quarter sits at 95, 90 inside it, which is -130, 260 in the scene, its home.
 */
const thingNode = corners.map((corner, i) =>
  quarter(`part ${i}`, corner, { x: -offsetOf(corner).x, y: -offsetOf(corner).y }),
);
/**
 * Only the first window is active at the start. The border stands outside the masked view, so it
 * is not cut off.
 */
const maskNode = corners.map((corner, i) =>
  node(
    `window ${i}`,
    { ...square(homeOf(corner).x + offsetOf(corner).x, homeOf(corner).y + offsetOf(corner).y, QUARTER), active: !i },
    shape('pane', square(0, 0, QUARTER), { fill: '#FFFFFF66' }),
    node('view', square(0, 0, QUARTER), part(Mask), thingNode[i]!),
    shape('border', square(0, 0, QUARTER + 14), { line: coral, lineWidth: 12, radius: 10 }),
  ),
);
const thingReplaceNode = corners.map((corner, i) => quarter(`finished ${i}`, corner, homeOf(corner), false));
const endNode = livingPicture(castle, { ...CENTRE, opacity: 0 });
/**
 * Thirteen dashes at steps of 40 px span 480 px between the outer centres, a little less than the
 * painting. A second copy turned by 90 degrees completes the cross.
 */
const dashes = paint.row(13, 40, x => paint.line(white, 7, x - 10, 0, x + 10, 0));
const foldLines = painting('fold lines', CENTRE, [dashes, paint.at(0, 0, dashes, 1, 90)]);
const arrow = nudgeArrow();
const king = friend(
  'king',
  { animal: 'lion', wears: 'royal', feels: 'think', reacts: true },
  { x: -230, y: -490, size: 290 },
);
const painter = friend(
  'painter',
  { animal: 'squirrel', wears: 'apron', hat: 'beret', holds: 'artist-palette', looks: 'left', reacts: true },
  { x: 230, y: -490, size: 270 },
);

/**
 * The windows come after the finished quarters and the two friends, so they are drawn over them
 * while being dragged.
 */
export default level(
  vantu_kel_level_30,
  '完成画作。',
  { maskNode, thingNode, thingReplaceNode, endNode, arrow, king },
  papered({ variant: 0, tone: 'rose', horizon: -130 }),
  standingFrame(CENTRE, castle, sun),
  picture('sketch', greyPicture(castle), square(CENTRE.x, CENTRE.y, SIDE)),
  foldLines,
  ...thingReplaceNode,
  endNode,
  king,
  painter,
  ...maskNode,
  arrow,
  rightMark({ y: -330 }),
);

/**
 * Centring a window on its home is an exact fit, as the quarter inside lies there from the start.
 */
export const solve = corners.map((corner, i) => drag(`window ${i}`, { to: [homeOf(corner).x, homeOf(corner).y] }));
export const exceptions: Exceptions = {
  needsSteadyHand: 'A window must lie within 15 px; its border turns green there.',
};
