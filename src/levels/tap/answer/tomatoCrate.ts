import { backOut, type Node, type PartSpec, picture, point, tween } from '#engine';
import { paint, painting, square } from '#scenery';

const { block, outlined, times } = paint;
const CRATE = { x: 0, y: -170, width: 710, height: 610 };
const FRUIT = 108;
/** Fruit in each row, from the back to the front. */
const ROWS = [6, 7, 7, 7, 7, 7];
const APPLE = { row: 3, column: 4 };

/** Every fruit lies a little askew, the same way each time. */
function placeOf(row: number, column: number) {
  const n = row * 7 + column;
  const x = (column - (ROWS[row]! - 1) / 2) * 90 + (row % 2 ? 10 : -10) + 5 * Math.sin(n * 2.3);
  return { ...square(x, 232 - row * 88 + 7 * Math.sin(n * 1.7), FRUIT), angle: 26 * Math.sin(n * 4.1) };
}

const applePlace = placeOf(APPLE.row, APPLE.column);
const shades = picture('shades', 'sunglasses', { ...square(0, -8, 84), scale: 0 });
const fruit = ROWS.flatMap((count, row) =>
  times(count, column =>
    row === APPLE.row && column === APPLE.column
      ? picture('apple', 'red-apple', { ...applePlace, zIndex: 1 }, shades)
      : picture('tomato', 'tomato', placeOf(row, column)),
  ),
);

export const crate = painting(
  'crate',
  CRATE,
  outlined(block(0, -305, 710, 600, '#D9A86C', 26), block(0, -275, 660, 545, '#8A5A36', 14)),
  ...fruit,
  painting('front board', {}, outlined(block(0, -310, 720, 62, '#E7C193', 14))),
);

/** The ring around the apple; it shows once the apple is found. */
export const appleRing = (...parts: PartSpec[]) => {
  const { x, y } = point.add(CRATE, { x: applePlace.x!, y: applePlace.y! });
  return picture('ring', 'clue-ring', { ...square(x, y, 124), opacity: 0 }, ...parts);
};

/** The apple gives up its cover. */
export function unmask(apple: Node, ring: Node) {
  ring.opacity = 255;
  tween(ring).to(0.3, { scale: 1.7 }, backOut);
  tween(apple).to(0.3, { scale: 1.4, angle: 0 }, backOut);
  tween(apple.find('shades')!).wait(0.2).to(0.25, { scale: 1 }, backOut);
}
