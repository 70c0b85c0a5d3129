import { Mask, type NodeSpec, node, part, picture, shape } from '#engine';
import { animals, headPicture } from '#puppet';
import { coral, ink, leaf, paint, painting, sky, square, sun, white } from '#scenery';
import { cameraFlash, cover } from '#story';
import { flowerArch, weddingAisle } from '../sets/weddingGarden';

const { at, block, bothSides, disc, dome, line, row } = paint;
const SCREEN = { x: 22, y: 50, width: 560, height: 640 };
/** The zoom bar's height for a zoom of 1 more than the least. */
export const BAR = 198;

export const GAUGE = { x: -306, y: 130 };

export const zoomBar = shape('zoom bar', { y: -BAR / 2, width: 36, height: 0, anchorY: 0 }, { fill: sun });
const gauge = shape(
  'gauge',
  { ...GAUGE, width: 48, height: BAR + 12 },
  { fill: white, line: ink, radius: 12 },
  zoomBar,
);

const PRINT = '#A5A1B5';
const guest = [disc(0, 14, 24, PRINT), dome(0, -20, 42, 20, PRINT)];
/** Printed at the ends of the bar: the nearer, the fewer guests. */
const zoomSigns = painting('zoom signs', GAUGE, [
  at(0, 140, guest, 1.15),
  row(3, 20, (x, i) => at(x, i % 2 ? -122 : -140, guest, 0.5)),
]);

const corner = at(262, 302, line(leaf, 16, -90, 0, 0, 0, 0, -90));
/** The viewfinder's corners, shown while a photo would be a good one. */
export const inFrame = painting(
  'in frame',
  { x: SCREEN.x, y: SCREEN.y, active: false },
  bothSides([corner, at(0, 0, corner, 1, 180)]),
);

/** The print's white edge, and a guest who wasn't asked into the picture. */
export const photo = node(
  'photo',
  { x: SCREEN.x, y: SCREEN.y, opacity: 0 },
  node(
    'print',
    { ...SCREEN, x: 0, y: 0 },
    part(Mask),
    shape('shoulders', square(-180, -345, 170), { form: 'circle', fill: leaf, line: ink }),
    picture('gatecrasher', headPicture(animals.fox, 'wink'), { ...square(-165, -200, 200), angle: -12 }),
  ),
  shape('edge', { width: SCREEN.width + 16, height: SCREEN.height + 16 }, { line: white, lineWidth: 16 }),
);
export const flash = cameraFlash();

export const shutter = shape(
  'shutter',
  square(0, -375, 150),
  { form: 'circle', fill: white, line: ink },
  shape('button', square(0, 0, 112), { form: 'circle', fill: coral, line: ink }),
  painting('symbol', {}, [block(0, -22, 68, 46, white, 10), block(0, 16, 28, 16, white, 5), disc(0, 0, 30, coral)]),
);

/** A phone held up before the scene, with these figures in its picture. */
export function phoneWith(...figures: NodeSpec[]) {
  const content = node(
    'content',
    {},
    shape('sky', { width: 900, height: 1000 }, { fill: sky }),
    shape('lawn', { y: -340, width: 900, height: 400 }, { fill: '#BBD983' }),
    weddingAisle(),
    flowerArch(),
    ...figures,
  );
  const phone = node(
    'phone',
    { width: 690, height: 900, opacity: 0, active: false },
    cover('shade', '#2B1D14', { opacity: 130 }),
    shape('case', { y: -35, width: 690, height: 880 }, { fill: '#4A4757', line: ink, radius: 60 }),
    node('screen', SCREEN, part(Mask), content),
    ...[gauge, zoomSigns, inFrame, photo],
  );
  return { phone, content };
}
