import {
  audio,
  bus,
  type Component,
  cubicIn,
  type Node,
  type Point,
  pop,
  type Sound,
  type Tween,
  tween,
} from '#engine';
import { Front } from '../../frame/layers';

/** Puts a mark above all its siblings, a held one included. */
function toFront(mark: Node) {
  mark.index = Number.POSITIVE_INFINITY;
  mark.zIndex = Front.Mark;
}

/** The timing of a win, in seconds. */
export interface WinTimes {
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

/** The right mark grows in, "game_success1" goes out with its sound, then "game_success2". */
export function showRight(level: Component, mark: Node, sound: Sound | undefined, times: WinTimes, begin = () => {}) {
  const appear = () => {
    begin();
    mark.active = true;
    mark.scale = 0;
    if (times.front !== false) toFront(mark);
    const steps = tween(mark)
      .wait(times.before)
      .call(() => {
        if (!times.quiet) bus.emit('game_success1');
        audio.effect(sound);
      })
      .to(0.3, { scale: 1 }, pop);
    if (!times.open) steps.wait(times.after).call(() => bus.emit('game_success2'));
  };
  times.start > 0 ? level.after(times.start, appear) : appear();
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

/** A ring closes in on a find, where it stands. Steps added to the returned tween run when it has closed. */
export function closeRing(ring: Node): Tween<Node> {
  const { scaleX: scale, y } = ring;
  Object.assign(ring, { active: true, opacity: 50, scale: 2, y: y - 30 });
  return tween(ring).together(
    shrink => shrink.to(0.3, { scale }, cubicIn),
    rise => rise.to(0.3, { opacity: 255, y }),
  );
}

/** Ticks off a filled slot: after 0.3 s its hidden child "right" pops up with the sound, and `ticked` is called. */
export function tickOff(slot: Node, sound: Sound | undefined, ticked = () => {}) {
  const tick = slot.child('right')!;
  const { scale } = tick;
  Object.assign(tick, { active: true, scale: 0 });
  tween(tick)
    .wait(0.3)
    .call(() => {
      audio.effect(sound);
      ticked();
    })
    .to(0.3, { scale }, pop);
}

interface WrongPop {
  /** A position in the mark's parent; without one the mark shows where it stands. */
  at?: Point;
  grow?: number;
  /** Seconds that the mark stays; Infinity leaves it there. */
  hold?: number;
  /** Seconds in which it shrinks away; it then stays active at scale 0. Without them it is hidden at once. */
  shrink?: number;
  /** Called when the mark has its full size. */
  grown?: () => void;
  /** Called when the mark has gone. */
  gone?: () => void;
}

/** The wrong mark pops up and goes; a further call restarts the pop. */
export function popWrong(
  mark: Node,
  sound: Sound | undefined,
  { at, grow = 0.3, hold = 0.5, shrink, grown, gone }: WrongPop = {},
) {
  mark.stopTweens();
  placeWrong(mark, sound, at);
  const steps = tween(mark).to(grow, { scale: 1 }, pop);
  if (grown) steps.call(grown);
  if (shrink) steps.wait(hold).to(shrink, { scale: 0 });
  else if (Number.isFinite(hold)) steps.wait(hold).hide();
  if (gone) steps.call(gone);
}

/** The wrong mark of a level that only a restart can win now: it stays, and "level-lost" tells the level screen. */
export function showLost(mark: Node, sound: Sound | undefined) {
  popWrong(mark, sound, { hold: Number.POSITIVE_INFINITY, grown: () => bus.emit('level-lost') });
}

/** Shows the mark at scale 0 above its siblings, with its sound. */
export function placeWrong(mark: Node, sound: Sound | undefined, at?: Point) {
  if (at) mark.position = at;
  mark.active = true;
  mark.scale = 0;
  toFront(mark);
  audio.effect(sound);
}
