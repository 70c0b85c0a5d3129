/*
 * Builds two snowy street scenes: a car park whose three vehicles lie under heaps of wipeable
 * snow, and a shop front with a door to knock on. The heaps and the vehicles both come from
 * `parked` in the same order, so one index picks a vehicle, its heap and its share of wiped snow
 * in the level.
 */
import { box, label, node, part, pic, picture, shape } from '#engine';
import { hand, inHand, ownHands } from '#puppet';
import { beckoning, cream, groundShadow, ink, square, standingAt, white } from '#scenery';
import { puffs, wipeLayer } from '#wipe';
import { Shrinks } from '../../../frame/fit/Shrinks';
import { bakery } from '../sets/bakery';
import { board } from '../sets/places';
import { knob } from '../sets/props';
import { snowyStreet } from '../sets/snowyStreet';

// ---- three heaps

const HEAP = { width: 230, height: 170 };
const KERB = 10;
/** The y of a vehicle that stands on the road. */
export const PARKED = -6;
const parked = [
  { x: -240, under: pic('snowed-snail-car'), sticksOut: pic('heap-pennant') },
  { x: 0, under: pic('snowed-bath-tub'), sticksOut: pic('heap-shower') },
  { x: 240, under: pic('snowed-bread-van'), sticksOut: pic('heap-baguette') },
];
/**
 * Index into `parked`, and so into `heaps` and `vehicles`. The level treats the entries before it
 * as the van's neighbours, so the van has to stay last.
 */
export const VAN = 2;
/** The van in its heap: snow beside it hides nothing. */
const outline = box.corners({ x: -100, y: PARKED - 73, width: 200, height: 146 });
/**
 * Only the van's heap gets an outline; for the others the spread of `false` adds nothing. A heap
 * shares its x and y with the node that holds its vehicle, so the box of 200 by 146 is centred on
 * the van, at y PARKED.
 */
export const heaps = parked.map(({ x }, i) =>
  wipeLayer(
    `heap ${i}`,
    picture('snow', 'car-snow-heap', HEAP),
    { sheds: puffs(white), ...(i === VAN && { outline }) },
    { x, y: KERB },
  ),
);
export const vehicles = parked.map(({ under }) => picture('thing', under, { y: PARKED }));
export const snowman = picture('snowman', 'snowman-without-snow-plain', standingAt(240, -420, 250));
export const carPark = snowyStreet(
  'car park',
  { horizon: KERB + 130, sky: '#F6CFCB' },
  shape('road', { y: KERB - 25, width: 1700, height: 210 }, { fill: '#C3D5EA' }),
  ...parked.map(({ x, under, sticksOut }, i) =>
    node(
      under.name,
      { x, y: KERB },
      groundShadow(0, -78, 230),
      shape('pole', { x: -24, y: 20, width: 8, height: 70 }, { fill: ink }),
      picture('top', sticksOut, { y: 112 }),
      vehicles[i]!,
    ),
  ),
  ...heaps,
  groundShadow(240, -410, 190),
  snowman,
);

// ---- the bakery

export const DOORWAY = { x: 200, y: -333 };
/**
 * Shared by the doorway and the door. The door's right edge is put at 200 + 116 = 316, so when
 * shut it covers the doorway from 84 to 316.
 */
const DOOR = { width: 232, height: 450, anchorY: 0 };
export const note = shape(
  'note',
  { x: -116, y: 290, width: 206, height: 170, angle: -4 },
  { fill: cream, line: ink, radius: 10 },
  picture('zzz', 'zzz', square(0, 30, 76), beckoning(0.15, 2)),
  label('words', '冬眠中', { y: -42 }, { size: 46 }, part(Shrinks, { room: 186 })),
);
/** Its anchor is at the hinges. */
export const door = board(
  'front door',
  { ...DOOR, x: DOORWAY.x + DOOR.width / 2, y: DOORWAY.y, anchorX: 1, active: false },
  '#5BB4E0',
  note,
  knob(-196, 160),
);
export const readyToEat = ownHands('ready to eat', which => [
  ...hand(which, [150, 230], [160, 256], [150, 230]),
  ...inHand(which, which === 1 ? pic('cutlery') : pic('spoon')),
]);
export const knockMark = picture('knock', 'collision', { ...square(0, 0, 110), opacity: 0 });
export const shopFront = snowyStreet(
  'shop front',
  { horizon: -300 },
  bakery(
    { x: -10, y: -330, scale: 1.1 },
    {},
    shape('snow', { y: 590, width: 690, height: 56 }, { fill: white, line: ink, radius: 28 }),
  ),
  board('doorway', { ...DOOR, ...DOORWAY }, '#6B4A3A'),
);
