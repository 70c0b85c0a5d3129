/*
 * Builds a board that pairs diners with dishes. guest() makes the two cards and the reunion of a
 * match from one look, one dish and two sizes, and the relation of those sizes decides how the
 * diner behaves. The pile of crockery is drawn once and used twice, on the waiter's head during
 * play and as his seat in the surprise.
 */
import { node, type Picture, pic } from '#engine';
import { type FriendLook, friend } from '#puppet';
import { cafe, coral, paint, painting, sky, standingAt, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { BELOW_COLUMNS, bust, plate, SILL, thing } from './cards';

const { block, bothSides, edged, outlined, oval, row, times } = paint;

const booth = [
  outlined(block(0, -90, 184, 176, '#E9695C', 44)),
  row(3, 52, x => block(x, SILL, 40, 146, '#F28B7C', 20)),
  outlined(block(0, -100, 204, 22, white, 8)),
  row(5, 38, x => block(x, -96, 18, 14, coral)),
];

/**
 * The last two hex digits make the stripes about a third opaque, so the cloth turns darker where a
 * row crosses a column and the check needs no third colour.
 */
const buffet = painting('buffet', { x: 262, y: -470 }, [
  edged(bothSides(block(90, -36, 24, 50, '#B9834F', 6))),
  edged(block(0, 0, 250, 884, white, 18)),
  row(4, 60, x => block(x, 3, 30, 878, '#FF7F6B55')),
  times(14, i => block(0, 36 + i * 60, 246, 30, '#FF7F6B55')),
]);
const bench = painting('bench', { x: -262, y: -490 }, [
  edged(block(0, 0, 250, 904, '#B9834F', 26)),
  times(4, i => edged(block(0, 10 + i * 222, 226, 216, '#D9A86C', 18))),
]);
const crockeryStack = times(7, i => outlined(block((i % 3) * 9, i * 24, 170, 24, i % 2 ? sky : white, 12)));
const crockery = painting('crockery', {}, crockeryStack, swaying(7, 1.1));
const waiter = friend(
  'waiter',
  { animal: 'penguin', wears: 'waistcoat', feels: 'sweat', does: 'totter', carries: { head: crockery }, reacts: true },
  // the plates on his head must stay below the lines, too
  { ...BELOW_COLUMNS, size: 170 },
);

/**
 * The pile is 7 × 24 = 168 high, about 101 at this scale. The waiter's y of 66 is below that top,
 * and as the later child he is painted over the plates.
 */
const seat = node(
  'seat',
  { x: 0, y: -492, active: false },
  painting('plates', { scale: 0.6 }, crockeryStack),
  friend(
    'resting waiter',
    { animal: 'penguin', wears: 'waistcoat', does: 'sit', feels: 'yum', holds: pic('fish'), shadow: false },
    { y: 66, size: 230 },
  ),
);

/**
 * A helping larger than the diner switches the reunion from eating to cheering. Only the mouse
 * gets there, with 270 against 210; the monkey has 150 against 380. The plate grows with the
 * helping, to 243 wide for the mouse.
 */
const guest = (look: FriendLook, dish: Picture, helping: number, size: number) => ({
  cards: [bust({ ...look, feels: 'yum', holds: pic('cutlery') }), thing(dish, 128)],
  together: [
    painting('plate', { x: 50 }, [
      outlined(oval(0, 8, helping * 0.9, 56, white)),
      oval(0, 10, helping * 0.65, 32, sky),
    ]),
    thing(dish, helping, standingAt(50, 0, helping)),
    friend(
      look.animal,
      { ...look, feels: helping > size ? 'amazed' : 'chew', does: helping > size ? 'cheer' : 'eat' },
      { x: -80, y: -14, size },
    ),
  ],
});

/** A café with four hungry guests. The smaller the guest, the larger the helping. */
export default matchingBoard({
  backdrop: cafe({ variant: 0, horizon: 120, tone: 'mint' }),
  props: [bench, buffet],
  bystander: waiter,
  surprise: seat,
  frames: [booth, plate(sky)],
  matches: [
    guest({ animal: 'monkey', wears: 'waistcoat' }, pic('banana'), 150, 380),
    guest({ animal: 'rabbit', wears: 'sundress' }, pic('carrot'), 190, 350),
    guest({ animal: 'squirrel', wears: 'jumper' }, pic('chestnut'), 220, 300),
    guest({ animal: 'mouse', wears: 'suit' }, pic('cheese-wedge'), 270, 210),
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
