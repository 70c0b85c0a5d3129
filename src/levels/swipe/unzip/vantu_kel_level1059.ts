/*
 * Builds the crocodile level on top of Unzipping, which runs the zip and calls back here.
 * Releasing the opener once the zip is open leads to changeTools, which brings the magnet. The
 * magnet's moves then reach pick, which hands a touched thing to fetch, and the end of that
 * animation reaches count. The sixth count sends the magnet away and starts the closing. Below the
 * class stand the scene's nodes, whose order in bagArray the code relies on, and a scripted
 * solution.
 */
import { audio, burst, type Node, node, pics, picture, pop, shape, skeletal, sound, tween } from '#engine';
import { bounce, popUp } from '#gestures';
import { level } from '#level';
import { cream, glow, ink, remark, sky, speakUp, square, sun, tabletop } from '#scenery';
import { drag, wait } from '#solving';
import { eyes, plushToy, softBelly } from './plush';
import { Unzipping } from './Unzipping';
import { zip } from './zip';

/** A toy crocodile has swallowed six things: a magnet fetches them out one by one. */
export class vantu_kel_level1059 extends Unzipping {
  /** Its children are the things as they lie on the rug once they are out. */
  rescued!: Node;
  burp!: Node;
  /** It asks for the zip to be closed. */
  plea!: Node;
  /** How many are still inside. */
  protected finshNum = 0;
  protected readonly rightPlace = { x: 274, y: -249 };

  override onLoad() {
    super.onLoad();
    // Must equal the length of `things` below, since count() starts the closing when this reaches
    // 0. With another number of things, the limit of 7 in pick() changes too.
    this.finshNum = 6;
  }

  /** Whoever grasps for a thing with bare fingers is shown the magnet. */
  protected override pressed(index: number) {
    super.pressed(index);
    // The things sit in bagArray without being movable, so a press on one reaches this hint
    // instead of a drag.
    if (this.hasPicker && this.inside.includes(this.bagArray[index]!)) bounce(this.bagArray[1]!);
  }

  protected override solved() {
    super.solved();
    this.plea.active = false;
    // The burp comes well before the two seconds after which the base class plays the right
    // action.
    this.after(0.5, () => {
      audio.effect(sound('burp'));
      speakUp(this.burp);
    });
  }

  protected override showHand() {
    super.showHand();
    popUp(this.plea);
  }

  /** The things hop one after the other until the magnet can be taken. */
  protected changeTools() {
    const [opener, picker] = this.bagArray as [Node, Node];
    this.isRuning = true;
    // released() sets hasPicker after this method returns, so the hops belong to the first call.
    // The sixth starts at 5 * 0.2 = 1 second, just as the magnet sets out.
    if (!this.hasPicker) for (const [i, thing] of this.inside.entries()) this.after(i * 0.2, () => bounce(thing));
    tween(opener).to(1, { x: -212, y: 263, scale: 0.5 });
    tween(picker)
      .wait(1)
      .to(1, { x: -202, y: -395, scale: 0.8 })
      .call(() => {
        // Touches have been ignored for 2 seconds by now, one of waiting and one of travel.
        this.isRuning = false;
        picker.opacity = 255;
        burst(this.node, 'stars', picker.position);
      });
  }

  protected pick(touched: number[]) {
    if (this.finshArr[1]) return;
    for (const index of touched) {
      const seen = this.mountainPos[index]!;
      // Indices 2 to 7 are the things; 8 and 9 are the slider and the zone, which the tip can
      // touch as well. The flag stays set, because pick() runs again with the next move while the
      // thing is still under the tip.
      if (index > 7 || seen.isRuning) continue;
      seen.isRuning = true;
      this.clickMusic();
      this.fetch(this.bagArray[index]!);
    }
  }

  /** The thing clings to the magnet, dances, and drops out of sight. */
  private fetch(thing: Node) {
    thing.moveTo(this.bagArray[1]!, { stay: true });
    tween(thing)
      .together(
        shrink => shrink.to(0.3, { scale: 0.3 }),
        dance => dance.jump(1, { x: -80, y: 0 }, 30, 4),
      )
      .together(
        drop => drop.by(0.3, { y: -300 }),
        fade => fade.to(0.3, { opacity: 0 }),
      )
      .hide()
      .call(() => {
        // Found by name, so a thing and its copy in `rescued` must be called the same.
        tween(this.rescued.child(thing.name)!).to(0.3, { scale: 1 }, pop);
        this.count();
      });
  }

