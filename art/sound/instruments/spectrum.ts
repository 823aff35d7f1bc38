import { type Sound, type Stereo, TAU } from './signal';

interface Table {
  cos: Float64Array;
  sin: Float64Array;
  rev: Uint32Array;
}
const tables = new Map<number, Table>();
/** In-place complex FFT; the length must be a power of two. */
function fft(re: Float64Array, im: Float64Array, inverse = false): void {
  const n = re.length;
  let tb = tables.get(n);
  if (!tb) {
    const cos = new Float64Array(n / 2),
      sin = new Float64Array(n / 2),
      rev = new Uint32Array(n);
    for (let i = 0; i < n / 2; i++) {
      cos[i] = Math.cos((TAU * i) / n);
      sin[i] = Math.sin((TAU * i) / n);
    }
    const bits = Math.log2(n);
    for (let i = 0; i < n; i++) rev[i] = (rev[i >> 1] >> 1) | ((i & 1) << (bits - 1));
    tb = { cos, sin, rev };
    tables.set(n, tb);
  }
  const { cos, sin, rev } = tb;
  for (let i = 0; i < n; i++) {
    const j = rev[i];
    if (j > i) {
      let t = re[i];
      re[i] = re[j];
      re[j] = t;
      t = im[i];
      im[i] = im[j];
      im[j] = t;
    }
  }
  const sg = inverse ? 1 : -1;
  for (let half = 1; half < n; half <<= 1) {
    const step = n / (half << 1);
    for (let i = 0; i < n; i += half << 1) {
      for (let j = i, k = 0; j < i + half; j++, k += step) {
        const c = cos[k],
          s = sg * sin[k],
          a = re[j + half],
          b = im[j + half];
        const x = a * c - b * s,
          y = a * s + b * c;
        re[j + half] = re[j] - x;
        im[j + half] = im[j] - y;
        re[j] += x;
        im[j] += y;
      }
    }
  }
  if (inverse)
    for (let i = 0; i < n; i++) {
      re[i] /= n;
      im[i] /= n;
    }
}

/** Mono `x` through the stereo response `ir`. With `loop` the tail is folded back to the start. */
export function convolve(x: Sound, ir: Stereo, loop = false): Stereo {
  const H = ir[0].length;
  let n = 1024;
  while (n < Math.min(H * 4, (x.length + H) * 1.01)) n <<= 1;
  const block = n - H + 1,
    hr = new Float64Array(n),
    hi = new Float64Array(n);
  hr.set(ir[0]);
  hi.set(ir[1]);
  fft(hr, hi);
  const len = loop ? x.length : x.length + H - 1;
  const out: Stereo = [new Float32Array(len), new Float32Array(len)];
  for (let at = 0; at < x.length; at += block) {
    const re = new Float64Array(n),
      im = new Float64Array(n);
    re.set(x.subarray(at, Math.min(at + block, x.length)));
    fft(re, im);
    for (let i = 0; i < n; i++) {
      const a = re[i],
        b = im[i];
      re[i] = a * hr[i] - b * hi[i];
      im[i] = a * hi[i] + b * hr[i];
    }
    fft(re, im, true);
    for (let i = 0, j = at; i < n; i++, j++) {
      let k = j;
      if (k >= len) {
        if (!loop) break;
        k %= len;
      }
      out[0][k] += re[i];
      out[1][k] += im[i];
    }
  }
  return out;
}
