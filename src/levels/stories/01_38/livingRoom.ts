/*
 * Builds the living room and the things with which its two games are played: the swirl on the
 * carpet with the fan and the spoon, and then the lamp, the eyes and the switch in the dark. Much
 * of it is made beforehand and hidden, by `active: false` or by opacity 0, and the story shows it
 * at its moment. Some things exist twice, such as the swirl on the carpet and its copy on the
 * spoon, or the sleeping bulb and the waking one, so that a change is a swap of nodes.
 */
import { type Color, type NodeSpec, node, particles, pic, picture, shape } from '#engine';
import { hand, inHand, inked, outfitOf, ownHands, ownOutfit, stroke } from '#puppet';
import { beckoning, cream, ink, square, swaying, white } from '#scenery';
import { cover } from '#story';
import { CEILING, ceiling, panes, place, rug } from '../sets/places';

export const room = place(
  'living room',
  { wall: '#D8EFD9', stripes: '#CBE8CE', floor: '#D9A574' },
  panes({ x: 520, y: 120 }),
  panes({ x: -520, y: 120 }),
  ceiling(),
  rug({ y: -420, width: 760, height: 230 }, '#FFEFE6'),
);
export const stool = picture('stool', 'wooden-stool', { x: -250, y: -335 });

// ---- the thing on the carpet

const SPOT = { x: 30, y: -420 };
/**
 * Waits unseen above the swirl and falls later, as the sprinkles do; both are children of the
 * swirl, so their places count from it.
 */
export const cherry = picture('cherry', 'cherries', { ...square(190, 250, 80), opacity: 0 });
export const sprinkles = picture('sprinkles', 'cocoa-sprinkles', { y: 160, opacity: 0 });
export const g1_shitNormal = picture('swirl', 'cocoa-swirl', SPOT, sprinkles, cherry);

/**
 * Plate and item are separate, so that the plate stays behind when the item is dragged. The
 * beckoning sits on the inner `look`, which leaves the outer node's position to the finger.
 */
const choice = (name: string, x: number, look: NodeSpec) => ({
  plate: shape(`${name} plate`, square(x, 290, 220), { form: 'circle', fill: cream, line: ink }),
  item: node(name, square(x, 290, 220), node('look', {}, beckoning(0.05, 1.4), look)),
});
export const choices = [
  choice('fan', -235, picture('picture', 'desk-fan', { scale: 0.72 })),
  choice('spoon', 235, picture('picture', 'serving-spoon', { scale: 0.78, angle: -45 })),
];

/**
 * Anchored at its lower edge, so that it shrinks down onto the spoon with every bite.
 */
export const mouthful = picture(
  'mouthful',
  'cocoa-swirl',
  { x: -64, y: -8, scale: 0.6, anchorY: 0 },
  picture('sprinkles', 'cocoa-sprinkles', { anchorY: 0 }),
  picture('cherry', 'cherries', square(8, 185, 80)),
);
export const spoonful = picture('spoonful', 'serving-spoon', { x: -10, y: -130, active: false }, mouthful);
/** The paw on its handle while she eats. */
export const lifting = ownHands('lifting', which => hand(which, [123, 188]));
export const gleam = particles('gleam', 'stars', { ...SPOT, active: false });

const splat = ([x, y, size]: number[], i: number) =>
  picture(`splat ${i}`, 'cocoa-splat', { ...square(x!, y!, size!), scaleX: i % 2 ? -1 : 1 });
const onWalls = [
  [-270, 300, 220],
  [250, 320, 190],
  [-110, 180, 150],
  [140, 170, 170],
  [-330, 70, 140],
  [340, 110, 130],
  [-150, -150, 150],
  [480, -60, 220],
  [-470, -100, 200],
];
const spray = { endless: true, startColor: '#7B4A2D', endColor: '#7B4A2D', direction: 115, speed: 1100 } as const;
/**
 * `walls` takes back the offset of `SPOT`, so the splats are given in the room's own coordinates:
 * 30 - 30 - 270 = -270 for the first.
 */
export const g1_shit = node(
  'mess',
  { ...SPOT, active: false },
  node('walls', { x: -SPOT.x, y: -SPOT.y }, ...onWalls.map(splat)),
  picture('puddle', 'cocoa-puddle', { y: -60, scale: 1.3 }),
  particles('spray', 'water', { y: -30 }, spray),
);
export const roaringFan = node(
  'roaring fan',
  { x: 250, y: -560, active: false },
  picture('picture', 'desk-fan', { anchorY: 0, scale: 0.8 }, swaying(7, 0.2)),
);
export const onLens = [
  [-270, -560, 330],
  [350, 200, 280],
].map((where, i) => node(`on the lens ${i}`, { opacity: 0 }, splat(where, i)));
export const spooning = ownHands('spooning', which => [
  ...hand(which, [110, 110], [60, 180], [110, 110]),
  ...inHand(which, pic('spoon')),
]);

