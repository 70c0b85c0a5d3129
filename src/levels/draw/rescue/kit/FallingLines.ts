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
} from '#engine';
import { level, levelBase, type Own, sayWhy, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { confettiPuff, DrawLine, DrawLineBody, FAR, lineSheet, noPencilSign, shakeSigns, stopwatch } from '#lines';
import { holdGravity, PolygonCollider } from '#physics';
import { coral, paint, painting, speakUp } from '#scenery';

/** Lines and loose things have tag 0, so all that is built in carries `fixture`. */
export const Tag = { loose: 0, hero: 1, target: 2, missile: 3, fixture: 9 } as const;

const GRAVITY = { x: 0, y: -350 };
/** The hold of a wrong mark that stays. */
export const STAYS = 999;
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
    shakeSigns(...this.banAreaNodes.flatMap(area => area.children.filter(({ name }) => name === 'sign')));
  }
}

/** A level whose lines fall. It holds its base and its line game, and fills that game's hooks in `start`. */
export class FallingLines extends vantu_kel_level_normal {
  drawLine = needs(DrawLine);
  private releaseGravity = () => {};

  onLoad() {
    this.releaseGravity = holdGravity(GRAVITY);
  }

  onDestroy() {
    this.releaseGravity();
  }

  protected win() {
    this.drawLine.isGame = false;
    this.gameBase.gameRight(1);
  }

  /** The mark stays until the player restarts. `why` is for those who have drawn a line. */
  protected lose(at: Node | null = null, markIndex?: number, why?: string) {
    this.drawLine.isGame = false;
    this.gameBase.showWrong(at, STAYS, true, markIndex);
    const reason = this.drawLine.drawBody.advice ?? why;
    if (reason) sayWhy(this.gameBase.wrongNode, reason);
    this.after(0.3, () => bus.emit('level-lost'));
  }

  protected loseAndRestart(why?: string) {
    this.drawLine.isGame = false;
    this.gameBase.showWrong(null, STAYS, true);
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
export const banArea = (points: Point[], ...inside: NodeSpec[]) =>
  node('ban area', {}, part(PolygonCollider, { points }), ...inside);

/** All below a height, as an area for `polyNodes`. */
export const allBelow = (y: number, ...inside: NodeSpec[]) =>
  banArea([{ x: -FAR.x, y }, { x: FAR.x, y }, FAR, { x: -FAR.x, y: FAR.y }], ...inside);

/** A dashed line, and two signs on the side where nothing can be drawn. */
const limit = (y: number, signs: number) => [
  painting(
    'limit',
    { y },
    paint.row(27, 44, x => paint.line(coral, 7, x - 12, 0, x + 12, 0)),
  ),
  ...[-325, 325].map(x => noPencilSign({ x, y: signs })),
];

/** The same, marked. */
export const noLinesBelow = (y: number) => allBelow(y, ...limit(y, y - 44));

export const noLinesAbove = (y: number) =>
  banArea(
    [
      { x: -FAR.x, y },
      { x: FAR.x, y },
      { x: FAR.x, y: -FAR.y },
      { x: -FAR.x, y: -FAR.y },
    ],
    ...limit(y, y + 44),
  );
