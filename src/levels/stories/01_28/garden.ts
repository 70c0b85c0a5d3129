/*
 * Paints the garden, the coat in its several states and the things needed to wash it. A clean coat
 * and a layer of stains are drawn to the same outline and view, so that one can lie exactly on the
 * other and be wiped away. `jammyCoat` stacks the two at a smaller scale for carrying about, and
 * `closeUp` shows a much larger coat behind the ants. Paintings count y upwards, while the path
 * drawings count it downwards. Much of it starts inactive or at scale 0 and waits for the level's
 * script.
 */
import { type Color, node, type Place, picture } from '#engine';
import {
  animals,
  dot,
  drawn,
  headPicture,
  inked,
  mirrored,
  moved,
  oval as ovalSvg,
  patterned,
  plain,
  repeated,
  stroke,
  tube,
} from '#puppet';
import { coral, cream, ink, leaf, paint, painting, sky, square, sun, swaying, white, wood } from '#scenery';
import { outside } from '../sets/places';

const { arc, arch, at, block, curve, disc, edged, line, outlined, oval, row, times } = paint;

/** Blueberry: red jam on a coat would look like a wound. */
export const JAM: Color = '#9B5FD6';
/** Pale enough for an ant to show on it. */
const THIN_JAM: Color = '#C39AEC';
const CLOTH: Color = '#B5814C';
const DARK_CLOTH: Color = '#946436';

/**
 * A block's y is its lower edge: the lid starts at 58, four units below the top of the glass, so
 * no gap shows.
 */
const jar = (color: Color) =>
  edged(block(0, 0, 52, 62, color, 14), block(0, 58, 58, 16, white, 6), oval(0, 28, 30, 24, cream));

/**
 * The later entries lie in front. The table top runs from 80 to 106, and the jars are set at 106
 * to stand on it. Of the three, the middle one (i = 1) is orange and the others hold the same
 * colour as the stains.
 */
export const garden = outside(
  'garden',
  { floor: '#A9DB78' },
  painting('furniture', { y: -230 }, [
    edged(block(0, 40, 1700, 20, cream), block(0, 130, 1700, 20, cream)),
    row(22, 78, x => edged(arch(x, 0, 58, 200, cream))),
    curve('#8A7460', 5, arc(0, 540, 850, 90, 180, 360)),
    row(3, 120, (x, i) =>
      edged(block(x, 350, 84, 104, i === 1 ? '#FFD0D8' : white, 8), block(x, 440, 12, 30, wood, 4)),
    ),
    edged(
      row(2, 150, x => block(x, -60, 20, 150, wood)),
      block(0, 80, 220, 26, wood, 8),
    ),
    row(3, 66, (x, i) => at(x, 106, jar(i === 1 ? '#F5A94A' : JAM))),
  ]),
);

/**
 * Shared by the cloth and the grime over it. Change it here only, or the dirt would no longer end
 * where the coat does.
 */
const OUTLINE =
  'M-60-170Q0-150 60-170L128-146Q160-130 174-84L204 40L146 58L120-30L138 172H-138L-120-30L-146 58L-204 40L-174-84Q-160-130-128-146Z';
const COAT = { width: 420, height: 360 };
/**
 * Centred on the origin and as large as `COAT`, so one unit of the drawing is one unit of the
 * node.
 */
const VIEW = [-210, -180, COAT.width, COAT.height] as const;

const cleanCoat = drawn('washed coat', VIEW, () =>
  [
    inked(OUTLINE, CLOTH, 7),
    stroke('M0-90V170', ink, 5),
    mirrored(inked('M0-84L58-168L92-116L62-104L66-80Z', DARK_CLOTH, 5) + inked('M52 64H108V118H52Z', DARK_CLOTH, 5)),
    repeated(3, i => dot(22, -36 + i * 62, 10, '#5B3C28')),
  ].join(''),
);

/**
 * Later blots cover earlier ones. Their y runs downwards from the coat's middle, so a blot at 126
 * is near the hem, whereas `STAINED` has the hem at -170.
 */
const blots: [x: number, y: number, size: number, color: Color][] = [
  [-70, -60, 40, JAM],
  [74, -40, 44, JAM],
  [-150, -50, 22, '#FFE27A'],
  [156, -30, 22, '#4F2F1F'],
  [0, 30, 38, '#FFE27A'],
  [-84, 50, 32, '#4F2F1F'],
  [84, 80, 36, JAM],
  [-60, 126, 26, JAM],
  [20, 124, 24, '#4F2F1F'],
  [10, -116, 26, JAM],
  [104, -116, 18, '#FFE27A'],
];
/**
 * Everything scales with `size`. At 40 the blot is an oval of 40 by 32, with drips 18 wide at x 16
 * and -16 that run down to 46 and 34, and a pale shine at the upper left.
 */
const blot = ([x, y, size, color]: (typeof blots)[number]) =>
  moved(
    x,
    y,
    ovalSvg(0, 0, size, size * 0.8, color) +
      stroke(`M${size * 0.4} 0V${size * 1.15}M${-size * 0.4} 0V${size * 0.85}`, color, size * 0.45) +
      ovalSvg(-size * 0.35, -size * 0.3, size * 0.22, size * 0.12, '#FFFFFF88'),
  );
/**
 * A see-through brown over the whole coat goes under the blots, so the cloth between them is dirty
 * too and brightens when wiped.
 */
const stainsPicture = drawn('coat stains', VIEW, () => plain(OUTLINE, '#49322244') + blots.map(blot).join(''));

/**
 * `place` is spread last, so a width or height in it would win over `COAT`.
 */
