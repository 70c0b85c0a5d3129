import { type Node, type Point, type Touch, tween } from '#engine';
import { sayWhy } from '#level';
import { DrawPhysicsLineGame, GROUND_TAG, LINE_TAG, pinUp, placeForMark, pointsOn } from '#lines';
import { Body, type Collider, type Contact } from '#physics';
import { hush, speakUp } from '#scenery';

export const Tag = { hero: 1, harmless: GROUND_TAG, hazard: 3, goal: 4, bubble: 5 } as const;

/** Seconds from the deciding moment to the right mark. */
const WIN_DELAY = 0.5;
/** Whoever begins with a line below this length should know that more can be drawn. */
const STUB = 90;
const CROSS = { width: 130, height: 130 };

/** The hero loses at a hazard and wins at a goal; a line that touches a soap bubble bursts it and loses. */
export abstract class LineRule extends DrawPhysicsLineGame {
  hero!: Node;
  /** Words that ask for more after a mere tap, where there is time for it. */
  plea?: Node;
  protected abstract readonly onTime: 'win' | 'lose';

  protected get heroBody() {
    return this.hero.get(Body)!;
  }

  /** The scene's answer to a win. */
  protected abstract celebrate(): void;
  /** The hero has touched a hazard; this also plays when a burst bubble has lost the level before. */
  protected mishap() {}

  override onLoad() {
    super.onLoad();
    // the pins lie on the lines
    this.lineBodyLayer.index = Number.POSITIVE_INFINITY;
  }

  protected override genLineBody(points: readonly Point[]) {
    const line = super.genLineBody(points);
    if (this.bodyType === 'static') pinUp(line, points);
    return line;
  }

  override onDrawStartCallBack(touch: Touch) {
    super.onDrawStartCallBack(touch);
    if (this.plea) hush(this.plea);
  }

  override onDrawEndCallBack(touch: Touch) {
    super.onDrawEndCallBack(touch);
    if (this.isGame && this.plea && this.hasOnlyStubs(STUB)) speakUp(this.plea);
  }

  /** Puts the cross of a loss where it and its words hide the least of what was drawn. */
  protected placeCross(...places: Point[]) {
    this.wrongNode.position = placeForMark(places, CROSS, this.advice!, pointsOn(this.strokes));
  }

  override onBreakObjBeginContact(_contact: Contact, own: Collider, other: Collider) {
    if (own.tag === Tag.bubble && other.tag === LINE_TAG) this.burstBubble(own.node);
    if (own.tag !== Tag.hero) return;
    if (other.tag === Tag.goal) this.win();
    if (other.tag !== Tag.hazard || !other.enabled) return;
    other.enabled = false;
    this.mishap();
    this.lose();
  }

  override onTimeEnd() {
    this.onTime === 'win' ? this.win() : this.lose();
  }

  protected win() {
    if (!this.isGame) return;
    // a hero who is still on the way must not meet the hazard under the right mark
    if (this.onTime === 'win') this.stopHero();
    this.gameRight(WIN_DELAY);
    this.celebrate();
  }

  protected stopHero() {
    this.heroBody.enabled = false;
  }

  private lose(at?: Point) {
    if (!this.isGame) return;
    if (at) this.wrongNode.position = at;
    this.showWrong();
  }

  private burstBubble(bubble: Node) {
    if (!this.isGame) return;
    this.playBombEff(bubble);
    this.playBombSound();

    tween(bubble).to(0.12, { scale: 1.4, opacity: 0 }).hide();
    this.lose(bubble.position);
    sayWhy(this.wrongNode, '泡泡一碰就破。');
  }
}
