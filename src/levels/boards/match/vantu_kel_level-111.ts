/*
 * Builds a board of four pairs, with customers in the windows of a house on the left and a pile of
 * parcels on the right. The base looks at the top dress a customer both on the card and in the
 * winning picture, while mood and gear are spread in at each use. The index of a match ties its
 * two cards to its picture. With two frames and no host, matchingBoard deals two columns and
 * stands the winning pictures on the floor.
 */
import { type Picture, pic, picture } from '#engine';
import { type FriendLook, friend } from '#puppet';
import { coral, cream, groundShadow, meadow, paint, painting, sky, swaying, white, wood } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { BELOW_COLUMNS, bust, hostAgain, SILL, thing } from './cards';
import { vantu_kel_level_100 } from './MatchingLevel';

const { arch, block, darker, disc, edged, outlined, polygon, row, times } = paint;

/** The first board of its mode, with the guide. Everybody in the house has ordered something, and the postman has lost the labels. */
export class vantu_kel_level_111 extends vantu_kel_level_100 {}

const penguin: FriendLook = { animal: 'penguin', wears: 'tshirt', color: sky };
const sheep: FriendLook = { animal: 'sheep', wears: 'winterCoat' };
const owl: FriendLook = { animal: 'owl', wears: 'sleeper' };
const pig: FriendLook = { animal: 'pig', wears: 'stripedJumper' };

/**
 * The coral ledge runs from -98 up to -78, which is SILL, so its top meets the line where the mask
 * of a bust cuts the figure off.
 */
const archedWindow = [
  outlined(arch(0, -90, 184, 192, white)),
  arch(0, SILL, 156, 166, '#DCF1F8'),
  outlined(block(0, -98, 204, 20, coral, 8)),
];
const BRICK = '#F2A88C';
/**
 * Twenty courses 44 apart end at 14 + 19 * 44 + 22 = 872, below the wall's 905. Odd courses shift
 * by 40, and the modulo leaves out the first and fourth brick of the lowest one.
 */
const house = painting('house', { x: -375, y: -490 }, [
  edged(block(0, 0, 480, 905, BRICK)),
  times(20, i =>
    row(5, 90, (x, k) => (i + k) % 3 > 0 && block(x + (i % 2) * 40 - 16, 14 + i * 44, 60, 22, darker(BRICK), 5)),
  ),
  edged(polygon('#8F94D2', -266, 900, 266, 900, 0, 1060)),
]);
/**
 * At the column scale of 0.85 a parcel is 222 * 0.85 = 188.7 high, just short of the 189 between
 * two cards, so the parcels pile up without a gap.
 */
const parcel = [
  outlined(block(0, -111, 200, 222, wood, 8)),
  block(0, -108, 44, 216, '#F7E3BC'),
  edged(block(0, -80, 164, 160, cream, 12)),
];
const pallet = painting('pallet', { x: 255, y: -496 }, outlined(block(0, 0, 230, 22, '#B9834F', 5)));
const postman = friend(
  'postman',
  { animal: 'dog', wears: 'uniform', hat: 'peaked', feels: 'think', holds: pic('envelope'), reacts: true },
  BELOW_COLUMNS,
);
const luckyPostman = hostAgain(26, {
  animal: 'dog',
  wears: 'uniform',
  hat: 'peaked',
  feels: 'love',
  carries: { paw: thing(pic('bone'), 230, { x: 20, y: 30 }) },
});
const sign = (icon: Picture) => thing(icon, 66, { x: -68, y: 62 }, swaying(8));
const size = 370;

export default matchingBoard({
  script: vantu_kel_level_111,
  guided: true,
  backdrop: meadow({ variant: 0, horizon: 70 }),
  props: [house, groundShadow(255, -494, 270), pallet],
  bystander: postman,
  surprise: luckyPostman,
  frames: [archedWindow, parcel],
  matches: [
    {
      cards: [bust({ ...penguin, feels: 'cold', does: 'shiver' }), thing(pic('scarf'))],
      together: friend(
        'penguin',
        { ...penguin, feels: 'love', carries: { chest: picture('scarf', 'warm-scarf', { y: 40 }) } },
        { size },
      ),
    },
    {
      cards: [[bust({ ...sheep, feels: 'sweat' }), sign(pic('sun'))], thing(pic('folding-hand-fan'))],
      together: friend(
        'sheep',
        {
          ...sheep,
          feels: 'happy',
          hands: 'fan',
          carries: { paw: thing(pic('folding-hand-fan'), 220, { x: 30, y: 70 }) },
        },
        { size },
      ),
    },
    {
      cards: [bust({ ...owl, feels: 'sleep' }), thing(pic('bed'))],
      together: [
        groundShadow(0, 0, 300),
        thing(pic('bed'), 320, { y: 140 }),
        friend('owl', { ...owl, feels: 'sleep', does: 'sleep', shadow: false }, { x: 22, y: 104, size: 250 }),
        painting('blanket', { x: 60, y: 96 }, [
          outlined(block(0, 0, 172, 84, sky, 24)),
          row(3, 50, x => disc(x, 42, 22, white)),
        ]),
      ],
    },
    {
      cards: [[bust({ ...pig, feels: 'yum' }), sign(pic('fork-and-knife'))], thing(pic('shortcake'))],
      together: friend(
        'pig',
        { ...pig, feels: 'chew', does: 'eat', carries: { paw: thing(pic('shortcake'), 200, { x: 50, y: 20 }) } },
        { size },
      ),
    },
  ],
});

export const solve = linkPairs(4);
/**
 * Sends the penguin to the fan and the sheep to the scarf; owl and pig still get their own cards.
 */
export const wrong = crossPairs(4);
