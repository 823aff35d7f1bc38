import { createMp3Encoder } from 'wasm-media-encoders';
import { type Sound, SR } from './synth';

/** Kilobits a second by their number in a frame's head. */
const RATES = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
const SAMPLES_PER_FRAME = 1152;
/** Silence that the encoder puts in front. */
const ENCODER_DELAY = 576;

function frameStarts(mp3: Uint8Array): number[] {
  const starts: number[] = [];
  for (let at = 0; at + 4 < mp3.length; ) {
    starts.push(at);
    at += Math.floor((144000 * RATES[mp3[at + 2] >> 4]) / SR) + ((mp3[at + 2] >> 1) & 1);
  }
  return starts;
}

/** Puts the head in front that the encoder leaves out: it tells players how much silence to cut at both ends. */
function withLength(mp3: Uint8Array, length: number): Buffer {
  const starts = frameStarts(mp3);
  const padding = starts.length * SAMPLES_PER_FRAME - ENCODER_DELAY - length;
  const head = Buffer.alloc(208);
  const size = mp3.length + head.length;
  head.set([0xff, 0xfb, 0x50, 0xc4]);
  head.write('Xing', 21);
  head.writeUInt32BE(15, 25);
  head.writeUInt32BE(starts.length, 29);
  head.writeUInt32BE(size, 33);
  for (let percent = 0; percent < 100; percent++) {
    const start = starts[Math.floor((percent * starts.length) / 100)];
    head[37 + percent] = Math.min(255, Math.floor(((start + head.length) * 256) / size));
  }
  head.writeUInt32BE(50, 137);
  head.write('LAME3.100', 141);
  head[150] = 4;
  head[151] = 160;
  head.writeUIntBE((ENCODER_DELAY << 12) | Math.max(0, Math.min(4095, padding)), 162, 3);
  head.writeUInt32BE(size, 169);
  let check = 0;
  for (const byte of head.subarray(0, 175)) {
    check ^= byte;
    for (let bit = 0; bit < 8; bit++) check = check & 1 ? (check >> 1) ^ 0xa001 : check >> 1;
  }
  head.writeUInt16BE(check, 175);
  return Buffer.concat([head, mp3]);
}

/** Packs a sound in the best quality that fits into so many bytes. */
export async function toMp3(sound: Sound, limit: number): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  for (let vbrQuality = 2; vbrQuality < 9.9; vbrQuality += 0.5) {
    encoder.configure({ sampleRate: SR, channels: 1, vbrQuality });
    // The encoder reuses its memory: each piece is copied before the next call.
    const packed = Buffer.concat([Buffer.from(encoder.encode([sound])), Buffer.from(encoder.finalize())]);
    const file = withLength(packed, sound.length);
    if (file.length <= limit) return file;
  }
  throw new Error('too long for its size');
}

/** How many seconds a file of ours lasts, as its head tells. */
export function secondsOf(mp3: Uint8Array): number {
  const head = Buffer.from(mp3.buffer, mp3.byteOffset, 208);
  const samples = head.readUInt32BE(29) * SAMPLES_PER_FRAME - ENCODER_DELAY - (head.readUIntBE(162, 3) & 0xfff);
  return Number((samples / SR).toFixed(4));
}
