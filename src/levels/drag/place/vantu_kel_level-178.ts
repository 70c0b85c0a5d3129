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
  track,
  tween,
} from '#engine';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import { FloatEffect, forest, glow, ink, paint, painting, white } from '#scenery';
import { drag, tap } from '#solving';
import { PropLevel } from './PropLevel';

/** Hide and seek at night: everybody has had the same idea. */
export class vantu_kel_level_178 extends PropLevel {
  /** The torch, and the darkest bush. */
  m1!: Node;
  m2!: Node;
  /** All bushes, and how they look in the light. */
  m3 = needs(Sprite);
  img2!: Picture;
  /** The beam, and those whom it finds. */
  m4!: Node;
  m5!: Node;
  starNode!: Node;
  eyes!: Node;
  seeker = needs(Friend);
  bulletSound!: Sound;
  protected override winTimes = { start: 0.7, before: 0.7, after: 1 };

  start() {
    this.prop(this.m1, { target: this.m2, hit: () => this.aim() });
    onTap(this, this.m3.node, touch => this.wrongTouch(touch));
  }

  private aim() {
    this.gameState = 1;
    audio.effect(this.bulletSound);
    tween(this.m1)
      .to(0.3, { ...this.m2.position, angle: 0 })
      .call(() => this.shine());
  }

  private shine() {
    audio.effect(this.bulletSound);
    this.m3.picture = this.img2;
    this.eyes.active = false;
    this.m4.active = true;
    this.starNode.active = true;
    this.m5.active = true;
    tween(this.m5).to(0.5, { opacity: 255 });
    tween(this.m5).by(0.5, { y: 150 }, backOut);
    this.seeker.feel('amazed').poseHands('point');
    this.after(1, () => this.gameRight(() => this.laugh()));
  }

  private laugh() {
    for (const found of this.m5.children) found.get(Friend)!.feel('laugh').act('wave');
  }
}

const { disc, oval, polygon } = paint;
const BUSH = { x: 145, y: -290 };
const m3 = picture('bushes', 'bushes-dark', { y: -90 });
const m2 = node('darkest bush', { ...BUSH, width: 280, height: 200, anchorY: 0.05 });
const m1 = picture('torch', 'yellow-torch', { x: -40, y: -425, angle: -70 });
const m4 = painting('beam', { x: BUSH.x, y: BUSH.y + 66, active: false }, [
  polygon('#FFF3A844', -38, 0, 38, 0, 270, 420, -270, 420),
  paint.dome(0, 420, 540, 90, '#FFF3A844'),
]);
const hiders: [FriendLook, x: number, y: number][] = [
  [{ animal: 'fox', wears: 'stripedJumper' }, 0, -360],
  [{ animal: 'rabbit', wears: 'tshirt' }, -115, -410],
  [{ animal: 'hedgehog', wears: 'anorak', looks: 'left' }, 115, -410],
];
const m5 = node(
  'hiders',
  { x: BUSH.x, opacity: 0, active: false },
  ...hiders.map(([look, x, y]) =>
    friend(look.animal, { ...look, feels: 'surprise', shadow: false }, { x, y, size: 360 }),
  ),
);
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
  { x: -235, y: -460, size: 430 },
);

export default level(
  vantu_kel_level_178,
  '大家躲到哪儿去了？',
  { m1, m2, m3, m4, m5, img2: pic('bushes-lit'), starNode, eyes, seeker, bulletSound: sound('pop') },
  forest({ variant: 16, time: 'night', bare: true, horizon: 0 }),
  picture('far bushes', 'bushes-far', { y: -90 }),
  ...fireflies,
  m5,
  m3,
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
