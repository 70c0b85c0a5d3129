/*
 * Builds the kangaroo level on top of Unzipping, with one step more than the base class plans for:
 * the joey is first taken and then put down. Opening the zip shows the joey, and releasing the
 * opener brings mitten and basket in from the right. From then on pick() carries the joey along
 * until the mitten touches the basket, where putDown() plays the finale and starts the closing.
 * The flags in finshArr mean, in order, opened, taken, put down and closed.
 */
import {
  always,
  backOut,
  breathe,
  type Node,
  needs,
  node,
  type Point,
  picture,
  point,
  Skeletal,
  Skeleton,
  skeletal,
  tween,
} from '#engine';
import { appearsAtEnd, playFinale } from '#finale';
import { listen } from '#gestures';
import { level } from '#level';
import {
  coral,
  desert,
  glow,
  groundShadow,
  ink,
  paint,
  painting,
  remark,
  sky,
  speakUp,
  square,
  sun,
  sunDisc,
  white,
  wood,
} from '#scenery';
import { drag, wait } from '#solving';
import { eyes, plushToy, softBelly } from './plush';
import { Unzipping } from './Unzipping';
import { zip } from './zip';

/** The indices of the joey's seat in the pouch and of its basket. */
const SEAT = 2;
const BASKET = 3;

/** Lift a joey out of the pouch with a mitten and put it into the basket in the sun. */
export class vantu_kel_level1060 extends Unzipping {
  babyAnim = needs(Skeleton);
  /** The joey's holiday, close up. */
  snapshot!: Node;
  /** The joey asks for the mitten. */
  plea!: Node;
  /**
   * finshArr starts with three entries, so index 3 is undefined, and thus counts as not done,
   * until close() writes it. The slider waits for the first three flags.
   */
  protected override readonly closed = 3;
  protected readonly rightPlace = { x: 254, y: 264 };

  override onLoad() {
    super.onLoad();
    // A bare finger on the seat gets the plea, but not before the mitten is there nor after the
    // joey has been taken.
    listen(this, this.bagArray[SEAT]!, { start: () => this.hasPicker && !this.finshArr[1] && speakUp(this.plea) });
  }

  protected override solved() {
    super.solved();
    // Done after 1.2 + 0.4 = 1.6 seconds, before the base class plays the right action at 2.
    tween(this.snapshot).wait(1.2).show().to(0.4, { scale: 1, angle: 6 }, backOut);
  }

  protected override opened() {
    // The joey stays invisible until the slider has reached the lower end, since it is a node of
    // its own and not part of the pouch.
    this.babyAnim.node.opacity = this.bagArray[SEAT]!.opacity = 255;
  }

  /** Runs only once: later taps on the parked opener would push the basket away. */
  protected changeTools() {
    // released() sets hasPicker after this method returns, so the first call gets through.
    if (this.hasPicker) return;
    const [opener, picker, , basket] = this.bagArray as [Node, Node, Node, Node];
    const aside = { x: -300 };
    this.isRuning = true;
    speakUp(this.plea);
    // The recorded place moves by the same 300 as the node, from 617 to 317, which is also where
    // putDown() sets the joey.
    this.mountainPos[BASKET]!.pos = point.add(this.mountainPos[BASKET]!.pos, { x: -300, y: 0 });
    tween(opener).to(1, { x: -212, y: 263, scale: 0.5 });
    tween(basket).by(0.5, aside);
    // The mitten slides in beside the basket, from 479 to 179, then goes to its size and beckons
    // twice. With 0.5 + 1 + 2 seconds, touches stay locked for 3.5.
    tween(picker)
      .by(0.5, aside)
      .to(1, { x: 179, y: -184, scale: 0.8 })
      .repeat(2, beckon => beckon.by(0.5, { x: 100 }).by(0.5, { x: -100 }))
      .call(() => void (this.isRuning = false));
  }

  /** Once picked up, the joey goes wherever the mitten goes. */
  protected pick(touched: number[], delta: Point) {
    const joey = this.babyAnim.node;
    // True for a single move, the one in which the palm first meets the seat, because the flag is
    // set right after it.
    const isTaken = !this.finshArr[1] && touched.includes(SEAT);
    if (isTaken) this.finshArr[1] = 1;
    if (!this.finshArr[1]) return;
    joey.moveBy(delta);
    // The palm may have met the seat at its rim, so the joey slides the rest of the way to the
    // palm's middle. The gap is measured after moveBy(), or this move's delta would be counted
    // twice.
    if (isTaken) tween(joey).by(0.1, point.sub(this.bagArray[1]!.child(0)!.toSpaceOf(this.node), joey.position));
    // The flag keeps a later touch of the basket from starting the finale again.
    if (touched.includes(BASKET) && !this.finshArr[2]) this.putDown(joey);
  }

  private putDown(joey: Node) {
    // Stays locked without a gap: the mitten travels for 1 second, then startClosing() sets the
    // flag again for another.
    this.isRuning = true;
    this.finshArr[2] = 1;
    tween(joey).to(1, { x: 317, y: -200, scale: 0.8 });
    tween(this.bagArray[1]!)
      .to(1, { x: 317, y: 13, scale: 0.3 })
      .call(() => {
        playFinale(this.node);
        this.startClosing();
      });
  }
}

/**
 * The zip runs from 46 down to 46 - 304 = -258.
 */
const { slider, zone, opener, slit, line, pullOn, heart, heartBox, hand } = zip(46, 304);
/**
 * The palm must remain the first child, because that is what touchedBy() takes as the tool's tip.
 * At the mitten's scale of 0.8 it measures 56 by 48.
 */
