// The effects of Quorvane: wood, skin, silk strings and bronze, never electronics.
// Pitched sounds use only A, B, D and E, the notes that all the music shares, and the
// good news quotes the theme: up a fifth, back a step, and on (A E D A).
import * as synth from './synth';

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
  close: synth.room({ t60: 0.28, size: 0.5, dark: 4200, seed: 21 }),
  yard: synth.room({ t60: 0.9, size: 1.1, dark: 3600, seed: 22 }),
};

type Layer = [sound: synth.Sound, at?: number, gain?: number];

/** Layers [sound, at, gain] on one another, with a touch of room. */
function stack(
  layers: Layer[],
  { room = 'close', wet = 0.12 }: { room?: keyof typeof ROOMS; wet?: number } = {},
): synth.Sound {
  const sec = Math.max(...layers.map(([sound, at = 0]) => at + sound.length / synth.SR)),
    dry = synth.silence(sec + 0.01);
  for (const [sound, at = 0, volume = 1] of layers) synth.add(dry, sound, at, volume);
  if (!wet) return dry;
  const [left, right] = synth.convolve(dry, ROOMS[room]),
    out = new Float32Array(left.length);
  for (let i = 0; i < out.length; i++) out[i] = (dry[i] ?? 0) + wet * 0.7 * (left[i] + right[i]);
  return out;
}
/** Air that is pushed aside: a noise whose colour and strength arch from a to b to c (hertz). */
const swish = (
  sec: number,
  from: number,
  over: number,
  to: number,
  { narrow = 1.4, at = 0.55, seed = 1, sharp = 2 } = {},
) =>
  synth.gust({
    sec,
    narrow,
    seed,
    hertz: (time) => (time < at ? from * (over / from) ** (time / at) : over * (to / over) ** ((time - at) / (1 - at))),
    curve: (time) => (time < at ? (time / at) ** sharp : ((1 - time) / (1 - at)) ** 1.6),
  });
const plank = (hertz: number, vel = 0.7, ring = 0.11) =>
  synth.scale(
    synth.modal(
      [
        { hertz, strength: 0.5, t60: ring },
        { hertz: hertz * 1.62, strength: 0.4, t60: ring * 0.8 },
        { hertz: hertz * 2.55, strength: 0.3, t60: ring * 0.6 },
        { hertz: hertz * 4.1, strength: 0.2, t60: ring * 0.4 },
        { hertz: hertz * 6.3, strength: 0.09, t60: ring * 0.25 },
      ],
      ring * 1.4,
      0.0008,
    ),
    vel,
  );
const coin = (midi: number, vel = 0.6, ring = 0.2) => {
  const hertz = synth.hz(midi);
  return synth.scale(
    synth.modal(
      [
        { hertz, strength: 0.42, t60: ring },
        { hertz: hertz * 1.006, strength: 0.16, t60: ring * 0.8 },
        { hertz: hertz * 2.32, strength: 0.13, t60: ring * 0.4 },
        { hertz: hertz * 4.15, strength: 0.07, t60: ring * 0.16 },
      ],
      ring * 1.3,
      0.0014,
    ),
    vel,
  );
};
const steel = (hertz: number, ring = 0.3) =>
  synth.modal(
    [
      [1, 0.3, 1],
      [1.53, 0.3, 0.9],
      [2.31, 0.12, 0.6],
      [3.1, 0.07, 0.5],
      [5.2, 0.1, 0.4],
      [6.9, 0.07, 0.3],
    ].flatMap(([ratio, strength, share], i) => [
      { hertz: hertz * ratio, strength, t60: ring * share, phase: i },
      { hertz: hertz * ratio * 1.004, strength: strength * 0.5, t60: ring * share },
    ]),
    ring * 1.2,
    0.002,
  );
