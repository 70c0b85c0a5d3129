/*
 * Sets up a level where a drawn helmet lets a bear cycle off under a squirrel's branch. The bear's
 * feet, the pedals and the wheels are moved by separate motions and tracks, and the shared `AWAY`
 * and `CRANK` keep them in step. The bear sits inside `bicycle` and wears the helmet through
 * `carries`, so one `x` track moves the lot. Meanwhile the chestnut drops and bounces away, and
 * the squirrel changes its pose.
 */
import { evenly, type Motion, node, picture, smooth, sound, track } from '#engine';
import { twoPoses } from '#finale';
import { friend, hand, ownAction, ownHands } from '#puppet';
import { blue, forest, groundShadow, paint, painting, square, WINDOW } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The bear won't ride under the squirrel's branch with a bare head.

const line = [
  [-108, 160],
  [-70, 212],
  [0, 235],
  [70, 212],
  [108, 160],
] as const;

const { at, block, bothSides, edged, outlined, oval, polygon } = paint;
/**
 * Slow at first, then fast: halfway through the time only 0.5 ** 3 = 0.125 of the way is done.
 */
const speedingUp = (share: number) => share ** 3;

const steering = ownHands('steering', which => hand(which, which === 1 ? [150, 60] : [-92, 52]));

const AWAY = { seconds: 3.2, turns: 2.5 };
/** From the middle of a pedal to that of the other. */
const CRANK = 116;
/** A foot on its pedal, which goes round so many times; `x` is where the foot is at the axle. */
const onPedal = (foot: string, x: number, side: number, turns: number): Motion[] => {
  const angle = (share: number) => 2 * Math.PI * turns * share;
  // Half the crank, with a sign: side 1 gives 58 and side -1 gives -58, which keeps the two feet
  // half a turn apart.
  const reach = (side * CRANK) / 2;
  // `y` subtracts the sine so that the feet go round the same way as the pedals, whose angle runs
  // from 0 to -900 in the finale.
  return [
    { part: foot, value: 'x', at: (seconds, length) => x + reach * Math.cos(angle(seconds / length)) },
    { part: foot, value: 'y', at: (seconds, length) => -18 - reach * Math.sin(angle(seconds / length)) },
  ];
};
const riding = (turns: number) => [onPedal('foot1', -10, 1, turns), onPedal('foot2', 70, -1, turns)];
/**
 * With no turns the angle stays 0, so the feet rest on level pedals: foot1 at x -10 + 58 = 48,
 * foot2 at 70 - 58 = 12.
 */
const mounted = ownAction('mounted', { seconds: 1, motions: riding(0), isSteady: true });
const pedalling = ownAction('pedalling', { seconds: AWAY.seconds, motions: riding(AWAY.turns) });

// wide enough for the ears
const helmet = drawnPart({}, picture('helmet', 'cycle-helmet', { scale: 1.1 }));
const bear = friend(
  'bear',
  {
    animal: 'bear',
    wears: 'tracksuit',
    color: blue,
    hands: steering,
    does: mounted,
    feels: 'sweat',
    shadow: false,
    carries: { head: helmet },
  },
  { y: -372, size: 590 },
);
const wheel = (name: string, x: number) => picture(name, 'cycle-wheel', { x, y: -395 });
const bicycle = node(
  'bicycle',
  {},
  groundShadow(50, -488, 520),
  wheel('back wheel', -110),
  wheel('front wheel', 210),
  picture('frame', 'cycle-frame', { x: 50, y: -305 }),
  painting('saddle', { x: -50, y: -278 }, outlined(block(0, 0, 190, 44, '#8A5A3A', 22))),
  painting(
    'pedals',
    { x: 40, y: -395 },
    outlined(block(0, -8, CRANK, 16, '#C3CCD9', 8), bothSides(block(CRANK / 2, -10, 60, 20, '#8C93A3', 8))),
  ),
  bear,
);

const BARK = '#B98A5E';
/**
 * The last polygon is the branch. Its top edge runs from y 84 to 90, so the squirrel's `y` of 86
 * puts it on the branch; move one and the other must follow.
 */
const oak = painting('oak', {}, [
  edged(block(0, -520, WINDOW.width, 150, '#F2DDB4')),
  paint.row(9, 130, (x, i) => at(x, -500 + (i % 3) * 46, oval(0, 0, 36, 16, i % 2 ? '#F0A868' : '#E58B6F'), 1, i * 50)),
  paint.merged(
    polygon(BARK, 320, -300, 480, -300, 440, -200, 440, 820, 350, 820, 350, -200),
    polygon(BARK, 360, 20, 360, 84, 170, 90, 164, 68),
  ),
]);
const CHESTNUT = { x: 188, y: 282 };
/**
 * Both poses share one place, and the finale swaps them by name, `squirrel` for `squirrel after`,
 * at 0.5 s, just after the chestnut bounces at 0.45 s.
 */
const squirrels = twoPoses(
  'squirrel',
  { animal: 'squirrel', wears: 'tshirt', looks: 'left', shadow: false },
  { x: 272, y: 86, size: 230 },
  { feels: 'sly', hands: 'raise' },
  { feels: 'angry', does: 'stomp' },
);
const chestnut = picture('chestnut', 'chestnut', square(CHESTNUT.x, CHESTNUT.y, 80));

export default missingLine({
  title: '小熊骑车，还缺什么？',
  line,
  color: '#F0483E',
  leeway: 130,
  near: 75,
  pic2: helmet,
  subject: bicycle,
  hero: bear,
  heroDoes: pedalling,
  mark: { x: -250, y: 60 },
  finaleSound: sound('bell'),
  finale: [
    track('bicycle', {
      x: [
        [0, 0],
        [0.6, -70, smooth],
        [AWAY.seconds, 800, speedingUp],
      ],
    }),
    ...['back wheel', 'front wheel', 'pedals'].map(name =>
      track(`bicycle/${name}`, evenly(AWAY.seconds, { angle: [0, -360 * AWAY.turns] })),
    ),
    track('chestnut', {
      x: [
        [0, CHESTNUT.x],
        [0.45, -30],
        [1.5, -520],
      ],
      y: [
        [0, CHESTNUT.y],
        [0.2, 360, smooth],
        [0.45, 300],
        [0.8, 400, smooth],
        [1.5, 100, speedingUp],
      ],
      angle: [
        [0, 0],
        [1.5, 720],
      ],
    }),
    track('squirrel', {
      active: [
        [0, true],
        [0.5, false],
      ],
    }),
    track('squirrel after', {
      active: [
        [0, false],
        [0.5, true],
      ],
    }),
  ],
  scene: [forest({ variant: 2, bare: true }), oak, ...squirrels, bicycle, chestnut],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
