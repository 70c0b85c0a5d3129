/*
 * Builds a board of four pairs, athletes on trading cards at the left and the signs of their
 * sports on medals at the right. The drawings of the gear are shared: club, surfboard and pole
 * appear small on a card and again, turned or enlarged, in the winning picture, so a change to one
 * shows in both places. Pictures are painted in list order, which decides what stands in front.
 * Without a host the winning pictures stand on the floor.
 */
import { type Color, node, type Picture, pic } from '#engine';
import { type FriendLook, friend } from '#puppet';
import { beach, blue, coral, groundShadow, ink, paint, painting, standingAt, sun, swaying, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { BELOW_COLUMNS, bust, hostAgain, SILL, thing } from './cards';

const { arc, at, block, bothSides, curve, disc, edged, line, outlined, oval, polygon, row, star, times } = paint;

const golfer: FriendLook = { animal: 'crocodile', wears: 'checkedShirt', hat: 'flat' };
const surfer: FriendLook = { animal: 'otter', wears: 'beachShirt', accessory: 'shades' };
const skier: FriendLook = { animal: 'deer', wears: 'winterCoat', hat: 'beanie' };
const cyclist: FriendLook = { animal: 'tiger', wears: 'sportsKit', color: sun, hat: 'cap', hatColor: blue };

/**
 * The ink line is 8 wider than the coloured one above it, which leaves an outline of 4 on either
 * side. The coordinates are x and y in turn, and more than two points make a bent rod, as for the
 * skis.
 */
const rod = (color: Color, ...xy: number[]) => [line(ink, 13, ...xy), line(color, 5, ...xy)];
/**
 * The head is at the upper end here. The winning picture turns the club by 180 degrees, so that it
 * hangs head down from the paw. The ball is added on the card, not here, or it would turn along.
 */
const club = [rod('#C9D2DC', 0, -70, 0, 60), outlined(oval(-14, 64, 46, 28, '#8D99A8'))];
/**
 * Painted upright; the ride turns it by 90 degrees, so there scaleY 1.3 stretches its length from
 * 190 to 247 and scaleX 0.8 thins it.
 */
const surfboard = [outlined(oval(0, 0, 60, 190, coral)), block(0, -84, 12, 168, white, 6)];
const pole = [rod(blue, 0, -76, 0, 60), outlined(oval(0, -52, 36, 12, white), block(0, 44, 16, 36, coral, 7))];
/**
 * Each spoke line runs through the hub from rim to rim, so four of them at steps of 45 degrees
 * look like eight spokes.
 */
const wheel = [
  curve(ink, 13, arc(0, 0, 38, 38, 0, 360)),
  times(4, i => at(0, 0, line('#8D99A8', 3, -34, 0, 34, 0), 1, i * 45)),
  disc(0, 0, 14, ink),
];

/**
 * The stars sit at -88, in the strip between the lower edge at -100 and the picture, which begins
 * at SILL.
 */
const tradingCard = [
  outlined(block(0, -100, 184, 194, blue, 14)),
  block(0, SILL, 160, 160, '#E6F6FF', 8),
  row(3, 30, x => star(x, -88, 18, sun)),
];
/**
 * The ribbon comes first, so that the disc covers its upper end. The disc's middle is at -4, and
 * prize uses the same offset to stay centred on it.
 */
const medal = [
  outlined(bothSides(polygon(coral, 30, -70, 58, -118, 68, -96, 94, -96, 64, -46))),
  outlined(disc(0, -4, 186, sun)),
  disc(0, -4, 156, '#FFF0BE'),
];
/** A running track on the sand. */
const lanes = painting('lanes', { y: -510 }, [
  block(0, 0, 1200, 560, '#F0A27C'),
  times(6, i => line(white, 7, -600, i * 112, 600, i * 112)),
]);
/**
 * Boards are 222 apart because the props are squeezed to 0.85, and 222 * 0.85 = 188.7 matches the
 * 189 between cards. Five boards put one below each of the four cards and one above the top card.
 */
const scaffold = painting(
  'scaffold',
  { y: -490 },
  bothSides(
    at(255, 0, [
      edged(bothSides(block(96, 0, 18, 910, white, 8))),
      times(5, i => edged(block(0, 8 + i * 222, 230, 16, blue, 8))),
    ]),
  ),
);
const referee = friend(
  'referee',
  { animal: 'hippo', wears: 'referee', feels: 'whistle', holds: pic('chequered-flag'), reacts: true },
  BELOW_COLUMNS,
);
const champion = hostAgain(16, {
  animal: 'hippo',
  wears: 'referee',
  feels: 'amazed',
  does: 'cheer',
  carries: { head: thing(pic('trophy'), 250, { y: 110 }, swaying(7, 0.8)) },
});
/**
 * The figure moves 24 to the right to make room for the gear, which is painted after it and so
 * lies in front.
 */
const athlete = (look: FriendLook, gear: paint.Art) => [bust(look, 24), painting('gear', { x: -58 }, gear)];
const prize = (icon: Picture) => thing(icon, 122, { y: -4 });

/** Sports day on the beach. The skier goes ahead without snow. */
export default matchingBoard({
  backdrop: beach({ variant: 1, horizon: 130 }),
  props: [lanes, scaffold],
  bystander: referee,
  surprise: champion,
  frames: [tradingCard, medal],
  matches: [
    {
      cards: [athlete(golfer, [club, outlined(disc(-4, -64, 30, white))]), prize(pic('flag-in-hole'))],
      together: [
        thing(pic('flag-in-hole'), 200, standingAt(90, -10, 200)),
        friend(
          'golfer',
          { ...golfer, feels: 'proud', carries: { paw: painting('club', { y: -75, scale: 1.35, angle: 180 }, club) } },
          { x: -80, size: 340 },
        ),
      ],
    },
    {
      cards: [athlete(surfer, at(0, 0, surfboard, 0.9, 6)), prize(pic('water-wave'))],
      together: [
        thing(pic('water-wave'), 280, standingAt(0, -10, 280)),
        node(
          'ride',
          { x: 10, y: 120 },
          swaying(8, 1.2),
          painting('board', { angle: 90, scaleY: 1.3, scaleX: 0.8 }, surfboard),
          friend('surfer', { ...surfer, hands: 'spread', feels: 'laugh', shadow: false }, { size: 270 }),
        ),
      ],
    },
    {
      cards: [athlete(skier, [at(-12, 0, pole, 1, 8), at(10, 0, pole, 1, -6)]), prize(pic('skis'))],
      together: [
        painting('skis', {}, [rod(coral, -130, 4, 110, 4, 140, 24), rod(coral, -110, -12, 130, -12, 160, 8)]),
        friend(
          'skier',
          {
            ...skier,
            feels: 'sweat',
            does: 'walk',
            carries: {
              paw: painting('pole', { y: -70, scale: 1.7 }, pole),
              otherPaw: painting('pole', { y: -70, scale: 1.7 }, pole),
            },
          },
          { size: 340 },
        ),
      ],
    },
    {
      cards: [athlete(cyclist, at(0, -32, wheel)), prize(pic('bicycle'))],
      together: [
        groundShadow(0, 0, 280),
        friend('cyclist', { ...cyclist, does: 'cheer', looks: 'left', shadow: false }, { x: 30, y: 80, size: 280 }),
        thing(pic('bicycle'), 290, standingAt(0, 0, 290)),
      ],
    },
  ],
});

export const solve = linkPairs(4);
/**
 * The golfer gets the wave and the surfer the flag; skier and cyclist are linked correctly.
 */
export const wrong = crossPairs(4);
