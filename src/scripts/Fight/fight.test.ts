import { buildPackage } from '@content/package';
import type { LevelBuildingRow } from '@content/rows';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ConfigPackage } from '@game/Managers/ConfigManager';
import { newGame } from '@game/testing/newGame';
import { TerritoryBuildOccupyState } from '@game/ui/UITerritory/TerritoryUtils';
import { expect, it } from 'vitest';
import { FightMode } from './FightMode';
import { fightOut } from './fightOut';

const tables = buildPackage() as unknown as ConfigPackage;

/** Five heroes at level 1, and a building that guards hold. */
function prepare(): { levelBuildingID: number; levelID: number; chapterID: number } {
  newGame({}, tables);
  const game = GameDataManager.Instance;
  for (const place of [0, 1, 2, 3, 4]) game.GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(place);
  for (const id of Object.keys(tables.Hero).slice(0, 5)) game.HeroData.AddHero(id);
  const houses = Object.entries(tables.LevelBuilding as Record<string, LevelBuildingRow>);
  const [guarded] = houses.find(([, { UnlockStyle }]) => UnlockStyle > 0) ?? [];
  return { levelBuildingID: Number(guarded), levelID: 32001, chapterID: 3101 };
}

it('a fight for a building needs no page', () => {
  const data = prepare();
  expect(fightOut(FightMode.Occupy, data)).toBe('Win');
  const { OccupyState } = GameDataManager.Instance.ChapterData.GetCurrentChapter().GetBuildings()[data.levelBuildingID];
  expect(OccupyState).toBe(TerritoryBuildOccupyState.Occupied);
});
