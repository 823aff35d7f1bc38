import { world } from '@art/world/assets';
import { buildPackage } from '@content/package';
import { chaptersOf, WULIN } from '@game/deeds/gauntlet';
import { LevelManager } from '@game/Managers/LevelManager';
import { FightMode } from '@game/rules/FightMode';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { newGame } from '@game/testing/newGame';
import { beforeEach, expect, it, vi } from 'vitest';
import { battlefieldOf, type Occasion } from './battlefields';

beforeEach(() => {
  newGame({}, buildPackage());
});

const at = (mode: FightMode, occasion?: Occasion) => {
  const { picture, sights } = battlefieldOf(mode, occasion);
  return [picture, ...sights.map((sight) => sight.picture)].map((path) => path.replace('Textures/fight/', ''));
};
const stage = (number: number) => ({ levelID: HuBiaoUtils.InitLevelID + number - 1 });

it.each([
  ['a house, before its door', FightMode.Occupy, { levelID: 32002, levelBuildingID: 33003 }, ['map_1_02', 'inn']],
  ['the tenth escort, still outside the first town', FightMode.Hubiao, stage(10), ['map_1_01', 'caravan']],
  ['the escort that reaches home', FightMode.Hubiao, stage(400), ['map_4_10', 'caravan']],
])('fights for %s', (_, mode, occasion, place) => {
  expect(at(mode, occasion)).toEqual(place);
});

it('a gauntlet comes through the same landscape again at another hour', () => {
  const chapters = chaptersOf(WULIN).slice(0, 8);
  const fields = chapters.map((chapterID) => battlefieldOf(FightMode.WulinDuplicate, { chapterID }));
  expect(new Set(fields.map(({ picture }) => picture)).size).toBe(4);
  expect(new Set(fields.map(({ picture, light }) => picture + light)).size).toBe(8);
});

it('the arena has the season of the town, and every field is painted', () => {
  const fields = [1, 15, 25, 35, 40].map((town) => {
    vi.spyOn(LevelManager.Instance, 'LevelID', 'get').mockReturnValue(32000 + town);
    return at(FightMode.Arena)[0];
  });
  expect(fields).toEqual(['arena_spring', 'arena_summer', 'arena_autumn', 'arena_winter', 'arena_spring']);
  const painted = world.map(({ path }) => path);
  for (const field of [...fields, 'yard', 'grove', 'dusk', 'pass', 'caravan']) {
    expect(painted).toContain(`Textures/fight/${field}`);
  }
});
