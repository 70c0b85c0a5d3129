import {
  always,
  audio,
  go,
  keys,
  Mask,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  Skeletal,
  Skeleton,
  shape,
  skeletal,
  sound,
  type Tween,
  tween,
  wobble,
} from '#engine';
import { onSwipe, squash } from '#gestures';
import { ClassicLevel, level, rightMark, SLOW_WIN } from '#level';
import { Friend, friend } from '#puppet';
import {
  breathing,
  coral,
  groundShadow,
  ink,
  paint,
  painting,
  remark,
  speakUp,
  square,
  street,
  swaying,
  white,
} from '#scenery';
import { repeat, swipe, wait } from '#solving';

const OPEN = 526.307;
const WAY = 602;

/** A heavy shutter: every further push makes it rise faster. */
export class vantu_kel_level_96 extends ClassicLevel {
  curtaintNode!: Node;
  heartArmature = needs(Skeleton);
  customer = needs(Friend);
  car!: Node;
  /** Asks for a second push when there is none. */
  plea!: Node;
  minLength = 50;
  /** The shutter's speed in px/s. */
  speed = 60.2;
  protected winTimes = SLOW_WIN;
  private rise: Tween<Node> | null = null;

  onLoad() {
    const miss = () => {
      this.onBtnSound();
      this.customer.act('shrug');
    };
    onSwipe(this, this.curtaintNode, { way: 'up', min: this.minLength, oneFinger: true, hit: () => this.push(), miss });
  }

  /** The rising shutter (state 2) can be pushed again. */
  override takesMoves() {
    return this.gameState !== 1;
  }

  private push() {
    this.onBtnSound();
    if (this.gameState === 2) {
      this.rise?.stop();
      this.speed += 100;
      console.log('加速', this.speed);
      this.plea.active = false;
    } else this.after(1, () => this.speed < 100 && speakUp(this.plea));
    this.gameState = 2;
    this.customer.feel('surprise', 0.8);
    this.rise = tween(this.curtaintNode)
      .to(WAY / this.speed, { y: OPEN })
      .call(() => this.reveal());
  }

  private reveal() {
    this.gameState = 1;
    this.heartArmature.node.active = true;
    this.plea.active = false;
    this.customer.cheer().feel('love');
    this.after(0.5, () => {
      audio.effect(sound('honk'));
      squash(this.car, 0.2);
    });
    this.every(0.1, () => audio.effect(this.clickSound), 31);
    this.gameRight();
  }
}

const DOOR = { y: -75.7, width: 560, height: 600 };
const shutter = picture(
  'shutter',
  'shutter',
  { y: DOOR.y },
  picture('who', 'red-question-mark', square(0, 60, 190), swaying(7, 0.5)),
);

const hearts = [60, 120, 180, 240].map((x, i) =>
  picture(`heart ${i}`, 'two-hearts', { x, y: -90, width: 96, height: 96 }),
);
const rising = new Skeletal(hearts, {
  rise: always(
    1.6,
    ...hearts.flatMap(({ name }, i) => [
      go(name, { y: 240 + (i % 2) * 60 }),
      keys(name, { opacity: [0, 255, 255, 0] }),
      wobble(name, 12, 2),
    ]),
  ),
});
const love = skeletal('love', rising, { active: false }, { animation: 'rise' });

const granny = friend(
  'granny',
  { animal: 'sheep', wears: 'dungarees', accessory: 'spectacles', feels: 'happy', does: 'wave', holds: pic('wrench') },
  { x: -150, y: -280, size: 480 },
);

const car = picture('car', 'automobile', square(110, -120, 330), breathing(0.4));
const workshop = node(
  'workshop',
  { y: DOOR.y },
  shape('back', { width: 560, height: 600 }, { fill: '#FFE9B8' }),
  shape('floor', { y: -210, width: 560, height: 180 }, { fill: '#D9A679' }),
  shape('shelf', { x: 130, y: 120, width: 250, height: 20 }, { fill: '#B9794B', line: ink, radius: 10 }),
  picture('toolbox', 'toolbox', square(80, 172, 100)),
  picture('oil', 'oil-drum', square(186, 174, 100)),
  car,
  granny,
  love,
);
/** Hides the shutter when it is up. Its origin is that of the garage. */
const doorway = node('doorway', { ...DOOR, y: 0, anchorY: 0.5 - DOOR.y / DOOR.height }, part(Mask), workshop, shutter);

const { block, edged, inked, polygon, times } = paint;
const building = painting('building', { y: -378 }, [
  inked(edged(polygon('#FFD9A8', -330, 0, 330, 0, 330, 690, 0, 850, -330, 690))),
  times(8, i => [-1, 1].map(side => block(side * 306, 30 + i * 80 + side * 14, 30, 22, '#F0B87C', 5))),
  inked(edged(polygon(coral, -370, 660, 0, 836, 370, 660, 370, 715, 0, 895, -370, 715))),
]);
const garage = node(
  'garage',
  { x: 85, y: -45, scale: 0.78 },
  groundShadow(0, -380, 760),
  building,
  shape('sign', { y: 315, width: 290, height: 116 }, { fill: white, line: ink, radius: 40 }),
  picture('car sign', 'automobile-plain', square(-60, 328, 110)),
  picture('wrench sign', 'hammer-and-wrench-plain', square(70, 315, 84)),
  doorway,
  shape('frame', { ...DOOR, width: 572, height: 612 }, { line: ink, lineWidth: 12 }),
);
const customer = friend(
  'customer',
  { animal: 'fox', wears: 'anorak', hat: 'flat', does: 'think' },
  { x: -245, y: -465, size: 390 },
);
const plea = remark('plea', '好沉！再推一下！', { x: -205, y: 25, width: 300, height: 120 }, 'below');

export default level(
  vantu_kel_level_96,
  '谁在修车？',
  { curtaintNode: shutter, heartArmature: love, customer, car, plea },
  street({ variant: 6, horizon: -240 }),
  garage,
  customer,
  plea,
  rightMark({ x: -235, y: 230 }),
);

export const solve = [repeat(3, swipe([0, -75], { by: [0, 80] })), wait(3)];
