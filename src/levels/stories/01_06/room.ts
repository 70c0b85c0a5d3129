/*
 * Builds the living room with its sofa, cake table and fogged window, and exports the parts that
 * the close view of the same window needs again. The outline in arch serves the glass, the frame
 * and the mask of the close view, so they keep the same shape. The far window is that large one at
 * a scale of 0.42, with a movable shadow between sky and mist.
 */
import { Mask, node, type Place, type Point, part, picture, shape } from '#engine';
import { ink, sky, square, sun, swaying, white } from '#scenery';
import { cake } from '../sets/cake';
import { board, CEILING, ceiling, place, rug } from '../sets/places';

export const wall = { wall: '#DDF0D2', stripes: '#D1E8C4', floor: '#C98F62' } as const;

/** The window's glass, as large as from close by. */
export const PANE = { width: 460, height: 380 };
/**
 * Two lower corners, then half an ellipse from right to left in 16 steps: it starts at (230, 30),
 * has its top at (0, 190) for i = 8 and ends at (-230, 30). The outline thus fills PANE exactly,
 * 460 by 380 around the middle.
 */
export const arch: Point[] = [
  { x: -230, y: -190 },
  { x: 230, y: -190 },
  ...Array.from({ length: 17 }, (_, i) => {
    const turn = (i / 16) * Math.PI;
    return { x: 230 * Math.cos(turn), y: 30 + 160 * Math.sin(turn) };
  }),
];
export const glass = (name: string, fill: `#${string}`) => shape(name, PANE, { form: 'polygon', points: arch, fill });
const curtain = (side: number) =>
  node(
    `curtain ${side}`,
    { x: side * 330, y: -10 },
    ...[-50, 0, 50].map(x =>
      shape(
        `fold ${x}`,
        { x, y: 0, width: 66, height: 560 },
        { fill: x ? '#FFB98A' : '#FFA873', line: ink, radius: 30 },
      ),
    ),
    board('tie', { y: -60, width: 176, height: 34 }, white),
  );
/** What is around the glass. */
export const windowFrame = (where: Place) =>
  node(
    'window frame',
    where,
    shape('edge', {}, { form: 'line', points: arch, closed: true, line: ink, lineWidth: 44 }),
    shape('frame', {}, { form: 'line', points: arch, closed: true, line: white, lineWidth: 32 }),
    board('sill', { y: -212, width: 560, height: 46 }, white),
    board('rail', { y: 282, width: 900, height: 26 }, '#D9995F'),
    curtain(-1),
    curtain(1),
  );

/**
 * The story also uses this point as the lens's goal and for the last print, so moving the window
 * moves them along.
 */
export const WINDOW = { x: 215, y: 270 };
/**
 * Waits with its middle far below the glass, whose lower edge is at -190; the script moves it up
 * to look in.
 */
export const shadow = picture('shadow', 'raccoon', { ...square(0, -340, 330), color: '#3F5A70' });
const farWindow = node(
  'window',
  { ...WINDOW, scale: 0.42 },
  node('misted', PANE, part(Mask), glass('sky', sky), shadow, glass('mist', '#EDF6F9B0')),
  windowFrame({}),
);
/**
 * A function, since both views need a sofa of their own, each with its own place and size.
 */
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
  farWindow,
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
