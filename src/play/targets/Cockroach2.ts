import { Component, clamp, type Picture, point, random, type Skeleton, type Sprite, tween } from '#engine';
import { GameUtils } from '../../frame/GameUtils';
import type { Range } from '../gestures/follow';

const BODY = 2;
const SPLAT_SCALES = { first: 2.4, second: 2 };
/** The speed of an animation that stands still. */
const FROZEN = 0.0001;
const SHORTEST_RUN = 0.5;
const SHARPEST_TURN = 90;

const anyAngle = () => GameUtils.randomNum(0, 360);

/** A target that roams a rectangle until it is hit and leaves a splat. Its node's third child is its body. */
export class Cockroach2 extends Component {
  dieSpriteFrame!: Picture[];
  dieSprite!: Sprite;
  dieSprite2!: Sprite;
  itemArmature?: Skeleton | null;
  isStartMove = false;
  /** Px a second. */
  speed = 400;
  /** 0 roaming or idle, 1 hit. */
  cockroachState = 0;
  /** The rectangle, in the parent's space. */
  private rangeX: Range = [0, 0];
  private rangeY: Range = [0, 0];
  /** Seconds since the last turn. */
  private time = 0;
  private nextChangeTime = 0;
  private nextChangeAngle = 0;

  private get body() {
    return this.node.child(BODY)!;
  }

  /** Makes the target whole and idle, also one that comes back from a pool after a hit. */
  init() {
    if (this.cockroachState === 1) {
      this.node.zIndex = 0;
      if (this.itemArmature) this.itemArmature.speed = 1;
    }
    this.time = this.cockroachState = 0;
    this.isStartMove = this.dieSprite.node.active = this.dieSprite2.node.active = false;
    this.body.stopTweens();
    this.body.opacity = 255;
  }

  /** Roams a parent whose origin is its lower left corner. */
  updateView() {
    const { width, height } = this.node.parent!;
    this.moveInRectRand([0, width], [0, height]);
  }

  /** Starts to roam from a random point. Without ranges it roams a parent whose origin is its centre. */
  moveInRectRand(rangeX?: Range, rangeY?: Range) {
    const { node } = this;
    const { width, height } = node.parent!;
    this.init();
    this.rangeX = rangeX ?? [-width / 2, width / 2];
    this.rangeY = rangeY ?? [-height / 2, height / 2];
    node.position = { x: GameUtils.randomNum(...this.rangeX), y: GameUtils.randomNum(...this.rangeY) };
    node.angle = anyAngle();
    this.isStartMove = true;
    this.drawTurn();
  }

  hit() {
    if (this.cockroachState !== 0) return;
    this.cockroachState = 1;
    this.isStartMove = false;
    const splat = this.dieSpriteFrame[GameUtils.randomNum(0, this.dieSpriteFrame.length - 1)]!;
    this.dieSprite.picture = this.dieSprite2.picture = splat;
    Object.assign(this.dieSprite.node, { active: true, scale: SPLAT_SCALES.first, angle: anyAngle() });
    Object.assign(this.dieSprite2.node, { scale: SPLAT_SCALES.second, angle: anyAngle() });
    if (this.itemArmature) this.itemArmature.speed = FROZEN;
    this.node.index = 0;
    this.node.zIndex = -1;
    tween(this.body).to(1, { opacity: 0 });
  }

  override update(seconds: number) {
    if (!this.isStartMove || this.cockroachState !== 0) return;
    const { node } = this;
    node.moveBy(point.turned({ x: 0, y: this.speed * seconds }, node.angle));
    this.bounce();
    this.time += seconds;
    if (this.time < this.nextChangeTime) return;
    node.angle += this.nextChangeAngle;
    this.drawTurn();
  }

  /** Handles one edge a frame, the sides first. */
  private bounce() {
    const { node } = this;
    const [x, y] = [clamp(node.x, ...this.rangeX), clamp(node.y, ...this.rangeY)];
    if (x !== node.x) Object.assign(node, { x, angle: 360 - node.angle });
    else if (y !== node.y) Object.assign(node, { y, angle: 180 - node.angle });
  }

  private drawTurn() {
    this.time = 0;
    this.nextChangeTime = SHORTEST_RUN + random();
    this.nextChangeAngle = GameUtils.randomNum(-SHARPEST_TURN, SHARPEST_TURN);
  }
}
