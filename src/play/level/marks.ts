import { audio, bus, cubicIn, type Easing, type Node, type Point, pop, type Sound, type Tween, tween } from '#engine';
import { Front } from '../../frame/layers';
import { type LevelScript, tellWin } from './levelScript';
import { type Reason, sayWhy } from './reason';

/** The size from which a mark grows that fades in first. */
const SMALL = 0.3;

/** How a mark grows in. Without these it pops up from nothing. */
interface Growth {
  /** Seconds in which it grows. */
  grow?: number;
  /** Its full size. */
  scale?: number;
  easing?: Easing;
  /** Seconds in which it fades in, still small, before it grows. */
  fade?: number;
}

/** Puts a mark above all its siblings, a held one included. */
function toFront(mark: Node) {
  mark.index = Number.POSITIVE_INFINITY;
  mark.zIndex = Front.Mark;
}

/** Makes a mark small and lets it grow; before that it waits, and `begun` is called. */
export function growIn(
  mark: Node,
  { grow = 0.3, scale = 1, easing = pop, fade }: Growth = {},
  wait = 0,
  begun = () => {},
): Tween<Node> {
  Object.assign(mark, { active: true, scale: 0 }, fade && { scale: SMALL, opacity: 0 });
  const steps = tween(mark);
  wait > 0 ? steps.wait(wait).call(begun) : begun();
  if (fade) steps.to(fade, { opacity: 255 });
  return steps.to(grow, { scale }, easing);
}

/** The timing of a win, in seconds. */
export interface WinTimes extends Pick<Growth, 'fade'> {
  /** Until the mark is shown, at scale 0. */
  start: number;
  /** From there until "game_success1", the sound and the mark's growth. */
  before: number;
  /** From the full-grown mark until "game_success2". */
  after: number;
  /** Raises the mark above its siblings. */
  front?: boolean;
  /** Sends no "game_success2": the level does that after its own end picture. */
  open?: boolean;
  /** Sends no "game_success1". */
  quiet?: boolean;
}

/** The timing of a win that leaves a moment more to take in the scene's ending. */
export const SLOW_WIN: WinTimes = { start: 0.5, before: 0.2, after: 2 };

/** Decides a level as won: the right mark grows in, "game_success1" goes out with its sound, then "game_success2". */
export function showRight(
  level: LevelScript,
  mark: Node,
  sound: Sound | undefined,
  { start, before, after, front, open, quiet, fade }: WinTimes,
  begin = () => {},
) {
  const announce = () => {
    level.isWon = true;
    if (!quiet) bus.emit('game_success1');
    audio.effect(sound);
  };
  const appear = () => {
    begin();
    if (front !== false) toFront(mark);
    const steps = growIn(mark, { fade }, before, announce);
    if (!open) steps.wait(after).call(() => bus.emit('game_success2'));
  };
  tellWin(level);
  start > 0 ? level.after(start, appear) : appear();
}

/** Ends an `open` win: the end picture fades in, stays for `hold` seconds, then "game_success2" goes out. */
export function closeWithPicture(picture: Node, hold: number) {
  tween(picture)
    .show()
    .wait(0.2)
    .to(0.7, { opacity: 255 })
    .wait(hold)
    .call(() => bus.emit('game_success2'));
}

interface Closing {
  /** The size from which it closes. */
  from?: number;
  seconds?: number;
  easing?: Easing;
  /** Px by which it rises while it fades in; 0 for a ring that is solid and in place from the start. */
  rise?: number;
}

/** A ring closes in on a find, where it stands. Steps added to the returned tween run when it has closed. */
export function closeRing(
  ring: Node,
  { from = 2, seconds = 0.3, easing = cubicIn, rise = 30 }: Closing = {},
): Tween<Node> {
  const { scaleX: scale, y } = ring;
  Object.assign(ring, { active: true, scale: from }, rise && { opacity: 50, y: y - rise });
  return tween(ring).together(
    close => close.to(seconds, { scale }, easing),
    come => come.to(seconds, rise ? { opacity: 255, y } : {}),
  );
}

/** Ticks off a find: after a moment its hidden tick pops up with the sound, and `ticked` is called. */
export function tickOff(tick: Node, sound: Sound | undefined, ticked = () => {}, seconds = 0.3) {
  growIn(tick, { scale: tick.scale, grow: seconds }, seconds, () => {
    audio.effect(sound);
    ticked();
  });
}

interface WrongPop extends Growth, Reason {
  /** A position in the mark's parent; without one the mark shows where it stands. */
  at?: Point;
  /** False leaves it in its place among its siblings. */
  front?: boolean;
  /** Seconds that the mark stays; Infinity leaves it there. */
  hold?: number;
  /** Seconds in which it shrinks away; it then stays active. Without them it is hidden at once. */
  shrink?: number;
  /** Called when the mark has its full size. */
  grown?: () => void;
}

/**
 * The wrong mark pops up and goes; a further call restarts the pop. Steps added to the returned tween run when it has
 * gone.
 */
export function popWrong(
  mark: Node,
  sound: Sound | undefined,
  { at, front, hold = 0.5, shrink, grown, why, ...growth }: WrongPop = {},
): Tween<Node> {
  mark.stopTweens();
  placeWrong(mark, sound, at, front);
  if (why) sayWhy(mark, why);
  const steps = growIn(mark, growth);
  if (grown) steps.call(grown);
  if (!Number.isFinite(hold)) return steps;
  steps.wait(hold);
  if (!shrink) return steps.hide();
  const { fade } = growth;
  return fade ? steps.to(shrink, { scale: SMALL }).to(fade, { opacity: 0 }) : steps.to(shrink, { scale: 0 });
}

/** The wrong mark of a level that only a restart can win now: it stays, and "level-lost" tells the level screen. */
export function showLost(mark: Node, sound: Sound | undefined, why?: string) {
  popWrong(mark, sound, { why, hold: Number.POSITIVE_INFINITY, grown: () => bus.emit('level-lost') });
}

/** Shows the mark at scale 0, as a rule above its siblings, with its sound. */
export function placeWrong(mark: Node, sound: Sound | undefined, at?: Point, front = true) {
  if (at) mark.position = at;
  mark.active = true;
  mark.scale = 0;
  if (front) toFront(mark);
  audio.effect(sound);
}
