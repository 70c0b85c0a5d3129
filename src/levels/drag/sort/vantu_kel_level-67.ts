/*
 * Sets up a puzzle in which six flying and six swimming things go into two frames. sorting turns
 * the list into fields, nodes and a solution, and the shared class vantu_kel_level_67 handles the
 * dragging and judging.
 */
import { pic, pics, shape } from '#engine';
import { endsUp } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { blue, ink, papered } from '#scenery';
import { sorting, vantu_kel_level_67 } from './TwoKinds';

/**
 * These values also index habitats, so the sky picture has to stay first.
 */
const [FLIES, SWIMS] = [0, 1] as const;
const zoo = sorting({
  things: [
    ['whale', pic('spouting-whale'), SWIMS],
    ['kite', pic('kite'), FLIES],
    ['bee', pic('honeybee'), FLIES],
    ['sailboat', pic('sailboat'), SWIMS],
    ['eagle', pic('eagle'), FLIES],
    ['penguin', pic('penguin'), SWIMS],
    ['octopus', pic('octopus'), SWIMS],
    ['balloon', pic('balloon'), FLIES],
    ['fish', pic('fish'), SWIMS],
    ['helicopter', pic('helicopter'), FLIES],
    ['seal', pic('seal'), SWIMS],
    ['butterfly', pic('butterfly'), FLIES],
  ],
  // Three rows of four: i = 5 is column 1 of row 1, so it lies at (40, -303).
  placeOf: i => ({ x: (i % 4) * 120 - 80, y: -185 - Math.floor(i / 4) * 118 }),
  habitats: pics('tank-of-sky', 'tank-of-sea'),
  fill: '#F2FBFF',
});
const keeper = { animal: 'elephant', wears: 'safetyVest', hat: 'cap', does: 'think' } as const;
/**
 * The frames are drawn later and cover y -70 to 330, so 36 of each rim's 44 stay visible beyond a
 * frame.
 */
const rim = (x: number, y: number) =>
  shape('rim', { x, y, width: 352, height: 44 }, { fill: blue, line: ink, radius: 14 });

export default level(
  vantu_kel_level_67,
  '按照不同类别分类。',
  zoo.fields,
  papered({ variant: 1, tone: 'butter', horizon: -60 }),
  ...[-180, 180].flatMap(x => [rim(x, 344), rim(x, -84)]),
  friend('keeper', keeper, { x: -255, y: -480, size: 340 }, endsUp('happy', 'cheer')),
  ...zoo.rooms,
  ...zoo.items,
  rightMark({ x: 90, y: -290 }),
);

export const solve = zoo.solve;
