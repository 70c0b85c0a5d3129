/*
 * Lets the player swipe a cow out of town, to the left or right, while the toys around it are
 * false leads. A swipe on the cow or its daydream calls leave, which slides both off the screen,
 * and arrive then swaps the town for the meadow and calls gameRight after a short celebration. A
 * toy that is dragged and has gone home again, or a click on the stall, leads to gameError
 * instead. The town and the meadow groups are children of one node and are switched by their
 * position in it.
 */
import {
  audio,
  burst,
  linear,
  type Node,
  node,
  pic,
  picture,
  type Sound,
  screen,
  sound,
  type Touch,
  tween,
} from '#engine';
import { bounce, clicks, draggable, onSwipe, trackFinger } from '#gestures';
import { ClassicLevel, level, rightMark, type WrongForm } from '#level';
import { friend } from '#puppet';
import {
  breathing,
  groundShadow,
  ink,
  leaf,
  meadow,
  paint,
  painting,
  sky,
  square,
  standingAt,
  street,
  sun,
  white,
} from '#scenery';
import { drag, swipe } from '#solving';

/** Further from its place than this, the cow no longer follows the finger. */
const LEASH = 100;

/** No toy keeps the cow in town: swipe it off to the meadow. */
export class vantu_kel_level_184 extends ClassicLevel {
  /** The cow, its daydream that goes with it, and the daydream's touch area. */
  m1!: Node;
  m11!: Node;
  m6!: Node;
  /** The toys. */
  m3!: Node;
  m4!: Node;
  m5!: Node;
  /** Its first child is the town, the others are the meadow. */
  m2!: Node;
  /** These bob at the end, in two pairs. */
  m7!: Node;
  m8!: Node;
  m9!: Node;
  m10!: Node;
  star!: Sound;
  protected override winTimes = { start: 0.3, before: 0.5, after: 0.7 };
  protected override wrongForm: WrongForm = { form: 'locked' };

  override start() {
    // Read once at the start, because the cow's x changes with the finger and the leash has to be
    // measured from a fixed point.
    const home = this.m1.x;
    // Cow and daydream take the same step, so they keep their distance. The leash is tested before
    // the step: 90 away, a move of 30 is still taken and ends at 120, and further moves are
    // ignored.
    const lead = ({ delta }: Touch) => {
      if (Math.abs(this.m1.x - home) > LEASH) return;
      for (const each of [this.m1, this.m11]) each.x += delta.x;
    };
    // Cow and daydream area answer alike. The area itself doesn't follow the finger; only the cow
    // and the painted daydream do.
    for (const area of [this.m1, this.m6]) {
      trackFinger(this, area, {}, { move: lead });
      onSwipe(this, area, {
        way: 'horizontal',
        sideways: 'any',
        // Gives the side as -1 or 1: a swipe from 0 to -160 yields -1, to the left.
        hit: ({ start, point }) => this.leave(Math.sign(point.x - start.x)),
      });
    }
    for (const toy of [this.m3, this.m4, this.m5]) {
      draggable(this, toy, {
        home: 0.1,
        easing: linear,
        miss: () => this.onBtnSound(),
        // Waits until the toy is back, so toy.position is its own place and not the spot where it
        // was dropped.
        returned: () => this.gameError(toy.position),
      });
    }
  }

  /**
   * The stall in the town calls this by name through clicks, so the method and that string must
   * change together.
   */
  onOKBtn({ current }: Touch) {
    if (this.takesMoves()) this.gameError(current.position);
  }

  /**
   * The target lies a full screen width from the centre, twice as far as the edge, so the cow ends
   * out of sight. With side -1 scaleX becomes 1 and the picture stays as drawn; with side 1 it is
   * mirrored.
   */
  private leave(side: number) {
    const x = side * screen.visible.width;
    this.decideWin();
    this.m1.scaleX = -side;
    audio.effect(sound('moo'));
    tween(this.m11).to(0.3, { x });
    // Both slides take 0.3 seconds, so one callback is enough for the two of them.
    tween(this.m1)
      .to(0.3, { x })
      .call(() => this.arrive());
  }

