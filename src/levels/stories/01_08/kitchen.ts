/*
 * Draws the bakery's kitchen, the counter in front of it and the biscuit jar in its closed and
 * open forms. Heights on the counter are worked out from COUNTER, so the jar and the fly move with
 * it.
 */
import { type NodeSpec, node, type Picture, type Place, pic, picture, shape } from '#engine';
import { cream, ink, square, sun, white } from '#scenery';
import { board, panes, place } from '../sets/places';
import { crumb } from '../sets/props';

const wood = '#D9995F';
/**
 * The shelf's height has to be the one given to the shelf itself. On 180, an icon of 120 has its
 * middle at 232.8 and its lower edge at 172.8, a little below the plank's top; the plank is drawn
 * last and covers that edge.
 */
const on = (shelf: number, icon: Picture, x: number, size = 120) =>
  picture(icon.name, icon, square(x, shelf + size * 0.44, size));
const shelf = (y: number, ...things: NodeSpec[]) =>
  node(`shelf ${y}`, { x: -190 }, ...things, board('plank', { y: y - 12, width: 330, height: 26 }, wood));
export const kitchen = place(
  'kitchen',
  { wall: '#FFE6AE', stripes: '#FCDD9B', floor: '#C98F62' },
  shelf(180, on(180, pic('baguette-bread'), -95), on(180, pic('croissant'), 15), on(180, pic('pretzel'), 110, 100)),
  shelf(335, on(335, pic('pie'), -100), on(335, pic('honey-pot'), 5, 100), on(335, pic('cupcake'), 100, 110)),
  panes({ x: 215, y: 290, width: 210, height: 230 }, picture('sun', 'sun', square(40, 50, 100))),
  picture('plant', 'potted-plant', square(600, -110, 260)),
  picture('door', 'door', square(-620, -30, 460)),
);

const COUNTER = -300;
const oven = board(
  'oven',
  { x: -190, y: -480, width: 290, height: 250 },
  '#8A94A6',
  shape('glow', { y: -20, width: 230, height: 150 }, { fill: '#7A4A2E', line: ink, radius: 20 }),
  ...[-60, 0, 60].map(x => picture(`loaf ${x}`, 'bread', square(x, -36, 70))),
  ...[-90, -45, 90].map(x =>
    shape(`knob ${x}`, square(x, 90, 30), { form: 'circle', fill: white, line: ink, lineWidth: 5 }),
  ),
);
export const counter = node(
  'counter',
  {},
  shape('front', { y: COUNTER, width: 1700, height: 700, anchorY: 1 }, { fill: '#F3C88B', line: ink }),
  oven,
  ...[-430, -560].map(y =>
    board(
      `drawer ${y}`,
      { x: 150, y, width: 310, height: 112 },
      '#FFDFAE',
      shape('pull', { width: 90, height: 18 }, { fill: ink, radius: 9 }),
    ),
  ),
  board('top', { y: COUNTER, width: 1700, height: 44 }, white),
);

const lid = (place: Place) =>
  node(
    'lid',
    place,
    shape('knob', { y: 28, width: 44, height: 34 }, { fill: sun, line: ink, radius: 17 }),
    shape('cover', { width: 172, height: 40 }, { fill: '#F27E6B', line: ink, radius: 18 }),
  );
/**
 * Made anew on each call, because the closed jar, the open one and the emptied one each need their
 * own. Its bottom is at y 0, the point where the jar stands.
 */
const body = () =>
  shape(
    'body',
    { y: 80, width: 190, height: 160 },
    { fill: '#7CC7E8', line: ink, radius: 44 },
    shape('label', square(0, -8, 108), { form: 'circle', fill: cream, line: ink, lineWidth: 5 }),
    picture('biscuit', 'cookie', square(0, -8, 80)),
  );
export const closed = node('closed', {}, body(), lid({ y: 168 }));
const empty = (name: string) =>
  node(
    name,
    {},
    body(),
    shape('mouth', { y: 152, width: 164, height: 46 }, { form: 'circle', fill: '#2F5569', line: ink }),
    lid({ x: 178, y: 14, angle: -6 }),
    crumb(-118, 4),
    crumb(-142, 0, 12),
  );
export const open = empty('open');
/**
 * With 18 added, the jar's foot is at -282, just inside the white top, which ends at -278. Both
 * jars share this place, so one can replace the other without a jump.
 */
export const JAR = { y: COUNTER + 18, width: 230, height: 230, anchorY: 0 };
export const item1 = node('item1', JAR, closed, open);
/** Flies out of the empty jar. */
export const fly = picture('fly', 'fly', { ...square(0, COUNTER + 150, 90), opacity: 0 });
/**
 * Unlike item1, it has no closed form, so a reset that closes item1 leaves it open.
 */
export const emptied = node('emptied', { ...JAR, active: false }, empty('jar'));
