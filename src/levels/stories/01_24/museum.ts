import { type Color, type NodeSpec, node, picture, shape } from '#engine';
import { animals, headPicture, tailPicture } from '#puppet';
import { beckoning, groundShadow, ink, square, standingAt, sun, swaying } from '#scenery';
import { board, CEILING, ceiling, place } from '../sets/places';

const MARBLE: Color = '#F1ECF6';
const PEDESTAL_FOOT = -290;

const niche = (x: number, exhibit: string) =>
  shape(
    `niche ${x}`,
    { x, y: 270, width: 150, height: 200 },
    { fill: '#8FBDB8', line: '#E3F1EC', lineWidth: 10, radius: 60 },
    picture('exhibit', exhibit, square(0, -26, 125)),
  );

/** A room of the museum, with something in the niches of its wall. */
export const hall = (name: string, exhibits: Record<number, string>, ...things: NodeSpec[]) =>
  place(
    name,
    { wall: '#B5D9D2', stripes: '#ADD3CC', floor: '#E4C9A4' },
    shape('panelling', { y: -227, width: 1700, height: 130, anchorY: 0 }, { fill: '#86B3B0' }),
    shape('carpet', { y: -440, width: 1700, height: 190 }, { fill: '#D9776F', line: '#F2C879', lineWidth: 10 }),
    ...Object.entries(exhibits).map(([x, exhibit]) => niche(Number(x), exhibit)),
    ceiling(),
    ...things,
  );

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

const HIDEOUT = { x: 270, top: -200 };
const RACCOON = { width: 170, height: 196, anchorX: 0.85, anchorY: 60 / 230 };

/** Its node lies in the middle of what shows beside the vase. */
export const stripyTail = (active: boolean) =>
  node(
    'tail',
    { x: 175, y: -130, active },
    picture('fur', tailPicture(animals.raccoon), { x: 70, y: -20, ...RACCOON }, swaying(9, 0.8)),
  );
export const peeker = picture('peeker', headPicture(animals.raccoon, 'afraid'), {
  ...square(HIDEOUT.x, -90, 150),
  scale: 0.5,
  active: false,
});
export const hideout = () => node('hideout', {}, pedestal(HIDEOUT.x, HIDEOUT.top), vaseOn(HIDEOUT.x, HIDEOUT.top, 220));
export const diamondRoom = (name: string, ...things: NodeSpec[]) =>
  hall(name, { '-240': 'amphora-plain', 0: 'moai-plain', 240: 'amphora-plain' }, plinth(), ...things);

// ---- the fountain

export const twinkle = (x: number, y: number, size: number) =>
  picture(`twinkle ${x}`, 'sparkles', square(x, y, size), beckoning(0.3, 0.7 + size / 200));
export const fountain = picture('fountain', 'museum-fountain', { x: 190, y: -270, active: false });
/** What the diamond throws on the walls. */
export const glitter = node(
  'glitter',
  { opacity: 0 },
  ...[-310, -200, -100, 10, 120, 220, 315].map((x, i) => twinkle(x, i % 2 ? 380 : 310, 70 + ((i * 17) % 40))),
);

// ---- the whale

export const WHALE = { x: -60, y: 330 };
export const cords = node(
  'cords',
  { x: WHALE.x },
  ...[-70, 60].map(x => shape(`cord ${x}`, { x, y: CEILING, width: 6, height: 130, anchorY: 1 }, { fill: ink })),
);
