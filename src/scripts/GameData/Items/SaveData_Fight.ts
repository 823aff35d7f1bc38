import { ConfigManager } from '@game/Common/ConfigManager';
import { isStored, type Stored, storedMap, storedNumber, storedText } from '@game/Common/stored';
import type { JoinActorData } from '@game/rules/FightUtils';
import { GameDataManager } from '../GameDataManager';
import { BaseData } from './BaseData';

/** The settings that name the buildings which open the places of the line-up, in the order of the places. */
const PLACES = ['LocationA', 'LocationB', 'LocationC', 'LocationD', 'LocationE'] as const;

/** The heroes of a line-up by their places. */
export type Lineup = (string | null)[];

export const emptyLineup = (): Lineup => PLACES.map(() => null);

/** The line-up, and the speed of fights that the player has chosen. */
export class SaveData_Fight extends BaseData {
  /** The chosen entry of the setting "BattleSpeed", counted from 1. */
  FightSpeedIdx = 1;
  /** Set once the game has filled all places. From then on only the player changes the line-up. */
  FightHerosInited = false;
  FightingHeros = emptyLineup();
  /** The line-up of the gauntlet that is open. */
  WulinHeros = emptyLineup();

  /** The last team for each gauntlet, by the type of its `Course`. */
  private m_teams: Record<string, Lineup> = {};
  private m_unlockFightPosList: boolean[] = [];
  private m_unlockId2HeroFightPos: Record<string, number> | undefined;

  override ReadData(): void {
    super.ReadData();
    const { FightSpeedIdx, FightHerosInited, FightHeros, Teams, UnlockFightPosList } = this.m_saveData;
    this.FightSpeedIdx = storedNumber(FightSpeedIdx) || 1;
    this.FightHerosInited = FightHerosInited === true;
    this.m_unlockFightPosList = Array.isArray(UnlockFightPosList) ? UnlockFightPosList : [];
    this.m_teams = Object.fromEntries(
      Object.entries(storedMap(Teams)).map(([course, team]) => [
        course,
        PLACES.map((_, place) => storedText(storedMap(team)[place], '') || null),
      ]),
    );
    const heroes = storedMap(FightHeros);
    this.FightingHeros = PLACES.map((_, place) => {
      const hero = heroes[place];
      return isStored(hero) ? storedText(hero.ItemID, '') || null : null;
    });
  }

  protected override PackData(body: Stored): void {
    body.FightSpeedIdx = this.FightSpeedIdx;
    body.UnlockFightPosList = this.m_unlockFightPosList;
    body.FightHerosInited = this.FightHerosInited;
    body.Teams = Object.fromEntries(Object.entries(this.m_teams).map(([course, team]) => [course, { ...team }]));
    body.FightHeros = Object.fromEntries(
      this.FightingHeros.map((heroID, place) => [place, heroID && this.GetEntry(heroID, place)]),
    );
  }

  TeamOf(course: string | number): Lineup {
    return this.m_teams[course] ?? emptyLineup();
  }
  KeepTeam(course: string | number, team: Lineup): void {
    this.m_teams[course] = [...team];
    this.SaveData();
  }

  ChooseSpeed(index: number): void {
    this.FightSpeedIdx = index;
    this.SaveData();
  }

  /** A hero with his present level and star, for a place in the line-up. */
  GetEntry(heroID: string, PID: number): JoinActorData {
    const { HeroData } = GameDataManager.Instance;
    const [ItemStar, ItemLevel] = [HeroData.GetHeroStarByID(heroID), HeroData.GetHeroLevelByID(heroID)];
    return { ItemID: heroID, ItemStar, ItemLevel, PID };
  }

  /** Which place a building opens. */
  get UnlockId2HeroFightPos(): Readonly<Record<string, number>> {
    this.m_unlockId2HeroFightPos ??= Object.fromEntries(
      PLACES.map((setting, place) => [String(ConfigManager.Instance.GetSettingConfigValueByID(setting)), place]),
    );
    return this.m_unlockId2HeroFightPos;
  }

  SetHeroFightPosUnlock(place: number): void {
    this.m_unlockFightPosList[place] = true;
  }

  IsHeroFightPosLock(place: number): boolean {
    return !this.m_unlockFightPosList[place];
  }

  GetUnlockFightPosCount(): number {
    return this.m_unlockFightPosList.filter((isOpen) => isOpen).length;
  }
}
