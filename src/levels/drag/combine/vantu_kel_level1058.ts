/*
 * Offers a sad dog four foods and accepts only the bone. The base class handles the dragging and
 * judges the drop, while this class supplies the dog's reactions and the ending. On success the
 * bone settles in the bowl, the dog cheers and a fan starts to spin behind it.
 */
import { type Node, needs, picture, tween } from '#engine';
import { level, OfferLevel } from '#level';
import { Friend, friend } from '#puppet';
import { coral, glow, groundShadow, kitchen, paint, painting, square, white } from '#scenery';
import { drag } from '#solving';

/** One bone in the bowl, and the dog's tail turns into a fan. */
export class vantu_kel_level1058 extends OfferLevel {
  woman = needs(Friend);
  tailFan!: Node;
  /**
   * A finger that travels less than this has tapped rather than dragged.
   */
  protected readonly tapTravel = 5;
  protected override raisesHeld = true;

  protected refused(index: number) {
    // A wrong food that was really offered disgusts the dog; otherwise it only looks thoughtful.
    this.woman.feel(this.isOffered(index) ? 'sick' : 'think', 1);
  }

  protected solved() {
    // the bone comes to stand in the bowl, on its lower end
    tween(this.bagArray[0]!).to(0.2, { ...this.target.position, anchorX: 0.25, anchorY: 0.25 });
    this.woman.feel('love').poseHands('cheer');
    // The fan is inactive until now and must be shown first. A full circle every 0.25 seconds
    // makes four turns per second, without end.
    tween(this.tailFan)
      .show()
      .forever(turn => turn.by(0.25, { angle: 360 }));
    this.jumpForJoy(this.woman.node, () => this.playRightAction(this.node, { x: 87, y: -109 }));
  }
}

const { arc, at, block, curve, disc, edged, outlined, oval, polygon, row, times } = paint;
const bowl = painting('bowl', { x: 150, y: 10, width: 290, height: 220 }, [
  outlined(polygon(coral, -150, -110, 150, -110, 122, -10, -122, -10), oval(0, -10, 250, 64, '#C9584A')),
  [oval(0, -84, 36, 26, white), row(3, 22, (x, i) => disc(x, i === 1 ? -56 : -63, 16, white))],
]);
/**
 * Three blades, 120 degrees apart. The negative order puts them behind the dog, and as its child
 * the fan moves along when the dog jumps.
 */
const tailFan = painting('tail fan', { x: -140, y: 235, scale: 1.1, zIndex: -1, active: false }, [
  disc(0, 0, 220, '#FFFFFF88'),
  times(3, i =>
    at(0, 0, [outlined(oval(52, 0, 100, 40, '#D9A566')), curve(white, 7, arc(0, 0, 98, 98, 25, 90))], 1, i * 120),
  ),
]);
const woman = friend(
  'dog',
  { animal: 'dog', wears: 'dungarees', feels: 'sad' },
  { x: -140, y: -130, size: 500 },
  tailFan,
);
/**
 * The bone has to stay first, because index 0 is the accepted one. The order on the tray comes
 * from the x values alone.
 */
const foods = [
  picture('bone', 'bone', square(85, -350, 160)),
  picture('carrot', 'carrot', square(-255, -350, 150)),
  picture('banana', 'banana', square(-85, -350, 150)),
  picture('cheese', 'cheese-wedge', square(255, -350, 150)),
];

export default level(
  vantu_kel_level1058,
  '小狗最想要哪一样？',
  { bagArray: [...foods, bowl], woman, tailFan },
  kitchen({ variant: 13, horizon: -85 }),
  painting('tray', { y: -450 }, edged(block(0, 0, 710, 200, '#9CCFC0', 36), block(0, 16, 678, 168, '#DDF2EA', 26))),
  woman,
  groundShadow(150, -100, 340),
  bowl,
  ...foods.flatMap(food => [glow(food), food]),
);

export const solve = [drag('bone', { to: 'bowl' })];
export const wrong = [drag('carrot', { to: 'bowl' })];
