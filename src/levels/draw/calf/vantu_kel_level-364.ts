import { node, pic, picture } from '#engine';
import { friend } from '#puppet';
import { ink, outerSpace, paint, painting, sun, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { heading } from './kit/art';
import { moon } from './kit/lands';
import { monsterLevel, vantu_kel_level_363 } from './kit/monster';

const { at, disc, edged, line, oval, polygon } = paint;

/** Deep in the rock an explorer looks for water. */
const CAVE = { x: 185, y: -290 };
const cave = edged(oval(0, 0, 310, 236, '#8E3D2B'));
const basin = [-140, -40, 140, -40, 121, -74, 86, -98, 40, -112, 0, -115, -40, -112, -86, -98, -121, -74];
const lake = [polygon(water, ...basin), line(white, 6, -112, -56, -62, -56), line(white, 6, 84, -68, 106, -68)];
/** What he dreams of, and what saves the calf: a bowl full of water. */
const bowl = [-40, 20, -29, -14, 0, -26, 29, -14, 40, 20];
const dream = [
  edged(oval(0, 0, 122, 92, white), disc(-72, -8, 18, white), disc(-90, -16, 11, white)),
  polygon(water, -38, 6, 38, 6, 27, -16, 0, -24, -27, -16),
  line(ink, 15, ...bowl),
  line(sun, 8, ...bowl),
];

/**
 * The water shoots off the hill, crosses any flat line and drops on the calf from behind; a wall only sends it down the
 * crater's side. What bends up at both ends keeps it, and Mars gets its first lake.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: outerSpace({ variant: 5, horizon: -320, floor: '#E8A184' }),
    land: { ...moon, soil: '#D9704F', cover: '#F5A582' },
    skyline: [heading(-1)],
    facade: [at(CAVE.x, CAVE.y, cave)],
    surface:
      '-360,95 -322,85 -300,-200 -265,-340 -140,-340 -60,-200 0,-110 -33,-46 -5,-54 23,-55 53,-49 82,-37 108,-19 130,5 170,70 212,130 248,170 290,180 360,182',
    pit: '-300,-110 0,-110 -60,-200 -140,-340 -265,-340 -300,-200',
    groundFriction: 0,
    calf: [-202, -340],
    bystanders: [
      friend(
        'explorer',
        { animal: 'mouse', wears: 'spacesuit', feels: 'think', holds: pic('paper-cup'), shadow: false },
        { x: 112, y: -378, size: 150 },
      ),
      painting('dream', { x: 238, y: -262 }, dream),
    ],
    noDraw: {
      areas: [
        '-70,35 25,35 75,50 115,85 185,180 200,225 600,225 600,-100 0,-100 -70,-90',
        '-325,80 -265,80 -235,-230 -292,-230',
      ],
      signs: '60,15',
    },
    passed: '水只是路过！',
    missed: '水飞过来了，没人接！',
    tick: [190, -100],
    lastStop: [CAVE.x, CAVE.y - 40],
    rewards: [
      node(
        'lake',
        CAVE,
        painting('cave', {}, cave),
        friend(
          'swimmer',
          { animal: 'mouse', wears: 'spacesuit', feels: 'laugh', does: 'cheer', shadow: false },
          { y: -96, size: 170 },
        ),
        painting('water', {}, lake),
        picture('ring', 'swim-ring', { y: -38, width: 130, height: 55 }),
      ),
    ],
  },
  { from: 274, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([-240, 20], [-225, -90], [-150, -130], [-80, -70]), wait(5)];
export const wrong = [stroke([-250, -120], [-90, -120]), wait(5)];
