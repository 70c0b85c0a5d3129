/*
 * Runs a hide and seek puzzle at night, won by dragging a torch onto the darkest bush. The drop
 * settles the win, the torch glides into place, and only then does the light come on: the bushes
 * change their picture, the beam and stars appear and the hiders rise. Taps on the hedges or the
 * bushes count as wrong and get a spoken answer. Most places are derived from one bush position,
 * so the tail, beam, eyes and hiders keep together when it is changed.
 */
import {
  audio,
  backOut,
  ClipPlayer,
  clip,
  type Node,
  needs,
  node,
  type Picture,
  part,
  particles,
  pic,
  picture,
  type Sound,
  Sprite,
  sound,
  type Touch,
  track,
  tween,
} from '#engine';
import { playFinale, vanishesAtEnd } from '#finale';
import { onTap, shake } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { castle, FloatEffect, glow, ink, paint, painting, swaying, white } from '#scenery';
import { drag, tap } from '#solving';
import { PropLevel } from './PropLevel';

/** Hide and seek at night: everybody has had the same idea. */
export class vantu_kel_level_178 extends PropLevel {
  /** The torch, and the darkest bush. */
  m1!: Node;
  m2!: Node;
  /** All bushes, and how they look in the light. */
  m3 = needs(Sprite);
  /**
   * Takes the place of the dark picture on the same sprite, so the bushes keep their position.
   */
  img2!: Picture;
  /** The beam, and those whom it finds. */
  m4!: Node;
  m5!: Node;
  starNode!: Node;
  eyes!: Node;
  topiary!: Node;
  foxTail!: Node;
  seeker = needs(Friend);
  bulletSound!: Sound;
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };

  override start() {
    this.prop(this.m1, { target: this.m2, hit: () => this.aim() });
    onTap(this, this.topiary, touch => this.wrongTouch(touch, { why: '别看我，我是棵树。' }));
    onTap(this, this.m3.node, touch => this.hush(touch));
  }

  /** The hiders feel safe in the dark, but pull in the tail. */
  private hush(touch: Touch) {
    this.wrongTouch(touch, { why: '太黑啦，你看不见我们！' });
    shake(this.m3.node, { times: 4 });
    // The tail slips from x 5 to x 145 behind the bushes, stays for a second and comes out again
    // more slowly.
    tween(this.foxTail).to(0.1, { x: BUSH.x }).wait(1).to(0.5, { x: TAIL_X });
  }

  /**
   * The win is decided before the torch starts to glide, and the light waits for the end of that
   * tween.
   */
  private aim() {
    this.decideWin();
    audio.effect(this.bulletSound);
    // Torch and bush are both direct children of the level, so the position of one can serve as
    // the goal of the other.
    tween(this.m1)
      .to(0.3, { ...this.m2.position, angle: 0 })
      .call(() => this.shine());
  }

  private shine() {
    audio.effect(this.bulletSound);
    this.m3.picture = this.img2;
    // The peeking eyes are drawn in front of the bushes and would otherwise go on blinking there
    // in the light.
    this.eyes.active = false;
    playFinale(this.node);
    this.m4.active = true;
    this.starNode.active = true;
    // The group must be active before it fades in. Fade and rise are two tweens at once because
    // only the rise uses the overshooting ease.
    this.m5.active = true;
    tween(this.m5).to(0.5, { opacity: 255 });
    tween(this.m5).by(0.5, { y: 150 }, backOut);
    this.seeker.feel('amazed').poseHands('point');
    // The rise takes 0.5 seconds, so the hiders stand still for another half second before the win
    // is reported.
    this.after(1, () => this.gameRight(() => this.laugh()));
  }

  private laugh() {
    // Every child of this group must carry a Friend, or the lookup yields nothing and the call
    // fails.
    for (const found of this.m5.children) found.get(Friend)!.feel('laugh').act('wave');
  }
}

const { at, block, bothSides, disc, edged, merged, oval, polygon } = paint;
/**
 * The anchor for the drop zone, tail, beam, eyes, hiders and stars, and for the solving drag.
 */
const BUSH = { x: 145, y: -290 };
const TAIL_X = BUSH.x - 140;
const m3 = picture('bushes', 'bushes-dark', { y: -90 });
/**
 * With the anchor near the bottom, the zone reaches from y -300 to -100 and from x 5 to 285. The
 * solving drag ends at y -190, close to its middle.
 */
const m2 = node('darkest bush', { ...BUSH, width: 280, height: 200, anchorY: 0.05 });
const m1 = picture('torch', 'yellow-torch', { x: -40, y: -425, angle: -70 });
/**
 * Narrow at the torch, 76 wide, and 540 wide at a height of 420.
 */
const m4 = painting('beam', { x: BUSH.x, y: BUSH.y + 66, active: false }, [
  polygon('#FFF3A844', -38, 0, 38, 0, 270, 420, -270, 420),
  paint.dome(0, 420, 540, 90, '#FFF3A844'),
]);
const HEDGE = '#6DBB8E';
/**
 * Sets merged leaf shapes on a trunk in a pot. The four leaf strokes alternate sides: their x runs
 * -28, 28, -28, 28 while their height climbs from 130 by 18 at a time.
 */
