import { point } from '#engine';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { blue, coral, counter, leaf, lilac, paint, painting, park, white } from '#scenery';
import { swipe } from '#solving';
import { behindFood, food, PLATE, vantu_kel_level_15 } from './SharingLevel';

/** Four chicks share one long hot dog. */
export class vantu_kel_level_59 extends vantu_kel_level_15 {}

// the corners are evenly spaced, since a piece's label stands at their mean
const halfOutline = [...paint.arc(160, 0, 130, 130, -90, 90), ...paint.times(15, i => ({ x: 140 - 20 * i, y: 130 }))];
const hotDog = food('long-hot-dog', [...halfOutline, ...halfOutline.map(corner => point.times(corner, -1))]);

const diners = [coral, blue, leaf, lilac].map((color, i) =>
  friend(
    `chick ${i}`,
    { animal: 'chick', wears: 'apron', color, feels: i % 2 ? 'love' : 'standard', looks: i < 2 ? 'right' : 'left' },
    { x: -270 + 180 * i, y: -55, size: 370 },
  ),
);
const tray = painting('tray', PLATE, [
  paint.inked(paint.edged(paint.block(0, -195, 710, 390, white, 70))),
  paint.block(0, -170, 660, 340, '#D7EEF8', 50),
]);
const scene = behindFood(
  park({ variant: 2, time: 'night', horizon: 130 }),
  ...diners,
  counter({ y: 50, depth: 500, top: '#FFD98A', front: '#F6B3A4' }),
  tray,
);

export default level(vantu_kel_level_59, '将热狗切成四等份。', { ...hotDog, diners }, scene, rightMark(PLATE));

const down = swipe([0, 30], { by: [0, -420] });
export const solve = [down, swipe([-340, -185], { by: [680, 0] })];
export const wrong = [down, swipe([170, 30], { by: [0, -420] })];
