/** The towns with their houses, prices and guards. */
import {
  coinScale,
  depth,
  doorPrice,
  evenlyBetween,
  fourDigits,
  heroLevel,
  nice,
  priceScale,
  shownFactor,
  upgradeGold,
} from '../economy/growth';
import { parameters } from '../economy/parameters';
import { YUANBAO } from '../goods';
import { type BuildingStory, buildings, chapters, heroes, type School, scenes, type TownStory, towns } from '../story';
import { numbers, type Table, tableOf, type Written } from '../written';
import { companions } from './companions';
import { decorationsOf } from './decorations';
import { isGuarded, isLast, isStronghold } from './doors';
import { guards, muster, shareLevels } from './guards';
import { schoolNumber } from './people';
import { taskIds } from './tasks';

const { coins, foe, hero } = parameters;

/** Seconds that each trade needs for one load of coins. */
const cycle: Record<string, number> = {
  teaHouse: 2,
  herbGarden: 3,
  noodleHouse: 3,
  smithy: 4,
  casino: 4,
  lanternShop: 5,
  brewery: 5,
  rougeShop: 5,
  inn: 6,
  waterMill: 6,
  martialHall: 8,
  pickleHouse: 8,
  silkShop: 10,
  bathhouse: 10,
  poisonShop: 12,
  watchTower: 15,
  library: 15,
  bank: 20,
  temple: 20,
  escortOffice: 20,
  dock: 30,
  pagoda: 30,
};

/** The longest load of a town's first three houses, in seconds: the first coins must not take half a minute. */
const patience = [4, 8, 15];

const buildingOf = (key: string): BuildingStory => {
  const building = buildings.find((one) => one.key === key);
  if (!building) throw new Error(`There is no building ${key}`);
  return building;
};

/** The levels of a house's guards. */
function guardLevels(town: TownStory, place: number): number[] {
  const { level } = town;
  if (!isGuarded(town, place)) return [];
  if (level === 2) return place === 0 ? [1] : [1, 1];
  const { below, ahead } = foe;
  const higher = isLast(town, place) ? evenlyBetween(ahead.towns, ahead.levels, level) : 0;
  const count = Math.min(5, level);
  return shareLevels(count * (heroLevel(level) - evenlyBetween(below.towns, below.levels, level) + higher), count);
}

/** The price of the levels to which a new player of the town can raise a house, before the scale of the town. */
const firstLevels = (town: number): number =>
  numbers(Math.floor(coins.start.depth * depth(town))).reduce((sum, level) => sum + upgradeGold(level), 0);

/** Rounds to one decimal. A house earns tens of coins, so its loads are whole numbers then. */
const evenRatio = (value: number): number => (value < 1000 ? Number(value.toFixed(1)) : fourDigits(value));

function house(town: TownStory, place: number): Written<'LevelBuilding'> {
  const { level } = town;
  const building = buildingOf(town.buildings[place]);
  const last = town.buildings.length - 1;
  const workTime = Math.min(cycle[building.key], patience[place] ?? Infinity);
  const slow = 1 + coins.calm * Math.log2(workTime / 2);
  const tier = (of: number) => coins.spread ** (of / last);

  const price = place === 0 ? 10 * coins.base : doorPrice(level, place - 1, last);
  const least = level === 1 ? 0 : coins.start.share * firstLevels(level) * coins.start.rise ** place;
  const levels = guardLevels(town, place);
  return {
    BuildingID: building.id,
    WorkTime: workTime,
    ProduceRatio: evenRatio((coinScale(level) * tier(place) * workTime * slow) / shownFactor(level)),
    UpgradeRatio: fourDigits(priceScale(level) * tier(place) * slow),
    UnlockCoin: nice(
      Math.max(price, least) * priceScale(level) * (isStronghold(town, place) ? coins.door.stronghold : 1),
    ),
    // A hero without further stars can reach this level.
    AutoLevel: level < 3 ? 1 : Math.min(hero.firstTop, Math.round(heroLevel(level - 1) * (0.6 + 0.08 * place))),
    UnlockStyle: levels.length > 0 ? 2 : 0,
    ...guards(muster(levels, town.foes, place), 'Monstet'),
  };
}

