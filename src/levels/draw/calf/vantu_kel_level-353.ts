import { needs, type Point, point } from '#engine';
import { Friend, friend } from '#puppet';
import { castle, cream, ink, leaf, paint, painting, saying, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { STRAND, trinket, WOOL } from './kit/art';
import { CalfRescue } from './kit/CalfRescue';
import type { Hazard } from './kit/Hazard';
import { balloon, woolBoulder } from './kit/hazards';
import { ramparts } from './kit/lands';
import { rescueLevelWith } from './kit/rescueLevel';

const { arc, at, block, curve, disc, dome, line, times } = paint;

export class vantu_kel_level_353 extends CalfRescue {
  cat = needs(Friend);

  /** The cat gets its wool, and knits for everybody. */
  protected override retire(hazard: Hazard) {
    hazard.leapTo(this.cat.part('eyes')!.toWorld({ x: 0, y: -200 }), () => this.dress('knitted'));
  }

  protected override onDecided(isWon: boolean) {
    this.node.child('wish')!.active = !isWon;
    isWon ? this.cat.feel('love').act('cheer') : this.cat.feel('sad');
  }
}

const cornersOf = (points: Point[]) => points.map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`).join(' ');
/** Many corners, so that the wool loses no speed in the bend. It ends as a ski jump. */
const bend = cornersOf(times(19, i => point.add({ x: 232, y: -60 }, point.turned({ x: 0, y: -120 }, 6 * i - 18))));

/** Wound round a tower below its roof, with an end that hangs down. */
const towerScarf = (x: number, y: number) =>
  at(x, y, [
    [0, 9, 18].map(dx => [line(ink, 9, 9 + dx, -62, 9 + dx, -76), line(WOOL, 4, 9 + dx, -62, 9 + dx, -75)]),
    trinket(block(18, -64, 32, 64, WOOL)),
    [-22, -38, -54].map(stripe => line(cream, 7, 5, stripe, 31, stripe)),
    trinket(dome(0, 10, 78, -26, WOOL), block(0, 0, 78, 16, WOOL, 7)),
    [-24, -4, 16].map(dx => line(cream, 7, dx, -8, dx + 4, 12)),
  ]);

const needle = (side: 1 | -1) => [
  line(ink, 9, -34 * side, -30, 32 * side, 32),
  line(sun, 4, -34 * side, -30, 32 * side, 32),
  trinket(disc(32 * side, 32, 15, leaf)),
];
const knitting = [
  needle(1),
  needle(-1),
  trinket(disc(0, -6, 54, WOOL)),
  [-18, -6, 6].map(y => curve(STRAND, 4, arc(0, y, 19, 6, 180, 360))),
];

const cat = friend(
  'cat',
  { animal: 'cat', wears: 'cardigan', feels: 'happy', color: leaf },
  { x: -294, y: -150, size: 186 },
);

/**
 * The wool jumps off the bend, too low for the far bank: it strikes the wall and drops on the calf, and so it does from a
 * flat lid. A ramp gives it the lift that it needs to reach the cat.
 */
export default rescueLevelWith(
  { script: vantu_kel_level_353, own: { cat }, behind: [cat] },
  {
    backdrop: castle({ variant: 4, horizon: -20 }),
    land: { ...ramparts, soil: '#D98C78' },
    surface: `-600,90 -385,90 -385,-152 -300,-150 -275,-138 -275,-290 -135,-400 35,-400 195,-280 ${bend} 352,290 600,290`,
    pit: '-275,-138 195,-174 195,-280 35,-400 -135,-400 -275,-290',
    groundFriction: 0,
    calf: [-45, -400],
    hazards: [woolBoulder({ x: 294, y: 310 })],
    balloons: [balloon({ x: 294, y: 364 }, sun)],
    bystanders: [
      saying(
        'wish',
        { x: -250, y: 122, width: 116, height: 106 },
        { tail: -20, lean: -20 },
        painting('knitting', {}, knitting),
      ),
    ],
    rewards: [painting('tower scarves', {}, [towerScarf(-320, 138), towerScarf(-171, 204), towerScarf(-23, 138)])],
    protest: '别拦我！我跟猫约好了！',
    passed: '差一点！它没飞到猫那儿！',
    tick: [110, 50],
    cross: [90, 190],
    noDraw: {
      areas: [
        '-600,40 190,40 215,400 600,400 600,-500 -44,-500 -44,-235 71,-235 71,-150 -137,-135 -137,-235 -45,-235 -45,-500 -600,-500',
      ],
      signs: '130,-240',
      free: [-30, -168],
    },
  },
);

export const solve = [stroke([64, -190], [-132, -142]), wait(5)];
export const wrong = [stroke([36, -175], [-130, -175]), wait(5)];
