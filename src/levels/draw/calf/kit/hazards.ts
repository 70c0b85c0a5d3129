/*
 * Builds the node specs of the things that threaten the calf, together with the planks and
 * balloons around them. The dangerous ones join a Body, a tagged collider and a Hazard part to a
 * painted look; the tame ones reuse the same look without physics, so they can serve as rewards.
 * Levels pass in a place and put the result in the lists of their scene.
 */
import {
  always,
  type Color,
  keys,
  type NodeSpec,
  node,
  once,
  type Place,
  type Point,
  part,
  pulse,
  Skeletal,
  skeletal,
  sound,
  spin,
} from '#engine';
import { GROUND } from '#lines';
import { Body, BoxCollider, CircleCollider, Hinge } from '#physics';
import { cream, ink, paint, painting, sun, swaying, white, wood } from '#scenery';
import { PARTY, STRAND, solid, WOOL, waterBall } from './art';
import { Hazard } from './Hazard';
import { Tag } from './tags';

const { arc, at, block, bothSides, curve, disc, line, oval, polygon, star, times } = paint;

/**
 * Levels also use these sizes to rest a hazard's centre on a slope, so a change here moves its
 * start as well as its look.
 */
export const BOMB_RADIUS = 40;
export const WOOL_RADIUS = 56;
/**
 * The full side, not half of it: a level that rests the cube on the ground passes ICE_SIZE / 2,
 * which is 52.
 */
export const ICE_SIZE = 104;

/**
 * Gives the box around a circle, so radius 40 becomes 80 by 80. Callers spread it before `place`,
 * which lets a place override the size.
 */
const round = (radius: number): Place => ({ width: 2 * radius, height: 2 * radius });

/**
 * The brows rise outwards from (4, 9) to (24, 17), which makes the look angry. Bomb and wool share
 * it, the wool at 1.2 times the size.
 */
const scowl = bothSides([disc(13, 2, 19, white), disc(11, 0, 9, ink), line(ink, 5, 4, 9, 24, 17)]);

/**
 * The animations find their nodes by name, so a renamed node must be renamed there too. 'bang'
 * starts inactive, and 'baozha' swaps it in for 'whole', then lets it grow from 0.4 to 1.1 while
 * it fades to 0.
 */
const bombData = new Skeletal(
  [
    node(
      'whole',
      {},
      painting('shell', {}, [
        curve(ink, 5, arc(14, 46, 14, 14, 180, 80)),
        solid(block(0, 32, 22, 15, sun, 4), disc(0, 0, 2 * BOMB_RADIUS - 4, '#6F62B5')),
        PARTY.map((color, i) => at(0, 0, disc(0, -27, 8, color), 1, (i - 2) * 32)),
        scowl,
      ]),
      painting('spark', { x: 19, y: 60 }, [star(0, 0, 32, '#FF7F6B', 6), star(0, 0, 20, sun, 6)]),
    ),
    painting('bang', { active: false }, [solid(star(0, 0, 190, sun, 9)), star(0, 0, 110, cream, 9)]),
  ],
  {
    zhadan: always(0.9, spin('spark', 0.5), pulse('spark', 1.4, 3), pulse('whole', 1.04)),
    baozha: once(
      0.35,
      keys('whole', { active: [false] }),
      keys('bang', { active: [true], scaleX: [0.4, 1, 1.1], scaleY: [0.4, 1, 1.1], opacity: [255, 255, 0] }),
    ),
  },
);

/**
 * The tag tells a bomb from a boulder when a level explains a loss.
 */
export const bomb = (place: Place) =>
  skeletal(
    'bomb',
    bombData,
    { ...round(BOMB_RADIUS), ...place },
    { animation: 'zhadan' },
    part(Body),
    part(CircleCollider, { tag: Tag.bomb, bounce: 0.15 }),
    part(Hazard, { mess: 'confetti', knockSound: sound('bonk') }),
  );

/** A bomb that does no harm, for a reward. */
export const tameBomb = (place: Place) => skeletal('tame bomb', bombData, place, { animation: 'zhadan' });

/** Strands that run from rim to rim, between two heights of the ball. */
const winding = (...heights: number[]) =>
  heights.map(y => {
    // Half the ball's width at height y, within a radius of 51: at y = 30 it is √(2601 − 900),
    // about 41. A height beyond ±51 would give NaN.
    const half = Math.sqrt((WOOL_RADIUS - 5) ** 2 - y ** 2);
    return curve(STRAND, 4, arc(0, y, half, 7, 180, 360));
  });

