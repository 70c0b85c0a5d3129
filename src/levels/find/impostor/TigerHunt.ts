import { type Node, type Point, type Touch, tween } from '#engine';
import { StandingMarkLevel } from '#level';
import { coral, paint, painting, white } from '#scenery';

/** One of the scene's buttons is the tiger. It gets a red ring, and a second later the right mark. */
export abstract class TigerHunt extends StandingMarkLevel {
  redCircleNode!: Node;
  protected override rightStay = 2;
  protected abstract readonly answer: number;
  /** The wrong codes whose mark is playing. */
  private readonly btnState = new Set<number>();

  onBtn(touch: Touch, data: string) {
    const code = Number(data);
    if (!this.only1 || this.btnState.has(code)) return;
    if (code === this.answer) return this.showRedCircle();
    this.btnState.add(code);
    this.wrongNode.position = this.wrongPlace(touch);
    this.playWrongAction();
    this.accused(touch.node);
  }

  /** Shows the one wrong mark where it stands. */
  override playWrongAction() {
    if (this.only1) this.showWrong().call(() => this.init());
  }

  override init() {
    this.btnState.clear();
  }

  showRedCircle() {
    this.decideWin();
    this.playBtnSound();
    this.notifyGameSuccess1();
    tween(this.redCircleNode)
      .show()
      .to(0.1, { opacity: 255 })
      .wait(1)
      .call(() => this.playRightAction());
    this.found();
  }

  protected abstract wrongPlace(touch: Touch): Point;
  /** The reaction of a cat that was taken for the tiger. */
  protected abstract accused(cat: Node): void;
  protected abstract found(): void;
}

export function redCircle(at: Point, radiusX: number, radiusY = radiusX) {
  const ring = paint.arc(0, 0, radiusX, radiusY, 0, 360);
  const art = [paint.curve(white, 18, ring), paint.curve(paint.darker(coral), 10, ring)];
  return painting('red circle', { ...at, active: false, opacity: 0 }, art);
}
