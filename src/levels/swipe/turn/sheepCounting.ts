import {
  audio,
  clamp,
  copy,
  Label,
  type Node,
  NodePool,
  needs,
  type Picture,
  quintOut,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { playFinale } from '#finale';
import { isSwipe, onTap, squash, TouchRotate } from '#gestures';
import { ClassicLevel } from '#level';
import { Friend } from '#puppet';
import { speakUp } from '#scenery';

const GOAL = 100;
/** Steps between these two, in degrees, are clockwise ones. */
const CLOCKWISE = { fastest: -330, slowest: -0.2 };
const YAWN_EVERY = 25;
const TUMBLER = 8;
const SECONDS_PER_SNORE = 0.3;
const MARK_GROWS = 0.3;
/** A sheep is in the air within so many px of the fence, which stands at the top of the wheel. */
const LEAP = { reach: 80, height: 62 };

/** Somebody can't sleep: turn the wheel until a hundred sheep have jumped the fence. */
export class vantu_kel_level_1107 extends ClassicLevel {
  /** The wheel; its children are the sheep. */
  sheepRootNode!: Node;
  amountRootNode!: Node;
  /** The template of a rising number. */
  amountLabel = needs(Label);
  /** The template of a sleep mark. */
  zRootNode!: Node;
  tipLabel = needs(Label);
  /** Its first child shows while the sleeper is awake, its second one afterwards. */
  eyes?: Node;
  sleeper = needs(Friend);
  /** For whoever only pokes the sheep. */
  advice?: Node;
  /** Half-way there, nobody is sure of the number any more. */
  muddle?: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 3.5, front: false };
  protected amount = 0;
  /** Turns a somersault over the fence. */
  private tumbler!: Node;
  /** The wheel's angle at the last count. */
  private oldAngle = 360;
  private fontDir = 0;
  private readonly poolMap = new Map<string, NodePool>();
  /** The pool of the rising numbers. */
  private readonly poolName = 'font';

  override onLoad() {
    this.showEyes('open');
    this.tumbler = this.sheepRootNode.children[TUMBLER]!;
    this.sheepRootNode.get(TouchRotate)!.touchMoveCallBack = (_touch, step) => this.turned(step);
    let before = 0;
    const poked = (touch: Touch) => {
      // a full circle ends where it began, but has counted some
      const isPoke = this.amount === before && !isSwipe(touch, { way: 'any', min: 10 });
      before = this.amount;
      if (isPoke && this.advice) speakUp(this.advice);
    };
    onTap(this, this.sheepRootNode, poked, { on: 'lift', when: () => this.takesMoves() });
  }

  override update() {
    const wheel = this.sheepRootNode;
    for (const sheep of wheel.children) {
      const { x, y } = sheep.toSpaceOf(wheel.parent!);
      sheep.angle = -wheel.angle;
      const way = y > wheel.y ? clamp((x - wheel.x) / LEAP.reach, -1, 1) : 1;
      sheep.child(0)!.y = LEAP.height * (1 - way ** 2);
      if (sheep === this.tumbler) sheep.child(0)!.angle = 180 * (1 - way);
    }
  }

  override onDestroy() {
    console.log('删除');
    this.clear(this.poolName);
  }

  getObj(name: string, template: Node) {
    if (!this.poolMap.has(name)) this.poolMap.set(name, new NodePool());
    return this.poolMap.get(name)!.take() ?? copy(template);
  }

  putObj(name: string, node: Node) {
    this.poolMap.get(name)?.put(node);
  }

  clear(name: string) {
    this.poolMap.get(name)?.clear();
    if (!this.poolMap.delete(name)) console.log('没有');
  }

  protected fallAsleep() {
    this.showEyes('closed');
    this.sleeper.poseHands(null).act('stand').feel('sleep');
    this.every(
      SECONDS_PER_SNORE,
      () => void (this.node.addChild(this.getObj(`${this.poolName}z`, this.zRootNode)).active = true),
    );
    playFinale(this.node);
    this.winOnce();
    const { start, before, after } = this.winTimes;
    this.after(start + before + MARK_GROWS + after, () => {
      this.gameState = 2;
      this.cancel();
    });
  }

  private showEyes(state: 'open' | 'closed') {
    if (!this.eyes) return;
    this.eyes.child(0)!.active = state === 'open';
    this.eyes.child(1)!.active = state === 'closed';
  }

  private turned(step: number | null) {
    if (this.gameState === 2) return;
    const { angle, children } = this.sheepRootNode;
    const isClockwise = step !== null && step >= CLOCKWISE.fastest && step <= CLOCKWISE.slowest;
    const turn = isClockwise ? this.oldAngle - angle : angle - this.oldAngle;
    // a turn of 0 or less, as when the wheel passes its zero, is a free sheep
    if (turn > 0 && turn < 360 / children.length) return;
    this.oldAngle = angle;
    this.count();
  }

  private count() {
    this.amount++;
    this.raiseNumber();
    this.tipLabel.text = `${Math.min(this.amount, GOAL)}/${GOAL}`;
    if (this.gameState !== 0) return;
    audio.effect(sound('countdown-tick'));
    squash(this.tipLabel.node);
    if (this.amount >= GOAL) return this.fallAsleep();
    if (this.amount === GOAL / 2 && this.muddle) speakUp(this.muddle);
    if (this.amount % YAWN_EVERY === 0) this.sleeper.feel('bored').feel('yawn', 1.2).act('yawn');
  }

  private raiseNumber() {
    const number = this.amountRootNode.addChild(this.getObj(this.poolName, this.amountLabel.node));
    Object.assign(number, { active: true, x: 0, y: 0, scale: 0, opacity: 255 });
    number.get(Label)!.text = this.amount;
    tween(number)
      .to(1, { x: this.fontDir ? 50 : -50, y: 120, scale: 2, opacity: 0 }, quintOut)
      .call(() => this.putObj(this.poolName, number));
    this.fontDir = 1 - this.fontDir;
  }
}

/** The same for a scene whose sleeper has a second picture. */
export class vantu_kel_level_14 extends vantu_kel_level_1107 {
  dogSprite = needs(Sprite);
  asleepSpriteFrame!: Picture;

  protected override fallAsleep() {
    this.dogSprite.picture = this.asleepSpriteFrame;
    super.fallAsleep();
  }
}
