import { Mask, node, type Place, part, picture, shape } from '#engine';
import { ink, square, sun, swaying } from '#scenery';
import { cake } from '../sets/cake';
import { board, CEILING, ceiling, panes, place, rug } from '../sets/places';

export const wall = { wall: '#DDF0D2', stripes: '#D1E8C4', floor: '#C98F62' } as const;

export const WINDOW = { x: 215, y: 270 };
export const shadow = picture('shadow', 'raccoon', { ...square(0, -170, 165), color: '#3F5A70' });
const misted = node(
  'misted',
  { width: 190, height: 190 },
  part(Mask),
  shadow,
  shape('mist', { width: 190, height: 190 }, { fill: '#EDF6F9B0', radius: 18 }),
);
export const sofa = (place: Place) =>
  node(
    'sofa',
    place,
    shape('back', { y: 40, width: 420, height: 190 }, { fill: '#B7A2E3', line: ink, radius: 60 }),
    ...[-95, 95].map(x =>
      shape(`cushion ${x}`, { x, y: 10, width: 150, height: 130, angle: x / 12 }, { fill: sun, line: ink, radius: 34 }),
    ),
    shape('seat', { y: -50, width: 400, height: 100 }, { fill: '#C9B8EE', line: ink, radius: 34 }),
    ...[-1, 1].map(side =>
      shape(
        `arm ${side}`,
        { x: side * 205, y: -30, width: 80, height: 160 },
        { fill: '#B7A2E3', line: ink, radius: 40 },
      ),
    ),
  );
const table = node(
  'table',
  {},
  ...[-80, 80].map(x => board(`leg ${x}`, { x, y: -382, width: 28, height: 110 }, '#B9774B')),
  board('top', { y: -322, width: 280, height: 36 }, '#D9995F'),
  cake('bitten cake', { y: -306, scale: 1.05 }, 0.7),
);
export const room = place(
  'room',
  wall,
  panes({ ...WINDOW, width: 190, height: 190 }, misted),
  node(
    'lamp',
    { x: -215, y: CEILING },
    swaying(2.5, 3.4),
    shape('cord', { y: -30, width: 8, height: 60 }, { fill: ink }),
    shape('glow', square(0, -125, 230), { form: 'circle', fill: '#FFF3A680' }),
    picture('carrot', 'carrot', { ...square(0, -125, 170), angle: 45 }),
  ),
  ceiling(),
  rug({ y: -410, width: 680, height: 130 }, '#F6A9B8'),
  sofa({ y: -130 }),
  table,
);
