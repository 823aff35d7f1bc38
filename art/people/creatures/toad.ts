/** A toad that keeps a coin on its tongue. */
import { INK } from '../../palette';
import { at, circle, each, ellipse, inked, within } from '../../svg';
import { flat, hue, ink, lighten, line, pointed, shade, solid } from '../brush';
import type { Figure } from '../figure';
import { creature } from './parts';

/**
 * Draws a squatting toad from a few solid shapes and hangs them on hip, torso and head. Legs are
 * built once and used on both sides, the hind pair by mirroring. Layer numbers do much of the
 * work: hind legs lie behind the trunk, the throat behind the head, and the forelegs before both.
 * The coin and the tongue are one part on the head, so they follow it.
 */
const skin = '#7d9a4c';
const belly = '#e3dca0';
const spot = '#5d7738';
const poison = hue.plum;

/**
 * The shine keeps its place at any size because it is reckoned from the radius: for 12 it sits 3.6
 * up and to the left, with a radius of about 3.4.
 */
const wart = (x: number, y: number, radius: number) =>
  inked(circle(x, y, radius), lighten(poison, 0.1), 4) +
  flat(circle(x - radius * 0.3, y - radius * 0.3, radius * 0.28), '#fff', 0.7);

const hindLegShape = (): string =>
  solid('M-34 -70C-84 -60 -92 -6 -58 2H6Q20 0 14 -12L-8 -22Z', skin, {
    depth: 7,
    inner: flat(circle(-50, -34, 8), spot) + flat(circle(-30, -52, 6), spot),
  });

const foreLegShape = (): string =>
  solid('M-16 -40C-24 -20 -24 -10 -32 -4Q-36 6 -26 6H26Q34 4 28 -4C18 -12 18 -24 18 -40Z', skin, {
    depth: 5,
    inner: ink('M-12 6V-4M6 6V-4', 4),
  });

/**
 * The warts are added after the solid and not as its `inner`, so they can stand out over the
 * outline.
 */
const trunk = (): string =>
  solid(
    'M-112 -60C-118 -130 -70 -168 6 -168C84 -168 126 -130 122 -60C120 -16 70 -4 6 -4C-60 -4 -110 -14 -112 -60Z',
    skin,
    {
      depth: 11,
      inner:
        flat(ellipse(16, -20, 76, 62), belly) +
        line('M-34 -34Q16 -22 66 -34M-30 -16Q16 -4 62 -16', shade(belly, 0.35), 4) +
        flat(circle(-84, -96, 11), spot) +
        flat(circle(-96, -66, 8), spot),
    },
  ) +
  wart(-86, -118, 12) +
  wart(-64, -146, 10) +
  wart(104, -116, 11);

/**
 * The top edge is meant to be hidden. It lies at about -92 of the torso, while the head, on a
 * higher layer, reaches down to -82.
 */
const throat = (): string =>
  solid('M-62 0C-66 52 -30 66 8 66C48 66 76 50 70 -2Z', lighten(belly, 0.3), {
    depth: 9,
    inner: line('M-40 30Q6 46 52 28', shade(belly, 0.3), 3.4),
  });

/**
 * The lids slant towards the nose, so the two eyes swap their heights. The left lid falls from -72
 * to -66, the right one rises from -66 to -72, and the ink stroke follows each. Pupils and lights
 * are not swapped, so the light falls from the same side on both eyes.
 */
const head = (): string =>
  each([-58, 66], (x) => solid(circle(x, -58, 34), skin, { depth: 5 })) +
  solid('M-102 -6C-108 -52 -60 -74 4 -74C70 -74 116 -52 110 -6C104 34 60 46 4 46C-54 46 -96 34 -102 -6Z', skin, {
    depth: 9,
    inner:
      flat(circle(-74, -22, 8), spot) +
      flat(circle(88, -22, 7), spot) +
      flat(ellipse(-66, 6, 14, 8), '#e8816a', 0.5) +
      flat(ellipse(82, 6, 12, 8), '#e8816a', 0.5),
  }) +
  ink('M-88 0Q-40 26 8 20Q60 26 98 -2', 6) +
  flat(circle(-4, -22, 3.4), INK) +
  flat(circle(20, -22, 3.4), INK) +
  each(
    [-58, 66],
    (x, index) =>
      inked(circle(x, -62, 23), '#ffd867', 5) +
      within(
        circle(x, -62, 21),
        flat(ellipse(x + 2, -60, 15, 6.5), INK) +
          flat(circle(x - 7, -69, 4.5), '#fff') +
          flat(`M${x - 30} -92H${x + 30}V${index ? -72 : -66}L${x - 30} ${index ? -66 : -72}Z`, skin),
      ) +
      ink(`M${x - 23} ${index ? -67 : -73}L${x + 23} ${index ? -73 : -67}`, 5.5),
  ) +
  wart(4, -62, 9);

export function toad(): Figure {
  const hindLeg = hindLegShape();
  const foreLeg = foreLegShape();
  const { add, figure } = creature();
  // The shape is drawn for the left, with the knee out to -92. A sideways scale of -1 turns it for
  // the right.
  add('legBB', 'hip', [92, 0], 5, at(0, 0, [-1, 1], hindLeg));
  add('legBF', 'hip', [-70, 0], 6, hindLeg);
  add('torso', 'hip', [0, 0], 10, trunk());
  add('sac', 'torso', [14, -92], 12, throat());
  add('head', 'torso', [8, -128], 14, head());
  add('legFB', 'hip', [66, 0], 16, foreLeg);
  add('legFF', 'hip', [-44, 0], 17, foreLeg);
  add('over', 'torso', [0, 0], 13, '');
  // Circle and square share one path, and the even-odd rule leaves the square empty, so the tongue
  // shows through the coin. The hole runs from 1 to 15 and from 37 to 51, which centres it on 8,
  // 44.
  add(
    'coin',
    'head',
    [8, 30],
    20,
    pointed('M-22 -10Q-16 60 10 56Q40 54 34 -10Z', '#e0627a', 5) +
      line('M7 0V34', '#a53c54', 3.4) +
      `<path d="${circle(8, 44, 21)}M1 37V51H15V37Z" fill="${hue.gold}" fill-rule="evenodd" stroke="${INK}" stroke-width="4.5"/>`,
  );
  return figure(92, 250);
}
