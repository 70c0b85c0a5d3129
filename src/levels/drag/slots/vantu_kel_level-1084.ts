/*
 * Gives a snow lady her crown, with two possible endings. Dropping the crown on her brow runs
 * crown, where she smiles and is cheered; holding it there too long without letting go runs
 * abdicate, where the crown leaps away and she appears with one of ice. Both endings pass through
 * decideWin, whose state stops the other one from starting.
 */
import { audio, burst, type Node, needsAll, node, picture, sound, tween } from '#engine';
import { showInstead } from '#finale';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { castle, glow, groundShadow, ink, lilac, paint, painting, square, sun } from '#scenery';
import { drag } from '#solving';
import { leapOut, SlotLevel } from './SlotLevel';

/** She has the robe, the castle and the guards, who yawn until she has the crown too. */
export class vantu_kel_level_1084 extends SlotLevel {
  /** The crown, its place, and the snow lady. */
  m1!: Node;
  m2!: Node;
  m3!: Node;
  /** Replaces the lady when the crown is held over her head for too long. */
  m4!: Node;
  guards = needsAll(Friend);

  override onLoad() {
    // The brow is only a marker: its position and scale guide the crown, so it's hidden but stays
    // in the scene.
    this.m2.opacity = 0;
    this.springy(this.m1, { target: this.m2 }, () => this.crown());
  }

  override update(seconds: number) {
    super.update(seconds);
    this.checkHold(seconds, this.m1, this.m2, () => this.abdicate());
  }

  private crown() {
    const { m1: crown, m2: head, m3: lady } = this;
    tween(crown)
      .to(0.3, { ...head.position, scale: head.scale })
      .call(() => {
        // As a child of the lady, the crown moves along when rejoice bounces her.
        crown.moveTo(lady, { stay: true });
        showInstead(lady.child('pout')!, lady.child('smile')!);
        burst(this.node, 'confetti', head.position);
        for (const guard of this.guards) guard.feel('amazed').act('salute');
        this.rejoice(lady, 1);
      });
  }

  /**
   * The swap after 0.2 seconds happens while the crown is still in its leap of 0.4. This ending
   * plays the laugh itself and wins after 1.2 seconds, without the bounce of rejoice.
   */
  private abdicate() {
    leapOut(this.m1).call(() => void (this.m1.active = false));
    for (const guard of this.guards) guard.feel('amazed').act('salute');
    this.after(0.2, () => {
      audio.effect(this.sister_laugh);
      showInstead(this.m3, this.m4);
    });
    this.after(1.2, () => this.win());
  }
}

const { arc, block, curve, disc, dome, outlined, row } = paint;
/**
 * A function, because each of the two ladies needs a smile node of her own; the first one's stays
 * hidden under the pout until she is crowned.
 */
const smile = (active: boolean) => painting('smile', { y: 138, active }, outlined(dome(0, 0, 64, -36, '#E5604D')));
const lady = picture(
  'lady',
  'snow-lady',
  { y: -10 },
  painting('pout', { y: 112 }, curve(ink, 7, arc(0, 0, 22, 16, 10, 170))),
  smile(false),
);
/**
 * The middle flake sits highest and upright. The outer ones are at x -62 and 62, 22 lower at y
 * 278, and tilt by 20 degrees to either side.
 */
const iceCrown = [-1, 0, 1].map(side =>
  picture('flake', 'snowflake', { ...square(side * 62, 300 - Math.abs(side) * 22, 90), angle: side * -20 }),
);
const selfCrowned = picture('ice queen', 'snow-lady', { y: -10, active: false }, smile(true), ...iceCrown);
const guards = [-1, 1].map(side =>
  friend(
    `guard ${side}`,
    {
      animal: side < 0 ? 'wolf' : 'fox',
      wears: 'knight',
      reacts: true,
      feels: side < 0 ? 'yawn' : 'sleep',
      looks: side < 0 ? 'right' : 'left',
    },
    { x: side * 275, y: -370, size: 380 },
  ),
);
const head = node('brow', { ...square(0, 315, 90), scale: 1.15 });
/**
 * The box of 230 is larger than the picture of 160, so the hold is measured with a margin round
 * the gold.
 */
const crown = node('crown', square(0, -375, 230), picture('gold', 'crown', square(0, 0, 160)));
const backdrop = castle({ variant: 0, time: 'night', floor: '#E4EEF8' });
const gameBase = levelBase(vantu_kel_level_template, { bgNode: [backdrop] });

export default level(
  vantu_kel_level_1084,
  '帮雪人圆女王梦。',
  { gameBase, m1: crown, m2: head, m3: lady, m4: selfCrowned, guards, sister_laugh: sound('laugh') },
  gameBase,
  backdrop,
  groundShadow(0, -280, 440),
  lady,
  selfCrowned,
  ...guards,
  painting(
    'cushion',
    { y: -475 },
    outlined(
      block(0, 0, 230, 64, lilac, 30),
      row(2, 230, x => disc(x, 14, 28, sun)),
    ),
  ),
  head,
  glow(crown, { width: 160, height: 160 }),
  crown,
  rightMark({ y: -370 }),
);

export const solve = [drag('crown', { to: 'brow' })];
export const wrong = [drag('crown', { by: [220, 200] })];
