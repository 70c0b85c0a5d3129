/*
 * Supplies the bad ending's props, two streams of tears, rising water and a tray, all inactive
 * until the script shows them.
 */
import { node, particles, picture, shape } from '#engine';
import { square, swaying } from '#scenery';
import { board } from '../sets/places';

export const tears = [-1, 1].map(side =>
  particles(
    `tears ${side}`,
    'water',
    { x: -170 + side * 45, y: -20, active: false },
    { endless: true, amount: 50, direction: 90 - side * 38, spread: 9, speed: 720, size: 36 },
  ),
);
/**
 * The 17 waves reach from x -880 to 880; being 128 wide and 110 apart, they overlap by 18 and
 * leave no gaps.
 */
const wave = (i: number) =>
  shape(`wave ${i}`, { x: (i - 8) * 110, y: 0, width: 128, height: 56 }, { form: 'circle', fill: '#8FD8F5' });
export const flood = node(
  'flood',
  { y: -900, opacity: 225, active: false },
  ...Array.from({ length: 17 }, (_, i) => wave(i)),
  shape('water', { width: 1800, height: 1100, anchorY: 1 }, { fill: '#6CC4EE' }),
  picture('duck', 'duck', { ...square(-300, 40, 110) }, swaying(8, 1.4)),
);
export const tray = board('tray', { x: 560, y: -212, width: 270, height: 34, active: false }, '#AEB8C6');
