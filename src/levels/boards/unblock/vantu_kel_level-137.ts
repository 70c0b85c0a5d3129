import { picture } from '#engine';
import { outerSpace, paint, painting, shadowed, standingAt, white } from '#scenery';
import { mouseBoard, slides } from './board';

const { arc, curve, disc } = paint;
const helmet = [
  disc(0, 0, 98, '#BFE6F720'),
  curve(white, 4, arc(0, 0, 49, 49, 0, 360)),
  curve(white, 5, arc(0, 0, 39, 39, 20, 60)),
];

/** The cats' space station. Outside lies the moon, and it is made of cheese. */
export default mouseBoard({
  // biome-ignore format: a board
  rows: [
    'f..e..',
    'f.be.h',
    'MMbc.h',
    'a..c.h',
    'adgg..',
    '.d....',
  ],
  backdrop: outerSpace({ variant: 2, horizon: -340, floor: '#FFD966' }),
  wall: '#C9D2DC',
  floor: ['#4A4585', '#544E93'],
  cats: {
    cushions: ['#7FD6C2', '#B79BE0', '#FF9DB5', '#8FBFE0'],
    resting: 'sly',
    last: 'dizzy',
    wear: () => painting('helmet', {}, helmet),
  },
  waiting: { animal: 'mouse', fur: '#FFF3E0', wears: 'spacesuit', holds: 'fork-and-knife' },
  props: shadowed(picture('rocket', 'rocket', standingAt(-270, -490, 180))),
});

export const solve = slides('b↑1 g→2 c↓1 M→2 d↑4 M←1 c↑1 g←3 c↓1 h↓2 M→4');
