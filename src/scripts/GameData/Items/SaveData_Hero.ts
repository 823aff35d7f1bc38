import { ConfigType } from '@content/ConfigType';
import { HeroQuality, HeroStarCostType } from '@content/kinds/heroes';
import type { HeroRow } from '@content/rows';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { type Stored, storedCount, storedMap, storedRecords, storedText } from '@game/Common/stored';
import { UIHeroState } from '@game/rules/heroes';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

type HeroID = string | number;

/** A skill as the hero has it now. */
export interface HeroSkill {
  SkillID: HeroID;
  /** The first level of this skill; the ids of its later levels follow. */
  InitSkillID: HeroID;
  SkillLevel: number;
  /** The column of the hero's row from which the skill comes. */
  SkillIndex: number;
}

/** One hero of the roster. */
export interface HeroEntry {
  HeroID: string;
  /** Copies that the player has. */
  HeroNum: number;
  HeroState: UIHeroState;
  HeroStarID: number;
  HeroLevel: number;
  /** The higher level that he had when the tables allowed it. He gets it back when they do again. */
  FormerLevel?: number;
  SkillList: Record<string, HeroSkill>;
}

/** A skill that has risen and was not shown to the player yet. */
export interface SkillUp {
  SkillID: HeroID;
  /** Before the rise. */
  SkillLevel: number;
  HeroID: HeroID;
}

/** A part of a star's price, and the hero whose copies would pay it. */
export interface StarCostSlot {
  Index: number;
  CostType: HeroStarCostType;
  CostNum: number;
  ItemID: HeroID;
  ItemNum: number;
}

const FIRST_STAR_ID = 1101;
const MOST_LEVELS = 1000;
const SKILL_COLUMNS = [1, 2, 3] as const;
const COST_COLUMNS = [1, 2, 3, 4, 5] as const;

/** The quality of the heroes who can pay, and whether they need the same camp or school. */
const COST_QUALITY: Partial<Record<HeroStarCostType, [quality: HeroQuality, of: 'Camp' | 'JobType']>> = {
  [HeroStarCostType.RareAndCamp]: [HeroQuality.Rare, 'Camp'],
  [HeroStarCostType.RareAndType]: [HeroQuality.Rare, 'JobType'],
  [HeroStarCostType.EpicAndCamp]: [HeroQuality.Epic, 'Camp'],
  [HeroStarCostType.EpicAndType]: [HeroQuality.Epic, 'JobType'],
  [HeroStarCostType.LegendAndCamp]: [HeroQuality.Legend, 'Camp'],
  [HeroStarCostType.LegendAndType]: [HeroQuality.Legend, 'JobType'],
};

/** The roster: every hero of the game, won or not. The callers take all prices. */
export class SaveData_Hero extends BaseData {
  readonly MaxHeroLevel = MOST_LEVELS;
  MaxHeroStarID = 1116;
  /** Skills that have risen and are still to be shown, the oldest first. */
  SkillUpList: SkillUp[] = [];

  /** Heroes won in this run that the player has not looked at. */
  private m_newHeros: string[] = [];
  private m_dataList = saved('DataList', (found) => storedRecords(found, restoreEntry));

  override ReadData(): void {
    super.ReadData();
    const config = ConfigManager.Instance;
    const missing = Object.keys(config.GetConfigSheetByType(ConfigType.Hero) ?? {}).filter(
      (id) => !this.m_dataList[id],
    );
    for (const id of missing) this.GetHeroDataByID(id);
    const stars = Object.keys(config.GetConfigSheetByType(ConfigType.HeroStar) ?? {}).length;
    this.MaxHeroStarID = FIRST_STAR_ID - 1 + stars;
    if (missing.length) this.SaveData();
    GameDataManager.Instance.WhenRead(() => this.callBackCompanions());
  }

  /** Some towns need a hero at work: a player without any gets those of the towns so far. */
  private callBackCompanions(): void {
    if (Object.keys(this.GetActivatedHeroMap()).length) return;
    const config = ConfigManager.Instance;
    const here = Number(GameDataManager.Instance.ChapterData.GetCurrentChapter().LevelID);
    for (const [id, level] of Object.entries(config.GetConfigSheetByType(ConfigType.Level) ?? {})) {
      const { EnterLevelRewardType: gift, EnterLevelRewardNum: count } = level;
      if (Number(id) <= here && gift && config.GetConfigByType(ConfigType.Hero, gift))
        this.AddHero(gift, Number(count));
    }
  }

  protected override PackData(body: Stored): void {
    body.SaveDate = clock.now();
  }

  // Changes of the roster

