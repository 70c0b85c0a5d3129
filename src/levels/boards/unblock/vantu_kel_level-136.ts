import { picture } from '#engine';
import { beach, coral, leaf, pink, shadowed, square, standingAt, water } from '#scenery';
import { mouseBoard, slides } from './board';

/** The cats have put their towels all over the beach, and the ice cream is melting. */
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
  backdrop: beach({ variant: 2, bare: true, horizon: -120 }),
  wall: '#6CC6EA',
  floor: ['#FCE9B8', '#F8DFA3'],
  cats: {
    cushions: [coral, water, leaf, pink],
    resting: 'standard',
    last: 'yawn',
    wear: () => picture('shades', 'sunglasses', square(0, -2, 66)),
  },
  waiting: { animal: 'mouse', fur: '#E3C09A', wears: 'swimRing', hat: 'straw', holds: 'soft-ice-cream' },
  props: shadowed(picture('parasol', 'umbrella-on-ground', standingAt(-270, -490, 190))),
});

export const solve = slides('f↑1 b→1 d↓3 M→3 d↑3 b←1 f↓3 M→2');