const clipped = (x: number, y: number, ...shapes: paint.Art[]) =>
  at(x, y, [
    edged(block(0, 50, 22, 60, '#8A6A52'), polygon('#C9B8D8', -44, 0, 44, 0, 58, 60, -58, 60)),
    merged(...shapes),
    paint.times(4, i => paint.curve('#4F9A74', 4, paint.arc((i % 2) * 56 - 28, 130 + i * 18, 12, 10, 190, 350))),
  ]);
/** Hedges in the shapes of animals, to draw suspicion. */
const trimmed = painting('trimmed hedges', {}, [
  clipped(
    -245,
    -50,
    disc(0, 160, 150, HEDGE),
    disc(10, 262, 110, HEDGE),
    oval(-16, 350, 40, 120, HEDGE),
    oval(38, 350, 40, 120, HEDGE),
    disc(-80, 130, 50, HEDGE),
  ),
  clipped(
    -5,
    -10,
    oval(0, 150, 180, 116, HEDGE),
    disc(46, 242, 96, HEDGE),
    oval(104, 234, 60, 28, HEDGE),
    polygon(HEDGE, -50, 190, -112, 226, -88, 140),
  ),
  clipped(
    255,
    -30,
    disc(0, 160, 146, HEDGE),
    disc(0, 272, 124, HEDGE),
    bothSides([disc(50, 326, 50, HEDGE), disc(74, 190, 54, HEDGE), disc(54, 108, 58, HEDGE)]),
  ),
]);
/** Takes the touches on the hedges. The picture of the bushes also covers their lower half, with an empty part. */
const topiary = node('topiary', { y: -60, width: 750, height: 430, anchorY: 0 });
const foxTail = painting(
  'fox tail',
  { x: TAIL_X, y: BUSH.y + 40 },
  at(0, 0, paint.outlined(oval(0, 56, 56, 130, '#E8793F'), paint.dome(0, 88, 48, 36, '#E8E0D8')), 1.1, 42),
  swaying(9, 1.4),
  vanishesAtEnd(),
);
/**
 * Places are relative to the group, which stands at the bush's x, so the rabbit at -125 appears at
 * 20 in the level. The group's rise adds 150 to each y.
 */
const hiders: [FriendLook, x: number, y: number][] = [
  [{ animal: 'giraffe', wears: 'pyjamas' }, 10, -270],
  [{ animal: 'fox', wears: 'stripedJumper' }, 0, -400],
  [{ animal: 'rabbit', wears: 'tshirt', looks: 'left' }, -125, -420],
  [{ animal: 'hedgehog', wears: 'anorak' }, 125, -420],
];
const m5 = node(
  'hiders',
  { x: BUSH.x, opacity: 0, active: false },
  ...hiders.map(([look, x, y]) =>
    friend(look.animal, { ...look, feels: 'surprise', shadow: false }, { x, y, size: 360 }),
  ),
);
/**
 * One round lasts 3.8 seconds: dark for 3, a fade of 0.1, eyes in view for 0.6 and a fade back.
 */
const peek = clip('peek', {
  times: Number.POSITIVE_INFINITY,
  tracks: [
    track('', {
      opacity: [
        [0, 0],
        [3, 0],
        [3.1, 255],
        [3.7, 255],
        [3.8, 0],
      ],
    }),
  ],
});
/**
 * Three pairs of eyes, each eye 13 to the side of its pair's middle and each pupil 4 further left.
 * The opacity of 0 matches the first key of the clip, so nothing flashes up on loading.
 */
const eyes = painting(
  'eyes',
  { ...BUSH, opacity: 0 },
  [
    [-90, 80],
    [0, 150],
    [85, 90],
  ].map(([x, y]) => [-13, 13].map(by => [oval(x! + by, y!, 20, 26, white), disc(x! + by - 4, y!, 10, ink)])),
  part(ClipPlayer, { clips: [peek], playsOnLoad: true }),
);
const fireflies = [
  [-290, 70],
  [-190, 110],
  [-20, 120],
  [60, 70],
  [220, 110],
  [310, 60],
].map(([x, y], i) =>
  painting(
    `firefly ${i}`,
    { x, y },
    [disc(0, 0, 36, '#FFF3A833'), disc(0, 0, 12, '#FFF3A8')],
    part(FloatEffect, { reach: 12 }),
  ),
);
const starNode = particles('stars', 'stars', { x: BUSH.x, y: 60, active: false });
const seeker = friend(
  'seeker',
  { animal: 'deer', wears: 'raincoat', feels: 'think', hands: 'salute', reacts: true },
  { x: -235, y: -480, size: 400 },
);

export default level(
  vantu_kel_level_178,
  '大家躲到哪儿去了？',
  { m1, m2, m3, m4, m5, img2: pic('bushes-lit'), starNode, eyes, topiary, foxTail, seeker, bulletSound: sound('pop') },
  castle({ variant: 1, time: 'night', bare: true, horizon: 60 }),
  trimmed,
  ...fireflies,
  m5,
  foxTail,
  m3,
  topiary,
  m2,
  eyes,
  m4,
  seeker,
  glow(m1),
  m1,
  starNode,
  rightMark({ x: -220, y: 270 }),
);

export const solve = [drag('torch', { to: [BUSH.x, BUSH.y + 100] })];
export const wrong = [tap([0, 0])];
