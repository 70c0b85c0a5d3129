import { backOut, burst, type Node, type Touch, tween } from '#engine';
import { playFinale } from '#finale';
import { listen } from '#gestures';
import { tickOff } from '#level';
import type { Mood } from '#puppet';
import { hush, speakUp } from '#scenery';
import { LensLevel } from './LensLevel';

/** How a thing lies in its box: position, scale (z) and angle (w). */
interface BoxIcon {
  x: number;
  y: number;
  z: number;
  w: number;
}

const FLIGHT_SECONDS = 0.3;
/** The width of the emptied coat, as a share of the stuffed one. */
const EMPTIED = 0.76;
const HANDS_UP = 170;
/** The line that answers a bare finger. */
const TICKLISH = 4;

/** A suspect carries three things under a coat. Each one found flies into the next box. */
export abstract class CoatSearch extends LensLevel {
  weapon1!: Node;
  weapon2!: Node;
  weapon3!: Node;
  /** In the order in which they are filled; each has a tick named "right". */
  boxNodes!: Node[];
  /** One for each thing. */
  boxIcons!: BoxIcon[];
  /** When set, tapping this figure counts as a wrong move. */
  roleNode: Node | null = null;
  figure!: Node;
  /** What the suspect says at first, about each thing that is found, and about being touched. */
  lines!: Node[];
  /** The excuses come in their order, whatever is found first. */
  inTurn = false;
  /** How the bystander takes each thing. */
  stirs!: Mood[];
  coat!: Node;
  arms!: Node[];
  /** The number of boxes that have been given out. */
  protected boxIndex = 0;
  /** The indices of the things that have been found. */
  protected getWeaponFlagInfo = new Map<number, 1>();

  override onLoad() {
    if (this.roleNode) listen(this, this.roleNode, { start: touch => this.onRoleTouchStart(touch) });
    else this.listenToFinger(this.figure);
  }

  protected override listenToFinger(figure: Node) {
    super.listenToFinger(figure);
    listen(this, figure, { start: () => this.winFlag || this.speak(TICKLISH) });
  }

  private speak(line: number) {
    const bubble = this.lines[line];
    if (bubble) speakUp(bubble);
  }

  /** A lens that is taken hushes the suspect, whose alibi stands there from the start. */
  override onTouchStart(touch: Touch) {
    super.onTouchStart(touch);
    hush(...this.lines);
  }

  protected get weapons() {
    return [this.weapon1, this.weapon2, this.weapon3];
  }

  protected get hidden() {
    return this.weapons.filter((_, i) => !this.getWeaponFlagInfo.has(i));
  }

  onRoleTouchStart(touch: Touch) {
    this.wrongTouch(touch);
    this.speak(TICKLISH);
    for (const face of this.faces) face.refuse();
    this.bystander.refuse('sweat');
  }

  protected take(weapon: Node) {
    const index = this.weapons.indexOf(weapon);
    this.addWeaponToBox(weapon, index);
    this.speak(this.inTurn ? this.boxIndex : 1 + index);
    this.bystander.feel(this.stirs[index]!, 1.4);
    for (const face of this.faces) face.feel('blush', 1.2);
  }

  addWeaponToBox(weapon: Node, index: number) {
    if (this.winFlag || this.getWeaponFlagInfo.has(index)) return;
    this.getWeaponFlagInfo.set(index, 1);
    const box = this.boxNodes[this.boxIndex++]!;
    const { x, y, z, w } = this.boxIcons[index]!;
    // The lens's mask would cut it off on its way.
    weapon.moveTo(this.node, { stay: true });
    tween(weapon)
      .to(FLIGHT_SECONDS, { ...box.toSpaceOf(this.node), scale: z, angle: w })
      .call(() => {
        box.addChild(weapon);
        weapon.position = { x, y };
      });
    const isLast = this.boxIndex === this.boxNodes.length;
    if (isLast) this.decideWin();
    tickOff(box.child('right')!, this.rightSound, () => isLast && this.win());
  }

  private win() {
    console.log('## win');
    this.winFlag = true;
    this.giveUp();
    this.gameRight();
  }

  /** The emptied coat goes slim and the suspect's hands go up. */
  private giveUp() {
    this.showEnding(this.ending.suspect ?? 'blush');
    playFinale(this.node);
    tween(this.coat).to(0.4, { scaleX: EMPTIED }, backOut);
    for (const arm of this.arms) tween(arm).to(0.4, { angle: Math.sign(arm.x) * HANDS_UP }, backOut);
    const { does, takes, fires, eats } = this.ending;
    if (eats) this.eat();
    if (takes === undefined) return;
    const isMeal = does === 'eat';
    const prize = this.weapons[takes]!;
    const box = prize.parent === this.node ? this.boxNodes.at(-1)! : prize.parent!;
    tween(prize)
      .wait(0.1)
      .to(0.25, { ...this.bystander.node.toSpaceOf(box, { x: 110, y: 290 }), scale: prize.scale * 1.15 })
      .call(() => {
        // a popper is held by its end, and points away
        if (fires) prize.scaleX *= Math.sign(this.bystander.node.scaleX);
        // a meal is bitten, so it lies over the paw
        if (isMeal) prize.moveTo(this.node, { stay: true });
        this.bystander.attach(prize, 'paw', isMeal ? { x: 26, y: 0 } : { x: fires ? 84 : 56, y: 10 });
        if (fires) burst(this.node, 'confetti', prize.toSpaceOf(this.node));
      });
  }

  /** The things fly into the suspect's mouth. The last one still sticks out. */
  private eat() {
    const { mouth } = this.faces[0]!;
    for (const [i, thing] of this.weapons.entries())
      tween(thing)
        .wait(0.1 + i * 0.2)
        .call(() => {
          const there = mouth.node.toSpaceOf(thing.parent!, { x: 72, y: -42 });
          tween(thing).to(0.25, { ...there, angle: -90, scale: i < this.weapons.length - 1 ? 0 : 1.3 });
        });
  }
}
