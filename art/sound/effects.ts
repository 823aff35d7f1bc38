// The effects of Quorvane: wood, skin, silk strings and bronze, never electronics.
// Pitched sounds use only A, B, D and E, the notes that all the music shares, and the
// good news quotes the theme: up a fifth, back a step, and on (A E D A).
import * as S from './synth';

const A4 = 69,
  B4 = 71,
  D5 = 74,
  E5 = 76,
  A5 = 81,
  B5 = 83,
  D6 = 86,
  E6 = 88,
  A6 = 93;
const ROOMS = {
  close: S.room({ t60: 0.28, size: 0.5, dark: 4200, seed: 21 }),
  yard: S.room({ t60: 0.9, size: 1.1, dark: 3600, seed: 22 }),
};

type Layer = [sound: S.Sound, at?: number, gain?: number];

/** Layers [sound, at, gain] on one another, with a touch of room. */
function stack(
  layers: Layer[],
  { room = 'close', wet = 0.12 }: { room?: keyof typeof ROOMS; wet?: number } = {},
): S.Sound {
  const sec = Math.max(...layers.map(([x, at = 0]) => at + x.length / S.SR)),
    dry = S.silence(sec + 0.01);
  for (const [x, at = 0, g = 1] of layers) S.add(dry, x, at, g);
  if (!wet) return dry;
  const [l, r] = S.convolve(dry, ROOMS[room]),
    out = new Float32Array(l.length);
  for (let i = 0; i < out.length; i++) out[i] = (dry[i] ?? 0) + wet * 0.7 * (l[i] + r[i]);
  return out;
}
/** Air that is pushed aside: a noise whose colour and strength arch from a to b to c (hertz). */
const swish = (sec: number, a: number, b: number, c: number, { q = 1.4, at = 0.55, seed = 1, sharp = 2 } = {}) =>
  S.gust({
    sec,
    q,
    seed,
    f: (u) => (u < at ? a * (b / a) ** (u / at) : b * (c / b) ** ((u - at) / (1 - at))),
    curve: (u) => (u < at ? (u / at) ** sharp : ((1 - u) / (1 - at)) ** 1.6),
  });
const plank = (f: number, vel = 0.7, ring = 0.11) =>
  S.scale(
    S.modal(
      [
        { f, a: 0.5, t60: ring },
        { f: f * 1.62, a: 0.4, t60: ring * 0.8 },
        { f: f * 2.55, a: 0.3, t60: ring * 0.6 },
        { f: f * 4.1, a: 0.2, t60: ring * 0.4 },
        { f: f * 6.3, a: 0.09, t60: ring * 0.25 },
      ],
      ring * 1.4,
      0.0008,
    ),
    vel,
  );
const coin = (midi: number, vel = 0.6, ring = 0.2) => {
  const f = S.hz(midi);
  return S.scale(
    S.modal(
      [
        { f, a: 0.42, t60: ring },
        { f: f * 1.006, a: 0.16, t60: ring * 0.8 },
        { f: f * 2.32, a: 0.13, t60: ring * 0.4 },
        { f: f * 4.15, a: 0.07, t60: ring * 0.16 },
      ],
      ring * 1.3,
      0.0014,
    ),
    vel,
  );
};
const steel = (f: number, ring = 0.3) =>
  S.modal(
    [
      [1, 0.3, 1],
      [1.53, 0.3, 0.9],
      [2.31, 0.12, 0.6],
      [3.1, 0.07, 0.5],
      [5.2, 0.1, 0.4],
      [6.9, 0.07, 0.3],
    ].flatMap(([r, a, t], i) => [
      { f: f * r, a, t60: ring * t, p: i },
      { f: f * r * 1.004, a: a * 0.5, t60: ring * t },
    ]),
    ring * 1.2,
    0.002,
  );
