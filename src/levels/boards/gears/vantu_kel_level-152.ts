/*
 * Builds a cuckoo clock level whose gears climb to a belt on the dial. The belt, the face and both
 * sets of hands share the dial's point, as the window and the owl's arm share the hatch's. The
 * running pictures lay a night veil first and paint the face again after it, so their order keeps
 * the face bright.
 */
import { node, pic, picture, sound } from '#engine';
import { animals, friend, hatPicture, headPicture } from '#puppet';
import {
  bedroom,
  coral,
  cream,
  groundShadow,
  ink,
  paint,
  painting,
  pink,
  square,
  sun,
  swaying,
  veil,
  white,
} from '#scenery';
import { belt, gearChain, gearMachine, install, spinning } from './machine';

const { arch, at, block, disc, inked, line, merged, outlined, oval, polygon, row, times } = paint;

const chain = gearChain({ x: -76, y: -100 }, 96, ['right', 140], ['right', 240], ['up', 190], ['up', 90]);
const dial = { x: -22, y: 150 };
const CHALET = '#7FC8C0';
const WORKS = '#34506E';
/** Its right end stays in the window. */
const ROOF = [-180, 286, 100, 400, 350, 298];
const HATCH = { x: 100, y: 312 };

const face = [
  outlined(disc(0, 0, 226, cream)),
  times(12, i => at(0, 0, line(i % 3 ? ink : coral, i % 3 ? 6 : 12, 0, 84, 0, 97), 1, i * 30)),
];
/**
 * The tail of 12 is as long as the radius of the disc of 24 that is laid over the pivot. The
 * running hands spin at -9 and -0.75, twelve to one as on a clock.
 */
const hand = (length: number) => line(ink, 12, 0, -12, 0, length);
/**
 * Each point is the first of a one-degree arc, 24 degrees on and 0.8 further out than the one
 * before. That gives 15 points a turn and 12 between the strands, twice the line's width.
 */
const spring = paint.curve(
  coral,
  6,
  times(40, i => paint.arc(0, 0, 4 + i * 0.8, 4 + i * 0.8, i * 24, i * 24 + 1)[0]!),
);

/**
 * The feet at -150 sink 6 into the mattress, whose top is at -250 + 36 + 70 = -144, so bed and
 * child must move together.
 */
const owner = friend(
  'child',
  { animal: 'koala', wears: 'sleeper', does: 'jump', feels: 'laugh', holds: pic('drum'), shadow: false },
  { x: -268, y: -150, size: 300 },
);

/**
 * The left slope takes seven white discs and the right one six: a seventh there would sit at x
 * 366, past the roof's end at 350.
 */
const chalet = painting('cuckoo clock', {}, [
  outlined(polygon(CHALET, -158, -246, 346, -246, 346, 294, 100, 396, -158, 290)),
  inked(merged(block(100, -228, 476, 250, WORKS, 20), block(216, -228, 244, 506, WORKS, 20))),
  outlined(arch(HATCH.x, HATCH.y - 24, 70, 74, WORKS)),
  [-1, 1].map(side => [
    times(side < 0 ? 7 : 6, i => outlined(disc(100 + side * (26 + i * 40), 376 - i * 16.5, 36, white))),
  ]),
  line(ink, 42, ...ROOF),
  line(coral, 30, ...ROOF),
  outlined(block(93, -262, 530, 30, coral, 12)),
  belt(chain[4]!, dial),
  outlined(times(14, i => at(dial.x, dial.y, oval(0, 112, 40, 34, sun), 1, (i * 360) / 14))),
  at(dial.x, dial.y, face),
]);
const bed = painting('bed', { x: -290, y: -250 }, [
  outlined(
    row(2, 190, x => block(x, 0, 22, 60, '#C98F5A', 6)),
    block(0, 36, 236, 70, pink, 26),
  ),
  row(3, 64, x => paint.star(x, 70, 34, white)),
]);
/**
 * Both rods have the same joints with opposite heights, so they cross between one joint and the
 * next.
 */
const scissorArm = [0, 1].map(flip =>
  paint.curve(
    sun,
    10,
    times(7, i => ({ x: i * -44, y: (i + flip) % 2 ? 20 : -20 })),
  ),
);
/**
 * Both ink rods come before the yellow pair, else the second rod's outline would cut across the
 * first.
 */
const nightOwl = node(
  'night owl',
  HATCH,
  swaying(5, 0.8),
  painting('arm', {}, [scissorArm.map(rod => ({ ...rod, color: ink, lineWidth: 20 })), scissorArm]),
  picture(
    'owl',
    headPicture(animals.owl, 'cross'),
    square(-320, -10, 170),
    picture('cap', hatPicture('nightcap'), { y: 56, scale: 0.5 }),
  ),
);

/** The clock stopped a minute before bedtime, and somebody is making the most of it. */
export default gearMachine({
  chain,
  loose: { 90: [-148, -420], 140: [-282, -396], 190: [264, -384], 240: [34, -372] },
  scene: [
    bedroom({ variant: 5, bare: true, horizon: -170, tone: 'lilac' }),
    groundShadow(100, -260, 580),
    bed,
    chalet,
    owner,
  ],
  owner,
  relief: { feels: 'sleep', does: 'sit' },
  runningSound: sound('time-flies'),
  motor: { x: -92, y: -186, art: spring },
  resting: [
    painting('hands', dial, [at(0, 0, hand(54), 1, 120), at(0, 0, hand(78), 1, 8), outlined(disc(0, 0, 24, sun))]),
  ],
  running: [
    veil('night', '#2B2563', 64),
    painting('lit face', dial, face),
    node('hour hand', dial, spinning(-9), painting('hand', { angle: 120 }, hand(54))),
    node('minute hand', dial, spinning(-0.75), painting('hand', {}, [hand(78), outlined(disc(0, 0, 24, sun))])),
    nightOwl,
  ],
  mark: { x: 0, y: -370 },
});

/**
 * The loose 90 stays over, although the chain's last step has that size too.
 */
export const solve = install(140, 240, 190);
