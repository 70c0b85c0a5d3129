import { node, picture, Skeleton } from '#engine';
import { forest, ink, leaf, paint, painting, standingAt } from '#scenery';
import { stroke, wait } from '#solving';
import { woods } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

const { arc, at, curve, edged, line, oval } = paint;

export class vantu_kel_level_359 extends MonsterRescue {
  /** This monster has watered a flower, and is in love with it. */
  protected override onDecided(isWon: boolean) {
    isWon ? this.monster.get(Skeleton)!.set(1, 'swoon', true) : super.onDecided(false);
  }
}

const stem = [
  line(ink, 20, 0, 0, 0, 110),
  line(leaf, 9, 0, 0, 0, 110),
  [-1, 1].map(side => at(0, 26, edged(oval(30 * side, 0, 56, 26, leaf)), 1, 25 * side)),
];
const hook = [{ x: 0, y: 0 }, ...arc(17, 62, 34, 40, 180, 0)];
/** It hangs its head until the tulip stands in its place. */
const thirsty = at(-300, -332, [
  curve(ink, 13, hook),
  curve('#B7C06A', 6, hook),
  edged(oval(-16, 12, 36, 16, '#B7C06A'), oval(34, 46, 36, 42, '#E3A3B5')),
]);

/**
 * A mossy branch sheds the first drops sideways, so they cross a flat lid and drop on the calf from behind. On a slanted
 * one they turn round and water the flower bed.
 */
export default monsterLevel(
  vantu_kel_level_359,
  {
    backdrop: forest({ variant: 0, horizon: -300 }),
    land: woods,
    skyline: [thirsty],
    surface: '-360,-330 -215,-330 -172,-150 -142,-150 -70,-400 50,-400 120,-250 120,150 360,150',
    groundFriction: 0,
    ledges: ['-600,190 -205,190 -100,47 -118,40 -230,160 -600,160', '-70,150 120,150 120,84 40,116 -70,126'],
    calf: [-10, -400],
    noDraw: {
      areas: ['-235,225 -40,225 -40,30 -110,30 -235,150', '62,115 125,95 125,-255 85,-330 62,-330'],
      signs: '-85,175',
    },
    passed: '小花还渴着呢！',
    missed: '树枝把水甩过来了！',
    rewards: [
      node(
        'giant',
        { x: 316, y: 146 },
        painting('stem', {}, stem),
        picture('blossom', 'flower-glad', { y: 155, scale: 0.85 }),
      ),
      picture('tulip', 'tulip', standingAt(-288, -334, 160)),
    ],
  },
  { from: -230, distance: 454, seconds: 5, drops: 16 },
);

export const solve = [stroke([-185, -95], [45, 30]), wait(5)];
export const wrong = [stroke([-70, -170], [50, -170]), wait(5)];
