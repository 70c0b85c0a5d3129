import { node, picture } from '#engine';
import { castle, coral, paint, painting, standingAt, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { CannonRescue, cannonLevel } from './kit/cannons';
import { ramparts } from './kit/lands';

const { at, block, disc, edged, outlined } = paint;

export class vantu_kel_level_354 extends CannonRescue {}

/** On the wall behind the calf, as at a fair. */
const target = [edged(disc(0, 0, 104, white)), disc(0, 0, 80, coral), disc(0, 0, 52, white), disc(0, 0, 24, coral)];

/** Two cannons, one above the other: the upper shot comes down along the wall behind the calf. */
export default cannonLevel(
  vantu_kel_level_354,
  {
    backdrop: castle({ variant: 0, bare: true, horizon: -270 }),
    land: ramparts,
    surface: '-360,-380 140,-380 170,-310 330,-310 330,220 360,220',
    ledges: ['-600,-70 -165,-70 -165,-105 -230,-130 -600,-130'],
    calf: [255, -310],
    pit: '130,220 340,220 340,-390 130,-390',
    skyline: [at(235, 20, target)],
    // where no line can hide it
    rewards: [
      node(
        'first prize',
        { x: 235, y: -38 },
        painting('shelf', {}, outlined(block(0, -16, 150, 16, wood, 6))),
        picture('teddy', 'teddy-bear', standingAt(0, -4, 136)),
      ),
    ],
    passed: '有两发呢！',
    noDraw: { areas: ['130,-390 340,220'], signs: '180,170' },
  },
  { at: [-185, -380], velocity: [800, 200], gunner: { animal: 'pig', wears: 'armour' } },
  { at: [-185, -70], velocity: [800, 200], gunner: { animal: 'fox', wears: 'knight' } },
);

export const solve = [stroke([30, -350], [30, 170]), wait(5)];
export const wrong = [stroke([30, -360], [30, -140]), wait(5)];
