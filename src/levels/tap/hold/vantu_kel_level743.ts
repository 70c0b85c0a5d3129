/*
 * Runs a puzzle for two fingers: one holds the bell, which swaps the hippo to its open mouth,
 * while another drags the apple there. Presses and releases of the bell go through ring, which
 * changes the held flag and the face together. isAnswered joins that flag with the place of the
 * apple, and lateUpdate reads it to light the apple. The outcome is played by solved or refused,
 * which the base class calls.
 */
import { burst, node, type Picture, pic, picture, Sprite, type Touch, tween } from '#engine';
import { shake } from '#gestures';
import { level, OfferLevel } from '#level';
import {
  forest,
  glow,
  groundShadow,
  mouseSign,
  paint,
  painting,
  pink,
  setGlow,
  square,
  WINDOW,
  water,
  white,
  wood,
} from '#scenery';
import { drag, lift, press } from '#solving';

/** The hippo opens its mouth only while the bell is held down: a second finger feeds it. */
export class vantu_kel_level743 extends OfferLevel {
  /**
   * Shut mouth, for when the bell is up; face2Sp is the open one.
   */
  face1Sp!: Picture;
  face2Sp!: Picture;
  protected readonly tapTravel = 0;
  protected override targetShare = 1 / 4;
  protected override tellsIdle = false;
  /** True while the bell is held down. */
  protected isStart = false;

  protected override pressed(index: number) {
    super.pressed(index);
    // Indexes follow bagArray below: 0 is the apple, 1 the bell, 2 the hippo.
    if (index === 1) this.ring(true);
  }

  override lateUpdate() {
    setGlow(this.bagArray[0]!, !this.isEnd && this.isAnswered());
  }

  protected override released(index: number, touch: Touch, travel: number) {
    // Goes first, so that isStart is already false when the base class handles the release.
    if (index === 1) this.ring(false);
    super.released(index, touch, travel);
  }

  /**
   * Also read by lateUpdate, so it must change nothing.
   */
  protected override isAnswered() {
    return this.isStart && this.isOffered(0);
  }

  protected solved() {
    const { x, y } = this.target;
    tween(this.bagArray[0]!)
      .together(
        fly => fly.to(1.5, { x: 17, y: -25, scale: 0 }),
        turn => turn.by(1.5, { angle: -720 }),
      )
      .call(() => this.playRightAction(this.node, { x: x + 25, y: y - 100 }));
    // not before the apple is gone
    this.after(1.5, () => {
      // Clears the flag too, so the mouth shuts even if a finger still rests on the bell.
      this.ring(false);
      tween(this.target).repeat(4, chew => chew.to(0.15, { scaleY: 0.94 }).to(0.15, { scaleY: 1 }));
      for (const side of [-1, 1]) burst(this.node, 'hearts', { x: x + side * 220, y: y + 150 });
    });
  }

  /**
   * After 0.9 s ring is given the flag as it is by then, so the cross face gives way to the mouth
   * that matches the bell even if it was pressed or let go meanwhile.
   */
  protected refused() {
    const face = this.target.child(0)!;
    face.get(Sprite)!.picture = pic('hippo-cross');
    shake(face, { times: 4, reach: 16 });
    this.after(0.9, () => this.ring(this.isStart));
  }

  private ring(held: boolean) {
    this.isStart = held;
    this.target.child(0)!.get(Sprite)!.picture = held ? this.face2Sp : this.face1Sp;
  }
}

const apple = picture('apple', 'red-apple', square(205, -365, 180));
const bell = picture('bell', 'bellhop-bell', square(-205, -345, 200));
/** Its origin is its mouth, where it is fed; the right mark comes below that. */
const hippo = node(
  'hippo',
  { x: 10, y: -50, width: 440, height: 420, anchorY: 0.24 },
  picture('face', 'hippo-shut', { width: 540, height: 516, y: 130 }),
);

const { arc, at, block, curve, disc, edged, line, oval, times } = paint;
const reeds = [-30, 0, 34].map((x, i) => [
  line('#5FA845', 8, x / 2, 0, x, 170 + i * 30),
  edged(block(x, 130 + i * 30, 22, 66, '#B9794B', 11)),
]);
const lily = [edged(oval(0, 0, 120, 40, '#7CC96B')), edged(disc(10, 14, 34, pink))];
const pond = painting('pond', {}, [
  edged(oval(0, -330, 1500, 560, water)),
  at(-325, -130, reeds),
  at(335, -120, reeds),
]);
/** Covers the hippo's chin, so that it sits in the water. */
const shallows = painting('shallows', {}, [
  block(10, -200, 560, 70, water),
  curve(white, 8, arc(10, -128, 262, 12, 180, 360)),
  curve('#FFFFFF88', 6, arc(10, -150, 310, 36, 200, 340)),
  [at(-280, -235, lily), at(250, -245, lily, 0.8)],
  edged(times(9, i => block(0, -365 - i * 72, WINDOW.width, 72, wood))),
]);

export default level(
  vantu_kel_level743,
  '河马不张嘴，怎么喂苹果？',
  { bagArray: [apple, bell, hippo], face1Sp: pic('hippo-shut'), face2Sp: pic('hippo-open') },
  forest({ variant: 3, horizon: -20 }),
  pond,
  hippo,
  shallows,
  groundShadow(-205, -425, 210),
  bell,
  painting('plate', { x: 205, y: -430 }, edged(oval(0, 0, 230, 64, white))),
  glow(apple),
  apple,
  mouseSign(),
);

export const solve = [press('bell', 2), drag('apple', { to: 'hippo' }), lift(2)];
/**
 * The bell stays up, so isStart is false and the same drag is refused.
 */
export const wrong = [drag('apple', { to: 'hippo' })];