  AddHero(heroID: HeroID, count = 1): void {
    const hero = this.GetHeroDataByID(heroID);
    if (!hero || !(count > 0)) return;
    hero.HeroNum += count;
    if (hero.HeroState === UIHeroState.Lock) {
      hero.HeroState = UIHeroState.Activated;
      this.m_newHeros.push(hero.HeroID);
      EventDispacher.Instance.Dispach(GEvent.UnlockHero, hero.HeroID);
    }
    this.SaveData();
  }

  /** Takes copies; the last one always stays. */
  ReduceHero(heroID: HeroID, count = 1): void {
    const hero = this.GetHeroDataByID(heroID);
    if (!hero || !(count > 0)) return;
    hero.HeroNum = Math.min(hero.HeroNum, Math.max(hero.HeroNum - count, 1));
    this.SaveData();
  }

  /** Raises a hero by one level, or to the given one. */
  UpgradeHeroLevel(heroID: HeroID, level?: number): void {
    const hero = this.GetHeroDataByID(heroID);
    if (!hero || hero.HeroLevel >= this.MaxHeroLevel) return;
    hero.HeroLevel = level || hero.HeroLevel + 1;
    raiseSkills(hero);
    this.SaveData();
  }

  UpgradeHeroStar(heroID: HeroID): void {
    const hero = this.GetHeroDataByID(heroID);
    if (!hero || hero.HeroStarID >= this.MaxHeroStarID) return;
    hero.HeroStarID += 1;
    this.SaveData();
  }

  /** Resets a hero to the first level, and his skills as well. */
  ResetHeroLevelByID(heroID: HeroID): void {
    const hero = this.GetHeroDataByID(heroID);
    if (!hero) return;
    hero.HeroLevel = 1;
    delete hero.FormerLevel;
    for (const skill of Object.values(hero.SkillList)) {
      skill.SkillID = skill.InitSkillID;
      skill.SkillLevel = 1;
    }
    this.SaveData();
  }

  /** The player has seen the hero. */
  ClearNewHero(heroID: HeroID): void {
    const index = this.m_newHeros.lastIndexOf(String(heroID));
    if (index >= 0) this.m_newHeros.splice(index, 1);
  }

  // Single heroes

