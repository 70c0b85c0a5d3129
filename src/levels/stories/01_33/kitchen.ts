/*
 * Builds the kitchen set of a story: the room with its clock, the striped table, and the things
 * laid on it or standing behind. The clock's minute hand and the biscuit halves are children of
 * larger pieces but exported as well, because the level moves them by themselves. Pieces that
 * start inactive stay unseen until a story step shows them.
 */
import { node, particles, picture, point, shape } from '#engine';
import { coral, ink, square, sun, white } from '#scenery';
import { board, panes, place } from '../sets/places';

/** The y of the feet of those who stand behind the table. */
export const SEAT = -400;
const TABLE = -215;
/** The y of the things on the table. */
export const TOP = -368;

const CLOCK = { x: 0, y: 130 };
/**
 * The anchor makes a hand turn about a point 12 percent up its length, so a short tail sticks out
 * beyond the pin.
 */
const hand = (name: string, length: number, width: number, angle: number, fill = ink) =>
  shape(name, { width, height: length, anchorY: 0.12, angle }, { fill, line: ink, lineWidth: 4, radius: width / 2 });
export const needle = hand('minute hand', 185, 20, 0, coral);
export const clock = shape(
  'clock',
  { ...square(CLOCK.x, CLOCK.y, 420) },
  { form: 'circle', fill: sun, line: ink },
  shape('face', square(0, 0, 352), { form: 'circle', fill: white, line: ink }),
  ...Array.from({ length: 12 }, (_, i) => {
    // Negative angles turn clockwise, so i = 3 lands at -90 degrees, on the right where the 3
    // belongs.
    const { x, y } = point.turned({ x: 0, y: 150 }, -30 * i);
    const size = i % 3 ? { width: 8, height: 20 } : { width: 14, height: 34 };
    return shape(`hour ${i}`, { x, y, angle: -30 * i, ...size }, { fill: ink, radius: 4 });
  }),
  hand('hour hand', 120, 24, -92),
  needle,
  shape('pin', square(0, 0, 36), { form: 'circle', fill: sun, line: ink, lineWidth: 5 }),
);
const tiles = [-100, 0, 100].map(y => shape(`joint ${y}`, { y: y - 130, width: 1700, height: 5 }, { fill: '#F1DDB0' }));
export const kitchen = place(
  'kitchen',
  { wall: '#FFF3D6', stripes: '#FFEDC6', floor: '#D98E5F' },
  ...tiles,
  panes({ x: -300, y: 190, width: 120, height: 230 }),
  clock,
  board('shelf', { x: 320, y: 90, width: 160, height: 26 }),
  picture('honey', 'honey-pot', square(300, 158, 120)),
);

/**
 * Anchored at its upper edge, the table hangs down from y -215; the stripes run from x -800 to
 * 800.
 */
export const table = shape(
  'table',
  { y: TABLE, width: 1700, height: 740, anchorY: 1 },
  { fill: '#8FC9B5', line: ink, radius: 30 },
  ...Array.from({ length: 17 }, (_, i) =>
    shape(`stripe ${i}`, { x: i * 100 - 800, y: -6, width: 44, height: 732, anchorY: 1 }, { fill: '#9BD3C0' }),
  ),
);
const plate = (name: string, x: number, width: number, y = TOP) =>
  shape(
    name,
    { x, y, width, height: width * 0.86 },
    { form: 'circle', fill: white, line: ink },
    shape('rim', { width: width * 0.8, height: width * 0.68 }, { form: 'circle', line: '#DCE8EC', lineWidth: 7 }),
  );
/**
 * One picture serves for both: the second is mirrored, so that the two cut edges face each other.
 */
export const halves = [-200, 200].map((x, i) =>
  picture(`half ${i}`, 'heart-biscuit-half', { ...square(x, TOP, 240), scaleX: i ? -1 : 1 }),
);
/** Two plates with half a heart biscuit each. */
export const forTwo = node(
  'for two',
  { active: false },
  plate('plate 0', -200, 280),
  plate('plate 1', 200, 280),
  ...halves,
);
/** The ring that is traced; all of it lies above the bottom bar. */
export const RING = { y: -350, radius: 128 };
export const dish = plate('dish', 0, 390, RING.y);
export const teapot = picture('teapot', 'teapot', { ...square(-95, -190, 150), scaleX: -1 });
export const cup = picture('cup', 'hot-beverage', square(30, -212, 100));
/**
 * The stream doesn't end by itself, so a step that shows it has to hide it again.
 */
export const drops = particles(
  'tea',
  'water',
  { x: 38, y: -78, active: false },
  { endless: true, amount: 10, lasts: 0.5, speed: 130, direction: -40, spread: 12, size: 22, endSize: 14 },
);
export const pot = shape('pot', { x: 75, y: -236, width: 112, height: 84 }, { fill: '#E2705B', line: ink, radius: 20 });
/**
 * The foot sits at -215, below the pot's upper edge at -194, so the pot has to be drawn later to
 * cover it. The sunflower shares this foot and can take the seedling's place without a jump.
 */
export const seedling = picture('seedling', 'seedling', { x: 75, y: -215, width: 130, height: 130, anchorY: 0.05 });
export const sunflower = picture('sunflower', 'sunflower', {
  x: 75,
  y: -215,
  width: 250,
  height: 250,
  anchorY: 0.05,
  active: false,
});
