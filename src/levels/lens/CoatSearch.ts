import { audio, type Node, pop, type Touch, tween } from '#engine';
import { listen } from '#gestures';
import { LensLevel } from './LensLevel';

/** How a thing lies in its box: its place, its size and its angle. */
interface BoxIcon {
  x: number;
  y: number;
  z: number;
  w: number;
}

/** Somebody carries three things under a coat. Each one found flies into the next box. */
export abstract class CoatSearch extends LensLevel {
  weapon1!: Node;
  weapon2!: Node;
  weapon3!: Node;
  /** In the order in which they are filled; each has a tick named "right". */
  boxNodes!: Node[];
  /** One for each thing. */
  boxIcons!: BoxIcon[];
  /** Minds being touched. */
  roleNode: Node | null = null;
  /** How many boxes have been given away. */
  protected boxIndex = 0;
  /** The things that have been taken, by their numbers. */
  protected getWeaponFlagInfo = new Map<number, 1>();

  onLoad() {
    if (this.roleNode) listen(this, this.roleNode, { start: touch => this.onRoleTouchStart(touch) });
  }

  protected get weapons() {
    return [this.weapon1, this.weapon2, this.weapon3];
  }

  onRoleTouchStart(touch: Touch) {
    this.gameError(this.node.fromWorld(touch.point));
  }

  addWeaponToBox(weapon: Node, index: number) {
    if (this.winFlag || this.getWeaponFlagInfo.has(index)) return;
    this.getWeaponFlagInfo.set(index, 1);
    const box = this.boxNodes[this.boxIndex++]!;
    const { x, y, z, w } = this.boxIcons[index]!;
    // the lens would cut it off on its way
    weapon.moveTo(this.node, { stay: true });
    tween(weapon)
      .to(0.3, { ...box.toSpaceOf(this.node), scale: z, angle: w })
      .call(() => {
        box.add(weapon);
        weapon.position = { x, y };
      });
    this.tickOff(box, this.boxIndex === this.boxNodes.length);
  }

  private tickOff(box: Node, isLast: boolean) {
    const tick = box.child('right')!;
    const { scale } = tick;
    tick.active = true;
    tick.scale = 0;
    tween(tick)
      .wait(0.3)
      .call(() => {
        audio.effect(this.rightSound);
        if (!isLast) return;
        console.log('## win');
        this.winFlag = true;
        this.gameRight();
      })
      .to(0.3, { scale }, pop);
  }
}
