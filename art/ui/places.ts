/** Pictures of what waits out in the wide world, for the cards that lead there. */

import { INK, tones } from '../palette';
import { forMirror } from '../people/brush';
import { draw, type Mood, type Pose, person } from '../people/figure';
import { foes } from '../people/foes';
import { heroes } from '../people/heroes';
import type { Drawing } from '../pipeline/source';
import { at, circle, ellipse, flat, glow, inked, rays, rect, starPath } from '../svg';
import { dusk, grove, pass, yard } from '../world/backdrops';
import { finished } from '../world/kit';
import { stake } from './atlases/jianghu';
import { icon } from './icons';

const WIDTH = 348;
const HEIGHT = 250;

interface Standing {
  pose?: Pose;
  mood?: Mood;
  /**
   * Mirrors the figure about its own feet, so x stays where it is.
   */
  left?: boolean;
}

/** A hero or foe whose feet stand at (x, y); 1 is 400 high. */
function stands(key: string, x: number, y: number, scale: number, { pose, mood, left = false }: Standing = {}): string {
  // Heroes are looked up first, so a key that stands in both tables gives the hero. A hero is data
  // that person turns into a figure, while a foe is a function to be called. A key in neither
  // table throws here, when the picture is drawn and not when the table is built.
  const make = () => (key in heroes ? person(heroes[key]!) : foes[key]!());
  // The figure is made and drawn inside the callback, because forMirror could not affect strokes
  // that were finished before it was called. The negative scale below then turns the whole figure
  // round. The shadow stays outside that group and is scaled by its radii: at 0.4 it is 28 by 4.4.
  const figure = left ? forMirror(() => draw(make(), pose, mood)) : draw(make(), pose, mood);
  return (
    flat(ellipse(x + 2, y, 70 * scale, 11 * scale), '#2c1c38', 0.28) +
    `<g transform="translate(${x} ${y}) scale(${left ? -scale : scale} ${scale})">${figure}</g>`
  );
}

/** A part of a backdrop, which is drawn 750 wide. */
const scenery = (backdrop: () => string, scale: number, x: number, y: number) => finished(at(x, y, scale, backdrop()));

const hit = (x: number, y: number, size: number): string =>
  at(x, y, size, inked(starPath(0, 0, 60, 26, 9), '#fff6d6', 6) + flat(starPath(0, 0, 34, 16, 9), '#fff'));

/**
 * Paints nothing until the returned function is called, so the table of places can be built
 * without drawing a single card.
 */
const card = (paint: () => string) => (): Drawing => ({ width: WIDTH, height: HEIGHT, svg: paint(), bleed: 360 });

const swing: Pose = { armB: -96, foreB: -140, weapon: 44, torso: 4 };
const raised: Pose = { armB: -70, foreB: -150, weapon: 20, torso: 6, legB: -14, legF: 18 };
const lunge: Pose = { armB: -78, foreB: -92, weapon: 74, torso: 8, legB: -18, legF: 22 };

const tomb = () => {
  // Nine teeth hang 40 apart. The remainder makes their lengths look random yet gives the same
  // picture each time: the first tips lie at 30, 67, 60 and 53.
  const teeth = Array.from({ length: 9 }, (_, i) => {
    const x = 20 + i * 40;
    return `M${x - 15} -10L${x} ${30 + ((i * 37) % 44)}L${x + 15} -10Z`;
  }).join('');
  const eyes = [
    [86, 92],
    [120, 74],
    [300, 88],
  ] as const;
  return (
    flat(rect(0, 0, WIDTH, HEIGHT), '#39505a') +
    inked('M-20 250V60Q20 -10 100 6Q180 -20 260 8Q350 -6 370 70V250Z', '#2b3b46') +
    inked('M30 260V120Q44 40 130 44Q220 26 290 60Q326 90 320 260Z', '#1c2832') +
    glow(214, 150, 190, 150, '#f2a94e', 0.85) +
    inked(teeth, '#39505a', 4) +
    eyes.map(([x, y]) => flat(ellipse(x, y, 6, 4) + ellipse(x + 17, y, 6, 4), '#ffe07a')).join('') +
    flat(ellipse(180, 236, 200, 34), '#4c5d5c') +
    icon('chestGold', 72, 176, 104) +
    stands('moth', 240, 268, 0.56)
  );
};