type Sung = [t: number, d: number, midi: number, vel: number, more?: Partial<S.SungNote>];
const line = (who: S.VoiceName, notes: Sung[], seed: number) =>
  S.sing(
    who,
    notes.map(([t, d, midi, vel, more]) => ({ t, d, midi, vel, ...more })),
    seed,
  );
/** The theme's first four notes. */
const cell = (who: S.StringName, gap: number, vel: number, ring = 1) =>
  [A4, E5, D5, A5].map((m, i): [S.Sound, number] => [
    S.pluck(who, m, vel * [0.8, 0.9, 0.85, 1][i], { sec: i < 3 ? gap * 2 + 0.12 : ring, seed: i + 3 }),
    gap * i * (i === 3 ? 1.06 : 1),
  ]);

// a coin falls into a wooden till: a bright touch, a rounder ring below it, a knock
const coinOf = (a: number, b: number, seed: number) => () =>
  stack(
    [
      [coin(a, 0.5, 0.12)],
      [coin(b, 0.6, 0.2), 0.034],
      [plank(410 + 25 * seed, 0.3, 0.045), 0.034],
      [S.gust({ sec: 0.012, f: 5600, q: 0.8, attack: 0.001, fall: 0.002, seed }), 0, 0.18],
    ],
    { wet: 0.05 },
  );

type Loudness = 'rare' | 'normal' | 'often' | 'always' | 'tick';
/** What is heard most has several versions that take turns. */
type Effect = [loudness: Loudness, longest: number, ...takes: (() => S.Sound)[]];

