import { everyFrameEach } from '../time/loop';
import { FRAME, TOLERANCE, time } from '../time/time';
import { Component } from '../tree/component';
import { faults, guarded, whereIs } from '../tree/faults';
import { type Clip, type ClipEvent, type Key, valueAt } from './clip';

interface Binding {
  target: Record<string, unknown>;
  key: string;
  keys: readonly Key<unknown>[];
  yields: boolean;
  written?: unknown;
}

const players = everyFrameEach<ClipPlayer>('animate', player => player.step());

/** Plays clips on its node and its descendants, one at a time. It pauses while its node is hidden. */
export class ClipPlayer extends Component {
  clips: Clip[] = [];
  playsOnLoad = false;
  /** 0 stands still, 2 is double. */
  speed = 1;
  /** Pauses the whole player. */
  paused = false;
  /** Pauses the current clip. A clip runs only while neither pause is set. */
  held = false;
  /** Called when a clip has come to its end by itself. */
  onEnd: ((clip: Clip) => void) | null = null;
  private clip: Clip | null = null;
  private bindings: Binding[] = [];
  private plays = false;
  private at = 0;
  private jumped = false;
  private round = 1;
  /** The time up to which this round's events have been delivered. */
  private told = -1;
  private touchedIn = -1;

  override onLoad() {
    for (const each of this.clips) this.bind(each);
    if (this.playsOnLoad) this.play();
  }
  override onEnable() {
    players.add(this);
  }
  override onDisable() {
    players.delete(this);
  }

  get isPlaying() {
    return this.plays;
  }

  /** Plays a clip by index or name, the first by default, from its start or another second. Clears both pauses. */
  play(which: number | string | Clip = 0, from?: number) {
    const found =
      typeof which === 'number' ? this.clips[which] : this.clips.find(each => each === which || each.name === which);
    this.stop();
    if (!found) return console.error(`${whereIs(this)}: no clip ${typeof which === 'object' ? which.name : which}`);
    this.clip = found;
    this.bindings = this.bind(found);
    this.plays = true;
    this.paused = this.held = this.jumped = false;
    this.at = 0;
    this.round = 1;
    this.told = -1;
    this.touchedIn = time.frame;
    if (from !== undefined) this.time = from;
    this.show();
  }

  /** Stops the clip at its current time. */
  stop() {
    this.plays = false;
  }

  /** The clip's time in seconds. Setting it takes effect in the next frame, which also delivers the skipped events. */
  get time() {
    return this.at;
  }
  set time(seconds: number) {
    this.at = seconds;
    this.jumped = true;
    this.touchedIn = time.frame;
  }

  /** Applies the values of the current time at once, without delivering events. */
  show() {
    this.write(true);
  }

  private write(all: boolean) {
    for (const binding of this.bindings) {
      const value = valueAt(binding.keys, this.at);
      if (all || !binding.yields || value !== binding.written) binding.target[binding.key] = binding.written = value;
    }
  }

  step() {
    if (!this.plays || this.paused || this.held || this.touchedIn === time.frame) return;
    const { jumped } = this;
    if (!jumped) this.at += FRAME * this.speed;
    this.jumped = false;
    const clip = this.clip!;
    const due: ClipEvent[] = [];
    while (this.at + TOLERANCE >= clip.seconds && this.round < clip.times && clip.seconds > 0) {
      due.push(...this.passed(clip, clip.seconds));
      this.at = Math.max(0, this.at - clip.seconds);
      this.round++;
      this.told = -1;
    }
    const over = this.at + TOLERANCE >= clip.seconds;
    if (over) this.at = clip.seconds;
    due.push(...this.passed(clip, this.at));
    this.write(jumped);
    const { bindings } = this;
    const replaced = () => !this.plays || this.bindings !== bindings || !this.isValid;
    for (const event of due) {
      if (replaced()) return;
      this.deliver(event);
    }
    // an event that pauses the clip at its end delays the end
    if (!over || replaced() || this.paused || this.held || this.jumped) return;
    this.plays = false;
    if (this.onEnd)
      guarded(
        () => `${whereIs(this)}, end of "${clip.name}"`,
        () => this.onEnd?.(clip),
      );
  }

  private passed(clip: Clip, seconds: number): ClipEvent[] {
    const from = this.told;
    this.told = seconds + TOLERANCE;
    return clip.events.filter(([at]) => at > from && at <= this.told);
  }

  private deliver([, operation, ...args]: ClipEvent) {
    for (const component of [...this.node.components]) {
      const act = (component as unknown as Record<string, unknown>)[operation];
      if (typeof act !== 'function' || !component.isValid) continue;
      guarded(
        () => `${whereIs(component)}.${operation}, called by a clip`,
        () => act.apply(component, args),
      );
    }
  }

  private bind(clip: Clip): Binding[] {
    return clip.tracks.flatMap(({ path, type, values, yields = false }) => {
      const node = path ? this.node.find(path) : this.node;
      const target = type && node ? node.get(type) : node;
      if (target) return Object.entries(values).map(([key, keys]) => ({ target: target as never, key, keys, yields }));
      faults.report(new Error(`no "${path}"${type ? ` with ${type.name}` : ''}`), `${whereIs(this)}, "${clip.name}"`);
      return [];
    });
  }
}
