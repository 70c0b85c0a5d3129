/*
 * Builds a jointed snowman and the table of animations that a duel picks from by name. parts()
 * gives the body and the loose ball, and snowman() fills the table for each state of dress, using
 * THINGS to know what is already gone and what falls next. stanceName() makes the keys, so whoever
 * plays an animation should build its name the same way.
 */
import {
  always,
  breathe,
  type Color,
  hide,
  keys,
  linear,
  node,
  once,
  picture,
  Skeletal,
  type SkeletalAnimation,
  show,
  wobble,
} from '#engine';
import { ink, paint, painting, square, sun, white } from '#scenery';

export type Stance = 'stand' | 'fight' | 'injured' | 'block';

/** Between the two duellists. */
export const DUEL_DISTANCE = 400;
/**
 * Shared by the three one-shot stances, so a throw and the answer to it last equally long.
 */
const SECONDS = 0.6;
/** In the order in which they are knocked off. */
const THINGS = ['hat', 'scarf', 'buttons'];

/** `clothing` is 1 with all things on, and grows with each one that is lost. */
export const stanceName = (fighter: number, stance: Stance, clothing: number) =>
  `${fighter ? 'b' : 'a'}_${stance}_0${clothing}`;

const { arc, block, curve, disc, line, outlined, oval, polygon } = paint;
const twig = [
  line('#8A5A36', 12, 0, 0, 74, 44),
  line('#8A5A36', 9, 52, 30, 56, 66),
  line('#8A5A36', 9, 52, 30, 88, 22),
];
/**
 * Used by both the glare and the daze, so the eyes stay put when the face changes.
 */
const eyes = [-18, 34];

/**
 * The clothes, arms and faces are children of the body and tilt with it. The ball is outside, so
 * its flight is not bent by the thrower's swing. The names are what the animations refer to.
 */
const parts = (color: Color) => [
  node(
    'body',
    {},
    painting('arm', { x: 66, y: 240 }, twig),
    painting('other arm', { x: -66, y: 240, scaleX: -1 }, twig),
    painting(
      'snow',
      {},
      outlined(oval(0, 100, 240, 200, white), oval(0, 230, 180, 160, white), disc(0, 360, 156, white)),
    ),
    painting('buttons', { y: 200 }, outlined([50, 0, -70].map(y => disc(18, y, 28, color)))),
    painting('scarf', { y: 290 }, outlined(block(-44, -90, 40, 100, color, 10), block(0, -16, 156, 36, color, 18))),
    painting('glare', { y: 378 }, [
      eyes.map(x => disc(x, 0, 18, ink)),
      line(ink, 6, -34, 26, -6, 16),
      line(ink, 6, 22, 16, 48, 26),
      curve(ink, 6, arc(6, -34, 28, 18, 200, 320)),
    ]),
    painting('daze', { y: 378, active: false }, [
      eyes.map(x => curve(ink, 5, arc(x, 4, 13, 13, 0, 310))),
      oval(4, -48, 22, 26, ink),
    ]),
    painting('nose', { x: 10, y: 358 }, outlined(polygon('#FF9A3D', 0, 13, 84, -4, 0, -13))),
    painting(
      'hat',
      { y: 420, angle: 6 },
      outlined(block(0, 8, 100, 90, '#5B5470', 10), block(0, 12, 100, 24, color), block(0, 0, 160, 18, '#5B5470', 9)),
    ),
    picture('stars', 'dizzy', { ...square(0, 470, 100), active: false }),
    painting(
      'lid',
      { x: 120, y: 300, active: false },
      outlined(oval(0, 0, 70, 190, '#AEBBCB'), oval(12, 0, 24, 50, sun)),
    ),
  ),
  painting('ball', { x: 130, y: 300, active: false }, outlined(disc(0, 0, 64, white))),
];

/** A snowman who faces right, with every stance for every state of dress. */
export function snowman(fighter: number, color: Color) {
  // With everything lost, at clothing 4, there is only a dazed `stand`; no other stance exists for
  // that state.
  const animations: Record<string, SkeletalAnimation> = {
    [stanceName(fighter, 'stand', THINGS.length + 1)]: always(
      1.6,
      hide(...THINGS, 'glare'),
      show('daze', 'stars'),
      wobble('body', 5),
      wobble('stars', 20, 2),
    ),
  };
  // Index 1, for example, is clothing 2: the hat is hidden and the scarf is the thing that
  // `injured` throws off. The caller then moves on to clothing 3, where the scarf is hidden from
  // the start.
  for (const [i, next] of THINGS.entries()) {
    const lost = hide(...THINGS.slice(0, i));
    // `stand` loops and the others play once. With a distance of 400 the thrown ball's x keys are
    // 0, 190 and 160, so it bounces back a little while it drops and fades.
    const stances: Record<Stance, SkeletalAnimation> = {
      stand: always(1.4, lost, show('ball'), breathe('body', 0.015), keys('ball', { y: [20, 80, 20] })),
      fight: once(
        SECONDS,
        lost,
        show('ball'),
        keys('body', { angle: [6, -10, -4, 0] }),
        keys('arm', { angle: [70, -40, -20, 0] }),
        keys(
          'ball',
          { x: [0, DUEL_DISTANCE - 210, DUEL_DISTANCE - 240], y: [60, 20, -200], opacity: [255, 255, 0] },
          linear,
        ),
      ),
      block: once(SECONDS, lost, show('lid'), keys('body', { angle: [0, 3, 7, 0] })),
      injured: once(
        SECONDS,
        lost,
        hide('glare'),
        show('daze'),
        keys('body', { angle: [0, 14, -4, 0] }),
        keys(next, { x: [0, -90, -170], y: [0, 130, 60], angle: [0, 90, 200], opacity: [255, 255, 0] }, linear),
      ),
    };
    for (const [stance, animation] of Object.entries(stances))
      animations[stanceName(fighter, stance as Stance, i + 1)] = animation;
  }
  return new Skeletal(parts(color), animations);
}
