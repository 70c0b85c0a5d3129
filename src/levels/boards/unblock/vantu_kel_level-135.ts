import { picture } from '#engine';
import { classroom, ink, leaf, paint, painting, shadowed, standingAt, sun, water } from '#scenery';
import { mouseBoard, slides } from './board';

const spectacles = paint.bothSides(paint.curve(ink, 4, paint.arc(16, -4, 15, 15, 0, 360)));

/** A class of cats studies how mice are caught. Their example leaves the lesson. */
export default mouseBoard({
  // biome-ignore format: a board
  rows: [
    '..caaa',
    '..cb.e',
    'MMcb.e',
    '...dh.',
    '.ggdh.',
    'ff..h.',
  ],
  backdrop: classroom({ variant: 1, bare: true, horizon: -330, tone: 'butter' }),
  wall: '#C98F5A',
  floor: ['#6BA58E', '#619A84'],
  cats: {
    cushions: [sun, water, leaf],
    resting: 'think',
    last: 'surprise',
    wear: () => painting('spectacles', {}, spectacles),
  },
  waiting: { animal: 'owl', wears: 'cardigan', hat: 'graduate', holds: 'hundred-points', feels: 'think' },
  props: shadowed(picture('books', 'books', standingAt(-270, -490, 140))),
});

export const solve = slides('e↓2 g←1 c↓3 a←3 b↑1 M→5');
