import { type Node, needs, type Point, point, type Schedule, Skeleton, type Touch, tween } from '#engine';
import { BagDrag, playHearts } from '#level';
import { setGlow } from '#scenery';

/** A speed at which an animation seems paused but can still be sped up. */
const PAUSED = 1e-5;
const OPENER = 0;
const PICKER = 1;
/** The room for a finger on the slider and on its way up, while the guide hand pulls. */
const GRIP = { width: 170, height: 300, anchorY: 0.4 };
/** How far down the slider is when the zip counts as begun. */
const BEGUN = 90;

/**
 * Someone with a zip on the belly: pull it down with the opener, take out what is inside with the picker, push the
 * slider up again. In the list follow the things inside, the slider, and the zone of the belly that it runs along.
 */
export abstract class Unzipping extends BagDrag {
  bodyAnim = needs(Skeleton);
  tummyAnim = needs(Skeleton);
  heartBox!: Node;
  heart!: Node;
  /** The guide hand for closing the zip. */
  hand!: Node;
  /** The hand that shows that a half-open zip goes further down. */
  pullOn!: Node;
  /** The guide arrows along the part of the zip that is still closed. */
  line!: Node;
  protected override reach = { low: -450, high: 450 };
  /** True while a scripted move runs; touches are ignored then. */
  protected isRuning = false;
  /** One flag for each step: zip opened, the level's own steps, zip closed. */
  protected finshArr = [0, 0, 0];
  /** The index of "zip closed" in `finshArr`. */
  protected readonly closed: number = 2;
  protected abstract readonly rightPlace: Point;
  /** True once the tools have changed; until then a second finger can't move the picker. */
  protected hasPicker = false;
  private pause: Schedule | null = null;
  /** Where the guide hand's finger sets out. The slider's pull rises with it. */
  private handStart = 0;

  override onLoad() {
    super.onLoad();
    for (const hint of this.line.children) {
      tween(hint).forever(round => round.by(1, { y: -110 }).call(() => hint.moveBy({ x: 0, y: 110 })));
    }
  }

  override lateUpdate() {
    const [opener, picker] = this.bagArray as [Node, Node];
    const { slider } = this;
    const isIdle = !this.isMoving && !this.isRuning;
    this.pullOn.active = isIdle && this.isOpenBy(BEGUN);
    this.pullOn.position = opener.position;
    setGlow(picker, isIdle && this.hasPicker && !this.finshArr[1]);
    slider.child(0)!.y = isIdle && this.hand.active ? this.hand.child(1)!.y - this.handStart : 0;
  }

  protected solved() {
    this.bodyAnim.play('4');
    playHearts(this, this.heartBox, this.heart);
    this.after(2, () => this.playRightAction(this.node, this.rightPlace));
  }

  /** Called after each move of the picker, with the indices of the things under its tip. */
  protected abstract pick(touched: number[], delta: Point): void;

  /** The opener goes to its rest and the picker comes. */
  protected abstract changeTools(): void;

  protected override get ignoresTouches() {
    return this.isEnd || this.isRuning;
  }

  protected get inside() {
    return this.bagArray.slice(2, -2);
  }

  protected get slider() {
    return this.bagArray.at(-2)!;
  }

  private get opener() {
    return this.bagArray[OPENER]!;
  }

  /** Where the opener hangs with its hook on the slider. */
  private get onSlider() {
    return point.sub(this.slider.position, this.opener.child(0)!.position);
  }

  /** True when the zip is open by more than that, but not yet to its end. */
  private isOpenBy(length: number) {
    const { slider, target: zone } = this;
    return slider.y < zone.y + zone.height / 2 - length && !this.finshArr[0];
  }

  protected override canMove(index: number) {
    if (index === OPENER) return !this.finshArr[0];
    if (index === PICKER) return this.hasPicker;
    return this.bagArray[index] === this.slider && this.finshArr.slice(0, this.closed).every(Boolean);
  }

  protected override pressed(index: number) {
    this.bodyAnim.play('2');
    if (index !== OPENER || !this.isOpenBy(0)) return;
    // it may still be on its way there
    this.opener.stopTweens();
    this.opener.position = this.onSlider;
  }

