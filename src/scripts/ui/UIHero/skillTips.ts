import { ConfigType } from '@content/ConfigType';
import type { SkillRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { type CellValue, StringUtils } from '@game/Common/StringUtils';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { SkillTipsData } from '@game/Managers/UIOverlays';
import { BuffUtils } from '@game/rules/BuffUtils';
import { HeroUtils } from './HeroUtils';

/** One level of a skill in words. */
export interface SkillLevelTips {
  SkillLevel: number;
  /** The hero's level from which it works. */
  UnlockLevel: string;
  Describle: string;
}

export interface SkillTips extends SkillTipsData {
  Name: string;
  skillDataList: SkillLevelTips[];
}

const red = (text: string) => `<color=#ff3c3c>${text}</c>`;

/** What a skill does now and, if the hero's stars allow it, at its next level. */
export function skillTipsOf(heroID: string | number, slot: 1 | 2 | 3): SkillTips | null {
  const config = ConfigManager.Instance;
  const { HeroData } = GameDataManager.Instance;
  const skill = HeroData.GetHeroSkillData(heroID, slot);
  if (!skill) return null;
  return skillInWords({
    skillID: Number(skill.SkillID),
    level: skill.SkillLevel,
    thresholds: config.GetConfigByType(ConfigType.Hero, heroID)?.[`SkillID${slot}Upgrade`],
    attack: attackOf(heroID),
    place: placeOf(heroID),
    highestLevel: config.GetConfigByType(ConfigType.HeroStar, HeroData.GetHeroStarByID(heroID))?.MaxLevel ?? 0,
  });
}

function attackOf(heroID: string | number): number {
  const { HeroData } = GameDataManager.Instance;
  return ActorUtils.CalculateHeroAttack(HeroData.GetHeroLevelByID(heroID), HeroData.GetHeroStarByID(heroID));
}

interface KnownSkill {
  /** The row of the level that the skill has now. */
  skillID: number;
  level: number;
  /** The fighter's levels at which the skill opens and rises. */
  thresholds: CellValue;
  attack: number;
  /** The buildings that it serves. */
  place: string;
  /** The level at which the fighter stops. */
  highestLevel?: number;
}

/** A skill in words, with its numbers for a fighter of that attack at this level and the next. */
export function skillInWords(known: KnownSkill): SkillTips | null {
  const { skillID, level, highestLevel = Number.POSITIVE_INFINITY } = known;
  const config = ConfigManager.Instance;
  const row = config.GetConfigByType(ConfigType.Skill, skillID);
  if (!row) return null;
  const thresholds = StringUtils.StringToStringArray(known.thresholds) ?? [];
  const inWords = (id: number, { Level }: SkillRow): SkillLevelTips => ({
    SkillLevel: Level,
    UnlockLevel: thresholds[Math.min(Math.max(Level - 1, 0), thresholds.length - 1)] ?? '1',
    Describle: describe(id, known),
  });
  const levels = [inWords(skillID, row)];
  const next = level < thresholds.length ? config.GetConfigByType(ConfigType.Skill, skillID + 1) : null;
  if (next && Number(thresholds[next.Level - 1]) <= highestLevel) levels.push(inWords(skillID + 1, next));
  return { Name: config.GetConfigNameByType(ConfigType.Skill, skillID, 'Name') ?? '', skillDataList: levels };
}

function describe(skillID: number, { attack, place }: Pick<KnownSkill, 'attack' | 'place'>): string {
  const config = ConfigManager.Instance;
  const row = config.GetConfigByType(ConfigType.Skill, skillID)!;
  const places = { BuildName: place, TriggerValue: red(String(row.TriggerValue)), SkillDamage: '', BuffValue: '' };
  const strike = row.AttackID ? config.GetConfigByType(ConfigType.SkillAttack, row.AttackID) : null;
  if (strike) {
    const isShort = config.GetConfigByType(ConfigType.SkillDescrib, row.BaseID)?.NeedProcess === 1;
    const amount = (value: number) => red(isShort ? StringUtils.NumberFormatter(value) : String(value));
    places.SkillDamage = amount(Math.ceil((attack * Number(strike.SkillDamage)) / 100));
    const buff = strike.BuffID ? config.GetConfigByType(ConfigType.Buff, strike.BuffID) : null;
    if (buff) {
      const { BuffEffectType, BuffValue } = buff;
      places.BuffValue = amount(BuffUtils.BuffPerValueConvertToDescValue(BuffEffectType, Number(BuffValue), attack));
    }
  }
  const text = `<color=#727272>${config.GetConfigNameByType(ConfigType.Skill, skillID, 'Describle') ?? ''}</c>`;
  // A percent sign never leaves its number, neither by its colour nor at the end of a line.
  return t(text, places).replaceAll('</c>%', '%</c>');
}

/** What a skill does for a hero, in words without colours. */
export function describePlainly(skillID: number, heroID: string | number): string {
  return describe(skillID, { attack: attackOf(heroID), place: placeOf(heroID) }).replaceAll(/<[^>]*>/g, '');
}

/** The buildings that a hero's skills serve: all of a school, or a certain one. */
export function placeOf(heroID: string | number): string {
  const config = ConfigManager.Instance;
  const hero = config.GetConfigByType(ConfigType.Hero, heroID);
  if (hero?.BuildingTargetType) {
    return HeroUtils.GetJobStringByType(Number(hero.BuildingTargetType)) ?? t('common.unknown');
  }
  if (!hero?.BuildingTargetID) return '';
  return red(config.GetConfigNameByType(ConfigType.Building, hero.BuildingTargetID, 'Name') ?? '');
}
