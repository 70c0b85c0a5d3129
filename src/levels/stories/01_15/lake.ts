import { node, shape } from '#engine';
import { ink, square, sun, white } from '#scenery';
import { place } from '../sets/places';

const SHORE = -310;
/** A point of the fairy lights' sagging wire. */
const onWire = (x: number) => ({ x, y: 384 - 40 * Math.abs(Math.sin((x / 375) * Math.PI)) });
const fairyLights = shape(
  'wire',
  {},
  { form: 'line', points: Array.from({ length: 91 }, (_, i) => onWire(i * 20 - 900)), line: ink, lineWidth: 5 },
);
const bulbs = Array.from({ length: 21 }, (_, i) => {
  const { x, y } = onWire(i * 84 - 840);
  return shape(
    `bulb ${i}`,
    { ...square(x, y, 30) },
    { form: 'circle', fill: i % 2 ? sun : white, line: ink, lineWidth: 5 },
  );
});
const wave = (x: number, y: number, width: number) =>
  shape(`wave ${x}`, { x, y, width, height: 10 }, { fill: '#BFE3F2', radius: 5 });
const reeds = (x: number) =>
  node(
    `reeds ${x}`,
    { x, y: SHORE },
    ...[-34, 0, 34].map((dx, i) =>
      node(
        `reed ${i}`,
        { x: dx, angle: -dx / 5 },
        shape('stalk', { width: 12, height: 170 + i * 30, anchorY: 0 }, { fill: '#5FA04E', line: ink, lineWidth: 4 }),
        shape(
          'head',
          { y: 160 + i * 30, width: 28, height: 74 },
          { fill: '#8A5A3A', line: ink, radius: 14, lineWidth: 5 },
        ),
      ),
    ),
  );
export const lake = place(
  'lake',
  { floor: '#C98A55', horizon: SHORE },
  shape('sunset', { y: 40, width: 1700, height: 920, anchorY: 0 }, { fill: { from: '#F79B8C', to: '#FFE3A6' } }),
  shape('sun', square(-120, 50, 260), { form: 'circle', fill: '#FFF0B0' }),
  shape('water', { y: SHORE, width: 1700, height: 360, anchorY: 0 }, { fill: '#78BBDD' }),
  shape('far shore', { y: 50, width: 1700, height: 26 }, { fill: '#7FB069', line: ink, radius: 12 }),
  ...[wave(-250, -30, 120), wave(60, -80, 90), wave(270, -10, 130), wave(-60, -240, 110), wave(310, -220, 90)],
  shape('glitter', { x: -120, y: 10, width: 190, height: 12 }, { fill: '#FFF0B0', radius: 6 }),
  shape('glitter 2', { x: -120, y: -22, width: 120, height: 12 }, { fill: '#FFF0B0', radius: 6 }),
  fairyLights,
  ...bulbs,
  reeds(-345),
  reeds(350),
  ...Array.from({ length: 9 }, (_, i) =>
    shape(`plank ${i}`, { x: i * 190 - 760, y: SHORE, width: 6, height: 700, anchorY: 1 }, { fill: '#A86F42' }),
  ),
);
