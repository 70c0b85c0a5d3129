/*
 * Builds a board that pairs animals with the silhouette of what they dream of being. The
 * silhouettes are ordinary icons tinted with the shared shadow style, so owner() can show the same
 * icon dark on the card and in full colour after the match. The kangaroo of the surprise uses that
 * style too and stays dark.
 */
import { type NodeSpec, node, type Picture, type Place, pic, picture } from '#engine';
import { hatPicture } from '#puppet';
import { castle, coral, ink, paint, painting, sun, swaying, white, wood } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing } from './cards';
import { RACK, rack, shelves, underEachCard, uprights } from './racks';

const { block, bothSides, disc, dome, edged, line, outlined, peak, row, star } = paint;

/**
 * Spread into the place of an icon or passed as the whole place. Black swallows the icon's own
 * colours, which leaves just its outline to guess from.
 */
const shadow = { color: '#000000', opacity: 195 } as const;
const curtained = [
  outlined(block(0, -92, 186, 184, '#FFF0D2', 12)),
  block(0, -88, 178, 26, wood, 6),
  outlined(row(4, 47, x => dome(x, 94, 47, -28, coral))),
];
const spotlight = [outlined(disc(0, 0, 196, '#FFD966')), disc(0, 0, 172, '#FFF4C2')];

/** The elephant is practising. */
const feelers = bothSides([line(ink, 6, 3, 0, 15, 24), outlined(disc(16, 26, 13, sun))]);

/**
 * The hat's place is relative to the icon of 116 within the owner's node, and scale comes after
 * the spread, so a place can't change it. Clues are painted over the icon on the card and left out
 * of the reunion; without any, the card holds the icon alone.
 */
const owner = (icon: Picture, dream: Picture, protest: string, hat: Place, clue: NodeSpec[] = []) => ({
  protest,
  cards: [[thing(icon, 138, { y: -6 }), ...clue], thing(dream, 138, shadow)],
  together: [
    thing(dream, 172, { x: 12, y: 12 }, swaying(8, 0.7)),
    node('owner', { x: -62, y: -58 }, thing(icon, 116), picture('hat', hatPicture('party'), { ...hat, scale: 0.36 })),
  ],
});
/**
 * Stripes of 38 at steps of 76 leave white ones of equal width between them.
 */
const puppetBooth = [
  edged(block(0, 0, 226, RACK, white, 6)),
  row(3, 76, x => block(x, 2, 38, RACK - 4, '#B79BE0')),
  shelves(sun, 236),
  edged(peak(0, RACK, 244, 60, '#8E74CC')),
];
const shadowScreen = [
  uprights('#B9834F', 108),
  edged(block(0, 24, 204, RACK - 40, '#6B5A9A')),
  underEachCard(bothSides(star(78, 4, 26, sun))),
];

/** The magician has let the shadows show what their owners would like to be. In the end his own one does, too. */
export default matchingBoard({
  backdrop: castle({ variant: 0, time: 'dusk' }),
  props: [rack('left', puppetBooth), rack('right', shadowScreen)],
  advice: '糟了，影子泄露了大家的梦想！',
  frames: [curtained, spotlight],
  medallion: spotlight,
  host: {
    animal: 'rabbit',
    wears: 'magician',
    holds: pic('magic-wand'),
    feels: 'sweat',
    encore: { feels: 'proud', does: 'cheer' },
  },
  surprise: node(
    'dream',
    { x: 214, y: -330, active: false },
    painting('spotlight', { scale: 1.4 }, spotlight),
    thing(pic('kangaroo'), 190, { ...shadow, scaleX: -1 }),
  ),
  matches: [
    owner(pic('elephant'), pic('butterfly'), '我的耳朵早就会扇了！', { x: 20, y: 52 }, [
      thing(pic('tulip'), 64, { x: -66, y: -46 }),
      painting('feelers', { x: -22, y: 28 }, feelers),
    ]),
    owner(pic('rhinoceros'), pic('unicorn'), '可是角呢？', { x: -20, y: 34, angle: 20 }),
    owner(pic('lizard'), pic('t-rex'), '我想用两条腿走路！', { x: -20, y: 60 }),
    owner(pic('fish'), pic('shark'), '这个会游泳吗？', { x: -10, y: 40 }),
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
