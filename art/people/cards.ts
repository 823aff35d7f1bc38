/** What a hero's card is put together from: its ground by quality, the signs of school and camp, and the stars. */
import { endings } from '../endings';
import { qualityTones, type Tone, tones } from '../palette';
import type { Drawing } from '../pipeline/source';
import { at, circle, flat, freshId, inked, line, rays, rect, rim, within } from '../svg';
import { type Frames, iconFrame, named } from '../ui/frames';
import { icon } from '../ui/icons';
import { cardSize } from './cardSize';

/**
 * The picture ends at 226 - 58 = 168, where the plate begins. `ground` also has the middle, 87,
 * and the right edge, 174, written out as numbers, so a new width has to be carried over there.
 */
const { width, height, plate, edge } = cardSize;

/** Fittings of the corners: the better the hero, the richer the frame. */
const corner = 'M2 34V12Q2 2 12 2H34Q40 4 36 10Q30 15 25 11Q18 11 18 18Q11 18 11 25Q15 30 10 36Q4 40 2 34Z';

function fittings(metal: string): string {
  const fitting = inked(corner, metal, 3.5) + line('M6.5 24V13Q7 7 14 7H24', '#fff', 2.6, 0.7);
  // Stands in for the imported `at` within this function. A factor of -1 mirrors the fitting, so
  // one drawing for the upper left fits the other corners: its edge at x = 2 lands at 174 - 2 =
  // 172 on the right.
  const at = (x: number, y: number, right: number, down: number) =>
    `<g transform="translate(${x} ${y}) scale(${right} ${down})">${fitting}</g>`;
  return at(0, 0, 1, 1) + at(width, 0, -1, 1) + at(0, height, 1, -1) + at(width, height, -1, -1);
}

/** What the hero stands before: beams and hills. */
function ground(tone: Tone, brightness: number): string {
  const top = height - plate;
  // A new id for each drawing, so that cards on one page don't take each other's gradient.
  const glow = freshId('g');
  // 0.4488 is a fourteenth of a full turn, so the beams close the circle evenly. Each is 0.22
  // wide, about half of that, which leaves gaps as wide as the beams.
  const beams = Array.from({ length: 14 }, (_, index) => {
    // The furthest corner is about 160 from the centre of the beams, so with a radius of 200 they
    // end outside the card and are clipped. Beam 1 has its first outer point at 267.2 178.8.
    const point = (angle: number) =>
      `${(87 + 200 * Math.cos(angle)).toFixed(1)} ${(92 + 200 * Math.sin(angle)).toFixed(1)}`;
    return `M87 92L${point(index * 0.4488)}L${point(index * 0.4488 + 0.22)}Z`;
  }).join('');
  const hills = `M0 ${top - 22}Q30 ${top - 62} 60 ${top - 32}Q87 ${top - 68} 118 ${top - 34}Q146 ${top - 58} 174 ${top - 24}V${top}H0Z`;
  // The plate is painted last because beams and glow run down behind it. The clip has the same
  // rounded shape as the outline in `frame`, so no colour shows outside the ink.
  return (
    `<radialGradient id="${glow}"><stop offset="0" stop-color="${tone.hi}"/><stop offset="1" stop-color="${tone.lt}"` +
    '/></radialGradient>' +
    within(
      rect(2, 2, width - 4, height - 4, 16),
      flat(rect(0, 0, width, height), tone.lt) +
        flat(circle(87, 92, 118), `url(#${glow})`) +
        flat(beams, '#fff', brightness) +
        flat(circle(87, 94, 62), '#fff', 0.26) +
        flat(hills, tone.dk, 0.32) +
        flat(rect(0, top, width, plate), tones.lacquer.dk),
    )
  );
}

/** The frame, and the edge of the plate with the name. */
function frame(tone: Tone): string {
  const top = height - plate;
  // A ring whose stroke lies half on each side of `inset`: 8 thick at 6 covers 2 to 10. The radius
  // shrinks as the inset grows, which keeps the corners parallel. `more` needs a leading space, as
  // it follows an attribute directly.
  const round = (inset: number, radius: number, colour: string, thickness: number, more = '') =>
    `<path d="${rect(inset, inset, width - 2 * inset, height - 2 * inset, radius)}" fill="none" stroke="${colour}"` +
    ` stroke-width="${thickness}"${more}/>`;
  return (
    round(6, 12, tone.base, 8) +
    round(edge + 1, 9, tone.deep, 2.6) +
    round(4.5, 14, tone.hi, 2.2, ' opacity=".8"') +
    line(`M${edge + 2} ${top}H${width - edge - 2}`, tones.lacquer.deep, 4) +
    line(`M${edge + 3} ${top + 3.6}H${width - edge - 3}`, tone.lt, 2.6) +
    inked(rect(2, 2, width - 4, height - 4, 16), 'none', 4.5)
  );
}

