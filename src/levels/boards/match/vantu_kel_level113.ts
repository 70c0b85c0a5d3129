/*
 * Sets up a matching board of four pairs, each an animal and its home. In each match the first
 * card is the animal and the second its home, the same order as the two `frames`: a slice of wood,
 * then a house front. The home icons are sized and placed to fit the wall of that house, so the
 * two must change together. `together` lists the joined scene from back to front, which decides
 * what covers what.
 */
import { type Color, node, type Picture, pic } from '#engine';
import { beckoning, breathing, coral, forest, paint, painting, swaying } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing } from './cards';
import { RACK, rack, shelves } from './racks';

/**
 * As used here, `block` and `dome` take the middle of their lower edge, then width and height,
 * while `disc` takes its centre and a diameter and `arc` takes radii.
 */
const { arc, arch, block, curve, disc, dome, merged, outlined, peak, polygon, row } = paint;

/**
 * Painted from back to front: the chimney starts at 50, just under the wall's top at -98 + 150 =
 * 52, and the roof from 46 covers that seam.
 */
const house = (wall: Color) => [
  outlined(block(52, 50, 26, 50, '#C98564')),
  outlined(block(0, -98, 172, 150, wall, 8)),
  outlined(polygon(coral, -104, 46, 104, 46, 0, 106)),
];
const slice = [
  outlined(disc(0, 0, 192, '#A9744F')),
  disc(0, 0, 166, '#F5DDB0'),
  curve('#E7C193', 4, arc(0, 0, 62, 62, 0, 360)),
];
/**
 * At 124 px and 26 below the middle the icon spans -88 to 36, inside the wall's -98 to 52.
 */
const home = (icon: Picture) => thing(icon, 124, { y: -26 });
/**
 * Turned by 180 degrees, the bulb hangs from above. The bat's scene has its own bulb, upright and
 * at -92, because everything there is the other way up.
 */
const lamp = () => thing(pic('light-bulb'), 56, { y: 92, angle: 180 }, beckoning(0.1, 1.4));
/** Of the bat's house, which stands on its roof. */
const doorAndWindow = painting('door and window', {}, [
  outlined(block(-34, 36, 50, 58, '#8A5A3C', 4), block(38, 12, 46, 46, '#FFE9A8', 6)),
  disc(-18, 64, 8, '#FFE9A8'),
]);
const BARK = '#80604F';
/** The tortoise has stepped out of it. */
const shell = painting('shell house', { x: 0, y: -470, active: false }, [
  outlined(block(96, 160, 44, 110, coral, 8)),
  outlined(dome(0, 0, 430, 290, '#3F8F5B')),
  merged(
    row(3, 130, x => disc(x, 130, 80, '#5DAE78')),
    row(2, 130, x => disc(x, 208, 70, '#5DAE78')),
  ),
  outlined(block(-146, 40, 76, 76, '#FFE9A8', 12)),
  outlined(block(146, 40, 76, 76, '#FFE9A8', 12)),
  outlined(arch(0, 0, 190, 250, '#8A5A3C')),
]);
/**
 * The discs sit at -114, -30 and 54, the middle one 40 higher. The outer ones reach down to RACK -
 * 25, so the crown hides the trunk's top at RACK + 60.
 */
const crown = merged(row(3, 84, (x, i) => disc(x - 30, RACK + 60 + (i % 2) * 40, 170, '#4F8A78')));
const trunk = (width: number) => [
  merged(block(0, 0, width, RACK + 60, BARK), peak(0, 0, width + 110, 150, BARK)),
  crown,
];

/** Everybody hurries home at dusk: one into its supper, one upside down, and the tortoise is there already. */
export default matchingBoard({
  backdrop: forest({ variant: 1, time: 'night' }),
  props: [rack('left', trunk(130)), rack('right', trunk(70), shelves('#A9744F'))],
  advice: '天黑了，大家都到家了吗？',
  frames: [slice, house('#B9C9EA')],
  medallion: house('#FFE9A8'),
  host: {
    animal: 'tortoise',
    wears: 'sleeper',
    back: 'tortoiseShell',
    holds: pic('candle'),
    feels: 'yawn',
    encore: { feels: 'proud', does: 'sit' },
  },
  surprise: shell,
  matches: [
    {
      protest: '在这儿怎么抓苍蝇？',
      cards: [thing(pic('spider'), 130), home(pic('spider-web'))],
      together: [
        thing(pic('spider-web'), 190, { x: -20, y: -36, opacity: 130 }),
        thing(pic('spider'), 120, { x: 36, y: -50 }, swaying(10)),
        lamp(),
      ],
    },
    {
      protest: '那我的蛋放哪儿？',
      cards: [thing(pic('bird'), 130), home(pic('empty-nest'))],
      together: [thing(pic('empty-nest'), 170, { y: -56 }), thing(pic('bird'), 110, { y: 6 }, breathing()), lamp()],
    },
    {
      protest: '我的家要能吃！',
      cards: [thing(pic('worm'), 130), home(pic('red-apple'))],
      together: [
        thing(pic('worm'), 110, { x: 30, y: 4 }, swaying(10)),
        thing(pic('red-apple'), 140, { x: -14, y: -58 }),
        lamp(),
      ],
    },
    {
      protest: '这房子怎么是正的？',
      cards: [thing(pic('bat'), 130), doorAndWindow],
      upsideDown: true,
      together: [
        thing(pic('light-bulb'), 56, { y: -92 }, beckoning(0.1, 1.4)),
        node('hanging', { y: 66, angle: 135 }, thing(pic('bat'), 176, {}, swaying(8, 1.6))),
      ],
    },
  ],
});

/**
 * The 4 is the number of entries in `matches` and has to follow it, here and in `wrong`.
 */
export const solve = linkPairs(4);
export const wrong = crossPairs(4);
