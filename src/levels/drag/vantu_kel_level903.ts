/*
 * A bag-dragging level that is won by pulling the scarf off the dog. A press swells and raises the
 * thing; the release undoes both, then decides between sliding it home and handing it to `onBtn`.
 * The scarf stands first in `bagArray`, and the code leans on that index 0 both for the win and
 * for choosing what swells.
 */
import { label, node, type Place, pic, picture, Sprite, type Touch, tween } from '#engine';
import { BagDrag, level } from '#level';
import { beach, breathing, saying, square, swaying } from '#scenery';
import { drag, tap } from '#solving';

/** The dog is much too hot: take its scarf off, and put nothing else on it. */
export class vantu_kel_level903 extends BagDrag {
  protected pressed(index: number) {
    super.pressed(index);
    this.swell(this.pressedBy(index), index);
    this.raise(index);
  }

  protected released(index: number, _touch: Touch, travel: number) {
    this.shrink(this.pressedBy(index), index);
    this.lower(index);
    const isOn = this.isOnTarget(index, 1 / 2, 1 / 4);
    // Letting the scarf go off the dog is the one thing that sets this flag, and it has to be set
    // before the next test, which would otherwise send the scarf home.
    if (index === 0 && !isOn) this.isFinsh = true;
    this.clickMusic();
    // A thing dragged 5 px or more and dropped beside the dog goes back without reaching `onBtn`.
    // A mere tap, or a drop on the dog, goes on.
    if (travel >= 5 && !isOn && !this.isFinsh) return this.slideHome(index);
    this.onBtn({ node: this.bagArray[index]! }, index);
    this.jumpHome(index, travel);
  }

  protected solved() {
    const { x, y } = this.target;
    // Relies on the order of the dog's children: the body first, the speech bubble second.
    const [dog, relief] = this.target.children;
    dog!.child('eyes')!.get(Sprite)!.picture = pic('dog-eyes-glad');
    tween(relief!)
      .together(
        show => show.to(0.1, { opacity: 255 }),
        rise => rise.by(0.5, { y: 100 }),
      )
      .wait(0.3)
      .to(0.1, { opacity: 0 })
      .call(() => this.playRightAction(this.node, { x: x + 50, y: y - 250 }));
  }

  /** The node that swells under the finger: for the scarf it is the dog. */
  private pressedBy(index: number) {
    // The scarf is worn, so pressing it makes the whole dog swell with it.
    return index === 0 ? this.target : this.bagArray[index]!;
  }
}

// in front of the dog, also while a finger has raised it
const thing = (name: string, place: Place) => picture(name, name, { width: 160, height: 160, zIndex: 1, ...place });
const others = [
  thing('gloves', { x: -260, y: -380 }),
  thing('coat', { x: -60, y: -385, color: '#FF8FA8' }),
  thing('hot-beverage', { x: 255, y: -380 }),
];
/**
 * Kept apart from `others` because it has to be index 0 of `bagArray`.
 */
const scarf = picture('scarf', 'warm-scarf', { x: 40, y: -95, zIndex: 1 });
const dog = node(
  'dog',
  square(40, -40, 360),
  picture(
    'body',
    'sitting-dog',
    { y: -200, anchorY: 0 },
    breathing(0.9),
    picture('eyes', 'dog-eyes-hot', { y: 296 }),
    picture('sweat', 'sweat-droplets', square(178, 330, 90)),
  ),
  saying(
    'relief',
    { x: -95, y: 195, width: 300, height: 120, opacity: 0 },
    { tail: 50, lean: 30 },
    label('words', '好凉快！', {}, { size: 60 }),
  ),
);

export default level(
  vantu_kel_level903,
  '小狗热得受不了啦！',
  { bagArray: [scarf, ...others, dog] },
  beach({}, picture('blazing sun', 'sun', square(265, 310, 250), swaying(12, 6))),
  dog,
  scarf,
  ...others,
);

export const solve = [drag('scarf', { to: [230, 150] })];
export const wrong = [tap('scarf'), drag('coat', { to: 'dog' })];
