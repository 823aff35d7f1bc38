import { ConfigType } from '@content/ConfigType';
import { Component, type Label } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { BuildSkillUtils } from '@game/GameData/BuildSkillUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { HeroItemData, UIHeroFace } from '../UIHero/UIHeroFace';
import type { UIHeroInfo_Skill } from '../UIHero/UIHeroInfo_Skill';
import type { AutoSign } from './AutoSign';

/** What a hero is worth in a building: how much more it earns, how much faster, and whether it needs no help. */
export class Worker extends Component {
  m_face!: UIHeroFace;
  m_nameLabel!: Label;
  m_incomeLabel!: Label;
  m_speedLabel!: Label;
  m_skills!: UIHeroInfo_Skill;
  m_auto!: AutoSign;

  /** The hero's level lets the building begin its next load by itself. */
  isAble = false;

  Show(heroID: string, levelBuildingID: string, face: Partial<HeroItemData>): void {
    const { HeroData } = GameDataManager.Instance;
    const config = ConfigManager.Instance;
    this.m_face.Init({ ...face, ItemID: heroID });
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.Hero, heroID, 'Name') ?? '';
    const level = HeroData.GetHeroLevelByID(heroID);
    const income = ActorUtils.CalculateIncomeAddValue(heroID, level, HeroData.GetHeroStarByID(heroID), levelBuildingID);
    this.m_incomeLabel.text = `${t('Extra.incomeAdd')} x${StringUtils.NumberFormatter(income)}`;
    const speed = BuildSkillUtils.GetHeroSkillProduceSpeedUp(levelBuildingID, heroID);
    this.m_speedLabel.node.active = speed !== 1;
    this.m_speedLabel.text = `${t('Extra.worktime')} -${timeSaved(speed)}%`;
    this.m_skills.Init({ ItemID: heroID, LvBuildID: levelBuildingID });
    const place = config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID);
    this.isAble = place !== null && level >= place.AutoLevel;
    this.m_auto.isAuto = this.isAble;
    this.showSkills(true);
  }

  /** Tells in the place of the skills what the building asks for, or shows them again. */
  explainAuto(levelBuildingID: string, isAuto: boolean): void {
    this.m_auto.explain(levelBuildingID, isAuto);
    this.showSkills(this.m_auto.Tips.active);
  }

  private showSkills(isShown: boolean): void {
    this.m_skills.node.active = isShown;
    this.m_auto.Tips.active = !isShown;
  }
}

/** By how many percent a load takes less time when the work goes so many times faster. */
export const timeSaved = (speed: number): number => Math.floor(100 * (1 - 1 / speed) + 1e-9);
