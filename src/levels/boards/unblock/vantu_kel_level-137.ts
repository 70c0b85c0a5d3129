/*
 * Describes a sliding-block board built into a rocket. Flames, hull and crew are all `housing`, so
 * the one `movesAtEnd` among them carries them off with the board. The cheese and the astronaut
 * lie behind the rocket and stay, as does the rider, who lands beside them.
 */
import { pic, picture } from '#engine';
import { appearsAtEnd, movesAtEnd } from '#finale';
import { animals, friend, headPicture } from '#puppet';
import { coral, outerSpace, paint, painting, shadowed, sky, square, standingAt, sun, white } from '#scenery';
import { mouseBoard, slides } from './board';

const { arc, bothSides, curve, disc, dome, outlined, polygon, row } = paint;
const STEEL = '#EEF2F7';
/**
 * At 98 px the bubble just encloses the head of 96. Its fill is almost transparent, so the face
 * shows through.
 */
const helmet = [
  disc(0, 0, 98, '#BFE6F720'),
  curve(white, 4, arc(0, 0, 49, 49, 0, 360)),
  curve(white, 5, arc(0, 0, 39, 39, 20, 60)),
];

/**
 * The hull is two arcs that meet at the tip: -174 + 500 * cos(69.6°) is about 0. Changing a radius
 * or centre means finding that angle again. The coral nose follows the same arcs from 30 degrees
 * up.
 */
const rocket = painting('rocket', {}, [
  outlined(
    row(3, 170, x => polygon('#8D99A8', x - 40, -330, x + 40, -330, x + 64, -400, x - 64, -400)),
    bothSides(polygon(coral, 320, 0, 410, -220, 400, -420, 340, -420, 260, -330)),
    { color: STEEL, points: [...arc(-174, 310, 500, 560, 0, 69.6), ...arc(174, 310, 500, 560, 110.4, 180)] },
    { color: coral, points: [...arc(-174, 310, 500, 560, 30, 69.6), ...arc(174, 310, 500, 560, 110.4, 150)] },
    row(3, 190, x => [disc(x, 410, 140, '#8D99A8'), disc(x, 410, 112, sky)]),
  ),
]);
/**
 * The spacing of 190 and the height of 412 follow the rocket's portholes, whose glass is 112 px
 * across against 108 for a head.
 */
const crew = (['#FFB02E', '#8F8A9B', '#F6CF8E'] as const).map((fur, i) =>
  picture('crew', headPicture({ ...animals.cat, fur }, i === 1 ? 'yum' : 'sly'), square((i - 1) * 190, 412, 108)),
);
/**
 * Negative heights make the flames point downwards. They start at -396, just above the nozzles'
 * lower edge at -400, and come before the rocket so that it covers their tops.
 */
const flames = painting(
  'flames',
  { y: -396, scale: 0 },
  row(3, 170, x => [dome(x, 0, 124, -270, '#FF9A3C'), dome(x, 0, 74, -180, sun), dome(x, 0, 34, -90, white)]),
  appearsAtEnd(),
);
const picnic = shadowed(picture('cheese', 'cheese-wedge', standingAt(0, -330, 300)));
const astronaut = friend(
  'astronaut',
  { animal: 'mouse', fur: '#FFF3E0', wears: 'spacesuit', holds: pic('cutlery') },
  { x: -190, y: -385, size: 440 },
);

/** The cats' rocket is about to leave the moon. The mouse would rather stay: it is made of cheese. */
export default mouseBoard({
  // biome-ignore format: a board
  rows: [
    'f..e..',
    'f.be.h',
    'MMbc.h',
    'a..c.h',
    'adgg..',
    '.d....',
  ],
  backdrop: outerSpace({ variant: 2, horizon: -250, floor: '#FFD966' }),
  y: -75,
  markY: 190,
  wall: STEEL,
  floor: ['#2C7A80', '#33868B'],
  cats: {
    cushions: ['#7FD6C2', '#B79BE0', '#FF9DB5', '#8FBFE0'],
    resting: 'sly',
    last: 'dizzy',
    wear: () => painting('helmet', {}, helmet),
  },
  housing: [flames, rocket, ...crew, movesAtEnd({ x: 0, y: 2600 }, 2.8)],
  waiting: astronaut,
  behind: [...picnic, astronaut],
  arrival: { from: { x: 760, y: -380 }, to: { x: 190, y: -380 }, scale: 1.7 },
});

/**
 * The mouse first steps right so that d can climb past the lane in column 2. That frees the cell g
 * needs to move left, which in turn lets h drop. The mouse's moves add up to 2 - 1 + 4 = 5.
 */
export const solve = slides('b↑1 g→2 c↓1 M→2 d↑4 M←1 c↑1 g←3 c↓1 h↓2 M→4');
