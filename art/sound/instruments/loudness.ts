/*
 * Measures how loud a sound seems and holds its peaks under a ceiling. The measurement weights
 * copies of the channels by frequency, gathers their power in quarter windows and averages
 * overlapping windows behind two gates, so its input stays as it was. The limiter derives one gain
 * curve from the louder channel at each sample and multiplies it into the caller's own buffers.
 */
import { type Biquad, filter } from './filters';
import { gain, type Sound, SR, type Stereo, samples } from './signal';

/** Loudness after ITU-R BS.1770: { lufs: gated average, top: loudest window }. A mono sound counts in both ears.
 *  Music is measured in windows of 0.4 s; for short effects take 0.12 s, about what the ear adds up. */
export function loudness(chans: Sound | Stereo, window = 0.4): { lufs: number; top: number } {
  const pair: Stereo = chans instanceof Float32Array ? [chans, chans] : chans,
    step = samples(window / 4),
    win = 4;
  // Feed-forward terms come first, then the two feedback terms. isLow gives the low cut, otherwise
  // a shelf that lifts the highs by about 4 dB.
  const fl = (f0: number, narrow: number, isLow = false): Biquad => {
    const tangent = Math.tan((Math.PI * f0) / SR),
      divisor = 1 + tangent / narrow + tangent * tangent;
    if (isLow)
      return [1, -2, 1, (2 * (tangent * tangent - 1)) / divisor, (1 - tangent / narrow + tangent * tangent) / divisor];
    const Vh = 10 ** (3.999843853973347 / 20),
      Vb = Vh ** 0.4996667741545416;
    return [
      (Vh + (Vb * tangent) / narrow + tangent * tangent) / divisor,
      (2 * (tangent * tangent - Vh)) / divisor,
      (Vh - (Vb * tangent) / narrow + tangent * tangent) / divisor,
      (2 * (tangent * tangent - 1)) / divisor,
      (1 - tangent / narrow + tangent * tangent) / divisor,
    ];
  };
  // Silence on both sides lets whole windows slide over a short sound. With the 0.4 s window even
  // an empty sound gives six bins, hence three blocks.
  const pad = samples(0.3),
    count = Math.ceil((pair[0].length + 2 * pad) / step),
    bins = new Float64Array(count);
  pair.forEach((channel, ci) => {
    // The same array in both ears has the same power, so doubling replaces a second filtering and
    // adds 3 dB.
    if (ci && pair[0] === channel) {
      for (let i = 0; i < count; i++) bins[i] *= 2;
      return;
    }
    const padded = new Float32Array(count * step);
    padded.set(channel, pad);
    filter(filter(padded, fl(1681.974450955533, 0.7071752369554196)), fl(38.13547087602444, 0.5003270373238773, true));
    for (let i = 0; i < padded.length; i++) bins[(i / step) | 0] += (padded[i] * padded[i]) / step;
  });
  // The tiny floor makes silence read about -120.7 instead of minus infinity.
  const lk = (power: number) => -0.691 + 10 * Math.log10(power + 1e-12),
    blocks: number[] = [];
  for (let i = 0; i + win <= count; i++) blocks.push((bins[i] + bins[i + 1] + bins[i + 2] + bins[i + 3]) / 4);
  const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length);
  // Blocks under -70 are dropped first, then those 10 below the mean of the rest: a mean of -20
  // sets the gate at -30, so pauses don't pull the result down. If no block passes, the mean is 0
  // and lufs lands on the floor.
  const loudEnough = blocks.filter((power) => lk(power) > -70),
    gate = lk(mean(loudEnough)) - 10;
  return { lufs: lk(mean(loudEnough.filter((power) => lk(power) > gate))), top: lk(Math.max(...blocks)) };
}

export const peak = (chans: Sound | Stereo) => {
  let top = 0;
  for (const channel of chans instanceof Float32Array ? [chans] : chans)
    for (const value of channel) top = Math.max(top, Math.abs(value));
  return top;
};

/** Soft limiter with 4 ms of foresight; the same gain for both ears. In place. */
export function limit<T extends Sound | Stereo>(
  chans: T,
  ceiling = gain(-2),
  { loop = false, release = 0.09 } = {},
): T {
  const pair: Sound[] = chans instanceof Float32Array ? [chans] : chans,
    length = pair[0].length,
    look = samples(0.004),
    need = new Float32Array(length);
  // Above the knee, peaks bend towards the ceiling: with ceiling 0.8 the knee is 0.6, and a peak
  // of 1 comes out near 0.793.
  const knee = 0.75 * ceiling;
  for (let i = 0; i < length; i++) {
    let highest = 0;
    for (const channel of pair) highest = Math.max(highest, Math.abs(channel[i]));
    need[i] =
      highest <= knee ? 1 : (knee + (ceiling - knee) * Math.tanh((highest - knee) / (ceiling - knee))) / highest;
  }
  // least gain within the window ahead, eased in and out
  const gains = new Float32Array(length),
    back = Math.exp(-1 / (release * SR)),
    at = (i: number) => (loop ? (i + length) % length : Math.min(length - 1, i));
  // dq keeps its needs rising from front to back, so the front is the least gain from i to i +
  // look. A loop starts up to a second early, so the release from its end is already running at
  // sample 0.
  let hold = 1,
    dq: [number, number][] = [],
    from = loop ? -Math.min(length, SR) : 0,
    put = from;
  for (let i = from; i < length; i++) {
    while (put <= i + look) {
      const needed = need[at(put)];
      while (dq.length && dq[dq.length - 1][1] >= needed) dq.pop();
      dq.push([put, needed]);
      put++;
    }
    while (dq[0][0] < i) dq.shift();
    // Gain drops at once but recovers slowly: after release seconds about 37 % of the gap to 1 is
    // left.
    hold = Math.min(dq[0][1], 1 - (1 - hold) * back);
    if (i >= 0) gains[i] = hold;
  }
  let sum = 0;
  const eased = new Float32Array(length);
  // Running mean of the last look gains. Each of them has already looked ahead to sample i, so
  // their mean stays within need[i]. Starting at -look fills the sum before the first output.
  for (let i = -look; i < length; i++) {
    sum += gains[at(Math.max(loop ? -length : 0, i))];
    if (i >= 0) {
      sum -= gains[at(Math.max(loop ? -length : 0, i - look))];
      eased[i] = sum / look;
    }
  }
  for (const channel of pair) for (let i = 0; i < length; i++) channel[i] *= Math.min(eased[i], 1);
  return chans;
}
