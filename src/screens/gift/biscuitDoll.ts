import { hop, keys, type Motion, node, once, type Point, pic, picture, pop, Skeletal, shape, show } from '#engine';
import { ink } from '../../play/scenery/palette';

/** Seconds of one hit, and when the glove arrives. */
const HIT = 0.42;
const BUMP = 0.07;

/** Where the crumbs fly, all below the number above the doll. */
const crumbs: Point[] = [
  { x: -270, y: 40 },
  { x: -250, y: 150 },
  { x: -150, y: 175 },
  { x: -20, y: 185 },
  { x: 90, y: 160 },
];
const flying = crumbs.flatMap(({ x, y }, i): Motion[] => [
  ...keys(`crumb${i}`, {
    active: [
      [0, false],
      [BUMP, true],
      [HIT, false],
    ],
    x: [
      [BUMP, 0],
      [HIT, x, pop],
    ],
    y: [
      [BUMP, 0],
      [0.3, y, pop],
      [HIT, y - 50],
    ],
    angle: [
      [BUMP, 0],
      [HIT, 260],
    ],
    opacity: [
      [0.3, 255],
      [HIT, 0],
    ],
  }),
]);

const hit = once(
  HIT,
  keys('punch', {
    active: [
      [0, true],
      [0.3, false],
    ],
    x: [
      [0, 0],
      [BUMP, -330],
      [0.14, -330],
      [0.3, 0],
    ],
  }),
  keys('doll', {
    angle: [
      [BUMP, 0],
      [0.14, 32],
      [0.25, -14],
      [0.34, 6],
      [HIT, 0],
    ],
    scaleX: [
      [BUMP, 1],
      [0.1, 0.86],
      [0.2, 1],
    ],
  }),
  keys('face', {
    picture: [
      [0, pic('biscuit-smug')],
      [BUMP, pic('biscuit-bopped')],
      [0.34, pic('biscuit-smug')],
    ],
  }),
  flying,
);

/** The doll hops happily, and the stamina flies from it into the bolt beside the number. */
const end = once(
  1.5,
  hop('doll', 45, 3),
  show('bolt'),
  keys('bolt', {
    x: [0, 0, -46, -46, -46],
    y: [0, 0, 190, 288, 288],
    scaleX: [0, 0, 0.9, 0, 0],
    scaleY: [0, 0, 0.9, 0, 0],
  }),
);

const GLOVE = 170;

/** The roly-poly biscuit doll that the player taps. Its origin is at its base. */
export const biscuitDoll = new Skeletal(
  [
    shape('shadow', { y: 4, width: 330, height: 60 }, { form: 'circle', fill: `${ink}33` }),
    picture('bolt', 'high-voltage', { y: 300, width: 210, height: 210, active: false }),
    node(
      'doll',
      {},
      picture('body', 'biscuit-doll', { anchorY: 0 }),
      picture('face', 'biscuit-smug', { y: 306, width: 240, height: 180 }),
    ),
    ...crumbs.map((_, i) =>
      picture(`crumb${i}`, 'cookie', { y: 330, width: 46 + i * 6, height: 46 + i * 6, active: false }),
    ),
    node(
      'punch',
      { x: 520, y: 300, active: false },
      picture('spring', 'punch-spring', { x: 66, anchorX: 0 }),
      picture('glove', 'boxing-glove', { angle: 90, width: GLOVE, height: GLOVE }),
    ),
  ],
  { animation: hit, end },
);
