/**
 * `npm run content:fights` tells what fights are like, and writes one of them down. `npm run content:fights -- 30` does
 * so for heroes of level 30.
 */
import '@engine/testing/withoutPage';

import { init } from '@game/Common/i18n';
import { MathUtils } from '@game/Common/MathUtils';
import { BattleManager } from '@game/Fight/BattleManager';
import { heroes } from '../../story';
import { GoldHeroPool } from '../../tables/heroes';
import { textTable } from '../../texts';
import { numbers } from '../../written';
import { quietly } from '../simulation/world';
import { Chronicle } from './Chronicle';
import { anyGang, anyTeam, Lab } from './Lab';

const draw = MathUtils.getRandomArrayElements;
const percent = (share: number): string => `${(100 * share).toFixed(share < 0.1 ? 1 : 0)} %`;
const seconds = (length: number): string => `${length.toFixed(1)} s`;
const times = (factor: number): string => factor.toFixed(2);

/** The strengths of teams that are better than nine of ten, and than one of ten. */
function spread(reaches: number[]): number {
  const sorted = [...reaches].sort((one, other) => one - other);
  return sorted[Math.floor(0.9 * sorted.length)] / sorted[Math.floor(0.1 * sorted.length)];
}

/** How much better the best of six orders is than the worst. */
function worthOfOrder(lab: Lab): number {
  const ratios = numbers(10).map(() => {
    const [team, gang] = [anyTeam(), anyGang()];
    const reaches = numbers(6).map(() => {
      const order = draw(team, 5);
      return lab.reach(
        () => order,
        () => gang,
      );
    });
    return Math.max(...reaches) / Math.min(...reaches);
  });
  return ratios.reduce((sum, ratio) => sum + ratio, 0) / ratios.length;
}

/** Each figure with what it should be. */
function figures(level: number): [name: string, wanted: string, figure: string][] {
  const lab = new Lab(level);
  const equals = lab.measure(800);
  const even = lab.measure(800, lab.reach());
  const reaches = numbers(50).map(() => {
    const team = anyTeam();
    return lab.reach(() => team);
  });
  return [
    ['length at 1X without banners', '14 to 18 s', seconds(equals.seconds)],
    ['the same when either side may win', '18 to 22 s', seconds(even.seconds)],
    ['banners', 'under 4 s', seconds(equals.bannerSeconds)],
    ['damage from skills', '55 to 65 %', percent(equals.fromSkills)],
    ['damage that healing undoes', '12 to 18 %', percent(equals.healed)],
    ['first fall, share of the length', '35 to 45 %', percent(equals.firstFall)],
    ['wins against equals', '85 to 90 %', percent(equals.wins)],
    ['strength held, 90th to 10th line-up', '1.25 to 1.4', times(spread(reaches))],
    ['best to worst order of the same five', '1.10 to 1.15', times(worthOfOrder(lab))],
  ];
}

/** How many players have a hero in the best team that their cards allow, after ten, twenty and forty golden draws. */
function sent(level: number): { name: string; share: number }[] {
  const worth = new Lab(level, true).worth(6000);
  const pool = Object.entries(GoldHeroPool);
  const chances = pool.map(([, { Heroprobability }]) => Heroprobability);
  const card = () => pool[MathUtils.WeightRandom(chances)][0];
  const counts = new Map<string, number>();
  const players = 3000;
  for (let player = 0; player < players; player++) {
    const roster = [...new Set(numbers([10, 20, 40][player % 3]).map(card))];
    const team = roster.sort((one, other) => worth.get(other)! - worth.get(one)!).slice(0, 5);
    for (const hero of team) counts.set(hero, (counts.get(hero) ?? 0) + 1);
  }
  return heroes
    .filter(({ id }) => id in GoldHeroPool)
    .map(({ id, name }) => ({ name: name[2], share: (counts.get(String(id)) ?? 0) / players }))
    .sort((one, other) => other.share - one.share);
}

function courseOfOne(level: number): string[] {
  const lab = new Lab(level);
  const chronicle = new Chronicle();
  BattleManager.Instance.stage = chronicle;
  lab.wins(anyTeam(), anyGang());
  BattleManager.Instance.stage = null;
  return chronicle.lines;
}

init('en', textTable('en'));
const chosen = process.argv.slice(2).map(Number);
const levels = chosen.length ? chosen : [12, 60, 176];
const columns = levels.map((level) => quietly(() => figures(level)));
console.log(`${'level'.padEnd(50)}${levels.map((level) => String(level).padStart(10)).join('')}`);
columns[0].forEach(([name, wanted], row) => {
  console.log(`${name.padEnd(37)}${wanted.padEnd(13)}${columns.map((column) => column[row][2].padStart(10)).join('')}`);
});
const ranking = quietly(() => sent(levels[0]));
const told = (from: number, to?: number) =>
  ranking
    .slice(from, to)
    .map(({ name, share }) => `${name} ${percent(share)}`)
    .join(', ');
console.log(`\nIn so many best teams:\n  most ${told(0, 6)}\n  fewest ${told(-6)}`);
console.log(`\nA fight at level ${levels[0]}\n${quietly(() => courseOfOne(levels[0])).join('\n')}`);
