/*
 * Builds the places behind a level as plain node specs. A scene puts its own wall and floor
 * colours under the caller's `ground`, so the caller's win, and passes them with its pictures to
 * `backdrop`, directly or through `papered`. There the defaults fill what is still open, and wall,
 * floor and skirting go beneath the rest. The caller's `things` come last in the list, so they
 * stand in front of the scenery.
 */
import { type Color, type NodeSpec, node, type Place, picture, shape } from '#engine';
import { STAGE } from '../level/level';
import { coral, ink, leaf, sky, water, white, wood } from './palette';
import { square } from './placing';

type Things = NodeSpec[];
interface Ground {
  /** Wide enough for every window, and for those that slide. */
  width?: number;
  wall?: Color;
  floor?: Color;
  /** Where the floor begins. */
  horizon?: number;
}

const TALL = STAGE.top - STAGE.bottom;
/**
 * The scenes fall back on the same value as `backdrop`, so that what they place by the horizon
 * meets the floor drawn there.
 */
const HORIZON = -210;

/** A wall and a floor that fill the stage. Its space is that of the level's root, and all of it can be touched. */
export function backdrop(
  { width = STAGE.width, wall = sky, floor = wood, horizon = HORIZON }: Ground,
  ...things: Things
) {
  // The anchor puts y 0 where the level's root has it, even if the stage reaches further up than
  // down. A stage from -400 to 600 would give 400 / 1000 = 0.4, so the area starts 400 below the
  // origin.
  const area = { width, height: TALL, anchorY: -STAGE.bottom / TALL };
  // The floor hangs from the horizon by its top edge, so this height takes it exactly down to the
  // stage's bottom.
  const below = horizon - STAGE.bottom;
  return node(
    'backdrop',
    area,
    shape('wall', area, { fill: wall }),
    shape('floor', { width, height: below, y: horizon, anchorY: 1 }, { fill: floor }),
    shape('skirting', { width, height: 6, y: horizon }, { fill: ink }),
    ...things,
  );
}

/** Icons leave a sixteenth of their height free below what they show. */
const standing = (x: number, size: number, ground = HORIZON) => square(x, ground + size * 0.44, size);
/** The same thing again and again over a width. */
function along(width: number, step: number, make: (x: number, i: number) => NodeSpec) {
  // Only whole steps count, and the row is centred on 0. A width of 750 with step 100 gives 7
  // things from -300 to 300; a width of 800 gives 8, from -350 to 350, with none in the middle.
  const count = Math.floor(width / step);
  return Array.from({ length: count }, (_, i) => make((i - (count - 1) / 2) * step, i));
}

// What stands beyond ±375 shows in wide windows only.

/** Hang in front of the sides of a wide window, for scenes that keep something beyond the edge of a phone. */
export const curtains = () =>
  node(
    'curtains',
    {},
    ...[-1, 1].flatMap(side =>
      Array.from({ length: 10 }, (_, i) =>
        shape(
          `fold ${i}`,
          { x: side * (1280 - i * 95), y: (STAGE.top + STAGE.bottom) / 2, width: 100, height: TALL },
          { fill: i % 2 ? coral : '#EF6A57', line: i === 9 ? ink : null },
        ),
      ),
    ),
  );

/**
 * The furniture's heights are fixed for the default horizon; a `ground` with another one moves
 * only the floor and skirting.
 */
export const livingRoom = (ground: Ground = {}, ...things: Things) =>
  backdrop(
    ground,
    picture('window', 'window', square(-185, 236, 190)),
    picture('painting', 'framed-picture', square(166, 247, 170)),
    picture('sofa', 'couch-and-lamp', square(-140, -70, 345)),
    picture('television', 'television', square(195, -108, 220)),
    picture('door', 'door', standing(-590, 420)),
    picture('plant', 'potted-plant', standing(-840, 220)),
    picture('clock', 'mantelpiece-clock', square(560, 230, 150)),
    picture('chair', 'chair', standing(590, 260)),
    ...things,
  );

/** An empty room with striped wallpaper. */
export const papered = ({ stripe = '#F6CFDD', ...ground }: Ground & { stripe?: Color } = {}, ...things: Things) => {
  // Both stay in `ground` as well, so `backdrop` draws the same width and horizon that the stripes
  // are reckoned from.
  const { width = STAGE.width, horizon = HORIZON } = ground;
  // The skirting is 6 high around the horizon, so the stripes start 3 above it, on its upper edge.
  const place = { y: horizon + 3, width: 50, height: STAGE.top - horizon, anchorY: 0 };
  return backdrop(
    { wall: '#F9DCE6', floor: '#D9A679', ...ground },
    ...along(width, 100, (x, i) => shape(`stripe ${i}`, { ...place, x }, { fill: stripe })),
    ...things,
  );
};

/**
 * An undefined `ground.horizon` makes `standing` use its default, so door and bed follow the floor
 * either way. The window hangs at a fixed height.
 */
export const bedroom = (ground: Ground = {}, ...things: Things) =>
  papered(
    ground,
    picture('window', 'window', square(-225, 270, 180)),
    picture('door', 'door', standing(-620, 420, ground.horizon)),
    picture('bed', 'bed', standing(650, 420, ground.horizon)),
    ...things,
  );

