/*
 * Draws the scenes and props for a three-part chase after a runaway ring: an old town with a
 * banana peel, a drain with a party underneath, and a ballroom with a costume box. The ring is one
 * drawing, reused as prop, dream, crown and cake topping. Many pieces start inactive, at scale 0
 * or hidden by a mask, and the level's story steps bring them out. Positions round the drain come
 * from shared constants, because lid, hole, beam and mask have to line up.
 */
import { node, OverlapPolygon, type Place, part, pic, pics, picture, shape } from '#engine';
import { polygonMask } from '#polygons';
import {
  dot,
  drawn,
  friend,
  hatPicture,
  inked,
  oval,
  patterned,
  plain,
  repeated,
  stroke,
  topPicture,
  tube,
} from '#puppet';
import { beckoning, groundShadow, ink, paint, pink, square, street, sun, swaying, white } from '#scenery';
import { board, bunting, place } from '../sets/places';

/**
 * Returns bare SVG markup rather than a picture, so the ring can be a prop of its own and also be
 * set into a hat drawing.
 */
const drawRing = () =>
  tube('M-32 8A32 32 0 1 0 32 8A32 32 0 1 0-32 8', 11, sun, 5) +
  inked('M-26-48L-14-64H14L26-48L0-22Z', '#BDEBFF', 5) +
  stroke('M-20-48H20', white, 4);
const band = drawn('runaway ring', [-50, -70, 100, 120], drawRing);
/**
 * Enlarged by half and lifted by 58, as y counts downwards in SVG.
 */
const asCrown = () => `<g transform="translate(0 -58) scale(1.5)">${drawRing()}</g>`;
/**
 * Builds a new node on each call, since several rings can be in view at once. The place is spread
 * after the size and can override it.
 */
export const ring = (name: string, where: Place, ...inside: ReturnType<typeof swaying>[]) =>
  picture(name, band, { width: 100, height: 120, ...where }, ...inside);

// ---- the chase

export const oldTown = street({ variant: 3, time: 'dusk' });

export const peel = picture('peel', 'banana-peel', { x: -220, y: -440, width: 150, height: 130 });
/** Just in front of his feet. */
export const peelSpot = node('peel spot', { x: 215, y: -435 });
export const puffs = node(
  'puffs',
  { active: false },
  ...[
    [-335, -270],
    [-10, -360],
  ].map(([x, y]) =>
    node(
      `puff ${x}`,
      { x, y, scaleX: -1 },
      picture('puff', 'dashing-away-plain', square(0, 0, 100), beckoning(0.3, 0.3)),
    ),
  ),
);
/** What Swipe sees as he lies there. */
export const ringsInTheSky = node(
  'rings in the sky',
  { y: 200, scale: 0 },
  ...[-255, -85, 85, 255].map((x, i) =>
    ring(`dream ${i}`, { x, y: i % 3 ? 90 : 0, scale: 1.3, opacity: 220 }, swaying(25, 0.7 + i * 0.1)),
  ),
);

// ---- the drain

export const DRAIN = { x: -30, y: -400 };
const LID = { width: 280, height: 130 };
const ironLid = drawn(
  'drain cover',
  [-140, -65, 280, 130],
  () =>
    oval(0, 7, 135, 53, '#66727F', 6) +
    oval(0, -6, 135, 53, '#9AA7B5', 6) +
    repeated(5, i => {
      // The slots shorten towards the sides to follow the oval: 14, 22, 30, 22, 14 for i from 0 to
      // 4.
      const reach = 30 - Math.abs(i - 2) * 8;
      return tube(`M${(i - 2) * 42} ${-6 - reach}v${2 * reach}`, 8, '#FFE58A', 4);
    }),
);
/**
 * Shares place and size with the hole, so it covers the hole fully until it is pushed away.
 */
export const lid = picture('lid', ironLid, { ...DRAIN, ...LID });
export const lidEnd = node('lid end', { x: 235, y: DRAIN.y });
const hole = drawn(
  'lit drain',
  [-140, -65, 280, 130],
  () => oval(0, 0, 126, 48, '#7A5A45', 6) + oval(0, 12, 104, 32, '#FFE58A'),
);
/**
 * Its origin lies on the hole and its points are at y 0 or above, so raising scaleY from 0 lets
 * the light grow upwards out of the drain.
 */
export const beam = shape(
  'beam',
  { ...DRAIN, scaleY: 0 },
  {
    form: 'polygon',
    fill: '#FF8FD070',
    points: [
      { x: -120, y: 0 },
      { x: 120, y: 0 },
      { x: 330, y: 1400 },
      { x: -330, y: 1400 },
    ],
  },
);
/**
 * Waits at y -590 within the shaft, where the mask hides him. The level raises him to -150, which
 * is still below the rim at -48, so his feet stay out of sight.
 */
export const reveller = friend(
  'reveller',
  {
    animal: 'mouse',
    wears: 'clown',
    hat: { name: 'ring as a crown', color: sun, draw: asCrown },
    does: 'cheer',
    feels: 'laugh',
    holds: pic('trumpet'),
    shadow: false,
  },
  { y: -590, size: 400 },
);
/** Open to the top; below, the reveller ends at the rim of the hole. */
const shaft = [
  { x: -250, y: 700 },
  { x: -250, y: 0 },
  ...paint.arc(0, 0, 126, 48, 180, 360),
  { x: 250, y: 0 },
  { x: 250, y: 700 },
];
/**
 * They start on the drain at scale 0, ready to be thrown out of it.
 */
