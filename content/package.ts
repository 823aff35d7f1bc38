/**
 * The configuration package that the game loads: sheet, row id, column, cell. Simplified Chinese stands in the sheet
 * itself, the other languages in a sheet of the same rows whose name ends in "lang".
 */
import type { Cell, Sheet, SheetName, Sheets } from './rows';
import { tables } from './tables';
import { COLUMN_ENDINGS, LANGUAGE_CODES } from './texts/language';
import type { Words } from './words';
import { translated } from './written';

type Row = Record<string, Cell>;

export type ConfigPackage = { [Name in SheetName]: Sheet<Sheets[Name]> } & Record<`${SheetName}lang`, Sheet<Row>>;

/** Columns that no row fills yet. The game reads them and expects an empty cell. */
const unfilled: { [Name in SheetName]?: (keyof Sheets[Name])[] } = {
  Building: ['AnimResPath'],
  DailyTask: ['ModelScale'],
  Gifts: ['Item3ID', 'Item3Num', 'Item4ID', 'Item4Num', 'Item5ID', 'Item5Num'],
  GrowthTask: ['ModelScale'],
  Guide: ['Audio', 'FingerAngle', 'FingerOffsetPos', 'IsEnforce', 'IsMask', 'MaskHighlightSize', 'NPCScale'],
  HeroStar: ['Cost3Type', 'Cost3Num', 'Cost4Type', 'Cost4Num', 'Cost5Type', 'Cost5Num'],
  LimitedTimeGift: ['ModelScale1', 'ModelScale2', 'ModelScale3', 'Reward4Type', 'Reward4ID', 'Reward4Num'],
  Monster: ['SkillID2', 'SkillID2Upgrade', 'SkillID3', 'SkillID3Upgrade'],
  BattlePass: ['FreeName1', 'KingName1', 'KingName2'],
  PVE2WuLin: ['LevelReward2Type', 'LevelReward2Num'],
  PVE5TiaoZhan: ['LevelReward2Type', 'LevelReward2Num'],
  ShopItem: ['GoodSLmt', 'IsDailyReset', 'ItemPool'],
  SkillAttack: ['FlyEffectAdd', 'FlyEffectAddAnimation', 'FlyEffectTrail', 'MultiFlyEffectType'],
  Task: ['ModelScale'],
};

/** Rows have all columns of their sheet; what a row leaves out is an empty cell. */
function columnsOf(sheet: string, rows: Record<string, Cell | Words>[]): string[] {
  const columns = new Set<string>(unfilled[sheet as SheetName]);
  for (const row of rows) for (const column of Object.keys(row)) columns.add(column);
  return [...columns];
}

export function buildPackage(): ConfigPackage {
  const sheets: Record<string, Sheet<Row>> = {};
  for (const [name, table] of Object.entries(tables)) {
    const rows = table as unknown as Record<string, Record<string, Cell | Words>>;
    const texts: readonly string[] = translated[name as keyof typeof translated] ?? [];
    const plain = columnsOf(name, Object.values(rows)).filter((column) => !texts.includes(column));

    sheets[name] = {};
    if (texts.length > 0) sheets[`${name}lang`] = {};
    for (const [id, row] of Object.entries(rows)) {
      sheets[name][id] = Object.fromEntries(plain.map((column) => [column, (row[column] ?? '') as Cell]));
      for (const column of texts) {
        (row[column] as Words).forEach((text, language) => {
          const sheet = language === 0 ? name : `${name}lang`;
          sheets[sheet][id] ??= {};
          sheets[sheet][id][column + COLUMN_ENDINGS[LANGUAGE_CODES[language]]] = text;
        });
      }
    }
  }
  return sheets as unknown as ConfigPackage;
}
