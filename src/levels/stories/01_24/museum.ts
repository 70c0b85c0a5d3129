/*
 * Builds the rooms and exhibits that the museum level puts on its stages. hall lays out wall,
 * panelling, carpet, niches and ceiling through place, and whatever the caller passes comes after
 * them, so it is drawn over them. Pedestals take the room's own heights, and vases are stood on
 * them with the same x and top. What is needed twice, such as the diamond room, the tail and the
 * hideout, comes from functions that build new nodes at each call, while the fountain, peeker,
 * glitter, mural and cords are single constants.
 */
import { type Color, type NodeSpec, node, type Picture, pic, pics, picture, shape } from '#engine';
import { animals, dot, drawn, headPicture, stroke, tailPicture, tube } from '#puppet';
import { beckoning, coral, groundShadow, ink, paint, painting, square, standingAt, sun, swaying } from '#scenery';
import { board, CEILING, ceiling, place } from '../sets/places';

const MARBLE: Color = '#F1ECF6';
/**
 * Where the shafts stand; they grow upwards from here, so a pedestal with its top at -50 has a
 * shaft of -50 + 290 = 240.
 */
const PEDESTAL_FOOT = -290;

/** The colours of each room's wall and carpet. */
const ROOMS = {
  'diamond room': ['#B5D9D2', '#D9776F'],
  gallery: ['#E3A5A5', '#6F8FC9'],
  'vase room': ['#F6E0A0', '#6FB5A4'],
  court: ['#C9BDEB', '#E9E2F2'],
  'sea room': ['#CDF0F0', '#F2DCA6'],
} satisfies Record<string, [Color, Color]>;
const { darker, lighter } = paint;

/**
 * The x is the niche's place and also part of its name, so two niches of one room need different
 * x. With null the niche stays empty.
 */
const niche = (x: number, exhibit: Picture | null, wall: Color) =>
  shape(
    `niche ${x}`,
    { x, y: 270, width: 150, height: 200 },
    { fill: darker(wall, 0.18), line: lighter(wall, 0.6), lineWidth: 10, radius: 60 },
    ...(exhibit ? [picture('exhibit', exhibit, square(0, -26, 125))] : []),
  );

/** A room of the museum, with something in the niches of its wall. */
export function hall(name: keyof typeof ROOMS, exhibits: Record<number, Picture | null>, ...things: NodeSpec[]) {
  // The keys of exhibits are the niches' x, which Object.entries hands over as text, hence
  // Number(x). Keys like 0 and 240 come before '-240' whatever order they are written in, which
  // doesn't show, because niches 240 apart and 150 wide don't overlap.
  const [wall, carpet] = ROOMS[name];
  return place(
    name,
    { wall, stripes: darker(wall, 0.04), floor: '#E4C9A4' },
    shape('panelling', { y: -227, width: 1700, height: 130, anchorY: 0 }, { fill: darker(wall, 0.22) }),
    shape('carpet', { y: -440, width: 1700, height: 190 }, { fill: carpet, line: '#F2C879', lineWidth: 10 }),
    ...Object.entries(exhibits).map(([x, exhibit]) => niche(Number(x), exhibit, wall)),
    ceiling(),
    ...things,
  );
}

/**
 * Only x is shifted, so things in onFront count x from the shaft's middle but keep the room's y.
 * They come last and so lie over the marble.
 */
export const pedestal = (x: number, top: number, ...onFront: NodeSpec[]) =>
  node(
    `pedestal ${x}`,
    { x },
    groundShadow(0, PEDESTAL_FOOT, 170),
    board('shaft', { y: PEDESTAL_FOOT, width: 104, height: top - PEDESTAL_FOOT, anchorY: 0 }, MARBLE),
    board('foot', { y: PEDESTAL_FOOT + 10, width: 138, height: 28 }, MARBLE),
    board('top', { y: top - 12, width: 138, height: 28 }, MARBLE),
    ...onFront,
  );

/**
 * The faint diamond in plinth and the level's landing place for the real one both use this point,
 * so they can't drift apart.
 */
export const RING = { x: 0, y: 92 };
/** The diamond's empty ring on its cushion, over a plate that shows what is missing. */
export const plinth = () =>
  pedestal(
    RING.x,
    -50,
    board('plate', square(0, -130, 84), sun, picture('portrait', 'true-love-diamond', { width: 62, height: 57 })),
    shape('band', square(0, 4, 76), { form: 'circle', line: ink, lineWidth: 22 }),
    shape('gold', square(0, 4, 66), { form: 'circle', line: sun, lineWidth: 11 }),
    shape('cushion', { y: -36, width: 128, height: 36 }, { fill: '#C9506A', line: ink, radius: 18 }),
    picture('missing', 'true-love-diamond', { y: RING.y, opacity: 28 }),
  );

