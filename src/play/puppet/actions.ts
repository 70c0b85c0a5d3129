/*
 * Defines the body actions of a puppet as data: how long each takes and which motions move its
 * parts. The small builders at the top make lists of motions, and `known` combines them with the
 * engine's own. `actions` is the same object under a wider type, so entries that `ownAction` adds
 * at run time are found by the same lookup as the fixed ones. `handsOf` reads that table to choose
 * hand poses, falling back to 'stand' when no pose fits the action's name.
 */
import { breathe, float, hide, hop, keys, type Motion, nod, shake, show, wobble } from '#engine';
import { addUnder } from './addUnder';
import { type HandWord, hand, handWords, oneHanded } from './hands';

/** What the whole body does. */
export interface Action {
  seconds: number;
  /** 1 for an action that plays once; the others loop. */
  times?: number;
  /**
   * Each builder returns a list of motions, so its result goes in as one item. `steps` and `alive`
   * are already lists of lists and have to be spread.
   */
  motions: Motion[][];
  /** The hand pose, where its name isn't the action's. */
  hands?: string;
  /** A wrong move shows in the face alone, as for somebody who sits. */
  isSteady?: true;
}

/**
 * Turns a function of an angle into a motion. The angle runs from 0 to 2π once per length, so
 * sines and cosines end where they began and a loop shows no jump. With a length of 0.72, 0.18
 * seconds gives π/2.
 */
const wave = (part: string, value: 'x' | 'y' | 'angle', at: (turn: number) => number): Motion => ({
  part,
  value,
  at: (seconds, length) => at((2 * Math.PI * seconds) / length),
});

/**
 * The small idle movements that calm actions such as 'stand', 'sit' and 'talk' share; a change
 * here shows in all of them.
 */
const alive = [breathe('top', 0.012), float('head', 2.5), wobble('tail', 7)];

/** One foot after the other; the body goes up and down with every step. */
const steps = (width: number, height: number, lean: number): Motion[][] => [
  [1, -1].flatMap(side => {
    // `side` flips the sign of each wave below, which puts the two feet half a turn apart.
    const foot = side === 1 ? 'foot1' : 'foot2';
    // For 'walk', with a width of 28, foot1 goes from x 20 at turn 0 back to -36 at π, flat on the
    // ground because `Math.max` cuts off the negative half. It returns during the second half,
    // lifted up to 20. Without the cut it would sink into the ground on the way back.
    return [
      wave(foot, 'x', turn => width * side * Math.cos(turn) - side * 8),
      wave(foot, 'y', turn => height * Math.max(0, -side * Math.sin(turn))),
      wave(foot, 'angle', turn => -16 * side * Math.sin(turn)),
    ];
  }),
  [wave('body', 'y', turn => 7 * Math.cos(2 * turn)), wave('body', 'angle', turn => lean + 2 * Math.sin(turn))],
  [wave('head', 'angle', turn => -lean / 2 - 2 * Math.sin(turn))],
  wobble('tail', 12),
];

/**
 * A held pose: with a single value per track there is nothing to move between. Positive y is up,
 * so a sitting body at y -66 is lowered.
 */
const place = (part: string, x: number, y: number, angle = 0) => keys(part, { x: [x], y: [y], angle: [angle] });
/**
 * The second foot gets the negated x and angle but the same y: `feet(50, 2, 14)` puts foot2 at
 * -50, 2, turned by -14.
 */
const feet = (x: number, y: number, angle = 0) => [...place('foot1', x, y, angle), ...place('foot2', -x, y, -angle)];

const onGround = [place('body', 0, -112), feet(50, 2, 14)];
const lying = [place('figure', 270, 108, 90), feet(6, 0)];
/**
 * Swaps the whole figure for the box. The carton and toes are then moved by the actions that use
 * this.
 */
const inBox = [hide('figure'), show('box')];

/**
 * `satisfies` checks each entry against `Action` but keeps the literal keys, which `ActionWord`
 * needs; an annotation would widen them to `string`. An entry without `hands` takes the hand pose
 * of its own name if there is one. A width of 0, as in 'stomp', makes `steps` lift the feet on the
 * spot.
 */
