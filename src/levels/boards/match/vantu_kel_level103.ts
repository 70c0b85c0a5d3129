import { type Picture, pic } from '#engine';
import { type FriendLook, friend } from '#puppet';
import {
  blue,
  breathing,
  coral,
  cream,
  groundShadow,
  ink,
  paint,
  painting,
  standingAt,
  station,
  sun,
  swaying,
  white,
} from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { bust, hostAgain, SILL, thing } from './cards';

const { block, bothSides, disc, edged, line, outlined, row, times } = paint;

/** First day at work, and the toolboxes have got mixed up on the luggage belt. */
const cook: FriendLook = { animal: 'panda', wears: 'baker' };
const firefighter: FriendLook = {
  animal: 'dog',
  wears: 'uniform',
  color: '#E9554A',
  hat: 'hardHat',
  hatColor: '#E9554A',
};
const painter: FriendLook = { animal: 'fox', wears: 'stripedJumper', hat: 'beret', accessory: 'smudge' };
const farmer: FriendLook = { animal: 'cow', wears: 'gardener' };

const badge = [
  outlined(block(0, -100, 180, 190, white, 18)),
  block(0, SILL, 156, 154, '#D5ECFA', 10),
  block(0, -93, 110, 8, blue, 4),
];
const toolbox = [
  outlined(block(0, 60, 90, 40, '#8D99A8', 16)),
  outlined(block(0, -92, 190, 172, sun, 20)),
  block(0, SILL, 162, 144, cream, 12),
];
const lockers = painting('lockers', { x: -258, y: -484 }, [
  edged(block(0, 0, 240, 904, '#6F9CC9', 12)),
  times(4, i => edged(block(0, 8 + i * 222, 220, 216, '#9CC3E6', 8))),
]);
/** A luggage belt that runs down from a hatch. */
const carousel = painting('carousel', { x: 255, y: -520 }, [
  edged(block(0, 0, 244, 940, '#C9D2DC', 60)),
  block(0, 16, 208, 910, '#77808F', 48),
  times(19, i => line('#99A2B0', 5, -96, 70 + i * 44, 0, 50 + i * 44, 96, 70 + i * 44)),
  edged(block(0, 900, 260, 46, coral, 12)),
  row(5, 46, x => disc(x, 923, 18, cream)),
]);
const clerk = friend(
  'clerk',
  { animal: 'sloth', wears: 'safetyVest', hat: 'cap', feels: 'bored', holds: pic('hot-beverage'), reacts: true },
  { y: -480, size: 320 },
);
const onBreak = hostAgain(12, {
  animal: 'sloth',
  wears: 'safetyVest',
  hat: 'nightcap',
  feels: 'sleep',
  hands: 'pillow',
});
const trade = (icon: Picture) => thing(icon, 74, { x: -68, y: -42 });
const size = 350;

export default matchingBoard({
  backdrop: station({ variant: 0, tone: 'blue', horizon: 90 }),
  props: [lockers, carousel, clerk],
  surprise: onBreak,
  frames: [badge, toolbox],
  matches: [
    {
      cards: [[bust(cook), trade(pic('egg'))], thing(pic('cooking'), 130, { y: -6 })],
      together: friend(
        'cook',
        {
          ...cook,
          feels: 'proud',
          carries: { paw: thing(pic('cooking'), 230, { x: 70, y: 70, angle: 270 }, swaying(10, 0.6)) },
        },
        { size },
      ),
    },
    {
      cards: [[bust(firefighter), trade(pic('fire'))], thing(pic('fire-extinguisher'), 130, { y: -6 })],
      together: [
        thing(pic('birthday-cake'), 130, standingAt(-84, 20, 130)),
        friend(
          'firefighter',
          {
            ...firefighter,
            looks: 'left',
            feels: 'sly',
            carries: { paw: thing(pic('fire-extinguisher'), 230, { x: 30, y: 30, scaleX: -1 }) },
          },
          { x: 60, size },
        ),
      ],
    },
    {
      cards: [[bust(painter), trade(pic('paintbrush'))], thing(pic('artist-palette'), 130, { y: -6 })],
      together: [
        painting('easel', { x: 90 }, [
          bothSides(line(ink, 9, 0, 270, 60, 0)),
          outlined(block(0, 110, 140, 140, white, 6)),
        ]),
        thing(pic('fox'), 110, { x: 90, y: 180, angle: 14 }),
        friend(
          'painter',
          {
            ...painter,
            feels: 'proud',
            holds: pic('paintbrush'),
            carries: { otherPaw: thing(pic('artist-palette'), 170) },
          },
          { x: -70, size },
        ),
      ],
    },
    {
      cards: [[bust(farmer), trade(pic('sheaf-of-rice'))], thing(pic('tractor'), 136, { y: -2 })],
      together: [
        groundShadow(0, 0, 280),
        friend(
          'farmer',
          { ...farmer, does: 'sit', hands: 'raise', feels: 'happy', looks: 'left', shadow: false },
          { x: 50, y: 196, size: 240 },
        ),
        thing(pic('tractor'), 270, standingAt(0, 0, 270), breathing(0.3)),
      ],
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
