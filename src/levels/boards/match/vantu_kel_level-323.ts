import { type NodeSpec, node, pic } from '#engine';
import { type FriendLook, friend, hand, ownHands } from '#puppet';
import { coral, ink, leaf, paint, painting, station, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing } from './cards';
import { RACK, rack, underEachCard } from './racks';

const { arc, at, block, curve, disc, edged, line, mirrored, outlined, oval, row, star, times } = paint;

/**
 * Somebody has walked all over the clean floor. The stationmaster has photographed every track and suspects everybody,
 * only not the one who wears his own shoes.
 */
const MUD = '#9A6B43';
const ticket = [
  outlined({
    color: '#FFE39A',
    points: [
      ...arc(98, 78, 20, 20, 270, 180),
      ...arc(-98, 78, 20, 20, 0, -90),
      ...arc(-98, -78, 20, 20, 90, 0),
      ...arc(98, -78, 20, 20, 180, 90),
    ],
  }),
  times(6, i => block(-72, -56 + i * 20, 5, 11, coral)),
];
const tiles = [
  block(0, -72, 156, 156, '#E3E8F0'),
  [-39, 39].flatMap(x => [-33, 45].map(y => x * (y - 6) > 0 && block(x, y - 39, 78, 78, '#D0D8E4'))),
];
const photo = [outlined(block(0, -98, 184, 194, white, 8)), tiles];

/** A path from the lower to the upper edge of a photo. */
const winding = (sway: number, x = 0, from = -62, to = 74) =>
  times(19, i => ({ x: x + sway * Math.sin((i / 18) * 2 * Math.PI), y: from + (i / 18) * (to - from) }));
const tyrePath = winding(22);
const tyres = [
  curve('#D9B690', 30, tyrePath),
  tyrePath.map(({ x, y }) => line(MUD, 4, x - 12, y - 5, x, y + 3, x + 12, y - 5)),
];
const slime = [
  curve('#5DB98A', 42, winding(24, 0, -46, 58)),
  curve('#A5EBC6', 32, winding(24, 0, -46, 58)),
  curve(white, 6, winding(24, -7, -46, 58)),
  star(-46, 46, 30, white, 4),
  star(50, -40, 24, white, 4),
];
const palm = [
  oval(0, 0, 28, 30, MUD),
  [-40, -14, 8, 30].map(angle => at(0, 0, block(0, 12, 8, 24, MUD, 4), 1, -angle)),
  at(0, 0, block(0, 8, 9, 22, MUD, 4), 1, -78),
];
const palms = [at(-32, -44, palm), at(30, -12, mirrored(palm)), at(-32, 24, palm), at(30, 54, mirrored(palm))];

const onHisHands = ownHands('onHisHands', which => hand(which, [112, 450]));
const acrobat: FriendLook = {
  animal: 'monkey',
  wears: 'stripedJumper',
  hands: onHisHands,
  feels: 'happy',
  shadow: false,
};
const upsideDown = (size: number, y: number) => node('acrobat', { y, angle: 180 }, friend('figure', acrobat, { size }));

const ticketMachine = [
  edged(block(0, 0, 232, RACK + 10, '#D9574F', 26)),
  underEachCard([block(0, 4, 208, 12, ink, 6), row(3, 30, (x, i) => disc(x, -14, 16, i ? white : leaf))]),
];
const pinboard = [edged(block(0, 0, 226, RACK + 10, '#B9834F', 14)), block(0, 12, 202, RACK - 14, '#E9C08E', 8)];
/** They come in from the right and end at his feet. */
const bootPrint = [oval(0, 16, 46, 66, MUD), block(0, -50, 34, 26, MUD, 10)];
const bootPrints = node(
  'boot prints',
  { y: -470, active: false },
  painting(
    'mud',
    { scaleY: 0.6 },
    times(5, i => at(320 - i * 58 + (i % 2) * 30, 390 - i * 82 - (i % 2) * 40, bootPrint, 0.85 + i * 0.11, 142)),
  ),
);
const culprit = (track: paint.Art, ...inside: NodeSpec[]) => [
  painting('track', { scale: 1.1, y: -10 }, track),
  ...inside,
];

export default matchingBoard({
  backdrop: station({ variant: 2, tone: 'peach' }),
  props: [rack('left', ticketMachine), rack('right', pinboard)],
  frames: [ticket, photo],
  medallion: photo,
  why: '这不是它留下的。',
  host: {
    animal: 'elephant',
    wears: 'uniform',
    hat: 'cap',
    hatColor: '#2F4B7C',
    shoes: MUD,
    holds: pic('broom'),
    feels: 'cross',
    encore: { feels: 'whistle', does: 'stand' },
  },
  surprise: bootPrints,
  matches: [
    {
      cards: [thing(pic('bicycle'), 134, { x: 12 }), painting('tyres', {}, tyres)],
      together: culprit(tyres, thing(pic('bicycle'), 150, { y: 6 }, swaying(4, 0.5))),
    },
    {
      cards: [thing(pic('snail'), 124, { x: 12 }), painting('slime', {}, slime)],
      together: culprit(
        slime,
        thing(pic('snail'), 130, { y: -10 }, swaying(5, 0.8)),
        thing(pic('trophy'), 66, { x: 14, y: 82 }),
      ),
    },
    {
      cards: [node('upside down', { x: 12 }, upsideDown(168, 86)), painting('palms', {}, palms)],
      together: culprit(palms, upsideDown(210, 104)),
    },
    {
      cards: [thing(pic('ghost'), 128, { x: 12 }), painting('nothing', {}, [])],
      together: culprit([], thing(pic('ghost'), 150, { y: 10 }, swaying(8, 1.2))),
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
