/*
 * Sets up a silhouette puzzle in which four cut-out pieces are brought to their places in a
 * painted seascape. The class only sets two fields and inherits its play from Silhouette; the rest
 * is data. Each entry of `steps` gives a piece its art, its home and its window size, and the same
 * list drives the solution. The seascape holds the marks that hint at the homes, so the two have
 * to be changed together.
 */
import { node, type Point, part, pic, picture } from '#engine';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  FloatEffect,
  glow,
  ink,
  paint,
  painting,
  papered,
  sky,
  square,
  sun,
  water,
  white,
  wood,
} from '#scenery';
import { nudgeArrow, Silhouette, silhouetteFields, silhouettePiece } from '#silhouette';
import { drag, type Exceptions } from '#solving';

/** Four things have gone from the museum's seascape, and each has left a trace: a mast, a beam, a flying fish, rays. */
export class vantu_kel_level_17 extends Silhouette {
  /**
   * Equals the last index of `steps`, which has four entries.
   */
  override thingsAmountIndex = 3;
  protected override winsQuietly = false;
}

const { arc, at, block, bothSides, curve, disc, dome, line, outlined, oval, peak, polygon, times } = paint;

/**
 * The two sails leave a gap from x -8 to 6. With the home at x 110, the mast painted at x 109
 * shows through it.
 */
const sail = [
  outlined(polygon(white, 6, -76, 90, -76, 6, 84), polygon(coral, -8, -76, -78, -76, -8, 54)),
  disc(36, -40, 28, sun),
];
const lighthouse = outlined(
  polygon(white, -48, -120, 48, -120, 30, 50, -30, 50),
  polygon(coral, -42, -66, 42, -66, 37, -16, -37, -16),
  block(0, 56, 50, 42, sun),
  block(0, 44, 84, 14, blue, 6),
  peak(0, 98, 78, 34, coral),
);
/**
 * The beak's tip lands at (58, 298) when the gull is home, right beside the fish at (72, 294).
 */
const gull = [
  outlined(
    polygon(sun, 50, 4, 88, -22, 44, -18),
    polygon(white, -40, -4, -84, 6, -70, -26, -30, -34),
    oval(-6, -20, 100, 52, white),
    disc(38, -2, 46, white),
    polygon('#C5CEDB', 8, -14, 0, 36, -58, 58, -34, -14),
  ),
  disc(43, 3, 9, ink),
];
const sunFace = [
  outlined(disc(0, 0, 112, sun)),
  bothSides([disc(20, 10, 11, ink), oval(34, -10, 18, 11, coral)]),
  curve(ink, 5, arc(0, -8, 18, 16, 200, 340)),
];

/**
 * Shared by the sun's home and the centre of its rays, so both move together.
 */
const SUN = { x: 215, y: 280 };
const steps: [name: string, art: paint.Art, home: Point, width: number, height: number][] = [
  ['sail', sail, { x: 110, y: 90 }, 190, 190],
  ['lighthouse', lighthouse, { x: -215, y: 175 }, 130, 270],
  ['gull', gull, { x: -30, y: 320 }, 190, 130],
  ['sun', sunFace, SUN, 130, 130],
];
/**
 * All windows wait at the same spot, so only the first starts active.
 */
const pieces = steps.map(([name, art, home, width, height], i) =>
  silhouettePiece(name, art, home, { x: -130, y: -360, width, height, active: i === 0 }),
);

/**
 * Two arcs of radius 18, centred 18 px to either side of x, so that they join in the middle.
 */
const wave = (x: number, y: number) => [-18, 18].map(by => curve(white, 5, arc(x + by, y, 18, 10, 190, 350)));
/**
 * Apart from the rays, the hints repeat the homes as plain numbers. The beam starts at x -190, the
 * right edge of the lantern (-215 + 25). The dashed ring is centred at (-36, 300), the gull's home
 * plus its body's offset, and is small enough for the body to cover it. The rays start 72 px out,
 * beyond the sun's radius of 56.
 */
const seascape = painting('seascape', {}, [
  outlined(block(0, -120, 700, 536, '#D9A441', 14), block(0, -96, 652, 488, sky)),
  block(0, -93, 646, 140, water),
  [wave(-220, -50), wave(-60, -20), wave(260, 10), wave(240, -60)],
  polygon('#FFF3B8', -190, 262, 20, 250, 20, 186, -190, 238),
  outlined(dome(-215, 4, 200, 56, '#A9A3B5'), dome(-130, 0, 70, 28, '#C5C0CF')),
  times(10, i => at(SUN.x, SUN.y, line('#F5A623', 9, 0, 72, 0, 94), 1, i * 36)),
  // where the gull's body was
  times(10, i => curve(white, 5, arc(-36, 300, 44, 21, i * 36, i * 36 + 18))),
  line(ink, 7, 109, 0, 109, 184),
  outlined(polygon(wood, 14, 2, 214, 2, 180, -48, 46, -48)),
]);
const barrier = painting('rope barrier', { y: -262 }, [
  paint.row(4, 300, x => curve('#7E2F3E', 12, arc(x, 96, 150, 52, 180, 360))),
  paint.row(5, 300, x =>
    paint.edged(block(x, 0, 14, 100, '#E6BE6A'), dome(x, -4, 64, 18, '#E6BE6A'), disc(x, 106, 30, '#E6BE6A')),
  ),
]);
const fish = picture('fish', 'fish', { ...square(72, 294, 66), angle: -70 });
/**
 * Hidden twice, by opacity and by `active`; both must change before it can be seen.
 */
const endNode = node(
  'last strokes',
  { opacity: 0, active: false },
  picture('whale', 'spouting-whale', square(-70, -20, 120), part(FloatEffect)),
  painting('light', { x: -166, y: 264 }, paint.star(0, 0, 46, white, 4), beckoning(0.4, 0.6)),
);
const arrow = nudgeArrow();

export default level(
  vantu_kel_level_17,
  '把画补完整。',
  { ...silhouetteFields(pieces), endNode, arrow },
  papered({ variant: 2, wall: '#A8505E', floor: '#EFE3D0', horizon: -250 }),
  barrier,
  seascape,
  fish,
  ...pieces.map(({ finished }) => finished),
  endNode,
  friend(
    'detective',
    {
      animal: 'otter',
      wears: 'detective',
      holds: pic('magnifying-glass-tilted-right'),
      feels: 'think',
      looks: 'left',
      reacts: true,
    },
    { x: 230, y: -480, size: 370 },
  ),
  ...pieces.flatMap(({ window }) => [glow(window), window]),
  arrow,
  rightMark({ x: -130, y: -320 }),
);

export const solve = steps.map(([name, , { x, y }]) => drag(name, { to: [x, y] }));
export const exceptions: Exceptions = { needsSteadyHand: 'A window must come within 15 px of its piece.' };
