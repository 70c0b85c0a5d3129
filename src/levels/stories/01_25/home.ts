/*
 * Builds the props for two indoor scenes, a bedchamber with a dream to be wiped away and a kitchen
 * corner with a water machine, plus poses for hands that hold something. The nodes are made once
 * and shared: the level changes the same objects that are nested in the scenes here, such as
 * `waterMask` inside `glass`. GLASS, LEVEL and STREAM tie the water level, the band, the jet and
 * the nozzle together.
 */
import { Mask, node, type Picture, part, pic, picture, point, shape } from '#engine';
import { hand, inHand, ownHands } from '#puppet';
import {
  beckoning,
  bedroom,
  groundShadow,
  ink,
  kitchen,
  leaf,
  paint,
  painting,
  square,
  swaying,
  water,
  white,
} from '#scenery';
import { puffs, wipeLayer } from '#wipe';
import { board } from '../sets/places';

// ---- the dream

const DREAM = { x: 60, y: 200 };
/** Feels touches on the sleeper, who lies outside her own box. */
export const bed = node('bed', { x: -30, y: -285, width: 580, height: 190 });
export const bedchamber = node(
  'bedchamber',
  {},
  bedroom({ variant: 2, time: 'night', bare: true }),
  groundShadow(0, -470, 740),
  board('headboard', { x: -335, y: -300, width: 44, height: 350 }),
  board('footboard', { x: 335, y: -350, width: 44, height: 250 }),
  board('frame', { y: -410, width: 640, height: 56 }),
  shape('mattress', { y: -350, width: 630, height: 76 }, { fill: white, line: ink, radius: 30 }),
  shape('pillow', { x: -215, y: -296, width: 200, height: 80, angle: -8 }, { fill: '#FFF1F5', line: ink, radius: 38 }),
  bed,
);
export const quilt = picture('quilt', 'fish-quilt', { x: 80, y: -285, active: false });

/**
 * Spread after the position, so these parts exist from the start but stay unseen until the level's
 * first stage switches `bubbles` on; waking switches them off again.
 */
const hidden = { active: false };
export const bubbles = [
  picture('fish', 'dream-fish', { ...DREAM, ...hidden }),
  ...[
    [-270, 240],
    [305, -10],
  ].map(([x, y]) => picture(`heart ${x}`, 'sparkling-heart', { ...square(x!, y!, 90), ...hidden }, beckoning(0.2))),
  ...[
    [-190, -80, 34],
    [-150, -20, 54],
  ].map(([x, y, size]) =>
    shape(`puff ${x}`, { ...square(x!, y!, size!), ...hidden }, { form: 'circle', fill: '#FFC4DD', line: ink }),
  ),
];
/**
 * Sixteen points at steps of 22.5 degrees go once round a circle, then stretch to an ellipse with
 * radii 235 and 195. That lies 5 px within the 480 by 400 cloud picture at its widest and highest
 * points.
 */
const outline = Array.from({ length: 16 }, (_, i) => point.turned({ x: 1, y: 0 }, i * 22.5)).map(({ x, y }) => ({
  x: x * 235,
  y: y * 195,
}));
export const cloud = wipeLayer(
  'cloud',
  picture('mr right', 'mr-right-cloud', { width: 480, height: 400 }),
  { outline, sheds: puffs('#FFC4DD') },
  DREAM,
);
export const dream = node('dream', { opacity: 0, active: false }, ...bubbles, cloud);
/** What is left of the dream floats away. */
export const lastOfIt = node(
  'last of it',
  { x: 200, y: -60, scale: 0.55, opacity: 0 },
  picture('fish', 'dream-fish', {}, swaying(6)),
);

// ---- the water machine

/** Levels of the water in the glass, in px: above `enough` wins, above `most` overflows. */
export const LEVEL = { enough: 85, most: 129 };
export const STREAM = 250;
const GLASS = { x: 105, y: -295, width: 130, height: 150 };
/**
 * The jet starts 250 px above the foot of the glass, at -45; the nozzle sits 16 px higher, at -29,
 * and the pipe of the right button ends at this same height.
 */
const NOZZLE = GLASS.y + STREAM + 16;

/**
 * The water inside is full size from the start and only this mask's height shows it. Both stand on
 * their lower edge, so raising the height from 0 fills the glass upwards; at 85 the surface meets
 * the foot of the band.
 */
