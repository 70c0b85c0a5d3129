/*
 * A round lawn with a smiling face is mown clear of its long grass. The mowing is left to Mowing;
 * this class supplies the share to reach and a celebration that uses the bow and the gardener
 * passed in with the level's fields.
 */
import { backOut, type Node, pic, picture, tween } from '#engine';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { park, square, white } from '#scenery';
import { rub } from '#solving';
import { BLADE, Mowing, mowerAt, mowingFields, parked, tallGrass } from './Mowing';

/** The barber's shaggiest customer is a lawn, and it has a face. */
export class vantu_kel_level_215 extends Mowing {
  bow!: Node;
  protected readonly share = 0.75;

  protected celebrate() {
    tween(this.bow).to(0.4, { scale: 1 }, backOut);
    this.gardener.hold(pic('mirror')).feel('proud');
  }
}

/**
 * Places both the smiling lawn and the grass over it, so the face stays covered until it is mown.
 */
const LAWN = { x: -30, y: -140 };
const mower = mowerAt(pic('mower-red'), { x: 290, y: -385 });
const grass = tallGrass(pic('shaggy-round-lawn'), mower, { ...LAWN, width: 560, height: 500, isRound: true });
const barber = friend(
  'barber',
  {
    animal: 'lion',
    wears: 'apron',
    color: white,
    accessory: 'moustache',
    holds: pic('scissors'),
    feels: 'sweat',
    looks: 'left',
  },
  { x: 240, y: 60, size: 340 },
);
/**
 * Starts at scale 0, present but unseen. celebrate grows it to 1, and backOut carries it a little
 * past full size before it settles.
 */
const bow = picture('bow', 'ribbon', { ...square(-190, 50, 170), angle: 25, scale: 0 });

export default level(
  vantu_kel_level_215,
  '把草坪剪整齐。',
  { ...mowingFields(grass, mower), gardener: barber, bow },
  park({ variant: 0, horizon: 150 }),
  barber,
  picture('lawn', 'smiling-lawn', LAWN),
  grass,
  bow,
  ...parked(mower),
  rightMark({ x: -20, y: 270 }),
);

export const solve = [rub('grass', { with: 'mower', tip: [BLADE.x, BLADE.y] })];
