/*
 * Describes a sliding-block board built into a ship at sea. The ship is the board's `housing`, and
 * the waves lie in layers behind and before it. At the end the whale rises with its rescuer and
 * the nearest water swells, while the rider comes in to land on the whale's back. The rider's `to`
 * therefore has to fit the whale's final position, not its first.
 */
import { type Color, node, part, picture } from '#engine';
import { appearsAtEnd, movesAtEnd } from '#finale';
import { friend, hatPicture } from '#puppet';
import { coral, cream, FloatEffect, ink, openSky, paint, painting, sun, WINDOW, water, white } from '#scenery';
import { mouseBoard, slides } from './board';

const { arc, at, block, bothSides, curve, disc, dome, edged, inked, line, merged, outlined, oval, polygon, row } =
  paint;
const HULL = '#8A5636';
const WHALE = '#5878C4';

/**
 * Neighbouring strips share an edge, and each upper corner is 0.8 of its lower one, so they narrow
 * towards the top without gaps: the outermost edge goes from 280 to 224.
 */
const sail = row(7, 80, (x, i) =>
  polygon(i % 2 ? cream : coral, x - 40, 0, x + 40, 0, (x + 40) * 0.8, 330, (x - 40) * 0.8, 330),
);
const ship = painting('ship', {}, [
  bothSides([0, 1, 2].map(i => line('#8A563680', 5, 366 - i * 22, 300, 20, 900))),
  edged(
    block(0, 300, 34, 620, HULL),
    at(0, 372, sail),
    block(0, 696, 500, 18, HULL, 9),
    block(0, 358, 610, 18, HULL, 9),
  ),
  outlined({ color: HULL, points: [{ x: 372, y: 338 }, { x: -372, y: 338 }, ...arc(0, -200, 364, 290, 180, 360)] }),
  [-372, -410].map((y, i) => line('#6E4228', 5, i * 50 - 280, y, 280 - i * 50, y)),
]);
/**
 * Coloured domes top out at -9 + 34 = 25 in front of white ones at 36, which leaves a white crest
 * of 11. The block starts at -4, above the coloured domes' base, so no gap opens beneath them.
 */
const waves = (name: string, y: number, color: Color, shift: number) =>
  painting(
    name,
    { x: shift, y },
    [
      row(12, 120, x => dome(x, 0, 136, 36, white)),
      row(12, 120, x => dome(x, -9, 136, 34, color)),
      block(0, -700, WINDOW.width + 200, 696, color),
    ],
    part(FloatEffect, { reach: 6 }),
  );
/**
 * The belly's negative height makes the dome hang down from its flat edge.
 */
const whale = painting('whale', {}, [
  inked(
    merged(
      oval(0, -130, 480, 270, WHALE),
      polygon(WHALE, 190, -200, 180, -90, 262, -30, 232, 30, 292, 6, 350, 34, 322, -40, 290, -140),
    ),
  ),
  dome(-20, -190, 380, -66, '#DCEBFA'),
  outlined(disc(-130, -62, 44, white)),
  disc(-126, -56, 20, ink),
  oval(-78, -78, 44, 22, '#FF9DB5'),
  curve(ink, 6, arc(-190, -104, 70, 46, 235, 340)),
]);
/**
 * The broad white curve goes first and the narrower water on top, leaving a white rim of 5 on
 * either side. Scale 0 hides it until the end.
 */
const spout = painting(
  'spout',
  { x: -170, y: -40, angle: 20, scale: 0 },
  bothSides([curve(white, 20, arc(44, 0, 44, 150, 180, 50)), curve(water, 10, arc(44, 0, 44, 150, 180, 50))]),
  appearsAtEnd(),
);
const rescuer = friend(
  'rescuer',
  { animal: 'mouse', fur: '#E3C09A', wears: 'sailor', feels: 'sweat', does: 'wave', shadow: false },
  { x: -70, y: -12, size: 205 },
);
/**
 * The spout comes first so that the whale covers its foot. Position is counted from this node for
 * all three, so they rise together by 210, bringing the whale's back from -435 to -225, near the
 * rider's landing at -212.
 */
const lifeboat = node('lifeboat', { x: -30, y: -440 }, spout, whale, rescuer, movesAtEnd({ x: -30, y: -230 }, 0.5));

/** A stowaway on the pirate cats' ship. Help has come by whale. */
export default mouseBoard({
  // biome-ignore format: a board
  rows: [
    '.cdee.',
    '.cd..f',
    'MMd..f',
    '..bbbf',
    '...aa.',
    '......',
  ],
  backdrop: openSky({ variant: 0, bare: true, sunless: true }),
  markY: 220,
  wall: sun,
  floor: ['#B9814F', '#AE7646'],
  cats: {
    cushions: [cream, water],
    resting: 'sly',
    last: 'angry',
    // Cats are numbered in the order of their letters: a gets the pirate hat, b the bandana, and
    // so on.
    wear: i => picture('hat', hatPicture(i % 2 ? 'bandana' : 'pirate'), { y: 30, scale: 0.32 }),
  },
  housing: [ship],
  waiting: rescuer,
  behind: [waves('far waves', -150, '#6CCBDD', 40)],
  front: [
    waves('waves', -330, '#3DB2CE', 0),
    lifeboat,
    node('swell', {}, waves('near waves', -580, '#2B9DBF', -50), movesAtEnd({ x: 0, y: 150 }, 0.5)),
  ],
  arrival: { from: { x: 700, y: 200 }, to: { x: 50, y: -212 }, scale: 1.05, hat: 'pirate' },
});

/**
 * The mouse leaves in two stages, 3 + 2 cells. Once it has passed column 3, d goes back up to let
 * b return, and only then can f drop out of the lane.
 */
export const solve = slides('f↑1 b→1 d↓3 M→3 d↑3 b←1 f↓3 M→2');
