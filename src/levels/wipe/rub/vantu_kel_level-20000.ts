/*
 * Plays a race that the player wins by doing nothing. The win is reported from start, while a clip
 * that plays on load lights the start lamps in turn and slides the finish arch, carried by two
 * mice, to the sleeping koala. Class and clip don't call each other; they only run side by side.
 */
import { ClipPlayer, clip, node, part, picture, shape, smooth, track } from '#engine';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import { coral, ink, meadow, square, sun } from '#scenery';
import { type Exceptions, wait } from '#solving';
import { DaubGame } from '#wipe';

/** The runner sleeps through the start, so the finish line comes to him. */
export class vantu_kel_level_20000 extends vantu_kel_level_normal {
  daubGame!: DaubGame;

  override start() {
    this.gameBase.gameRight(1);
  }
}

const base = levelBase(vantu_kel_level_template, {});
/**
 * Both lists are empty, so this level gives the rubbing game nothing to rub and no tools.
 */
const game = part(DaubGame, { gameBase: base, daubs: [], items: [] });

const LAMPS = [coral, sun, '#63E06A'] as const;
const SECONDS_PER_LAMP = 0.25;
const lamps = LAMPS.map((fill, i) => shape(`lamp ${i}`, square(i * 100 - 100, 0, 78), { form: 'circle', fill }));
/**
 * Each lamp gets three keys, at 0, 0.25 and 0.5 seconds, and is on only at its own turn. The last
 * lamp has no later key to turn it off, and it lights at 0.5, just as the arch sets off from x
 * 760. Track paths must match the node names used in the scene.
 */
const race = clip('race', {
  tracks: [
    ...LAMPS.map((_, i) =>
      track(`lights/lamp ${i}`, {
        active: [0, 1, 2].map(turn => [turn * SECONDS_PER_LAMP, turn === i] as const),
      }),
    ),
    track('finish', {
      x: [
        [0.5, 760],
        [1.1, 0, smooth],
      ],
    }),
  ],
});
const carrier = (x: number) =>
  friend('carrier', { animal: 'mouse', wears: 'referee', does: 'run', looks: 'left' }, { x, y: -245, size: 230 });

export default level(
  vantu_kel_level_20000,
  '准备好了吗？',
  { gameBase: base, daubGame: game },
  base,
  game,
  part(ClipPlayer, { clips: [race], playsOnLoad: true }),
  meadow({ variant: 0, time: 'dawn' }),
  shape('track', { y: -390, width: 1400, height: 190 }, { fill: '#E9917A', line: '#FFFFFF' }),
  ...[-110, 110].map(x => shape('cable', { x, y: 620, width: 6, height: 500 }, { fill: ink })),
  picture('lights', 'start-lights', { y: 320 }, ...lamps),
  friend(
    'runner',
    { animal: 'koala', wears: 'tracksuit', feels: 'sleep', does: 'sit', reacts: true },
    { y: -420, size: 420 },
  ),
  node(
    'finish',
    { x: 760, y: -190 },
    picture('arch', 'finish-arch', { y: 50, width: 500, height: 600 }),
    carrier(-215),
    carrier(225),
  ),
  rightMark({ x: 265, y: 290 }),
);

export const solve = [wait(1)];
export const exceptions: Exceptions = { waitingWins: 'There is nothing to do: the level is won as it begins.' };