/**
 * The order of painting matters: the rim covers radius 51 to 57 and so closes off the strands,
 * which end at 51, and the face comes last, on top of the yarn.
 */
export const woolBoulder = (place: Place) =>
  node(
    'wool',
    { ...round(WOOL_RADIUS), ...place },
    part(Body),
    part(CircleCollider, { tag: Tag.boulder }),
    part(Hazard, { mess: 'wool' }),
    painting('yarn', {}, [
      disc(0, 0, 2 * WOOL_RADIUS - 4, WOOL),
      at(0, 0, winding(-36, -22, 30, 43), 1, 25),
      at(0, 0, winding(-34, 40), 1, -60),
      curve(ink, 6, arc(0, 0, WOOL_RADIUS - 2, WOOL_RADIUS - 2, 0, 360)),
      at(0, 0, scowl, 1.2),
    ]),
  );

/**
 * Shared by the harmful and the tame cube. The block spans -50 to 50, 2 px less on each side than
 * the node of the harmful one.
 */
const cube = [
  solid(block(0, 2 - ICE_SIZE / 2, ICE_SIZE - 4, ICE_SIZE - 4, '#7FD6F2', 12)),
  line(white, 7, -36, 14, -36, 36, -12, 36),
  bothSides([disc(17, 4, 26, white), disc(16, 3, 9, ink)]),
  oval(0, -25, 20, 24, ink),
];

/** An ice cube that does no harm, for a reward. */
export const tameIce = (place: Place) => painting('tame ice', place, cube);

export const iceCube = (place: Place) =>
  node(
    'ice',
    { width: ICE_SIZE, height: ICE_SIZE, ...place },
    part(Body),
    part(BoxCollider, { tag: Tag.boulder }),
    part(Hazard, { knockSound: sound('clink') }),
    painting('cube', {}, cube),
  );

/** A cannon's shot or a monster's drop. */
export const waterHazard = (
  name: string,
  place: Place,
  radius: number,
  tag: number,
  look = painting('water', {}, waterBall(radius)),
) =>
  node(
    name,
    { ...round(radius), ...place },
    part(Body),
    part(CircleCollider, { tag, bounce: 0.1 }),
    part(Hazard, { knockSound: sound('water-plop') }),
    look,
  );

/** Holds a hazard up by its top until the first line, and then flies off. */
export const balloon = (foot: Point, color: Color) =>
  node(
    'balloon',
    foot,
    node(
      'sway',
      {},
      swaying(5, 2.2 + Math.abs(foot.x) / 300),
      painting('skin', {}, [
        line(ink, 3, 0, 0, 0, 46),
        solid(polygon(color, -7, 40, 7, 40, 0, 52), oval(0, 86, 64, 76, color)),
        curve(white, 5, arc(0, 88, 19, 25, 110, 160)),
      ]),
    ),
  );

/**
 * Both the node's height and the painted board use it. The board starts at -11, so its middle lies
 * on the x axis, where the hinge is too.
 */
const PLANK_WIDTH = 22;

interface PlankRules {
  /** How far from the plank's middle its hinge is. */
  hinge: number;
  /**
   * Counts as 0.5 when left out.
   */
  density?: number;
  /** Its hinge is sunk into the ground, so it must pass through the ground. */
  sunk?: boolean;
}

/** A hinged plank that lies along its x axis. The calf may touch it. */
export const plank = (place: Place, length: number, { hinge, density = 0.5, sunk }: PlankRules): NodeSpec =>
  node(
    'plank',
    { width: length, height: PLANK_WIDTH, ...place },
    part(Body),
    part(BoxCollider, { tag: Tag.harmless, density, ignores: sunk ? [GROUND] : [] }),
    part(Hinge, { at: { x: hinge, y: 0 } }),
    painting('board', {}, [
      solid(block(0, -PLANK_WIDTH / 2, length, PLANK_WIDTH, wood, 6)),
      times(Math.floor(length / 60), i =>
        at(-length / 2 + 26 + i * 60, i % 2 ? 2 : -2, line('#C99A62', 3, 0, 0, 28, 0)),
      ),
      solid(disc(hinge, 0, 26, sun)),
      disc(hinge, 0, 8, ink),
    ]),
  );
