import { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { Lineup, SaveData_Fight } from '@game/GameData/Items/SaveData_Fight';
import { UIHeroState } from '@game/rules/heroes';
import { ActorUtils } from '../GameData/ActorUtils';
import { worthInFight } from '../GameData/lineups';
import { FightMode, fightOfNow } from '../rules/FightMode';
import type { JoinActorData } from '../rules/FightUtils';

/** The player's line-up: the saved one, or in a gauntlet one that is chosen anew each time. */
export class EmbattleManager extends BaseManager {
  static get Instance(): EmbattleManager {
    return BaseManager.single(EmbattleManager);
  }

  get FightSaveData(): SaveData_Fight {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
  }

  private get isGauntlet(): boolean {
    const { mode } = fightOfNow;
    return mode === FightMode.WulinDuplicate || mode === FightMode.Challenge;
  }

  private get lineup(): Lineup {
    return this.isGauntlet ? this.FightSaveData.WulinHeros : this.FightSaveData.FightingHeros;
  }

  /** Fills free places with the player's best heroes, until all five have been filled once. */
  override Init(): void {
    const record = this.FightSaveData;
    if (record.FightHerosInited || this.isGauntlet) return;
    const { FightingHeros: lineup } = record;
    const free = [...lineup.keys()].filter((place) => !lineup[place] && !record.IsHeroFightPosLock(place));
    const others = this.BestHeroes.filter((hero) => !lineup.includes(hero));
    const newcomers = others.slice(0, free.length);
    newcomers.forEach((hero, index) => {
      lineup[free[index]] = hero;
    });
    record.FightHerosInited = this.IsFightingHerosFull();
    if (newcomers.length || record.FightHerosInited) record.SaveData();
  }

  /** The heroes in the line-up, by place, with their present level and star. */
  GetHerosInFight(): JoinActorData[] {
    return this.lineup.flatMap((heroID, place) => (heroID ? this.FightSaveData.GetEntry(heroID, place) : []));
  }

  /** Puts a hero on the first free place. */
  SetHeroGoFight(heroID: string): boolean {
    const { lineup } = this;
    const place = lineup.findIndex((hero, index) => !hero && !this.FightSaveData.IsHeroFightPosLock(index));
    if (place < 0 || lineup.includes(heroID) || !fightOfNow.mayFight(heroID)) return false;
    lineup[place] = heroID;
    this.changed();
    EventDispacher.Instance.Dispach(GEvent.HeroGoFight, this.FightSaveData.GetEntry(heroID, place));
    return true;
  }

  SetHeroExitFight(heroID: string): boolean {
    return this.SetHeroExitFightByPID(this.lineup.indexOf(heroID));
  }

  SetHeroExitFightByPID(place: number): boolean {
    const heroID = this.lineup[place];
    if (!heroID) return false;
    this.lineup[place] = null;
    this.changed();
    EventDispacher.Instance.Dispach(GEvent.HeroExitFight, this.FightSaveData.GetEntry(heroID, place));
    return true;
  }

  /** Two heroes change places, or one moves to a free one. */
  SwapFightHeroPos(srcPID: number, dstPID: number): void {
    const { lineup } = this;
    if (!lineup[srcPID] && !lineup[dstPID]) return;
    [lineup[srcPID], lineup[dstPID]] = [lineup[dstPID], lineup[srcPID]];
    this.changed();
    EventDispacher.Instance.Dispach(GEvent.HeroSwapPos, { srcPID, dstPID });
  }

  IsFightingHerosFull(): boolean {
    return this.lineup.every((hero) => hero);
  }
  IsFightingHerosEmpty(): boolean {
    return !this.lineup.some((hero) => hero);
  }

  /** The line-up's fight power, to compare with that of guards. */
  get TotalPower(): number {
    this.Init();
    return this.GetHerosInFight().reduce(
      (sum, { ItemLevel, ItemStar }) => sum + ActorUtils.CalculateHeroFightPower(ItemLevel, ItemStar),
      0,
    );
  }

  private changed(): void {
    if (!this.isGauntlet) this.FightSaveData.SaveData();
  }

  /** The player's heroes, those first who are worth most in a fight. */
  get BestHeroes(): string[] {
    const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated);
    const worth = new Map(heroes.map((heroID) => [heroID, worthInFight(heroID)]));
    return heroes.sort((one, other) => worth.get(other)! - worth.get(one)! || Number(one) - Number(other));
  }
}
