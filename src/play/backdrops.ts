/*
 * Builds the scenery behind a level as a tree of nodes: a plain wall and floor, then a room's or
 * landscape's own pictures, then whatever the caller adds. Each scene function merges the caller's
 * `Ground` over its own colours and horizon and hands the result to `backdrop`, which fills in
 * what is still undefined. Later children lie in front, so the caller's things cover the scene's
 * pictures.
 */
import { type Color, type NodeSpec, node, type Place, picture, shape } from '../engine';
import { STAGE } from './level';
import { ink, leaf, sky, white, wood } from './look';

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

/** A wall and a floor that fill the stage. Its space is that of the level's root, and all of it can be touched. */
export function backdrop({ width = STAGE.width, wall = sky, floor = wood, horizon = -270 }: Ground, ...things: Things) {
  // This anchor puts the origin at the stage's y = 0: a stage from -400 to 600 would give 400 /
  // 1000 = 0.4.
  const area = { width, height: TALL, anchorY: -STAGE.bottom / TALL };
  // The floor hangs from the horizon by its top edge, so this height takes it exactly to the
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

/**
 * The furniture doesn't follow `horizon` or `width`. The sofa's box ends at -120 - 175 = -295,
 * just below the default horizon of -270; another horizon can leave it floating.
 */
export const livingRoom = (ground: Ground = {}, ...things: Things) =>
  backdrop(
    ground,
    picture('window', 'window', { x: -185, y: 190, width: 190, height: 190 }),
    picture('painting', 'framed-picture', { x: 165, y: 250, width: 170, height: 170 }),
    picture('sofa', 'couch-and-lamp', { x: -130, y: -120, width: 350, height: 350 }),
    picture('television', 'television', { x: 200, y: -165, width: 220, height: 220 }),
    ...things,
  );

/**
 * `ground` is spread last so that the caller's values win.
 */
export const bedroom = (ground: Ground = {}, ...things: Things) =>
  backdrop(
    { wall: '#F4D9E8', floor: '#D9A679', ...ground },
    picture('window', 'window', { x: -200, y: 220, width: 190, height: 190 }),
    ...things,
  );

export const kitchen = (ground: Ground = {}, ...things: Things) => {
  // Needed here too, because the shelf keeps 30 px free at either end; the default must match that
  // of `backdrop`.
  const { width = STAGE.width } = ground;
  return backdrop(
    { wall: '#FFE9B8', floor: '#D98E5F', ...ground },
    shape('shelf', { y: 245, width: width - 60, height: 22 }, { fill: wood, line: ink, radius: 11 }),
    ...things,
  );
};

/**
 * `place` comes last and may override the opacity.
 */
const cloud = (name: string, place: Place) => picture(name, 'cloud', { opacity: 235, ...place });

export const park = (ground: Ground = {}, ...things: Things) =>
  backdrop(
    { floor: leaf, horizon: -180, ...ground },
    picture('sun', 'sun', { x: 270, y: 320, width: 130, height: 130 }),
    cloud('cloud', { x: -250, y: 300, width: 170, height: 170 }),
    picture('tree', 'deciduous-tree', { x: -300, y: -60, width: 260, height: 260 }),
    ...things,
  );

export const street = (ground: Ground = {}, ...things: Things) =>
  backdrop(
    { floor: '#C9C3BB', horizon: -220, ...ground },
    picture('house', 'house', { x: -260, y: -65, width: 320, height: 320 }),
    picture('shop', 'convenience-store', { x: 250, y: -65, width: 320, height: 320 }),
    cloud('cloud', { x: 40, y: 320, width: 150, height: 150 }),
    ...things,
  );

export const beach = (ground: Ground = {}, ...things: Things) => {
  const { width = STAGE.width } = ground;
  // The sea stands on y = -200 and reaches up to -50. It doesn't move with a caller's `horizon`,
  // so a lower one bares a strip of wall beneath it.
  return backdrop(
    { floor: '#FBE3A4', horizon: -200, ...ground },
    shape('sea', { width, height: 150, y: -200, anchorY: 0 }, { fill: '#5DBBE3', line: ink }),
    picture('sun', 'sun', { x: 260, y: 310, width: 130, height: 130 }),
    ...things,
  );
};

/**
 * With the horizon at the stage's bottom the floor has height 0, and the wall fills the whole
 * stage.
 */
export const openSky = (ground: Ground = {}, ...things: Things) =>
  backdrop(
    { floor: white, horizon: STAGE.bottom, ...ground },
    cloud('cloud 1', { x: -240, y: 290, width: 190, height: 190 }),
    cloud('cloud 2', { x: 250, y: 80, width: 150, height: 150 }),
    ...things,
  );