  private arrive() {
    // Index 0 is the town and goes dark; the meadow, flowers and friends after it light up.
    for (const [i, scene] of this.m2.children.entries()) scene.active = i > 0;
    // The toys are siblings of the scenes, not children of the town, so hiding the town doesn't
    // hide them.
    for (const toy of [this.m3, this.m4, this.m5]) toy.active = false;
    for (const each of [this.m7, this.m8]) bounce(each, { times: 8 });
    for (const each of [this.m9, this.m10]) this.after(0.1, () => bounce(each, { times: 8 }));
    burst(this.node, 'hearts', { x: -100, y: -60 });
    audio.effect(this.star);
    this.after(1.5, () => this.gameRight());
  }
}

const { disc, dome, line, outlined, oval } = paint;

const cow = node(
  'cow',
  square(-50, -130, 400),
  groundShadow(0, -185, 340),
  picture('body', 'cow', square(0, 0, 430), breathing()),
);
const dream = painting(
  'daydream',
  { x: -130, y: 245 },
  [
    outlined(disc(-60, -185, 26, white), disc(-40, -146, 44, white), oval(0, 0, 360, 240, white)),
    oval(0, 0, 320, 200, sky),
    disc(90, 44, 50, sun),
    dome(0, -6, 318, -94, leaf),
    dome(-50, -8, 210, 44, leaf),
  ],
  picture('flower', 'blossom', square(-50, -20, 80)),
  picture('friend', 'fluffy-sheep', { x: 50, y: -30, scale: 0.6 }),
);
/**
 * Has the centre and size of the daydream's large oval, 360 by 240, so the two small bubbles below
 * it lie outside the touch area.
 */
const dreamArea = node('daydream area', { x: -130, y: 245, width: 360, height: 240 });
const seller = friend(
  'toy seller',
  { animal: 'monkey', wears: 'clown', looks: 'left', hands: 'raise', reacts: true },
  { x: 265, y: -280, size: 380 },
);
const ball = picture('ball', 'soccer-ball', standingAt(-230, -475, 130));
const hat = picture('hat', 'womans-hat', standingAt(10, -480, 150));
const balloon = picture(
  'balloon',
  'balloon',
  square(200, 200, 190),
  painting('string to his paw', {}, line(ink, 5, -61, -83, -50, -140, -22, -196)),
);
const town = node(
  'town',
  {},
  street({ variant: 3 }),
  groundShadow(-230, -475, 110),
  groundShadow(10, -462, 140),
  seller,
  node('stall', { x: 265, y: -90, width: 160, height: 380 }, clicks(vantu_kel_level_184, 'onOKBtn')),
);

const happyCow = picture(
  'happy cow',
  'cow',
  standingAt(20, -360, 420),
  picture('joy', 'two-hearts', square(-130, 220, 110)),
);
const sheep = picture('sheep', 'fluffy-sheep', { x: -260, y: -360, scale: 1.4 });
const duck = picture('duck', 'duck', standingAt(282, -480, 160));
const butterfly = picture('butterfly', 'butterfly', square(-230, 60, 110));
const hidden = { active: false };
/**
 * The town must stay the first child, since arrive hides index 0 and shows the rest.
 */
const scenes = node(
  'scenes',
  {},
  town,
  node('meadow', hidden, meadow({ variant: 2 })),
  node(
    'flowers',
    hidden,
    ...[-120, 0, 120].map(x => picture('flower', x ? pic('tulip') : pic('sunflower'), standingAt(x, -490, 110))),
  ),
  node(
    'friends',
    hidden,
    groundShadow(20, -360, 340),
    groundShadow(-260, -442, 150),
    groundShadow(282, -480, 120),
    happyCow,
    sheep,
    duck,
    butterfly,
  ),
);

export default level(
  vantu_kel_level_184,
  '奶牛想去哪儿？',
  {
    m1: cow,
    m11: dream,
    m6: dreamArea,
    m2: scenes,
    m3: ball,
    m4: hat,
    m5: balloon,
    m7: happyCow,
    m8: butterfly,
    m9: sheep,
    m10: duck,
    star: sound('star'),
  },
  scenes,
  dream,
  dreamArea,
  cow,
  ball,
  hat,
  balloon,
  rightMark({ y: 200 }),
);

export const solve = [swipe('cow', { by: [-160, 0] })];
export const wrong = [drag('ball', { to: 'cow' })];
