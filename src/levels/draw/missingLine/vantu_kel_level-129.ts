/*
 * Describes a picture puzzle for `missingLine` to build. The same nodes are handed over by role
 * and also placed in the scene, so fading or animating them changes what is on show. Finale tracks
 * find their targets by node name, so a renamed node needs its path changed too.
 */
import { evenly, node, picture, smooth, sound, track } from '#engine';
import { friend } from '#puppet';
import { groundShadow, paint, painting, snow, swaying, water } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The snowman's teeth chatter until he has a scarf; then he dances until he melts.

const line = [
  [-110, 40],
  [-55, 12],
  [0, 0],
  [55, 12],
  [110, 40],
] as const;

const FOOT = -355;
/**
 * Scale 0 hides it until the finale, where it grows on the same timing as the snowman's squash.
 */
const puddle = painting('puddle', { y: FOOT, scale: 0 }, paint.edged(paint.oval(0, -10, 620, 120, water)));
const cold = picture('cold face', 'chilly-snowman-cold', {}, swaying(0.7, 0.15));
const scarf = drawnPart({}, picture('scarf', 'chilly-snowman-snug'));
/**
 * The outer node does the mirroring, so one set of angles moves both arms symmetrically. The
 * resting -55 is also the first key of the finale, which avoids a jump.
 */
const arm = (side: number) =>
  node(`side ${side}`, { x: 160 * side, y: -100, scaleX: side }, picture('arm', 'chilly-snowman-arm', { angle: -55 }));
/**
 * The origin lies at the feet, so tilting and squashing pivot on the ground. `figure` cancels the
 * offset: an arm at -100 still ends up at -355 + 355 - 100 = -100.
 */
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
  mark: { x: 250, y: -330 },
  finaleSound: sound('laugh'),
  punchline: { at: 0.9, sound: sound('water-plop'), feels: 'surprise', does: 'stand' },
  finale: [
    track('snowman', {
      ...evenly(2.4, { angle: [0, 6, -6, 6, -6, 0] }, smooth),
      ...evenly(1.5, { scaleX: [1, 1, 1.14], scaleY: [1, 1, 0.6] }, smooth),
    }),
    track('puddle', evenly(1.5, { scale: [0, 0, 1] }, smooth)),
    ...[1, -1].map(side =>
      track(`snowman/figure/side ${side}/arm`, evenly(2.4, { angle: [-55, 30, -5, 30, -5, 30, 10] }, smooth)),
    ),
  ],
  scene: [snow({ variant: 1, time: 'dusk' }), groundShadow(0, FOOT + 10, 400), puddle, snowman, builder],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
