/** A boar that has seen a fight or two. */
import { ellipse, inked } from '../../svg';
import { cord, flat, hue, ink, lighten, line, solid } from '../brush';
import type { Figure } from '../figure';
import { beast, eye } from './parts';

const coat = '#7d5a47';
const bristles = '#4b342c';
const snout = '#d99a86';

/**
 * Runs along the back from left to right in the coordinates of the body, with y 0 on the ground.
 * The straight edge that closes it lies inside the body's outline, which is painted later and
 * hides it.
 */
const spikes =
  'M-132 -96L-152 -122L-126 -126L-138 -158L-106 -154L-108 -190L-74 -176L-66 -214L-36 -190L-16 -226L6 -194L34 -220L44 -186L70 -200L66 -150Z';

/**
 * Ears and forelock come before the skull, which covers their roots. The snout is centred on x 28,
 * and the nostrils at 14 and 42 and the mouth from 8 to 48 are spaced evenly about it, so they
 * have to be moved together.
 */
const head = (): string =>
  solid('M-48 -54L-70 -104Q-30 -104 -14 -70ZM52 -70L84 -110Q98 -72 76 -44Z', coat, {
    depth: 5,
    inner: flat('M-48 -62L-60 -94Q-38 -92 -26 -72ZM62 -70L80 -96Q86 -74 74 -54Z', snout),
  }) +
  solid('M-12 -76L-2 -112L14 -84L34 -108L40 -74Z', bristles, { depth: 4 }) +
  solid('M-66 -20C-68 -66 -24 -84 14 -84C56 -84 92 -62 92 -18C92 30 58 62 16 62C-30 62 -64 30 -66 -20Z', coat, {
    depth: 8,
    inner: flat(ellipse(26, 50, 60, 26), lighten(coat, 0.2)),
  }) +
  inked('M-28 30C-52 26 -60 4 -52 -16C-42 -6 -34 4 -14 8ZM76 32C100 26 106 4 98 -16C88 -6 80 4 64 8Z', hue.bone, 5) +
  solid(ellipse(28, 18, 40, 27), snout, { depth: 6 }) +
  flat(ellipse(14, 16, 6.5, 9.5), '#6e3a34') +
  flat(ellipse(42, 16, 6.5, 9.5), '#6e3a34') +
  ink('M8 50Q28 60 48 50', 5) +
  eye(-18, -26, { scale: 1.05 }) +
  eye(62, -26, { scale: 1, far: true }) +
  line('M-42 -54L-6 -38M82 -54L50 -38', bristles, 9) +
  line('M-46 2L-34 -6M-44 12L-32 4', '#a8503f', 4);

/**
 * `headAt` and `tailAt` are measured from the ground, and `beast` takes off the joint height: the
 * head's -116 becomes -116 + 48 = -68 on the torso. Joints at -48 with legs 48 long put the hooves
 * at y 0.
 */
export function boar(): Figure {
  return beast({
    colour: coat,
    legs: [-86, 34, -48, 48],
    legWidth: 19,
    hoof: '#3a2c27',
    legColour: '#694838',
    width: 100,
    height: 210,
    tailAt: [-132, -120],
    tail: cord('M4 0C-30 -6 -34 -36 -14 -36C0 -34 -6 -12 -24 -20', coat, 4.5, 3.25),
    under: solid(spikes, bristles, { depth: 6 }),
    body: 'M-138 -96C-146 -168 -76 -200 -10 -196C58 -192 96 -150 92 -96C88 -44 40 -34 -16 -32C-80 -30 -132 -44 -138 -96Z',
    marks:
      flat(ellipse(-20, -20, 110, 34), lighten(coat, 0.22)) +
      line('M-96 -150L-84 -134M-60 -168L-50 -150M-100 -110L-90 -96M-20 -172L-12 -156', bristles, 5),
    headAt: [66, -116],
    head: head(),
  });
}
