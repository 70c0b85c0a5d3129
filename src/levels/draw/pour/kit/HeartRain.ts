import {
  audio,
  type Node,
  needs,
  node,
  type Picture,
  Prefab,
  ProgressBar,
  part,
  picture,
  random,
  sound,
  tween,
} from '#engine';
import { DrawLineLevel, LoveBall } from '#lines';
import { Body, CircleCollider, type Collider, type Contact } from '#physics';
import { Downpour } from './Downpour';

/** Seconds between two looks for hearts that have left the window. */
const SWEEP = 2;
/** Every so many hearts in the container make a sound. */
const HEARTS_PER_PLOP = 4;

/** Hearts rain down, and the level is won when enough of them touch the sensor on its root at once. */
export abstract class HeartRain extends DrawLineLevel {
  loveBall!: Prefab;
  startPosNode!: Node;
  loveBallLayer!: Node;
  meter = needs(ProgressBar);
  ballNum = 0;
  protected hearts!: Downpour;
  protected abstract readonly heartsToWin: number;

  protected abstract initLoveBallGenerate(): void;
  protected abstract celebrate(): void;

  override start() {
    this.hearts = new Downpour(this.loveBall, this.loveBallLayer);
    this.every(SWEEP, () => this.checkBorder());
    this.initLoveBallGenerate();
  }

  override update(seconds: number) {
    super.update(seconds);
    this.hearts.brake();
  }

  override onDestroy() {
    super.onDestroy();
    this.hearts?.destroy();
  }

  checkBorder() {
    this.hearts.takeBackFallen();
  }

  getOneLoveBall(x: number) {
    const heart = this.hearts.add({ x, y: this.startPosNode.y });
    heart.get(LoveBall)!.setScale(0.5 + 0.3 * random());
    tween(heart).set({ opacity: 0 }).to(0.25, { opacity: 255 });
  }

  /** Lets some hearts fall within the next second, each up to `spread` px beside `x`. */
  protected scatter(count: number, x: number, spread: number) {
    for (let i = 0; i < count; i++) this.after(random(), () => this.getOneLoveBall(x + spread * (2 * random() - 1)));
  }

  onBeginContact(_contact: Contact, _own: Collider, other: Collider) {
    this.count(other, true);
    if (!this.isGame || this.ballNum < this.heartsToWin) return;
    this.gameRight();
    this.celebrate();
  }

  onEndContact(_contact: Contact, _own: Collider, other: Collider) {
    this.count(other, false);
  }

  private count(other: Collider, isInside: boolean) {
    const heart = other.node.get(LoveBall);
    if (!heart || heart.isActive === isInside) return;
    heart.isActive = isInside;
    this.ballNum += isInside ? 1 : -1;
    if (!this.isGame) return;
    const share = this.ballNum / this.heartsToWin;
    this.meter.progress = share;
    if (isInside && share > 0.5 && this.ballNum % HEARTS_PER_PLOP === 0) audio.effect(sound('water-plop'));
  }
}

/** For `loveBall`; `size` is the width of its collider at scale 1. */
export function heartPrefab(icon: Picture, size: number) {
  const sprite = picture('picture', icon, { width: size * 1.25, height: size * 1.25 });
  return new Prefab(
    node('heart', { width: size, height: size }, part(Body), part(CircleCollider), part(LoveBall, { sprite }), sprite),
  );
}
