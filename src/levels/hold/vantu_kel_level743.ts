/*
 * One thing must be held down while another is dropped on the target. pressed and released go by
 * the index in bagArray, 0 for the apple and 1 for the bell, and share isStart, which ring sets
 * together with the target's face. An apple dropped on the target while isStart is true sets
 * isFinsh; solved plays the swallowing.
 */
import { node, type Picture, pic, picture, Sprite, shape, type Touch, tween } from '#engine';
import { BagDrag, level } from '#level';
import { farm, ink, square, water } from '#scenery';
import { drag, lift, press } from '#solving';

/** The hippo opens its mouth only while the bell is held down: a second finger feeds it. */
export class vantu_kel_level743 extends BagDrag {
  face1Sp!: Picture;
  face2Sp!: Picture;
  protected tellsIdle = false;
  /** True while the bell is held down. */
  protected isStart = false;

  protected pressed(index: number) {
    super.pressed(index);
    this.swell(this.bagArray[index]!, index);
    if (index === 1) this.ring(true);
  }

  /**
   * A drop off the target slides home and goes no further. One on the target reaches onBtn whether
   * or not the bell is held; isFinsh marks the difference, so it is set first.
   */
  protected released(index: number, _touch: Touch, travel: number) {
    const node = this.bagArray[index]!;
    this.shrink(node, index);
    if (index === 1) this.ring(false);
    if (!this.isOnTarget(index, 1 / 2, 1 / 4)) {
      this.clickMusic();
      return this.slideHome(index);
    }
    if (index === 0 && this.isStart) this.isFinsh = true;
    this.onBtn({ node }, index);
    this.jumpHome(index, travel);
  }

  /**
   * With the hippo at 10, 60 the right action plays at 35, -40, after the apple has made two full
   * turns and shrunk to nothing.
   */
  protected solved() {
    const { x, y } = this.target;
    tween(this.bagArray[0]!)
      .together(
        fly => fly.to(1.5, { x: 17, y: -25, scale: 0 }),
        turn => turn.by(1.5, { angle: -720 }),
      )
      .call(() => this.playRightAction(this.node, { x: x + 25, y: y - 100 }));
  }

  private ring(held: boolean) {
    this.isStart = held;
    this.target.child(0)!.get(Sprite)!.picture = held ? this.face2Sp : this.face1Sp;
  }
}

const apple = picture('apple', 'red-apple', square(225, -370, 160));
const bell = picture('bell', 'bellhop-bell', square(-225, -370, 170));
const hippo = node(
  'hippo',
  { x: 10, y: 60, width: 440, height: 420 },
  picture('face', 'hippo-shut', { width: 460, height: 440 }),
);

export default level(
  vantu_kel_level743,
  '河马不张嘴，怎么喂苹果？',
  { bagArray: [apple, bell, hippo], face1Sp: pic('hippo-shut'), face2Sp: pic('hippo-open') },
  farm({ horizon: -150 }),
  shape('pond', { y: -185, width: 680, height: 170 }, { form: 'circle', fill: water, line: ink }),
  hippo,
  shape('ripple', { x: 10, y: -150, width: 300, height: 50 }, { form: 'circle', fill: water }),
  bell,
  apple,
);

/**
 * The second finger must still hold the bell when the apple is let go, so its lift comes last.
 */
export const solve = [press('bell', 2), drag('apple', { to: 'hippo' }), lift(2)];
export const wrong = [drag('apple', { to: 'hippo' })];
