import { type Node, needs, node, type Picture, type Place, pic, picture, Sprite, type Touch, tween } from '#engine';
import { listen, onTap, shake } from '#gestures';
import { level, OfferLevel } from '#level';
import {
  beach,
  breathing,
  glow,
  groundShadow,
  oneLine,
  paint,
  painting,
  remark,
  saying,
  sky,
  speakUp,
  square,
  swaying,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

/** The place of the sun hat among the things that can be taken. */
const HAT = 4;

/** The dog is much too hot. Cool treats don't help while it wears a scarf: take that off. */
export class vantu_kel_level903 extends OfferLevel {
  eyes = needs(Sprite);
  sweat!: Node;
  shades!: Node;
  /** Wider than the scarf's own box, which alone is judged. */
  wool!: Node;
  blazingSun!: Node;
  /** A cloud that is far too small to help. */
  cloud!: Node;
  /** What the dog says to a scarf that still touches it, and to one that is only tapped. */
  advice!: Node;
  knitted!: Node;
  /** What it says to each of the other things. */
  refusals!: Node[];
  tooSmall!: Node;
  ouch!: Node;
  private isTap = false;
  protected readonly tapTravel = 5;
  protected override targetShare = 1 / 4;
  protected override raisesHeld = true;

  override onLoad() {
    super.onLoad();
    // the touch goes on to the scarf
    listen(this, this.wool, { start: () => {} });
    onTap(this, this.blazingSun, () => speakUp(this.ouch));
    onTap(this, this.cloud, () => speakUp(this.tooSmall));
  }

  protected isAnswered() {
    return !this.isOffered(0);
  }

  /** Pressing the scarf swells the dog. */
  protected pressedBy(index: number) {
    return index === 0 ? this.target : this.bagArray[index]!;
  }

  /** Judged releases click too. */
  override onBtn(event: { node: Node }, index: number | string) {
    this.clickMusic();
    super.onBtn(event, index);
  }

  protected override released(index: number, touch: Touch, travel: number) {
    this.isTap = travel < this.tapTravel;
    super.released(index, touch, travel);
    if (index === HAT && !this.isTap) speakUp(this.refusals[index - 1]!);
  }

  protected solved() {
    const { x, y } = this.target;
    const scarf = this.bagArray[0]!;
    tween(scarf).to(0.5, { x: scarf.x < 0 ? -255 : 255, y: -280, scale: 0.6, angle: 10 });
    this.eyes.picture = pic('dog-eyes-glad');
    this.sweat.active = false;
    tween(this.shades).by(0.4, { y: -90, opacity: 255 });
    tween(this.target.child(1)!)
      .together(
        show => show.to(0.1, { opacity: 255 }),
        rise => rise.by(0.5, { y: 100 }),
      )
      .wait(0.3)
      .to(0.1, { opacity: 0 })
      .call(() => this.playRightAction(this.node, { x: x + 50, y: y - 250 }));
  }

  protected refused(index: number) {
    speakUp(index ? (this.refusals[index - 1] ?? this.ouch) : this.isTap ? this.knitted : this.advice);
    const dog = this.target.child(0)!;
    shake(dog);
    this.eyes.picture = pic('dog-eyes-aghast');
    tween(dog)
      .wait(0.8)
      .call(() => {
        if (!this.isEnd) this.eyes.picture = pic('dog-eyes-hot');
      });
  }
}

// in front of the dog, also while a finger has raised it
const thing = (icon: Picture, place: Place) =>
  picture(icon.name, icon, { width: 160, height: 160, zIndex: 1, ...place });
const others = [
  thing(pic('folding-hand-fan'), { x: -215, y: -398 }),
  thing(pic('soft-ice-cream'), { x: 0, y: -398 }),
  thing(pic('hot-beverage'), { x: 215, y: -398 }),
  // taken where it is seen, so that the cloud behind it can be touched
  node(
    'sun hat',
    { y: 238, width: 190, height: 160, zIndex: 1 },
    picture('hat', 'womans-hat', { ...square(0, 0, 265), color: '#FFC4D6' }),
  ),
];
const { block, edged, row } = paint;
const towel = painting('towel', { y: -490 }, [
  edged(block(0, 0, 680, 160, white, 18)),
  row(7, 92, x => block(x, 3, 46, 154, sky)),
]);

const DOG_SCALE = 1.3;
const wool = picture('wool', 'warm-scarf', { scale: DOG_SCALE });
const scarf = node('scarf', { y: -95, width: 160, height: 160, zIndex: 1 }, wool);
const eyes = picture('eyes', 'dog-eyes-hot', { y: 296 });
const shades = picture('shades', 'dog-shades', { y: 382, opacity: 0 });
const sweat = node(
  'sweat',
  { y: 350 },
  ...[1, -1].map(side =>
    picture('drops', 'sweat-droplets', { ...square(side * 185, 0, 80), scaleX: side }, swaying(10, 0.6)),
  ),
);
const body = picture('body', 'sitting-dog', { anchorY: 0 }, breathing(0.9), eyes, shades, sweat);
const dog = node(
  'dog',
  square(0, -40, 360),
  node('figure', { y: -245, scale: DOG_SCALE }, body),
  saying(
    'relief',
    { x: -130, y: 290, width: 300, height: 120, opacity: 0 },
    { tail: 50, lean: 30 },
    oneLine('好凉快！', 260, 60),
  ),
);
const says = (name: string, words: string) => remark(name, words, { x: -70, y: 345, width: 360, height: 100 }, 'below');
const advice = says('advice', '还围着呢，拉远一点！');
const knitted = says('knitted', '这是奶奶织的！');
const refusals = [
  says('fan talk', '扇来的都是热风！'),
  says('ice cream talk', '舌头凉了，脖子还热着！'),
  says('hot dog', '想把我变成热狗吗？'),
  says('hat talk', '别拿走，我就这点阴凉！'),
];
const tooSmall = says('too small', '这朵云太小，遮不住！');
const ouch = says('ouch', '小心，烫手！');
const cloud = node('cloud', { x: -115, y: 246, width: 170, height: 84 });
const blazingSun = picture('blazing sun', 'sun-plain', square(255, 305, 230), swaying(12, 6));

export default level(
  vantu_kel_level903,
  '小狗热得受不了啦！',
  {
    bagArray: [scarf, ...others, dog],
    eyes,
    sweat,
    shades,
    wool,
    blazingSun,
    cloud,
    advice,
    knitted,
    refusals,
    tooSmall,
    ouch,
  },
  beach({ variant: 2, horizon: -150 }, blazingSun, cloud),
  towel,
  groundShadow(0, -268, 400),
  dog,
  glow(scarf),
  scarf,
  ...others,
  advice,
  knitted,
  ...refusals,
  tooSmall,
  ouch,
);

export const solve = [drag('scarf', { to: [270, 190] })];
export const wrong = [tap('scarf'), drag('soft-ice-cream', { to: 'dog' })];
