/*
 * Builds a crocodile from separate pictures and hides a sore tooth in its head for the lens to
 * find.
 */
import { picture } from '#engine';
import { drag } from '#solving';
import { findSore } from './soreSpot';

/**
 * The order matters where parts overlap, such as belly over body. Feet stand at x -96 and 96, and
 * the right arm is the left one's picture mirrored.
 */
export default findSore({
  toy: [
    picture('body', 'crocodile-body', { y: -60, width: 330, height: 460 }),
    picture('belly', 'crocodile-belly', { y: -90, width: 200, height: 380 }),
    ...[-1, 1].map(side => picture('foot', 'crocodile-foot', { x: side * 96, y: -230 })),
    picture('head', 'crocodile-head', { y: 241 }),
    picture('cloth', 'head-cloth', { x: -96, y: 244, scaleX: -1 }),
    picture('left arm', 'crocodile-arm', { x: -150, y: -40, angle: 20 }),
    picture('right arm', 'crocodile-arm', { x: 150, y: 110, scaleX: -1, angle: 60 }),
  ],
  inside: [
    ['fish', 0, -60, 130],
    ['cloud', -40, -160, 120],
    ['cloud', 50, 30, 120],
  ],
  sore: picture('sore', 'sore-tooth', { x: 60, y: 200 }),
});

export const solve = [drag('lens', { to: 'sore' })];
