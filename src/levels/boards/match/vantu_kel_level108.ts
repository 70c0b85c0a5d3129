/*
 * Builds a board that pairs household things, with hearts for frames and a small dance for each
 * couple. Most reunions place two dancing() icons side by side and end with love(), which is
 * painted last and so lies over the pair. The teapot scene is placed by hand, as its pot has to
 * tilt over the cup.
 */
import { type Color, node, type Picture, pic } from '#engine';
import { beckoning, coral, lilac, paint, pink, swaying, theatre } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing } from './cards';
import { RACK, rack } from './racks';

const { arc, arch, at, bothSides, darker, disc, edged, lighter, outlined, times } = paint;

/**
 * The lobes meet at about (0, 72), which makes the cleft, and the straight flanks are simply the
 * joins to the small arc at the tip. The same points at 0.84 in a lighter colour leave a rim of
 * the full colour.
 */
const heart = (color: Color) => {
  const outline = [
    ...arc(48, 42, 56, 56, -40, 148),
    ...arc(-48, 42, 56, 56, 32, 220),
    ...arc(0, -80, 22, 20, 230, 310),
  ];
  return [outlined({ color, points: outline }), at(0, 3, { color: lighter(color, 0.7), points: outline }, 0.84)];
};
const single = (icon: Picture) => thing(icon, 112, { y: 12 });
const love = () => thing(pic('two-hearts'), 76, { x: 0, y: -84 }, beckoning(0.2, 0.7));
/**
 * Tilt and mirroring belong to the outer node and the sway to the inner one, so the icon rocks
 * about its tilted position.
 */
const dancing = (icon: Picture, x: number, angle: number, scaleX = 1) =>
  node('dancer', { x, y: 14, angle, scaleX }, thing(icon, 132, {}, swaying(8, 0.9)));
/**
 * The band between arch and opening runs from 88 to 118 on either side, and the bulbs at 103 sit
 * in its middle.
 */
const marquee = (color: Color) => [
  edged(arch(0, 0, 236, RACK + 20, color)),
  arch(0, 20, 176, RACK - 30, darker(color, 0.25)),
  times(15, i => bothSides(disc(103, 34 + i * 54, 16, '#FFF0A8'))),
];

/** A dating show for household things, with a lion as Cupid. */
export default matchingBoard({
  backdrop: theatre({ variant: 1, tone: 'lilac' }),
  props: [rack('left', marquee('#E86A8A')), rack('right', marquee('#8E74CC'))],
  frames: [heart(coral), heart(lilac)],
  medallion: at(0, 0, heart(pink), 1.08),
  host: {
    animal: 'lion',
    wears: 'partyDress',
    back: 'wings',
    hat: 'flowers',
    holds: pic('bow-and-arrow'),
    feels: 'wink',
    encore: { feels: 'love', does: 'dance' },
  },
  surprise: node(
    'sweetheart',
    { x: 176, y: -365, active: false },
    node('mane', { angle: 212 }, thing(pic('broom'), 230, {}, swaying(5, 0.9))),
    thing(pic('two-hearts'), 70, { x: 4, y: 138 }, beckoning(0.2, 0.7)),
  ),
  matches: [
    {
      cards: [single(pic('key')), single(pic('locked'))],
      together: [dancing(pic('unlocked'), 50, -8), dancing(pic('key'), -56, 0, -1), love()],
    },
    {
      cards: [single(pic('wrench')), single(pic('nut-and-bolt'))],
      together: [dancing(pic('nut-and-bolt'), 52, 8), dancing(pic('wrench'), -56, 10), love()],
    },
    {
      cards: [single(pic('pencil')), single(pic('spiral-notepad'))],
      together: [dancing(pic('spiral-notepad'), 46, -8), dancing(pic('pencil'), -50, 0, -1), love()],
    },
    {
      cards: [single(pic('teapot')), single(pic('hot-beverage'))],
      together: [
        thing(pic('hot-beverage'), 120, { x: 60, y: 4 }),
        thing(pic('teapot'), 150, { x: -52, y: 44, scaleX: -1, angle: -28 }),
        love(),
      ],
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
