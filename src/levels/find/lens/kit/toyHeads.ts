import { type Animal, animals, dot, inked, mirrored, oval, repeated, stroke } from '#puppet';
import { coral, cream, ink, sun } from '#scenery';

// Heads of toys that aren't among the puppets' animals, drawn on the same grid.

const LINE = 0.8;
const STEEL = '#B9C3D6';

export const robotHead: Animal = {
  name: 'robot',
  fur: STEEL,
  eyes: 17,
  mouth: 22.5,
  crown: 8,
  draw: fur =>
    stroke('M0 8V3', ink, LINE) +
    dot(0, 2.4, 1.9, sun, LINE) +
    mirrored(inked('M13 15H16V23H13Z', coral, LINE)) +
    inked('M-9 7.5H9Q14 7.5 14 12.5V25Q14 30 9 30H-9Q-14 30-14 25V12.5Q-14 7.5-9 7.5Z', fur, LINE) +
    inked(
      'M-8 10.5H8Q11.5 10.5 11.5 14V24Q11.5 27.6 8 27.6H-8Q-11.5 27.6-11.5 24V14Q-11.5 10.5-8 10.5Z',
      '#DDF6FF',
      0.5,
    ),
};

/** Its hands are a moustache. */
export const clockDial: Animal = {
  name: 'clock dial',
  fur: cream,
  eyes: 14,
  mouth: 22.4,
  crown: 4,
  draw: fur =>
    dot(0, 16.5, 13.5, fur, LINE) +
    repeated(12, hour => `<g transform="rotate(${hour * 30} 0 16.5)">${stroke('M0 4.4V5.6', '#B9794B', 0.7)}</g>`) +
    mirrored(inked('M0 18.6Q4 17.6 8.6 21.6Q3.5 22 0 19.8Z', ink, 0.4)) +
    dot(0, 18.6, 1.3, coral, 0.5),
};

/** Without a trunk: the level hangs a long one on it. */
export const plushElephantHead: Animal = {
  ...animals.elephant,
  name: 'plush elephant',
  fur: '#B9A6DC',
  eyes: 15,
  mouth: 24.6,
  draw: fur =>
    mirrored(oval(10.6, 15, 5.8, 9.5, '#A790CF', LINE) + oval(11.6, 15, 3.4, 6.5, '#FFC2CF')) +
    oval(0, 18, 10.6, 12, fur, LINE),
};