/**
 * Returns a function, so nothing is drawn until the frame is asked for. Quality 2 gets faint beams
 * and bare corners, 3 adds fittings in light gold, and 4 has brighter beams and fittings. A
 * quality without a tone fails while drawing; the cast only satisfies the compiler.
 */
const card = (quality: number) => (): Drawing => {
  const tone = qualityTones[quality] as Tone;
  const isBest = quality >= 4;
  return {
    svg:
      ground(tone, isBest ? 0.24 : 0.14) +
      frame(tone) +
      (quality >= 3 ? fittings(isBest ? tones.gold.hi : tones.gold.lt) : ''),
    width,
    height,
  };
};

/** The back of a card: it shows the hero's quality, and a hat. */
export const cardBack = (quality: number) => (): Drawing => {
  const tone = qualityTones[quality] as Tone;
  const whole = rect(2, 2, width - 4, height - 4, 16);
  const centre = [width / 2, height / 2];
  return {
    svg:
      within(whole, flat(whole, tone.base) + rays(centre[0], centre[1], 170, 14, tone.lt, 0.55)) +
      rim(rect(13, 13, width - 26, height - 26, 9), tones.gold.lt, 4) +
      inked(circle(centre[0], centre[1], 52), tone.dk, 4.5) +
      rim(circle(centre[0], centre[1], 44), tones.gold.lt, 3) +
      icon('hero', centre[0], centre[1], 66) +
      inked(whole, 'none', 4.5),
    width,
    height,
  };
};

/** The strip under a card's caption. */
const strip = (): Drawing => ({
  svg: flat(rect(0, 0, 150, 30, 8), tones.lacquer.deep, 0.9) + line('M10 3.5H140M10 26.5H140', tones.gold.base, 2, 0.8),
  width: 150,
  height: 30,
});

/**
 * Ten corners, alternately 14.5 and 7.6 from the middle, beginning at the top: the first two are
 * 17.0 3.0 and 21.5 11.4. The path is left open here, and `star` closes it with `Z`.
 */
const starPath = Array.from({ length: 10 }, (_, index) => {
  const angle = -Math.PI / 2 + (index * Math.PI) / 5;
  const radius = index % 2 ? 7.6 : 14.5;
  return `${index ? 'L' : 'M'}${(17 + Math.cos(angle) * radius).toFixed(1)} ${(17.5 + Math.sin(angle) * radius).toFixed(1)}`;
}).join('');

const star = (tone: Tone) => (): Drawing => ({
  svg: inked(`${starPath}Z`, tone.lt, 4) + line('M11.5 16L14.5 9.5', tone.hi, 2.4),
  width: 34,
  height: 35,
});

/** One picture under its names in all languages. */
const inAll = (name: string, drawing: () => Drawing): Frames =>
  named(
    Object.values(endings).map((ending) => name + ending),
    drawing,
  );

/**
 * The entries hold drawing functions. Those from `inAll` repeat one picture under a name for each
 * language ending; cards and stars have a single name.
 */
export const cardFrames: Frames = {
  card_blue_01: card(2),
  card_purple_01: card(3),
  card_yellow_01: card(4),
  ...inAll('card_txt_bg_01', strip),
  ...inAll('ident_blue_01', iconFrame('inner', 44)),
  ...inAll('ident_yellow_01', iconFrame('outer', 44)),
  ...inAll('ident_green_01', iconFrame('poison', 44)),
  ...inAll('ico_kind_01', iconFrame('decent', 44)),
  ...inAll('ico_kind_02', iconFrame('villain', 44)),
  ...inAll('ico_kind_03', iconFrame('neutral', 44)),
  ico_star_yellow_01: star(tones.gold),
  ico_star_purple_01: star(tones.plum),
  ico_star_blue_01_01: star(tones.indigo),
};

/** An empty place for a hero: a plus in the round of a face. */
export const emptyPlace = (): Drawing => ({
  svg: flat(circle(48, 48, 47), tones.paper.hi) + at(48, 48, 1, line('M0 -20V20M-20 0H20', tones.jade.dk, 13)),
  width: 96,
  height: 96,
});

/** The face of a hero whom the player has not met. */
export const stranger = (): Drawing => ({
  svg: within(
    circle(48, 48, 47),
    flat(circle(48, 48, 47), tones.ash.lt) +
      inked('M14 104Q12 76 36 72H60Q84 76 82 104Z', tones.ash.dk, 4) +
      inked('M22 44Q20 14 48 14Q76 14 74 44Q74 76 48 78Q22 76 22 44Z', tones.ash.base, 4) +
      at(
        47,
        46,
        1,
        line('M-13 -12Q-11 -25 2 -25Q16 -25 16 -11Q16 -1 3 3V9', tones.paper.hi, 8) +
          flat(circle(3, 22, 5), tones.paper.hi),
      ),
  ),
  width: 96,
  height: 96,
});
