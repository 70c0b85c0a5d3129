/*
 * Renders a sound to samples, pads a loop with more of itself at both ends, and encodes the result
 * as mono MP3.
 */
import { Mp3Encoder } from '@breezystack/lamejs';
import { LOOP_MARGIN, type Sound, synthesise } from './synth.ts';

/** Music has no sharp beginnings: half the rate and bits are enough. */
const quality = (sound: Sound) => ((sound.loop ?? 0) > 10 ? { rate: 22050, kbps: 40 } : { rate: 44100, kbps: 64 });

export async function toMp3(sound: Sound) {
  const { rate, kbps } = quality(sound);
  const samples = await synthesise(sound, rate);
  const margin = sound.loop ? Math.round(LOOP_MARGIN * rate) : 0;
  const pcm = Int16Array.from({ length: samples.length + 2 * margin }, (_, i) => {
    // At 44100 Hz the margin is 4410, so index 0 reads the sample 4410 before the end. A loop
    // shorter than `LOOP_MARGIN` would get zeros there.
    const sample = samples[(i - margin + samples.length) % samples.length] ?? 0;
    return Math.round(sample * 32767);
  });
  const encoder = new Mp3Encoder(1, rate, kbps);
  return Buffer.concat([encoder.encodeBuffer(pcm), encoder.flush()].map(part => Buffer.from(part)));
}
