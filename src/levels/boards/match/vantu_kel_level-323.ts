import { type Color, Mask, node, type Picture, part, pic } from '#engine';
import { type FriendLook, friend } from '#puppet';
import { coral, ink, leaf, paint, painting, station, sun, swaying, water, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { SILL, thing, tile } from './cards';
import { RACK, rack, underEachCard } from './racks';

const { arc, block, disc, dome, edged, outlined, row, times } = paint;

/** Everything stops to refuel, and the stationmaster is quite dizzy. The snail doesn't stop. */
const ticket = [
  outlined({
    color: '#FFE39A',
    points: [
      ...arc(98, 78, 20, 20, 270, 180),
      ...arc(-98, 78, 20, 20, 0, -90),
      ...arc(-98, -78, 20, 20, 90, 0),
      ...arc(98, -78, 20, 20, 180, 90),
    ],
  }),
  times(6, i => block(-72, -56 + i * 20, 5, 11, coral)),
];
const roadSign = [outlined(block(0, -112, 20, 40, '#8D99A8')), tile('#3F86C6', '#F2FAFF')];
const vehicle = (icon: Picture) => thing(icon, 134, { x: 12, y: 4 });
const underWay = (icon: Picture, size: number, y: number, seconds: number) =>
  thing(icon, size, { y }, swaying(4, seconds));
const cyclist: FriendLook = { animal: 'frog', wears: 'tshirt', color: coral, shadow: false };
/** What a bicycle runs on. */
const legs = node(
  'legs',
  { y: SILL + 4, width: 144, height: 148, anchorY: 0 },
  part(Mask),
  friend('figure', { ...cyclist, does: 'run' }, { y: 18, size: 430 }),
);
const ground = (color: Color) => ({ color, points: arc(0, 0, 128, 128, 200, 340) });
const ticketMachine = [
  edged(block(0, 0, 232, RACK + 10, '#D9574F', 26)),
  underEachCard([block(0, 4, 208, 12, ink, 6), row(3, 30, (x, i) => disc(x, -14, 16, i ? white : leaf))]),
];
const signpost = edged(
  block(0, 0, 24, RACK + 10, '#8D99A8'),
  disc(0, RACK + 16, 38, sun),
  dome(0, 0, 140, 30, '#8D99A8'),
);

export default matchingBoard({
  backdrop: station({ variant: 2, tone: 'peach' }),
  props: [rack('left', ticketMachine), rack('right', signpost)],
  frames: [ticket, roadSign],
  medallion: [outlined(disc(0, 0, 196, white)), disc(0, 0, 178, '#D5EFFB')],
  host: {
    animal: 'elephant',
    wears: 'uniform',
    hat: 'cap',
    hatColor: '#2F4B7C',
    holds: pic('triangular-flag'),
    feels: 'dizzy',
    encore: { feels: 'whistle', does: 'salute' },
  },
  surprise: node(
    'winner',
    { x: 190, y: -425, active: false },
    thing(pic('snail'), 150, { scaleX: -1 }, swaying(5, 0.5)),
    thing(pic('trophy'), 84, { x: 8, y: 92 }),
  ),
  matches: [
    {
      cards: [vehicle(pic('automobile')), thing(pic('fuel-pump'), 130)],
      together: [
        painting('road', {}, [ground('#8D93A3'), row(3, 60, x => block(x, -92, 36, 8, white))]),
        underWay(pic('automobile'), 150, 4, 0.5),
        thing(pic('snail'), 70, { x: -84, y: -58 }, swaying(8, 0.3)),
      ],
    },
    {
      cards: [vehicle(pic('sailboat')), thing(pic('wind-face'), 130)],
      together: [
        thing(pic('wind-face'), 100, { x: -70, y: 20 }),
        underWay(pic('sailboat'), 150, 4, 1.6),
        painting('sea', {}, [ground(water), row(6, 40, x => disc(x, -52, 40, water))]),
      ],
    },
    {
      cards: [vehicle(pic('horse')), thing(pic('carrot'), 124)],
      together: [
        painting('meadow', {}, ground(leaf)),
        underWay(pic('horse'), 170, 10, 0.5),
        thing(pic('carrot'), 60, { x: -92, y: 30 }, swaying(14, 0.6)),
      ],
    },
    {
      cards: [vehicle(pic('bicycle')), legs],
      together: [
        painting('path', {}, ground('#E3B98A')),
        friend('cyclist', { ...cyclist, looks: 'left', hands: 'spread', feels: 'sweat' }, { x: 10, y: -46, size: 170 }),
        underWay(pic('bicycle'), 170, -20, 0.5),
      ],
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
