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
 * The water shoots off the hill, crosses any flat line and drops on the calf from behind, but a bowl keeps it. What a rim
 * knocks back stays on the ledge below the hill.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: outerSpace({ variant: 5, horizon: -320, floor: '#E8A184' }),
    land: { ...moon, soil: '#D9704F', cover: '#F5A582' },
    skyline: [heading(-1)],
    facade: [at(CAVE.x, CAVE.y, cave)],
    surface:
      '-360,95 -322,85 -305,-200 -288,-340 -165,-340 -150,-140 -138,-128 -124,-134 -100,-170 -12,-188 0,-110 -33,-46 -5,-54 23,-55 53,-49 82,-37 108,-19 130,5 170,70 212,130 248,170 290,180 360,182',
    pit: '-313,-110 0,-110 -12,-188 -100,-170 -124,-134 -138,-128 -150,-140 -165,-340 -288,-340 -305,-200',
    groundFriction: 0,
    calf: [-226, -340],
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
        '-70,5 50,5 90,40 115,85 185,180 200,225 600,225 600,-100 0,-100 -70,-90',
        '-600,80 -268,80 -252,-230 -600,-230',
      ],
      signs: '35,-24 -290,0',
      free: [-150, -10],
    },
    passed: '水只是路过！',
    missed: '水飞过来了，没人接！',
    tick: [190, -100],
    cross: [262, 15],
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
