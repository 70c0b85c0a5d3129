/*
 * Draws figures and tracks and gives them to matchingBoard as one pairing board. Skater, diver and
 * acrobat are functions of size because each is shown twice, small on a card and larger once
 * matched. suspect() joins figure, protest, track and closing scene into one match, whose cards
 * follow the order of frames: figure on the ticket, track on the photo. The counts in the two
 * exports have to equal the number of matches.
 */
import { type NodeSpec, node, pic, picture } from '#engine';
import { type FriendLook, friend, hand, ownHands } from '#puppet';
import { coral, ink, paint, painting, square, station, sun, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing } from './cards';
import { RACK, rack, underEachCard } from './racks';

const { arc, at, block, bothSides, curve, disc, edged, line, mirrored, outlined, oval, polygon, times } = paint;

const MUD = '#9A6B43';
/**
 * Each arc is centred on a corner and runs through the inside, from (98, 58) to (78, 78) for the
 * first, so the corners are notched rather than rounded.
 */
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
/**
 * The product is positive only for (-39, -33) and (39, 45), so two diagonal tiles are darkened.
 * The other two entries stay in the list as false.
 */
const tiles = [
  block(0, -72, 156, 156, '#E3E8F0'),
  [-39, 39].flatMap(x => [-33, 45].map(y => x * (y - 6) > 0 && block(x, y - 39, 78, 78, '#D0D8E4'))),
];
const photo = [outlined(block(0, -98, 184, 194, white, 8)), tiles];

/** The wheels of a skateboard. */
const wheels = [-18, 18].map(x =>
  curve(
    MUD,
    12,
    times(19, i => ({ x: x + 24 * Math.sin((i / 18) * 2 * Math.PI), y: -62 + i * 7.6 })),
  ),
);
const webbed = [
  polygon(MUD, -8, -36, 8, -36, 34, 20, 14, 16, 0, 32, -14, 16, -34, 20),
  [-14, 0, 14].map(x => line('#D9B690', 4, x * 0.3, -20, x, 6)),
];
const flippers = [at(-36, -30, webbed, 1, 6), at(36, 6, webbed, 1, -6), at(-36, 48, webbed, 1, 6)];
const palm = [
  oval(0, 0, 28, 30, MUD),
  [-40, -14, 8, 30].map(angle => at(0, 0, block(0, 12, 8, 24, MUD, 4), 1, -angle)),
  at(0, 0, block(0, 8, 9, 22, MUD, 4), 1, -78),
];
const palms = [at(-32, -44, palm), at(30, -12, mirrored(palm)), at(-32, 24, palm), at(30, 54, mirrored(palm))];

const onHisHands = ownHands('onHisHands', which => hand(which, [112, 450]));
/**
 * The half turn sits on the wrapper, so a figure that rises from its origin hangs down from y. A
 * larger size therefore needs a higher y: 168 goes with 86, 210 with 104. Any shadow would be
 * turned over with him.
 */
const acrobat = (size: number, y: number) => {
  const look: FriendLook = {
    animal: 'monkey',
    wears: 'stripedJumper',
    hands: onHisHands,
    feels: 'happy',
    shadow: false,
  };
  return node('acrobat', { y, angle: 180 }, friend('figure', look, { size }));
};
const fin = [
  outlined(polygon(sun, -9, 16, 9, 16, 36, -40, 12, -34, -12, -46, -30, -36)),
  line('#E59A2F', 4, 2, 4, 14, -26),
  line('#E59A2F', 4, -4, 4, -9, -30),
];
const diver = (size: number, y: number) =>
  node(
    'diver',
    { y },
    friend('figure', { animal: 'cat', wears: 'diver', feels: 'proud', shadow: false }, { size }),
    painting('fins', { scale: size / 170 }, bothSides(at(24, 4, fin, 1, 24))),
  );
const skateboard = [
  bothSides(outlined(disc(34, -54, 22, coral))),
  line(ink, 20, -64, -28, -46, -38, 46, -38, 64, -28),
  line('#8E74CC', 11, -64, -28, -46, -38, 46, -38, 64, -28),
];
const skater = (size: number) =>
  node('skater', { scale: size / 130 }, painting('skateboard', {}, skateboard), thing(pic('snail'), 96, { y: 14 }));

const ticketMachine = [edged(block(0, 0, 232, RACK + 10, '#D9574F', 26)), underEachCard(block(0, 4, 208, 12, ink, 6))];
const pinboard = [edged(block(0, 0, 226, RACK + 10, '#B9834F', 14)), block(0, 12, 202, RACK - 14, '#E9C08E', 8)];
/** They come in from the right and end at his feet. */
const bootPrint = [oval(0, 16, 46, 66, MUD), block(0, -50, 34, 26, MUD, 10)];
/**
 * Odd steps shift 30 right and 40 down, which staggers the two feet: the first three prints land
 * at (320, 390), (292, 268) and (204, 226), before scaleY flattens them onto the floor. They grow
 * from 0.85 to 1.29 on the way.
 */
const bootPrints = node(
  'boot prints',
  { y: -470, active: false },
  painting(
    'mud',
    { scaleY: 0.6 },
    times(5, i => at(320 - i * 58 + (i % 2) * 30, 390 - i * 82 - (i % 2) * 40, bootPrint, 0.85 + i * 0.11, 142)),
  ),
);
/**
 * The same track art serves the card and, at 1.3, the reunion. An empty list is allowed: the ghost
 * passes [], so its second card shows only the tiled floor.
 */
const suspect = (suspected: NodeSpec, protest: string, track: paint.Art, found: NodeSpec) => ({
  protest,
  cards: [node('suspect', { x: 12 }, suspected), painting('track', {}, track)],
  together: [painting('track', { scale: 1.3 }, track), found],
});

/**
 * Somebody has crossed the clean floor, and no track is what one would expect of its owner. The stationmaster suspects
 * everybody but himself.
 */
export default matchingBoard({
  backdrop: station({ variant: 2, tone: 'peach' }),
  props: [rack('left', ticketMachine), rack('right', pinboard)],
  frames: [ticket, photo],
  medallion: photo,
  advice: '谁踩脏了我刚拖的地？',
  host: {
    animal: 'elephant',
    wears: 'uniform',
    hat: 'cap',
    hatColor: '#2F4B7C',
    shoes: MUD,
    carries: { paw: picture('broom', 'broom', { ...square(-10, -20, 200), angle: 40 }) },
    feels: 'cross',
    encore: { feels: 'whistle', does: 'stand' },
  },
  surprise: bootPrints,
  matches: [
    suspect(
      skater(130),
      '我可是踩着轮子来的！',
      wheels,
      node('winner', {}, skater(170), thing(pic('trophy'), 60, { x: 14, y: 90 })),
    ),
    suspect(diver(140, -50), '我今天的脚特别大！', flippers, diver(190, -70)),
    suspect(acrobat(168, 86), '我今天没用脚走路！', palms, acrobat(210, 104)),
    suspect(thing(pic('ghost'), 128), '我从来不沾地。', [], thing(pic('ghost'), 150, { y: 10 }, swaying(8, 1.2))),
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
