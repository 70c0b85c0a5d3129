/*
 * Sets up a hunt for five things in a jungle clearing, adding to the shared play a parrot that
 * tells on the monkey.
 */
import { pic, picture } from '#engine';
import { endsUp } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { forest, remark, square } from '#scenery';
import { hiding, vantu_kel_level_65 } from './HiddenThings';

const loot = hiding(
  [pic('bell'), -252, 322, 68, 12],
  [pic('kite'), 172, 268, 100, 20],
  [pic('glasses'), -140, -218, 84, -10],
  [pic('cookie'), 288, -186, 72, 0],
  [pic('billed-cap'), 44, 206, 116, 0],
);
const onlooker = friend(
  'monkey',
  { animal: 'monkey', wears: 'tshirt', feels: 'whistle' },
  { x: 40, y: -108, size: 300 },
  endsUp('blush', 'shrug'),
);

/**
 * Passed as `telltale`: touching it shows `tale` and frightens the monkey until the level is won.
 * It is no hidden thing and does not count.
 */
const parrot = picture('parrot', 'parrot', square(-130, 160, 110));
const tale = remark('tale', '是猴子藏的！', { x: -58, y: 300, width: 230, height: 116 }, 'below');

/**
 * The things come after the monkey but before the front layer of the clearing, so leaves can cover
 * them and the monkey cannot.
 */
export default level(
  vantu_kel_level_65,
  '找到隐藏物品。',
  { ...loot.fields, onlooker, telltale: parrot, tale },
  forest({ variant: 0, horizon: 0, bare: true }),
  picture('jungle', 'jungle-clearing', { y: 20 }),
  parrot,
  picture('snail', 'snail', square(10, -170, 76)),
  onlooker,
  ...loot.things,
  picture('covers', 'jungle-clearing-front', { y: 20 }),
  picture('flower', 'hibiscus', square(305, 290, 74)),
  picture('mushroom', 'mushroom', square(-170, -70, 80)),
  picture('lotus', 'lotus', square(-290, -245, 70)),
  ...loot.front,
  tale,
  rightMark({ x: -140, y: 30 }),
);

export const solve = loot.solve;
