/** The word over a won battle. */
import { burst, easeIn, easeOut, outwards, overshoot, piece, steady, wave } from './motion';
import type { PictureName } from './pictures';
import type { Effect, Piece } from './timeline';

const LANDS = 0.45;
const BREATH = 3;
/** The light reaches past the edges of the screen. */
const LIGHT = 3.6;

/** The word falls into its ring; then the light behind it turns until the player closes the window. */
const victory = (word: PictureName, wordY: number, extra: readonly Piece[] = []): Record<string, Effect> => ({
  Fnt: {
    seconds: 1,
    pieces: [
      piece('rays', [0.1, 1], (life) => ({ scale: LIGHT * overshoot(Math.min(1, life * 2)), turn: 12 * life })),
      piece('victoryRing', [0, 1], (life) => ({
        scale: 0.5 + 0.5 * overshoot(Math.min(1, life * 3.2)),
        turn: -150 * (1 - easeOut(Math.min(1, life * 3))),
        opacity: Math.min(1, life * 8),
      })),
      ...extra,
      burst('blow_gold', [LANDS - 0.02, LANDS + 0.22], { size: 3 }),
      piece(word, [LANDS - 0.2, 1], (life) => {
        const fallen = Math.min(1, life / 0.36);
        const shake = life > 0.36 ? 5 * wave(life, 7) * (1 - life) : 0;
        return { x: shake, y: wordY, scale: 1 + 1.3 * (1 - easeIn(fallen)), opacity: Math.min(1, life * 7) };
      }),
      ...(['ribbon_jade', 'ribbon_pink', 'ribbon_gold'] as const).flatMap((ribbon, index) =>
        outwards(ribbon, 5, [LANDS, 1], { reach: 260, start: 120, turn: index * 24, spin: 240, fall: 90, size: 1.1 }),
      ),
    ],
  },
  Fnt_light: {
    seconds: BREATH,
    pieces: [
      // 14 rays: after this turn the light looks as it did at first.
      steady('rays', BREATH, (life) => ({ scale: LIGHT, turn: 12 + (360 / 14) * life })),
      steady('victoryRing', BREATH),
      ...extra.map(({ show, look }) => piece(show as PictureName, [0, BREATH], () => look(1))),
      // Nothing is seen of it any more, but it keeps its layer, and so the word its own: it would go and come back.
      burst('blow_gold', [-1, -0.5]),
      steady(word, BREATH, (life) => ({ y: wordY, scale: 1 + 0.015 * wave(life) })),
      ...[
        [-136, -70],
        [120, -104],
        [150, 60],
        [-108, 104],
      ].map(([x, y], index) =>
        steady('sparkle', BREATH, (life) => {
          const shine = Math.max(0, wave(life, 1, index * 0.27));
          return { x, y, scale: 0.3 + 1.1 * shine, turn: 30 * shine, opacity: shine };
        }),
      ),
    ],
  },
});

export const victoryInChinese = victory('victory', 0);
const victoryInLetters = (word: PictureName) =>
  victory(word, 14, [
    piece('crossedSwords', [0.1, 1], (life) => ({ y: -72, scale: overshoot(Math.min(1, life * 3)) })),
  ]);
export const victoryElsewhere = victoryInLetters('victory_letters');
export const victoryInHan = victoryInLetters('victory_han');
export const victoryInHangul = victoryInLetters('victory_hangul');
