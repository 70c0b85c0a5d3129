/*
 * A picture sum under the same class as the level before, but here the things count by their legs.
 * Two chicks make 4, so a chick is 2; a cow and a chick make 6, so a cow is 4; a fish has none, so
 * the last line is 4 + 0 = 4. The cow's boots appear at the end and confirm that number.
 */
import { node, pic, pics, picture } from '#engine';
import { movesAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { cream, farm, groundShadow, square, swaying } from '#scenery';
import { drag, wait } from '#solving';
import { answerBox, digitTiles, sumBoard, sumLine, total, vantu_kel_level_62 } from './sums';

const [CHICK, COW] = pics('two-legged-chick', 'four-legged-cow');
const box = answerBox();
const tiles = digitTiles([6, 8, 4, 5], 4);
// The farmer counts legs because she is buying boots: four for the cow, none for the fish.
const farmer = { animal: 'hen', wears: 'gardener', does: 'think', reacts: true } as const;
/**
 * Anchored at the soles and flat at first, so the boots grow upwards from the ground.
 */
const boots = picture('boots', 'four-wellies', { y: -120, anchorY: 0, scaleY: 0 }, movesAtEnd({ scaleY: 1 }));
const cow = node('cow', { x: 10, y: -185, scale: 1.15 }, picture('body', COW), boots);
const fish = picture('fish', 'fish', square(0, -14, 96), swaying(8, 1.4));

/**
 * The ground height of -150 gives this board posts of 60 + 150 = 210.
 */
export default level(
  vantu_kel_level_62,
  '算一算。',
  { itemRootNode: tiles, ...box },
  farm({ variant: 1, horizon: -90, bare: true }),
  ...sumBoard(cream, -150),
  sumLine(0, [CHICK, '+', CHICK, '='], { size: 116 }),
  total(0, 4),
  sumLine(1, [COW, '+', CHICK, '='], { size: 116 }),
  total(1, 6),
  sumLine(2, [COW, '+', pic('fish'), '='], { size: 116 }),
  box.containerNode,
  box.doubtNode,
  friend('farmer', farmer, { x: -255, y: -330, size: 310 }),
  groundShadow(10, -315, 260),
  cow,
  groundShadow(262, -318, 140),
  picture('bowl', 'round-fish-bowl', { x: 262, y: -245, scale: 0.85 }, fish),
  tiles,
  rightMark({ x: 262, y: -70 }),
);

export const solve = [drag('rightItem', { to: 'box' })];
export const wrong = [drag('tiles/5', { to: 'box' }), wait(0.3)];
