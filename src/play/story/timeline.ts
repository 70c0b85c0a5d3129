import {
  type Clip,
  type ClipEvent,
  clip,
  type Easing,
  type Key,
  linear,
  type NodeSpec,
  type Place,
  type Track,
} from '#engine';
import { lineOf } from './lines';

/** Apart by this, things wait for each other even at the top speed of the debug panel. */
const BREATH = 0.15;
const FPS = 60;
export const SOUNDS = { bubble: 1, steps: 2, running: 3 };

/** Something that happens in a story; it writes down what, and lets the time pass that it takes. */
export type Beat = (time: Timeline) => void;

type Value = keyof Place;
type Lane = { rest: unknown; keys: Key<unknown>[] };

const usual: Place = { x: 0, y: 0, angle: 0, scaleX: 1, scaleY: 1, opacity: 255, active: true, zIndex: 0 };

/** "scale" stands for both scales. */
const spread = ({ scale, ...rest }: Place): Place =>
  scale === undefined ? rest : { scaleX: scale, scaleY: scale, ...rest };

/** The clip of a story while it is written: what is called when, and how things change. */
export class Timeline {
  private readonly events: ClipEvent[] = [];
  private readonly lanes = new Map<NodeSpec, Map<Value, Lane>>();
  private start = 0;
  /** Counted from the start, so that things fall on the frames in which they show. */
  private frame = 0;
  private heldAt = 0;
  /** A line is up that the clip doesn't wait for. */
  private speaking: (() => void) | null = null;

  get now() {
    return this.start + this.frame / FPS;
  }

  /** A new segment: everything is again as its description says. */
  begin(seconds: number) {
    if (seconds < this.now) throw new Error(`second ${seconds}: what comes before lasts until ${this.now.toFixed(2)}`);
    this.start = seconds;
    this.frame = this.heldAt = 0;
    for (const lanes of this.lanes.values()) {
      for (const { rest, keys } of lanes.values()) keys.push([seconds, keys.at(-1)![1]], [seconds, rest]);
    }
  }

  pass(seconds: number) {
    this.frame += Math.round(seconds * FPS);
  }

  play(beats: readonly Beat[]) {
    for (const beat of beats) beat(this);
  }

  /** All begin now; it is over with the longest. */
  together(beats: readonly Beat[]) {
    const from = this.frame;
    let end = from;
    for (const beat of beats) {
      this.frame = from;
      beat(this);
      end = Math.max(end, this.frame);
    }
    this.frame = end;
  }

  /** Calls an operation of the story or of its script. */
  call(operation: string, ...args: unknown[]) {
    this.events.push([this.now, operation, ...args]);
  }

  /** One that holds the clip: the next thing that could get in its way keeps a distance. */
  hold(operation: string, ...args: unknown[]) {
    this.frame = Math.max(this.frame, this.heldAt + Math.round(BREATH * FPS));
    this.call(operation, ...args);
    this.heldAt = this.frame;
  }

  /** `ended` is for the speaker, once the line is over. */
  say(line: number, ended = () => {}) {
    const { isPause } = lineOf(line);
    this.finishLine();
    this.hold('showText', line);
    this.call('playSound', SOUNDS.bubble);
    this.speaking = ended;
    if (isPause) this.endLine();
  }

  /** Whoever talks on while things move gets time to come to an end. */
  finishLine() {
    if (!this.speaking) return;
    this.hold('finishText');
    this.endLine();
  }

  private endLine() {
    const ended = this.speaking;
    this.speaking = null;
    this.frame++;
    ended?.();
  }

  /** From what it is now to these values; it takes no time of the story's. */
  change(thing: NodeSpec, to: Place, seconds = 0, easing: Easing = linear) {
    for (const [key, value] of Object.entries(spread(to)) as [Value, unknown][]) {
      const { keys } = this.laneOf(thing, key);
      keys.push([this.now, keys.at(-1)![1]], [this.now + Math.round(seconds * FPS) / FPS, value, easing]);
    }
  }

  /** What a value has come to. */
  valueOf_(thing: NodeSpec, key: Value) {
    return this.laneOf(thing, key).keys.at(-1)![1];
  }

  clip(name: string, root: NodeSpec): Clip {
    const tracks = [...this.lanes].map(
      ([thing, lanes]): Track => ({
        path: pathTo(thing, root),
        type: null,
        values: Object.fromEntries([...lanes].map(([key, { keys }]) => [key, keys])),
        yields: true,
      }),
    );
    return clip(name, { tracks, events: this.events });
  }

  private laneOf(thing: NodeSpec, key: Value): Lane {
    const lanes = this.lanes.get(thing) ?? new Map<Value, Lane>();
    this.lanes.set(thing, lanes);
    const rest = spread(thing.props)[key] ?? usual[key];
    const lane = lanes.get(key) ?? { rest, keys: [[this.start, rest]] };
    lanes.set(key, lane);
    return lane;
  }
}

/** The names on the way down; each must be the only one of its kind there. */
function pathTo(thing: NodeSpec, root: NodeSpec): string {
  const search = (from: NodeSpec): NodeSpec[] | null => {
    for (const child of from.children) {
      const below = child === thing ? [] : search(child);
      if (below) return [child, ...below];
    }
    return null;
  };
  const way = search(root);
  if (!way) throw new Error(`"${thing.name}" moves, but it is no part of the scene`);
  for (const [i, { name }] of way.entries()) {
    const siblings = (way[i - 1] ?? root).children;
    if (siblings.filter(each => each.name === name).length > 1) throw new Error(`"${name}" moves, but there are two`);
  }
  return way.map(({ name }) => name).join('/');
}
