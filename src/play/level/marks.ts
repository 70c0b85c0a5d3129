import { audio, bus, type Component, type Node, type Point, pop, type Sound, tween } from '#engine';

/** Both index and zIndex of a mark: above all its siblings, a held one included. */
const FRONT = 200;

/** When a won level says so, in seconds: the mark shows, the sound comes, the mark has stood long enough. */
export interface WinTimes {
  start: number;
  before: number;
  after: number;
  /** Raises the mark above its siblings. */
  front?: boolean;
  /** Leaves the end to the level, which closes with a picture of its own. */
  open?: boolean;
}

/** The right mark grows in, "game_success1" goes out with its sound, then "game_success2". */
export function showRight(level: Component, mark: Node, sound: Sound | undefined, times: WinTimes, begin = () => {}) {
  const appear = () => {
    begin();
    mark.active = true;
    mark.scale = 0;
    if (times.front !== false) mark.index = mark.zIndex = FRONT;
    const steps = tween(mark)
      .wait(times.before)
      .call(() => {
        bus.emit('game_success1');
        audio.effect(sound);
      })
      .to(0.3, { scale: 1 }, pop);
    if (!times.open) steps.wait(times.after).call(() => bus.emit('game_success2'));
  };
  times.start > 0 ? level.after(times.start, appear) : appear();
}

interface WrongPop {
  /** In the mark's parent's space; without one it shows where it stands. */
  at?: Point;
  grow?: number;
  /** Seconds that it stays; Infinity leaves it there. */
  hold?: number;
  /** Right after it has grown. */
  grown?: () => void;
  /** Right after it has gone. */
  gone?: () => void;
}

/** The wrong mark pops up and goes; a further one starts it anew. */
export function popWrong(
  mark: Node,
  sound: Sound | undefined,
  { at, grow = 0.3, hold = 0.5, grown, gone }: WrongPop = {},
) {
  mark.stopTweens();
  placeWrong(mark, sound, at);
  const steps = tween(mark).to(grow, { scale: 1 }, pop);
  if (grown) steps.call(grown);
  if (Number.isFinite(hold)) steps.wait(hold).hide();
  if (gone) steps.call(gone);
}

/** Shows the mark at scale 0 above its siblings, with its sound. */
export function placeWrong(mark: Node, sound: Sound | undefined, at?: Point) {
  if (at) mark.position = at;
  mark.active = true;
  mark.scale = 0;
  mark.index = mark.zIndex = FRONT;
  audio.effect(sound);
}
