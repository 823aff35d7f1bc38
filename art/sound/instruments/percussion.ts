import { gust } from './filters';
import { bend, modal, type Partial } from './modal';
import { add, dice, fade, hz, type Sound, scale } from './signal';

/** Woodblock or, with a longer ring, a round wooden fish. */
export function woodblock(hertz = 780, vel = 0.7, { ring = 0.07, seed = 1 } = {}): Sound {
  const sound = modal(
    [
      { hertz, strength: 0.5, t60: ring },
      { hertz: hertz * 1.47, strength: 0.16, t60: ring * 0.7 },
      { hertz: hertz * 2.56, strength: 0.13 * vel, t60: ring * 0.45 },
      { hertz: hertz * 3.9, strength: 0.05 * vel, t60: ring * 0.3 },
    ],
    ring * 1.5 + 0.02,
    0.0006,
  );
  add(sound, gust({ sec: 0.01, hertz: hertz * 2.2, narrow: 0.9, attack: 0.0005, fall: 0.0015, seed }), 0, 0.35 * vel);
  return scale(sound, vel ** 1.3);
}

// a round skin: overtones of a circular membrane, pulled towards a pitch by the air beneath it
const SKIN = [1, 1.53, 1.98, 2.3, 2.46, 2.92, 3.2, 3.55, 3.9, 4.3];

/** Small drum with a hard high voice (edge = 1) or a soft middle one (edge = 0). */
export function frameDrum(hertz = 210, vel = 0.7, { edge = 0.3, seed = 1, ring = 0.32 } = {}): Sound {
  const rnd = dice(seed + 5);
  const sound = modal(
    SKIN.map((ratio, i) => ({
      hertz: hertz * ratio * (0.995 + 0.01 * rnd()),
      strength: 0.42 * (i ? (0.5 + 0.5 * edge) / (1 + i * 0.35) : 1 - 0.55 * edge),
      t60: ring / (1 + i * 0.38),
    })),
    ring * 1.3,
    0.0012,
  );
  const bent = bend(sound, (time) => 95 * vel * Math.exp(-time / 0.028));
  add(
    bent,
    gust({ sec: 0.07, hertz: 750 + 1100 * edge, narrow: 0.8, attack: 0.0008, fall: 0.012, seed }),
    0,
    (0.9 + 0.9 * edge) * vel,
  );
  return scale(bent, vel ** 1.3);
}

/** The great drum of the school yard. Its weight is written in the overtones, for small speakers. */
export function bigDrum(vel = 0.8, { hertz = 98, seed = 1, ring = 0.8 } = {}): Sound {
  const rnd = dice(seed + 9),
    body = [0.3, 0.46, 0.46, 0.36, 0.36, 0.32, 0.3, 0.26, 0.24, 0.2, 0.17, 0.14, 0.11];
  const sound = modal(
    [...SKIN, 4.9, 5.7, 6.8].map((ratio, i) => ({
      hertz: hertz * ratio * (0.99 + 0.02 * rnd()),
      strength: body[i],
      t60: ring / (1 + i * 0.34),
      phase: i > 3 ? rnd() * 3 : 0,
    })),
    ring * 1.2,
    0.0015,
  );
  const bent = bend(sound, (time) => 170 * vel * Math.exp(-time / 0.045));
  // the slap of the stick on the hide: this is what a telephone can play
  add(
    bent,
    gust({ sec: 0.16, hertz: (time) => 620 + 500 * (1 - time) ** 3, narrow: 0.9, attack: 0.0012, fall: 0.026, seed }),
    0,
    2.4 * vel,
  );
  add(bent, gust({ sec: 0.03, hertz: 1900, narrow: 0.8, attack: 0.0008, fall: 0.005, seed: seed + 1 }), 0, 0.7 * vel);
  for (let i = 0; i < bent.length; i++) bent[i] = (Math.tanh(bent[i] * 1.6 + 0.25) - 0.2449) * 0.62;
  return scale(fade(bent, 0.0005, ring * 0.3), vel ** 1.3);
}

