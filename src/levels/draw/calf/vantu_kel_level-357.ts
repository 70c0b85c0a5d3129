import { node } from '#engine';
import { friend } from '#puppet';
import { desert, paint, painting, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

export class vantu_kel_level_357 extends MonsterRescue {}

const { block, disc } = paint;

const bather = friend('bather', { animal: 'duck', feels: 'laugh', does: 'cheer', shadow: false }, { y: -2, size: 140 });
const foam = [block(0, 0, 104, 30, water, 4), [-46, -16, 16, 46].map(x => disc(x, 30, 30, white))];

/**
 * The calf has a roof and a door, but the door has no bolt: the water races down the dune, below any roof, and pushes it
 * open. A wall in the cave leaks at its foot; only what touches the door from behind keeps it shut.
 */
export default monsterLevel(
  vantu_kel_level_357,
  {
    backdrop: desert({ variant: 2, time: 'dusk', horizon: -200 }),
    land: { ...canyon, soil: '#EDC77E', cover: '#FFF0BE' },
    surface:
      '-360,60 -335,60 -335,-290 -305,-400 -168,-400 -55,-365 -5,-335 65,-260 130,-130 180,0 215,130 240,170 290,180 360,182',
    ledges: [
      '-345,-100 -320,-100 -300,-135 -205,-135 -185,-100 -55,-100 -48,-140 -52,-258 -88,-258 -98,-214 -345,-220',
    ],
    pit: '-335,-212 -62,-206 -62,-367 -168,-400 -305,-400 -335,-290',
    groundFriction: 0,
    calf: [-228, -400],
    freePlanks: [plank({ x: -70, y: -297, angle: 90 }, 89, { hinge: 33, density: 0.1, sunk: true })],
    noDraw: {
      areas: ['-600,-327 -48,-327 -48,-205 15,-205 80,-110 120,0 150,110 165,225 600,225 600,-420 -600,-420'],
      signs: '115,-110',
    },
    passed: '水连门都没敲！',
    missed: '水连门都没敲！',
    tick: [50, 20],
    rewards: [node('bath', { x: -252, y: -133 }, bather, painting('foam', {}, foam))],
  },
  { from: 290, distance: -544, seconds: 5, drops: 16 },
);

export const solve = [stroke([-145, -309], [-22, -309]), wait(5)];
export const wrong = [stroke([140, 130], [-320, 10]), wait(5)];
