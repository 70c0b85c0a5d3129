// The catalogue of backdrops. `npm run look -- tools/look/places.ts` shows every place once;
// "tools/look/places.ts?place=park" shows nine variants of one, and "…&from=9" the other nine.
import { label, Mask, type NodeSpec, node, Prefab, part } from '../../src/engine';
import type { Staging, Time } from '../../src/play/scenery';

type Backdrop = (staging?: Staging) => NodeSpec;
type Cell = [caption: string, backdrop: NodeSpec];

const PHONE = { width: 750, height: 1624 };
/**
 * One entry for each of the nine cells; the place in the list is also added to the variant's
 * number.
 */
const TIMES: Time[] = ['day', 'day', 'day', 'day', 'day', 'day', 'dawn', 'dusk', 'night'];

/**
 * Eager, because the sheet is built while this module loads.
 */
const files = import.meta.glob<Record<string, Backdrop>>('../../src/play/scenery/places/*.ts', { eager: true });
const places = new Map(Object.values(files).flatMap(file => Object.entries(file)));

function sheet(cells: Cell[]) {
  // Nine cells give three columns, ten give four.
  const columns = Math.ceil(Math.sqrt(cells.length));
  const shown = cells.map(([caption, backdrop], i) => {
    // Of nine cells, the first stands at x -250 and the fifth at 0. Rows are divided by the number
    // of columns too, which keeps each cell in the shape of the phone.
    const x = (((i % columns) + 0.5) / columns - 0.5) * PHONE.width;
    const y = (0.5 - (Math.floor(i / columns) + 0.5) / columns) * PHONE.height;
    const words = label('caption', caption, { y: -740 }, { size: 80, outline: { color: '#FFFFFF', width: 10 } });
    // Slightly less than a full share leaves a gap between neighbours.
    return node(caption, { x, y, ...PHONE, scale: 0.985 / columns }, part(Mask), backdrop, words);
  });
  return new Prefab(node('places', {}, ...shown));
}

function variantsOf(name: string, from: number): Cell[] {
  const place = places.get(name);
  if (!place) throw new Error(`the places are: ${[...places.keys()].join(', ')}`);
  return TIMES.map((time, i) => [`${from + i} ${time}`, place({ variant: from + i, time })]);
}

const asked = new URL(import.meta.url).searchParams;
const name = asked.get('place');
/**
 * Without `from` the number is 0, so the variants run from 0 to 8.
 */
export default sheet(
  name ? variantsOf(name, Number(asked.get('from'))) : [...places].map(([caption, place]) => [caption, place()]),
);
