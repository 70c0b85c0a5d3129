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
import { SOUNDS } from './sounds';

/** Seconds between two events that hold the clip, so that they come one by one even at the debug panel's top speed. */
const BREATH = 0.15;
const FPS = 60;

/** One thing that happens in a story: it writes its events and keys into the timeline and advances it. */
export type Beat = (time: Timeline) => void;

/** How a line is shown, as the clip tells `showText`. */
export interface Staging {
  /** The path of the node that the bubble points at. */
  speaker?: string;
  below?: boolean;
}

interface Line {
  speaker?: NodeSpec;
  below?: boolean;
  /** Called at the point of the timeline where the line is over. */
  ended?: () => void;
}

type Value = keyof Place;
type Lane = { rest: unknown; keys: Key<unknown>[] };

const defaults: Place = { x: 0, y: 0, angle: 0, scaleX: 1, scaleY: 1, opacity: 255, active: true, zIndex: 0 };

/** "scale" stands for both scales. */
const spread = ({ scale, ...rest }: Place): Place =>
  scale === undefined ? rest : { scaleX: scale, scaleY: scale, ...rest };

/** Collects the events and keys of a story's beats, and makes a clip of them. */
export class Timeline {
  linesSaid = 0;
  /** Where the story stands before the last line; the segment's start until there is one. */
  private lineFrom = 0;
  private readonly events: ClipEvent[] = [];
  private readonly lanes = new Map<NodeSpec, Map<Value, Lane>>();
  private start = 0;
  /** Whole frames since the segment's start, so that every event falls exactly on a frame. */
  private frame = 0;
  private heldAt = 0;
  /** The line that is up while the clip runs on. */
  private speaking: Line | null = null;
  /** Above 0 inside `together` and `sayAside`, where a line holds nothing up. */
  private overlapping = 0;

  /** `root` is the node that will play the clip. */
  constructor(private readonly root: NodeSpec) {}

  get now() {
    return this.start + this.frame / FPS;
  }

  /** Starts a segment: every animated property returns to its described value. */
  begin(seconds: number) {
    if (seconds < this.now) throw new Error(`second ${seconds}: what comes before lasts until ${this.now.toFixed(2)}`);
    this.start = this.lineFrom = seconds;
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

  /** Starts all beats now and advances to the end of the longest, a line among them included. */
  together(beats: readonly Beat[]) {
    const { frame: from, speaking: earlier } = this;
    let end = from;
    this.overlapping++;
    for (const beat of beats) {
      this.frame = from;
      beat(this);
      end = Math.max(end, this.frame);
    }
    this.overlapping--;
    this.frame = end;
    if (this.speaking !== earlier && !this.overlapping) this.finishLine();
  }

  /** Calls an operation of the story or of its script. */
  call(operation: string, ...args: unknown[]) {
    this.events.push([this.now, operation, ...args]);
  }

  /** Calls an operation that holds the clip, a breath after the last such call at the earliest. */
  hold(operation: string, ...args: unknown[]) {
    this.frame = Math.max(this.frame, this.heldAt + Math.round(BREATH * FPS));
    this.call(operation, ...args);
    this.heldAt = this.frame;
  }

  /** A stage that is lost is told again from its last line. */
  replayLine() {
    this.events.push([this.lineFrom, 'saveHere', this.lineFrom]);
  }

  say(id: number, line: Line = {}) {
    const { speaker, below } = line;
    const { isPause } = lineOf(id);
    if (isPause && this.overlapping) throw new Error(`line ${id} is said while others act: its isPause must be 0`);
    const staging: Staging = { speaker: speaker && pathTo(speaker, this.root), below };
    this.finishLine();
    const before = this.now;
    this.hold('showText', id, staging);
    // a jump swallows what happens in its own frame
    this.lineFrom = Math.min(before, this.now - 1 / FPS);
    this.call('playSound', SOUNDS.bubble);
    this.linesSaid++;
    this.speaking = line;
    if (isPause) this.endLine();
  }

  /** Plays a beat whose line nothing waits for: it is up until it has been read, or until the next one replaces it. */
  sayAside(beat: Beat) {
    this.overlapping++;
    beat(this);
    this.overlapping--;
    this.endLine();
  }

  /** Waits for a line that the clip has run on under. */
  finishLine() {
    if (!this.speaking) return;
    this.hold('finishText');
    this.endLine();
  }

  private endLine() {
    const line = this.speaking;
    this.speaking = null;
    this.frame++;
    line?.ended?.();
  }

  /** Animates a node from its current values to these, without advancing the timeline. */
  change(thing: NodeSpec, to: Place, seconds = 0, easing: Easing = linear) {
    for (const [key, value] of Object.entries(spread(to)) as [Value, unknown][]) {
      const { keys } = this.laneOf(thing, key);
      keys.push([this.now, keys.at(-1)![1]], [this.now + Math.round(seconds * FPS) / FPS, value, easing]);
    }
  }

  /** The last value that a beat has given a property. */
  latest(thing: NodeSpec, key: Value) {
    return this.laneOf(thing, key).keys.at(-1)![1];
  }

  clip(name: string): Clip {
    const tracks = [...this.lanes].map(
      ([thing, lanes]): Track => ({
        path: pathTo(thing, this.root),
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
    const rest = spread(thing.props)[key] ?? defaults[key];
    const lane = lanes.get(key) ?? { rest, keys: [[this.start, rest]] };
    lanes.set(key, lane);
    return lane;
  }
}

/** The path from the root to a node. Throws if a name on it is ambiguous. */
function pathTo(thing: NodeSpec, root: NodeSpec): string {
  const search = (from: NodeSpec): NodeSpec[] | null => {
    for (const child of from.children) {
      const below = child === thing ? [] : search(child);
      if (below) return [child, ...below];
    }
    return null;
  };
  const way = search(root);
  if (!way) throw new Error(`"${thing.name}" moves or speaks, but it is no part of the scene`);
  for (const [i, { name }] of way.entries()) {
    const siblings = (way[i - 1] ?? root).children;
    if (siblings.filter(each => each.name === name).length > 1) throw new Error(`"${name}" moves, but there are two`);
  }
  return way.map(({ name }) => name).join('/');
}