  /** The hero's entry; a hero who is new to the tables gets one. Null for an id that no hero has. */
  GetHeroDataByID(heroID: HeroID | null): HeroEntry | null {
    if (!heroID) return null;
    const id = String(heroID);
    if (!this.m_dataList[id]) {
      const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, id);
      if (!row) return null;
      this.m_dataList[id] = newEntry(id, row);
    }
    return this.m_dataList[id];
  }

  GetHeroNumByID(heroID: HeroID): number {
    return this.GetHeroDataByID(heroID)?.HeroNum ?? 0;
  }

  GetHeroStateByID(heroID: HeroID): UIHeroState {
    return this.GetHeroDataByID(heroID)?.HeroState ?? UIHeroState.Lock;
  }

  GetHeroLevelByID(heroID: HeroID): number {
    return this.GetHeroDataByID(heroID)?.HeroLevel ?? 0;
  }

  GetHeroStarByID(heroID: HeroID): number {
    return this.GetHeroDataByID(heroID)?.HeroStarID ?? 0;
  }

  GetHeroSkillDataList(heroID: HeroID): Record<string, HeroSkill> | null {
    return this.GetHeroDataByID(heroID)?.SkillList ?? null;
  }

  GetHeroSkillData(heroID: HeroID, key: string | number): HeroSkill | null {
    return this.GetHeroSkillDataList(heroID)?.[key] ?? null;
  }

  GetHeroQualiyByID(heroID: HeroID): HeroQuality {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID)?.Quality ?? HeroQuality.None;
  }

  IsNewHero(heroID: HeroID): boolean {
    return this.m_newHeros.includes(String(heroID));
  }

  // The whole roster

  GetHeroMap(): Record<string, HeroEntry> {
    return this.m_dataList;
  }

  /** The heroes whom the player has. */
  GetActivatedHeroMap(): Record<string, HeroEntry> {
    const isOwned = (hero: HeroEntry) => hero.HeroState === UIHeroState.Activated && hero.HeroNum > 0;
    return Object.fromEntries(Object.entries(this.m_dataList).filter(([, hero]) => isOwned(hero)));
  }

  HeroTotalNum(): number {
    return Object.keys(this.m_dataList).length;
  }

  IsInit(): boolean {
    return this.HeroTotalNum() > 0;
  }

  GetHeroIDListByState(state: UIHeroState): string[] {
    return this.idsWhere((hero) => hero.HeroState === state);
  }

  /** Heroes of at least that level. */
  GetHeroIDListGELevel(level: number): string[] {
    return this.idsWhere((hero) => hero.HeroLevel >= level);
  }

  /** The player's heroes of a school. */
  GetHeroIDListByJobType(job: number): string[] {
    return this.idsWhere((hero, row) => hero.HeroNum > 0 && row?.JobType === job);
  }

  GetHeroIDListByQualiy(quality: HeroQuality): string[] {
    return this.GetHeroIDListByQualiyJobCamp(quality);
  }

  GetHeroIDListByQualiyCamp(quality: HeroQuality, camp: number): string[] {
    return this.GetHeroIDListByQualiyJobCamp(quality, 0, camp);
  }

  GetHeroIDListByQualiyJob(quality: HeroQuality, job: number): string[] {
    return this.GetHeroIDListByQualiyJobCamp(quality, job);
  }

  /** Heroes of a quality; a job or camp of 0 stands for all. */
  GetHeroIDListByQualiyJobCamp(quality: HeroQuality, job = 0, camp = 0): string[] {
    return this.idsWhere(
      (_, row) => row?.Quality === quality && (job <= 0 || row.JobType === job) && (camp <= 0 || row.Camp === camp),
    );
  }

  /** The highest level first. */
  GetHeroIDListByQualityAndLevel(quality: HeroQuality, isUnlockedOnly = false): string[] {
    const heroes = this.GetHeroIDListByQualiy(quality).map((id) => this.m_dataList[id]);
    const shown = isUnlockedOnly ? heroes.filter((hero) => hero.HeroState !== UIHeroState.Lock) : heroes;
    return shown.sort((one, other) => other.HeroLevel - one.HeroLevel).map((hero) => hero.HeroID);
  }

  // What the player can afford

  CheckIsCanLevelUp(): boolean {
    const config = ConfigManager.Instance;
    const { Token } = GameDataManager.Instance;
    return this.GetHeroIDListByState(UIHeroState.Activated).some((id) => {
      const { HeroLevel, HeroStarID } = this.m_dataList[id];
      const star = config.GetConfigByType(ConfigType.HeroStar, HeroStarID);
      if (!star || HeroLevel >= star.MaxLevel) return false;
      const price = config.GetConfigByType(ConfigType.HeroLevelUp, HeroLevel)?.CostNum;
      return price !== undefined && Token.isGreaterThanOrEqualTo(price || 0);
    });
  }

  /** Whether no hero of the player can get another star. A player without heroes will soon have some. */
  HasAllStars(): boolean {
    const owned = this.idsWhere((hero) => hero.HeroNum > 0);
    const complete = this.idsWhere((hero, row) => hero.HeroNum > 0 && hero.HeroStarID >= (row?.MaxStar ?? 0));
    return owned.length > 0 && complete.length === owned.length;
  }

  CheckIsCanStarUp(): boolean {
    return this.GetHeroIDListByState(UIHeroState.Activated).some((id) => this.CheckIsCanStarUpByID(id));
  }

  /** Whether the player can pay for the hero's next star. */
  CheckIsCanStarUpByID(heroID: HeroID): boolean {
    const config = ConfigManager.Instance;
    const hero = this.GetHeroDataByID(heroID);
    const row = hero && config.GetConfigByType(ConfigType.Hero, hero.HeroID);
    const star = hero && config.GetConfigByType(ConfigType.HeroStar, hero.HeroStarID);
    if (!row || !star || hero.HeroStarID >= row.MaxStar) return false;
    if (GameDataManager.Instance.Yuanbao < Number(star.CostNum)) return false;
    return this.GetStarUpCosts(heroID).every((slot) => slot.ItemID && slot.ItemNum >= slot.CostNum);
  }

  /** The copies that the hero's next star costs, each part with the hero who would pay it, or some of it. */
  GetStarUpCosts(heroID: HeroID): StarCostSlot[] {
    const config = ConfigManager.Instance;
    const hero = this.GetHeroDataByID(heroID);
    const row = hero && config.GetConfigByType(ConfigType.Hero, hero.HeroID);
    const star = hero && config.GetConfigByType(ConfigType.HeroStar, hero.HeroStarID);
    if (!row || !star) return [];

    const slots: StarCostSlot[] = [];
    for (const Index of COST_COLUMNS) {
      const CostType = star[`Cost${Index}Type`];
      const CostNum = star[`Cost${Index}Num`];
      if (CostType && CostNum) slots.push({ Index, CostType, CostNum, ItemID: 0, ItemNum: 0 });
    }
    for (const slot of slots) {
      for (const candidate of this.GetStarPayers(heroID, slot.CostType)) this.offer(candidate, slot, slots);
    }
    return slots;
  }

  /** The heroes whose copies can pay a part of a star's price. */
  GetStarPayers(heroID: HeroID, type: HeroStarCostType): string[] {
    if (type === HeroStarCostType.Self) return [String(heroID)];
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID);
    const wanted = COST_QUALITY[type];
    if (!wanted || !row) return [];
    const [quality, of] = wanted;
    return this.idsWhere((_, other) => other?.Quality === quality && other[of] === row[of]);
  }

  /** Lets a hero pay a part of the price if he can pay it whole, or if no other hero pays for it yet. */
  private offer(heroID: string, slot: StarCostSlot, slots: readonly StarCostSlot[]): void {
    const taken = slots.reduce((sum, other) => sum + (other.ItemID === heroID ? other.ItemNum : 0), 0);
    const spare = this.m_dataList[heroID].HeroNum - 1 - taken;
    if (spare <= 0 || (spare < slot.CostNum && slot.ItemID)) return;
    slot.ItemID = heroID;
    slot.ItemNum = Math.min(spare, slot.CostNum);
  }

  /** The heroes who meet a condition, in the order of their ids. */
  private idsWhere(holds: (hero: HeroEntry, row: HeroRow | undefined) => boolean): string[] {
    const rows = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Hero);
    return Object.keys(this.m_dataList).filter((id) => Number(id) > 0 && holds(this.m_dataList[id], rows?.[id]));
  }
}

