import { picture } from '#engine';
import { type FriendLook, friend } from '#puppet';
import { coral, groundShadow, paint, papered, pink, sky, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { bust, SILL, thing, tile } from './cards';
import { vantu_kel_level_100 } from './MatchingLevel';

const { arch, block, outlined } = paint;

/** The first board of its mode, with the guide. Everybody at the window wants something, and the penguin is cold. */
export class vantu_kel_level_111 extends vantu_kel_level_100 {}

const penguin: FriendLook = { animal: 'penguin', wears: 'tshirt', color: sky };
const sheep: FriendLook = { animal: 'sheep', wears: 'winterCoat' };
const owl: FriendLook = { animal: 'owl', wears: 'sleeper' };
const pig: FriendLook = { animal: 'pig', wears: 'stripedJumper' };

const archedWindow = [
  outlined(arch(0, -90, 184, 192, white)),
  arch(0, SILL, 156, 166, '#DCF1F8'),
  outlined(block(0, -98, 204, 20, coral, 8)),
];
const sign = (icon: string) => thing(icon, 66, { x: -68, y: 62 }, swaying(8));
const size = 370;

export default matchingBoard({
  script: vantu_kel_level_111,
  guided: true,
  backdrop: papered({ variant: 1, horizon: 70, tone: 'butter' }),
  frames: [archedWindow, tile(pink)],
  matches: [
    {
      cards: [bust({ ...penguin, feels: 'cold', does: 'shiver' }), thing('scarf')],
      together: friend(
        'penguin',
        { ...penguin, feels: 'love', carries: { chest: picture('scarf', 'warm-scarf', { y: 40 }) } },
        { size },
      ),
    },
    {
      cards: [[bust({ ...sheep, feels: 'sweat' }), sign('sun')], thing('folding-hand-fan')],
      together: friend(
        'sheep',
        { ...sheep, feels: 'happy', hands: 'fan', carries: { paw: thing('folding-hand-fan', 220, { x: 30, y: 70 }) } },
        { size },
      ),
    },
    {
      cards: [bust({ ...owl, feels: 'sleep' }), thing('bed')],
      together: [
        groundShadow(0, 0, 300),
        thing('bed', 320, { y: 140 }),
        friend('owl', { ...owl, feels: 'sleep', does: 'sit', shadow: false }, { y: 100, size: 290 }),
      ],
    },
    {
      cards: [[bust({ ...pig, feels: 'yum' }), sign('fork-and-knife')], thing('shortcake')],
      together: friend(
        'pig',
        { ...pig, feels: 'chew', does: 'eat', carries: { paw: thing('shortcake', 200, { x: 50, y: 20 }) } },
        { size },
      ),
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
