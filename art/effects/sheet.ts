/** Draws effects as strips of film, to look at: `npx tsx art/effects/sheet.ts hits` writes `pictures/effects-hits.png`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { letteringFonts } from '@art/pipeline/lettering';
import { PuppetPlayer } from '@engine/puppet/PuppetPlayer';
import { Resvg } from '@resvg/resvg-js';
import { afflictions, announcements, death, flights, hits } from './battle';
import { pictures } from './pictures';
import { victoryElsewhere, victoryInChinese } from './results';
import { skills } from './skills';
import { type Effect, puppetOf } from './timeline';
import { town, unlocking } from './town';
import { artBanner, goldHammer, newRank, pages, pointing, rewardChest, thrownDice } from './windows';

const reels: Record<string, Record<string, Effect>> = {
  hits,
  flights,
  skills,
  town,
  unlocking,
  victoryInChinese,
  victoryElsewhere,
  rewardChest,
  goldHammer,
  thrownDice,
  artBanner,
  newRank,
  pointing,
  pages,
  others: { ...announcements, ...death, ...afflictions },
};
const MOMENTS = 9;

function strip(reel: Record<string, Effect>, cell: number, scale: number): string {
  const player = new PuppetPlayer(puppetOf(reel));
  const rows = Object.entries(reel).map(([name, { seconds }], row) => {
    player.reset();
    player.play(name);
    const frames = Array.from({ length: MOMENTS }, (_, column) => {
      if (column) player.step(seconds / MOMENTS);
      player.arrange();
      const content = player.layers.map((layer, index) => {
        const shape = pictures[player.pictureOf(layer) as keyof typeof pictures];
        const opacity = player.opacityOf(index);
        if (!shape || opacity <= 0) return '';
        const { width, height, svg } = shape();
        const place = `matrix(${[...player.matrices[index]].join(' ')}) translate(${-width / 2} ${-height / 2})`;
        return `<g transform="${place}" opacity="${opacity}">${svg}</g>`;
      });
      const middle = `translate(${(column + 0.5) * cell} ${(row + 0.5) * cell}) scale(${scale})`;
      return `<g transform="${middle}">${content.join('')}</g>`;
    });
    return `${frames.join('')}<text x="6" y="${row * cell + 16}" font-size="14">${name} ${seconds} s</text>`;
  });
  const [width, height] = [MOMENTS * cell, rows.length * cell];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="#cfc3a4"/>` +
    `${rows.join('')}</svg>`
  );
}

const [name = 'hits', cell = '150', scale = '0.6'] = process.argv.slice(2);
mkdirSync('pictures', { recursive: true });
const picture = new Resvg(strip(reels[name], Number(cell), Number(scale)), {
  font: { loadSystemFonts: true, fontFiles: letteringFonts },
}).render();
writeFileSync(`pictures/effects-${name}.png`, picture.asPng());