/** Sets the levels of the hero's skills by his own level. */
function raiseSkills(hero: HeroEntry): void {
  const config = ConfigManager.Instance;
  const row = config.GetConfigByType(ConfigType.Hero, hero.HeroID);
  const skills = config.GetConfigSheetByType(ConfigType.Skill) ?? {};
  for (const skill of Object.values(hero.SkillList)) {
    const column = row?.[`SkillID${skill.SkillIndex as 1 | 2 | 3}Upgrade`];
    const thresholds = StringUtils.StringToStringArray(column)?.map(Number) ?? [];
    if (!thresholds.length || skill.SkillLevel >= thresholds[thresholds.length - 1]) continue;
    const band = thresholds.findLastIndex((level) => hero.HeroLevel >= level);
    const id = Number(skill.InitSkillID) + band;
    if (band < 0 || !skills[id]) continue;
    skill.SkillID = id;
    skill.SkillLevel = skills[id].Level;
  }
}

function newEntry(heroID: string, row: HeroRow): HeroEntry {
  const SkillList: Record<string, HeroSkill> = {};
  let key = 1;
  for (const SkillIndex of SKILL_COLUMNS) {
    const SkillID = row[`SkillID${SkillIndex}`];
    if (SkillID) SkillList[key++] = { SkillID, InitSkillID: SkillID, SkillLevel: 1, SkillIndex };
  }
  return {
    HeroID: heroID,
    HeroNum: 0,
    HeroState: UIHeroState.Lock,
    HeroStarID: row.BeginStar,
    HeroLevel: row.BeginLevel,
    SkillList,
  };
}

/** The highest level that a hero can reach, with the last star. */
function highestLevel(): number {
  const stars = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.HeroStar) ?? {});
  return Math.max(...stars.map(({ MaxLevel }) => MaxLevel), 1);
}

/**
 * Reads a stored entry; missing or broken fields get the values of a new hero. Skills follow from the hero's level, as
 * their steps may have changed since.
 */
function restoreEntry(heroID: string, stored: Stored): HeroEntry {
  const row = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Hero)?.[heroID];
  const fresh = row && newEntry(heroID, row);
  const HeroNum = storedCount(stored.HeroNum);
  const reached = Math.max(
    storedCount(stored.HeroLevel, 0, MOST_LEVELS),
    storedCount(stored.FormerLevel, 0, MOST_LEVELS),
  );
  const highest = highestLevel();
  const hero: HeroEntry = {
    ...stored,
    HeroID: storedText(stored.HeroID, heroID),
    HeroNum,
    HeroState: storedCount(stored.HeroState, HeroNum > 0 ? UIHeroState.Activated : UIHeroState.Lock),
    HeroStarID: storedCount(stored.HeroStarID) || (fresh?.HeroStarID ?? FIRST_STAR_ID),
    HeroLevel: Math.min(reached, highest) || (fresh?.HeroLevel ?? 1),
    FormerLevel: reached > highest ? reached : undefined,
    // Of a hero who is gone from the tables everything is kept, in case he returns.
    SkillList: fresh?.SkillList ?? storedMap(stored.SkillList),
  };
  raiseSkills(hero);
  return hero;
}
