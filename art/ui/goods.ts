/** What a player can own, as it is shown on cards, in bags and on prizes. */
import { INK, qualityTones, type Tone, tones } from '../palette';
import { body, circle, flat, freshId, inked, line, rays, rect, rim, within } from '../svg';
import { centred } from './frames';
import { type IconName, icon } from './icons';

/** A few of the same lying together, for larger sums. */
export const pile = (name: IconName) => () =>
  centred(112, 112, icon(name, -23, 16, 62) + icon(name, 23, 16, 62) + icon(name, 1, -19, 66) + icon(name, 2, 24, 58));

const gem = (y: number, tone: Tone): string =>
  inked(`M0 ${y - 12}L12 ${y}L0 ${y + 12}L-12 ${y}Z`, tone.lt, 4) + flat(`M0 ${y - 8}L-7 ${y}H0Z`, tone.hi);

/**
 * Frame of goods, 120 across, for a quality from 0 to 5. Colour and fittings both rise with it, so that it can be read
 * without colours too.
 */
export const qualityFrame =
  (quality: number, tone: Tone = qualityTones[quality]!) =>
  () => {
    const ground = freshId('q');
    const fitting =
      quality >= 3
        ? inked(
            'M62 29Q48 28 46 41Q43 43 41 46Q28 48 29 62H44Q62 62 62 44Z',
            quality === 4 ? tones.gold.hi : tones.gold.lt,
            4,
          ) + flat(circle(51, 51, 3.5), tones.gold.deep)
        : inked(circle(48, 48, 7), tones.gold.lt, 4);
    const corners = [
      [-1, -1],
      [1, -1],
      [1, 1],
      [-1, 1],
    ]
      .filter(([, down]) => quality >= 2 || (quality === 1 && down === 1))
      .map(([right, down]) => `<g transform="scale(${right} ${down})">${fitting}</g>`);
    return centred(
      136,
      148,
      `<radialGradient id="${ground}" cx=".42" cy=".36" r=".75"><stop offset="0" stop-color="${tone.hi}"/>` +
        `<stop offset="1" stop-color="${tone.lt}"/></radialGradient>` +
        flat(rect(-58, -53, 118, 118, 20), INK, 0.2) +
        inked(rect(-60, -60, 120, 120, 20), tone.base) +
        line('M-46 -54H46M-54 -46V40', tone.hi, 4, 0.7) +
        flat(rect(-50, -50, 100, 100, 12), `url(#${ground})`) +
        rim(rect(-50, -50, 100, 100, 12), tone.deep, 3.5) +
        corners.join('') +
        (quality >= 4 ? gem(-60, quality === 4 ? tones.cinnabar : tones.jade) : '') +
        (quality >= 5 ? gem(60, tones.jade) : ''),
    );
  };

/** Frame of a head: as the frame of goods, with a stronger ground. */
export const headFrame = (tone: Tone) => qualityFrame(tone === tones.ash ? 0 : 3, tone);

/** The corner mark of a hero's fragment: two pieces that fit. */
export const chipMark = (tone: Tone) => () =>
  centred(
    44,
    44,
    body(
      'M-16 -16H-5Q-8 -7 0 -7Q8 -7 5 -16H16V-5Q7 -8 7 0Q7 8 16 5V16H5Q8 7 0 7Q-8 7 -5 16H-16V5Q-25 8 -25 0Q-25 -8 -16 -5Z',
      tone,
      { ink: 4.5, face: tone.lt, depth: [-3, -3] },
    ),
  );

/** A ground of light for the great prize of a wheel or a chest. */
export const prizeGround = (tone: Tone, width: number, height: number) => () => {
  const outline = rect(-width / 2, -height / 2, width, height, 18);
  return centred(
    width + 8,
    height + 8,
    within(
      outline,
      flat(outline, tone.base) +
        flat(circle(0, -height * 0.08, height * 0.8), tone.lt) +
        rays(0, -height * 0.08, width + height, 14, '#fff', 0.3),
    ) +
      rim(rect(-width / 2 + 5, -height / 2 + 5, width - 10, height - 10, 13), tone.hi, 5) +
      rim(outline, INK, 5),
  );
};
