import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { ItemGoodsType } from '../kinds/goods';
import { HeroQuality } from '../kinds/heroes';
import { namesIn } from '../kinds/members';
import { MainTaskType } from '../kinds/tasks';
import type { ConfigPackage } from '../package';
import { GROWTH_FUND } from '../products';
import type { SheetName, Sheets } from '../rows';
import type { Findings } from './Findings';
import { entries } from './references';

/** What ids stand for, by the sheet or enum that they belong to. */
export type Meanings = Record<string, Record<string, string>>;

const FILE = new URL('../released.tsv', import.meta.url);

type Meaning<Row> = (row: Row, id: string, config: ConfigPackage) => string;

/**
 * What players' saved games and the store mean by the ids of these sheets. It holds only what makes a line another one:
 * prices, names and numbers may change.
 */
const meanings: { [Name in SheetName]?: Meaning<Sheets[Name]> } = {
  ShopRecharge: ({ CommodityID }) => CommodityID,
  MonthlyCard: ({ CommodityID }) => CommodityID,
  LimitedTimeGift: ({ CommodityID }) => CommodityID,
  CommonCode: ({ code }) => code,
  GrowthTask: ({ Schedule }) => `town ${Schedule}`,
  Headportrait: ({ Icon }) => Icon,
  Hero: ({ Quality }) => HeroQuality[Quality],
  HeroStar: ({ StarNum }, id, { Hero }) => {
    const owner = Object.values(Hero).find(
      ({ BeginStar, MaxStar }) => BeginStar <= Number(id) && Number(id) <= MaxStar,
    );
    return `${owner ? HeroQuality[owner.Quality] : 'nobody'}, star ${StarNum}`;
  },
  Item: ({ Type, HeroID }) => [ItemGoodsType[Type], HeroID].filter(Boolean).join(' '),
  Chapter: ({ StartID }) => `from ${StartID}`,
  LevelBuilding: (_, id, { Level }) => {
    const town = Object.keys(Level).find((level) => entries(Level[level].LevelBuilding).includes(id));
    return `in ${town ?? 'no town'}`;
  },
  PVE5TiaoZhanFuBen: ({ StartID }) => `from ${StartID}`,
  Task: ({ TaskType, param1 }) => [MainTaskType[TaskType], param1].filter(Boolean).join(' '),
};

/** What the ids of these tables mean. */
export function meaningsOf(config: ConfigPackage): Meanings {
  const sheets = (Object.entries(meanings) as [SheetName, Meaning<object>][]).map(([name, meaningOf]) => {
    const rows = Object.entries(config[name] as Record<string, object>);
    return [name, Object.fromEntries(rows.map(([id, row]) => [id, meaningOf(row, id, config)]))];
  });
  const Product = { fund: GROWTH_FUND, pass: String(config.Setting.BattlePassCommodity?.Value) };
  return { ...Object.fromEntries(sheets), Product };
}

/** What the numbers of these enums mean. */
export const meaningsOfKinds = (kinds: Record<string, object>): Meanings =>
  Object.fromEntries(
    Object.entries(kinds).map(([name, members]) => {
      const numbers = members as Record<string, number>;
      return [name, Object.fromEntries(namesIn(members).map((member) => [numbers[member], member]))];
    }),
  );

/** What each id has meant since it was first released. */
export function readReleased(): Meanings {
  const released: Meanings = {};
  const lines = existsSync(FILE) ? readFileSync(FILE, 'utf8').split(/\r?\n/).filter(Boolean) : [];
  for (const line of lines) {
    const [kind, id, meaning] = line.split('\t');
    released[kind] ??= {};
    released[kind][id] = meaning;
  }
  return released;
}

export function writeReleased(released: Meanings): void {
  const lines = Object.keys(released)
    .sort()
    .flatMap((kind) => Object.entries(released[kind]).map(([id, meaning]) => `${kind}\t${id}\t${meaning}\n`));
  writeFileSync(FILE, lines.join(''));
}

/** Adds the ids that are not known yet, and tells how many they are. */
export function addNew(now: Meanings, released: Meanings): number {
  let added = 0;
  for (const [kind, ids] of Object.entries(now)) {
    const known = released[kind] ?? {};
    added += Object.keys(ids).filter((id) => !(id in known)).length;
    released[kind] = { ...ids, ...known };
  }
  return added;
}

/** Names each released id that is gone or has another meaning now. */
export function checkReleased(now: Meanings, findings: Findings, released = readReleased()): void {
  const { faults } = findings;
  const before = faults.length;
  for (const [kind, ids] of Object.entries(now)) {
    for (const [id, meaning] of Object.entries(released[kind] ?? {})) {
      const change = id in ids ? `now means "${ids[id]}"` : 'is gone';
      findings.expect(ids[id] === meaning, `${kind} ${id} stood for "${meaning}" in saved games and ${change}`);
    }
  }
  if (faults.length > before) faults.push(`${faults.pop()}\n${ADVICE}`);
}

/**
 * Names each place of players' saved games that the game no longer reads or writes, as it has another name now. What
 * lies inside such a place isn't named as well.
 */
export function checkStoredNames(
  now: Meanings[string],
  findings: Findings,
  released = readReleased().Stored ?? {},
): void {
  const { faults } = findings;
  const before = faults.length;
  const gone = Object.keys(released).filter((place) => !(place in now));
  for (const [place, uses] of Object.entries(released)) {
    if (gone.some((other) => place.startsWith(`${other}.`))) continue;
    const lost = uses.split(', ').filter((use) => !now[place]?.includes(use));
    const complaint = `Saved games hold "${place}", which is no longer ${lost.join(' and ')}`;
    findings.expect(lost.length === 0, `${complaint}: players would lose what stands there`);
  }
  if (faults.length > before) faults.push(`${faults.pop()}\n${ADVICE_FOR_NAMES}`);
}

const ADVICE_FOR_NAMES = `  What to do: in saved games everything keeps its old name. A record is stored under its name in SaveDataType, which
  therefore stays; a field may be called otherwise in the code, as in "wins = saved('Wins', storedCount)". What the game
  gives up for good loses its line in content/released.tsv.`;

const ADVICE = `  What to do: a new line gets an id that no line ever had, an old one keeps its own. What is no longer sold gets
  "offSale", and a code that is over "until". Tasks are numbered by their places: new ones go to the end of their town.
  Before the first release it is enough to write the list anew: npm run content:release -- --anew`;