export const kitchen = (ground: Ground = {}, ...things: Things) => {
  const { width = STAGE.width, horizon = HORIZON } = ground;
  const tiles = { y: horizon + 3, height: 200, anchorY: 0 };
  // `as const` keeps the colour a literal type; as a plain string it would not pass as a `Color`.
  const joint = { fill: '#F1DDB0' } as const;
  // The shelf's top is at 250 + 12 = 262. Standing at 256 sets the things slightly into its edge,
  // so no gap shows beneath them.
  const onShelf = (name: string, x: number) => picture(name, name, standing(x, 110, 256));
  return backdrop(
    { wall: '#FFE9B8', floor: '#D98E5F', ...ground },
    shape('tiles', { ...tiles, width }, { fill: '#FFF8E6' }),
    ...along(width, 100, (x, i) => shape(`joint ${i}`, { ...tiles, x, width: 4 }, joint)),
    ...[100, 200].map(y => shape(`joint at ${y}`, { y: horizon + y, width, height: 4 }, joint)),
    shape('shelf', { y: 250, width: 620, height: 24 }, { fill: wood, line: ink, radius: 12 }),
    onShelf('teapot', -230),
    onShelf('honey-pot', -115),
    onShelf('jar', 115),
    onShelf('potted-plant', 230),
    picture('door', 'door', standing(-620, 420, horizon)),
    picture('window', 'window', square(600, 230, 190)),
    ...things,
  );
};

const cloud = (name: string, place: Place) => picture(name, 'cloud', place);

const STEPS = 24;
/**
 * The upper half of an ellipse, with `x` at the middle of its base and `y` at its foot. For 820 by
 * 130 the points run from (-410, 0) over (0, 130) to (410, 0), and the polygon closes along the
 * flat base.
 */
const hill = (x: number, y: number, width: number, height: number, fill: Color) => {
  const turn = (i: number) => (i / STEPS) * Math.PI;
  const points = Array.from({ length: STEPS + 1 }, (_, i) => ({
    x: (-Math.cos(turn(i)) * width) / 2,
    y: Math.sin(turn(i)) * height,
  }));
  return shape('hill', { x, y }, { form: 'polygon', points, fill });
};

export const park = (ground: Ground = {}, ...things: Things) => {
  const { horizon = HORIZON } = ground;
  // The feet are 12 below the horizon, on the grass in front of the hills. The picture's name is
  // also the node's, so both deciduous trees bear the same one.
  const grown = (name: string, x: number, size: number) => picture(name, name, standing(x, size, horizon - 12));
  return backdrop(
    { floor: leaf, ...ground },
    picture('sun', 'sun', square(270, 315, 140)),
    cloud('cloud', square(-235, 300, 180)),
    cloud('cloud 2', square(-690, 220, 190)),
    cloud('cloud 3', square(720, 270, 170)),
    ...[-1000, -60, 900].map(x => hill(x, horizon + 3, 820, 130, '#B9E48B')),
    ...[-520, 330].map(x => hill(x, horizon + 3, 560, 90, '#A6DA70')),
    grown('deciduous-tree', -310, 250),
    grown('deciduous-tree', 560, 300),
    grown('evergreen-tree', -620, 320),
    ...things,
  );
};

export const street = (ground: Ground = {}, ...things: Things) => {
  const { width = STAGE.width, horizon = HORIZON } = ground;
  const built = (name: string, x: number, size = 300) => picture(name, name, standing(x, size, horizon));
  return backdrop(
    { floor: '#C9C3BB', ...ground },
    cloud('cloud', square(20, 315, 150)),
    built('house', -225),
    built('convenience-store', 225),
    built('house-with-garden', -580, 340),
    built('post-office', 600, 340),
    shape('pavement', { y: horizon - 3, width, height: 50, anchorY: 1 }, { fill: '#E5DED2' }),
    ...things,
  );
};

/**
 * The sea rises from the horizon to 170 above it, and the boat stands at 150, so its foot is in
 * the water. Palm and umbrella stand 20 below the horizon, on the sand.
 */
export const beach = (ground: Ground = {}, ...things: Things) => {
  const { width = STAGE.width, horizon = HORIZON } = ground;
  return backdrop(
    { floor: '#FBE3A4', ...ground },
    picture('sun', 'sun', square(265, 310, 140)),
    cloud('cloud', square(-220, 300, 180)),
    shape('sea', { width, height: 170, y: horizon, anchorY: 0 }, { fill: water }),
    shape('foam', { width, height: 22, y: horizon + 3, anchorY: 0 }, { fill: '#D8F2FB' }),
    picture('boat', 'sailboat', standing(60, 110, horizon + 150)),
    picture('palm', 'palm-tree', standing(-300, 300, horizon - 20)),
    picture('umbrella', 'umbrella-on-ground', standing(600, 300, horizon - 20)),
    ...things,
  );
};

/**
 * With the horizon at the stage's bottom the floor's height is 0, and the wall's colour fills the
 * stage as sky. A caller's own horizon brings back a white floor.
 */
export const openSky = (ground: Ground = {}, ...things: Things) =>
  backdrop(
    { floor: white, horizon: STAGE.bottom, ...ground },
    cloud('cloud 1', square(-240, 290, 190)),
    cloud('cloud 2', square(250, 80, 150)),
    cloud('cloud 3', square(-260, -200, 130)),
    cloud('cloud 4', square(620, 260, 190)),
    cloud('cloud 5', square(-640, 60, 170)),
    ...things,
  );
