import { audio, needsAll, type Point, type Prefab, point, type Sound } from '#engine';
import { type Body, Collider, type Contact } from '#physics';
import { DrawLineLevel } from './DrawLineLevel';
import { Man } from './elements/relays';
import { playEffectAt } from './playEffectAt';

/** The collider tag of the characters to protect. */
const PROTECTED = 1;

/** A rescue under a gravity of its own: every character is out at its first contact with anything. */
export class PhysicsDrawGame extends DrawLineLevel {
  contactSound?: Sound;
  mans = needsAll(Man);
  /** Plays where a character is out. */
  bombAnim?: Prefab;
  /** In metres per second squared. */
  gravity: Point = { x: 0, y: -10 };

  protected lastGravity: Point = { x: 0, y: 0 };
  /** How many characters of each collider tag are left. */
  protected manTagNum = new Map<number, number>();

  override onEnable() {
    super.onEnable();
    this.lastGravity = this.phyMgr.gravity;
    this.phyMgr.gravity = point.times(this.gravity, this.phyMgr.pixelsPerMetre);
  }

  override start() {
    for (const man of this.mans) {
      man.onBeginContactCallBack = (...notice) => this.onManBeginContact(...notice);
      const { tag } = man.node.get(Collider)!;
      this.manTagNum.set(tag, (this.manTagNum.get(tag) ?? 0) + 1);
    }
  }

  override onDisable() {
    this.phyMgr.gravity = this.lastGravity;
  }

  onManBeginContact(_contact: Contact, { node, tag }: Collider, _other: Collider) {
    const man = node.get(Man);
    if (!this.isGame || !man || man.isDeath) return;
    man.isDeath = true;
    const left = Math.max(0, (this.manTagNum.get(tag) ?? 0) - 1);
    this.manTagNum.set(tag, left);
    if (!left) this.onManTagNumZero(tag);
    if (tag === PROTECTED) this.gameWrong();
    node.active = false;
    audio.effect(this.contactSound);
    const effect = playEffectAt(this.bombAnim, this.node, node);
    if (effect) effect.angle = node.angle;
  }

  /** Every character of this tag is out. */
  onManTagNumZero(_tag: number) {}

  /** Waits a frame: when the last attacker bursts on the one to protect, both are out in one step, and that is a loss. */
  override gameRight() {
    this.after(0, () => super.gameRight());
  }

  // ---- fixed names; the game itself never uses them

  enemys?: Body[];
}
