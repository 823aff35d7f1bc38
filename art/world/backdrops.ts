/**
 * The stages of the gauntlets, and the yard of the arena; the land before the towns is in `fields.ts`. Scenery lies above
 * y = 400, quiet ground below; nothing there is darker or brighter than a fighter, and one soft pool of light shows where
 * they stand.
 */
import type { Drawing } from '../pipeline/source';
import { footpath } from './forecourts';
import { useSoil } from './ground';
import { finished, rect, rng, screen } from './kit';
import type { Season } from './plan/briefs';
import { soils } from './seasons';
import { dusk } from './stages/dusk';
import { grove } from './stages/grove';
import { pass } from './stages/pass';
import { yard, yardSeasons } from './stages/yard';

const { spring, summer, autumn, winter } = yardSeasons;

export const stages = {
  grove,
  yard: () => yard(spring, false),
  dusk,
  pass,
  arena_spring: () => yard(spring, true),
  arena_summer: () => yard(summer, true),
  arena_autumn: () => yard(autumn, true),
  arena_winter: () => yard(winter, true),
};
export type Stage = keyof typeof stages;
export const stageNames = Object.keys(stages) as Stage[];

/** Sky above each stage, for screens that reach higher. */
const heavens: Record<Stage, string> = {
  grove: '#e7ecc9',
  yard: '#cfe0d8',
  dusk: '#6a5a8c',
  pass: '#b9cfdc',
  arena_spring: '#cfe0d8',
  arena_summer: '#8fc9dc',
  arena_autumn: '#b98aa0',
  arena_winter: '#8fa6c6',
};

/** Where nothing is paved or planked, a path of stones leads through the land. */
const wild: Partial<Record<Stage, Season>> = { grove: 'summer', pass: 'snow' };

function pathThrough(name: Stage): string {
  const season = wild[name];
  if (!season) return '';
  useSoil(soils[season]);
  const path = footpath(rng(7));
  useSoil();
  return path;
}

/** The battlefield behind the fighters, as high as the tallest screen; the fight takes place round its middle. */
export function backdrop(name: Stage): Drawing {
  const [width, height, scale, top] = [750, 1624, 1.2, 229];
  const land = `<g transform="translate(${(width - width * scale) / 2} ${top}) scale(${scale})">${stages[name]()}</g>`;
  const scene = land + pathThrough(name);
  const sky = heavens[name];
  // The grove's sky is filled with bamboo.
  if (name === 'grove') return { svg: finished(scene), width, height };
  const melt =
    `<linearGradient id="melt" x1="0" y1="0" x2="0" y2="1"><stop offset=".3" stop-color="${sky}"/>` +
    `<stop offset="1" stop-color="${sky}" stop-opacity="0"/></linearGradient><rect y="${top - 50}" width="${width}" height="170" fill="url(#melt)"/>`;
  return { svg: finished(screen.flat(rect(0, 0, width, top + 8), sky) + scene + melt), width, height };
}
