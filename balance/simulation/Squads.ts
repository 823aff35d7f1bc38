import { resetLevel } from '@game/deeds/heroes';
import { recallHero } from '@game/deeds/town';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { heroes, heroRow, openBuildings, own, setting, starRow, trainingPrice } from './hands';
import { best } from './shopping';

/** Heroes of each school who are raised together. */
const SIZE = 3;

/** A player with a favourite school raises others when a level costs so many times less there. */
const NEGLECT = 10;

/** The heroes in whom a player puts his tokens. */
export class Squads {
  private readonly bySchool = new Map<number, HeroEntry[]>([1, 2, 3].map((school) => [school, []]));

  /** Heroes of other schools than the favourite get only what is left. */
  constructor(private readonly favourite?: number) {}

  /** The cheapest to raise comes first. */
  get members(): HeroEntry[] {
    const price = (hero: HeroEntry) =>
      trainingPrice(hero) * (this.favourite && heroRow(hero).JobType !== this.favourite ? NEGLECT : 1);
    return [...this.bySchool.values()].flat().sort((one, other) => price(one) - price(other));
  }

  /** Clearly better stars replace the weakest of a squad, whose tokens come back. Returns how many were reset. */
  renew(): number {
    let resets = 0;
    const worth = (hero: HeroEntry) => starRow(hero).IncomeMultiple;
    const all = heroes();
    for (const [school, squad] of this.bySchool) {
      const others = all.filter((hero) => heroRow(hero).JobType === school && !squad.includes(hero));
      const rival = best(others, worth);
      if (!rival) continue;
      if (squad.length < SIZE) {
        squad.push(rival);
        continue;
      }
      const weakest = best(squad, (hero) => -worth(hero)) as HeroEntry;
      const isTrained = weakest.HeroLevel >= 5;
      if (worth(rival) <= 1.3 * worth(weakest) || (isTrained && own().Yuanbao < setting('HeroReset'))) continue;
      squad[squad.indexOf(weakest)] = rival;
      for (const building of openBuildings()) if (building.AssignHero === weakest.HeroID) recallHero(building);
      if (!isTrained) continue;
      resetLevel(weakest.HeroID);
      resets++;
    }
    return resets;
  }
}