const mitten = picture(
  'mitten',
  'soft-mitten',
  { x: 479, y: -184, width: 150, height: 185 },
  node('palm', { y: -40, width: 70, height: 60 }),
);
/**
 * Draws nothing: it marks where the joey can be taken and stays behind when the joey, a separate
 * node, is carried off.
 */
const seat = node('seat', { y: -120, width: 110, height: 150, opacity: 0 });
const basket = node(
  'basket',
  { x: 617, y: -200, width: 110, height: 150 },
  groundShadow(0, -114, 120),
  picture('cradle', 'woven-cradle', { x: -8, y: -72, width: 106, height: 86 }),
);
const { at, block, bothSides, dome, line: rod, outlined, oval } = paint;
/**
 * One drawing for two pairs: the small shades on the joey and the big ones in the snapshot.
 */
const lenses = [
  rod(ink, 7, -50, 12, 50, 12),
  bothSides([outlined(dome(25, 14, 44, -32, '#39406E')), rod(white, 4, 18, 6, 26, -4)]),
];
const shades = painting('shades', { y: 6, scale: 0 }, lenses, appearsAtEnd());
const snapshot = painting(
  'snapshot',
  { x: -50, y: -200, angle: -30, scale: 0, active: false },
  [
    outlined(block(0, -270, 500, 540, white, 12)),
    block(0, -200, 450, 445, sky),
    at(-140, 160, sunDisc(sun), 0.75),
    block(0, -200, 450, 130, '#F6DFA9'),
  ],
  node(
    'sunbather',
    { x: -10, y: 40, scale: 2 },
    picture('big joey', 'joey', { width: 140, height: 190 }),
    painting('big shades', { y: 6 }, lenses),
    picture('big cradle', 'woven-cradle', { y: -78, width: 140, height: 84 }),
  ),
  picture('big drink', 'tropical-drink', square(160, -110, 160)),
);
const holiday = painting(
  'holiday',
  { x: 290, y: -315, scale: 0 },
  [
    at(
      50,
      0,
      [outlined(block(0, 0, 12, 290, white, 6), dome(0, 250, 240, 96, coral), dome(0, 250, 90, 96, white))],
      1,
      14,
    ),
    outlined(oval(20, -4, 150, 50, sun)),
  ],
  picture('drink', 'tropical-drink', square(-30, -100, 120)),
  appearsAtEnd(),
);
const joey = skeletal(
  'joey',
  new Skeletal([picture('little one', 'joey', { width: 140, height: 190 }, ...eyes(24, 10), shades)], {
    idle: always(1.6, breathe('little one')),
  }),
  { y: -110, opacity: 0 },
  { animation: 'idle' },
);

/**
 * Needed twice, as the body's own pouch and as the one with the slit, which close() switches off.
 */
const pouch = () => picture('pouch', 'kangaroo-pouch', { y: -110 });
const body = skeletal(
  'kangaroo',
  plushToy(
    picture('tail', 'kangaroo-tail', { x: -120, y: -290, scaleX: -1, anchorX: 0.05 }),
    picture('left foot', 'kangaroo-foot', { x: -115, y: -330 }),
    picture('right foot', 'kangaroo-foot', { x: 115, y: -330, scaleX: -1 }),
    picture('body', 'kangaroo-body', { y: -60 }),
    pouch(),
    picture('left arm', 'kangaroo-arm', { x: -78, y: 110, anchorX: 0.9, anchorY: 0.85 }),
    picture('right arm', 'kangaroo-arm', { x: 78, y: 110, anchorX: 0.9, anchorY: 0.85, scaleX: -1 }),
    picture('head', 'kangaroo-head', { y: 185, anchorY: 0, scale: 0.82 }, ...eyes(38, 112)),
  ),
  {},
  { animation: '1' },
);
const tummy = softBelly(pouch(), slit);
/** The zip pull hangs here when it has done its work. */
const peg = painting('peg', { x: -212 }, [
  outlined(block(0, -335, 24, 690, wood, 12), block(0, 308, 60, 22, wood, 10)),
]);
const plea = remark('plea', '手太冰啦！戴手套抱我！', { x: -230, y: -50, width: 260, height: 170 }, 'right');

/**
 * In bagArray the seat and basket must match SEAT and BASKET, and the slider and zone must come
 * last, where Unzipping looks for them.
 */
export default level(
  vantu_kel_level1060,
  '帮袋鼠宝宝出来晒太阳。',
  {
    bagArray: [opener, mitten, seat, basket, slider, zone],
    bodyAnim: body,
    tummyAnim: tummy,
    babyAnim: joey,
    snapshot,
    heartBox,
    heart,
    hand,
    line,
    pullOn,
    plea,
  },
  desert({ variant: 4 }),
  groundShadow(-212, -335, 90),
  peg,
  groundShadow(0, -365, 440),
  holiday,
  body,
  tummy,
  zone,
  line,
  seat,
  joey,
  basket,
  slider,
  glow(mitten),
  mitten,
  opener,
  pullOn,
  plea,
  hand,
  heartBox,
  snapshot,
);

/**
 * The mitten passes the seat at (0, -80) before it goes to the basket. The waits cover the 3.5
 * seconds of changeTools() and the 2 from putDown() to the end of startClosing().
 */
export const solve = [
  drag('opener', { by: [0, -360] }),
  wait(3.7),
  drag('mitten', { to: [317, -160], through: [[0, -80]] }),
  wait(2.2),
  drag('slider', { by: [0, 360] }),
];
