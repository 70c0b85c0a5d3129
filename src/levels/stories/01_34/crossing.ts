/*
 * Supplies the scenery for a duck crossing: the road with its zebra stripes, a folding barrier,
 * the duck family and the wheels of a pedal car. The pieces are still pictures or small loops; the
 * level moves them and takes QUEUE, ZEBRA_X and BARRIER_X from here so that its paths fit the
 * road. Strip and box, like wheels and rush, are pairs whose geometry has to agree.
 */
import { ClipPlayer, clip, evenly, type NodeSpec, node, part, picture, shape, track } from '#engine';
import { dot, drawn, inked, oval, repeated, stroke } from '#puppet';
import {
  beckoning,
  coral,
  downArrow,
  groundShadow,
  ink,
  painting,
  square,
  street,
  sun,
  swaying,
  white,
} from '#scenery';
import { AXLE } from '../sets/pedalCar';

export const ZEBRA_X = -215;
export const BARRIER_X = -45;
const ROAD_WIDTH = 400;
const WIDE = 1700;

/**
 * The dashes leave out the stretch from x -490 to 40, where crossing and barrier lie.
 */
export const road = node(
  'road',
  {},
  street({ variant: 0, horizon: 100 }),
  shape('tarmac', { y: -215, width: WIDE, height: ROAD_WIDTH }, { fill: '#9A95A3', line: ink }),
  shape('near pavement', { y: -415, width: WIDE, height: 600, anchorY: 1 }, { fill: '#E6DCCD', line: ink }),
  ...[-720, -540, 90, 270, 450, 630].map(x =>
    shape(`dash ${x}`, { x, y: -200, width: 100, height: 12 }, { fill: white, radius: 6 }),
  ),
  ...[-60, -137, -214, -291, -368].map(y =>
    shape(`stripe ${y}`, { x: ZEBRA_X, y, width: 210, height: 42 }, { fill: white, radius: 8 }),
  ),
);

const PADS = 8;
/**
 * Eight pads in steps of 49 reach from 3 to 396, just inside the strip's 400.
 */
const concertina = drawn('padded concertina', [-45, 0, 90, ROAD_WIDTH], () =>
  repeated(PADS, i => oval(0, 28 + i * 49, 41, 25, i % 2 ? white : '#E8503F', 6)),
);
/** Strip and box are described pulled right out. */
export const strip = picture('strip', concertina, { width: 90, height: ROAD_WIDTH, anchorY: 1 });
/**
 * The strip hangs from its upper end at 0 and is 400 long, so the box at -400 sits on its lower
 * end. Whatever moves the box has to change the strip's height by the same amount.
 */
export const pullBox = shape(
  'box',
  { y: -ROAD_WIDTH, width: 124, height: 100 },
  { fill: sun, line: ink, radius: 24 },
  painting('arrow', {}, downArrow(ink)),
);
export const barrier = node(
  'barrier',
  { x: BARRIER_X },
  shape('socket', { y: -ROAD_WIDTH, width: 124, height: 100 }, { fill: '#49322230', line: sun, radius: 24 }),
  strip,
  shape('post', { y: 20, width: 104, height: 46 }, { fill: '#6F7B8A', line: ink, radius: 14 }),
  pullBox,
);

const BILL = '#FF9A3C';
/**
 * The hat is added last and so lies over the head. The feet stand near y 0 in a box that ends at
 * 10, about 0.05 of its 220, which is the anchor the ducks use.
 */
const duckPicture = (name: string, feathers: string, hat = '') =>
  drawn(
    name,
    [-100, -210, 200, 220],
    () =>
      inked('M-8-30L-10-8L-34 2H4L2-30ZM24-30L24-8L2 2H38L34-30Z', BILL, 6) +
      inked('M-58-84Q-20-110 30-92Q62-86 84-114Q96-24 10-24Q-66-24-58-84Z', feathers, 7) +
      stroke('M-6-72Q14-42 50-70', ink, 6) +
      inked('M-62-138Q-98-140-94-122Q-84-108-58-114Z', BILL, 6) +
      dot(-28, -130, 42, feathers, 7) +
      dot(-42, -138, 7, ink) +
      dot(-22, -116, 9, '#FFB3A0') +
      hat,
  );
const mother = duckPicture(
  'mother duck in a hat',
  white,
  inked('M-54-166Q-54-202-26-202Q2-202 2-166Z', '#8FC9E8', 6) +
    oval(-26, -165, 52, 9, '#8FC9E8', 6) +
    dot(-4, -180, 11, coral, 4),
);
const duckling = duckPicture('crossing duckling', '#FFE066', stroke('M-28-172V-190M-28-174L-14-186', ink, 6));

/** Where mother and ducklings wait. */
export const QUEUE = [
  { x: -215, y: -170 },
  { x: -165, y: -20 },
  { x: -70, y: 62 },
  { x: 25, y: 60 },
];
/**
 * Index 0 is the mother at scale 0.9, the others are ducklings at 0.52. Their sway times differ a
 * little, so they don't rock in step.
 */
export const ducks = QUEUE.map((at, i) => {
  const scale = i ? 0.52 : 0.9;
  const size = { width: 200 * scale, height: 220 * scale, anchorY: 0.05 };
  return node(
    `duck ${i}`,
    { ...at, ...size },
    groundShadow(0, 0, 130 * scale),
    picture('bird', i ? duckling : mother, size, swaying(5, 0.6 + i * 0.05)),
  );
});

const tyre = drawn(
  'pedal car wheel',
  [-50, -50, 100, 100],
  () => dot(0, 0, 46, '#4A4757', 6) + dot(0, 0, 26, white, 5) + stroke('M-24 0H24M0-24V24', ink, 5),
);
const turning = clip('turning', {
  tracks: [track('', evenly(0.4, { angle: [0, 360] }))],
  times: Number.POSITIVE_INFINITY,
});
/**
 * Still wheels at the very places where rush has turning ones; once rush is hidden, these are left
 * to be seen and can come off.
 */
export const wheels = [-AXLE, AXLE].map(x => picture(`wheel ${x}`, tyre, square(x, 0, 100))) as [NodeSpec, NodeSpec];
/** All that shows the car's speed. */
export const rush = node(
  'rush',
  {},
  ...[-AXLE, AXLE].map(x =>
    picture(`wheel ${x}`, tyre, square(x, 0, 100), part(ClipPlayer, { clips: [turning], playsOnLoad: true })),
  ),
  picture('puff', 'dashing-away', square(185, -10, 100), beckoning(0.25, 0.3)),
);