  private count() {
    // Counted when a thing has dropped out of sight, not when it is touched, so the magnet doesn't
    // leave while one still hangs on it.
    if (--this.finshNum > 0) return;
    // Stops pick() and the magnet's glow, and is the last flag that canMove() needs before it lets
    // the slider go.
    this.finshArr[1] = 1;
    tween(this.bagArray[1]!)
      .to(1, { x: 225, y: 258, scale: 0.3 })
      .call(() => this.startClosing());
  }
}

const { slider, zone, opener, slit, line, pullOn, heart, heartBox, hand } = zip(180, 400);
const magnet = picture(
  'magnet',
  'magnet',
  { ...square(-262, -410, 190), scale: 0.5, opacity: 0 },
  node('reach', { width: 170, height: 190 }),
);
const things = pics('anchor', 'bicycle', 'key', 'alarm-clock', 'robot', 'shopping-cart');
/**
 * Two columns and three rows: thing 3 gets x 38 and y 82 - 82 = 0. They start inactive, and open()
 * shows a thing once the slider has come down to its height, the first row at 82.
 */
const swallowed = things.map((thing, i) =>
  picture(thing.name, thing, { ...square(i % 2 ? 38 : -38, 82 - Math.floor(i / 2) * 82, 92), active: false }),
);

// the robot lies below the tail
const rescued = node(
  'rescued',
  {},
  ...things.map((thing, i) =>
    picture(thing.name, thing, {
      ...square(i % 2 ? 272 : -272, [175, 175, -30, -30, -376, -130][i]!, 96),
      angle: i % 2 ? -12 : 12,
      scale: 0,
    }),
  ),
);

const burp = remark('burp', '嗝！', { x: 235, y: 350, width: 180, height: 84 }, 'left');
const plea = remark('plea', '快帮我拉上！', { x: 240, y: 345, width: 200, height: 100 }, 'left');

/**
 * Made twice, for the toy's body and for the tummy that carries the slit. When the zip is closed
 * the tummy is switched off, and the body's own belly is there in the same place.
 */
const belly = () => picture('belly', 'crocodile-belly', { y: -20 });
const body = skeletal(
  'crocodile',
  plushToy(
    picture('tail', 'crocodile-tail', { x: -130, y: -250, anchorX: 0.1, scaleX: -1 }),
    picture('left foot', 'crocodile-foot', { x: -130, y: -330 }),
    picture('right foot', 'crocodile-foot', { x: 130, y: -330 }),
    picture('left arm', 'crocodile-arm', { x: -150, y: 90, anchorX: 0.9 }),
    picture('right arm', 'crocodile-arm', { x: 150, y: 90, anchorX: 0.9, scaleX: -1 }),
    picture('body', 'crocodile-body', { y: -60 }),
    belly(),
    picture('head', 'crocodile-head', { y: 196, anchorY: 0, scale: 0.87 }, ...eyes(52, 190)),
  ),
  {},
  { animation: '1' },
);
const tummy = softBelly(belly(), slit);

export default level(
  vantu_kel_level1059,
  '鳄鱼玩偶吞了六样东西！',
  {
    bagArray: [opener, magnet, ...swallowed, slider, zone],
    bodyAnim: body,
    tummyAnim: tummy,
    heartBox,
    heart,
    hand,
    line,
    rescued,
    pullOn,
    burp,
    plea,
  },
  tabletop(
    { bare: true },
    shape('rug', { y: -30, width: 690, height: 850 }, { fill: sky, radius: 120 }),
    shape('rug inside', { y: -30, width: 620, height: 780 }, { fill: cream, radius: 90 }),
    shape('rug edge', { y: -30, width: 590, height: 750 }, { line: sun, lineWidth: 10, radius: 80 }),
  ),
  shape('shadow', { x: 14, y: -95, width: 430, height: 590, opacity: 30 }, { form: 'circle', fill: ink }),
  rescued,
  body,
  tummy,
  zone,
  line,
  ...swallowed,
  slider,
  glow(magnet),
  magnet,
  opener,
  pullOn,
  hand,
  heartBox,
  burp,
  plea,
);

/**
 * The waits outlast the locked stretches: 2 seconds for the change of tools, then 1.3 for the last
 * thing, 1 for the magnet and 1 in startClosing, 3.3 together. The drags of 420 exceed the zip's
 * 400 and are clamped at its ends.
 */
export const solve = [
  drag('opener', { by: [0, -420] }),
  wait(2.2),
  drag('magnet', {
    to: [-38, 140],
    through: [
      [38, 140],
      [38, -30],
      [-38, -30],
    ],
  }),
  wait(3.8),
  drag('slider', { by: [0, 420] }),
];
