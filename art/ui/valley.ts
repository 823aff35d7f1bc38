import { INK, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, circle, ellipse, flat, freshId, glow, inked, line, rect, rim, verticalFade, within } from '../svg';

const pine = (x: number, y: number, size: number): string =>
  at(
    x,
    y,
    size,
    flat(ellipse(0, 2, 34, 8), tones.moss.deep, 0.25) +
      inked('M-6 0V-30H6V0Z', tones.wood.base, 4) +
      inked('M-34 -22Q-20 -50 0 -62Q20 -50 34 -22Q0 -14 -34 -22Z', tones.moss.base, 4) +
      inked('M-27 -50Q-16 -76 0 -88Q16 -76 27 -50Q0 -42 -27 -50Z', tones.moss.lt, 4) +
      inked('M-19 -76Q-10 -98 0 -110Q10 -98 19 -76Q0 -70 -19 -76Z', tones.moss.lt, 4) +
      line('M-11 -84Q-6 -94 -1 -100M-19 -58Q-12 -68 -6 -73', tones.moss.hi, 4),
  );

const cloud = (x: number, y: number, size: number): string =>
  at(x, y, size, flat('M-46 12Q-58 -6 -36 -10Q-28 -30 -6 -22Q14 -36 26 -14Q52 -14 48 12Z', '#fff', 0.75));

/** A place where a house may stand: far peaks, a meadow and pines, with a dark strip for a line of text below. */
export const valley =
  (width = 560, height = 390, strip = 54) =>
  (): Drawing => {
    const outline = rect(3, 3, width - 6, height - 6, 20);
    const sky = freshId('v');
    const ground = height - strip - 92;
    const peaks = (top: number, step: number, shift: number) => {
      const count = Math.ceil(width / step) + 1;
      const waves = Array.from({ length: count }, (_, index) => {
        const x = index * step - shift;
        const y = top + (index % 2) * 34;
        return `Q${x + step * 0.3} ${y - 44} ${x + step * 0.5} ${y - 30}Q${x + step * 0.8} ${y + 20} ${x + step} ${y + 30}`;
      }).join('');
      return `M${-shift} ${top + 30}${waves}V${height}H${-shift}Z`;
    };
    return {
      width,
      height,
      svg:
        verticalFade(sky, [0, tones.jade.hi], [0.7, tones.paper.lt]) +
        within(
          outline,
          flat(rect(0, 0, width, height), `url(#${sky})`) +
            flat(circle(width * 0.74, 74, 34), tones.gold.hi, 0.9) +
            flat(peaks(ground - 74, 210, 40), tones.jade.lt, 0.38) +
            flat(peaks(ground - 30, 170, 100), tones.jade.base, 0.42) +
            cloud(width * 0.2, 74, 1) +
            cloud(width * 0.86, 122, 0.8) +
            flat(`M0 ${ground}Q${width / 2} ${ground - 26} ${width} ${ground + 6}V${height}H0Z`, tones.moss.hi) +
            flat(
              `M${width * 0.3} ${height}Q${width * 0.42} ${ground + 50} ${width * 0.5} ${ground + 16}H${width * 0.58}Q${width * 0.56} ${ground + 60} ${width * 0.6} ${height}Z`,
              tones.kraft.hi,
              0.9,
            ) +
            glow(width / 2, ground + 46, width * 0.3, 30, tones.paper.hi) +
            pine(62, ground + 30, 1) +
            pine(width - 56, ground + 22, 1.05) +
            pine(width - 112, ground + 44, 0.8) +
            flat(rect(0, height - strip, width, strip), tones.lacquer.deep, 0.92),
        ) +
        rim(outline, INK, 5),
    };
  };
