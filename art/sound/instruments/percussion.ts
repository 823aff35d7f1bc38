import { gust } from './filters';
import { bend, modal, type Partial } from './modal';
import { add, dice, fade, hz, type Sound, scale } from './signal';

/** Woodblock or, with a longer ring, a round wooden fish. */
export function woodblock(f = 780, vel = 0.7, { ring = 0.07, seed = 1 } = {}): Sound {
  const x = modal(
    [
      { f, a: 0.5, t60: ring },
      { f: f * 1.47, a: 0.16, t60: ring * 0.7 },
      { f: f * 2.56, a: 0.13 * vel, t60: ring * 0.45 },
      { f: f * 3.9, a: 0.05 * vel, t60: ring * 0.3 },
    ],
    ring * 1.5 + 0.02,
    0.0006,
  );
  add(x, gust({ sec: 0.01, f: f * 2.2, q: 0.9, attack: 0.0005, fall: 0.0015, seed }), 0, 0.35 * vel);
  return scale(x, vel ** 1.3);
}

// a round skin: overtones of a circular membrane, pulled towards a pitch by the air beneath it
const SKIN = [1, 1.53, 1.98, 2.3, 2.46, 2.92, 3.2, 3.55, 3.9, 4.3];

/** Small drum with a hard high voice (edge = 1) or a soft middle one (edge = 0). */
export function frameDrum(f = 210, vel = 0.7, { edge = 0.3, seed = 1, ring = 0.32 } = {}): Sound {
  const rnd = dice(seed + 5);
  const x = modal(
    SKIN.map((r, i) => ({
      f: f * r * (0.995 + 0.01 * rnd()),
      a: 0.42 * (i ? (0.5 + 0.5 * edge) / (1 + i * 0.35) : 1 - 0.55 * edge),
      t60: ring / (1 + i * 0.38),
    })),
    ring * 1.3,
    0.0012,
  );
  const y = bend(x, (t) => 95 * vel * Math.exp(-t / 0.028));
  add(
    y,
    gust({ sec: 0.07, f: 750 + 1100 * edge, q: 0.8, attack: 0.0008, fall: 0.012, seed }),
    0,
    (0.9 + 0.9 * edge) * vel,
  );
  return scale(y, vel ** 1.3);
}

/** The great drum of the school yard. Its weight is written in the overtones, for small speakers. */
export function bigDrum(vel = 0.8, { f = 98, seed = 1, ring = 0.8 } = {}): Sound {
  const rnd = dice(seed + 9),
    body = [0.3, 0.46, 0.46, 0.36, 0.36, 0.32, 0.3, 0.26, 0.24, 0.2, 0.17, 0.14, 0.11];
  const x = modal(
    [...SKIN, 4.9, 5.7, 6.8].map((r, i) => ({
      f: f * r * (0.99 + 0.02 * rnd()),
      a: body[i],
      t60: ring / (1 + i * 0.34),
      p: i > 3 ? rnd() * 3 : 0,
    })),
    ring * 1.2,
    0.0015,
  );
  const y = bend(x, (t) => 170 * vel * Math.exp(-t / 0.045));
  // the slap of the stick on the hide: this is what a telephone can play
  add(
    y,
    gust({ sec: 0.16, f: (u) => 620 + 500 * (1 - u) ** 3, q: 0.9, attack: 0.0012, fall: 0.026, seed }),
    0,
    2.4 * vel,
  );
  add(y, gust({ sec: 0.03, f: 1900, q: 0.8, attack: 0.0008, fall: 0.005, seed: seed + 1 }), 0, 0.7 * vel);
  for (let i = 0; i < y.length; i++) y[i] = (Math.tanh(y[i] * 1.6 + 0.25) - 0.2449) * 0.62;
  return scale(fade(y, 0.0005, ring * 0.3), vel ** 1.3);
}

/** Opera gongs: the small one's voice climbs after the stroke, the large one's sinks. */
export function gong(size: 'small' | 'large' = 'small', vel = 0.7, { seed = 1, damp = 1 } = {}): Sound {
  const rnd = dice(seed * 17 + 3),
    small = size === 'small';
  const f = small ? 560 : 212,
    long = (small ? 1.5 : 3.6) * damp,
    parts: Partial[] = [];
  const ratios = [
    1, 1.42, 2.03, 2.39, 2.71, 3.12, 3.48, 3.96, 4.41, 4.9, 5.42, 6.05, 6.7, 7.4, 8.2, 9.1, 10.1, 11.3, 12.6, 14,
  ];
  ratios.forEach((r, i) => {
    const fr = f * r * (0.985 + 0.03 * rnd());
    const a = (i === 0 ? 0.34 : 0.2 / (1 + i * 0.3)) * (fr > 2000 ? (2000 / fr) ** 1.1 : 1) * (0.7 + 0.6 * rnd());
    parts.push({
      f: fr,
      a,
      t60: long / (1 + i * (small ? 0.22 : 0.13)),
      p: rnd() * 0.6,
      rise: i > 3 ? (small ? 0.012 : 0.05) * (1 + i * 0.06) : 0,
    });
    if (i < 8) parts.push({ f: fr + 1.2 + 3 * rnd(), a: a * 0.5, t60: long / (1 + i * 0.2), p: rnd() });
  });
  const x = modal(parts, long * 1.1, small ? 0.0015 : 0.004);
  const y = bend(x, small ? (t) => -270 * vel * Math.exp(-t / 0.13) : (t) => 230 * vel * Math.exp(-t / 0.35));
  add(y, gust({ sec: 0.03, f: small ? 1700 : 500, q: 0.7, attack: 0.001, fall: 0.006, seed }), 0, 0.25 * vel);
  return scale(y, vel ** 1.3);
}

/** Small tuned bells of the eaves and the stalls. */
export function bell(midi = 86, vel = 0.6, { ring = 1.1, seed = 1 } = {}): Sound {
  const f = hz(midi),
    rnd = dice(seed + midi);
  return scale(
    modal(
      [
        { f, a: 0.42, t60: ring },
        { f: f + 0.8 + rnd(), a: 0.16, t60: ring * 1.2 },
        { f: f * 2.01, a: 0.13, t60: ring * 0.5 },
        { f: f * 2.74, a: 0.12 * vel, t60: ring * 0.34 },
        { f: f * 4.07, a: 0.055 * vel, t60: ring * 0.2 },
        { f: f * 5.4, a: 0.045 * vel, t60: ring * 0.12 },
      ],
      ring * 1.25,
      0.0012,
    ),
    vel ** 1.3,
  );
}

/** Bronze bowl of the temple: pairs of close tones that beat slowly. */
export function bowl(midi = 62, vel = 0.6, { ring = 7, seed = 1 } = {}): Sound {
  const f = hz(midi),
    rnd = dice(seed + midi),
    parts: Partial[] = [];
  [
    [1, 0.4, 1],
    [2.77, 0.24, 0.62],
    [5.18, 0.1, 0.36],
    [8.1, 0.035, 0.2],
    [11.4, 0.015, 0.1],
  ].forEach(([r, a, t]) => {
    const fr = f * r;
    if (fr < 6500)
      parts.push(
        { f: fr - 0.3, a: a * 0.62, t60: ring * t },
        { f: fr + 0.35 + 0.7 * rnd(), a: a * 0.38, t60: ring * t * 0.9 },
      );
  });
  const x = modal(parts, ring * 1.05, 0.006);
  add(x, gust({ sec: 0.04, f: 700, q: 0.6, attack: 0.003, fall: 0.008, seed }), 0, 0.1 * vel);
  return scale(x, vel ** 1.3);
}
