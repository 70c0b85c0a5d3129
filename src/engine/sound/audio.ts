import { clock, type Timer } from '../device/clock';
import { device } from '../device/device';
import { onReset } from '../reset';
import { everyFrame } from '../time/loop';
import type { Component } from '../tree/component';
import { faults, guarded } from '../tree/faults';
import type { Sound } from './sound';

/** The audio backend. Without one the game runs the same, in silence. */
export interface Speaker {
  /** False while the browser waits for a first tap: effects are dropped, music starts with the tap. */
  readonly open: boolean;
  /** `from` is the second of the file to start at. */
  play(id: number, sound: Sound, how: { loop: boolean; from: number; volume: number }): void;
  stop(id: number): void;
  setVolume(id: number, volume: number): void;
}

interface Options {
  loop?: boolean;
  /** The sound stops when this is destroyed. */
  tiedTo?: Component;
  /** Called at the sound's own end; never for a loop or one that was stopped. */
  ended?: () => void;
}

interface Playing extends Options {
  what: 'effect' | 'music';
  sound: Sound;
  loop: boolean;
  volume: number;
  /** Seconds played before the last pause. */
  played: number;
  /** When it was started or resumed; null while it is paused. */
  since: number | null;
  end?: Timer;
}

/** An entry of the log, which tells what was heard lately. */
export interface SoundNote {
  what: 'effect' | 'music' | 'stop' | 'volume' | 'pause' | 'resume';
  id: number;
  sound: string;
  loop?: boolean;
  volume?: number;
}

const KEPT_NOTES = 500;
/** Seconds; less than a frame. */
const AT_ONCE = 0.01;
let speaker: Speaker | null = null;
let count = 0;
let music = 0;
let playing = new Map<number, Playing>();
let holdsLoops = false;
/** What is to start or resume meanwhile, as after a host's video, waits for the game's return. */
let isInBackground = false;

const isLoopedEffect = ({ what, loop }: Playing) => loop && what === 'effect';
const isHeld = (one: Playing) => isInBackground || (holdsLoops && isLoopedEffect(one));

function note(what: SoundNote['what'], id: number, sound: Sound, more: Partial<SoundNote> = {}) {
  audio.notes.push({ what, id, sound: sound.name, ...more });
  if (audio.notes.length > KEPT_NOTES) audio.notes.shift();
}

const secondsOf = ({ played, since }: Playing) =>
  played + (since === null ? 0 : Math.max(0, clock.now() - since) / 1000);

/** The same effect twice at once would only be louder: the first is heard for both. */
const twinOf = (one: Playing) =>
  [...playing].find(
    ([, other]) =>
      other !== one &&
      other.since !== null &&
      other.sound === one.sound &&
      [one, other].every(({ what, loop }) => what === 'effect' && !loop) &&
      Math.abs(secondsOf(other) - secondsOf(one)) < AT_ONCE,
  );

const speak = (id: number, one: Playing) =>
  speaker?.play(id, one.sound, { loop: one.loop, from: secondsOf(one), volume: one.volume });

function run(id: number, one: Playing) {
  if (!twinOf(one)) speak(id, one);
  one.since = clock.now();
  if (one.loop) return;
  one.end = clock.after((one.sound.seconds - one.played) * 1000, () => {
    playing.delete(id);
    if (one.ended) guarded(() => `end of sound "${one.sound.name}"`, one.ended!);
  });
}

function pause(id: number, one: Playing) {
  if (one.since === null) return;
  const played = secondsOf(one);
  one.played = one.loop ? played % one.sound.seconds : played;
  one.since = null;
  one.end?.stop();
  speaker?.stop(id);
  note('pause', id, one.sound);
}

function resume(id: number, one: Playing) {
  if (one.since !== null || isHeld(one)) return;
  run(id, one);
  note('resume', id, one.sound);
}

function start(what: Playing['what'], sound: Sound | null | undefined, options: Options, loop: boolean): number {
  if (!sound) return 0;
  if (!sound.file) {
    faults.report(new Error(`no sound "${sound.name}"`), 'a scene');
    return 0;
  }
  if (what === 'effect' && speaker && !speaker.open) return 0;
  const id = ++count;
  const one: Playing = { ...options, what, sound, loop, volume: 1, played: 0, since: null };
  playing.set(id, one);
  note(what, id, sound, { loop });
  if (!isHeld(one)) run(id, one);
  return id;
}

function stop(id: number) {
  const one = playing.get(id);
  if (!one) return;
  const twin = one.since !== null && twinOf(one);
  one.end?.stop();
  playing.delete(id);
  speaker?.stop(id);
  if (twin && twin[0] > id) speak(...twin);
  note('stop', id, one.sound);
}

/** The default operations, which the game may replace. */
const original = {
  /** Plays a sound and returns its ID, or 0 when nothing was played. */
  effect: (sound: Sound | null | undefined, options: Options = {}): number =>
    start('effect', sound, options, options.loop ?? false),

  /** Plays music, one piece at a time; it loops by default. */
  music(sound: Sound | null | undefined, options: Options = {}): number {
    const id = start('music', sound, options, options.loop ?? true);
    if (!id) return 0;
    stop(music);
    music = id;
    return id;
  },

  resumeAll() {
    for (const [id, one] of playing) resume(id, one);
  },
};

/** The game's audio player. Calls with an unknown ID do nothing. */
export const audio = {
  ...original,
  notes: [] as SoundNote[],

  use(other: Speaker | null) {
    speaker = other;
  },
  stop,
  stopMusic: () => stop(music),
  stopAll() {
    for (const id of [...playing.keys()]) stop(id);
  },
  isPlaying: (id: number) => playing.has(id),

  /** 1 is the sound as it is; more is louder. */
  setVolume(id: number, volume: number) {
    const one = playing.get(id);
    if (!one || !Number.isFinite(volume)) return;
    one.volume = Math.max(0, volume);
    speaker?.setVolume(id, one.volume);
    note('volume', id, one.sound, { volume });
  },

  /** Pauses what is playing now; sounds started later still play. */
  pauseAll() {
    for (const [id, one] of playing) pause(id, one);
  },

  /** While this is on, effects that loop are silent: the steps of somebody who stands still. */
  holdLoops(on: boolean) {
    if (on === holdsLoops) return;
    holdsLoops = on;
    for (const [id, one] of playing) {
      if (isLoopedEffect(one)) (on ? pause : resume)(id, one);
    }
  },
};

device.hidden.atLast = () => {
  isInBackground = true;
  audio.pauseAll();
};
device.shown.atLast = () => {
  isInBackground = false;
  audio.resumeAll();
};

everyFrame('end', () => {
  for (const [id, { tiedTo }] of playing) if (tiedTo && !tiedTo.isValid) stop(id);
});

onReset(() => {
  audio.stopAll();
  Object.assign(audio, original);
  audio.notes = [];
  count = music = 0;
  holdsLoops = isInBackground = false;
  playing = new Map();
});
