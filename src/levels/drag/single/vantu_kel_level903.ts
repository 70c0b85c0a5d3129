import {
  backOut,
  type Node,
  needs,
  node,
  type Picture,
  type Place,
  pic,
  picture,
  Sprite,
  type Touch,
  tween,
} from '#engine';
import { listen, onTap, shake, shiver, standsIn } from '#gestures';
import { level, OfferLevel } from '#level';
import {
  beach,
  breathing,
  glow,
  groundShadow,
  ink,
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

/** The place of the ice cream among the things that can be taken. */
const ICE_CREAM = 2;
const TOWEL = { y: -490, height: 160 };

/**
 * The dog is much too hot. Cool treats don't help, but its hair answers them: it is a sheep that sleeps on the dog's
 * head. Take that off.
 */
export class vantu_kel_level903 extends OfferLevel {
  eyes = needs(Sprite);
  sweat!: Node;
  shades!: Node;
  /** Wider than the curls' own box, which alone is judged. */
  wool!: Node;
  asleep!: Node;
  awake!: Node;
  /** Where the sheep lands. */
  sheepShadow!: Node;
  /** What the dog says to curls that still touch it, and to some that are only tapped. */
  advice!: Node;
  snoring!: Node;
  /** What it says to each of the other things. */
  refusals!: Node[];
  /** What it says when it is to go elsewhere, and about everything else that might cool it. */
  tired!: Node;
  ouch!: Node;
  scenery!: Node[];
  asides!: Node[];
  private isTap = false;
  protected readonly tapTravel = 5;
  protected override targetShare = 1 / 4;
  protected override raisesHeld = true;

  override onLoad() {
    super.onLoad();
    // the touch goes on to the curls
    listen(this, this.wool, { start: () => {} });
    for (const [i, place] of this.scenery.entries()) onTap(this, place, () => speakUp(this.asides[i]!));
  }

  protected override isAnswered() {
    return !this.isOffered(0);
  }

  /** Pressing the curls swells the dog. */
  protected override pressedBy(index: number) {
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
    const thing = this.bagArray[index]!;
    if (this.isTap || this.isEnd || this.isOffered(index) || thing.y < TOWEL.y + TOWEL.height) return;
    // what is carried elsewhere hears about that place
    speakUp(this.asides[this.scenery.findIndex(place => standsIn(thing, place))] ?? this.tired);
  }

  protected solved() {
    const { x, y } = this.target;
    const [sheep, iceCream] = [this.bagArray[0]!, this.bagArray[ICE_CREAM]!];
    this.asleep.active = false;
    this.awake.active = true;
    tween(sheep).to(0.5, { x: -222, y: -180 });
    tween(this.sheepShadow).wait(0.3).to(0.2, { opacity: 255 });
    tween(iceCream).wait(0.5).to(0.4, { x: -92, y: -215, angle: 15 }, backOut);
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
    speakUp(index ? (this.refusals[index - 1] ?? this.ouch) : this.isTap ? this.snoring : this.advice);
    shake(this.target.child(0)!);
    shiver(this.wool);
    this.eyes.picture = pic('dog-eyes-aghast');
    tween(this.eyes.node)
      .wait(0.8)
      .call(() => {
        if (!this.isEnd) this.eyes.picture = pic('dog-eyes-hot');
      });
  }
}

const { arc, at, block, bothSides, curve, disc, edged, inked, line, merged, outlined, oval, row } = paint;

// In front of the dog, even while a finger on the dog raises it. The scale counts for touches, which must be on what is
// seen, but not for an offer, which may also be made above the curls and beside the dog.
const thing = (icon: Picture, place: Place) =>
  node(icon.name, { y: -398, height: 300, scale: 0.5, zIndex: 1, ...place }, picture('icon', icon, square(0, 0, 320)));
const others = [
  thing(pic('folding-hand-fan'), { x: -215, width: 280 }),
  thing(pic('soft-ice-cream'), { width: 220 }),
  thing(pic('womans-hat'), { x: 215, width: 300, height: 220, anchorY: 0.7 }),
];
const towel = painting('towel', { y: TOWEL.y }, [
  edged(block(0, 0, 680, TOWEL.height, white, 18)),
  row(7, 92, x => block(x, 3, 46, 154, sky)),
]);

/** The colour of the dog's ears, so that the sheep passes for its hair. */
const WOOL = '#8A5A44';
const CURL = '#6B4333';
const FACE = '#F3D9BE';
const curl = (x: number, y: number, angle = 0) => at(x, y, curve(CURL, 6, arc(0, 0, 17, 13, 180, 360)), 1, angle);
const fleece = [
  inked(
    merged(
      [-86, -30, 30, 86].map((x, i) => disc(x, i % 3 ? -46 : -30, 96, WOOL)),
      bothSides([disc(96, 20, 92, WOOL), disc(52, 58, 100, WOOL)]),
      disc(0, 70, 104, WOOL),
    ),
  ),
  oval(0, 8, 200, 130, WOOL),
  [
    curl(-92, 24, 20),
    curl(-48, 66),
    curl(8, 82, -10),
    curl(58, 60, 15),
    curl(-84, -34),
    curl(-34, -62, 10),
    curl(104, 22, -20),
  ],
];
const asleep = painting('asleep', { x: 36, y: -8 }, [
  curl(-26, 8),
  curl(26, 8),
  curve(CURL, 5, [
    { x: -9, y: -14 },
    { x: 0, y: -22 },
    { x: 9, y: -14 },
  ]),
]);
const awake = painting('awake', { x: 36, y: -8, active: false }, [
  bothSides(at(56, 14, outlined(oval(0, 0, 52, 26, FACE)), 1, -20)),
  outlined(oval(0, -6, 96, 104, FACE)),
  bothSides([disc(20, 10, 30, white), disc(19, 9, 16, ink)]),
  curve(ink, 5, [
    { x: -9, y: -18 },
    { x: 0, y: -26 },
    { x: 9, y: -18 },
  ]),
  outlined(oval(0, -40, 20, 14, '#FF7F8F')),
]);
const wool = node(
  'wool',
  { width: 270, height: 210 },
  painting('legs', { y: -70 }, bothSides([line(ink, 24, 34, 0, 34, -34), line(ink, 24, 74, 0, 74, -34)])),
  painting('fleece', {}, fleece, breathing(1.6)),
  asleep,
  awake,
);
const curls = node('curls', { x: 75, y: 200, width: 160, height: 170, zIndex: 1 }, wool);

const sheepShadow = node('sheep shadow', { opacity: 0 }, groundShadow(-222, -280, 230));

const eyes = picture('eyes', 'dog-eyes-hot', { y: 296 });
const shades = picture('shades', 'dog-shades', { y: 382, opacity: 0 });
const sweat = node(
  'sweat',
  { y: 330 },
  ...[1, -1].map(side =>
    picture('drops', 'sweat-droplets', { ...square(side * 190, 0, 76), scaleX: side }, swaying(10, 0.6)),
  ),
);
const body = picture('body', 'sitting-dog', { anchorY: 0 }, breathing(0.9), eyes, shades, sweat);
const dog = node(
  'dog',
  { x: 75, y: 30, width: 360, height: 680 },
  node('figure', { y: -315, scale: 1.2 }, body),
  saying(
    'relief',
    { x: -60, y: 160, width: 300, height: 120, opacity: 0 },
    { tail: 50, lean: 30 },
    oneLine('好凉快！', 260, 60),
  ),
);
const says = (name: string, words: string) =>
  remark(name, words, { x: -236, y: -20, width: 236, height: 150 }, 'right');
const advice = says('advice', '又爬回来了！再远点！');
const snoring = says('snoring', '我的头发在打呼噜？');
const refusals = [
  says('fan talk', '咦，我的头发打喷嚏了！'),
  says('ice cream talk', '谁舔了我的冰淇淋？'),
  says('hat talk', '“有人啦！”……谁在说话？'),
];
const tired = says('tired', '热得走不动了……');
const ouch = says('ouch', '小心，烫手！');
const blazingSun = picture('blazing sun', 'sun-plain', square(255, 305, 200), swaying(12, 6));
/** In front of the dog, whose box reaches over them. */
const overhead = [blazingSun, node('cloud', { x: -166, y: 275, width: 200, height: 92 })];
const onLand = [
  node('palm', { x: 300, y: -10, width: 120, height: 300 }),
  node('hut', { x: -300, y: -70, width: 150, height: 220 }),
];
const asides = [
  ouch,
  says('too small', '这朵云太小，遮不住！'),
  says('no shade', '树荫老躲着我！'),
  says('oven', '里面像烤箱！'),
];

export default level(
  vantu_kel_level903,
  '小狗热得受不了啦！',
  {
    bagArray: [curls, ...others, dog],
    eyes,
    sweat,
    shades,
    wool,
    asleep,
    awake,
    sheepShadow,
    advice,
    snoring,
    refusals,
    tired,
    ouch,
    scenery: [...overhead, ...onLand],
    asides,
  },
  beach({ variant: 8, horizon: -150, sunless: true }, ...onLand),
  towel,
  groundShadow(75, -268, 380),
  sheepShadow,
  dog,
  ...overhead,
  glow(curls),
  curls,
  ...others,
  advice,
  snoring,
  ...refusals,
  tired,
  ...asides,
);

export const solve = [drag('curls', { to: [-230, 230] })];
export const wrong = [tap('curls'), drag('soft-ice-cream', { to: 'dog' })];
