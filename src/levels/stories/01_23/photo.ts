/*
 * Builds the group photo in which one guest has to be found, and the small print of it that is
 * held in a paw. Both come from the `guests` table: it dresses the portraits, seats them through
 * `seatOf` and also yields `DATE`, the right guest's seat. The touch area `dateFace` is placed
 * from `DATE`, so it follows when the table is reordered.
 */
import { type Color, label, node, type Point, picture, shape } from '#engine';
import { type Animal, animals, dot, drawn, headPicture, inked, mirrored } from '#puppet';
import { blue, ink, lilac, sky, square, white } from '#scenery';

const RED: Color = '#E5383B';

const bowTie = (color: Color) =>
  drawn(
    `guest's bow tie ${color}`,
    [-55, -32, 110, 64],
    () => mirrored(inked('M0 0L44-25Q54 0 44 25Z', color, 5)) + dot(0, 0, 12, color, 5),
  );
/**
 * Worn by a guest without a `tie` entry. It is red as well, so colour alone does not settle the
 * choice.
 */
const necktie = drawn(
  'guest with a necktie',
  [-30, -30, 60, 110],
  () => inked('M-10-4L-20 56L0 74L20 56L10-4Z', RED, 5) + inked('M-16-22H16L10 0H-10Z', RED, 5),
);
const dollop = drawn('cream on a nose', [-36, -34, 72, 68], () =>
  inked(
    'M-24 14Q-38-2-18-8Q-18-22-2-20Q6-24 4-30Q24-22 20-8Q38-2 26 14Q18 18 14 16Q14 30 4 28Q-2 26-2 18Q-14 22-24 14Z',
    white,
    4,
  ),
);

/**
 * One shared object on purpose: `DATE` compares with `===`, so the same coordinates written out
 * again would not match.
 */
const NOSE = { x: 0, y: -8 };
/** Everybody has been at the cake, and nearly everybody likes red. */
const guests: { animal: Animal; coat: Color; tie?: Color; cream: Point }[] = [
  { animal: animals.tiger, coat: '#EFE6D2', tie: RED, cream: { x: -46, y: 60 } },
  { animal: animals.koala, coat: '#8FC9B5', tie: blue, cream: NOSE },
  { animal: animals.hippo, coat: '#F4DDA0', cream: NOSE },
  { animal: animals.monkey, coat: lilac, tie: RED, cream: { x: 4, y: 56 } },
  { animal: animals.frog, coat: '#F7C9A9', tie: RED, cream: { x: 52, y: -30 } },
  { animal: animals.pig, coat: '#55505E', tie: RED, cream: NOSE },
];
/**
 * Rows of three, 200 apart, the first row on top: guest 0 sits at (-200, 205), guest 5 at (200,
 * -55).
 */
const seatOf = (i: number) => ({ x: ((i % 3) - 1) * 200, y: i < 3 ? 205 : -55 });
/**
 * Just one guest should pass both tests, here the pig at index 5. The koala's tie is blue, and the
 * hippo has no `tie` at all. Without a match `findIndex` gives -1, and the seat would be (-400,
 * 205), outside the rows.
 */
export const DATE = seatOf(guests.findIndex(({ tie, cream }) => tie === RED && cream === NOSE));

/** Whoever is picked by mistake is embarrassed. */
export const portraits = guests.map(({ animal, coat, tie, cream }, i) =>
  node(
    `guest ${i}`,
    { ...seatOf(i), width: 190, height: 250 },
    shape('coat', { y: -104, width: 160, height: 96 }, { fill: coat, line: ink, radius: 36 }),
    picture('head', headPicture(animal, 'happy'), square(0, 10, 196)),
    picture('blush', headPicture(animal, 'blush'), { ...square(0, 10, 196), active: false }),
    tie
      ? picture('tie', bowTie(tie), { y: -88, width: 110, height: 64 })
      : picture('tie', necktie, { y: -112, width: 60, height: 110 }),
    picture('cream', dollop, { ...cream, width: 62, height: 58 }),
  ),
);

export const dateFace = node('date', { x: DATE.x, y: DATE.y - 25, width: 200, height: 260 });
/**
 * The stage finds `b1`, `b2` and `sprite` by name to fade them in, so the names have to match
 * there. `dateFace` comes last and lies over the portraits.
 */
export const groupPhoto = node(
  'photo',
  { y: -10, width: 690, height: 740, active: false },
  shape('b1', { width: 690, height: 740 }, { fill: white, line: ink, radius: 20 }),
  shape('b2', { y: 55, width: 630, height: 570 }, { fill: sky, line: ink, radius: 10 }),
  node('sprite', {}, ...portraits, label('clue', '红领结 + 奶油鼻子', { y: -298 }, { size: 42 })),
  dateFace,
);

/** The photo as it is seen in a paw. */
export const snapshot = shape(
  'snapshot',
  { x: 70, y: -90, width: 120, height: 110 },
  { fill: white, line: ink, radius: 8 },
  shape('print', { y: 8, width: 100, height: 74 }, { fill: sky }),
  ...guests.map(({ animal }, i) =>
    picture(`face ${i}`, headPicture(animal, 'happy'), square(((i % 3) - 1) * 32, i < 3 ? 26 : -8, 36)),
  ),
);
