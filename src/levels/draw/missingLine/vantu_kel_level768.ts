/*
 * Sets up a level about a sheep and a ditch as one `missingLine` call: where the line goes, what
 * the drawn part shows, and what moves in the finale. The tracks find their nodes by name, so a
 * renamed friend or picture needs its track renamed too. `EATS_AT` ties the timing together: the
 * sheep arrives then, and the cabbage starts to move.
 */
import { evenly, picture, sound, track } from '#engine';
import { friend } from '#puppet';
import { coral, farm, lilac, standingAt, sun } from '#scenery';
import { stroke } from '#solving';
import { drawnPart, missingLine, scribble } from './missingLine';

// The cabbage grows on the other bank.

/** Only the banks are fixed: a bridge may be arched as high as anyone likes. */
const line = [
  [-160, -120],
  [160, -120],
] as const;

/**
 * Ground height shared by the sheep, lambs and cabbage; the tracks start from it too, so changing
 * it moves the resting places and the animation together.
 */
const BANK = -130;
/** Seconds until the sheep has reached the cabbage. */
const EATS_AT = 1;
const plank = drawnPart({ y: -120 }, picture('plank', 'ditch-plank'));
/** They hide behind the sheep until it has crossed; each ends up at its `x`. */
const lambs = [-295, -165, -45].map((x, i) => ({
  x,
  spec: friend(
    `lamb ${i}`,
    { animal: 'sheep', wears: 'jumper', color: [sun, coral, lilac][i], feels: 'cry', does: 'jump', shadow: false },
    { x: -260, y: BANK, size: 250, opacity: 0 },
  ),
}));
const cabbage = picture('cabbage', 'leafy-green', standingAt(285, BANK, 150));
const sheep = friend('sheep', { animal: 'sheep', wears: 'dungarees', feels: 'sad' }, { x: -260, y: BANK, size: 420 });

/**
 * Lambs leave at 0.4 s and arrive at 1.4 - 0.2 * i: the first at 1.4, the third at 1.0. A cabbage
 * size is held for 0.2 s with 0.02 s to the next, so 1 lasts from 1.1 to 1.3 and 0.8 starts at
 * 1.32.
 */
export default missingLine({
  title: '小羊怎么过水沟？',
  line,
  color: '#8A5A3A',
  leeway: 560,
  near: 60,
  pic2: plank,
  subject: sheep,
  hero: sheep,
  heroDoes: 'walk',
  mark: { x: 0, y: -300 },
  finaleSound: sound('run'),
  punchline: { at: EATS_AT + 0.2, sound: sound('crunch'), feels: 'yum', does: 'eat' },
  finale: [
    ...lambs.map(({ x, spec }, i) =>
      track(spec.name!, {
        opacity: [
          [0.2, 0],
          [0.35, 255],
        ],
        x: [
          [0.4, -260],
          [1.4 - 0.2 * i, x],
        ],
        y: [
          [0.4, BANK],
          [0.6, i ? BANK + 24 : BANK],
        ],
      }),
    ),
    track('sheep', {
      ...evenly(EATS_AT, { x: [-260, 130] }),
      y: [
        [0, BANK],
        [0.25, BANK + 24],
      ],
    }),
    track('cabbage', {
      x: [
        [EATS_AT, 285],
        [EATS_AT + 0.2, 190],
      ],
      y: [
        [EATS_AT, cabbage.props.y!],
        [EATS_AT + 0.2, BANK + 250],
      ],
      scale: [1, 0.8, 0.55, 0.3, 0].flatMap((size, bite) => [
        [EATS_AT + 0.1 + 0.22 * bite, size] as const,
        [EATS_AT + 0.3 + 0.22 * bite, size] as const,
      ]),
    }),
  ],
  scene: [
    farm({ variant: 1, horizon: -60 }),
    picture('banks', 'ditch-banks', { y: BANK + 10, anchorY: 1 }),
    plank,
    ...lambs.map(({ spec }) => spec),
    sheep,
    cabbage,
  ],
});

export const solve = [stroke(...line)];
export const wrong = scribble();
