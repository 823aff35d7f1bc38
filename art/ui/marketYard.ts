/*
 * Draws three separate pictures for the market as SVG text: a strip of goods on the ground, a cat,
 * and a row of pale houses. Each drawing function sets its things out through viewAt, joins the
 * strings that they return and hands the sum to finished. A string that comes later is painted
 * over the earlier ones, so the order of the joins decides what covers what. The yard and its jar
 * share one ground line, while the square has measures of its own.
 */
import type { Drawing } from '../pipeline/source';
import { inn, silkShop, teaHouse } from '../world/buildings';
import { useSoil } from '../world/ground';
import { finished, freshId, hue, outlined, oval, polygon, screen, viewAt } from '../world/kit';
import { inOneColour } from '../world/oneColour';
import { barrel, basket, crate } from '../world/props';
import { flourSack, sleepingCat } from '../world/wares';

const WIDTH = 560;
const HEIGHT = 214;
/**
 * The shadow in the yard is centred 2 below this line and is 15 high to each side, so it ends at
 * 211 of 214.
 */
const GROUND = HEIGHT - 20;

const up = (x: number, y = GROUND) => viewAt(x, y).card(0, 0);

/** An open jar for salt, which is empty. */
function saltJar(x: number, y: number): string {
  const pen = up(x, y);
  const label = polygon([
    [0, -74],
    [30, -44],
    [0, -14],
    [-30, -44],
  ]);
  return (
    pen.solid('M-44 -60Q-48 -92 -30 -104L30 -104Q48 -92 44 -60Q40 -14 26 0L-26 0Q-40 -14 -44 -60Z', '#8a4b2f', {
      ink: 6,
    }) +
    pen.inked(oval(0, -105, 32, 10), '#2b1613', 6) +
    pen.inked(label, hue.cinnabar, 4) +
    pen.text('鹽', 0, -45, 34, hue.lamp)
  );
}

/** The yard behind the stall, with the empty jar for salt. */
export function marketYard(): Drawing {
  const crates = viewAt(92, GROUND - 12, 1.9);
  return {
    width: WIDTH,
    height: HEIGHT,
    svg: finished(
      screen.flat(oval(WIDTH / 2, GROUND + 2, WIDTH / 2 - 6, 15), '#2c1c38', 0.12) +
        outlined(crate(crates, 0, 0) + crate(crates, 34, 2) + crate(crates, 14, 0, 28)) +
        outlined(flourSack(up(204, GROUND - 4), 1.8)) +
        outlined(barrel(up(504, GROUND - 14), 2.1)) +
        outlined(saltJar(446, GROUND + 2)) +
        outlined(basket(up(258, GROUND + 6), 1.7, '#d9694a')),
    ),
  };
}

/** A sleeping cat. */
export const marketCat = (): Drawing => ({
  width: 130,
  height: 70,
  svg: finished(outlined(sleepingCat(up(66, 62), 2))),
});

const SAND = [
  [0.77, 0.64, 0.45],
  [0.81, 0.69, 0.5],
  [0.84, 0.73, 0.55],
  [0.87, 0.77, 0.6],
] as const;

/** The other side of the square, as pale as the sand: it fills what a short page leaves free. */
export function marketSquare(): Drawing {
  useSoil();
  const [width, height] = [750, 480];
  const place = (x: number, y: number, size: number, flip = false) => viewAt(x, y, size, { mirrored: flip });
  const houses = [teaHouse(place(90, 310, 0.95)), silkShop(place(664, 312, 0.95, true)), inn(place(380, 284, 0.82))];
  // One fresh id serves both the gradient and, with an m added, the mask. The mask is full down to
  // 0.55 of 480, which is 264, and empty from 456 on, so a house standing at 310 keeps about three
  // quarters of its strength at its foot.
  const fade = freshId('sq');
  return {
    width,
    height,
    svg: finished(
      `<linearGradient id="${fade}" x2="0" y2="1"><stop offset=".55" stop-color="#fff"/><stop offset=".95" stop-color="#fff" stop-opacity="0"/></linearGradient>` +
        `<mask id="${fade}m" maskUnits="userSpaceOnUse" x="0" y="0" width="${width}" height="${height}"><rect width="${width}" height="${height}" fill="url(#${fade})"/></mask>` +
        `<g mask="url(#${fade}m)">${inOneColour(houses.map(({ body }) => body).join(''), SAND)}</g>`,
    ),
  };
}
