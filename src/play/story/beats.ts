import type { Easing, NodeSpec, Place } from '#engine';
import type { Beat } from './timeline';

export const wait =
  (seconds: number): Beat =>
  time =>
    time.pass(seconds);

/** All at the same time; it goes on when the longest is over. Lines wait for each other, so one of them at most speaks. */
export const together =
  (...beats: Beat[]): Beat =>
  time =>
    time.together(beats);

/** A thing moves, turns, grows, fades; without seconds it is so at once. */
export const moves =
  (thing: NodeSpec, to: Place, seconds = 0, easing?: Easing): Beat =>
  time => {
    time.change(thing, to, seconds, easing);
    time.pass(seconds);
  };

export const shows = (...things: NodeSpec[]): Beat => together(...things.map(thing => moves(thing, { active: true })));
export const hides = (...things: NodeSpec[]): Beat => together(...things.map(thing => moves(thing, { active: false })));

/** The number of a sound of the stories; some play until they are stopped. */
export const sound =
  (id: number): Beat =>
  time =>
    time.call('playSound', id);
export const stopSound =
  (id: number): Beat =>
  time =>
    time.call('stopSound', id);

/** A line of somebody who can't be seen. */
export const voice =
  (line: number): Beat =>
  time =>
    time.say(line);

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

/** An operation of the story's script, for what no other beat can do. */
export const call =
  (operation: string, ...args: unknown[]): Beat =>
  time =>
    time.call(operation, ...args);