export const vaseOn = (x: number, top: number, size = 190) => picture('vase', 'beloved-vase', standingAt(x, top, size));

// ---- the hiding place

export const VASE_SIZE = 220;
/**
 * The pedestal, the vase and the peeker's x follow this point, but the tail has its own numbers
 * and must be moved by hand along with it.
 */
const HIDEOUT = { x: 270, top: -200 };
/**
 * The anchor is the tail's root, near its right edge: at 175 + 70 = 245 it lies behind the vase at
 * 270, and the fur reaches left to about 100.
 */
const RACCOON = { width: 170, height: 196, anchorX: 0.85, anchorY: 60 / 230 };

/** Its node lies in the middle of what shows beside the vase. */
export const stripyTail = (active: boolean) =>
  node(
    'tail',
    { x: 175, y: -130, active },
    picture('fur', tailPicture(animals.raccoon), { x: 70, y: -20, ...RACCOON }, swaying(9, 0.8)),
  );
/**
 * Waits small and inactive behind the vase, which is drawn later; the end of the first stage shows
 * it, lifts it to y 45 and grows it to full size.
 */
export const peeker = picture('peeker', headPicture(animals.raccoon, 'afraid'), {
  ...square(HIDEOUT.x, -90, 150),
  scale: 0.5,
  active: false,
});
/**
 * The level finds the vase in here by its name 'vase' to measure how near the light is.
 */
export const hideout = () =>
  node('hideout', {}, pedestal(HIDEOUT.x, HIDEOUT.top), vaseOn(HIDEOUT.x, HIDEOUT.top, VASE_SIZE));
/**
 * Serves both as the dark scene and as its lit copy, which must match in every niche.
 */
export const diamondRoom = (...things: NodeSpec[]) =>
  hall(
    'diamond room',
    { '-240': pic('amphora-plain'), 0: pic('moai-plain'), 240: pic('amphora-plain') },
    plinth(),
    ...things,
  );

// ---- the fountain

export const twinkle = (x: number, y: number, size: number) =>
  picture(`twinkle ${x}`, 'sparkles', square(x, y, size), beckoning(0.3, 0.7 + size / 200));
export const fountain = picture('fountain', 'museum-fountain', { x: 190, y: -270, active: false });
/** Fish bite on it, diamonds don't. Its handle is at its anchor. */
export const rod = drawn('museum rod', [-12, -200, 124, 290], () =>
  [
    tube('M0 0L78-190', 9, '#C98A55', 5),
    stroke('M78-190V28', ink, 4),
    dot(78, -34, 11, coral, 4),
    stroke('M78 28V54Q78 74 62 72Q50 68 52 54', ink, 7),
  ].join(''),
);
/** What the diamond throws on the walls. */
export const glitter = node(
  'glitter',
  { opacity: 0 },
  ...[-310, -200, -100, 10, 120, 220, 315].map((x, i) => twinkle(x, i % 2 ? 380 : 310, 70 + ((i * 17) % 40))),
);

// ---- the whale

export const WHALE = { x: -60, y: 330 };
/**
 * The three creatures hang at x -290, -85 and 120, the middle one 40 higher than its neighbours.
 */
export const mural = node(
  'mural',
  {},
  painting(
    'waves',
    {},
    paint.row(15, 120, x => paint.dome(x, -100, 130, 44, darker(ROOMS['sea room'][0], 0.22))),
  ),
  ...pics('tropical-fish-plain', 'jellyfish-plain', 'blowfish-plain').map((icon, i) =>
    picture(icon.name, icon, { ...square(i * 205 - 290, 90 + (i % 2) * 40, 100), opacity: 150 }),
  ),
);
/**
 * Anchored at their upper ends, they hang down from the ceiling at x -130 and 0, on both sides of
 * the whale. They belong to the room and stay when it falls.
 */
export const cords = node(
  'cords',
  { x: WHALE.x },
  ...[-70, 60].map(x => shape(`cord ${x}`, { x, y: CEILING, width: 6, height: 130, anchorY: 1 }, { fill: ink })),
);
