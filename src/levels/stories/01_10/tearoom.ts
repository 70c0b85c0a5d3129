/*
 * Builds the tea room and its props once, as shared nodes that the level script imports, shows,
 * hides and moves. The room, the table and the gateau are separate groups, so that a prop can
 * stand between them or move without the rest. Table parts are placed from `TABLE` and cake parts
 * from `CAKE`, while the drop targets sit among them as plain points to measure distances from.
 */
import { node, type Picture, particles, pic, picture, shape } from '#engine';
import { type Eyes, eyesPicture, FEATURES, type Mouth, mouthPicture } from '#puppet';
import { beckoning, coral, ink, square, swaying, white } from '#scenery';
import { thoughtCloud } from '#story';
import { cake } from '../sets/cake';
import { board, panes, place } from '../sets/places';

/**
 * Bigger things are lifted higher, so that all stand on the shelf, whose top is at 263. The
 * teapot, 130 high, is centred at 319.2 and its box ends at 254.2; the overlap of a few pixels
 * keeps it from floating.
 */
const onShelf = (icon: Picture, x: number, size = 110) => picture(icon.name, icon, square(x, 262 + size * 0.44, size));
export const teapot = onShelf(pic('teapot'), 312, 130);
export const honey = onShelf(pic('honey-pot'), 118, 100);
export const sun = picture('sun', 'sun', square(45, 60, 100));
export const tearoom = place(
  'tearoom',
  { wall: '#F9DDE5', stripes: '#F5CFDA', floor: '#C48F6C' },
  board('shelf', { x: 215, y: 250, width: 300, height: 26 }, '#D9995F'),
  panes({ x: -215, y: 275, width: 220, height: 250 }, sun, picture('cloud', 'cloud', square(-50, 0, 120))),
  picture('other plant', 'potted-plant', square(620, -120, 260)),
  picture('door', 'door', square(-620, -30, 460)),
);

/** What he sees before him has the tag of a tea bag on it. The coffee hasn't. */
export const wish = node(
  'wish',
  { x: 0, y: 122, width: 170, height: 136, active: false },
  ...thoughtCloud({ width: 170, height: 136 }, [-98, -76, 24], [-76, -46, 36]),
  picture('tea', 'teacup-without-handle', square(0, 0, 100), beckoning()),
);

const TABLE = { x: -110, y: -235 };
const coaster = (name: string, x: number) =>
  shape(name, { x, y: -264, width: 112, height: 46 }, { form: 'circle', fill: '#8FC9B5', line: ink, lineWidth: 5 });
/** The critic takes his tea from the hand, too. */
const critic = node('critic', { x: -215, y: -75 });
/** The cloth is as good as the coasters, from where a cup is clear of the cake. */
const cloth = [node('between', { x: -238, y: -235 }), node('before him', { x: -232, y: -165 })];
/**
 * A drink counts as served within 100 of one of these points. The tea's hiding place at (-56,
 * -160) is about 158 from the nearest, the first coaster, so it doesn't count as served before it
 * is moved. Keep that gap when adding a point.
 */
export const cupEndPosArr = [coaster('coaster', -175), coaster('other coaster', -300), ...cloth, critic];
export const table = node(
  'table',
  {},
  ...[-200, -100, 0, 100, 200].map(x =>
    shape(
      `scallop ${x}`,
      { x: TABLE.x + x, y: TABLE.y - 275, width: 106, height: 90 },
      { fill: coral, line: ink, radius: 45 },
    ),
  ),
  shape('cloth', { x: TABLE.x, y: TABLE.y - 135, width: 506, height: 290 }, { fill: white, line: ink, radius: 24 }),
  ...[-190, -114, -38, 38, 114, 190].map((x, i) =>
    picture(`berry ${x}`, 'strawberry', square(TABLE.x + x, TABLE.y - (i % 2 ? 120 : 200), 62)),
  ),
  shape('top', { ...TABLE, width: 540, height: 130 }, { form: 'circle', fill: white, line: ink }),
  ...cupEndPosArr,
);

const CAKE = { x: 30, y: -222 };
/**
 * Ordered from whole to smallest, because each bite hides one entry and shows the next. `!i` makes
 * only the first visible at the start.
 */
export const cakes = [1, 0.78, 0.52].map((left, i) => cake(`cake ${i}`, { scaleX: -1, active: !i }, left));
const onCake = (y: number, { width, height }: typeof FEATURES.eyes) => ({
  x: -12,
  y,
  width: 6 * width,
  height: 6 * height,
});
const faceOfCake = (eyes: Eyes, mouth: Mouth) =>
  node(
    `${eyes} cake`,
    { active: false },
    picture('eyes', eyesPicture(eyes), onCake(62, FEATURES.eyes)),
    picture('mouth', mouthPicture(mouth), onCake(36, FEATURES.mouth)),
  );
/** A cake may well be afraid of a critic. */
export const scared = faceOfCake('scared', 'wavy');
export const relieved = faceOfCake('happy', 'grin');
export const flame = picture('flame', 'fire', { ...square(62, 246, 74), active: false }, swaying(7, 0.6));
export const smoke = particles(
  'smoke',
  'smoke',
  { x: 62, y: 225, active: false },
  { amount: 9, size: 18, endSize: 44 },
);
export const gateau = node(
  'gateau',
  CAKE,
  shape('candle', { x: 62, y: 165, width: 22, height: 90 }, { fill: '#8FC9F0', line: ink, lineWidth: 5, radius: 6 }),
  shape('wick', { x: 62, y: 217, width: 6, height: 18 }, { fill: ink }),
  flame,
  smoke,
  ...cakes,
  scared,
  relieved,
);
/**
 * Comes to (92, -5), the middle of the wick. It is no child of the gateau, so it stays put when
 * the cake tilts or moves.
 */
export const fireEndPosNode = node('fireEndPosNode', { x: CAKE.x + 62, y: CAKE.y + 217 });
