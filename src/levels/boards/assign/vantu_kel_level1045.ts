import { backOut, type Color, label, type Node, needsAll, node, pic, picture, shape, tween } from '#engine';
import { shake } from '#gestures';
import { level } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import {
  blue,
  coral,
  cream,
  forest,
  ink,
  lilac,
  paint,
  painting,
  shadowed,
  square,
  standingAt,
  sun,
  white,
} from '#scenery';
import { MarkLevel, placeMarks } from './MarkLevel';

/** Only eyes show in the tents; the snacks tell who is inside. With the right name plates, all come out. */
export class vantu_kel_level1045 extends MarkLevel {
  campers = needsAll(Friend);
  eyes!: Node[];
  protected readonly tables = { questionDict: [2, 4, 3, 1], answerDict: [3, 2, 4, 1] };
  protected readonly rightAt = { x: 0, y: -300 };

  protected frown() {
    for (const tent of this.humanRoot!.children) shake(tent, { times: 4 });
  }

  protected celebrate() {
    for (const pair of this.eyes) pair.active = false;
    for (const [i, { node }] of this.campers.entries()) {
      const { scaleX, scaleY } = node;
      tween(node)
        .wait(0.08 * i)
        .set({ scale: 0 })
        .show()
        .to(0.3, { scaleX, scaleY }, backOut);
    }
  }
}

const { block, bothSides, darker, disc, lighter, line, outlined, oval, polygon, shade } = paint;
const canvas = (color: Color) => [
  shade(370),
  bothSides(line(cream, 3, 80, 170, 172, -8)),
  outlined(block(0, 250, 10, 44, cream), polygon(white, 5, 294, 48, 282, 5, 268)),
  outlined(polygon(color, -156, 0, 156, 0, 96, 190, 0, 258, -96, 190)),
  bothSides(line(darker(color, 0.2), 5, 88, 150, 118, 8)),
  outlined(polygon('#4A3A45', -66, 0, 66, 0, 0, 140), bothSides(polygon(lighter(color, 0.5), 0, 140, 66, 0, 92, 44))),
];
const sites = [
  { x: -180, y: 105, color: coral, snack: pic('carrot'), animal: 'rabbit' },
  { x: 180, y: 105, color: sun, snack: pic('fish'), animal: 'cat' },
  { x: -180, y: -235, color: blue, snack: pic('bone'), animal: 'dog' },
  { x: 180, y: -235, color: lilac, snack: pic('banana'), animal: 'monkey' },
] as const;
const PLATE = { width: 168, height: 104 };
const PLATE_Y = 186;

const eyes = sites.map(() =>
  painting('eyes', { y: 52 }, bothSides([oval(15, 0, 22, 28, white), disc(12, -2, 11, ink)])),
);
const tents = sites.map(({ x, y, color }, i) =>
  painting(
    `tent ${i}`,
    { x, y, width: 300, height: 260, anchorY: 0 },
    canvas(color),
    eyes[i]!,
    shape(
      'empty plate',
      { y: PLATE_Y, width: 120, height: 70 },
      { fill: cream, line: ink, lineWidth: 4, radius: 14 },
      label('question', '?', {}, { size: 50 }),
    ),
  ),
);
const snacks = sites.flatMap(({ x, y, snack }) =>
  shadowed(picture(snack.name, snack, standingAt(x + Math.sign(x) * 105, y - 26, 125))),
);
const campers = sites.map(({ x, y, animal }) =>
  friend(
    animal,
    { animal, wears: 'pyjamas', feels: 'yum', does: 'wave', looks: x < 0 ? 'left' : 'right' },
    { x: x * 0.62, y: y - 74, size: 205, active: false },
  ),
);
const markRoots = sites.map(({ x, y }, i) =>
  node(`slot ${i}`, { x, y: y + PLATE_Y, width: 186, height: 230, anchorY: 0.8 }),
);
const names = [
  ['小猫', animals.cat],
  ['小狗', animals.dog],
  ['小兔', animals.rabbit],
  ['小猴', animals.monkey],
] as const;
const marks = names.map(([name, animal], i) =>
  shape(
    `mark ${i}`,
    { x: (i - 1.5) * 178, y: -420, ...PLATE },
    { fill: cream, line: ink, radius: 20 },
    picture('face', headPicture(animal), square(0, 40, 92)),
    label('name', name, { y: -24 }, { size: 34 }),
  ),
);
const humanRoot = node('tents', {}, ...tents);

export default level(
  vantu_kel_level1045,
  '这四顶帐篷分别是谁的？',
  { markRoots, marks, humanRoot, campers, eyes },
  forest({ variant: 1, horizon: 230, time: 'dusk', bare: true }),
  humanRoot,
  ...snacks,
  node('board', {}, ...markRoots, ...marks),
  ...campers,
);

export const solve = placeMarks(2, 0, 1, 3);
export const wrong = placeMarks(0, 2, 1, 3);
