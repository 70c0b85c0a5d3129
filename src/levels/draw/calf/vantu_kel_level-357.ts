import { cubicIn, node, picture, tween } from '#engine';
import { Friend, friend } from '#puppet';
import { desert, ink, paint, painting, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

/** Seconds from the win until the duck sees that its pool is full. */
const JUMPS_AFTER = 0.7;

export class vantu_kel_level_357 extends MonsterRescue {
  protected override onDecided(isWon: boolean) {
    super.onDecided(isWon);
    if (!isWon) return;
    const duck = this.node.child('duck')!;
    duck.get(Friend)!.feel('laugh').act('cheer');
    this.after(JUMPS_AFTER, () => tween(duck).to(0.35, { x: 200, y: -368 }, cubicIn));
  }
}

const { at, block, disc, line, merged } = paint;

const COVER = '#FFF0BE';
const arrow = (x: number, y: number, angle: number) => at(x, y, line('#C9985A', 11, -9, 16, 8, 0, -9, -16), 1, angle);
const rim = [106, -282, 117, -403, 286, -403, 291, -282];
const tiles = [line(ink, 28, ...rim), line('#9BD8EE', 18, ...rim)];
/** The way of the water slide. */
const route = [
  arrow(232, 92, 214),
  arrow(164, 46, 214),
  arrow(96, 0, 214),
  arrow(-70, -236, -26),
  arrow(-4, -268, -26),
  arrow(62, -300, -26),
];
const pool = merged(
  block(201, -387, 142, 78, water),
  [146, 183, 220, 257].map(x => disc(x, -311, 26, white)),
);

/**
 * A water slide with its bend missing: the water shoots straight on, crosses a lid over the calf and drops on it from
 * behind. Any wall across the gap turns it round, down to the duck's pool.
 */
export default monsterLevel(
  vantu_kel_level_357,
  {
    backdrop: desert({ variant: 2, time: 'dusk', horizon: -200 }),
    land: { ...canyon, soil: '#EDC77E', cover: COVER },
    facade: [route, tiles],
    surface:
      '-360,150 -150,130 -125,105 -150,85 -325,70 -325,-330 -165,-330 -122,-150 115,-268 128,-390 275,-390 280,-265 342,-265 345,-84 60,-72 20,5 240,152 300,178 360,182',
    groundFriction: 0,
    calf: [-245, -330],
    freePlanks: [plank({ x: 278, y: -254 }, 90, { hinge: 24 })],
    bystanders: [
      friend(
        'duck',
        { animal: 'duck', wears: 'bathrobe', feels: 'bored', looks: 'left', shadow: false },
        { x: 290, y: -245, size: 145 },
      ),
    ],
    noDraw: {
      areas: [
        '-36,110 48,110 170,185 190,225 600,225 600,20 -36,20',
        '-600,70 -250,70 -250,-110 -165,-110 -165,-345 -600,-345',
      ],
      signs: '78,76',
    },
    passed: '水没拐过弯来！',
    missed: '水没拐过弯来！',
    tick: [215, 10],
    cross: [235, 125],
    lastStop: [200, -330],
    rewards: [
      node(
        'pool',
        {},
        painting('water', {}, pool),
        picture('ring', 'swim-ring', { x: 200, y: -314, width: 112, height: 48 }),
      ),
    ],
  },
  { from: 290, distance: -544, seconds: 5, drops: 16 },
);

export const solve = [stroke([-80, 120], [-80, -130]), wait(5)];
export const wrong = [stroke([-240, -70], [-100, -70]), wait(5)];
