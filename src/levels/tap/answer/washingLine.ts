/*
 * Builds four picture cards pegged to two washing lines, to which a caller can add parts of its
 * own. `muddy` later dirties the water card by fading in a second drop that lies ready on top of
 * the clean one.
 */
import { type Color, type Node, type NodeSpec, node, type PartSpec, picture, shape, tween } from '#engine';
import { coral, ink, paint, painting, square, water, white } from '#scenery';

const { arc, block, bothSides, curve, disc, outlined, row } = paint;
/**
 * Heights of the card centres. The line hangs above them: for 262 it is at 262 + 118 + 14 = 394.
 */
const ROWS = [262, -18];
const CARD = { width: 290, height: 236 };
export const MUD = '#B98A55';

/**
 * An entry without an `icon`, here water, gets the two painted drops instead of a picture.
 */
const answers = [
  { name: 'socks', icon: 'socks', x: -165, y: ROWS[0]! },
  { name: 'car', icon: 'automobile', x: 165, y: ROWS[0]! },
  { name: 'water', x: -165, y: ROWS[1]! },
  { name: 'salad', icon: 'leafy-green', x: 165, y: ROWS[1]! },
];

/**
 * The tip at y 88 closes an arc of 244 degrees that is open at the top.
 */
const drop = (fill: Color) => outlined({ color: fill, points: [{ x: 0, y: 88 }, ...arc(0, -28, 64, 64, 148, 392)] });
const cleanDrop = painting('clean drop', {}, [drop(water), curve(white, 9, arc(0, -28, 44, 44, 190, 240))]);
const muddyDrop = painting('muddy drop', { opacity: 0 }, [
  drop(MUD),
  [disc(6, 36, 16, '#8A5A36'), disc(-40, -52, 18, '#8A5A36'), disc(38, -58, 12, '#8A5A36')],
  bothSides([disc(20, -14, 26, white), disc(20, -17, 13, ink)]),
  curve(ink, 5, arc(0, -60, 16, 13, 20, 160)),
]);

/** Four picture cards on two washing lines; `partsOf` gives a card its components. */
export const washingLines = (partsOf: (name: string) => PartSpec[] = () => []): NodeSpec[] => [
  ...ROWS.map(y => painting('line', { y: y + CARD.height / 2 + 14 }, paint.line('#A98A6A', 6, -600, 0, 600, 0))),
  ...answers.map(({ name, icon, x, y }) =>
    node(
      name,
      { x, y, ...CARD },
      ...partsOf(name),
      shape('card', CARD, { fill: white, line: ink, radius: 26 }),
      ...(icon ? [picture('picture', icon, square(0, -6, 190))] : [cleanDrop, muddyDrop]),
      painting('pegs', { y: CARD.height / 2 - 20 }, outlined(row(2, 200, at => block(at, 0, 20, 48, coral, 7)))),
    ),
  ),
];

/**
 * Needs the water card, since the other cards have no 'muddy drop' to find.
 */
export function muddy(waterCard: Node) {
  tween(waterCard.find('muddy drop')!).to(0.4, { opacity: 255 });
}