// ---- the dark

const BULB = { y: -50, anchorY: 1 };
const DIM: Color = '#6D66A0';
/** Hardly a lamp in the dark: what strikes is that somebody sleeps. */
export const g2_badBulb = node(
  'bad bulb',
  {},
  picture('bulb', 'bulb-asleep', { ...BULB, color: DIM }, swaying(14, 1.6)),
  picture('dark shade', 'hanging-shade', { color: DIM }),
  picture('zzz', 'zzz', square(105, -95, 84), beckoning(0.15, 2)),
);
/**
 * Exported by itself because the story lets the lamp's voice come from it.
 */
export const shade = picture('shade', 'hanging-shade');
export const g2_goodBulb = node('good bulb', { active: false }, picture('bulb', 'bulb-awake', BULB), shade);
const halo = picture('halo', 'halo', { ...square(0, -105, 220), active: false });
const cone = [
  { x: -120, y: -60 },
  { x: 120, y: -60 },
  { x: 235, y: -572 },
  { x: -235, y: -572 },
];
export const beam = shape(
  'beam',
  { y: CEILING - 70, opacity: 110, active: false },
  { form: 'polygon', points: cone, fill: '#FFF3A8' },
);
export const g2_lightParts = [beam, halo];
/** Its touch area ends at the ceiling, below the sign. */
export const g2_lightNode = node(
  'lamp',
  { y: CEILING - 70, width: 280, height: 240, anchorY: 170 / 240 },
  halo,
  g2_badBulb,
  g2_goodBulb,
);

const eye = (x: number, gaze: number) =>
  shape(
    `eye ${x}`,
    { x, width: 46, height: 56 },
    { form: 'circle', fill: white },
    shape('pupil', square(gaze, 0, 22), { form: 'circle', fill: ink }),
  );
/**
 * The pair shares one box, 150 by 110, so the gap between the eyes can be touched too.
 */
const eyesAt = (name: string, x: number, y: number, gaze: number) =>
  node(name, { x, y, width: 150, height: 110 }, eye(-32, gaze), eye(32, gaze));
export const minnowsEyes = eyesAt("Minnow's eyes", -140, -20, 0);
export const radishsEyes = eyesAt("Radish's eyes", -255, -40, 8);
export const bunsEyes = eyesAt("Bun's eyes", 255, -30, -8);
/**
 * Only the pressed half is off centre, at y -16, so turning the rocker upside down looks like
 * pressing its other end.
 */
export const lightSwitch = shape(
  'light switch',
  { x: -285, y: 215, width: 96, height: 120, active: false },
  { fill: cream, line: ink, radius: 18 },
  shape(
    'rocker',
    { width: 48, height: 72 },
    { fill: white, line: ink, lineWidth: 5, radius: 10 },
    shape('pressed half', { y: -16, width: 38, height: 30 }, { fill: '#C9BFD6', radius: 6 }),
  ),
);
export const torch = picture('torch', 'yellow-torch', { x: 290, y: 232, angle: 180, active: false });
/**
 * The eyes come after the cover and so shine on top of it; switching this one node off removes
 * cover and eyes together.
 */
export const darkness = node('darkness', {}, cover('dark', '#221C3D'), radishsEyes, bunsEyes, minnowsEyes);
export const puddle = picture('puddle', 'cocoa-puddle', { y: -440, scale: 1.2, active: false });

/**
 * The chocolate is drawn first and the rim last: the rim reaches from -18 to 2 and hides the
 * chocolate's upper edge at -4.
 */
const bucket = () =>
  `<g transform="rotate(-10)">${
    inked('M-84-4Q-90 34-70 34Q-56 34-56 14Q-30 4-20 22Q-6 38 6 16Q40 4 50 24Q74 40 82-4Z', '#6B4028', 6) +
    inked('M-88-8L-66-126H66L88-8Z', '#8FC4E8') +
    stroke('M-76-52H76', '#6BA3CC', 10) +
    inked('M-96-18H96V2H-96Z', '#C4E3F7')
  }</g>`;
/** The clothes keep their cut, so that they still read as clothes. */
const dipped = (top: 'hoodie' | 'whites' | 'cardigan') => ({
  ...outfitOf('chocolate'),
  top,
  color: '#8A5636' as const,
});
export const dippedHoodie = ownOutfit('dippedHoodie', dipped('hoodie'));
export const dippedWhites = ownOutfit('dippedWhites', { ...dipped('whites'), hat: 'chef', hatColor: '#B57A50' });
export const dippedCardigan = ownOutfit('dippedCardigan', dipped('cardigan'));
export const underBucket = ownOutfit('underBucket', {
  ...dipped('hoodie'),
  hat: { name: 'chocolate bucket', color: '#8FC4E8', draw: bucket },
});
