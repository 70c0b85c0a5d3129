import { type Color, label, type NodeSpec, node, type Place, shape } from '../../engine';
import { coral, ink, leaf, sun, white } from '../../play/look';

const tiles: [letter: string, color: Color, lean: number][] = [
  ['K', sun, 6],
  ['E', coral, -4],
  ['S', leaf, 3],
  ['T', white, -5],
  ['R', sun, 4],
  ['I', coral, -3],
  ['N', leaf, 5],
];

/** The game's name in wooden letters. */
export const wordmark = (place: Place): NodeSpec =>
  node(
    'wordmark',
    place,
    ...tiles.map(([letter, fill, angle], i) =>
      shape(
        `tile ${letter}`,
        { x: (i - 3) * 92, angle, width: 88, height: 112 },
        { fill, line: ink, radius: 24 },
        label(`letter ${letter}`, letter, {}, { size: 70 }),
      ),
    ),
  );