export const LevelBuilding: Table<'LevelBuilding'> = Object.fromEntries(
  towns.flatMap((town) => town.places.map((id, place) => [id, house(town, place)])),
);

/** Coins for a player who enters a town: he opens some houses at once, which earn enough while he is away for hours. */
function purse(town: number): number {
  const prices = (towns[town - 1]?.places ?? []).slice(0, coins.start.houses).map((id) => LevelBuilding[id].UnlockCoin);
  return prices.reduce<number>((sum, price) => sum + Number(price), priceScale(town) * firstLevels(town));
}

/**
 * `StartCoin` of a town. The game reads it when a town is left, and when a chapter is entered, that of its first town.
 * Both have to pay for the first house, or the player is stuck.
 */
const startCoin = (level: number) => nice(Math.max(purse(level + 1), level % 10 === 1 ? purse(level) : 0));

/** Heroes of a school who stand about in a town: those of the town first, then those of towns nearby. */
const walkersOf = (town: TownStory, school: School): string => {
  const nearby = [...towns].sort((one, other) => Math.abs(one.level - town.level) - Math.abs(other.level - town.level));
  const ofSchool = nearby
    .flatMap(({ walkers }) => walkers)
    .filter((id) => heroes.find((hero) => hero.id === id)?.school === school);
  return [...new Set(ofSchool)].slice(0, 3).join(';');
};

/** Folder of a town's map: the number of its chapter and its place on that road. */
const mapOf = (level: number) => `map_${Math.ceil(level / 10)}_${String(((level - 1) % 10) + 1).padStart(2, '0')}`;

export const Level: Table<'Level'> = Object.fromEntries(
  towns.map((town) => {
    const { level } = town;
    const tasks = taskIds(level);
    const companion = companions[level];
    return [
      32000 + level,
      {
        Index: level,
        Name: town.town,
        CityName: town.city,
        LevelBuilding: town.places.join(';'),
        LevelDecoration: decorationsOf(level).join(';'),
        MapBgRes: mapOf(level),
        MapObjRes: mapOf(level),
        BGM: town.music,
        Coinproduce: shownFactor(level),
        StartCoin: startCoin(level),
        TaskID: tasks.join(';'),
        TaskNum: tasks.length,
        EnterLevelRewardType: companion?.hero ?? '',
        EnterLevelRewardNum: companion?.copies ?? '',
        LevelRewardType: YUANBAO,
        LevelRewardNum: 20 + 2 * level,
        PlotIDs: scenes
          .filter((scene) => scene.town === level)
          .map((scene) => scene.id)
          .join(';'),
        PasserByPool: town.walkers.join(';'),
        MagicNPCPool: walkersOf(town, 'internal'),
        PhysicalNPCPool: walkersOf(town, 'external'),
        PoisonousNPCPool: walkersOf(town, 'poison'),
      },
    ];
  }),
);

export const Chapter: Table<'Chapter'> = tableOf(
  chapters.map((chapter) => chapter.id),
  (_, index) => ({
    WorldLevel: chapters[index].name,
    Caption: chapters[index].caption,
    StartID: 32001 + index * 10,
    EndID: 32000 + Math.min((index + 1) * 10, towns.length),
    ChapterWorldRes: chapters[index].season,
  }),
);

export const Building: Table<'Building'> = Object.fromEntries(
  buildings.map((building) => [
    building.id,
    {
      Name: building.name,
      BuildingDescribe: building.line,
      JobType: schoolNumber[building.school],
      ResPath: building.key,
      SmallResPath: building.key,
      Scale: 1,
      ControlOffset: '0;0',
    },
  ]),
);

export const BuildingValue: Table<'BuildingValue'> = tableOf(numbers(200), (level) => ({
  BaseOutput: coins.base * level * 2 ** Math.floor(level / 50),
  UpgradeGold: nice(upgradeGold(level), 3),
}));
