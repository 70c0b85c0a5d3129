import { type Node, needs, node, point, type Touch, tween } from '#engine';
import { clicks } from '#gestures';
import { level, OfferLevel, sayWhy } from '#level';
import { Friend, type Mood } from '#puppet';
import { glow, square } from '#scenery';
import { drag, tap } from '#solving';
import { cake, EYES, panda, party, spectacles, sunglasses, trinkets, turnCool, WORN, watermelon } from './pandaParty';

const verdicts: Record<string, string> = {
  sunglasses: '戴上才酷。',
  bow: '可爱，但是不酷。',
  ice: '冰冷，但是不酷。',
  broccoli: '健康，但是不酷。',
  socks: '暖和，但是不酷。',
};
/** How the panda feels with one of them on its face. */
const tastes: Record<string, Mood> = { bow: 'blush', ice: 'cold', broccoli: 'sick', socks: 'blush' };

/** Sunglasses make the panda cool, and hide its dark rings too. */
export class vantu_kel_level725 extends OfferLevel {
  watermelon!: Node;
  panda = needs(Friend);
  protected readonly tapTravel = 1;
  private wearsSpectacles = false;

  /** While the spectacles are at home, their picture follows the panda's head. */
  override lateUpdate() {
    const spectacles = this.bagArray[1]!;
    const isHome = !this.isEnd && point.distance(spectacles.position, this.initPos[1]!.pos) === 0;
    if (isHome === this.wearsSpectacles) return;
    this.wearsSpectacles = isHome;
    const frames = spectacles.child('frames')!;
    Object.assign(frames, { x: 0, y: 0, angle: 0 });
    isHome ? this.panda.attach(frames, 'face') : this.panda.detach(frames);
  }

  protected override pressed(index: number) {
    super.pressed(index);
    this.swell(this.watermelon, index);
  }

  protected override released(index: number, touch: Touch, travel: number) {
    this.shrink(this.watermelon, index);
    // the face can't be dragged, so a finger that slips on it has tapped
    super.released(index, touch, this.canMove(index) ? travel : 0);
  }

  protected refused(index: number) {
    const { name } = this.bagArray[index]!;
    this.panda.feel((this.isOffered(index) && tastes[name]) || 'think', 1);
    const why = verdicts[name];
    if (why) sayWhy(this.target, why);
  }

  protected solved() {
    const shades = this.bagArray[0]!;
    shades.stopTweens();
    tween(shades)
      .to(0.2, { ...this.initPos[1]!.pos, scale: WORN })
      .call(() => {
        turnCool(this.panda.node, this.bagArray[1]!, shades);
        this.playRightAction(this.node, point.add(this.target.position, { x: 25, y: -150 }));
      });
  }
}

// reaches down to the collar, so that the right mark leaves the face free
const face = node('face', { ...square(EYES.x, EYES.y - 70, 300), height: 340 });

export default level(
  vantu_kel_level725,
  '怎么让熊猫变得更酷？',
  { bagArray: [sunglasses, spectacles, ...trinkets, face], watermelon, panda },
  ...party,
  cake(clicks(vantu_kel_level725, 'onBtn', { text: '1', grow: 1.05 })),
  face,
  spectacles,
  ...[...trinkets, sunglasses].flatMap(thing => [glow(thing), thing]),
);

export const solve = [drag('sunglasses', { to: 'face' })];
export const wrong = [tap('cake'), drag('ice', { to: 'face' })];
