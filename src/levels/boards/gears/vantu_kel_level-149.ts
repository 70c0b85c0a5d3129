/*
 * Lays out a row of four gears that carries a hamster's running to a fan, and passes it to
 * gearMachine. The other positions follow from the chain: the hub stands over its last gear and
 * the treadmill over its first. The fan is both in the scene, to be drawn, and in fanNode, to be
 * spun at the win. The hamster is in front instead of in the wheel's art, so it doesn't turn with
 * it.
 */
import { node, pic, sound } from '#engine';
import { endsUp } from '#finale';
import { friend } from '#puppet';
import { desert, groundShadow, ink, paint, painting, sky, swaying, water, white, wood } from '#scenery';
import { belt, casing, gearChain, gearMachine, install } from './machine';

const { arc, at, block, curve, disc, line, outlined, oval, row, times } = paint;

/**
 * Each step is half the sum of two sizes less 16: (140 + 140) / 2 - 16 = 124 puts the second gear
 * at -126, and the others follow at 23 and 187. The first and last are fixed; the two between
 * become the slots.
 */
const chain = gearChain({ x: -250, y: -90 }, 140, ['right', 140], ['right', 190], ['right', 170]);
/**
 * Takes its x from the last gear, 187, so the belt between them is vertical.
 */
const hub = { x: chain[3]!.x, y: 270 };
const treadmill = { x: -250, y: 160 };

/**
 * Drawn around the origin, because the fan turns about its node's own position.
 */
const blades = [
  times(4, i => at(0, 0, outlined(oval(58, 8, 104, 70, water)), 1, i * 90 + 20)),
  outlined(disc(0, 0, 44, white)),
];
const fanNode = painting('fan', hub, blades);
/**
 * The radius of 96 sets where the drive belt ends: 160 - 96 = 64, the bottom of the wheel. Four
 * lines across the full width make eight spokes.
 */
const hamsterWheel = [
  times(4, i => at(0, 0, line('#C98F5A', 5, -92, 0, 92, 0), 1, i * 45)),
  [curve(ink, 22, arc(0, 0, 96, 96, 0, 360)), curve(wood, 12, arc(0, 0, 96, 96, 0, 360))],
];
const gust = (y: number) =>
  node(
    'gust',
    { x: 82, y },
    swaying(6, 0.4),
    painting('air', {}, [line(white, 9, 50, 0, -50, 0), curve(white, 9, arc(-50, 16, 16, 16, 270, 60))]),
  );

const owner = friend(
  'polar bear',
  { animal: 'bear', fur: '#FFFAF2', wears: 'beachShirt', feels: 'sweat', hands: 'fan' },
  { x: -50, y: 30, size: 360 },
);

/** A polar bear on holiday in the desert. Its hamster runs and runs, and the fan stands still. */
export default gearMachine({
  chain,
  loose: { 90: [-300, -400], 140: [-176, -390], 190: [-4, -375], 240: [222, -362] },
  scene: [
    desert({ variant: 1, horizon: -60 }),
    groundShadow(0, -228, 740),
    painting('machine', {}, [
      outlined(row(2, 520, x => block(x - 20, -232, 70, 40, '#8D99A8', 10))),
      outlined(block(hub.x, 20, 70, 240, sky, 10), block(treadmill.x, 20, 60, 50, sky, 10)),
      disc(treadmill.x, treadmill.y, 192, '#FFF6E3'),
      casing(-20, -90, 660, 244, sky),
      belt(chain[0]!, { x: treadmill.x, y: 64 }),
      belt(chain[3]!, hub),
      outlined(disc(hub.x, hub.y, 264, '#EAF7FD')),
    ]),
    owner,
    fanNode,
  ],
  owner,
  fanNode,
  relief: { feels: 'love', does: 'clap' },
  runningSound: sound('whoosh'),
  motor: { ...treadmill, art: hamsterWheel },
  resting: [],
  running: [140, 250, 380].map(gust),
  front: [
    friend(
      'hamster',
      { animal: 'hamster', wears: 'sportsKit', hat: 'headband', does: 'run', feels: 'cross', shadow: false },
      { x: treadmill.x, y: 74, size: 150 },
      endsUp('yum', 'run', pic('soft-ice-cream')),
    ),
  ],
  mark: { x: 0, y: -370 },
});

/**
 * The sizes follow the slots from left to right and must equal those of the chain's middle gears.
 * 140 becomes gear 1 into slot 0, and 190 gear 2 into slot 1.
 */
export const solve = install(140, 190);
