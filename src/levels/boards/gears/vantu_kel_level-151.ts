/*
 * Builds a windmill level in which a chain of gears takes the motor's turn over one belt and hands
 * it to the sails over another. The shared hub ties the last belt, the tower and the sails
 * together. At the end the sails make five whole turns (1800 degrees), so they and the mouse
 * riding on them come to rest at the angle where they began.
 */
import { node, type Picture, pic, picture, sound } from '#engine';
import { endsUp, movesAtEnd } from '#finale';
import { friend } from '#puppet';
import { beckoning, coral, cream, groundShadow, ink, meadow, paint, painting, standingAt, white, wood } from '#scenery';
import { belt, casing, gearChain, gearMachine, install } from './machine';

const { at, block, disc, dome, line, outlined, polygon, times } = paint;

/**
 * The start counts as chain[0], so the four steps end at chain[4], where the hub's belt is
 * attached. The start's x of 276 is repeated in the motor, its belt and the wooden post, which
 * must move along with it.
 */
const chain = gearChain({ x: 276, y: -110 }, 110, ['left', 140], ['left', 90], ['left', 190], ['left', 110]);
const hub = { x: -190, y: 240 };

const sail = [
  outlined(block(26, 44, 56, 128, white, 4)),
  times(3, i => line('#D9C7AE', 4, 2, 76 + i * 32, 50, 76 + i * 32)),
  line(ink, 14, 0, 0, 0, 174),
  line(wood, 5, 0, 0, 0, 174),
];
/**
 * The first sail stands at 35 degrees, the mouse's own angle; the others follow at 125, 215 and
 * 305.
 */
const sails = [times(4, i => at(0, 0, sail, 1, i * 90 + 35)), outlined(disc(0, 0, 40, coral))];
/** A mouse naps on a sail until it turns into a merry-go-round. */
const mouse = friend(
  'mouse',
  { animal: 'mouse', wears: 'stripedJumper', feels: 'sleep', hands: 'cheer', shadow: false },
  { x: -2, y: 40, angle: 35, size: 136 },
  endsUp('laugh', 'cheer'),
);
const crank = [
  line(ink, 24, 0, 0, 52, 0),
  line('#C9D2DC', 12, 0, 0, 52, 0),
  outlined(disc(52, 0, 36, coral), disc(0, 0, 26, white)),
];
const loaf = (x: number, icon: Picture) =>
  node('loaf', { x, y: -450 }, beckoning(0.06), picture('bread', icon, standingAt(0, 0, 170)));

const owner = friend(
  'miller',
  { animal: 'pig', wears: 'baker', feels: 'whistle', looks: 'left', hands: 'cheeks' },
  { x: 100, y: 8, size: 320 },
);

/** Not a breath of wind, and the miller can't puff hard enough. */
export default gearMachine({
  chain,
  loose: { 90: [80, -410], 140: [-290, -390], 190: [-100, -378], 240: [244, -362] },
  scene: [
    meadow({ variant: 0, bare: true, horizon: -40, time: 'dawn' }),
    groundShadow(30, -232, 700),
    painting('mill', {}, [
      outlined(
        polygon(cream, hub.x - 104, 0, hub.x + 104, 0, hub.x + 66, 250, hub.x - 66, 250),
        dome(hub.x, 246, 160, 84, coral),
      ),
      outlined(block(276, 0, 40, 80, wood, 14)),
      casing(40, -110, 630, 240, '#D9A86C'),
      belt(chain[0]!, { x: 276, y: 70 }),
      belt(chain[4]!, hub),
    ]),
    owner,
    node('sails', hub, movesAtEnd({ angle: -1800 }, 8), painting('sails', {}, sails), mouse),
  ],
  owner,
  relief: { feels: 'happy', does: 'dance' },
  runningSound: sound('whoosh'),
  motor: { x: 276, y: 70, art: crank },
  resting: [],
  running: [loaf(-240, pic('croissant')), loaf(240, pic('bread'))],
  mark: { x: 0, y: -370 },
});

/**
 * The middle three sizes of the chain, in its order; the loose gear of 240 is left over.
 */
export const solve = install(140, 90, 190);
