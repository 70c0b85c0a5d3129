/*
 * Builds a board that pairs four beginners with their tools. Each has a look that is spread into
 * both the card and the reunion, where only mood and props are replaced. The first card shows the
 * beginner with a sign of the trade, the second the tool by itself. The reunions are composed by
 * hand, since each tool is used in its own way: held, ridden or climbed.
 */
import { type Picture, pic } from '#engine';
import { type FriendLook, friend } from '#puppet';
import {
  blue,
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
import { BELOW_COLUMNS, bust, hostAgain, SILL, thing } from './cards';

const { block, bothSides, disc, edged, line, outlined, row, times } = paint;

/**
 * The looks are shared by card and reunion, so a change of clothes here shows in both places and
 * nobody is dressed differently after the match.
 */
const cook: FriendLook = { animal: 'panda', wears: 'baker' };
const painter: FriendLook = { animal: 'fox', wears: 'stripedJumper', hat: 'beret', accessory: 'smudge' };
const postman: FriendLook = { animal: 'tortoise', wears: 'uniform', hat: 'peaked', back: 'tortoiseShell' };
/**
 * His reunion is stacked by hand. He stands at 214 on a ladder of 250, and his own 200 bring him
 * to 414, just above the ring at 400. The backboard lands at 62 + 42 × 1.3 = 116.6, on the post at
 * 118. Move one of these and the others have to follow.
 */
const player: FriendLook = { animal: 'mouse', wears: 'sportsKit', hat: 'headband' };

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
/** The ring hangs at the origin, its board to the right. */
const basket = [
  outlined(block(42, -14, 14, 74, white, 4)),
  times(4, i => line('#8D99A8', 4, -30 + i * 20, 0, -18 + i * 12, -38)),
  outlined(block(0, -5, 78, 11, coral, 5)),
];
/**
 * Doors of 216 at steps of 222 leave gaps of 6, and the last one ends at 890, inside the 904 of
 * the cabinet.
 */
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
  BELOW_COLUMNS,
);
/**
 * Animal and vest repeat those of the clerk, so that the sleeper is recognised as him. Change them
 * in both places.
 */
const onBreak = hostAgain(38, {
  animal: 'sloth',
  wears: 'safetyVest',
  hat: 'nightcap',
  feels: 'sleep',
  hands: 'pillow',
});
/**
 * Puts the sign of the trade in the lower left corner, over the bust. The mouse does without this
 * helper because a basket has to fit on the same card: its ball is smaller, 60, and sits a little
 * further out.
 */
const trade = (icon: Picture) => thing(icon, 74, { x: -68, y: -42 });
/**
 * For the two who stand on the ground. The postman takes 300 because he is raised by 48 onto the
 * scooter, which brings him to 348, level with them.
 */
const size = 350;

/** First day at work, and the toolboxes have got mixed up on the luggage belt. One beginner is too slow, one too short. */
export default matchingBoard({
  backdrop: station({ variant: 0, tone: 'blue', horizon: 135 }),
  props: [lockers, carousel],
  bystander: clerk,
  surprise: onBreak,
  advice: '箱子拿混了……我明天再理。',
  frames: [badge, toolbox],
  matches: [
    {
      protest: '拿这个怎么煎蛋？',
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
      protest: '我是画它，还是拿它画？',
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
            holds: pic('held-brush'),
            carries: { otherPaw: thing(pic('artist-palette'), 170) },
          },
          { x: -70, size },
        ),
      ],
    },
    {
      protest: '这样送信，明年才到！',
      cards: [
        [bust({ ...postman, feels: 'sweat' }), trade(pic('envelope'))],
        thing(pic('kick-scooter'), 130, { y: -6 }),
      ],
      together: [
        groundShadow(0, 0, 260),
        friend(
          'postman',
          { ...postman, looks: 'left', feels: 'amazed', hands: 'spread', shadow: false },
          { x: 34, y: 48, size: 300 },
        ),
        thing(pic('kick-scooter'), 280, standingAt(0, 0, 280)),
        thing(pic('dashing-away'), 90, { x: 146, y: 64, scaleX: -1 }, swaying(6, 0.4)),
      ],
    },
    {
      protest: '那我还是够不着！',
      cards: [
        [
          bust(player, 6, 96),
          painting('basket', { x: 28, y: 58 }, basket),
          thing(pic('basketball'), 60, { x: -72, y: -50 }),
        ],
        thing(pic('ladder'), 130, { y: -6 }),
      ],
      together: [
        painting('post', { x: 118 }, outlined(block(0, 0, 14, 400, '#8D99A8', 4), block(0, -2, 76, 16, '#8D99A8', 8))),
        thing(pic('ladder'), 250, standingAt(0, 0, 250)),
        thing(pic('basketball'), 74, { x: 62, y: 352 }),
        painting('basket', { x: 62, y: 400, scale: 1.3 }, basket),
        friend('player', { ...player, feels: 'proud', hands: 'raise', shadow: false }, { x: -14, y: 214, size: 200 }),
      ],
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
