import { evenly, node, picture, smooth, sound, track } from '#engine';
import { friend } from '#puppet';
import { groundShadow, snow, swaying } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The snowman's teeth chatter until he has a scarf; then he dances.

const line = [
  [-110, 40],
  [-55, 12],
  [0, 0],
  [55, 12],
  [110, 40],
] as const;

const FOOT = -355;
const cold = picture('cold face', 'chilly-snowman-cold', {}, swaying(0.7, 0.15));
const scarf = drawnPart({}, picture('scarf', 'chilly-snowman-snug'));
const arm = (side: number) =>
  node(`side ${side}`, { x: 160 * side, y: -100, scaleX: side }, picture('arm', 'chilly-snowman-arm', { angle: -55 }));
const snowman = node(
  'snowman',
  { y: FOOT },
  node('figure', { y: -FOOT }, arm(1), arm(-1), picture('snow', 'chilly-snowman-body'), cold, scarf),
);
const builder = friend(
  'builder',
  { animal: 'penguin', wears: 'winterCoat', hat: 'beanie', feels: 'think' },
  { x: -275, y: -470, size: 290 },
);

export default missingLine({
  title: '雪人还缺一条围巾。',
  line,
  color: '#F0483E',
  leeway: 230,
  near: 55,
  pic1: cold,
  pic2: scarf,
  subject: snowman,
  hero: builder,
  heroSays: '我有啦，谢谢！',
  mark: { x: 250, y: -350 },
  finaleSound: sound('laugh'),
  finale: [
    track('snowman', evenly(2.4, { angle: [0, 6, -6, 6, -6, 0] }, smooth)),
    ...[1, -1].map(side =>
      track(`snowman/figure/side ${side}/arm`, evenly(2.4, { angle: [-55, 30, -5, 30, -5, 30, 10] }, smooth)),
    ),
  ],
  scene: [snow({ variant: 1, time: 'dusk' }), groundShadow(0, FOOT + 10, 400), snowman, builder],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
