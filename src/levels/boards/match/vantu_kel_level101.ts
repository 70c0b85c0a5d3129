import { type FriendLook, friend } from '#puppet';
import { cafe, coral, paint, painting, sky, standingAt, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { bust, plate, SILL, thing } from './cards';

const { block, outlined, oval, row } = paint;

/** A café with four hungry guests. The smaller the guest, the larger the helping. */
const booth = [
  outlined(block(0, -90, 184, 176, '#E9695C', 44)),
  row(3, 52, x => block(x, SILL, 40, 146, '#F28B7C', 20)),
  outlined(block(0, -100, 204, 22, white, 8)),
  row(5, 38, x => block(x, -96, 18, 14, coral)),
];

const guest = (look: FriendLook, dish: string, helping: number, size: number) => ({
  cards: [bust({ ...look, feels: 'yum', holds: 'fork-and-knife' }), thing(dish, 128)],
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

export default matchingBoard({
  backdrop: cafe({ variant: 0, horizon: 120, tone: 'mint' }),
  frames: [booth, plate(sky)],
  matches: [
    guest({ animal: 'monkey', wears: 'waistcoat' }, 'banana', 150, 380),
    guest({ animal: 'rabbit', wears: 'sundress' }, 'carrot', 190, 350),
    guest({ animal: 'squirrel', wears: 'jumper' }, 'chestnut', 220, 300),
    guest({ animal: 'mouse', wears: 'suit' }, 'cheese-wedge', 270, 210),
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
