/*
 * Lets the player push a floe towards the shore and then plays a proposal. start hands the floe to
 * the inherited slide; when the goal is met, arrive carries it the rest of the way and calls
 * propose once it has landed. propose starts the ending, the sounds and the poses, and shows the
 * hearts half a second later.
 */
import {
  audio,
  backOut,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  needsAll,
  node,
  part,
  picture,
  type Sound,
  sound,
  track,
  tween,
} from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { FloatEffect, paint, painting, snow, swaying, water, white } from '#scenery';
import { drag } from '#solving';
import { risingHearts, SlideTogether } from './SlideTogether';

/**
 * Positions within the drift node, which itself lies at x -95: the start of -130 is at -225 in the
 * level, and 135 ashore is at 40.
 */
const FLOE_X = { least: -137.24, start: -130, drifts: -36, ashore: 135 };

/** A penguin with a pebble is adrift, and his sweetheart is on the shore. Push the floe. */
export class vantu_kel_level_196 extends SlideTogether {
  stoneEff = needs(FloatEffect);
  emojis!: Node[];
  /** The floe with its passenger. */
  bg!: Node;
  weiSound!: Sound;
  penguins = needsAll(Friend);

  override start() {
    // Keeps the pebble from floating until propose enables it.
    this.stoneEff.enabled = false;
    // There is no upper limit, because past -36 the goal is met and arrive sets the final
    // position.
    this.slide(this.bg, { range: [FLOE_X.least, Number.POSITIVE_INFINITY], isThere: x => x > FLOE_X.drifts });
  }

  protected arrive() {
    tween(this.bg)
      .to(0.5, { x: FLOE_X.ashore })
      .wait(0.1)
      .call(() => this.propose());
  }

  private propose() {
    this.playEnding();
    this.gameRight(1);
    this.playLikeAnimSound();
    this.stoneEff.enabled = true;
    audio.effect(this.weiSound);
    // The order of the array decides the pose: index 0, him, spreads his hands, and index 1, her,
    // puts them to her cheeks.
    for (const [i, penguin] of this.penguins.entries())
      penguin
        .feel('love')
        .act('stand')
        .poseHands(i ? 'cheeks' : 'spread');
    // Waits as long as the offer clip lasts, so the hearts come when the gift is up.
    this.after(0.5, () => this.reveal(this.emojis));
  }
}

const { block, edged, polygon, line } = paint;
const RIPPLES = [
  [-280, -110],
  [-40, -80],
  [-120, -440],
  [60, -520],
  [-300, -560],
  [-20, -200],
  [-200, -700],
] as const;
const sea = painting('sea', {}, [
  block(0, -900, 1200, 880, water),
  RIPPLES.map(([x, y]) => line('#BFE6F7', 8, x - 45, y, x - 15, y + 9, x + 15, y, x + 45, y + 9)),
  edged(
    polygon('#A9DCF2', 600, -200, 170, -310, 170, -360, 230, -420, 600, -470),
    polygon(white, 600, -90, 290, -150, 200, -230, 170, -310, 230, -370, 600, -420),
  ),
]);
const him = friend(
  'him',
  { animal: 'penguin', wears: 'suit', feels: 'sad', shadow: false },
  { x: -25, y: 15, size: 400 },
);
const her = friend(
  'her',
  { animal: 'penguin', wears: 'winterCoat', hat: 'hairBow', feels: 'sad', does: 'wave', looks: 'left' },
  { x: 270, y: -310, size: 400 },
);
const pebble = picture('pebble', 'love-pebble', {}, part(FloatEffect, { reach: 12, seconds: 1.2 }));
/**
 * Floe, raft and gift are nested so that the slide, the swaying and the offer clip each have a
 * node of their own and don't overwrite one another's values.
 */
const floe = node(
  'floe',
  { x: FLOE_X.start, width: 300, height: 500, anchorY: 0.15 },
  node('raft', {}, swaying(2.5, 2.6), picture('ice', 'ice-floe'), him, node('gift', { x: 85, y: 42 }, pebble)),
);
/**
 * The path is made of node names from the level downwards, so renaming one of them would break the
 * track. Its first values equal the gift's own place at 85, 42, which avoids a jump.
 */
const offer = clip('offer', {
  tracks: [track('drift/floe/raft/gift', evenly(0.5, { x: [85, 115], y: [42, 190], scale: [1, 1.2] }, backOut))],
});
const hearts = [0, 270].map(x => risingHearts({ x, y: 110 }));

export default level(
  vantu_kel_level_196,
  '让两只企鹅见面。',
  { stoneEff: pebble, emojis: hearts, bg: floe, weiSound: sound('ding'), penguins: [him, her] },
  part(ClipPlayer, { clips: [offer] }),
  snow({ variant: 0, time: 'dawn', horizon: 20, bare: true }),
  sea,
  her,
  node('drift', { x: -95, y: -330 }, floe),
  ...hearts,
  rightMark({ x: -200, y: -100 }),
);

/**
 * Ends at -130 + 150 = 20, beyond the -36 that is needed.
 */
export const solve = [drag('floe', { by: [150, 0] })];
