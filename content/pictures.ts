/*
 * Turns the configuration package into a sorted list, free of duplicates, of the asset names that
 * its rows refer to. Small helpers read a column, drop its empty cells and put a folder or an
 * atlas in front of what remains; the exported function joins their results. Sounds, maps and
 * models are listed beside the pictures. Nothing is loaded or checked for existence here, and the
 * "lang" sheets are not read.
 */
import { MATERIALS } from './kinds/materials';
import { buildPackage, type ConfigPackage } from './package';
import type { Cell } from './rows';

/**
 * Zero counts as unnamed just like the empty text and a missing column, while the text "0" would
 * count as a name.
 */
const isNamed = (cell: Cell | undefined): boolean => !!cell;

/** Everything that a sheet names in one of its columns. */
const column = <Row extends object>(rows: Record<string, Row>, name: keyof Row): string[] =>
  Object.values(rows)
    .map((row) => row[name] as Cell)
    .filter(isNamed)
    .map(String);

/**
 * Names may hold further folders: a town "a" passed as "a/data/map" under "Map/map_bg" gives
 * "Map/map_bg/a/data/map". Empty names are not dropped here, so callers have to filter them first.
 */
const within = (folder: string, names: string[]): string[] => names.map((name) => `${folder}/${name}`);

/** Frames of an atlas are named "atlas/name:frame". */
const framesOf = (atlas: string, names: string[]): string[] => names.map((name) => `atlas/${atlas}:${name}`);

/** Pictures whose atlas stands in the same row; without an atlas they are files of their own. */
const besides = <Row extends object>(rows: Record<string, Row>, picture: keyof Row, atlas: keyof Row): string[] =>
  Object.values(rows)
    .filter((row) => isNamed(row[picture] as Cell))
    .map((row) => (row[atlas] ? `atlas/${row[atlas]}:${row[picture]}` : String(row[picture])));

/** All pictures that the tables name, as the game asks for them: by path, or "atlas/name:frame". */
export function picturesNamedByData(config: ConfigPackage = buildPackage()): string[] {
  const { Building, Hero, Monster, Item, ItemGoods, Task, DailyTask, GrowthTask, ShopItem, SkillAttack } = config;
  const models = [...column(Hero, 'Model'), ...column(Monster, 'Model')];
  // Chests take their icon from a folder, all other shop items from an atlas or a path of their
  // own, so the two groups are split by `TreasureType`. Chest icons skip the filter of `column`:
  // each chest needs a `GoodsIcon`, or a bare "Textures/shop/" lands in the list.
  const chests = Object.values(ShopItem).filter((item) => item.TreasureType);
  // One material can bring several sounds, or none when `MATERIALS` has no entry for it; the first
  // element of each entry is the file name under "Audio".
  const materials = column(SkillAttack, 'Material').flatMap((name) => (MATERIALS[name] ?? []).map(([sound]) => sound));
  const named = [
    ...within('Actors', models),
    ...within(
      'Textures/heroSprite',
      column(Hero, 'Model').flatMap((model) => [`${model}_walk`, `${model}_idle`]),
    ),
    ...within(
      'Map/map_bg',
      column(config.Level, 'MapBgRes').map((town) => `${town}/data/map`),
    ),
    ...within(
      'Map',
      column(config.Level, 'MapObjRes').map((town) => `${town}/mapObjects`),
    ),
    ...within(
      'Audio',
      column(config.Level, 'BGM').map((music) => `BGM_${music}`),
    ),
    ...within('Audio', [...column(SkillAttack, 'ReleaseSound'), ...column(SkillAttack, 'HitSound'), ...materials]),
    ...within('Textures/heroPic', [...column(Hero, 'Icon'), ...column(config.PlotItem, 'Icon')]),
    ...framesOf('heroIcon', [
      ...column(Hero, 'mapIcon'),
      ...column(Hero, 'Icon'),
      ...column(Monster, 'mapIcon'),
      ...column(config.Headportrait, 'Icon'),
    ]),
    ...within('Map/MapCommon', [...column(Building, 'ResPath'), ...column(config.decoration, 'ResPath')]),
    ...framesOf('smallBuildIcon', column(Building, 'SmallResPath')),
    ...within('Textures/fight', [...column(config.Level, 'MapBgRes'), ...column(Building, 'ResPath')]),
    ...within('Textures/chapter', column(config.Chapter, 'ChapterWorldRes')),
    ...within('Textures/UnlockTips', column(config.UnlockTips, 'Icon1Path')),
    ...within('Textures/jianghu', column(config.PVE5TiaoZhanFuBen, 'ChapterWorldRes')),
    ...framesOf('skill', column(config.Skill, 'Icon')),
    ...framesOf('buff', column(config.Buff, 'Icon')),
    ...framesOf('weapon', column(SkillAttack, 'FlyEffectRes')),
    ...within('Textures/skillName', column(SkillAttack, 'TxtImage')),
    ...framesOf('arena', column(config.PVPRank, 'Icon')),
    ...framesOf('gift', column(config.LimitedTimeGift, 'GoodsIcon')),
    ...framesOf('task', column(Task, 'SubIconPath')),
    ...besides(Task, 'Icon1Path', 'Icon1Atlas'),
    ...besides(DailyTask, 'Icon1Path', 'Icon1Atlas'),
    ...besides(GrowthTask, 'Icon1Path', 'Icon1Atlas'),
    ...besides(Item, 'IconPath1', 'IconAtlas'),
    ...besides(Item, 'IconPath2', 'IconAtlas'),
    ...besides(ItemGoods, 'IconPath1', 'IconAtlas'),
    ...besides(config.ShopRecharge, 'GoodsIcon', 'GoodsAtlas'),
    ...within(
      'Textures/shop',
      chests.map((chest) => chest.GoodsIcon),
    ),
    ...besides(
      Object.fromEntries(Object.entries(ShopItem).filter(([, item]) => !item.TreasureType)),
      'GoodsIcon',
      'GoodsAtlas',
    ),
  ];
  // Heroes or buildings that share art would repeat a name. Sorting makes the result independent
  // of the order of rows and of the groups above.
  return [...new Set(named)].sort();
}
