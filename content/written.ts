import type { SheetName, Sheets } from './rows';
import type { Words } from './words';

/** The columns that players read in their own language. */
export const translated = {
  Building: ['Name', 'BuildingDescribe'],
  Chapter: ['WorldLevel', 'Caption'],
  CheckinReward: ['Title'],
  DailyTask: ['TaskName', 'TaskInfo'],
  GrowthTask: ['TaskInfo'],
  Guide: ['GuideText'],
  Hero: ['Name', 'Title', 'Greeting'],
  HeroExchange: ['Desc'],
  Item: ['Name', 'Describle'],
  ItemGoods: ['Name'],
  Level: ['Name', 'CityName'],
  PVE1HuBiao: ['Name'],
  PVE4GuMuTanSuo: ['Name'],
  PVPRank: ['Name'],
  PlotItem: ['Name', 'Talk'],
  PvpName: ['NPCName'],
  ShopItem: ['GoodsName'],
  ShopRecharge: ['GoodsInfo'],
  Skill: ['Name', 'Describle'],
  SkillDescrib: ['Name'],
  Task: ['TaskName', 'TaskInfo'],
  UnlockTips: ['UnlockSystem'],
  VipPrivilegeItem: ['Desc'],
} as const satisfies { [Name in SheetName]?: readonly (keyof Sheets[Name])[] };

type Translated<Name extends SheetName> = Name extends keyof typeof translated
  ? (typeof translated)[Name][number]
  : never;

type MayBeEmpty<Row> = { [Column in keyof Row]-?: '' extends Row[Column] ? Column : never }[keyof Row];

/** A row as it is written here: texts stand in all languages, and cells without a value are left out. */
export type Written<Name extends SheetName> = Omit<Sheets[Name], Translated<Name> | MayBeEmpty<Sheets[Name]>> &
  Partial<Pick<Sheets[Name], Exclude<MayBeEmpty<Sheets[Name]>, Translated<Name>>>> &
  Record<Translated<Name>, Words>;

/** The rows of a sheet by their ids. */
export type Table<Name extends SheetName> = Record<string, Written<Name>>;

/** The whole numbers from `first` on, `count` of them. */
export const numbers = (count: number, first = 1): number[] =>
  Array.from({ length: count }, (_, index) => index + first);

/**
 * Makes a table out of lines that carry their ids. Saved games and the store know what was bought or won by these ids: a
 * line keeps its own wherever it stands, and a new line gets one that no line ever had.
 */
export function tableBy<Line extends { id: number }, Row>(
  lines: readonly Line[],
  row: (line: Line, place: number) => Row,
): Record<string, Row> {
  const ids = lines.map(({ id }) => id);
  const twice = ids.find((id, place) => ids.indexOf(id) !== place);
  if (twice) throw new Error(`Two lines have the id ${twice}`);
  return Object.fromEntries(lines.map((line, place) => [line.id, row(line, place)]));
}

/** Makes a table out of ids and a rule for their rows. */
export const tableOf = <Row>(ids: readonly number[], row: (id: number, index: number) => Row): Record<string, Row> =>
  Object.fromEntries(ids.map((id, index) => [id, row(id, index)]));