  protected override moved(index: number, touch: Touch) {
    if (index > PICKER) return this.close(touch.delta.y);
    const tool = this.bagArray[index]!;
    const before = this.touchedBy(tool);
    const delta = this.carry(index, touch);
    const touched = this.touchedBy(tool);
    if (index === PICKER) return this.pick(touched, delta);
    // the move that a quick finger ends the zip with also leads out of its zone
    const zone = this.bagArray.length - 1;
    if (before.includes(zone) || touched.includes(zone)) this.open(delta.y);
  }

  protected released(index: number) {
    const [isOpen, isPicked, isThird] = this.finshArr;
    if (index <= PICKER) this.tummyAnim.speed = PAUSED;
    this.clickMusic();
    this.bodyAnim.play(!isOpen || !isPicked ? '1' : isThird ? '4' : '3');
    // where a finger has strayed from the zip, pulling on would do nothing
    if (index === OPENER && this.isOpenBy(0)) tween(this.opener).to(0.2, this.onSlider);
    if (index !== OPENER || !isOpen || isPicked) return;
    this.changeTools();
    this.hasPicker = true;
    // the tool at work never lies under the other one
    this.raise(PICKER);
  }

  /** Called when everything is out: after a moment the slider can be pushed up. */
  protected startClosing() {
    if (this.isEnd) return;
    this.isRuning = true;
    if (this.pause) this.cancel(this.pause);
    this.tummyAnim.speed = 1;
    this.tummyAnim.play('3', 1);
    this.after(1, () => {
      this.isRuning = false;
      this.bodyAnim.play('3');
      this.tummyAnim.speed = PAUSED;
      this.tummyAnim.play('5', 1);
      this.showHand();
    });
  }

  protected showHand() {
    this.hand.active = true;
    Object.assign(this.slider, GRIP);
    const [ring, finger] = this.hand.children as [Node, Node];
    this.handStart = finger.y;
    const back = { x: 0, y: -100 };
    tween(finger).forever(round =>
      round
        .by(1, { y: 100 })
        .wait(0.3)
        .call(() => finger.moveBy(back)),
    );
    tween(ring).forever(round =>
      round
        .together(
          rise => rise.by(1, { y: 100 }),
          shrink => shrink.to(1, { scale: 0.2 }),
        )
        .wait(0.3)
        .set({ scale: 1 })
        .call(() => ring.moveBy(back)),
    );
  }

  /** The slider follows the finger down. */
  private open(dy: number) {
    if (dy >= 0 || this.finshArr[0]) return;
    const { slider, target: zone, line } = this;
    const end = zone.y - zone.height / 2;
    slider.y = Math.max(end, slider.y + dy);
    line.height = Math.max(0, line.height + dy);
    for (const thing of this.inside) if (thing.y >= slider.y) thing.active = true;
    this.stir(-0.8 * dy, 0);
    if (slider.y > end) return;
    this.finshArr[0] = 1;
    line.active = false;
    this.tummyAnim.speed = 1;
    this.tummyAnim.play('2');
    this.opened();
  }

  protected opened() {}

  private close(dy: number) {
    if (dy <= 0) return;
    const { slider, target: zone } = this;
    const end = zone.y + zone.height / 2;
    slider.y = this.hand.y = Math.min(end, slider.y + dy);
    this.stir(0.4 * dy, this.closed);
    if (slider.y < end) return;
    this.finshArr[this.closed] = 1;
    this.tummyAnim.speed = 1;
    this.tummyAnim.node.active = this.hand.active = false;
    this.isFinsh = true;
    this.onBtn({ node: slider }, 0);
  }

  /** The belly moves as fast as the finger, and rests soon after it. */
  private stir(speed: number, step: number) {
    this.tummyAnim.speed = speed;
    if (this.pause) this.cancel(this.pause);
    this.pause = this.after(0.1, () => {
      if (!this.finshArr[step]) this.tummyAnim.speed = PAUSED;
    });
  }

  /** The indices of the things under a tool's tip, which is its first child. */
  private touchedBy(tool: Node) {
    const tip = tool.child(0)!;
    const size = { width: tip.width * tool.scaleX, height: tip.height * tool.scaleY };
    const at = tip.toSpaceOf(this.node);
    return this.bagArray.map((_, i) => i).filter(i => i > PICKER && this.meets(i, at, size, 1 / 2));
  }
}
