import { ConfigManager } from '@game/Common/ConfigManager';
import { isStored, storedFlag, storedMap, storedNumber, storedText } from '@game/Common/stored';
import type { JoinActorData } from '@game/rules/FightUtils';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The settings that name the buildings which open the places of the line-up, in the order of the places. */
const PLACES = ['LocationA', 'LocationB', 'LocationC', 'LocationD', 'LocationE'] as const;

/** The heroes of a line-up by their places. */
export type Lineup = (string | null)[];

export const emptyLineup = (): Lineup => PLACES.map(() => null);

/** A line-up is stored by its places, each with the hero's values at that time. */
function readFighters(found: unknown): Lineup {
  const heroes = storedMap(found);
  return PLACES.map((_, place) => {
    const hero = heroes[place];
    return isStored(hero) ? storedText(hero.ItemID) || null : null;
  });
}

/** The teams of gauntlets are stored by their places, too, but only as the heroes' ids. */
const readTeams = (found: unknown): Record<string, Lineup> =>
  Object.fromEntries(
    Object.entries(storedMap(found)).map(([course, team]) => [
      course,
      PLACES.map((_, place) => storedText(storedMap(team)[place]) || null),
    ]),
  );

/** The line-up, and the speed of fights that the player has chosen. */
export class SaveData_Fight extends BaseData {
  /** The chosen entry of the setting "BattleSpeed", counted from 1. */
  FightSpeedIdx = saved('FightSpeedIdx', (found) => storedNumber(found) || 1);
  /** Set once the game has filled all places. From then on only the player changes the line-up. */
  FightHerosInited = saved('FightHerosInited', storedFlag);
  FightingHeros = saved('FightHeros', readFighters, (heroes) =>
    Object.fromEntries(heroes.map((heroID, place) => [place, heroID && this.GetEntry(heroID, place)])),
  );
  /** The line-up of the gauntlet that is open. */
  WulinHeros = emptyLineup();

  /** The last team for each gauntlet, by the type of its `Course`. */
  private m_teams = saved('Teams', readTeams, (teams) =>
    Object.fromEntries(Object.entries(teams).map(([course, team]) => [course, { ...team }])),
  );
  private m_unlockFightPosList = saved('UnlockFightPosList', (found): boolean[] => (Array.isArray(found) ? found : []));
  private m_unlockId2HeroFightPos: Record<string, number> | undefined;

  override ReadData(): void {
    super.ReadData();
    GameDataManager.Instance.WhenRead(() => this.openPlaces());
  }

  /** Opens the places of all houses that the player has come to: another house may have opened them before. */
  private openPlaces(): void {
    const { ChapterData } = GameDataManager.Instance;
    for (const [houseID, place] of Object.entries(this.UnlockId2HeroFightPos)) {
      if (!this.IsHeroFightPosLock(place) || !ChapterData.HasComeTo(houseID)) continue;
      this.SetHeroFightPosUnlock(place);
      this.SaveData();
    }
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
