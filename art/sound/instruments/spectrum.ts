/*
 * Convolves a mono sound with a stereo response by multiplying spectra block by block. One complex
 * transform carries both ears, left as the real part and right as the imaginary part. Twiddle
 * factors and bit-reversed indices are kept per length, so later transforms of that size reuse
 * them.
 */
import { type Sound, type Stereo, TAU } from './signal';

interface Table {
  cos: Float64Array;
  sin: Float64Array;
  rev: Uint32Array;
}
const tables = new Map<number, Table>();
/** In-place complex FFT; the length must be a power of two. */
function fft(re: Float64Array, im: Float64Array, inverse = false): void {
  const length = re.length;
  let tb = tables.get(length);
  if (!tb) {
    const cos = new Float64Array(length / 2),
      sin = new Float64Array(length / 2),
      rev = new Uint32Array(length);
    for (let i = 0; i < length / 2; i++) {
      cos[i] = Math.cos((TAU * i) / length);
      sin[i] = Math.sin((TAU * i) / length);
    }
    const bits = Math.log2(length);
    // Builds on the entry for half the index: at length 8, rev[6] is rev[3] = 6 shifted to 3, plus
    // no top bit, so 3.
    for (let i = 0; i < length; i++) rev[i] = (rev[i >> 1] >> 1) | ((i & 1) << (bits - 1));
    tb = { cos, sin, rev };
    tables.set(length, tb);
  }
  const { cos, sin, rev } = tb;
  for (let i = 0; i < length; i++) {
    const partner = rev[i];
    // Swapping from the lower index alone keeps a pair from being swapped back.
    if (partner > i) {
      let kept = re[i];
      re[i] = re[partner];
      re[partner] = kept;
      kept = im[i];
      im[i] = im[partner];
      im[partner] = kept;
    }
  }
  const sg = inverse ? 1 : -1;
  for (let half = 1; half < length; half <<= 1) {
    const step = length / (half << 1);
    for (let i = 0; i < length; i += half << 1) {
      for (let j = i, k = 0; j < i + half; j++, k += step) {
        const cosine = cos[k],
          sine = sg * sin[k],
          real = re[j + half],
          imaginary = im[j + half];
        const turned = real * cosine - imaginary * sine,
          across = real * sine + imaginary * cosine;
        re[j + half] = re[j] - turned;
        im[j + half] = im[j] - across;
        re[j] += turned;
        im[j] += across;
      }
    }
  }
  // Dividing by the length makes a forward and inverse pass restore the input.
  if (inverse)
    for (let i = 0; i < length; i++) {
      re[i] /= length;
      im[i] /= length;
    }
}

/** A mono sound through the stereo response `ir`. With `loop` the tail is folded back to the start. */
export function convolve(sound: Sound, ir: Stereo, loop = false): Stereo {
  const echo = ir[0].length;
  let size = 1024;
  while (size < Math.min(echo * 4, (sound.length + echo) * 1.01)) size <<= 1;
  // A block and its tail fill size exactly, so nothing wraps round inside the transform. An echo
  // of 22050 with 441000 samples gives size 131072 and block 109023, so five blocks.
  const block = size - echo + 1,
    hr = new Float64Array(size),
    hi = new Float64Array(size);
  hr.set(ir[0]);
  // The sound is real, so the ears stay apart through the product and come back as re and im. Both
  // channels of ir need the same length.
  hi.set(ir[1]);
  fft(hr, hi);
  const len = loop ? sound.length : sound.length + echo - 1;
  const out: Stereo = [new Float32Array(len), new Float32Array(len)];
  for (let at = 0; at < sound.length; at += block) {
    const re = new Float64Array(size),
      im = new Float64Array(size);
    re.set(sound.subarray(at, Math.min(at + block, sound.length)));
    fft(re, im);
    for (let i = 0; i < size; i++) {
      const real = re[i],
        imaginary = im[i];
      re[i] = real * hr[i] - imaginary * hi[i];
      im[i] = real * hi[i] + imaginary * hr[i];
    }
    fft(re, im, true);
    // Tails overlap the next block and are summed. The modulo also folds a tail longer than the
    // whole loop.
    for (let i = 0, j = at; i < size; i++, j++) {
      let place = j;
      if (place >= len) {
        if (!loop) break;
        place %= len;
      }
      out[0][place] += re[i];
      out[1][place] += im[i];
    }
  }
  return out;
}
