import {
  bus,
  type Fields,
  type Node,
  type NodeSpec,
  needs,
  node,
  type PartSpec,
  type Place,
  type Point,
  part,
  sound,
  type Touch,
  tween,
} from '#engine';
import { level, levelBase, type Own, sayWhy, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import {
  confettiPuff,
  DrawLine,
  DrawLineBody,
  FAR,
  flareUp,
  lineSheet,
  noDrawZone,
  noPencilSign,
  shakeSigns,
  stopwatch,
} from '#lines';
import { holdGravity, PolygonCollider } from '#physics';
import { speakUp } from '#scenery';

/** Lines and loose things have tag 0, so all that is built in carries `fixture`. */
export const Tag = { loose: 0, hero: 1, target: 2, missile: 3, fixture: 9 } as const;

const GRAVITY = { x: 0, y: -350 };
/** How long the wrong mark stays. */
const FOR_GOOD = Number.POSITIVE_INFINITY;
const RESTART_DELAY = 2;

/** The signs shake when a stroke runs into a ban area. */
class RefusingPen extends DrawLineBody {
  /** What somebody says to that. */
  protest?: Node;

  override onTouchStart(touch: Touch) {
    super.onTouchStart(touch);
    if (this.isHeldBack) this.refuse();
  }

  override onTouchMove(touch: Touch) {
    const { isHeldBack } = this;
    super.onTouchMove(touch);
    if (this.isHeldBack && !isHeldBack) this.refuse();
  }

  private refuse() {
    if (this.protest && !this.protest.active) speakUp(this.protest);
    flareUp(...this.banAreaNodes);
    shakeSigns(...this.banAreaNodes.flatMap(area => area.children.filter(({ name }) => name === 'sign')));
  }
}

/** A level whose lines fall. It holds its base and its line game, and fills that game's hooks in `start`. */
export class FallingLines extends vantu_kel_level_normal {
  drawLine = needs(DrawLine);
  private releaseGravity = () => {};

  override onLoad() {
    this.releaseGravity = holdGravity(GRAVITY);
  }

  override onDestroy() {
    this.releaseGravity();
  }

  protected win() {
    this.drawLine.isGame = false;
    for (const area of this.drawLine.polyNodes ?? []) tween(area).to(0.3, { opacity: 0 });
    this.gameBase.gameRight(1);
  }

  /** The mark stays until the player restarts. `why` is for those who have drawn a line. */
  protected lose(at: Node | null = null, markIndex?: number, why?: string) {
    this.drawLine.isGame = false;
    this.gameBase.showWrong(at, FOR_GOOD, true, markIndex);
    const reason = this.drawLine.drawBody.advice ?? why;
    if (reason) sayWhy(this.gameBase.wrongNode, reason);
    this.after(0.3, () => bus.emit('level-lost'));
  }

  protected loseAndRestart(why?: string) {
    this.drawLine.isGame = false;
    this.gameBase.showWrong(null, FOR_GOOD, true);
    const reason = this.drawLine.drawBody.advice ?? why;
    if (reason) sayWhy(this.gameBase.wrongNode, reason);
    this.drawLine.restartGame(RESTART_DELAY);
  }
}

interface Setup {
  game?: Partial<Fields<DrawLine>>;
  pen?: Partial<Fields<RefusingPen>>;
  watchAt?: Place;
}

/** Like `level`, for `FallingLines`: the base, the line game, the sheet and the stopwatch come by themselves. */
export function fallingLevel<L extends FallingLines>(
  script: new () => L,
  title: string,
  { game, pen, watchAt = { x: 305 }, ...own }: Omit<Own<NoInfer<L>>, 'gameBase' | 'drawLine'> & Setup,
  ...things: (NodeSpec | PartSpec)[]
) {
  const { sheet, fields } = lineSheet();
  const { watch, lblTime } = stopwatch(watchAt);
  const gameBase = levelBase(vantu_kel_level_template, {});
  const drawBody = part(RefusingPen, { ...fields, bodyType: 'dynamic', friction: 0.8, ...pen });
  const usual = { lineBreakObjs: [], dynamicObjs: [], bombEff: confettiPuff, bombSound: sound('bang') };
  const drawLine = part(DrawLine, { ...usual, drawBody, lblTime, ...game });
  const all = { ...own, gameBase, drawLine } as unknown as Own<L>;
  return level(script, title, all, gameBase, drawBody, drawLine, ...things, sheet, watch);
}

/** An unmarked area for `polyNodes`. Over solid ground it keeps a falling line from being wedged into it. */
export const banArea = (points: Point[]) => node('ban area', {}, part(PolygonCollider, { points }));

/** All from one height down to another. */
const band = (top: number, bottom: number): Point[] => [
  { x: -FAR.x, y: top },
  { x: FAR.x, y: top },
  { x: FAR.x, y: bottom },
  { x: -FAR.x, y: bottom },
];

/** All below a height, as an area for `polyNodes`. */
export const allBelow = (y: number) => banArea(band(y, FAR.y));

const signs = (y: number) => [-325, 325].map(x => noPencilSign({ x, y }));

/** The same, marked. It stands behind all that must be seen. */
export const noLinesBelow = (y: number, signsAt = y - 44) => noDrawZone('ban area', band(y, FAR.y), ...signs(signsAt));

export const noLinesAbove = (y: number, signsAt = y + 44) => noDrawZone('ban area', band(-FAR.y, y), ...signs(signsAt));
