import { audio, type Speaker } from '../sound/audio';
import { type Sound, sounds } from '../sound/sound';

interface Voice {
  gain: GainNode;
  source?: AudioBufferSourceNode;
}

/** Anything that a browser may take for a first tap. */
const TAPS = ['pointerdown', 'pointerup', 'touchend', 'click', 'keydown'];

/** Seconds. Longer sounds, such as music, are fetched only when they are played. */
const LONGEST_AHEAD = 5;
/** The first tap often leaves the screen whose music it unlocks. That music is fetched if it still plays after so many ms. */
const MUSIC_DELAY = 1000;
/** A short sound may come this late, in seconds. */
const PATIENCE = 0.3;

class WebSpeaker implements Speaker {
  readonly context = new AudioContext();
  private readonly buffers = new Map<string, Promise<AudioBuffer | null>>();
  private readonly voices = new Map<number, Voice>();
  private ahead: Promise<unknown> = Promise.resolve();

  constructor() {
    // stays on for the whole run: a phone may suspend audio at any time, and resumes it at a tap
    for (const tap of TAPS) {
      window.addEventListener(tap, () => void (this.open || this.context.resume().catch(() => {})), true);
    }
    // the first screen comes before its sounds, and what is played now before what may be played
    const begin = () =>
      sounds.fetchAhead(sound => {
        if (sound.seconds <= LONGEST_AHEAD) this.ahead = this.ahead.then(() => this.buffer(sound));
      });
    window.addEventListener('pointerdown', begin, { once: true });
  }

  get open() {
    return this.context.state === 'running';
  }

  private async untilOpen() {
    while (!this.open)
      await new Promise(changed => this.context.addEventListener('statechange', changed, { once: true }));
  }

  /** What is started while the browser still waits for a tap begins after that tap. */
  async play(id: number, sound: Sound, { loop, from, volume }: Parameters<Speaker['play']>[2]) {
    const gain = this.context.createGain();
    gain.gain.value = volume;
    gain.connect(this.context.destination);
    const voice: Voice = { gain };
    this.voices.set(id, voice);
    if (!this.open) {
      await this.untilOpen();
      if (!this.buffers.has(sound.file?.address ?? '')) await new Promise(later => setTimeout(later, MUSIC_DELAY));
      if (this.voices.get(id) !== voice) return;
    }
    const asked = this.context.currentTime;
    const buffer = await this.buffer(sound);
    if (!buffer || this.voices.get(id) !== voice) return;
    // by now it would be over, and only disturb what has come since
    if (!loop && this.context.currentTime - asked > Math.max(sound.seconds - from, PATIENCE)) return this.stop(id);
    const { length, loopFrom = 0 } = sound.file!;
    const source = this.context.createBufferSource();
    Object.assign(source, { buffer, loop, loopStart: loopFrom, loopEnd: loopFrom + length });
    source.connect(gain);
    source.onended = () => this.voices.get(id) === voice && this.stop(id);
    source.start(0, loopFrom + from);
    voice.source = source;
  }

  stop(id: number) {
    const voice = this.voices.get(id);
    this.voices.delete(id);
    voice?.source?.stop();
    voice?.gain.disconnect();
  }

  setVolume(id: number, volume: number) {
    const voice = this.voices.get(id);
    if (voice) voice.gain.gain.value = volume;
  }

  /** A file that fails to load stays silent, and is requested again when it is next played. */
  private buffer(sound: Sound): Promise<AudioBuffer | null> {
    const address = sound.file?.address;
    if (!address) return Promise.resolve(null);
    let buffer = this.buffers.get(address);
    if (!buffer) {
      buffer = this.load(address).catch(error => {
        console.error(`sound "${sound.name}" can't be played`, error);
        this.buffers.delete(address);
        return null;
      });
      this.buffers.set(address, buffer);
    }
    return buffer;
  }

  private async load(address: string) {
    const answer = await fetch(address);
    if (!answer.ok) throw new Error(`${address}: ${answer.status}`);
    return this.context.decodeAudioData(await answer.arrayBuffer());
  }
}

let speaker: WebSpeaker | undefined;

/** Turns the page's sound on. Where the browser has none to give, the game stays silent. */
export function startSound() {
  try {
    speaker = new WebSpeaker();
    audio.use(speaker);
  } catch (error) {
    console.warn(error);
  }
}

/** Silences the page permanently. */
export function stopSound() {
  void speaker?.context.close();
}
