import { burst, node, picture, Skeleton } from '#engine';
import type { Collider } from '#physics';
import { beckoning, forest, ink, leaf, paint, painting, saying, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { woods } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

const { arc, at, curve, disc, edged, line, oval, polygon, times } = paint;

/** Seconds from the win until the water that a line has kept arrives at the thirsty flower. */
const WATERED_AFTER = 0.6;

export class vantu_kel_level_359 extends MonsterRescue {
  /** The flower must be seen to drink before it grows. */
  protected override rewardDelay = 0.9;

  private get flower() {
    return this.node.child('flower')!;
  }

  /** The water comes down where the flower's wish stands. */
  override onFirstDrawEnd() {
    super.onFirstDrawEnd();
    this.flower.child('wish')!.active = false;
  }

  /** Tells at which end the water got past the line. */
  protected override explainLoss(own: Collider, other: Collider) {
    this.passed = other.node.x < own.node.x ? '水从左边滴到小牛身上了！' : '水从右边蹦过去了！';
  }

  /** This monster has watered a flower, and is in love with it. */
  protected override onDecided(isWon: boolean) {
    this.flower.child('wish')!.active = !isWon;
    if (isWon) this.waterFlower();
    isWon ? this.monster.get(Skeleton)!.set(1, 'swoon', true) : super.onDecided(false);
  }

  private waterFlower() {
    const splashAt = { x: BED.x, y: BED.y + 90 };
    this.after(WATERED_AFTER, () => burst(this.node, 'water', splashAt, { amount: 14, spread: 180 }));
    this.after(this.rewardDelay, () => (this.flower.active = false));
  }
}

const BED = { x: -292, y: -334 };
/** From the bed up to the rope. */
const STEM = 560;

const drop = [
  disc(0, -6, 44, water),
  polygon(water, -19, 6, 19, 6, 0, 44),
  curve(white, 5, arc(0, -6, 12, 12, 110, 170)),
];
const stem = [
  line(ink, 24, 0, 0, 0, STEM),
  line(leaf, 12, 0, 0, 0, STEM),
  times(5, i => at(0, 50 + 95 * i, edged(oval(i % 2 ? 36 : -36, 0, 66, 30, leaf)), 1, i % 2 ? 25 : -25)),
];

/**
 * A mossy ledge sheds the first drops sideways, so they cross a flat lid and drop on the calf from behind. On a slanted
 * one they turn round and water the thirsty flower.
 */
export default monsterLevel(
  vantu_kel_level_359,
  {
    backdrop: forest({ variant: 0, horizon: -300 }),
    land: woods,
    surface: '-360,-330 -200,-330 -172,-150 -142,-150 -70,-400 50,-400 120,-250 120,140 360,80',
    groundFriction: 0,
    ledges: ['-600,190 -205,190 -100,47 -118,40 -230,160 -600,160', '-70,170 120,140 120,84 40,116 -70,126'],
    calf: [-10, -400],
    noDraw: {
      areas: ['-235,225 -40,225 -40,30 -110,30 -235,150', '62,115 125,95 125,-255 85,-330 62,-330'],
      signs: '-85,175 93,-60',
      free: [-25, -115],
    },
    missed: '草坡把水甩过来了！',
    // free of the line's end, where the water got past
    cross: [225, -50],
    bystanders: [
      node(
        'flower',
        BED,
        picture('thirsty', 'flower-thirsty', { scaleX: -1, anchorY: 0.02 }),
        saying('wish', { x: 8, y: 245, width: 116, height: 104 }, {}, beckoning(0.08), painting('drop', {}, drop)),
      ),
    ],
    // the flower also gets what the line has kept
    lastStop: [BED.x, BED.y + 90],
    rewards: [node('giant', BED, painting('stem', {}, stem), picture('blossom', 'flower-glad', { y: STEM }))],
  },
  { from: -230, distance: 454, seconds: 5, drops: 16 },
);

export const solve = [stroke([-185, -95], [45, 30]), wait(5)];
export const wrong = [stroke([-70, -170], [50, -170]), wait(5)];
