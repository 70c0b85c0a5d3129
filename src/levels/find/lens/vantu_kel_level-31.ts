import { picture } from '#engine';
import { beckoning, classroom, square, swaying } from '#scenery';
import { drag } from '#solving';
import { findSore } from './kit/soreSpot';
import { clockDial } from './kit/toyHeads';

/** The school clock has stopped, to the delight of a late pupil. */
export default findSore({
  place: classroom({ variant: 2, tone: 'butter' }),
  side: 1,
  body: [picture('body', 'toy-clock')],
  head: { animal: clockDial, calm: 'sleep', y: 104, scale: 0.9 },
  ill: [
    picture('pendulum', 'clock-pendulum', { y: 26, anchorY: 1, angle: 10 }),
    picture('cobweb', 'spider-web-plain', square(-44, -8, 80)),
  ],
  cured: [
    picture('pendulum', 'clock-pendulum', { y: 26, anchorY: 1 }, swaying(10, 1)),
    picture('cuckoo', 'bird', square(0, 372, 100), beckoning(0.2, 0.5)),
    picture('gear', 'gear', square(-50, -225, 90), swaying(40, 1)),
  ],
  stuffing: [
    ['gear', 40, -10, 110],
    ['gear', -50, -70, 90],
    ['gear', 50, -130, 100],
    ['bird', -60, 30, 80],
  ],
  sore: ['clock-jam', -50, -225, 104],
  bystander: { animal: 'tiger', wears: 'tshirt', back: 'rucksack', feels: 'whistle' },
  ending: { feels: 'afraid', does: 'run' },
});

export const solve = [drag('lens', { to: 'sore' })];
