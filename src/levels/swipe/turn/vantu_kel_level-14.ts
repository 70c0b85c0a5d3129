/*
 * Fills the shared sheep wheel with a dog in its basket under a starry blanket, and passes no
 * eyes.
 */
import { friend } from '#puppet';
import { blue, coral, cream, openSky, paint, painting, sun, white } from '#scenery';
import { countSheep, HUB, sheepWheel } from './sheepWheel';

const { block, disc, dome, outlined, row, star } = paint;

const sleeper = friend(
  'dog',
  { animal: 'dog', wears: 'pyjamas', hat: 'nightcap', feels: 'sad', shadow: false },
  { y: HUB.y - 250, size: 380 },
);
const pillow = outlined(dome(0, -110, 340, 250, coral), block(0, -40, 250, 140, white, 50));
/**
 * i % 3 is 0 for the first and the last star, which sit at -130; the two between them drop to
 * -164.
 */
const blanket = [
  outlined(dome(0, -70, 380, -170, blue), block(0, -96, 390, 46, cream, 22)),
  row(4, 76, (x, i) => star(x, -130 - (i % 3 ? 34 : 0), 40, sun)),
];

export default sheepWheel({
  title: '小狗困了，却睡不着。',
  place: openSky({ variant: 14, time: 'night', sunless: true, bare: true }),
  ring: '#B9A6E8',
  bed: [painting('basket', HUB, [disc(0, 0, 480, '#FFF0C2'), pillow]), sleeper, painting('blanket', HUB, blanket)],
  sleeper,
});

export const solve = countSheep;
