/*
 * Compares what buildings earn, how long they work and what they cost with a second calculation
 * made straight from the real tables. The first test draws a level and a hero for each building of
 * every town; the second runs the game frame by frame for a minute and counts the coins. The
 * tables are built once and shared by both tests and the calculation, so nothing here may change
 * them.
 */
import { buildPackage } from '@content/package';
import { random } from '@engine';
import { TerritoryBuildOccupyState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { newGame } from '@game/testing/newGame';
import { BigNumber } from 'bignumber.js';
import { expect, test } from 'vitest';
import { GameDataManager } from './GameDataManager';

const tables = buildPackage();

/** A building's output and price, calculated straight from the tables. */
function plainly(levelID: number, buildingID: string, level: number, heroID: string, heroLevel: number) {
  const place = tables.LevelBuilding[buildingID];
  const hero = tables.Hero[heroID];
  const star = tables.HeroStar[hero.BeginStar];
  // Factors by `SkillType`: 7 divides the price, 8 divides the working time and 9 multiplies the
  // output. Each begins at 1, so a hero without a fitting skill changes nothing.
  const factors = { 7: 1, 8: 1, 9: 1 } as Record<number, number>;
  const isServed =
    hero.BuildingTargetType === 0
      ? hero.BuildingTargetID === place.BuildingID
      : hero.BuildingTargetType === tables.Building[place.BuildingID].JobType;
  for (const column of [1, 2, 3] as const) {
    // The cell lists the hero levels at which the skill rises. With `1;30` and level 45 two are
    // reached, so the skill is the first ID plus 1. Empty cells become 0 and are dropped; with
    // none reached the skill doesn't count.
    const bands = String(hero[`SkillID${column}Upgrade`]).split(';').map(Number);
    const band = bands.filter((threshold) => threshold && threshold <= heroLevel).length;
    const skill = tables.Skill[Number(hero[`SkillID${column}`]) + band - 1];
    if (isServed && band > 0 && skill?.Type === 2) factors[skill.SkillType] *= skill.TriggerValue || 1;
  }
  const values = tables.BuildingValue[level];
  const output = [place.ProduceRatio, tables.Level[levelID].Coinproduce, tables.Vip[76001].PValue11 || 1]
    .concat(tables.HeroLevelUp[heroLevel].IncomeMultiple, star.IncomeMultiple, factors[9])
    .reduce((product, factor) => product.times(factor), new BigNumber(values.BaseOutput));
  // Fifteen digits hide rounding that depends on the order of multiplying. The price is rounded up
  // to whole gold: 7.5 becomes 8.
  return {
    output: output.toPrecision(15),
    time: (place.WorkTime * 1000) / factors[8],
    price: new BigNumber(values.UpgradeGold)
      .times(place.UpgradeRatio)
      .div(factors[7])
      .integerValue(BigNumber.ROUND_CEIL),
  };
}

test('every building of the road earns and costs what the tables say', () => {
  // The fixed seed gives the same draws in each run. Another draw in between would change all that
  // follow.
  random.seed(3);
  const oneOf = <T>(list: readonly T[]): T => list[Math.floor(random.next() * list.length)];
  newGame({}, tables);
  const game = GameDataManager.Instance;
  const chapter = game.ChapterData.GetCurrentChapter();
  for (const [levelID, town] of Object.entries(tables.Level)) {
    chapter.LevelID = levelID;
    for (const id of String(town.LevelBuilding).split(';')) {
      const level = Math.ceil(random.next() * TerritoryUtils.MaxBuildingLevel);
      const heroID = oneOf(Object.keys(tables.Hero));
      const heroLevel = Math.ceil(random.next() * 300);
      // The same hero can be drawn for several buildings, so his earlier level is cleared first.
      game.HeroData.ResetHeroLevelByID(heroID);
      game.HeroData.UpgradeHeroLevel(heroID, heroLevel);
      const building = chapter.GetBuildingItemModelByID(id)!;
      building.Level = level;
      building.AssignHero = heroID;
      expect({
        output: building.GetBuildingOutput().toPrecision(15),
        time: building.GetBuildingWorkTime(),
        price: building.GetBuildingUpgradeCost(level),
      }).toEqual(plainly(Number(levelID), id, level, heroID, heroLevel));
    }
  }
});

test('a minute in the first town brings what its buildings earn in a minute', () => {
  newGame({}, tables);
  const game = GameDataManager.Instance;
  const chapter = game.ChapterData.GetCurrentChapter();
  const ids = String(tables.Level[32001].LevelBuilding).split(';');
  const heroes = Object.keys(tables.Hero);
  let expected = new BigNumber(0);
  for (const [index, id] of ids.entries()) {
    const building = chapter.GetBuildingItemModelByID(id)!;
    game.HeroData.UpgradeHeroLevel(heroes[index], tables.LevelBuilding[id].AutoLevel);
    building.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    building.AssignHeroByID(heroes[index]);
    // A load is ready in the first frame after its time.
    const frames = Math.ceil(building.GetBuildingWorkTime() / 62.5);
    // Time left over in a frame is lost: a load of 1010 ms takes 17 frames of 62.5 ms, which makes
    // 56 loads in 960 frames.
    expected = expected.plus(building.GetBuildingOutput().times(Math.floor((60 * 16) / frames)));
  }
  for (let frame = 0; frame < 60 * 16; frame++) game.OnUpdate(1 / 16);
  const earned = ids.reduce((sum, id) => sum.plus(chapter.GetBuildingItemModelByID(id)!.OutputCoins), new BigNumber(0));
  expect(earned.toFixed()).toBe(expected.toFixed());
  // Without this the test would also pass if nothing had been earned at all.
  expect(earned.isGreaterThan(0)).toBe(true);
});
