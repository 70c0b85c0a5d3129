import { audio, box, bus, type Node, needs, Skeleton, sound } from '#engine';
import { listenToOne, onTap, throb } from '#gestures';
import { ClassicLevel, type WrongForm } from '#level';

const TOP_SPEED = 400;
const SECONDS_TO_TOP_SPEED = 3;
const CRASHED = 2;
/** The marks stand a little ahead of the player. */
const MARK_Y = -170;

export const [LEFT, RIGHT] = [-1, 1];

/** A road that scrolls down ever faster, two steering buttons, and a restart after a crash. */
export abstract class RoadLevel extends ClassicLevel {
  /** The player, and what comes towards the player. */
  carNode!: Node;
  otherCarNode!: Node[];
  /** Its two children are the tiles of the road. */
  mapNode!: Node;
  leftBtnNode!: Node;
  rightBtnNode!: Node;
  handNode!: Node;
  praiseArmature = needs(Skeleton);
  bgNode!: Node;
  protected override winTimes = { start: 2.2, before: 0.2, after: 1, front: false };
  protected override wrongForm: WrongForm = { form: 'restarting', hold: Number.POSITIVE_INFINITY };
  /** In px/s. */
  protected speed = 0;
  /** The side that was last steered to; 0 before that. */
  protected currentDir = 0;

  /** The buttons go on working after a crash. */
  override takesMoves() {
    return this.gameState !== 1;
  }

  override onLoad() {
    this.button(this.bgNode);
    for (const [button, side] of [
      [this.leftBtnNode, LEFT],
      [this.rightBtnNode, RIGHT],
    ] as const) {
      this.button(button, () => this.steer(side));
      listenToOne(this, button, { lift: this.hideHand });
    }
    this.after(0.3, () => {
      this.handNode.active = true;
      throb(this.handNode, 0.8, 0.2);
    });
  }

  protected button(node: Node, pressed = () => {}) {
    const press = () => {
      this.onBtnSound();
      pressed();
    };
    onTap(this, node, press, { oneFinger: true });
  }

  protected steer(side: number) {
    this.currentDir = side;
  }

  protected hideHand() {
    this.handNode.stopTweens();
    this.handNode.active = false;
  }

  protected speedUp(seconds: number) {
    if (this.gameState === 0)
      this.speed = Math.min(TOP_SPEED, this.speed + (TOP_SPEED / SECONDS_TO_TOP_SPEED) * seconds);
  }

  protected scroll(seconds: number) {
    const tiles = this.mapNode.children;
    for (const tile of tiles) tile.y -= this.speed * seconds;
    for (const [i, tile] of tiles.entries()) {
      if (tile.y > -tile.height) continue;
      tile.y = tile.height;
      tiles[1 - i]!.y = 0;
    }
  }

  /** Moves the player to the steered side, unless the step would pass `bound`. */
  protected driftTo(bound: number, seconds: number) {
    const x = this.carNode.x + this.currentDir * this.speed * seconds;
    if (this.currentDir * (bound - x) >= 0) this.carNode.x = x;
  }

  /** The player's own box counts, without the limbs and signs that stick out of it. */
  protected touches(other: Node) {
    return box.overlap(this.carNode.plainBox(), other.worldBox());
  }

  protected crash() {
    this.speed = 0;
    this.gameState = CRASHED;
    audio.effect(sound('bonk'));
    this.gameError({ x: this.carNode.x, y: MARK_Y });
    this.after(0.5, () => bus.emit('onRestartBtn'));
  }

  protected arrive() {
    this.speed = 0;
    this.hideHand();
    Object.assign(this.praiseArmature.node, { x: this.carNode.x, active: true });
    this.winOnce();
  }
}
