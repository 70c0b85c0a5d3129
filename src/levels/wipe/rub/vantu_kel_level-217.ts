/*
 * Grass is mown around a sleeping hedgehog until a starry lawn shows. MowingAround does the work
 * from the fields given to the level: the hedgehog as dweller, its snore, and its looks when calm,
 * startled or glad. This class adds the share to mow and the owl's closing pose.
 */
import { pic, picture } from '#engine';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { beckoning, forest, square } from '#scenery';
import { drag } from '#solving';
import { BLADE, keepOff, MowingAround, mowAround, mowerAt, mowingFields, parked, tallGrass } from './Mowing';

/** The hedgehog's patch of grass hides a quilt of moon and stars. */
export class vantu_kel_level_217 extends MowingAround {
  protected readonly share = 0.75;

  protected override celebrate() {
    super.celebrate();
    // the candle stays away from the face
    this.gardener.feel('love').act('tiptoe').poseHands('holdthing');
  }
}

const LAWN = { x: 0, y: -120, width: 620, height: 440, isRound: true };
/**
 * The hedgehog, the gap in the grass, the keepOff zone and the solver's route share this point, so
 * the sleeper moves with its protected ground.
 */
const BED = { x: -110, y: -135 };
const mower = mowerAt(pic('mower-blue'), { x: 295, y: -392 });
const grass = tallGrass(pic('shaggy-night-lawn'), mower, LAWN, BED);
/**
 * A child of the hedgehog, so its position counts from there: 70, 84 from the bed comes out at
 * -40, -51 in the level.
 */
const snore = picture('snore', 'zzz', square(70, 84, 64), beckoning(0.25, 2.4));
const hedgehog = picture('sleeper', 'hedgehog-asleep', BED, snore);
const keeper = friend(
  'keeper',
  { animal: 'owl', wears: 'sleeper', holds: pic('candle'), looks: 'left' },
  { x: 215, y: 85, size: 300 },
);

export default level(
  vantu_kel_level_217,
  '剪草坪，别吵醒刺猬。',
  {
    ...mowingFields(grass, mower),
    gardener: keeper,
    dweller: hedgehog,
    snore,
    dwellerLooks: { calm: pic('hedgehog-asleep'), startled: pic('hedgehog-woken'), glad: pic('hedgehog-dreaming') },
  },
  keepOff(BED),
  forest({ variant: 1, time: 'night', horizon: 140 }),
  keeper,
  picture('lawn', 'starry-lawn', { y: LAWN.y }),
  grass,
  hedgehog,
  ...parked(mower),
  rightMark({ x: -130, y: 260 }),
);

export const solve = [mowAround(LAWN, BED)];
export const wrong = [drag('mower', { to: 'sleeper', tip: [BLADE.x, BLADE.y] })];
