/** How a coat closes over the chest, drawn round the hip. The neck's middle lies a little to the right, at 10. */
import { circle, each, ellipse, inked, tenth } from '../svg';
import { cord, flat, hue, ink, line, shade } from './brush';
import type { Body, Garment, Outfit } from './builds';

/** The trimmed edge of a coat. */
const lapel = (path: string, wear: Outfit): string => cord(path, wear.trim, wear.trimWidth ?? 9);

/**
 * Right lapel under, left lapel over: the long line falls from the figure's left shoulder (picture right) to its right
 * hip (picture left).
 */
const cross = ({ top, waist }: Body, wear: Outfit): string =>
  flat(`M-12 ${top - 10}L12 ${top + 34}L36 ${top - 10}Z`, wear.lining ?? hue.snow) +
  lapel(`M-14 ${top - 10}Q-2 ${top + 16} 16 ${top + 36}`, wear) +
  lapel(`M34 ${top - 10}Q18 ${top + 26} ${tenth(-waist * 0.72)} -30`, wear);

export const collars = {
  cross,
  deep: ({ top }, wear) => {
    const lining = wear.lining ?? hue.snow;
    return (
      flat(`M-15 ${top - 10}L11 ${top + 62}L37 ${top - 10}Z`, lining) +
      line(`M-3 ${top - 10}L13 ${top + 20}L26 ${top - 10}`, shade(lining, 0.45), 3.6) +
      lapel(`M-17 ${top - 10}Q-9 ${top + 30} 11 -30`, wear) +
      lapel(`M37 ${top - 10}Q29 ${top + 30} 9 -30`, wear)
    );
  },
  round: ({ top }, wear) =>
    lapel(`M-22 ${top - 12}Q10 ${top + 22} 38 ${top - 12}`, wear) +
    ink(`M34 ${top + 4}Q44 ${top + 30} 38 -20`, 3.4) +
    flat(circle(33, top + 6, 4.4), wear.accent),
  /** Open over a bare chest. */
  bare: ({ top }, wear) => {
    const muscles = `M-4 ${top + 22}Q8 ${top + 30} 12 ${top + 18}Q18 ${top + 28} 28 ${top + 20}M10 ${top + 30}V${top + 48}`;
    return (
      flat(`M-22 ${top - 12}L4 -34L44 ${top - 12}Z`, wear.skin) +
      line(muscles, shade(wear.skin, 0.42), 3.4) +
      lapel(`M-24 ${top - 12}L6 -30`, wear) +
      lapel(`M44 ${top - 12}L2 -30`, wear)
    );
  },
  /** Open over a belly that needs the room. */
  belly: ({ top, waist }, wear) => {
    const { skin } = wear;
    const [left, right] = [tenth(-waist * 0.5), tenth(waist * 0.72)];
    const belly = `M-24 ${top - 12}Q-22 ${top + 20} ${left} -50Q${left} -14 6 -8Q${right} -14 ${right} -50Q38 ${top + 20} 42 ${top - 12}Z`;
    const chest = `M-8 ${top + 42}Q2 ${top + 50} 8 ${top + 42}Q16 ${top + 50} 28 ${top + 42}`;
    const [edge, low] = [tenth(-waist * 0.52), tenth(-waist * 0.54)];
    return (
      flat(belly, skin) +
      flat(`M${left} -34Q0 -6 ${right} -34V0H${left}Z`, shade(skin, 0.16)) +
      line(chest, shade(skin, 0.42), 3.6) +
      flat(ellipse(10, -40, 4, 6), shade(skin, 0.55)) +
      lapel(`M-26 ${top - 12}Q-24 ${top + 20} ${edge} -50Q${low} -24 -10 -4`, wear) +
      lapel(`M44 ${top - 12}Q40 ${top + 20} ${tenth(waist * 0.74)} -50Q${tenth(waist * 0.76)} -24 30 -4`, wear)
    );
  },
  /** Off the shoulders. */
  off: ({ top }, wear) =>
    flat(`M-80 ${top - 20}H80V${top + 14}Q10 ${top + 34} -80 ${top + 12}Z`, wear.skin) +
    line(`M-2 ${top + 2}Q-12 ${top + 4} -20 ${top}M22 ${top + 3}Q30 ${top + 4} 36 ${top}`, shade(wear.skin, 0.4), 3) +
    cord(`M-80 ${top + 14}Q10 ${top + 36} 80 ${top + 14}`, wear.trim, 11),
  /** A coat that hangs open over another one. */
  open: (body, wear) => {
    const { top } = body;
    const inner = wear.cloth2 ?? hue.snow;
    return (
      flat(`M-16 ${top - 12}Q-6 -40 -14 0H34Q30 -50 40 ${top - 12}Z`, inner) +
      cross(body, { ...wear, trim: wear.liningTrim ?? shade(inner, 0.3), trimWidth: 6 }) +
      lapel(`M-18 ${top - 12}Q-8 -46 -18 10`, wear) +
      lapel(`M40 ${top - 12}Q30 -46 36 10`, wear)
    );
  },
  /** Buttoned down one side. */
  slant: ({ top }, wear) => {
    const buttons = [
      [2, top + 22],
      [-24, top + 40],
      [-30, top + 62],
    ] as const;
    return (
      lapel(`M36 ${top - 12}Q30 ${top + 16} 0 ${top + 22}Q-24 ${top + 26} -30 -16`, wear) +
      each(buttons, ([x, y]) => inked(circle(x, y, 4.4), wear.accent, 3))
    );
  },
} satisfies Record<string, Garment>;

export type CollarName = keyof typeof collars;
