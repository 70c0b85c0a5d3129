import type { Friend } from '#puppet';
import { ink, paint, painting, snow, white } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

const { block, curve, line } = paint;

export class vantu_kel_level_350 extends CannonRescue {
  protected override soak(penguin: Friend) {
    penguin.feel('cold').act('tremble');
  }
}

const cube = block(0, 0, 140, 232, '#7FD6F266', 14);
const ice = [
  cube,
  curve(ink, 6, [...cube.points, cube.points[0]!]),
  line(white, 8, -56, 170, -56, 216, -24, 216),
  line(white, 8, 56, 20, 56, 62),
];

/** A penguin fires a water ball straight at the calf. The ball comes back and freezes. */
export default cannonLevel(
  vantu_kel_level_350,
  {
    backdrop: snow({ variant: 2, horizon: -220 }),
    land: glacier,
    surface: '-360,-270 -140,-270 -100,-390 80,-390 120,-330 360,-330',
    calf: [-245, -270],
    rewards: [painting('ice', { x: 302, y: -334 }, ice)],
  },
  { at: [180, -330], velocity: [-800, 200], gunner: { animal: 'penguin', wears: 'winterCoat', hat: 'beanie' } },
);

export const solve = [stroke([-30, -350], [-30, -80]), wait(5)];
export const wrong = [stroke([-330, -50], [-130, -50]), wait(5)];
