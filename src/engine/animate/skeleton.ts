import { everyFrame, everyFrameEach } from '../time/loop';
import { FRAME } from '../time/time';
import { Component } from '../tree/component';
import { faults, guarded, whereIs } from '../tree/faults';
import type { Node } from '../tree/node';
import { type NodeSpec, node, type PartSpec, type Place, part } from '../tree/scene';
import { type Motion, once, type PartValues, type Skeletal, type SkeletalAnimation } from './skeletonData';
import { Parts } from './skeletonParts';
import { type Play, SkeletonTrack } from './skeletonTrack';

const skeletons = everyFrameEach<Skeleton>('animate', skeleton => skeleton.step());
everyFrame('layout', () => {
  for (const skeleton of skeletons) skeleton.catchUp();
});

/**
 * Shows parts in a tree and moves them by named animations, on four tracks: a higher one overrides what it
 * moves. It stands still while its node is hidden.
 */
export class Skeleton extends Component {
  /** Plays when the display is live for the first time. */
  animation = '';
  times = -1;
  /** 0 stands still, 2 is double. */
  speed = 1;
  paused = false;
  /** Called when an animation has come to its end by itself, and after each round of an endless one. */
  onEnd: ((animation: string, track: number) => void) | null = null;
  protected parts: Parts | null = null;
  private shown: Skeletal | null = null;
  private worn = '';
  private readonly tracks = [0, 1, 2, 3].map(() => new SkeletonTrack());
  private readonly blends = new Map<string, number>();
  private tint = '#ffffff';
  private stale = true;

  /** Replaces the old parts with new data and stops their animations. */
  get data(): Skeletal | null {
    return this.shown;
  }
  set data(data: Skeletal | null) {
    this.shown = data;
    if (this.parts) for (const track of this.tracks) track.clear();
    this.parts?.root.destroy();
    this.parts = null;
    if (this.node) this.build();
  }

  override onLoad() {
    if (!this.parts) this.build();
    if (this.animation && !this.current()) this.play(this.animation, this.times);
  }
  override onEnable() {
    skeletons.add(this);
  }
  override onDisable() {
    skeletons.delete(this);
  }

  /** Plays an animation `times` times; 0 loops, −1 uses the count in the data. */
  play(name: string, times = -1) {
    this.begin(0, this.playOf(name, times));
  }

  /** Plays on one track: 0 body, 1 face, 2 second hand, 3 first hand. */
  set(track: number, name: string, loops = false) {
    this.begin(track, this.playOf(name, loops ? 0 : 1));
  }

  /** Queues an animation behind the one that plays on the track. */
  queue(track: number, name: string, loops = false) {
    this.tracks[track]!.queue(this.playOf(name, loops ? 0 : 1));
    this.stale = true;
  }

  /** How long one animation takes to turn into another; without this the change is at once. */
  setBlend(from: string, to: string, seconds: number) {
    this.blends.set(`${from} ${to}`, seconds);
  }

  /** The animation that a track shows, also when it has ended. */
  current(track = 0): string {
    return this.tracks[track]!.now?.name ?? '';
  }

  /** The length of a track's animation. */
  seconds(track = 0): number {
    return this.tracks[track]!.now?.seconds ?? 0;
  }

  get skin(): string {
    return this.worn;
  }
  set skin(name: string) {
    this.worn = name;
    if (this.parts) this.dress(name);
  }

  hasSkin(name: string): boolean {
    return name in (this.shown?.skins ?? {});
  }

  /** Resets the poses that finished animations left behind. */
  reset() {
    for (const track of this.tracks) if (track.over) track.clear();
    this.stale = true;
  }

  /** A bone or slot by name, where it stands at this moment. */
  part(name: string): Node | null {
    if (this.stale) this.pose();
    return this.parts?.get(name) ?? null;
  }

  /** Called once a frame. */
  step() {
    const still = this.paused || this.tracks.every(track => track.isStill);
    if (!still) this.tracks.forEach(this.stepTrack);
    if (!still || this.stale || this.tint !== this.node.color) this.pose();
  }

  /** Shows what it was told after its step. */
  catchUp() {
    if (this.stale) this.pose();
  }

  /** Finds an animation by name; a puppet overrides this to parse the name. */
  protected find(name: string): SkeletalAnimation | undefined {
    return this.shown?.animations[name];
  }

  protected dress(name: string) {
    const { skins } = this.shown!;
    if (!this.hasSkin(name)) return faults.report(new Error(`no skin "${name}"`), whereIs(this));
    for (const each of Object.values(skins).flat()) this.rest(each, 'active', skins[name]!.includes(each));
  }

  /** Changes a part's rest value, which shows while no animation changes it. */
  protected rest<V extends keyof PartValues>(part: string, value: V, to: PartValues[V]) {
    this.parts!.value(part, value).rest = to;
    this.stale = true;
  }

  private build() {
    if (!this.shown) return;
    this.parts = new Parts(this.node, this.shown);
    if (this.worn) this.dress(this.worn);
    this.stale = true;
  }

  /** An unknown name plays as one still second, so that callers who wait for its end go on. */
  private playOf(name: string, times: number): Play {
    const found = this.find(name);
    if (!found) faults.report(new Error(`no animation "${name}"`), whereIs(this));
    const animation = found ?? once(1);
    const count = found && times >= 0 ? times : animation.times;
    return { ...animation, name, times: count || Number.POSITIVE_INFINITY };
  }

  private begin(track: number, play: Play) {
    this.tracks[track]!.play(play, this.blendOf(this.current(track), play.name));
    this.stale = true;
  }

  private readonly blendOf = (from: string, to: string) => this.blends.get(`${from} ${to}`) ?? 0;

  private readonly stepTrack = (track: SkeletonTrack, i: number) => {
    const tell = (name: string) =>
      guarded(
        () => `${whereIs(this)}, end of "${name}"`,
        () => this.onEnd?.(name, i),
      );
    track.step(FRAME * this.speed, tell, this.blendOf);
  };

  private pose() {
    const { parts } = this;
    if (!parts) return;
    this.stale = false;
    const find = (motion: Motion) => parts.value(motion.part, motion.value);
    parts.pose(() => {
      for (const track of this.tracks) track.pose(find);
    });
    if (this.tint !== this.node.color) parts.tint(this.node.color);
    this.tint = this.node.color;
  }
}

interface Start {
  animation?: string;
  times?: number;
  skin?: string;
}

/** A node with a skeletal display, and what it plays from the start. */
export const skeletal = (
  name: string,
  data: Skeletal,
  place: Place = {},
  start: Start = {},
  ...inside: (NodeSpec | PartSpec)[]
): NodeSpec => node(name, place, part(Skeleton, { data, ...start }), ...inside);
