import { ConfigType } from '@content/ConfigType';
import type { SkillRow } from '@content/rows';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { ActorUtils } from '@game/Fight/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import type { SkillTipsData } from '../common/UIOverlays';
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

/** Buffs that add a share of the hero's attack, by their `BuffEffectType`. */
const SHARES_OF_ATTACK = [4, 6, 8];

const red = (text: string) => `<color=#ff3c3c>${text}</c>`;

/** What a skill does now and, if the hero's stars allow it, at its next level. */
export function skillTipsOf(heroID: string | number, slot: 1 | 2 | 3): SkillTips | null {
  const config = ConfigManager.Instance;
  const { HeroData } = GameDataManager.Instance;
  const skill = HeroData.GetHeroSkillData(heroID, slot);
  const row = skill && config.GetConfigByType(ConfigType.Skill, skill.SkillID);
  if (!skill || !row) return null;
  const thresholds =
    StringUtils.StringToStringArray(config.GetConfigByType(ConfigType.Hero, heroID)?.[`SkillID${slot}Upgrade`]) ?? [];
  const inWords = (id: number, { Level }: SkillRow): SkillLevelTips => ({
    SkillLevel: Level,
    UnlockLevel: thresholds[Math.min(Math.max(Level - 1, 0), thresholds.length - 1)] ?? '1',
    Describle: describe(id, heroID),
  });
  const levels = [inWords(Number(skill.SkillID), row)];
  if (skill.SkillLevel < thresholds.length) {
    const id = Number(skill.SkillID) + 1;
    const next = config.GetConfigByType(ConfigType.Skill, id);
    const highest = config.GetConfigByType(ConfigType.HeroStar, HeroData.GetHeroStarByID(heroID))?.MaxLevel ?? 0;
    if (next && Number(thresholds[next.Level - 1]) <= highest) levels.push(inWords(id, next));
  }
  return { Name: config.GetConfigNameByType(ConfigType.Skill, skill.SkillID, 'Name') ?? '', skillDataList: levels };
}

/** A skill's description with the numbers that it has for this hero. */
function describe(skillID: number, heroID: string | number): string {
  const config = ConfigManager.Instance;
  const row = config.GetConfigByType(ConfigType.Skill, skillID)!;
  const places = {
    BuildName: placeOf(heroID),
    TriggerValue: red(String(row.TriggerValue)),
    SkillDamage: '',
    BuffValue: '',
  };
  const strike = row.AttackID ? config.GetConfigByType(ConfigType.SkillAttack, row.AttackID) : null;
  if (strike) {
    const { HeroData } = GameDataManager.Instance;
    const isShort = config.GetConfigByType(ConfigType.SkillDescrib, row.BaseID)?.NeedProcess === 1;
    const amount = (value: number) => red(isShort ? StringUtils.NumberFormatter(value) : String(value));
    const attack = ActorUtils.CalculateHeroAttack(HeroData.GetHeroLevelByID(heroID), HeroData.GetHeroStarByID(heroID));
    places.SkillDamage = amount(Math.ceil((attack * Number(strike.SkillDamage)) / 100));
    const buff = strike.BuffID ? config.GetConfigByType(ConfigType.Buff, strike.BuffID) : null;
    if (buff) {
      const value = Number(buff.BuffValue);
      places.BuffValue = amount(
        SHARES_OF_ATTACK.includes(buff.BuffEffectType) ? Math.ceil((value / 100) * attack) : value,
      );
    }
  }
  const text = config.GetConfigNameByType(ConfigType.Skill, skillID, 'Describle') ?? '';
  return t(`<color=#727272>${text}</c>`, places);
}

/** The buildings that a hero's skills serve: all of a school, or a certain one. */
function placeOf(heroID: string | number): string {
  const config = ConfigManager.Instance;
  const hero = config.GetConfigByType(ConfigType.Hero, heroID);
  if (hero?.BuildingTargetType) {
    return HeroUtils.GetJobStringByType(Number(hero.BuildingTargetType)) ?? t('common.unknown');
  }
  if (!hero?.BuildingTargetID) return '';
  return red(config.GetConfigNameByType(ConfigType.Building, hero.BuildingTargetID, 'Name') ?? '');
}
