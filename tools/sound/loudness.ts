/** The ear and a phone's speaker both lose low tones: the corners, in Hz, of the usual "A" weighting. */
const DULL_BELOW = [20.6, 20.6, 107.7, 737.9];
/** The ear sums a sound up over about so many seconds, so a click seems softer than a long tone. */
const HEARING_SPAN = 0.2;

function withoutLows(samples: Float32Array, corner: number, rate: number) {
  const kept = Math.exp((-2 * Math.PI * corner) / rate);
  let low = 0;
  return samples.map(sample => {
    low = low * kept + sample * (1 - kept);
    return sample - low;
  });
}

/** How loud the loudest moment of a sound seems, in dB below full scale. */
export function loudness(samples: Float32Array, rate: number) {
  const heard = DULL_BELOW.reduce((rest, corner) => withoutLows(rest, corner, rate), samples);
  const span = Math.round(HEARING_SPAN * rate);
  let power = 0;
  let most = 0;
  heard.forEach((sample, i) => {
    power += sample ** 2 - (heard[i - span] ?? 0) ** 2;
    most = Math.max(most, power);
  });
  return 10 * Math.log10(most / span);
}
