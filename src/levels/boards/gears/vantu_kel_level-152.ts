import { node, picture, sound } from '#engine';
import { friend } from '#puppet';
import { bedroom, coral, cream, groundShadow, ink, paint, painting, square, sun, swaying, veil } from '#scenery';
import { belt, gearChain, gearMachine, install, spinning } from './machine';

const { at, block, darker, disc, inked, line, merged, outlined, times } = paint;

const chain = gearChain({ x: -76, y: -100 }, 96, ['right', 140], ['right', 240], ['up', 190], ['up', 90]);
const dial = { x: -96, y: 223 };
const OAK = '#C98F5A';

const face = [
  outlined(disc(0, 0, 262, cream)),
  times(12, i => at(0, 0, line(i % 3 ? ink : coral, i % 3 ? 6 : 12, 0, 98, 0, 112), 1, i * 30)),
];
const hand = (length: number) => line(ink, 12, 0, -12, 0, length);
const spring = paint.curve(
  coral,
  6,
  times(40, i => paint.arc(0, 0, 4 + i * 0.8, 4 + i * 0.8, i * 24, i * 24 + 1)[0]!),
);

const owner = friend(
  'child',
  { animal: 'koala', wears: 'sleeper', does: 'jump', feels: 'laugh', holds: 'drum' },
  { x: -268, y: -226, size: 290 },
);

/** The clock stopped a minute before bedtime, and somebody is making the most of it. */
export default gearMachine({
  chain,
  loose: { 90: [-148, -420], 140: [-282, -396], 190: [264, -384], 240: [34, -372] },
  scene: [
    bedroom({ variant: 5, bare: true, horizon: -170, tone: 'mint' }),
    groundShadow(100, -246, 540),
    painting('clock', {}, [
      outlined(block(dial.x + 30, -40, 120, 160, OAK)),
      inked(
        merged(
          block(100, -246, 500, 290, OAK, 30),
          block(200, -246, 300, 550, OAK, 30),
          disc(dial.x, dial.y, 310, OAK),
        ),
      ),
      inked(merged(block(100, -228, 464, 254, darker(OAK, 0.5), 20), block(200, -228, 264, 514, darker(OAK, 0.5), 20))),
      belt(chain[4]!, dial),
      at(dial.x, dial.y, face),
    ]),
    owner,
  ],
  owner,
  relief: { feels: 'sleep', does: 'sit' },
  runningSound: sound('time-flies'),
  motor: { x: -92, y: -186, art: spring },
  resting: [
    painting('hands', dial, [at(0, 0, hand(62), 1, 120), at(0, 0, hand(92), 1, 8), outlined(disc(0, 0, 24, sun))]),
  ],
  running: [
    veil('night', '#2B2563', 64),
    painting('lit face', dial, face),
    node('hour hand', dial, spinning(-9), painting('hand', { angle: 120 }, hand(62))),
    node('minute hand', dial, spinning(-0.75), painting('hand', {}, [hand(92), outlined(disc(0, 0, 24, sun))])),
    picture('moon', 'first-quarter-moon-face', square(220, 366, 110), swaying(8)),
  ],
  mark: { x: 0, y: -370 },
});

export const solve = install(140, 240, 190);
