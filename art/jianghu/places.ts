/*
 * Draws the small pictures of the game's modes, all of one size and framed by `brassWindow`. Some
 * reuse a stage through `scenery`, others are painted here, and `place` turns each painter into a
 * function that draws on demand. `assets.ts` uses the keys of `places` as texture names.
 */
import type { Drawing } from '../pipeline/source';
import { at, each, ellipse, flat, glow, inked, rays, rect } from '../svg';
import { icon } from '../ui/icons';
import { stages } from '../world/backdrops';
import { platform } from './arena';
import { stakes } from './pond';
import { brassWindow, scenery } from './windows';

const WIDTH = 348;
const HEIGHT = 246;

const place = (paint: () => string) => (): Drawing => brassWindow(WIDTH, HEIGHT, paint());

const tomb = () => {
  // Stalactites 40 apart. The remainder makes their lengths look random but fixed: 30, 67, 60, 53
  // and so on, always below 74.
  const teeth = Array.from({ length: 9 }, (_, index) => {
    const x = 20 + index * 40;
    return `M${x - 15} -10L${x} ${30 + ((index * 37) % 44)}L${x + 15} -10Z`;
  }).join('');
  // Left eye of each pair; the right one is drawn 17 further on.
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
    each(eyes, ([x, y]) => flat(ellipse(x, y, 6, 4) + ellipse(x + 17, y, 6, 4), '#ffe07a')) +
    flat(ellipse(180, 236, 200, 34), '#4c5d5c') +
    icon('chestGold', 72, 170, 104)
  );
};

const pond = () => {
  const ripples = Array.from({ length: 9 }, (_, index) =>
    flat(
      ellipse((index * 97) % WIDTH, 20 + index * 27, 60 + (index % 4) * 18, 12 + (index % 3) * 5),
      index % 2 ? '#7fbdbd' : '#5fa0a8',
      0.5,
    ),
  );
  // A stake's picture has the top of the barrel at its middle, so half the scaled size is taken
  // off to make `x` and `y` mean that top. At scale 0.8 the picture of 116 by 184 moves by 46.4
  // and 73.6.
  const post = (x: number, y: number, scale: number, isGreen = false) => {
    const { svg, width, height } = (isGreen ? stakes.stake_green : stakes.stake)();
    return at(x - (width / 2) * scale, y - (height / 2) * scale, scale, svg);
  };
  // The icons follow the stakes so that they lie on them, a little above the middle of each top.
  return (
    flat(rect(0, 0, WIDTH, HEIGHT), '#6fb0b3') +
    ripples.join('') +
    post(46, 92, 0.8) +
    post(132, 62, 0.74) +
    post(222, 92, 0.84) +
    post(304, 132, 0.9, true) +
    post(66, 186, 0.94) +
    icon('coin', 46, 84, 40) +
    icon('ingot', 132, 54, 42) +
    icon('gift', 304, 116, 46) +
    icon('dice', 168, 166, 74, -12)
  );
};

/** By the name of the mode. */
export const places: Record<string, () => Drawing> = {
  travel: place(() => scenery(stages.dusk, 0.6, -74, -16)),
  egg: place(
    () =>
      flat(rect(0, 0, WIDTH, HEIGHT), '#a33a30') +
      rays(236, 130, 400, 18, '#e2683f', 0.85) +
      glow(236, 130, 190, 170, '#ffdf8e', 0.95) +
      icon('egg', 246, 136, 176),
  ),
  explore: place(tomb),
  chess: place(pond),
  arena: place(() => scenery(stages.yard, 0.56, -36, -56) + platform(174, 176, 316, 40)),
  challenge: place(() => scenery(stages.pass, 0.58, -44, -42)),
};
