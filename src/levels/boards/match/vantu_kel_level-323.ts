import { type Color, node, type Picture, pic } from '#engine';
import { coral, ink, leaf, paint, painting, station, sun, swaying, water, white } from '#scenery';
import { crossPairs, linkPairs, matchingBoard } from './board';
import { thing, tile } from './cards';
import { RACK, rack, underEachCard } from './racks';

const { arc, at, block, disc, dome, edged, line, outlined, row, star, times } = paint;

/** The stationmaster has sent everything the wrong way and is quite dizzy. */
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
      cards: [vehicle(pic('locomotive')), thing(pic('railway-track'), 140)],
      together: [
        painting('rails', {}, [
          ground(leaf),
          row(6, 36, x => block(x, -74, 22, 14, '#A9744F')),
          line(ink, 8, -108, -58, 108, -58),
        ]),
        underWay(pic('locomotive'), 180, 24, 0.4),
      ],
    },
    {
      cards: [vehicle(pic('automobile')), thing(pic('motorway'), 140)],
      together: [
        painting('road', {}, [ground('#8D93A3'), row(3, 60, x => block(x, -92, 36, 8, white))]),
        underWay(pic('automobile'), 150, 4, 0.5),
        thing(pic('snail'), 70, { x: -84, y: -58 }, swaying(8, 0.3)),
      ],
    },
    {
      cards: [vehicle(pic('ship')), thing(pic('water-wave'), 130)],
      together: [
        underWay(pic('ship'), 190, 22, 1.6),
        painting('sea', {}, [ground(water), row(6, 40, x => disc(x, -52, 40, water))]),
      ],
    },
    {
      cards: [vehicle(pic('rocket')), thing(pic('ringed-planet'), 140)],
      together: [
        painting('space', {}, [disc(0, 0, 257, '#5A529C'), times(7, i => at(0, 0, star(100, 0, 18, sun), 1, i * 51))]),
        thing(pic('ringed-planet'), 110, { x: 56, y: 60 }),
        thing(pic('rocket'), 150, { x: -34, y: -34 }, swaying(4, 0.3)),
      ],
    },
  ],
});

export const solve = linkPairs(4);
export const wrong = crossPairs(4);
