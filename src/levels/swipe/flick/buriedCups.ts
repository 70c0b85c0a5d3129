import { burst, type Color, type Node, node, type PartSpec } from '#engine';
import { beach, coral, lilac, paint, painting, white } from '#scenery';

const { block, disc, dome, edged, line, outlined, oval, polygon, row, star, times } = paint;
/** Heights count from a cup's middle; the sand comes up to here. */
const SAND = -90;

const glass = (bottom: number, drink: Color) => [
  outlined(paint.at(30, 60, block(0, 0, 18, 130, white, 8), 1, -14)),
  outlined(polygon('#EAF8FD', -92, 100, 92, 100, 76, SAND, 72, bottom, -72, bottom, -76, SAND)),
  polygon(drink, -77, 62, 77, 62, 65, SAND, 62, bottom + 12, -62, bottom + 12, -65, SAND),
  line('#FFFFFF99', 12, -52, 40, -44, bottom + 40),
  times(Math.floor((40 - bottom) / 60), i => disc(i % 2 ? 34 : 6, 20 - i * 60, 16, '#FFFFFF88')),
];

function cup(name: string, x: number, drink: Color, depth: number, parts: PartSpec[]) {
  const bottom = SAND - depth;
  const heap = [edged(dome(0, SAND - 26, 250, 52, '#F3D99B')), row(5, 47, x => oval(x, SAND - 26, 62, 20, '#F3D99B'))];
  const pit = [
    edged(block(0, bottom - 26, 256, depth + 56, '#C9A262', 44)),
    oval(0, bottom - 2, 190, 28, '#A9834A'),
    depth > 100 && edged(star(104, bottom + 90, 56, '#FFB38A')),
  ];
  // the cover reaches from the rim to the bottom of the deeper pit, so a swipe may begin on the cup or below it
  const cover = painting(`${name} cover`, { width: 260, height: 640, anchorY: 0.8, opacity: 0 }, [
    pit,
    glass(bottom, drink),
  ]);
  const seen = painting('top', {}, [glass(SAND, drink), heap]);
  return { cover, cup: node(name, { x, y: 20, width: 280, height: 300 }, ...parts, seen, cover) };
}

export const shore = beach({ variant: 7, bare: true, sunless: true, horizon: 190 });

/** Two cups that stick equally far out of the sand. Each cover shows its cup dug out. */
export const buriedCups = (partsOf: (answer: string) => PartSpec[] = () => []) => [
  cup('item1', -145, coral, 30, partsOf('1')),
  cup('item2', 145, lilac, 370, partsOf('2')),
];

export function digOut(cover: Node) {
  cover.opacity = 255;
  burst(cover, 'dust', { x: 0, y: SAND - 20 }, { speed: 420, amount: 30, endSize: 60 });
}