export const waterMask = node(
  'water level',
  { width: GLASS.width, height: 0, anchorY: 0 },
  part(Mask),
  shape('water', { width: GLASS.width, height: GLASS.height, anchorY: 0 }, { fill: water }),
);
const inGlass = { width: GLASS.width + 8, height: GLASS.height + 4, anchorY: 0 };
export const glass = node(
  'glass',
  { x: GLASS.x, y: GLASS.y },
  shape('inside', inGlass, { fill: '#F4FBFF', radius: 10 }),
  waterMask,
  shape(
    'band',
    { y: LEVEL.enough, width: GLASS.width, height: LEVEL.most - LEVEL.enough, anchorY: 0 },
    { fill: `${leaf}99`, line: '#3F9B3A', lineWidth: 4 },
  ),
  shape('rim', { ...inGlass, y: -3 }, { line: ink, radius: 10 }),
);
/**
 * Anchored at its upper end, so a growing height makes the water fall: at STREAM it reaches from
 * -45 down to -295, the foot of the glass.
 */
export const stream = shape(
  'stream',
  { x: GLASS.x, y: GLASS.y + STREAM, width: 20, height: 0, anchorY: 1 },
  { fill: water },
);
export const overflow = picture('overflow', 'glass-overflow', { x: GLASS.x, y: GLASS.y + 70, active: false });
const BUTTONS = { left: 60, middle: 170, right: 280, y: -440 };
/** All three look alike: their pipes tell them apart. */
const button = (name: string, x: number) =>
  shape(
    name,
    square(x, BUTTONS.y, 92),
    { form: 'circle', fill: '#DDF1FB', line: ink },
    picture('sign', pic('droplet'), square(0, 0, 52)),
  );
export const fishButton = button('to the fish', BUTTONS.left);
export const shoeButton = button('to the shoes', BUTTONS.middle);
export const tapButton = button('switch', BUTTONS.right);
/**
 * Two strokes along the same corners: 14 px of orange over 26 px of ink leaves a 6 px edge on both
 * sides.
 */
const pipe = (...corners: number[]) => [paint.line(ink, 26, ...corners), paint.line('#F2A33A', 14, ...corners)];
const { left, middle, right, y: under } = BUTTONS;
/**
 * Paint order matters where the pipes cross. The fish's pipe runs along y -374 and passes the
 * other two at x 170 and x 280; being first in the list, it goes beneath them, and the player can
 * follow each pipe to its end.
 */
const pipes = painting('pipes', {}, [
  pipe(left, under, left, -374, 318, -374, 318, 70, 270, 70),
  pipe(right, under, right, -343, 238, -343, 238, NOZZLE, GLASS.x, NOZZLE),
  pipe(middle, under, middle, -343, -44, -343, -44, -380),
]);
export const goldfish = picture('goldfish', 'tropical-fish-plain', square(0, -5, 90), swaying(12));
/** The fish once more, in her drink. */
export const stowaway = picture('stowaway', 'tropical-fish-plain', {
  ...square(-143, -100, 84),
  scale: 0.5,
  active: false,
});
export const splash = picture('splash', pic('sweat-droplets'), { ...square(0, 0, 100), opacity: 0 });
export const SPLASHES = { shoes: { x: -78, y: -405 }, fish: { x: 215, y: 120 } };
export const waterCorner = node(
  'water corner',
  {},
  kitchen({ variant: 7, bare: true }),
  groundShadow(170, -510, 420),
  shape(
    'bottle',
    { x: 165, y: 82, width: 220, height: 150 },
    { fill: '#A9DFF5', line: ink, radius: 56 },
    shape('water', { y: -12, width: 206, height: 112 }, { fill: water, radius: 46 }),
    goldfish,
  ),
  shape('machine', { x: 170, y: -242, width: 360, height: 526 }, { fill: '#FFF6E3', line: ink, radius: 40 }),
  shape('alcove', { x: GLASS.x, y: -170, width: 170, height: 300 }, { fill: '#7F8FA8', line: ink, radius: 24 }),
  board('tray', { x: GLASS.x, y: GLASS.y - 14, width: 180, height: 24 }, '#C3CCD9'),
  glass,
  stream,
  pipes,
  board('nozzle', { x: GLASS.x, y: NOZZLE, width: 56, height: 56 }, '#C3CCD9'),
  overflow,
  fishButton,
  shoeButton,
  tapButton,
);

const holdsOut = (thing: Picture) =>
  ownHands(`holds out ${thing.name}`, which => [...hand(which, [140, 150]), ...inHand(which, thing)]);
export const readsFortune = holdsOut(pic('fortune-cookie'));
/** Off her face, for the fish looks out of the glass. */
export const holdsDrinkAway = holdsOut(pic('glass-of-water'));
export const sips = ownHands('sips', which => [
  ...hand(which, [50, 190], [44, 204], [50, 190]),
  ...inHand(which, pic('glass-of-water')),
]);
