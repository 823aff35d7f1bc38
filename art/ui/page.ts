/** The paper on which whole pages lie: far hills that sink into mist. */
import type { Drawing } from '../pipeline/source';
import { flat, freshId, rect, verticalFade } from '../svg';

/** As tall as the longest phones; shorter ones see less of its lower end. */
const PAGE_HEIGHT = 1700;
const WIDTH = 750;

type Ridge = readonly (readonly [x: number, y: number])[];

/** Tops and saddles of a chain of hills, as shares of its width and height. */
const far: Ridge = [
  [0, 0.42],
  [0.2, 0.08],
  [0.36, 0.5],
  [0.55, 0.02],
  [0.76, 0.58],
  [0.92, 0.12],
  [1.1, 0.5],
];
const near: Ridge = [
  [-0.1, 0.9],
  [0.1, 0.46],
  [0.34, 0.86],
  [0.62, 0.36],
  [0.84, 0.84],
  [1.05, 0.52],
];

function hills(ridge: Ridge, y: number, height: number, ink: string, opacity: number): string {
  const mist = freshId('m');
  const points = ridge.map(([right, down]) => [right * WIDTH, y + down * height] as const);
  // Each hill is drawn from saddle to saddle, flat at both ends, so that the chain has no corners.
  const outline = points.slice(1).map(([x, top], index) => {
    const [before, from] = points[index]!;
    const reach = (x - before) / 2.2;
    return `C${before + reach} ${from} ${x - reach} ${top} ${x} ${top}`;
  });
  const [[x, top]] = points as [readonly [number, number]];
  return (
    verticalFade(mist, [0, ink, opacity], [1, ink, 0]) +
    flat(`M${x} ${top}${outline.join('')}V${y + height}H${x}Z`, `url(#${mist})`)
  );
}

const range = (y: number, ink: string, opacity: number) =>
  hills(far, y, 300, ink, opacity * 0.6) + hills(near, y + 30, 330, ink, opacity);

export function page(): Drawing {
  const paper = freshId('p');
  return {
    width: WIDTH,
    height: PAGE_HEIGHT,
    svg:
      verticalFade(paper, [0, '#d9cba9'], [0.25, '#e9dcbf'], [1, '#e2d2ae']) +
      flat(rect(0, 0, WIDTH, PAGE_HEIGHT), `url(#${paper})`) +
      range(70, '#6f7f78', 0.5) +
      range(720, '#8f9a86', 0.26) +
      range(1290, '#8f9a86', 0.26),
  };
}
