/*
 * Sets up a hunt for three things in an untidy parlour, with a bear looking on; the play itself
 * comes from `HiddenThings`.
 */
import { pic, picture } from '#engine';
import { endsUp } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { papered, square, standingAt } from '#scenery';
import { hiding, vantu_kel_level_65 } from './HiddenThings';

/**
 * Each entry gives picture, x, y, size and angle. The key lies turned by 135 and swings to 0 when
 * found, while the other two just grow.
 */
const lost = hiding(
  [pic('socks'), 246, 138, 80, 0],
  [pic('old-key'), 228, -258, 78, 135],
  [pic('mouse-face'), -92, 168, 72, 0],
);
const onlooker = friend(
  'father',
  { animal: 'bear', wears: 'shirtAndTie', does: 'think' },
  { x: -70, y: -280, size: 440 },
  endsUp('happy', 'clap'),
);
/**
 * Decoys: they have no touch area, so tapping them neither counts nor costs anything.
 */
const clutter = [
  picture('clock', 'mantelpiece-clock', standingAt(275, 240, 104)),
  picture('teapot', 'teapot', standingAt(294, -36, 84)),
  picture('radio', 'radio', standingAt(178, -148, 84)),
  picture('plant', 'potted-plant', standingAt(318, -250, 130)),
  picture('teddy', 'teddy-bear', standingAt(48, -84, 104)),
  picture('yarn', 'yarn', standingAt(-215, -300, 76)),
  picture('spoon', 'spoon', { ...square(-310, -315, 70), angle: 50 }),
  picture('trumpet', 'trumpet', square(100, -255, 96)),
];

/**
 * The things must stay between the furniture and its front layer, which half covers them.
 */
export default level(
  vantu_kel_level_65,
  '找到隐藏物品。',
  { ...lost.fields, onlooker },
  papered({ variant: 0, tone: 'butter', horizon: -120 }),
  picture('furniture', 'untidy-parlour', { y: 20 }),
  ...lost.things,
  picture('covers', 'untidy-parlour-front', { y: 20 }),
  ...clutter,
  onlooker,
  ...lost.front,
  rightMark({ x: -40, y: 290 }),
);

export const solve = lost.solve;