type Sung = [at: number, len: number, midi: number, vel: number, more?: Partial<synth.SungNote>];
const line = (who: synth.VoiceName, notes: Sung[], seed: number) =>
  synth.sing(
    who,
    notes.map(([at, len, midi, vel, more]) => ({ at, len, midi, vel, ...more })),
    seed,
  );
/** The theme's first four notes. */
const cell = (who: synth.StringName, gap: number, vel: number, ring = 1) =>
  [A4, E5, D5, A5].map((midi, i): [synth.Sound, number] => [
    synth.pluck(who, midi, vel * [0.8, 0.9, 0.85, 1][i], { sec: i < 3 ? gap * 2 + 0.12 : ring, seed: i + 3 }),
    gap * i * (i === 3 ? 1.06 : 1),
  ]);

// a coin falls into a wooden till: a bright touch, a rounder ring below it, a knock
const coinOf = (first: number, second: number, seed: number) => () =>
  stack(
    [
      [coin(first, 0.5, 0.12)],
      [coin(second, 0.6, 0.2), 0.034],
      [plank(410 + 25 * seed, 0.3, 0.045), 0.034],
      [synth.gust({ sec: 0.012, hertz: 5600, narrow: 0.8, attack: 0.001, fall: 0.002, seed }), 0, 0.18],
    ],
    { wet: 0.05 },
  );

type Loudness = 'rare' | 'normal' | 'often' | 'always' | 'tick';
/** What is heard most has several versions that take turns. */
type Effect = [loudness: Loudness, longest: number, ...takes: (() => synth.Sound)[]];

