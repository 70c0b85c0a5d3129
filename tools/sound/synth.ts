/** Where a tone starts, where it goes and, in between, what it passes half way. In Hz. */
type Pitch = number | [from: number, to: number] | [from: number, middle: number, to: number];

/** One tone of a sound; times in seconds, pitches in Hz. */
export interface Tone {
  pitch: Pitch;
  /** When it begins. */
  at?: number;
  wave?: keyof typeof waves;
  /** The times in which it swells, stays and dies away. */
  rise?: number;
  hold?: number;
  fade: number;
  /** Its volume in the mix. */
  loud?: number;
  /** Only what lies above or below this pitch is heard. */
  above?: number;
  below?: number;
  /** How hoarse it is, 0 to 1. */
  hoarse?: number;
}

export interface Sound {
  tones: Tone[];
  /** 1 is as loud as a right answer. */
  volume?: number;
  /** The length of a gapless loop, in seconds; tones that last longer ring on into the next round. */
  loop?: number;
}

const waves = { sine: 0, triangle: 1, saw: 2, reed: 3, noise: 4, square: 5 };

/** Encoders add silence at both ends, so a loop is padded there with this much more of itself. */
export const LOOP_MARGIN = 0.1;

const lasts = ({ rise = 0, hold = 0, fade }: Tone) => rise + hold + fade;

export const lengthOf = ({ tones, loop }: Sound) =>
  loop ?? Math.max(...tones.map(tone => (tone.at ?? 0) + lasts(tone)));

async function loadZzfx() {
  // the package opens the speakers when it is loaded; here it only computes
  Object.assign(globalThis, { AudioContext: class {} });
  const { ZZFX } = await import('zzfx');
  return ZZFX;
}

/** The slide and its change, in the synthesiser's units of 500 Hz a second, that lead through the pitches. */
function slides(pitch: Pitch, seconds: number) {
  if (typeof pitch === 'number') return { from: pitch, slide: 0, change: 0 };
  const [from] = pitch;
  const to = pitch.at(-1) ?? from;
  const middle = pitch.length === 3 ? pitch[1] : (from + to) / 2;
  return {
    from,
    slide: (4 * middle - 3 * from - to) / seconds / 500,
    change: (4 * (from + to - 2 * middle)) / seconds ** 2 / 500,
  };
}

/** Samples between -1 and 1. */
export async function synthesise(sound: Sound, rate: number): Promise<Float32Array> {
  const zzfx = await loadZzfx();
  Object.assign(zzfx, { sampleRate: rate, volume: 1 });
  const mix = new Float32Array(Math.round(lengthOf(sound) * rate));

  for (const tone of sound.tones) {
    const { at = 0, wave = 'sine', rise = 0, hold = 0, fade, loud = 1, above, below, hoarse = 0 } = tone;
    const { from, slide, change } = slides(tone.pitch, lasts(tone));
    const filter = above ? above / 2 : below ? -below / 2 : 0;
    const samples = zzfx.buildSamples(
      ...[loud, 0, from, rise, hold, fade, waves[wave], 1, slide, change, 0, 0, 0, hoarse, 0, 0, 0, 1, 0, 0, filter],
    );
    const start = Math.round(at * rate);
    const dying = fade * rate;
    samples.forEach((sample, i) => {
      const place = sound.loop ? (start + i) % mix.length : start + i;
      // struck things die away fast at first, then slowly
      const ring = Math.min(1, (samples.length - i) / dying) ** 2;
      if (place < mix.length) mix[place] = (mix[place] ?? 0) + sample * ring;
    });
  }
  return level(soften(mix, rate), rate, sound.volume ?? 1);
}

/** A low-pass filter: everything above some 5 kHz sounds shrill on a phone. */
function soften(samples: Float32Array, rate: number) {
  const share = 1 - Math.exp((-2 * Math.PI * 5000) / rate);
  let last = 0;
  return samples.map(sample => (last += (sample - last) * share));
}

/** Brings all sounds to the same loudness in their loudest twentieth of a second, without clipping. */
function level(samples: Float32Array, rate: number, volume: number) {
  const span = rate / 20;
  let loudest = 0;
  for (let from = 0; from < samples.length; from += span) {
    const power = samples.subarray(from, from + span).reduce((sum, sample) => sum + sample * sample, 0);
    loudest = Math.max(loudest, Math.sqrt(power / span));
  }
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const factor = Math.min((0.25 * volume) / loudest, 0.85 / peak);
  return samples.map(sample => sample * factor);
}
