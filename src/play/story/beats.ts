import type { Easing, NodeSpec, Place } from '#engine';
import { SOUNDS, type SoundName } from './sounds';
import type { Beat } from './timeline';

export const wait =
  (seconds: number): Beat =>
  time =>
    time.pass(seconds);

/** Plays beats at the same time and ends with the longest. One of them may be a line: the others play while it is read. */
export const together =
  (...beats: Beat[]): Beat =>
  time =>
    time.together(beats);

/** Plays beats one after the other, as one beat: for use inside `together`. */
export const inTurn =
  (...beats: Beat[]): Beat =>
  time =>
    time.play(beats);

/** Moves, turns, scales or fades a node; at once if no seconds are given. */
export const moves =
  (thing: NodeSpec, to: Place, seconds = 0, easing?: Easing): Beat =>
  time => {
    time.change(thing, to, seconds, easing);
    time.pass(seconds);
  };

export const shows = (...things: NodeSpec[]): Beat => together(...things.map(thing => moves(thing, { active: true })));
export const hides = (...things: NodeSpec[]): Beat => together(...things.map(thing => moves(thing, { active: false })));

export const sound =
  (name: SoundName): Beat =>
  time =>
    time.call('playSound', SOUNDS[name]);

/** A line of somebody outside the cast: the bubble points at a node, or without one out of the picture. */
export const voice =
  (line: number, speaker?: NodeSpec, { below }: { below?: boolean } = {}): Beat =>
  time =>
    time.say(line, { speaker, below });

/** "One month later": covers everything for some seconds, while `meanwhile` happens. */
export const later =
  (seconds: number, ...meanwhile: Beat[]): Beat =>
  time => {
    time.call('transitionShow', true);
    time.pass(0.3);
    time.together([...meanwhile, wait(seconds)]);
    time.call('transitionShow', false);
    time.pass(0.2);
  };

/** Calls a method of the story's script by name, for what no other beat can do. */
export const call =
  (operation: string, ...args: unknown[]): Beat =>
  time =>
    time.call(operation, ...args);
