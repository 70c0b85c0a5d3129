import { evenly, node, picture, smooth, sound, track } from '#engine';
import { friend } from '#puppet';
import { groundShadow, street, sun } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The bear won't ride off with a bare head.

const line = [
  [-108, 160],
  [-70, 212],
  [0, 235],
  [70, 212],
  [108, 160],
] as const;

const speedingUp = (share: number) => share ** 3;

const helmet = drawnPart({}, picture('helmet', 'cycle-helmet'));
const bear = friend(
  'bear',
  {
    animal: 'bear',
    wears: 'tracksuit',
    color: sun,
    does: 'sit',
    feels: 'sweat',
    shadow: false,
    carries: { head: helmet },
  },
  { y: -300, size: 590 },
);
const wheel = (name: string, x: number) => picture(name, 'cycle-wheel', { x, y: -395 });
const bicycle = node(
  'bicycle',
  {},
  groundShadow(50, -488, 520),
  wheel('back wheel', -110),
  wheel('front wheel', 210),
  picture('frame', 'cycle-frame', { x: 50, y: -305 }),
  bear,
);

export default missingLine({
  title: '小熊骑车，还缺什么？',
  line,
  color: '#F0483E',
  leeway: 130,
  near: 75,
  pic2: helmet,
  subject: bicycle,
  hero: bear,
  heroDoes: 'sit',
  mark: { x: 230, y: 110 },
  finaleSound: sound('bell'),
  finale: [
    track('bicycle', {
      x: [
        [0, 0],
        [0.6, -70, smooth],
        [3.2, 800, speedingUp],
      ],
    }),
    ...['back wheel', 'front wheel'].map(name => track(`bicycle/${name}`, evenly(3.2, { angle: [0, -900] }))),
  ],
  scene: [street({ variant: 4 }), bicycle],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
