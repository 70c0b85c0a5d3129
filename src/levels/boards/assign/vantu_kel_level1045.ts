/*
 * Sets a puzzle in which four name plates are dragged onto four tents. `sites` is the backbone:
 * eyes, tents, campers, slots and `answerDict` all follow its order, while `names` and
 * `questionDict` follow the order of the plates. Campers and litter are in the scene from the
 * start but inactive, and `celebrate` hides the eyes and brings them out. The slots lie over the
 * tents but belong to the board, because `MarkBoard` compares boxes within one parent.
 */
import { backOut, type Color, label, type Node, needsAll, node, picture, shape, tween } from '#engine';
import { shake } from '#gestures';
import { level } from '#level';
import { animals, Friend, friend, headPicture } from '#puppet';
import { blue, coral, cream, forest, ink, lilac, paint, painting, pink, square, sun, swaying, white } from '#scenery';
import { MarkLevel, placeMarks } from './MarkLevel';

/** Only eyes show in the tents, and tell who is inside. With the right name plates all come out, of one tent a crowd. */
export class vantu_kel_level1045 extends MarkLevel {
  campers = needsAll(Friend);
  eyes!: Node[];
  litter!: Node[];
  /**
   * Cat is 2, dog 4, rabbit 3 and monkey 1. The tents hold rabbit, cat, dog and monkey, hence 3,
   * 2, 4, 1.
   */
  protected readonly tables = { questionDict: [2, 4, 3, 1], answerDict: [3, 2, 4, 1] };
  protected readonly rightAt = { x: 0, y: -300 };

  protected frown() {
    for (const tent of this.humanRoot!.children) shake(tent, { times: 4 });
  }

  protected celebrate() {
    for (const pair of this.eyes) pair.active = false;
    for (const [i, { node }] of this.campers.entries()) {
      // Read before the tween sets both scales to 0, so that it can return to them; a plain 1
      // would lose a figure's own scales. Within this loop `node` is the camper's node, not the
      // imported function.
      const { scaleX, scaleY } = node;
      tween(node)
        .wait(0.08 * i)
        .set({ scale: 0 })
        .show()
        .to(0.3, { scaleX, scaleY }, backOut);
    }
    // Counted from the start at x -180, the hops of -110, 35, 180, 325 and 470 end at -290, -145,
    // 0, 145 and 290, evenly about the middle. The term with `i - 2` puts the middle bunny lowest.
    for (const [i, bunny] of this.litter.entries()) {
      tween(bunny)
        .wait(0.1 + 0.06 * i)
        .show()
        .jump(0.4, { x: 145 * i - 110, y: -580 + 40 * Math.abs(i - 2) }, 160);
    }
  }
}

const { arc, at, block, bothSides, curve, disc, lighter, line, outlined, oval, polygon, shade, times } = paint;
const canvas = (color: Color) => [
  shade(370),
  bothSides(line(cream, 3, 80, 170, 172, -8)),
  outlined(block(0, 250, 10, 44, cream), polygon(white, 5, 294, 48, 282, 5, 268)),
  outlined(polygon(color, -156, 0, 156, 0, 96, 190, 0, 258, -96, 190)),
  outlined(
    polygon('#4A3A45', -104, 0, 104, 0, 0, 148),
    bothSides(polygon(lighter(color, 0.5), 0, 148, 104, 0, 122, 40)),
  ),
];
const DIM = '#75606F';
const eyeball = [oval(15, 0, 22, 28, white), disc(12, -2, 11, ink)];
const pair = bothSides(eyeball);
const nose = oval(0, -16, 14, 10, pink);
const bunny = [bothSides(at(14, 34, oval(0, 0, 16, 46, DIM), 1, -10)), disc(0, 2, 62, DIM), pair, nose];
/**
 * Listed from top to bottom, so that the lower faces are drawn over the upper ones. The six match
 * the rabbit camper and the five of `litter`.
 */
const crowd = [
  [0, 98],
  [-26, 62],
  [26, 62],
  [-58, 22],
  [58, 22],
  [0, 22],
] as const;
const slits = bothSides([oval(22, 0, 34, 25, '#C9E265'), oval(22, 0, 7, 23, ink)]);
const upsideDown = [curve(white, 5, arc(0, 62, 20, 12, 20, 160)), at(0, 36, pair, 1.15, 180)];
const BONE = '#FFF3DC';
const bone = [bothSides([disc(30, 26, 15, BONE), disc(30, 14, 15, BONE)]), block(0, 14, 60, 12, BONE, 4)];

const sites = [
  { x: -180, y: 105, color: coral, animal: 'rabbit', inside: crowd.map(([x, y]) => at(x, y, bunny, 0.62)) },
  { x: 180, y: 105, color: sun, animal: 'cat', inside: at(0, 50, slits) },
  { x: -180, y: -235, color: blue, animal: 'dog', inside: [at(0, 72, [pair, nose], 1.15), bone] },
  { x: 180, y: -235, color: lilac, animal: 'monkey', inside: upsideDown },
] as const;
const PLATE = { width: 168, height: 104 };
const PLATE_Y = 186;

/**
 * Kept apart from the tents so that `celebrate` can hide them alone. The growing second value, 1.8
 * to 2.7, keeps the pairs from swaying in step.
 */
const eyes = sites.map(({ inside }, i) => painting('eyes', {}, inside, swaying(3, 1.8 + i * 0.3)));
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
const campers = sites.map(({ x, y, animal }) =>
  friend(
    animal,
    { animal, wears: 'pyjamas', feels: 'yum', does: 'wave', looks: x < 0 ? 'left' : 'right' },
    { x: x * 0.62, y: y - 74, size: 205, active: false },
  ),
);
const litter = times(5, i =>
  friend(
    `bunny ${i}`,
    { animal: 'rabbit', wears: 'pyjamas', feels: 'happy', does: 'jump' },
    { x: -180, y: 60, size: 130, active: false },
  ),
);
/**
 * The gaps between slots are 174 across (360 - 186) and 110 up and down (340 - 230). A plate of
 * 168 by 104 is smaller than either, so it can't meet two slots; enlarging `PLATE` or a slot must
 * respect this.
 */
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
  { markRoots, marks, humanRoot, campers, eyes, litter },
  forest({ variant: 1, horizon: 230, time: 'dusk', bare: true }),
  humanRoot,
  node('board', {}, ...markRoots, ...marks),
  ...campers,
  ...litter,
);

export const solve = placeMarks(2, 0, 1, 3);
export const wrong = placeMarks(0, 2, 1, 3);
