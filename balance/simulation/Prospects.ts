import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { TerritoryUtils } from '@game/rules/TerritoryUtils';
import { openBuildings, own } from './hands';

/**
 * What the buildings of a town would earn and cost with another hero or at another level, as their windows tell it.
 * Players think about little else, so every answer is remembered.
 */
export class Prospects {
  private readonly building = ItemModel_Building.of(SaveDataType.Chapter, '');
  private readonly incomes = new Map<string, number>();
  private readonly prices = new Map<string, number>();

  coinsPerSecond({ ItemID, Level, AssignHero }: ItemModel_Building, hero = AssignHero, level = Level): number {
    return this.remember(this.incomes, ItemID, hero, level, (building) => {
      return building.GetBuildingOutput().toNumber() / (building.GetBuildingWorkTime() / 1000);
    });
  }

  /** The price of the step from a level to the next. */
  levelPrice({ ItemID, Level, AssignHero }: ItemModel_Building, level = Level): number {
    return this.remember(this.prices, ItemID, AssignHero, level, (building) =>
      building.GetBuildingUpgradeCost(level).toNumber(),
    );
  }

  /** The price of all levels up to the given one. */
  levelPrices(building: ItemModel_Building, to: number): number {
    let sum = 0;
    for (let level = building.Level; level < to; level++) sum += this.levelPrice(building, level);
    return sum;
  }

  /** The output doubles at every fiftieth level. */
  nextMark({ Level }: ItemModel_Building): number {
    const { StageLevel, MaxBuildingLevel } = TerritoryUtils;
    return Math.min(MaxBuildingLevel, (Math.floor(Level / StageLevel) + 1) * StageLevel);
  }

  get income(): number {
    return openBuildings().reduce((sum, building) => sum + this.coinsPerSecond(building), 0);
  }

  private remember(
    answers: Map<string, number>,
    place: string,
    heroID: string | number | null,
    level: number,
    ask: (building: ItemModel_Building) => number,
  ): number {
    const hero = heroID ? own().HeroData.GetHeroDataByID(heroID) : null;
    const question = hero ? `${place}/${level}/${heroID}/${hero.HeroLevel}/${hero.HeroStarID}` : `${place}/${level}`;
    let answer = answers.get(question);
    if (answer === undefined) {
      Object.assign(this.building, { ItemID: place, Level: level, AssignHero: heroID });
      answer = ask(this.building);
      answers.set(question, answer);
    }
    return answer;
  }
}
