/**
 * Makes the saved games with which `npm run look` opens screens, by the game's own rules: `npx tsx tools/saves/make.ts`
 * after the rules of the records or the tables have changed.
 */
import '@engine/testing/withoutPage';
import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { MemoryStore, storage } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { recordClasses } from '@game/GameData/recordClasses';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState } from '@game/rules/TerritoryUtils';

const KEYS_OF_DEVICE = ['OpenPage', 'musicVolume', 'effectVolume'];

const idsOf = (sheet: ConfigType) => Object.keys(ConfigManager.Instance.GetConfigSheetByType(sheet) ?? {});

/** Begins a game, lets `play` change it and writes the records to a file. */
function save(name: string, play: (game: GameDataManager) => void): void {
  storage.replace(new MemoryStore());
  const game = GameDataManager.Instance;
  game.Init(recordClasses);
  // Scenes of the story and lessons would cover every picture.
  for (const id of idsOf(ConfigType.PlotGroup)) game.GetDataByType(SaveDataType.Plot).Finish(id);
  for (const { Group } of Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Guide) ?? {})) {
    game.GuideData.FinishGuide(Group);
  }
  play(game);
  game.SaveAll();
  game.flush();
  const records = storage
    .keys()
    .filter((key) => !KEYS_OF_DEVICE.includes(key))
    .map((key) => `  ${JSON.stringify(key)}: ${storage.get(key)}`);
  const file = fileURLToPath(new URL(`${name}.json`, import.meta.url));
  writeFileSync(file, `{\n${records.join(',\n')}\n}\n`);
  console.log(file);
}

/** Takes the first houses of the town, raises them and puts heroes to work. */
function settle(game: GameDataManager, houses: number, level: number): void {
  const chapter = LevelManager.Instance.GetCurrentChapter();
  const heroes = Object.keys(game.HeroData.GetActivatedHeroMap());
  for (let index = 0; index < houses; index++) {
    const building = Object.values(chapter.GetBuildings()).find(
      ({ OpenState }) => OpenState === TerritoryBuildOpenState.Locked,
    );
    if (!building) break;
    building.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    chapter.UpgradeBuildingLevel(building.ItemID, level - 1);
    if (heroes[index]) building.AssignHeroByID(heroes[index]);
    chapter.CheckOpenNextLevelBuilding();
  }
}

/** Takes the player to a town, with as much in his purse and as many heroes as players have there. */
function travel(game: GameDataManager, towns: number, heroes: number): void {
  const levels = LevelManager.Instance;
  while (levels.LevelIndex < towns) {
    // Houses of some towns open places in the line-up, so all have to be opened.
    while (levels.GetCurrentChapter().OpenNextLevelBuilding());
    for (const task of TaskManger.Instance.TaskData.CurLevelTasks) {
      task.SetIsShowed();
      levels.GetCurrentChapter().FinishTask(task.poolIndex);
    }
    if (!levels.NextLevel() && !levels.NextChapter()) break;
  }
  for (const id of idsOf(ConfigType.Hero).slice(0, heroes)) {
    game.HeroData.AddHero(id, 12);
    game.HeroData.UpgradeHeroLevel(id, Math.min(5 * towns, 120));
  }
  game.AddItem(ItemGoodsType.yuanbao, 860);
  game.AddItem(ItemGoodsType.token, 4200 * towns);
  game.AddItem(ItemGoodsType.SilverKey, 4);
  game.AddItem(ItemGoodsType.GoldKey, 2);
  game.Coin = 12500 * 8 ** towns;
}

console.log = console.info;
ConfigManager.Instance.TakeIn(buildPackage());
save('second-town', (game) => {
  travel(game, 2, 6);
  settle(game, 4, 12);
});
save('chapter-two', (game) => {
  const { EndID } = ConfigManager.Instance.GetConfigByType(ConfigType.Chapter, LevelManager.Instance.StartChapterID)!;
  travel(game, LevelManager.Instance.LevelIDToIndex(EndID) + 1, 18);
  settle(game, 5, 60);
});
save('jianghu', (game) => {
  travel(game, 16, 30);
  settle(game, 4, 40);
  game.GetDataByType(SaveDataType.Hubiao).FinishLevel(34094);
});
save('last-town', (game) => {
  travel(game, idsOf(ConfigType.Level).length, 60);
  settle(game, 6, 90);
});
process.exit(0);
