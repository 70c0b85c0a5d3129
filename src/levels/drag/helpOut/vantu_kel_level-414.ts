/*
 * Runs a scene with one right move: carrying the fan to the stool. onLoad() hands the fan and its
 * target to bringTo(), which clicks, snaps the fan into place or shows the wrong mark. On arrival
 * coolDown() swaps the hot penguins and the hot bear for their cool versions, sets the penguins
 * fluttering and ends the level.
 */
import {
  audio,
  burst,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  node,
  part,
  picture,
  type Sound,
  sound,
  track,
} from '#engine';
import { showInstead, twoPoses } from '#finale';
import { level, rightMark } from '#level';
import { type FriendLook, friend } from '#puppet';
import {
  blue,
  coral,
  glow,
  groundShadow,
  leaf,
  livingRoom,
  paint,
  painting,
  shadowed,
  swaying,
  water,
  white,
  wood,
} from '#scenery';
import { drag } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/** The family melts while the only fan blows at the cactus. On the stool it lifts the penguins off their feet. */
export class vantu_kel_level_414 extends HelpLevel {
  tuyereNode!: Node;
  girlPosNode!: Node;
  boyNode!: Node;
  boyNode1!: Node;
  girl0Node!: Node;
  girl1Node!: Node;
  starSound!: Sound;

  override onLoad() {
    const fan = this.tuyereNode;
    this.bringTo(fan, this.girlPosNode, () => this.coolDown(), {
      // The draught is painted on the fan's right side. The fan starts mirrored and blows left at
      // the cactus; picking it up turns it towards the family, and going back home mirrors it
      // again.
      start: () => void (fan.scaleX = 1),
      returned: () => void (fan.scaleX = -1),
      why: '风吹不到企鹅一家。',
    });
  }

  private coolDown() {
    // The swap comes first, so the flutter below starts on penguins that are already shown.
    showInstead(this.girl0Node, this.girl1Node);
    showInstead(this.boyNode, this.boyNode1);
    audio.effect(this.starSound);
    burst(this.node, 'stars', this.tuyereNode.position);
    // The third child is the painted gale, which has no ClipPlayer, so the penguins must stay the
    // first two.
    for (const penguin of this.boyNode1.children.slice(0, 2)) {
      const flutter = penguin.get(ClipPlayer)!;
      // Double speed shortens the loops of 1 s and 1.2 s to 0.5 s and 0.6 s, and the different
      // lengths keep the two out of step.
      flutter.speed = 2;
      flutter.play();
    }
    this.gameBase.gameRight(1.5);
  }
}

const { arc, block, curve, line, outlined, oval } = paint;
/**
 * Runs without end, so the first and last angle must look the same: 0 and -360, or -32 and -32.
 */
const loop = (seconds: number, values: { angle: number[] }, playsOnLoad: boolean) =>
  part(ClipPlayer, {
    clips: [clip('loop', { tracks: [track('', evenly(seconds, values))], times: Number.POSITIVE_INFINITY })],
    playsOnLoad,
  });
/**
 * The curl starts at -90 degrees around a centre 20 px above the line's end, which is exactly
 * where the line stops.
 */
const gust = (x: number, y: number, length: number) => [
  line(water, 8, x, y, x + length, y),
  curve(water, 8, arc(x + length, y + 20, 20, 20, -90, 170)),
];

/**
 * The cage is narrowed, not the blades, so the blades turn inside a fixed ellipse instead of
 * carrying the squash round with them.
 */
const fan = picture(
  'fan',
  'heatwave-fan',
  { x: -20, y: -350, width: 200, height: 260, scaleX: -1 },
  node(
    'cage',
    { x: 16, y: 36, scaleX: 0.8 },
    picture('blades', 'heatwave-blades', {}, loop(0.4, { angle: [0, -360] }, true)),
  ),
  painting('draught', { x: 104, y: 10 }, [gust(0, 50, 40), gust(0, -10, 56)]),
);
// The spot reaches over the family and down to their feet: a fan that is held up or put down right before them counts too.
const spot = node('spot', { x: -255, y: 135, width: 560, height: 395, anchorX: 0.2, anchorY: 0.67 });
const stool = painting(
  'stool',
  { x: -260, y: -150 },
  outlined(
    block(-52, 0, 22, 140, wood, 8),
    block(52, 0, 22, 140, wood, 8),
    block(0, 50, 110, 16, wood),
    block(0, 130, 170, 30, coral, 14),
  ),
);

const penguins: FriendLook[] = [
  { animal: 'penguin', wears: 'beachShirt', color: coral },
  { animal: 'penguin', wears: 'tshirt', color: leaf },
];
const melting = node(
  'melting',
  {},
  painting('puddles', { y: -160 }, [oval(10, 0, 350, 56, '#A9DDF3'), oval(-60, -10, 70, 10, white)]),
  ...penguins.map((look, i) =>
    friend(
      `hot penguin ${i}`,
      { ...look, feels: i ? 'sweat' : 'dizzy', does: 'sit', reacts: true },
      { x: -70 + i * 150, y: -160, size: 320 },
    ),
  ),
);
/**
 * Inactive until coolDown(), which is also why its loops do not play on load.
 */
const flying = node(
  'flying',
  { active: false },
  ...penguins.map((look, i) =>
    friend(
      `cool penguin ${i}`,
      { ...look, feels: 'laugh', hands: 'spread', looks: 'left', shadow: false },
      { x: -110 + i * 90, y: 130 - i * 210, size: 290 },
      loop(1 + i * 0.2, { angle: [-32, -48, -32] }, false),
    ),
  ),
  painting(
    'gale',
    { x: -150, y: 130 },
    [gust(0, 150, 90), gust(20, -30, 70), gust(230, 240, 150), gust(-10, -130, 60)],
    swaying(2, 0.3),
  ),
);
const [hotBear, coolBear] = twoPoses(
  'bear',
  { animal: 'bear', fur: '#F4F1EA', wears: 'beachShirt', color: blue, looks: 'left' },
  { x: 255, y: -170, size: 480 },
  { feels: 'sweat', hands: 'fan', reacts: true },
  { feels: 'proud', accessory: 'shades', hands: 'hips' },
);

export default level(
  vantu_kel_level_414,
  '天气太热了，凉快一下。',
  {
    gameBase,
    tuyereNode: fan,
    girlPosNode: spot,
    boyNode: melting,
    boyNode1: flying,
    girl0Node: hotBear,
    girl1Node: coolBear,
    starSound: sound('star'),
  },
  gameBase,
  livingRoom({ variant: 3, bare: true, tone: 'peach', horizon: -70 }),
  groundShadow(-260, -150, 180),
  stool,
  spot,
  hotBear,
  coolBear,
  melting,
  flying,
  ...shadowed(picture('cactus', 'heatwave-cactus', { x: -280, y: -360, width: 170, height: 240 })),
  glow(fan),
  fan,
  rightMark({ x: 160, y: -350 }),
);

export const solve = [drag('fan', { to: [-250, 130] })];
/**
 * Far below and to the right of the spot's box, so it counts as a miss.
 */
export const wrong = [drag('fan', { to: [220, -350] })];