/** Opera gongs: the small one's voice climbs after the stroke, the large one's sinks. */
export function gong(size: 'small' | 'large' = 'small', vel = 0.7, { seed = 1, damp = 1 } = {}): Sound {
  const rnd = dice(seed * 17 + 3),
    small = size === 'small';
  const hertz = small ? 560 : 212,
    long = (small ? 1.5 : 3.6) * damp,
    parts: Partial[] = [];
  const ratios = [
    1, 1.42, 2.03, 2.39, 2.71, 3.12, 3.48, 3.96, 4.41, 4.9, 5.42, 6.05, 6.7, 7.4, 8.2, 9.1, 10.1, 11.3, 12.6, 14,
  ];
  ratios.forEach((ratio, i) => {
    const fr = hertz * ratio * (0.985 + 0.03 * rnd());
    const strength =
      (i === 0 ? 0.34 : 0.2 / (1 + i * 0.3)) * (fr > 2000 ? (2000 / fr) ** 1.1 : 1) * (0.7 + 0.6 * rnd());
    parts.push({
      hertz: fr,
      strength,
      t60: long / (1 + i * (small ? 0.22 : 0.13)),
      phase: rnd() * 0.6,
      rise: i > 3 ? (small ? 0.012 : 0.05) * (1 + i * 0.06) : 0,
    });
    if (i < 8)
      parts.push({ hertz: fr + 1.2 + 3 * rnd(), strength: strength * 0.5, t60: long / (1 + i * 0.2), phase: rnd() });
  });
  const sound = modal(parts, long * 1.1, small ? 0.0015 : 0.004);
  const bent = bend(
    sound,
    small ? (time) => -270 * vel * Math.exp(-time / 0.13) : (time) => 230 * vel * Math.exp(-time / 0.35),
  );
  add(
    bent,
    gust({ sec: 0.03, hertz: small ? 1700 : 500, narrow: 0.7, attack: 0.001, fall: 0.006, seed }),
    0,
    0.25 * vel,
  );
  return scale(bent, vel ** 1.3);
}

/** Small tuned bells of the eaves and the stalls. */
export function bell(midi = 86, vel = 0.6, { ring = 1.1, seed = 1 } = {}): Sound {
  const hertz = hz(midi),
    rnd = dice(seed + midi);
  return scale(
    modal(
      [
        { hertz, strength: 0.42, t60: ring },
        { hertz: hertz + 0.8 + rnd(), strength: 0.16, t60: ring * 1.2 },
        { hertz: hertz * 2.01, strength: 0.13, t60: ring * 0.5 },
        { hertz: hertz * 2.74, strength: 0.12 * vel, t60: ring * 0.34 },
        { hertz: hertz * 4.07, strength: 0.055 * vel, t60: ring * 0.2 },
        { hertz: hertz * 5.4, strength: 0.045 * vel, t60: ring * 0.12 },
      ],
      ring * 1.25,
      0.0012,
    ),
    vel ** 1.3,
  );
}

/** Bronze bowl of the temple: pairs of close tones that beat slowly. */
export function bowl(midi = 62, vel = 0.6, { ring = 7, seed = 1 } = {}): Sound {
  const hertz = hz(midi),
    rnd = dice(seed + midi),
    parts: Partial[] = [];
  [
    [1, 0.4, 1],
    [2.77, 0.24, 0.62],
    [5.18, 0.1, 0.36],
    [8.1, 0.035, 0.2],
    [11.4, 0.015, 0.1],
  ].forEach(([ratio, strength, share]) => {
    const fr = hertz * ratio;
    if (fr < 6500)
      parts.push(
        { hertz: fr - 0.3, strength: strength * 0.62, t60: ring * share },
        { hertz: fr + 0.35 + 0.7 * rnd(), strength: strength * 0.38, t60: ring * share * 0.9 },
      );
  });
  const sound = modal(parts, ring * 1.05, 0.006);
  add(sound, gust({ sec: 0.04, hertz: 700, narrow: 0.6, attack: 0.003, fall: 0.008, seed }), 0, 0.1 * vel);
  return scale(sound, vel ** 1.3);
}