const pond = () => {
  const ripples = Array.from({ length: 9 }, (_, i) =>
    flat(
      ellipse((i * 97) % WIDTH, 20 + i * 27, 60 + (i % 4) * 18, 12 + (i % 3) * 5),
      i % 2 ? '#7fbdbd' : '#5fa0a8',
      0.5,
    ),
  );
  // Moves the stake's picture so that its point (59, 36) lands on (x, y) at whatever scale. For
  // the first post, at 0.8, the corner goes to (-1.2, 63.2). The prizes below can therefore be
  // placed by the same x as their posts.
  const post = (x: number, y: number, scale: number, lit?: string) =>
    at(x - 59 * scale, y - 36 * scale, scale, stake('#e9c98f', lit)().svg);
  return (
    flat(rect(0, 0, WIDTH, HEIGHT), '#6fb0b3') +
    ripples.join('') +
    post(46, 92, 0.8) +
    post(132, 62, 0.74) +
    post(222, 92, 0.84) +
    post(304, 132, 0.9, '#ffe07a') +
    post(66, 186, 0.94) +
    icon('coin', 46, 84, 40) +
    icon('ingot', 132, 54, 42) +
    stands('cracker', 222, 100, 0.24, { mood: 'win' }) +
    icon('gift', 304, 116, 46) +
    icon('dice', 168, 178, 74, -12)
  );
};

/**
 * The boards, then the red front, then seven golden swags over it. The swags are 45.1 wide, so
 * that together they span 315.7 of the front's 316; with another number of them the three offsets
 * in the path must change too.
 */
const platform = () =>
  flat(ellipse(180, 222, 166, 13), '#2c1c38', 0.3) +
  inked('M38 138H310L332 176H16Z', '#c99a62') +
  inked(rect(16, 176, 316, 40), tones.cinnabar.base) +
  Array.from({ length: 7 }, (_, i) =>
    inked(`M${16 + i * 45.1} 176Q${38.6 + i * 45.1} 210 ${61.1 + i * 45.1} 176Z`, tones.gold.lt, 3.5),
  ).join('');

/** By the name of the mode. */
export const places: Record<string, () => Drawing> = {
  travel: card(() => scenery(dusk, 0.6, -74, -16) + stands('umbra', 248, 300, 0.56)),
  egg: card(
    () =>
      flat(rect(0, 0, WIDTH, HEIGHT), '#a33a30') +
      rays(236, 130, 400, 18, '#e2683f', 0.85) +
      glow(236, 130, 190, 170, '#ffdf8e', 0.95) +
      icon('egg', 246, 136, 176) +
      stands('anvil', 112, 246, 0.5, { pose: swing, mood: 'attack' }) +
      hit(212, 78, 0.42),
  ),
  explore: card(tomb),
  chess: card(pond),
  arena: card(
    () =>
      scenery(yard, 0.56, -36, -56) +
      platform() +
      stands('lin', 98, 168, 0.4, { pose: lunge, mood: 'attack' }) +
      stands('queen', 258, 166, 0.4, { pose: raised, mood: 'attack', left: true }) +
      hit(178, 104, 0.4),
  ),
  challenge: card(() => scenery(pass, 0.58, -44, -42)),
  // This one does not go through card, as it is a strip with a size and a bleed of its own. At
  // 0.94 the backdrop of 750 becomes 705 wide and, starting at -2, still covers all 700. The last
  // figure is mirrored to face the other three.
  escort: () => ({
    width: 700,
    height: 204,
    bleed: 700,
    svg:
      scenery(grove, 0.94, -2, -178) +
      stands('straw', 122, 186, 0.28) +
      stands('bow', 206, 192, 0.25) +
      stands('flag', 424, 186, 0.28) +
      stands('grunt', 620, 184, 0.25, { left: true }),
  }),
};

/** The three trials: each asks for heroes of one school. */
export const trials = (['inner', 'outer', 'poison'] as const).map((school, index) =>
  card(
    () =>
      scenery([pass, yard, dusk][index]!, 0.58, -44, -42) +
      flat(circle(270, 180, 52), INK, 0.25) +
      icon(school, 268, 174, 104),
  ),
);
