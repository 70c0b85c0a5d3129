/*
 * Frees a jogger from the rain cloud that follows her. The wayside scrolls past in a loop while
 * she runs in place, and the player can drag an umbrella or a fan. Only the fan has a target;
 * dropped in the sky round the cloud it glides into position and blow sends the cloud off, stops
 * the road and brings out the sun. The ending runs on timed steps that must stay in tune with each
 * other.
 */
import { audio, backIn, type Node, node, part, picture, type Sound, sound, tween } from '#engine';
import { showInstead } from '#finale';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, FloatEffect, glow, paint, painting, park, pink, square, swaying, veil, white } from '#scenery';
import { drag } from '#solving';
import { SlotLevel } from './SlotLevel';

const TILE = 750;

/** No jogger outruns her own rain cloud. An umbrella only hides her; a fan blows it away. */
export class vantu_kel_level_1086 extends SlotLevel {
  /** The four tiles of the wayside. */
  m1!: Node;
  /** The umbrella, a decoy. */
  m2!: Node;
  /** The sky round the cloud; its first child is the fan at work. */
  m3!: Node;
  /** The cloud, the jogger, the fan, and the jogger in the sun. */
  m4!: Node;
  m5!: Node;
  m6!: Node;
  m7!: Node;
  gloom!: Node;
  vantu_kel_boxing!: Sound;

  override onLoad() {
    this.m7.active = false;
    // The fan first glides to the sky's own position, where the hidden gust is centred too, so
    // blow can exchange one for the other on the spot.
    this.springy(this.m6, { target: this.m3 }, () =>
      tween(this.m6)
        .to(0.3, this.m3.position)
        .call(() => this.blow()),
    );
    // Without a target the umbrella just springs back with the wrong mark.
    this.springy(this.m2);
    // Each round moves the whole row by one tile width, then recycles one tile, so the road
    // doesn't run out.
    tween(this.m1).forever(scroll => scroll.by(2, { x: -TILE }).call(() => this.recycleTile()));
  }

  /**
   * Sorts a copy, so the order of the children stays as it is. In the first round the tile at -750
   * goes to 1500 + 750 = 2250, right behind the last one.
   */
  private recycleTile() {
    const tiles = [...this.m1.children].sort((a, b) => a.x - b.x);
    tiles[0]!.x = tiles.at(-1)!.x + TILE;
  }

  private blow() {
    this.m6.opacity = 0;
    this.m3.child(0)!.active = true;
    audio.effect(this.vantu_kel_boxing);
    // The cloud needs 0.9 seconds and the gloom 1, so both are done when the swap below comes
    // after 1 second. backIn makes the cloud draw back a little before it flies off.
    tween(this.m4).by(0.9, { x: 800, y: 120, angle: -300 }, backIn);
    tween(this.gloom).to(1, { opacity: 0 });
    this.m1.stopTweens();
    this.m5.get(Friend)!.feel('surprise').act('stand');
    this.after(1, () => {
      showInstead(this.m5, this.m7);
      this.m3.active = false;
      this.rejoice(this.m7, 1);
    });
  }
}

const { arc, block, curve, disc, dome, edged, merged, row } = paint;
/**
 * Each strip is 2 wider than its tile, so neighbours overlap and no gap shows at the joint. The
 * three dashes are 250 apart, which carries on evenly into the next tile.
 */
const wayside = [
  block(0, -170, TILE + 2, 140, '#EBD3A8'),
  row(3, TILE / 3, x => block(x, -106, 110, 10, white, 5)),
  edged(block(-220, 0, 36, 170, '#C9A27A')),
  merged(disc(-280, 200, 130, '#A5D67C'), disc(-160, 200, 130, '#A5D67C'), disc(-220, 260, 160, '#A5D67C')),
  edged(dome(200, 0, 180, 90, '#A5D67C'), dome(290, 0, 120, 60, '#B9E094')),
];
const tiles = node('wayside', { y: -170 }, ...[-1, 0, 1, 2].map(i => painting(`tile ${i}`, { x: i * TILE }, wayside)));
const deer = { animal: 'deer', wears: 'sportsKit', color: pink, hat: 'headband' } as const;
const jogger = friend('jogger', { ...deer, does: 'run', feels: 'sad', reacts: true }, { x: 50, y: -290, size: 450 });
const sunny = node(
  'sunny',
  {},
  picture('sun', 'sun-with-face', square(225, 312, 200), beckoning()),
  friend('glad', { ...deer, does: 'cheer', accessory: 'shades' }, { x: 50, y: -290, size: 450 }),
);
const cloud = node(
  'cloud',
  { x: 50, y: 295 },
  picture('grump', 'grumpy-cloud', {}, part(FloatEffect, { reach: 10, seconds: 0.9 })),
);
const gust = node(
  'gust',
  { active: false },
  picture('waving', 'folding-hand-fan', square(0, 0, 190), swaying(25, 0.25)),
  painting(
    'wind',
    { x: 170 },
    [-50, 0, 50].map(y => curve(white, 9, arc(Math.abs(y), y + 30, 80, 30, 220, 360))),
    beckoning(0.2, 0.25),
  ),
);
/**
 * With the anchor at 0.15 the box runs from x -324 to 236 and takes in the cloud at 50, while the
 * position itself lies to the left of it. From there the gust blows to the right.
 */
const sky = node('sky', { x: -240, y: 290, width: 560, height: 240, anchorX: 0.15 }, gust);
const fan = picture('fan', 'folding-hand-fan', square(190, -415, 170));
const umbrella = picture('umbrella', 'umbrella', square(-190, -415, 170));
const gloom = veil('gloom', '#4A5578', 70);
const gameBase = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_1086,
  '赶走跟着她的乌云。',
  {
    gameBase,
    m1: tiles,
    m2: umbrella,
    m3: sky,
    m4: cloud,
    m5: jogger,
    m6: fan,
    m7: sunny,
    gloom,
    sister_laugh: sound('laugh'),
    vantu_kel_boxing: sound('whoosh'),
  },
  gameBase,
  park({ variant: 4, bare: true, horizon: -150 }),
  tiles,
  gloom,
  jogger,
  sunny,
  cloud,
  sky,
  umbrella,
  glow(fan),
  fan,
  rightMark({ x: -200, y: 260 }),
);

export const solve = [drag('fan', { to: 'cloud' })];
export const wrong = [drag('umbrella', { to: 'cloud' })];
