/*
 * Builds the bath of the last stage and what is used in it: Minnow's coating, the sponge and
 * towel, the bubbles, the shower and the chick. All nodes but the tiles hang in `bath`, which
 * stays inactive until the stage shows it.
 */
import { keys, node, once, type Place, part, particles, pics, picture, Skeletal, Skeleton } from '#engine';
import { bathroom, glow, square, swaying } from '#scenery';

export const tiles = node('tiles', {}, bathroom({ variant: 1, bare: true, tone: 'blue', width: 1700 }));

/** Lies over Minnow and shows what she is covered in. */
export const roleSprite = picture('coating', 'coat-of-cocoa', { y: 10, width: 340, height: 440 });
/**
 * Taken in this order, foam after the sponge and sparkles after the towel.
 */
export const roleSpriteFrames = pics('coat-of-foam', 'coat-of-sparkles');
export const g3_items = [
  picture('sponge', 'bath-sponge', { x: -220, y: -440, width: 170, height: 140 }),
  picture('towel', 'bath-towel', { x: 220, y: -440, width: 180, height: 140 }),
];

const bubbles = [-170, 130, -90, 190, 40, -210, 90].map((x, i) =>
  picture(`bubble${i}`, 'rainbow-soap-bubble', square(x, -120 + (i % 3) * 70, 60 + (i % 4) * 14)),
);
/**
 * Each track finds its bubble by name; bubble 5, for one, rises by 280 + 2 * 60 = 400 while it
 * swells and fades.
 */
const riseAndBurst = bubbles.map(({ name }, i) => {
  const swell = [0.2, 1, 1, 1, 1.5];
  return keys(name, { y: [0, 280 + (i % 3) * 60], scaleX: swell, scaleY: swell, opacity: [255, 255, 255, 255, 0] });
});
/**
 * Stands still at speed 0 until the sponge's turn sets it going.
 */
export const g3_skeleton = node(
  'soap bubbles',
  { active: false },
  part(Skeleton, {
    data: new Skeletal(bubbles, { burst: once(1.8, ...riseAndBurst) }),
    animation: 'burst',
    speed: 0,
  }),
);

export const shower = particles('shower', 'water', { y: 20, active: false }, { amount: 70, spread: 85, speed: 800 });
const chickAt = (name: string, place: Place) =>
  picture(name, 'baby-chick', { ...square(160, -125, 110), ...place }, swaying(8, 1.4));
/** He dives into what was washed off Minnow, and hops on the rim as the next sweet. */
export const chick = chickAt('chick', {});
export const dippedChick = chickAt('dipped chick', { color: '#B9806A', active: false });
/**
 * The tub comes between the two chicks, so one sinks behind it and the other sits on its rim.
 */
export const bath = node(
  'bath',
  { active: false },
  roleSprite,
  chick,
  picture('tub', 'claw-foot-tub', { y: -250 }),
  dippedChick,
  g3_skeleton,
  shower,
  ...g3_items.flatMap(item => [glow(item), item]),
);
