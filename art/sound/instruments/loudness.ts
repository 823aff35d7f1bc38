import { type Biquad, filter } from './filters';
import { gain, type Sound, SR, type Stereo, samples } from './signal';

/** Loudness after ITU-R BS.1770: { lufs: gated average, top: loudest window }. A mono sound counts in both ears.
 *  Music is measured in windows of 0.4 s; for short effects take 0.12 s, about what the ear adds up. */
export function loudness(chans: Sound | Stereo, window = 0.4): { lufs: number; top: number } {
  const pair: Stereo = chans instanceof Float32Array ? [chans, chans] : chans,
    step = samples(window / 4),
    win = 4;
  const fl = (f0: number, q: number, isLow = false): Biquad => {
    const K = Math.tan((Math.PI * f0) / SR),
      d = 1 + K / q + K * K;
    if (isLow) return [1, -2, 1, (2 * (K * K - 1)) / d, (1 - K / q + K * K) / d];
    const Vh = 10 ** (3.999843853973347 / 20),
      Vb = Vh ** 0.4996667741545416;
    return [
      (Vh + (Vb * K) / q + K * K) / d,
      (2 * (K * K - Vh)) / d,
      (Vh - (Vb * K) / q + K * K) / d,
      (2 * (K * K - 1)) / d,
      (1 - K / q + K * K) / d,
    ];
  };
  const pad = samples(0.3),
    n = Math.ceil((pair[0].length + 2 * pad) / step),
    bins = new Float64Array(n);
  pair.forEach((c, ci) => {
    if (ci && pair[0] === c) {
      for (let i = 0; i < n; i++) bins[i] *= 2;
      return;
    }
    const x = new Float32Array(n * step);
    x.set(c, pad);
    filter(filter(x, fl(1681.974450955533, 0.7071752369554196)), fl(38.13547087602444, 0.5003270373238773, true));
    for (let i = 0; i < x.length; i++) bins[(i / step) | 0] += (x[i] * x[i]) / step;
  });
  const lk = (p: number) => -0.691 + 10 * Math.log10(p + 1e-12),
    blocks: number[] = [];
  for (let i = 0; i + win <= n; i++) blocks.push((bins[i] + bins[i + 1] + bins[i + 2] + bins[i + 3]) / 4);
  const mean = (a: number[]) => a.reduce((s, v) => s + v, 0) / Math.max(1, a.length);
  const loudEnough = blocks.filter((p) => lk(p) > -70),
    gate = lk(mean(loudEnough)) - 10;
  return { lufs: lk(mean(loudEnough.filter((p) => lk(p) > gate))), top: lk(Math.max(...blocks)) };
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
    N = pair[0].length,
    look = samples(0.004),
    need = new Float32Array(N);
  const knee = 0.75 * ceiling;
  for (let i = 0; i < N; i++) {
    let p = 0;
    for (const c of pair) p = Math.max(p, Math.abs(c[i]));
    need[i] = p <= knee ? 1 : (knee + (ceiling - knee) * Math.tanh((p - knee) / (ceiling - knee))) / p;
  }
  // least gain within the window ahead, eased in and out
  const g = new Float32Array(N),
    back = Math.exp(-1 / (release * SR)),
    at = (i: number) => (loop ? (i + N) % N : Math.min(N - 1, i));
  let hold = 1,
    dq: [number, number][] = [],
    from = loop ? -Math.min(N, SR) : 0,
    put = from;
  for (let i = from; i < N; i++) {
    while (put <= i + look) {
      const v = need[at(put)];
      while (dq.length && dq[dq.length - 1][1] >= v) dq.pop();
      dq.push([put, v]);
      put++;
    }
    while (dq[0][0] < i) dq.shift();
    hold = Math.min(dq[0][1], 1 - (1 - hold) * back);
    if (i >= 0) g[i] = hold;
  }
  let sum = 0;
  const eased = new Float32Array(N);
  for (let i = -look; i < N; i++) {
    sum += g[at(Math.max(loop ? -N : 0, i))];
    if (i >= 0) {
      sum -= g[at(Math.max(loop ? -N : 0, i - look))];
      eased[i] = sum / look;
    }
  }
  for (const c of pair) for (let i = 0; i < N; i++) c[i] *= Math.min(eased[i], 1);
  return chans;
}
