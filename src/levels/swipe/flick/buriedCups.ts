/*
 * Builds a beach puzzle with two cups that look equally tall until the sand is cleared. Each cup
 * holds two paintings: the top that shows above the sand, and a transparent cover that shows the
 * whole cup in its pit. `digOut` makes the cover opaque, which hides the top beneath it.
 */
import { burst, type Color, type Node, node, type PartSpec } from '#engine';
import { beach, coral, cream, ink, leaf, lilac, paint, painting, pink, sky, sun, white } from '#scenery';

const { arc, at, block, curve, disc, dome, edged, line, outlined, oval, polygon, row, star, times } = paint;
/** Heights count from a cup's middle; the sand comes up to here. */
export const SAND = -90;
const DAMP = '#EFBF8C';

/**
 * Bubbles are 60 apart and their number follows the depth: a bottom of -460 gives floor(500 / 60)
 * = 8, the last at -400, still inside the drink.
 */
const glass = (bottom: number, drink: Color) => [
  outlined(at(30, 60, block(0, 0, 18, 130, white, 8), 1, 8)),
  outlined(polygon('#EAF8FD', -92, 100, 92, 100, 76, SAND, 72, bottom, -72, bottom, -76, SAND)),
  polygon(drink, -77, 62, 77, 62, 65, SAND, 62, bottom + 12, -62, bottom + 12, -65, SAND),
  line('#FFFFFF99', 12, -52, 40, -44, bottom + 40),
  times(Math.floor((40 - bottom) / 60), i => disc(i % 2 ? 34 : 6, 20 - i * 60, 16, '#FFFFFF88')),
];

const snorkeller = [
  line(ink, 15, -26, -8, -44, -2, -44, 56),
  line(leaf, 7, -26, -8, -44, -2, -44, 56),
  outlined(polygon(sun, 22, 0, 56, 26, 56, -26), oval(0, 0, 76, 60, sun), block(-12, -4, 44, 28, sky, 12)),
  disc(-14, 10, 10, ink),
];
const fossil = [
  line(cream, 6, 0, -40, 0, 30),
  times(3, i => line(cream, 5, -13, i * 18 - 32, 0, i * 18 - 22, 13, i * 18 - 32)),
  dome(0, 28, 32, 26, cream),
];

function cup(name: string, x: number, drink: Color, depth: number, parts: PartSpec[]) {
  // Depths of 30 and 370 put the bottoms at -120 and -460.
  const bottom = SAND - depth;
  const heap = [edged(dome(0, SAND - 26, 250, 52, DAMP)), row(5, 47, x => oval(x, SAND - 26, 62, 20, DAMP))];
  // Only a deep pit has room for the darker layers, the fossil, the star and the snorkeller.
  const isDeep = depth > 100;
  // The pit's upper edge is at `SAND` + 30 for any depth, because `depth` cancels out. At 256 wide
  // it also covers the heap of 250.
  const pit = [
    edged(block(0, bottom - 26, 256, depth + 56, '#D9B273', 44)),
    isDeep && [block(0, bottom - 24, 252, 270, '#C4995A', 42), block(0, bottom - 24, 252, 130, '#A97F4A', 42)],
    isDeep && [at(-101, bottom + 180, fossil), edged(star(102, bottom + 60, 46, '#FFB38A'))],
    oval(0, bottom - 2, 190, 28, '#8F6A3A'),
  ];
  // the cover reaches from the rim to the bottom of the deeper pit, so a swipe may begin on the cup or below it
  const cover = painting(`${name} cover`, { width: 260, height: 640, anchorY: 0.8, opacity: 0 }, [
    pit,
    glass(bottom, drink),
    isDeep && at(-2, bottom + 90, snorkeller),
  ]);
  // Passing `SAND` as the bottom cuts the glass off at the sand, so this view gives no hint of the
  // depth. The cover must stay the last child to be drawn over it.
  const seen = painting('top', {}, [glass(SAND, drink), heap]);
  return { cover, cup: node(name, { x, y: 20, width: 280, height: 300 }, ...parts, seen, cover) };
}

export const sandcastle = painting('sandcastle', { x: -190, y: -470, width: 180, height: 215, anchorY: 0 }, [
  paint.shade(250),
  line('#B98A55', 5, 0, 150, 0, 215),
  edged(polygon(pink, 2, 215, 52, 198, 2, 181), block(0, 0, 84, 150, DAMP, 6), block(0, 0, 170, 70, DAMP)),
  row(2, 150, x =>
    edged(
      row(3, 24, by => block(x + by, 90, 16, 26, DAMP)),
      block(x, 0, 66, 100, DAMP, 4),
    ),
  ),
  paint.arch(0, 2, 44, 56, '#C4995A'),
]);
/** Finger marks that lead down from a cup. */
const furrows = row(3, 36, x => curve('#E3BC8666', 12, arc(x - 14, 0, 16, 70, -60, 60)));

export const shore = beach(
  { variant: 7, bare: true, time: 'dusk', horizon: 40 },
  painting(
    'furrows',
    {},
    row(2, 290, x => at(x, -185, furrows)),
  ),
);

/** Two cups that stick equally far out of the sand. Each cover shows its cup dug out. */
export const buriedCups = (partsOf: (answer: string) => PartSpec[] = () => []) => [
  cup('item1', -145, coral, 30, partsOf('1')),
  cup('item2', 145, lilac, 370, partsOf('2')),
];

export function digOut(cover: Node) {
  // Opacity runs to 255, and the cover starts at 0. The dust bursts just below the sand line.
  cover.opacity = 255;
  burst(cover, 'dust', { x: 0, y: SAND - 20 }, { speed: 420, amount: 30, endSize: 60 });
}
