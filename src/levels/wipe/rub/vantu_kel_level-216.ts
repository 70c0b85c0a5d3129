/*
 * A lawn strewn with lost things is mown around a flower that must not be touched. MowingAround
 * runs the mowing, while the level hands it the flower as dweller along with pictures for its
 * moods. The celebration takes the glasses out of the grass and puts them on the gardener.
 */
import { type Node, pic, picture, smooth, tween } from '#engine';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { farm, square } from '#scenery';
import { drag } from '#solving';
import { BLADE, keepOff, MowingAround, mowAround, mowerAt, mowingFields, parked, tallGrass } from './Mowing';

/** All that the gardener has lost this year lies in the grass around his one flower, his glasses too. */
export class vantu_kel_level_216 extends MowingAround {
  protected readonly share = 0.85;
  glasses!: Node;

  protected override celebrate() {
    super.celebrate();
    // The eyes are part of the gardener's figure, so their position is converted into the level's
    // space before the loose glasses can fly to it.
    const eyes = this.gardener.part('eyes')!.toSpaceOf(this.node);
    // The order matters: the loose pair is hidden after its 0.4 second flight, and the gardener
    // then wears a pair of his own, so the two don't show together.
    tween(this.glasses)
      .to(0.4, { ...eyes, angle: 0, scale: 0.6 }, smooth)
      .hide()
      .call(() => this.gardener.wear({ accessory: 'spectacles' }).feel('happy').act('cheer'));
  }
}

const LAWN = { x: 0, y: -50, width: 600, height: 430 };
/**
 * The grass, the keepOff zone and the solver's path all take this spot, so they agree on what to
 * go around. The daisy is drawn 10 lower, at y -40.
 */
const FLOWER = { x: 90, y: -30 };
const mower = mowerAt(pic('mower-yellow'), { x: 0, y: -395 });
const grass = tallGrass(pic('shaggy-long-lawn'), mower, LAWN, FLOWER);
const flower = picture('flower', 'daisy-calm', { x: FLOWER.x, y: FLOWER.y - 10 });
const gardener = friend(
  'gardener',
  { animal: 'mouse', wears: 'gardener', feels: 'think' },
  { x: -255, y: 190, size: 220 },
);
/**
 * Each row reads picture, x, y, size and angle: the bicycle lies at -170, -150 in a square of 210,
 * turned by 8. They come before the grass in the level, which covers them.
 */
const lostThings = (
  [
    [pic('bicycle'), -170, -150, 210, 8],
    [pic('trumpet'), -190, 70, 130, -20],
    [pic('old-key'), 225, 85, 90, 0],
    [pic('socks'), 30, -200, 100, 30],
    [pic('teddy-bear'), 205, -185, 130, -18],
  ] as const
).map(([shows, x, y, size, angle]) => picture('lost', shows, { ...square(x, y, size), angle }));

const glasses = picture('glasses', 'glasses', { ...square(-40, 100, 100), angle: 12 });

export default level(
  vantu_kel_level_216,
  '剪草坪，别碰到小花。',
  {
    ...mowingFields(grass, mower),
    gardener,
    glasses,
    dweller: flower,
    dwellerLooks: {
      calm: pic('daisy-calm'),
      wary: pic('daisy-startled'),
      startled: pic('daisy-startled'),
      glad: pic('daisy-beaming'),
    },
  },
  keepOff(FLOWER),
  farm({ variant: 2, time: 'dusk', horizon: 220, floor: '#EBD9AE' }),
  gardener,
  picture('lawn', 'striped-lawn', { y: LAWN.y }),
  ...lostThings,
  glasses,
  grass,
  flower,
  ...parked(mower),
  rightMark({ x: 40, y: 290 }),
);

export const solve = [mowAround(LAWN, FLOWER)];
export const wrong = [drag('mower', { to: 'flower', tip: [BLADE.x, BLADE.y] })];
