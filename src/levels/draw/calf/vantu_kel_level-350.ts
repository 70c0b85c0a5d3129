import type { Friend } from '#puppet';
import { ink, paint, painting, snow, white } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { glacier } from './kit/lands';

const { block, curve, line } = paint;

export class vantu_kel_level_350 extends CannonRescue {
  /** A wall behind the calf that didn't hold the shot had the right idea. */
  protected override explainLoss() {
    this.passed = this.missed = this.leaks[1] ?? this.passed;
  }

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

const wave =
  '-360,40 -290,45 -220,30 -165,-30 -220,-20 -258,-29 -292,-48 -319,-76 -337,-111 -345,-149 -341,-188 -327,-224 -303,-255 -271,-277 -234,-290 -190,-292';

/**
 * A penguin fires a water ball high over the calf. A frozen wave turns it round, so that it strikes from behind: there
 * a wall must stand. The ball comes back once more and freezes.
 */
export default cannonLevel(
  vantu_kel_level_350,
  {
    backdrop: snow({ variant: 1, time: 'night', horizon: 20 }),
    land: glacier,
    surface: `${wave} -190,-372 -70,-412 55,-412 140,-210 360,-210`,
    groundFriction: 0,
    calf: [-10, -412],
    cross: [-10, 150],
    rewards: [painting('ice', { x: 284, y: -214 }, ice)],
    protest: '别堵炮口！我瞄了一整天！',
    passed: '它拐了个弯，从另一边来了！',
    missed: '它拐了个弯，从另一边来了！',
    noDraw: {
      areas: ['-900,900 900,900 900,-500 148,-500 148,-170 -128,-170 -128,-500 -900,-500'],
      signs: '30,-70',
      free: [60, -195],
    },
  },
  { at: [180, -210], velocity: [-800, 200], gunner: { animal: 'penguin', wears: 'winterCoat', hat: 'beanie' } },
);

export const solve = [stroke([-95, -405], [-95, -195]), wait(5)];
export const wrong = [stroke([85, -390], [85, -190]), wait(5)];