export const coat = (name: string, place: Place) => picture(name, cleanCoat, { ...COAT, ...place });
export const stains = () => picture('stains', stainsPicture, COAT);
/** What must be scrubbed, from the coat's middle. */
export const STAINED = [
  { x: -135, y: 150 },
  { x: 135, y: 150 },
  { x: 135, y: -170 },
  { x: -135, y: -170 },
];
/**
 * Cloth first, stains over it. `place` goes to the outer node and can override `active`; the scale
 * of 0.62 sits on the inner one, so the outer width and height stay in unscaled units.
 */
export const jammyCoat = (name: string, place: Place) =>
  node(name, { active: false, ...place }, node('coat', { scale: 0.62 }, coat('cloth', {}), stains()));

/**
 * The flags follow the sagging string. For i = 0 the result is (-186, 8), for i = 3 it is (0, 62),
 * the lowest point, and i = 6 mirrors the first. Colours repeat after three.
 */
const pennants = repeated(7, i => {
  const [x, y] = [i * 62 - 186, 62 - (i - 3) ** 2 * 6];
  return inked(`M${x - 22} ${y - 4}L${x + 22} ${y - 4}L${x} ${y + 44}Z`, [sun, leaf, white][i % 3]!, 4);
});
const parasol = stroke('M0 0L-22-74', ink, 5) + inked('M-68-52Q-44-118 26-84Z', sun, 4);
/**
 * Cloth and seams run to 350 and 400, past the frame at 345 and 390, so that no sky shows along
 * the lower edge. The paler jam is used here because the ants run across it.
 */
const partyCoat = drawn('coat with a party on it', [-350, -395, 700, 790], () =>
  patterned(
    'M-310-390H310Q345-390 345-355V355Q345 390 310 390H-310Q-345 390-345 355V-355Q-345-390-310-390Z',
    sky,
    [
      inked('M-110-160Q-300-140-350-20V400H350V-20Q300-140 110-160Z', CLOTH, 7),
      inked('M-100-160L0-10L100-160Z', white, 6),
      mirrored(
        inked('M0-6L104-170L186-84L128-62L140-14Z', DARK_CLOTH, 6) +
          stroke('M262 30Q246 200 262 400', ink, 6) +
          inked('M86 250H222V370H86Z', '#A57342', 5) +
          inked('M78 236H230V278H78Z', DARK_CLOTH, 5),
      ),
      stroke('M0-6V400', ink, 6),
      repeated(
        2,
        i => dot(38, 170 + i * 150, 28, '#8A5A3A', 5) + dot(29, 170 + i * 150, 4, ink) + dot(47, 170 + i * 150, 4, ink),
      ),
      blot([-150, 185, 68, THIN_JAM]) +
        blot([185, 150, 54, THIN_JAM]) +
        blot([-292, 40, 36, THIN_JAM]) +
        blot([-60, 320, 34, THIN_JAM]),
      moved(-130, 190, parasol) + tube('M190 150L214 84L246 76', 8, coral, 4),
      stroke('M-222-16Q0 130 222-16', ink, 4) + pennants,
    ].join(''),
    7,
  ),
);
/** Bun from very near, trying to keep still. */
export const closeUp = node(
  'close-up',
  {},
  picture('coat', partyCoat, {}),
  picture('face', headPicture(animals.bear, 'laugh'), { ...square(0, 90, 320), anchorY: 0.05 }, swaying(4, 0.5)),
);

export const pat = (name: string) =>
  painting(name, { scale: 0 }, [outlined(block(0, -20, 70, 40, '#FFDC5E', 8)), block(-8, 4, 40, 8, '#FFF3B8', 4)]);

/**
 * A trail to the left in two staggered rows: print 0 is at (190, -452), print 1 at (142, -468),
 * print 11 at (-338, -468). The script shows them in this order.
 */
export const footprints = times(12, i =>
  painting(`footprint ${i}`, { x: 190 - i * 48, y: -452 - (i % 2) * 16, active: false }, oval(0, 0, 24, 13, JAM)),
);

/**
 * The ridges climb from 90 to 442, inside the metal plate, which spans 60 to 470.
 */
export const washboard = painting('washboard', { y: -480, active: false }, [
  outlined(block(0, 40, 340, 490, wood, 20), block(0, 60, 290, 410, '#DCE5EC', 8)),
  times(12, i => line('#B3C1CC', 6, -130, 90 + i * 32, 130, 90 + i * 32)),
  row(7, 66, (x, i) => edged(disc(x, 74 + (i % 2) * 10, 78, white))),
  outlined(block(0, -20, 470, 84, '#5FA8D8', 22), block(0, 50, 500, 26, '#86C2E8', 13)),
]);

/** From the brush's handle to the middle of its foam, which is as wide as what it wipes. */
export const BRISTLES = { x: -60, y: 10 };
/**
 * The foam is drawn at `BRISTLES`, the same offset the level wipes with, so both move together
 * when it changes. Eight discs at steps of 45 degrees go once round the large middle one.
 */
export const brush = painting('brush', { x: 270, y: -370, width: 270, height: 170, anchorX: 0.55, active: false }, [
  at(BRISTLES.x, BRISTLES.y, [
    paint.inked(
      paint.merged(
        times(8, i => at(0, 0, disc(54, 0, 54, white), 1, i * 45)),
        disc(0, 0, 110, white),
      ),
    ),
    outlined(block(0, -42, 104, 44, '#FFE27A', 6)),
    row(5, 18, x => line('#C9A23C', 4, x, -38, x, -4)),
    outlined(block(48, -4, 216, 36, '#FF7F6B', 18)),
  ]),
]);
