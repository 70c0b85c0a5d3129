/*
 * Fills the shared sheep wheel with a bear in a den, under a quilt and wearing a sleep mask; the
 * mask goes both onto the bear's face and into the eyes field, so the two refer to one node.
 */
import { node } from '#engine';
import { friend } from '#puppet';
import { coral, cream, forest, ink, lilac, paint, painting, wood } from '#scenery';
import { countSheep, HUB, sheepWheel } from './sheepWheel';

const { arc, block, curve, disc, dome, line, outlined, row } = paint;

const mask = [outlined(block(0, -36, 210, 72, lilac, 34)), row(2, 96, x => curve(ink, 7, arc(x, 8, 26, 20, 200, 340)))];
const eyes = node('sleep mask', {}, painting('up', { y: 88, angle: 7 }, mask), painting('down', {}, mask));
const sleeper = friend(
  'bear',
  { animal: 'bear', wears: 'stripedJumper', feels: 'angry', shadow: false, carries: { face: eyes } },
  { y: HUB.y - 260, size: 420 },
);
/**
 * The arches peak in the middle: their heights are 210, 240, 270, 240 and 210.
 */
const den = [
  disc(0, 0, 480, '#6E5A66'),
  outlined(row(5, 66, (x, i) => paint.arch(x, -120, 62, 270 - 30 * Math.abs(i - 2), wood))),
];
const quilt = [
  outlined(dome(0, -84, 380, -160, coral), block(0, -106, 390, 44, cream, 22)),
  row(4, 70, x => line(cream, 8, x - 14, -140, x + 14, -168)),
];

export default sheepWheel({
  title: '大熊还在生气，睡不着。',
  place: forest({ variant: 10, time: 'night', bare: true }),
  ring: '#86C98A',
  bed: [painting('den', HUB, den), sleeper, painting('quilt', HUB, quilt)],
  sleeper,
  eyes,
});

export const solve = countSheep;