export const partyThings = pics('balloon', 'musical-notes', 'party-popper').map(icon =>
  picture(icon.name, icon, { ...square(DRAIN.x, DRAIN.y, 140), scale: 0 }, swaying(10, 0.9)),
);
/**
 * The order is one of depth: hole, beam, the reveller in his mask, then the party things. The arc
 * in shaft uses the hole's radii, 126 and 48, so the clipping follows the front rim; change them
 * together.
 */
export const drainCorner = node(
  'drain corner',
  {},
  street({ variant: 5, time: 'night' }),
  shape('glow', { ...DRAIN, width: 420, height: 190 }, { form: 'circle', fill: '#FFE58A50' }, beckoning(0.1, 0.5)),
  picture('hole', hole, { ...DRAIN, ...LID }),
  beam,
  node('shaft', DRAIN, part(OverlapPolygon, { points: shaft }), ...polygonMask(), reveller),
  ...partyThings,
);

// ---- the ball

const dancer = (x: number, who: Parameters<typeof friend>[1]) =>
  friend(`dancer ${x}`, { ...who, does: 'dance', feels: 'happy' }, { x, y: -225, size: 250 });
/**
 * The haze is drawn over the dancers and makes them look further away behind the arch.
 */
export const ballroom = place(
  'ballroom',
  { wall: '#7D6AA3', floor: '#C9A58A' },
  ...Array.from({ length: 54 }, (_, i) => {
    // Six bricks make a row, and odd rows are shifted by 110, half the spacing of 220, so that the
    // joints are staggered.
    const [column, row] = [i % 6, Math.floor(i / 6)];
    const where = { x: column * 220 - 600 + (row % 2) * 110, y: row * 120 - 170, width: 110, height: 44 };
    return shape(`brick ${i}`, where, { fill: '#8C7AB1', radius: 10 });
  }),
  shape('arch', { y: -230, width: 380, height: 480, anchorY: 0 }, { fill: '#FFE9B0', line: ink, radius: 60 }),
  dancer(-85, { animal: 'mouse', wears: 'clown', hat: 'party' }),
  dancer(85, { animal: 'frog', wears: 'pirate' }),
  shape('haze', { y: -227, width: 368, height: 400, anchorY: 0 }, { fill: '#FFE9B0A0', radius: 54 }),
  bunting(400),
  picture('mirror ball', 'mirror-ball', square(0, 385, 120), swaying(6)),
  ...[-290, 290].map(x =>
    picture(`lantern ${x}`, 'red-paper-lantern', { ...square(x, 400, 140), anchorY: 1 }, swaying()),
  ),
);

/** Its place is near the hem, so that it is taken wherever it is held against Minnow. */
export const disguise = node(
  'disguise',
  { x: -15, y: -300, width: 220, height: 340, anchorY: 0.15 },
  picture('coat', topPicture('trench'), { y: 70, width: 272, height: 280 }),
  picture('hat', hatPicture('detective'), { y: 245, width: 208, height: 160 }),
);
export const swimRing = picture('swim ring', 'ring-buoy', { ...square(125, -440, 130), angle: 12 });
export const costumeBox = board(
  'costume box',
  { x: -15, y: -390, width: 230, height: 130 },
  '#E9A75B',
  picture('masks', 'performing-arts', square(0, 0, 100)),
);

const iced = drawn(
  'ringed cupcake',
  [-100, -190, 200, 200],
  () =>
    patterned('M-70-76H70L52 0H-52Z', '#8FC9E8', stroke('M-38-76L-28 0M0-76V0M38-76L28 0', white, 7), 6) +
    inked('M-74-70Q-100-104-56-118Q-60-150-20-154Q0-170 6-184Q26-170 26-152Q62-148 56-118Q100-104 74-70Z', pink, 6) +
    plain('M-50-110Q0-96 50-112Q0-84-50-110Z', '#E87C9A') +
    dot(-46, -88, 5, white) +
    dot(40, -86, 5, white),
);
/**
 * A node apart from the ring, so that it can shrink to nothing while the ring remains.
 */
export const cake = picture('cake', iced, { width: 180, height: 180, anchorY: 0.05 });
/**
 * At y -270 it stands on the trolley, whose upper edge is at -440 + 172 = -268. Both start at the
 * same x and have to be moved alike.
 */
export const cupcake = node(
  'cupcake',
  { x: -560, y: -270, active: false },
  cake,
  ring('ring', { y: 175 }, swaying(8, 1)),
);
export const trolley = node(
  'trolley',
  { x: -560, y: -440, active: false },
  groundShadow(0, 0, 200),
  board('leg', { y: 85, width: 26, height: 140 }, sun),
  board('base', { y: 30, width: 150, height: 22 }, sun),
  board('top', { y: 160, width: 200, height: 24 }, white),
  ...[-55, 55].map(x => shape(`castor ${x}`, square(x, 12, 30), { form: 'circle', fill: ink })),
);
