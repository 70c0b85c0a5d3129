/*
 * Lifting a finger from the clock wins the level, while a tap on any of the characters only makes
 * them bow. The win is decided first; then `imgMin` turns for half a second, the cook changes
 * clothes amid smoke and stars, and `gameRight` follows after another half second.
 */
import { audio, burst, type Node, needs, picture, sound, tween } from '#engine';
import { appearsAtEnd } from '#finale';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend } from '#puppet';
import { square, standingAt } from '#scenery';
import { tap } from '#solving';
import { ballroom, bubbles, clockNode, cook, fields, imgMin } from './ballroom';
import { CaseLevel } from './CaseLevel';

/** One princess's gown lasts only until midnight, and the clock is nearly there. */
export class vantu_kel_level_73 extends CaseLevel {
  clockNode!: Node;
  imgMin!: Node;
  cook = needs(Friend);

  override onLoad() {
    super.onLoad();
    onTap(this, this.clockNode, () => this.strikeTwelve(), { on: 'lift', always: true });
    const guests = this.node.getAll(Friend).map(guest => guest.node);
    onTap(this, guests, touch => this.onClick(touch.current));
  }

  private onClick(guest: Node) {
    this.onBtnSound();
    guest.get(Friend)!.act('bow');
  }

  private strikeTwelve() {
    this.onBtnSound();
    // The button sound comes before this check, so a refused tap is still heard but changes
    // nothing.
    if (!this.takesMoves()) return;
    // Decided before the tween starts, because `gameRight` comes only about a second later: 0.5
    // for the turn and 0.5 after the change.
    this.decideWin();
    this.cook.feel('afraid');
    tween(this.imgMin)
      .to(0.5, { angle: -90 })
      .call(() => this.changeClothes());
  }

  private changeClothes() {
    const { x, y } = this.cook.node;
    audio.effect(sound('bell'));
    this.smokeOver(this.cook.node);
    burst(this.node, 'stars', { x, y: y + 40 });
    this.cook.wear({ wears: 'baker' });
    this.closeCase();
    this.after(0.5, () => this.gameRight());
  }
}

export default level(
  vantu_kel_level_73,
  '谁是假的公主？',
  { ...fields, clockNode, imgMin, cook },
  ...ballroom,
  picture('pumpkin', 'jack-o-lantern', { ...standingAt(120, -480, 120), scale: 0 }, appearsAtEnd()),
  ...bubbles,
  rightMark(square(290, -400, 130)),
);

export const solve = [tap('clock')];
