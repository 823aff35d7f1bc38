/** What Inky paints on the pictures of people whom the player has yet to meet. Their middle is that of a face. */
import { INK } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, circle, flat, line, rim } from '../svg';
import type { Frames } from '../ui/frames';

/**
 * Turns brush strokes into small drawings to be laid over a portrait. Strokes are drawn round 0,
 * 0, and the wrapper moves that point to 75, 65, the middle of the 150 by 130 picture, at 0.8 of
 * the size. Each entry is a function that makes its drawing when called.
 */
const doodle = (strokes: string) => (): Drawing => ({ width: 150, height: 130, svg: at(75, 65, 0.8, strokes) });

/**
 * Calls `path` with -1 and then 1 and joins the results. Only numbers multiplied by `side` are
 * mirrored: `side * 36` gives -36 and 36, while heights stay equal.
 */
const onBothSides = (path: (side: 1 | -1) => string): string => path(-1) + path(1);

export const doodles: Frames = {
  doodle_1: doodle(
    rim(circle(-30, -8, 23), INK, 7) +
      rim(circle(30, -8, 23), INK, 7) +
      line('M-7 -10Q0 -16 7 -10M-53 -15L-70 -20M53 -15L70 -20', INK, 7),
  ),
  doodle_2: doodle(
    line('M0 30Q-18 16 -34 28Q-44 36 -56 24M0 30Q18 16 34 28Q44 36 56 24', INK, 9) +
      line('M-48 -40Q-32 -52 -18 -40M18 -40Q32 -52 48 -40', INK, 7),
  ),
  doodle_3: doodle(
    line(
      onBothSides(
        (side) => `M${side * 36} 16L${side * 70} 8M${side * 36} 24H${side * 72}M${side * 34} 32L${side * 66} 42`,
      ),
      INK,
      6,
    ) + flat('M-9 10H9L0 23Z', INK),
  ),
  doodle_4: doodle(
    flat(circle(-38, 24, 11) + circle(38, 24, 11), '#b3392f', 0.75) +
      line('M-18 36Q0 52 18 36M-6 44L0 58L6 44', INK, 6) +
      line('M0 -66V-92M-12 -62L-22 -86M12 -62L22 -86', INK, 6),
  ),
};