const known = {
  stand: { seconds: 2.4, motions: alive },
  walk: { seconds: 0.72, motions: steps(28, 20, -2) },
  run: { seconds: 0.44, motions: steps(48, 38, -9) },
  jump: { seconds: 0.9, motions: [hop('figure', 110), wobble('tail', 14)] },
  sit: { seconds: 2.4, motions: [place('body', 0, -66), feet(26, 0, 8), ...alive] },
  kneel: { seconds: 2.4, motions: [place('body', 0, -74), place('foot1', 34, 0), place('foot2', -52, 2), ...alive] },
  dance: {
    seconds: 0.9,
    motions: [hop('figure', 26, 2), wobble('body', 7), wobble('head', -8), wobble('tail', 20, 2)],
  },
  laugh: { seconds: 0.8, motions: [float('body', 5, 4), nod('head', -8, 2), wobble('tail', 10)] },
  sniff: { seconds: 1.2, motions: [place('body', 6, -10, -9), nod('head', 6, 3), wobble('tail', 10)] },
  sleep: { seconds: 3.2, motions: [...lying, breathe('top', 0.025)], hands: 'sleep' },
  lie1: { seconds: 0.5, motions: [place('figure', 30, 20, 34), feet(20, 26, 20), wobble('tail', 20)] },
  lie2: { seconds: 2.4, motions: [...lying, breathe('top', 0.015)] },
  faint: { seconds: 2, motions: [...onGround, wobble('body', 4), wobble('head', 6)] },
  wakeup: { seconds: 0.6, motions: [...onGround, shake('head', 4, 3), breathe('top', 0.03, 2)] },
  wakeup1: { seconds: 2.8, motions: [...onGround, nod('head', 6), breathe('top', 0.02)] },
  underatk: {
    seconds: 0.5,
    motions: [place('body', 0, -22), breathe('head', 0.08, 2), shake('figure', 5, 2), feet(10, 0)],
  },
  fallinlove: {
    seconds: 1.4,
    motions: [wobble('body', 5), wobble('head', 8), float('figure', 4, 2), wobble('tail', 22, 2)],
  },
  water: { seconds: 0.5, motions: [place('body', 0, -16), shake('head', 7, 2), feet(12, 0)] },
  water1: { seconds: 1.2, motions: [place('body', 0, -8), shake('body', 3, 8), wobble('tail', 3)] },
  holddog: { seconds: 1.6, motions: [wobble('body', 4), wobble('head', 6), wobble('tail', 18, 2)] },
  holdalpaca: { seconds: 1.6, motions: [place('body', 10, -4, -7), wobble('head', 6), wobble('tail', 18, 2)] },
  beholded: {
    seconds: 1.6,
    motions: [place('body', 0, 0, 5), wobble('head', 6), wobble('tail', 18, 2)],
    hands: 'stand',
  },
  nod: {
    seconds: 0.9,
    times: 1,
    motions: [keys('head', { y: [0, -20, 0, -20, 0], scaleY: [1, 0.92, 1, 0.92, 1] })],
    hands: 'stand',
  },
  shakeHead: { seconds: 0.9, times: 1, motions: [shake('head', 16, 3), wobble('head', -8, 3)], hands: 'stand' },
  cheer: { seconds: 0.6, motions: [hop('figure', 54), wobble('tail', 20)] },
  wave: { seconds: 1.2, motions: [wobble('body', 2), ...alive] },
  point: { seconds: 2.4, motions: [place('body', 4, 0, -3), ...alive] },
  salute: { seconds: 2.4, motions: alive },
  think: { seconds: 2.4, motions: alive },
  talk: { seconds: 1.2, motions: alive },
  eat: { seconds: 0.8, motions: [float('head', 4, 2), wobble('tail', 12)] },
  clap: { seconds: 0.7, motions: [float('body', 3, 2), wobble('tail', 14)] },
  shrug: { seconds: 1.2, times: 1, motions: [keys('head', { y: [0, -16, -16, 0], angle: [0, 8, 8, 0] })] },
  bow: {
    seconds: 1.4,
    times: 1,
    motions: [keys('body', { y: [0, -30, -30, 0], angle: [0, -20, -20, 0] })],
    hands: 'sit',
  },
  hug: { seconds: 1.6, motions: [wobble('body', 5), wobble('tail', 18, 2)], hands: 'hold' },
  cry: { seconds: 0.7, motions: [float('body', 5, 2), shake('head', 3)] },
  stomp: { seconds: 0.5, motions: steps(0, 34, 0), hands: 'hips' },
  shiver: { seconds: 0.5, motions: [place('body', 0, -10), shake('body', 4, 4)], hands: 'hold' },
  tremble: { seconds: 0.5, motions: [place('body', 0, -18), shake('body', 4, 4)], hands: 'cheeks' },
  totter: {
    seconds: 0.9,
    motions: [place('body', 0, -30), wobble('body', 6), shake('foot1', 5, 4), shake('foot2', -5, 4)],
    hands: 'hold',
  },
  tiptoe: { seconds: 1.1, motions: steps(30, 44, -8), hands: 'catch' },
  slide: {
    seconds: 1.4,
    motions: [place('body', 0, -14, -8), place('foot2', -50, 44, -30), wobble('body', 4)],
    hands: 'spread',
  },
  slip: { seconds: 0.4, motions: steps(54, 44, 14), hands: 'water' },
  twirl: { seconds: 0.9, times: 1, motions: [keys('figure', { scaleX: [1, -1, 1] })], hands: 'spread' },
  sneeze: { seconds: 1, times: 1, motions: [keys('body', { angle: [0, 6, 10, -16, 0] })], hands: 'cheeks' },
  yawn: { seconds: 2, times: 1, motions: [keys('body', { y: [0, 8, 8, 0] })], hands: 'cheer' },
  throw: {
    seconds: 0.6,
    times: 1,
    motions: [keys('body', { angle: [8, -10, -4, 0] })],
    hands: 'tropie',
  },
  /** The cake lies on the second hand. */
  trowcake: {
    seconds: 0.6,
    times: 1,
    motions: [hand(2, [0, [112, 112]], [0.12, [130, 250]], [0.3, [80, 270]], [0.6, [104, 48]])],
    hands: 'free',
  },
  cakehit: {
    seconds: 2,
    times: 1,
    motions: [show('cream'), keys('body', { angle: [0, 12, 2, 0, 0, 0] }), wobble('head', 6, 3)],
    hands: 'stand',
  },
  trash: { seconds: 0.6, motions: [...steps(24, 16, 0), hide('body'), show('bin'), wobble('bin', 3)] },
  hide: { seconds: 2.2, motions: [...inBox, hide('toe1', 'toe2'), breathe('carton', 0.015)] },
  hidemove: {
    seconds: 0.5,
    motions: [
      ...inBox,
      keys('carton', { y: [34, 44, 34, 44, 34] }),
      wobble('carton', 3),
      [
        wave('toe1', 'y', turn => 14 * Math.max(0, Math.sin(turn))),
        wave('toe2', 'y', turn => 14 * Math.max(0, -Math.sin(turn))),
      ],
    ],
  },
} satisfies Record<string, Action>;
export type ActionWord = keyof typeof known;

/**
 * Still the same object as `known`, not a copy. The wider type allows keys added later and makes
 * the optional fields readable on each entry.
 */
export const actions: Record<string, Action> = known;

/** The poses of the first and the second hand during an action. */
export function handsOf(action: string): [HandWord, HandWord] {
  // The action must be in the table, or this throws. 'hug' names 'hold', while 'walk' has no
  // `hands` and is looked up as 'walk'. An action from `ownAction` has a key ending in '+', so it
  // should name its pose unless 'stand' will do or `handWords` has that very key.
  const word = actions[action]!.hands ?? action;
  const first = word in handWords ? (word as HandWord) : 'stand';
  return [first, oneHanded.includes(first) ? 'stand' : first];
}

/** Adds an action from a story's or level's own folder. The result is used like the name of any other. */
export const ownAction = (name: string, action: Action) => addUnder(actions, name, action) as ActionWord;