export const EFFECTS: Record<string, Effect> = {
  UI_Button_Common: [
    'often',
    0.12,
    () => stack([[synth.woodblock(610, 0.6, { ring: 0.045 })], [plank(255, 0.25, 0.05)]], { wet: 0.04 }),
  ],
  UI_Building: [
    'often',
    0.26,
    () =>
      stack(
        [
          [plank(262, 0.7, 0.12)],
          [synth.woodblock(560, 0.85, { ring: 0.055 }), 0.001, 1],
          [steel(1240, 0.08), 0, 0.2],
          [synth.gust({ sec: 0.04, hertz: 850, narrow: 0.8, attack: 0.001, fall: 0.008 }), 0, 1.6],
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
          [synth.frameDrum(220, 0.7, { edge: 0.2 }), 0, 0.7],
          ...cell('guzheng', 0.1, 0.8, 1.1).map(([sound, at]): Layer => [sound, at + 0.09, 1]),
          [synth.bell(D6, 0.4, { ring: 0.7 }), 0.41, 0.3],
          [synth.bell(A6, 0.3, { ring: 0.5 }), 0.47, 0.14],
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
          [synth.bell(D6, 0.45, { ring: 0.6 }), 0.17, 0.45],
        ],
        { wet: 0.12 },
      ),
  ],
  UI_Chest_Open: [
    'rare',
    1.7,
    () => {
      const roll = synth.dice(5),
        creak: Layer[] = [];
      for (let at = 0.07, gap = 0.03; at < 0.34; at += gap, gap *= 0.955)
        creak.push([plank(300 + (260 * (at - 0.07)) / 0.27 + 20 * roll(), 0.16 + 0.08 * roll(), 0.05), at]);
      const run = [62, 64, 69, 71, 74, 76, 81, 83, 86].map(
        (midi, i): Layer => [
          synth.pluck('guzheng', midi, 0.45 + 0.04 * i, { sec: 0.9, seed: i }),
          0.42 + 0.042 * i,
          0.8,
        ],
      );
      return stack(
        [
          [synth.woodblock(430, 0.7, { ring: 0.05 })],
          [steel(1300, 0.06), 0.004, 0.14],
          ...creak,
          [synth.frameDrum(135, 0.7, { edge: 0.1, ring: 0.25 }), 0.38, 0.8],
          ...run,
          [synth.bell(D6, 0.5, { ring: 0.9 }), 0.8, 0.4],
          [synth.bell(A5, 0.5, { ring: 0.9 }), 0.87, 0.4],
        ],
        { room: 'yard', wet: 0.15 },
      );
    },
  ],
  UI_Firework: [
    'normal',
    2,
    () => {
      const roll = synth.dice(9),
        pops: Layer[] = [],
        up = synth.bend(
          synth.modal(
            [
              { hertz: 520, strength: 0.16, t60: 9 },
              { hertz: 1044, strength: 0.03, t60: 9 },
            ],
            0.62,
            0.08,
          ),
          (time) => 1500 * (time / 0.6) ** 0.8 + 25 * Math.sin(time * 90),
        );
      for (let i = 0; i < 46; i++) {
        const at = 0.74 + 1.0 * roll() ** 1.7;
        pops.push([
          synth.gust({ sec: 0.02, hertz: 900 + 2600 * roll(), narrow: 1.2, attack: 0.0008, fall: 0.003, seed: i + 2 }),
          at,
          0.55 * (1.9 - at) * (0.4 + 0.6 * roll()),
        ]);
      }
      return stack(
        [
          [synth.fade(up, 0.1, 0.1), 0, 0.8],
          [swish(0.6, 500, 1300, 1500, { at: 0.8, narrow: 3 }), 0, 0.14],
          [synth.bigDrum(0.9, { hertz: 112, ring: 0.5 }), 0.62],
          [
            synth.gust({ sec: 0.5, hertz: (time) => 1500 * 0.2 ** time, narrow: 0.6, attack: 0.003, fall: 0.1 }),
            0.62,
            0.7,
          ],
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
          [synth.frameDrum(230, 0.7, { edge: 0.5, ring: 0.2 }), 0, 0.6],
          ...cell('pipa', 0.075, 0.8, 0.8),
          [synth.bell(A5, 0.5, { ring: 0.6 }), 0.24, 0.4],
          [synth.bell(E6, 0.35, { ring: 0.4 }), 0.3, 0.2],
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
          [swish(0.5, 350, 1900, 2600, { at: 0.85, narrow: 1.6 }), 0, 0.28],
          ...[62, 64, 69, 71, 74, 76].map(
            (midi, i): Layer => [
              synth.pluck('guzheng', midi, 0.5 + 0.05 * i, { sec: 0.7, seed: i }),
              0.06 + 0.055 * i,
              0.7,
            ],
          ),
          [synth.frameDrum(170, 0.8, { edge: 0.2 }), 0.42, 0.8],
          ...cell('guzheng', 0.11, 0.85, 1.2).map(([sound, at]): Layer => [sound, at + 0.42, 1]),
          [synth.bowl(D5, 0.5, { ring: 2.4 }), 0.42, 0.35],
          [synth.bell(A5, 0.6, { ring: 1 }), 0.77, 0.5],
          [synth.bell(D6, 0.5, { ring: 1 }), 0.86, 0.35],
          [synth.bell(E6, 0.4, { ring: 0.9 }), 0.95, 0.25],
          [synth.bell(A6, 0.3, { ring: 0.7 }), 1.04, 0.13],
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
          [swish(0.24, 420, 1500, 700, { narrow: 1.1 }), 0, 0.8],
          [synth.woodblock(560, 0.55, { ring: 0.05 }), 0.17, 0.9],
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
          [synth.bigDrum(0.8, { ring: 0.4 }), 0, 0.55],
          [synth.bigDrum(0.7, { ring: 0.4 }), 0.16, 0.4],
          [synth.bigDrum(0.95, { ring: 0.6 }), 0.5, 0.6],
          [synth.gong('small', 0.7, { damp: 0.7 }), 0.5, 0.2],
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
            -synth.LEAD,
            0.8,
          ],
          ...cell('pipa', 0.165, 0.85, 0.8),
          ...[57, 62, 64, 69, 74].map(
            (midi, i): Layer => [synth.pluck('guzheng', midi, 0.8, { sec: 1.3, seed: i }), 0.5 + 0.018 * i, 0.6],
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
          [synth.bigDrum(0.55, { ring: 0.7 }), 0, 0.5],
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
            -synth.LEAD,
          ],
          [synth.pluck('guzheng', 52, 0.6, { sec: 1.8 }), 0.71, 0.6],
          [
            synth.pluck('guzheng', 59, 0.5, {
              sec: 1.6,
              cents: (time) => -60 * Math.min(1, Math.max(0, (time - 0.3) / 0.5)),
            }),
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
            (at, i): Layer => [synth.woodblock(640 + 25 * i, 0.45 + 0.05 * i, { ring: 0.04, seed: i }), at, 0.7],
          ),
          [swish(0.6, 300, 1100, 600, { at: 0.5 }), 0, 0.35],
          ...[62, 64, 69, 71, 74, 76, 81].map(
            (midi, i): Layer => [
              synth.pluck('guzheng', midi, 0.5 + 0.04 * i, { sec: 0.6, seed: i }),
              0.2 + 0.042 * i,
              0.7,
            ],
          ),
        ],
        { wet: 0.14 },
      ),
  ],
  UI_Shop_Turntable_Step: [
    'tick',
    0.05,
    () => stack([[synth.woodblock(690, 0.6, { ring: 0.034 })], [plank(300, 0.12, 0.03)]], { wet: 0.03 }),
  ],
  Battle_Injured: [
    'often',
    0.25,
    () =>
      stack(
        [
          [synth.frameDrum(165, 0.8, { edge: 0.1, ring: 0.14 })],
          [
            synth.gust({ sec: 0.09, hertz: (time) => 900 * 0.4 ** time, narrow: 0.7, attack: 0.002, fall: 0.02 }),
            0,
            1.2,
          ],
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
          [swish(0.2, 420, 1500, 500, { at: 0.35, narrow: 0.9 }), 0, 1.4],
          [
            synth.gust({ sec: 0.14, hertz: (time) => 700 * 0.6 ** time, narrow: 0.6, attack: 0.02, fall: 0.06 }),
            0.1,
            0.6,
          ],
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
          [swish(0.11, 260, 800, 900, { at: 0.85, narrow: 1 }), 0, 1.3],
          [synth.bigDrum(0.8, { hertz: 125, ring: 0.26 }), 0.08, 0.8],
          [
            synth.gust({ sec: 0.24, hertz: (time) => 1000 * 0.3 ** time, narrow: 0.7, attack: 0.002, fall: 0.05 }),
            0.08,
            1.6,
          ],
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
          [swish(0.16, 600, 1700, 900, { at: 0.5, narrow: 1.3 }), 0, 1],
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
      const whirr = swish(0.17, 600, 1300, 800, { at: 0.7, narrow: 1.6, sharp: 1.1 });
      for (let i = 0; i < whirr.length; i++)
        whirr[i] *= 0.35 + 0.65 * Math.max(0, Math.sin((2 * Math.PI * 42 * i) / synth.SR)) ** 1.5;
      return stack(
        [
          [whirr, 0, 2.2],
          [plank(270, 0.7, 0.09), 0.15],
          [synth.woodblock(640, 0.6, { ring: 0.04 }), 0.15, 0.6],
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
          ...[D5, E5, A5, D6].map((midi, i): Layer => [synth.bowl(midi, 0.5, { ring: 1.1 }), 0.085 * i, 0.6 - 0.1 * i]),
          ...[D5, A5].map(
            (midi, i): Layer => [synth.pluck('guzheng', midi, 0.5, { sec: 0.9, harmonic: true }), 0.17 + 0.17 * i, 0.5],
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
            -synth.LEAD + 0.03,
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
          [synth.bigDrum(1, { hertz: 96, ring: 0.55 }), 0.12],
          [synth.gong('large', 0.8, { damp: 0.3 }), 0.12, 0.28],
          [
            synth.gust({ sec: 0.4, hertz: (time) => 1300 * 0.25 ** time, narrow: 0.7, attack: 0.002, fall: 0.07 }),
            0.12,
            1.4,
          ],
          ...[52, 57, 59, 64, 69, 71].map(
            (midi, i): Layer => [synth.pluck('pipa', midi, 0.95, { sec: 0.6, seed: i }), 0.12 + 0.009 * i, 0.6],
          ),
          [synth.bigDrum(0.8, { hertz: 110, ring: 0.35 }), 0.28, 0.5],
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
            (midi, i): Layer => [synth.pluck('pipa', midi, 0.55 + 0.04 * i, { sec: 0.55, seed: i }), 0.045 * i, 0.8],
          ),
          [synth.bell(A5, 0.6, { ring: 0.7 }), 0.34, 0.5],
          [synth.bell(E6, 0.45, { ring: 0.6 }), 0.41, 0.28],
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
            synth.pluck('guzheng', E5 - 12, 0.85, {
              sec: 1,
              cents: (time) => -500 * Math.min(1, Math.max(0, (time - 0.06) / 0.5)) ** 1.3,
            }),
            0,
            1,
          ],
          [
            synth.pluck('guzheng', B4 - 12, 0.85, {
              sec: 1,
              cents: (time) => -500 * Math.min(1, Math.max(0, (time - 0.06) / 0.5)) ** 1.3,
            }),
            0.03,
            0.8,
          ],
          [synth.frameDrum(130, 0.8, { edge: 0, ring: 0.35 }), 0.02, 0.7],
          [synth.gong('large', 0.5, { damp: 0.3 }), 0.05, 0.14],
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
          [synth.frameDrum(270, 0.75, { edge: 0.9, ring: 0.12 }), 0, 0.7],
          [synth.frameDrum(270, 0.85, { edge: 0.9, ring: 0.12 }), 0.085, 0.8],
          [swish(0.22, 400, 1500, 1500, { at: 0.85 }), 0.02, 0.4],
          [synth.gong('small', 0.85, { damp: 0.75 }), 0.21, 0.36],
          [synth.woodblock(620, 0.8, { ring: 0.06 }), 0.21, 0.5],
          [synth.bigDrum(0.85, { hertz: 105, ring: 0.4 }), 0.21, 0.7],
          ...[57, 64, 69, 74, 76].map(
            (midi, i): Layer => [synth.pluck('pipa', midi, 0.85, { sec: 0.7, seed: i }), 0.21 + 0.012 * i, 0.5],
          ),
        ],
        { wet: 0.15 },
      ),
  ],
};

/** Loudest 0.12 s of each class, in LUFS. What is heard all the time speaks softly. */
export const LEVELS: Record<Loudness, number> = { rare: -14, normal: -16.5, often: -20, always: -23, tick: -25 };

/** Makes the versions of an effect: mono, trimmed, faded, at their loudness. */
export function render(name: string): synth.Sound[] {
  const [level, longest, ...takes] = EFFECTS[name];
  return takes.map((make) => finish(make(), level, longest));
}

function finish(sound: synth.Sound, level: Loudness, longest: number): synth.Sound {
  synth.filter(sound, synth.biquad('high', 85, 0.7));
  synth.filter(sound, synth.biquad('peak', 3100, 0.8, -2));
  // end where it has sunk into silence
  const floor = synth.peak(sound) * synth.gain(-56);
  let end = Math.min(sound.length, synth.samples(longest));
  while (end > 100 && Math.abs(sound[end - 1]) < floor) end--;
  const cut = synth.fade(sound.slice(0, end), 0.0005, Math.min(0.25 * (end / synth.SR), 0.3));
  for (let i = 0; i < 3; i++) {
    synth.scale(cut, synth.gain(LEVELS[level] - synth.loudness(cut, 0.12).top));
    synth.limit(cut, synth.gain(-3), { release: 0.05 });
  }
  return cut;
}