export const EFFECTS: Record<string, Effect> = {
  UI_Button_Common: [
    'often',
    0.12,
    () => stack([[S.woodblock(610, 0.6, { ring: 0.045 })], [plank(255, 0.25, 0.05)]], { wet: 0.04 }),
  ],
  UI_Building: [
    'often',
    0.26,
    () =>
      stack(
        [
          [plank(262, 0.7, 0.12)],
          [S.woodblock(560, 0.85, { ring: 0.055 }), 0.001, 1],
          [steel(1240, 0.08), 0, 0.2],
          [S.gust({ sec: 0.04, f: 850, q: 0.8, attack: 0.001, fall: 0.008 }), 0, 1.6],
        ],
        { wet: 0.1 },
      ),
  ],
  UI_Building_LevelUp: [
    'rare',
    1.5,
    () =>
      stack(
        [
          [plank(262, 0.6, 0.12)],
          [S.frameDrum(220, 0.7, { edge: 0.2 }), 0, 0.7],
          ...cell('guzheng', 0.1, 0.8, 1.1).map(([x, t]): Layer => [x, t + 0.09, 1]),
          [S.bell(D6, 0.4, { ring: 0.7 }), 0.41, 0.3],
          [S.bell(A6, 0.3, { ring: 0.5 }), 0.47, 0.14],
        ],
        { room: 'yard', wet: 0.16 },
      ),
  ],
  UI_Collect_Coin: ['always', 0.32, coinOf(E6, A5, 1), coinOf(D6, A5, 2), coinOf(E6, B5, 3)],
  UI_Collect_YuanBao: [
    'normal',
    0.9,
    () =>
      stack(
        [
          [plank(230, 0.3, 0.09)],
          [coin(D5, 0.75, 0.5)],
          [coin(A5, 0.7, 0.65), 0.085],
          [S.bell(D6, 0.45, { ring: 0.6 }), 0.17, 0.45],
        ],
        { wet: 0.12 },
      ),
  ],
  UI_Chest_Open: [
    'rare',
    1.7,
    () => {
      const r = S.dice(5),
        creak: Layer[] = [];
      for (let t = 0.07, gap = 0.03; t < 0.34; t += gap, gap *= 0.955)
        creak.push([plank(300 + (260 * (t - 0.07)) / 0.27 + 20 * r(), 0.16 + 0.08 * r(), 0.05), t]);
      const run = [62, 64, 69, 71, 74, 76, 81, 83, 86].map(
        (m, i): Layer => [S.pluck('guzheng', m, 0.45 + 0.04 * i, { sec: 0.9, seed: i }), 0.42 + 0.042 * i, 0.8],
      );
      return stack(
        [
          [S.woodblock(430, 0.7, { ring: 0.05 })],
          [steel(1300, 0.06), 0.004, 0.14],
          ...creak,
          [S.frameDrum(135, 0.7, { edge: 0.1, ring: 0.25 }), 0.38, 0.8],
          ...run,
          [S.bell(D6, 0.5, { ring: 0.9 }), 0.8, 0.4],
          [S.bell(A5, 0.5, { ring: 0.9 }), 0.87, 0.4],
        ],
        { room: 'yard', wet: 0.15 },
      );
    },
  ],
  UI_Firework: [
    'normal',
    2,
    () => {
      const r = S.dice(9),
        pops: Layer[] = [],
        up = S.bend(
          S.modal(
            [
              { f: 520, a: 0.16, t60: 9 },
              { f: 1044, a: 0.03, t60: 9 },
            ],
            0.62,
            0.08,
          ),
          (t) => 1500 * (t / 0.6) ** 0.8 + 25 * Math.sin(t * 90),
        );
      for (let i = 0; i < 46; i++) {
        const t = 0.74 + 1.0 * r() ** 1.7;
        pops.push([
          S.gust({ sec: 0.02, f: 900 + 2600 * r(), q: 1.2, attack: 0.0008, fall: 0.003, seed: i + 2 }),
          t,
          0.55 * (1.9 - t) * (0.4 + 0.6 * r()),
        ]);
      }
      return stack(
        [
          [S.fade(up, 0.1, 0.1), 0, 0.8],
          [swish(0.6, 500, 1300, 1500, { at: 0.8, q: 3 }), 0, 0.14],
          [S.bigDrum(0.9, { f: 112, ring: 0.5 }), 0.62],
          [S.gust({ sec: 0.5, f: (u) => 1500 * 0.2 ** u, q: 0.6, attack: 0.003, fall: 0.1 }), 0.62, 0.7],
          ...pops,
        ],
        { room: 'yard', wet: 0.22 },
      );
    },
  ],
  UI_Hero_LevelUp: [
    'normal',
    1,
    () =>
      stack(
        [
          [S.frameDrum(230, 0.7, { edge: 0.5, ring: 0.2 }), 0, 0.6],
          ...cell('pipa', 0.075, 0.8, 0.8),
          [S.bell(A5, 0.5, { ring: 0.6 }), 0.24, 0.4],
          [S.bell(E6, 0.35, { ring: 0.4 }), 0.3, 0.2],
        ],
        { wet: 0.14 },
      ),
  ],
  UI_Hero_StarUp: [
    'rare',
    2,
    () =>
      stack(
        [
          [swish(0.5, 350, 1900, 2600, { at: 0.85, q: 1.6 }), 0, 0.28],
          ...[62, 64, 69, 71, 74, 76].map(
            (m, i): Layer => [S.pluck('guzheng', m, 0.5 + 0.05 * i, { sec: 0.7, seed: i }), 0.06 + 0.055 * i, 0.7],
          ),
          [S.frameDrum(170, 0.8, { edge: 0.2 }), 0.42, 0.8],
          ...cell('guzheng', 0.11, 0.85, 1.2).map(([x, t]): Layer => [x, t + 0.42, 1]),
          [S.bowl(D5, 0.5, { ring: 2.4 }), 0.42, 0.35],
          [S.bell(A5, 0.6, { ring: 1 }), 0.77, 0.5],
          [S.bell(D6, 0.5, { ring: 1 }), 0.86, 0.35],
          [S.bell(E6, 0.4, { ring: 0.9 }), 0.95, 0.25],
          [S.bell(A6, 0.3, { ring: 0.7 }), 1.04, 0.13],
        ],
        { room: 'yard', wet: 0.18 },
      ),
  ],
  UI_Hero_Replace: [
    'normal',
    0.4,
    () =>
      stack(
        [
          [swish(0.24, 420, 1500, 700, { q: 1.1 }), 0, 0.8],
          [S.woodblock(560, 0.55, { ring: 0.05 }), 0.17, 0.9],
          [plank(240, 0.3, 0.06), 0.17],
        ],
        { wet: 0.08 },
      ),
  ],
  UI_Level_Win: [
    'rare',
    2,
    () =>
      stack(
        [
          [S.bigDrum(0.8, { ring: 0.4 }), 0, 0.55],
          [S.bigDrum(0.7, { ring: 0.4 }), 0.16, 0.4],
          [S.bigDrum(0.95, { ring: 0.6 }), 0.5, 0.6],
          [S.gong('small', 0.7, { damp: 0.7 }), 0.5, 0.2],
          [
            line(
              'dizi',
              [
                [0, 0.15, A4, 0.7],
                [0.16, 0.15, E5, 0.8],
                [0.33, 0.15, D5, 0.75],
                [0.5, 1.0, A5, 0.9, { trill: 2 }],
              ],
              3,
            ),
            -S.LEAD,
            0.8,
          ],
          ...cell('pipa', 0.165, 0.85, 0.8),
          ...[57, 62, 64, 69, 74].map(
            (m, i): Layer => [S.pluck('guzheng', m, 0.8, { sec: 1.3, seed: i }), 0.5 + 0.018 * i, 0.6],
          ),
        ],
        { room: 'yard', wet: 0.18 },
      ),
  ],
  UI_Level_Lose: [
    'normal',
    2,
    () =>
      stack(
        [
          [S.bigDrum(0.55, { ring: 0.7 }), 0, 0.5],
          [
            line(
              'erhu',
              [
                [0.05, 0.34, E5, 0.62],
                [0.4, 0.3, D5, 0.56],
                [0.71, 0.95, B4, 0.6, { slide: 160 }],
              ],
              6,
            ),
            -S.LEAD,
          ],
          [S.pluck('guzheng', 52, 0.6, { sec: 1.8 }), 0.71, 0.6],
          [
            S.pluck('guzheng', 59, 0.5, { sec: 1.6, cents: (t) => -60 * Math.min(1, Math.max(0, (t - 0.3) / 0.5)) }),
            0.75,
            0.4,
          ],
        ],
        { room: 'yard', wet: 0.22 },
      ),
  ],
  UI_Shop_Turntable: [
    'normal',
    1.1,
    () =>
      stack(
        [
          ...[0, 0.09, 0.165, 0.23, 0.285, 0.33].map(
            (t, i): Layer => [S.woodblock(640 + 25 * i, 0.45 + 0.05 * i, { ring: 0.04, seed: i }), t, 0.7],
          ),
          [swish(0.6, 300, 1100, 600, { at: 0.5 }), 0, 0.35],
          ...[62, 64, 69, 71, 74, 76, 81].map(
            (m, i): Layer => [S.pluck('guzheng', m, 0.5 + 0.04 * i, { sec: 0.6, seed: i }), 0.2 + 0.042 * i, 0.7],
          ),
        ],
        { wet: 0.14 },
      ),
  ],
  UI_Shop_Turntable_Step: [
    'tick',
    0.05,
    () => stack([[S.woodblock(690, 0.6, { ring: 0.034 })], [plank(300, 0.12, 0.03)]], { wet: 0.03 }),
  ],
  Battle_Injured: [
    'often',
    0.25,
    () =>
      stack(
        [
          [S.frameDrum(165, 0.8, { edge: 0.1, ring: 0.14 })],
          [S.gust({ sec: 0.09, f: (u) => 900 * 0.4 ** u, q: 0.7, attack: 0.002, fall: 0.02 }), 0, 1.2],
          [plank(310, 0.25, 0.05), 0.004],
        ],
        { wet: 0.06 },
      ),
  ],
  /** Only cloth and air: nothing was hit. */
  Battle_Dodge: [
    'often',
    0.3,
    () =>
      stack(
        [
          [swish(0.2, 420, 1500, 500, { at: 0.35, q: 0.9 }), 0, 1.4],
          [S.gust({ sec: 0.14, f: (u) => 700 * 0.6 ** u, q: 0.6, attack: 0.02, fall: 0.06 }), 0.1, 0.6],
        ],
        { wet: 0.08 },
      ),
  ],
  Battle_Palm_Attack: [
    'normal',
    0.5,
    () =>
      stack(
        [
          [swish(0.11, 260, 800, 900, { at: 0.85, q: 1 }), 0, 1.3],
          [S.bigDrum(0.8, { f: 125, ring: 0.26 }), 0.08, 0.8],
          [S.gust({ sec: 0.24, f: (u) => 1000 * 0.3 ** u, q: 0.7, attack: 0.002, fall: 0.05 }), 0.08, 1.6],
        ],
        { wet: 0.14 },
      ),
  ],
  Battle_Sword_Attack: [
    'normal',
    0.55,
    () =>
      stack(
        [
          [swish(0.16, 600, 1700, 900, { at: 0.5, q: 1.3 }), 0, 1],
          [steel(980, 0.4), 0.07, 1.05],
          [steel(1180, 0.22), 0.074, 0.5],
          [plank(330, 0.45, 0.06), 0.072],
        ],
        { wet: 0.12 },
      ),
  ],
  Battle_Throw_Attack: [
    'normal',
    0.4,
    () => {
      const whirr = swish(0.17, 600, 1300, 800, { at: 0.7, q: 1.6, sharp: 1.1 });
      for (let i = 0; i < whirr.length; i++)
        whirr[i] *= 0.35 + 0.65 * Math.max(0, Math.sin((2 * Math.PI * 42 * i) / S.SR)) ** 1.5;
      return stack(
        [
          [whirr, 0, 2.2],
          [plank(270, 0.7, 0.09), 0.15],
          [S.woodblock(640, 0.6, { ring: 0.04 }), 0.15, 0.6],
          [steel(1300, 0.09), 0.15, 0.1],
        ],
        { wet: 0.1 },
      );
    },
  ],
  Battle_Restore_HP: [
    'normal',
    1.3,
    () =>
      stack(
        [
          ...[D5, E5, A5, D6].map((m, i): Layer => [S.bowl(m, 0.5, { ring: 1.1 }), 0.085 * i, 0.6 - 0.1 * i]),
          ...[D5, A5].map(
            (m, i): Layer => [S.pluck('guzheng', m, 0.5, { sec: 0.9, harmonic: true }), 0.17 + 0.17 * i, 0.5],
          ),
          [
            line(
              'xiao',
              [
                [0, 0.16, A4, 0.45],
                [0.17, 0.6, D5, 0.6],
              ],
              2,
            ),
            -S.LEAD + 0.03,
            0.4,
          ],
        ],
        { room: 'yard', wet: 0.16 },
      ),
  ],
  Battle_Skill_Attack: [
    'rare',
    1.2,
    () =>
      stack(
        [
          [swish(0.15, 300, 1300, 1500, { at: 0.9 }), 0, 0.9],
          [S.bigDrum(1, { f: 96, ring: 0.55 }), 0.12],
          [S.gong('large', 0.8, { damp: 0.3 }), 0.12, 0.28],
          [S.gust({ sec: 0.4, f: (u) => 1300 * 0.25 ** u, q: 0.7, attack: 0.002, fall: 0.07 }), 0.12, 1.4],
          ...[52, 57, 59, 64, 69, 71].map(
            (m, i): Layer => [S.pluck('pipa', m, 0.95, { sec: 0.6, seed: i }), 0.12 + 0.009 * i, 0.6],
          ),
          [S.bigDrum(0.8, { f: 110, ring: 0.35 }), 0.28, 0.5],
        ],
        { wet: 0.16 },
      ),
  ],
  Battle_Skill_Buff: [
    'normal',
    1.1,
    () =>
      stack(
        [
          [swish(0.45, 350, 1300, 1900, { at: 0.7 }), 0, 0.35],
          ...[57, 62, 64, 69, 71, 74, 76, 81].map(
            (m, i): Layer => [S.pluck('pipa', m, 0.55 + 0.04 * i, { sec: 0.55, seed: i }), 0.045 * i, 0.8],
          ),
          [S.bell(A5, 0.6, { ring: 0.7 }), 0.34, 0.5],
          [S.bell(E6, 0.45, { ring: 0.6 }), 0.41, 0.28],
        ],
        { wet: 0.14 },
      ),
  ],
  Battle_Skill_Debuff: [
    'normal',
    1.1,
    () =>
      stack(
        [
          [swish(0.6, 1100, 600, 220, { at: 0.25 }), 0, 0.5],
          [
            S.pluck('guzheng', E5 - 12, 0.85, {
              sec: 1,
              cents: (t) => -500 * Math.min(1, Math.max(0, (t - 0.06) / 0.5)) ** 1.3,
            }),
            0,
            1,
          ],
          [
            S.pluck('guzheng', B4 - 12, 0.85, {
              sec: 1,
              cents: (t) => -500 * Math.min(1, Math.max(0, (t - 0.06) / 0.5)) ** 1.3,
            }),
            0.03,
            0.8,
          ],
          [S.frameDrum(130, 0.8, { edge: 0, ring: 0.35 }), 0.02, 0.7],
          [S.gong('large', 0.5, { damp: 0.3 }), 0.05, 0.14],
        ],
        { wet: 0.18 },
      ),
  ],
  Battle_Skill_Tip: [
    'rare',
    1.3,
    () =>
      stack(
        [
          [S.frameDrum(270, 0.75, { edge: 0.9, ring: 0.12 }), 0, 0.7],
          [S.frameDrum(270, 0.85, { edge: 0.9, ring: 0.12 }), 0.085, 0.8],
          [swish(0.22, 400, 1500, 1500, { at: 0.85 }), 0.02, 0.4],
          [S.gong('small', 0.85, { damp: 0.75 }), 0.21, 0.36],
          [S.woodblock(620, 0.8, { ring: 0.06 }), 0.21, 0.5],
          [S.bigDrum(0.85, { f: 105, ring: 0.4 }), 0.21, 0.7],
          ...[57, 64, 69, 74, 76].map(
            (m, i): Layer => [S.pluck('pipa', m, 0.85, { sec: 0.7, seed: i }), 0.21 + 0.012 * i, 0.5],
          ),
        ],
        { wet: 0.15 },
      ),
  ],
};

/** Loudest 0.12 s of each class, in LUFS. What is heard all the time speaks softly. */
export const LEVELS: Record<Loudness, number> = { rare: -14, normal: -16.5, often: -20, always: -23, tick: -25 };

/** Makes the versions of an effect: mono, trimmed, faded, at their loudness. */
export function render(name: string): S.Sound[] {
  const [level, longest, ...takes] = EFFECTS[name];
  return takes.map((make) => finish(make(), level, longest));
}

function finish(x: S.Sound, level: Loudness, longest: number): S.Sound {
  S.filter(x, S.biquad('high', 85, 0.7));
  S.filter(x, S.biquad('peak', 3100, 0.8, -2));
  // end where it has sunk into silence
  const floor = S.peak(x) * S.gain(-56);
  let end = Math.min(x.length, S.samples(longest));
  while (end > 100 && Math.abs(x[end - 1]) < floor) end--;
  const cut = S.fade(x.slice(0, end), 0.0005, Math.min(0.25 * (end / S.SR), 0.3));
  for (let i = 0; i < 3; i++) {
    S.scale(cut, S.gain(LEVELS[level] - S.loudness(cut, 0.12).top));
    S.limit(cut, S.gain(-3), { release: 0.05 });
  }
  return cut;
}
