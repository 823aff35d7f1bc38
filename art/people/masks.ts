/** Masks, in the units of the head. */
import { INK } from '../palette';
import { at, each } from '../svg';
import { flat, hue, ink, line, shade, solid } from './brush';

/**
 * Each entry gets the wanted colour, but may ignore it, as the fox does. Eyes painted on a mask
 * come after its solid shape, or the shape would cover them.
 */
export const masks = {
  cloth: (colour) =>
    solid('M-68 -48Q0 -34 70 -50L66 -22Q54 14 16 16Q-20 14 -50 -14Q-66 -30 -68 -48Z', colour, {
      depth: 5,
      inner: line('M-50 -26Q0 -10 60 -28M-30 -4Q10 6 46 -6', shade(colour, 0.45), 3.2),
    }),
  // Both eyes are one drawing. The second is mirrored by the negative x scale and is 12% narrower,
  // as it sits on the far side of a turned face.
  half: (colour) =>
    solid('M-66 -88Q-30 -100 14 -78Q50 -96 68 -86Q72 -50 52 -34Q30 -30 20 -44Q4 -26 -26 -30Q-62 -40 -66 -88Z', colour, {
      depth: 4,
    }) +
    each(
      [
        [-18, 1],
        [42, -0.88],
      ],
      ([x, side]) =>
        at(
          x,
          -58,
          [side, 1],
          flat('M-16 -8Q0 -12 14 4Q0 12 -14 4Z', '#fff') +
            flat('M-4 -8Q8 -6 4 7Q-6 6 -4 -8Z', INK) +
            ink('M-18 -10Q0 -14 15 4', 4.5),
        ),
    ),
  // Eye patches and nose are added last, on top of the fur and its red marks. The second eye is
  // mirrored and narrowed to 0.9.
  fox: () =>
    solid(
      'M-56 -106L-66 -160L-22 -128Q16 -136 44 -128L80 -158L72 -102Q80 -60 50 -36Q26 -12 16 -12Q0 -16 -24 -36Q-64 -64 -56 -106Z',
      hue.snow,
      {
        depth: 6,
        inner:
          flat('M-56 -148L-46 -118L-30 -124ZM72 -146L64 -116L50 -122Z', hue.cinnabar) +
          flat('M10 -126Q17 -106 17 -90Q20 -108 26 -126Z', hue.cinnabar) +
          line('M-58 -56L-34 -52M-54 -42L-34 -44M76 -56L58 -52M72 -42L56 -44', hue.cinnabar, 4),
      },
    ) +
    each(
      [
        [-18, 1],
        [44, -0.9],
      ],
      ([x, side]) =>
        at(
          x,
          -66,
          [side, 1],
          flat('M-18 -8Q-2 -10 14 5Q-4 10 -18 -8Z', INK) + line('M-20 -12Q-2 -14 15 4', hue.cinnabar, 4.5),
        ),
    ) +
    flat('M9 -26Q17 -30 25 -26L17 -17Z', INK),
} satisfies Record<string, (colour: string) => string>;
export type MaskName = keyof typeof masks;
