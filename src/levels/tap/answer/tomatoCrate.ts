/*
 * Builds a crate of tomatoes in which one apple hides, and animates what a tap can bring about.
 * Sines of a fruit's number give it its place, so the heap looks random but is the same each time,
 * and the ring outside the crate can be put exactly around the apple. A tapped tomato borrows the
 * crate's single face for a moment; the apple grows, straightens and puts on sunglasses.
 */
import { backOut, type Node, type PartSpec, type Point, picture, point, tween } from '#engine';
import { dot, drawn, inked, mirrored, oval, stroke } from '#puppet';
import { ink, paint, painting, square } from '#scenery';

const { block, outlined, times } = paint;
const CRATE = { x: 0, y: -170, width: 710, height: 610 };
const FRUIT = 108;
/** Fruit in each row, from the back to the front. */
const ROWS = [6, 7, 7, 7, 7, 7];
/**
 * Counted from zero, so this is the sixth fruit of the third row from the back.
 */
const APPLE = { row: 2, column: 5 };

const RED = '#EE5A48';
const GREEN = '#5FAE55';
const VIEW = [-60, -60, 120, 120] as const;
const shine = oval(-26, -2, 7, 11, '#FF9A85');
const tomatoPicture = drawn('crate tomato', VIEW, () =>
  [
    inked('M-50 8A50 42 0 0 1 50 8A50 42 0 0 1 -50 8Z', RED, 5),
    shine,
    inked('M0 -20L-22 -8L-15 -26L-34 -38L-10 -37L0 -50L10 -37L34 -38L15 -26L22 -8Z', GREEN, 4),
  ].join(''),
);
const applePicture = drawn('crate apple', VIEW, () =>
  [
    inked('M0 -26C16 -42 52 -34 50 4C48 34 22 54 0 47C-22 54 -48 34 -50 4C-52 -34 -16 -42 0 -26Z', RED, 5),
    shine,
    inked('M0 -26Q-8 -50 -36 -44Q-26 -20 0 -26Z', GREEN, 4),
    stroke('M0 -24Q2 -40 10 -50', '#7A4E2C', 7),
  ].join(''),
);
const facePicture = drawn('insulted tomato', VIEW, () =>
  [
    mirrored(dot(18, 2, 10, '#FFFFFF', 4) + dot(16, 3, 4.5, ink) + stroke('M8 -14L28 -8', ink, 5)),
    stroke('M-10 30Q0 22 10 30', ink, 5),
  ].join(''),
);

/** Every fruit lies a little askew, the same way each time. */
function placeOf(row: number, column: number) {
  // No row has more than seven fruits, so each fruit gets a number of its own. The apple's is 2 *
  // 7 + 5 = 19, which puts it at about (169, 61) in the crate, turned by about 15 degrees.
  const n = row * 7 + column;
  const x = (column - (ROWS[row]! - 1) / 2) * 90 + (row % 2 ? 10 : -10) + 5 * Math.sin(n * 2.3);
  return { ...square(x, 232 - row * 88 + 7 * Math.sin(n * 1.7), FRUIT), angle: 26 * Math.sin(n * 4.1) };
}

const applePlace = placeOf(APPLE.row, APPLE.column);
const shades = picture('shades', 'sunglasses', { ...square(0, -8, 84), scale: 0 });
const fruit = ROWS.flatMap((count, row) =>
  times(count, column =>
    row === APPLE.row && column === APPLE.column
      ? picture('apple', applePicture, applePlace, shades)
      : picture('tomato', tomatoPicture, placeOf(row, column)),
  ),
);

/**
 * Later children cover earlier ones: the front rows overlap the back ones, the face lies over the
 * fruit, and the front board hides the foot of the heap.
 */
export const crate = painting(
  'crate',
  CRATE,
  outlined(block(0, -305, 710, 600, '#D9A86C', 26), block(0, -275, 660, 545, '#8A5A36', 14)),
  ...fruit,
  picture('face', facePicture, { ...square(0, 0, FRUIT), active: false }),
  painting('front board', {}, outlined(block(0, -310, 720, 62, '#E7C193', 14))),
);

/** The ring around the apple; it shows once the apple is found. */
export const appleRing = (...parts: PartSpec[]) => {
  // The ring is no child of the crate, so the crate's own position is added: about (169, 61)
  // becomes (169, -109).
  const { x, y } = point.add(CRATE, { x: applePlace.x!, y: applePlace.y! });
  return picture('ring', 'clue-ring', { ...square(x, y, 124), opacity: 0 }, ...parts);
};

/** The tomato at a point of the crate opens its eyes for a moment; tells whether there is one. */
export function insult(crate: Node, at: Point) {
  const tomatoes = crate.children.filter(({ name }) => name === 'tomato');
  // Neighbours overlap, so a point can be within 54 of several; the last one is the one drawn in
  // front.
  const tomato = tomatoes.findLast(({ position }) => point.distance(position, at) < FRUIT / 2);
  if (!tomato) return false;
  const face = crate.child('face')!;
  // There is one face for all tomatoes. Without this, the fading and hiding of an earlier tap
  // would cut the new one short.
  face.stopTweens();
  const { position, angle } = tomato;
  tween(face).set({ position, angle, opacity: 255 }).show().wait(1.8).to(0.2, { opacity: 0 }).hide();
  return true;
}

/** The apple gives up its cover. */
export function unmask(apple: Node, ring: Node) {
  // Lifts the apple over the rows in front, which would otherwise cover it as it grows.
  apple.zIndex = 1;
  ring.opacity = 255;
  tween(ring).to(0.3, { scale: 1.7 }, backOut);
  tween(apple).to(0.3, { scale: 1.4, angle: 0 }, backOut);
  tween(apple.find('shades')!).wait(0.2).to(0.25, { scale: 1 }, backOut);
}
