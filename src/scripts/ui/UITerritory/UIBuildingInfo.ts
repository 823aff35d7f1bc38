/*
 * Breaks a building's output down into the factors that multiply to it, and shows its work time,
 * upgrade cost and automatic state beside them. Everything is computed once when the window is
 * shown; no event refreshes it afterwards. The total comes from the building itself, and the base
 * is worked back from it by division.
 */
import { ConfigType } from '@content/ConfigType';
import type { Button, Label, Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { BuildSkillUtils } from '@game/GameData/BuildSkillUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { houseText } from '@game/rules/houses';
import { TerritoryUtils } from '@game/rules/TerritoryUtils';
import { UIBase } from '../common/UIBase';
import type { AutoSign } from './AutoSign';
import type { BuildingData } from './UIBuildingLevelUp';

const times = (factor: number) => `x${StringUtils.NumberFormatter(factor)}`;

/** Where a building's coins come from: each factor by itself, as things stood when the window was opened. */
export class UIBuildingInfo extends UIBase<BuildingData> {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_buildingName!: Label;

  m_baseOutput!: Label;
  m_heroMulti!: Label;
  m_levelMulti!: Label;
  /** The row of the hero's skills; they don't always help. */
  m_outputSkill!: Node;
  m_skillMulti!: Label;
  m_output!: Label;
  m_outputSkillBtn!: Button;
  m_outputSkillGroup!: Node;
  m_outputSkillMulti!: Label;

  m_baseTimer!: Label;
  m_timer!: Label;
  m_baseCost!: Label;
  m_cost!: Label;

  /** The hero's level over the one that the building asks for. */
  m_herolevel!: Label;
  m_auto!: AutoSign;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.onClickCloseBtn, this);
    // A tap would tell what the sign asks for, but here that stands beside it.
    this.m_auto.m_button.interactable = false;
    this.m_outputSkillBtn.onClick(this.onClickOutputSkillBtn, this);
    this.OnClickMask(() => this.onClickCloseBtn());
  }

  override Show(data?: BuildingData): void {
    super.Show(data);
    if (data) this.fill(String(data.ItemID), data.ChapterID);
  }

  /**
   * Stops before writing any label when the building or its config row is missing, so the labels
   * then keep their former content.
   */
  private fill(levelBuildingID: string, chapterID: string): void {
    const building = GameDataManager.Instance.ChapterData.GetBuildingData(chapterID, levelBuildingID);
    const config = ConfigManager.Instance;
    const place = config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID);
    if (!building || !place) return;
    this.m_buildingName.text = houseText(levelBuildingID, 'Name');

    const { HeroData } = GameDataManager.Instance;
    const hero = building.IsAssignedHero() ? HeroData.GetHeroDataByID(building.AssignHero) : null;
    // Level and star each bring a multiple, and a missing row counts as 1. A level multiple of 2
    // and a star multiple of 1.5 give x3; without a hero it is x1.
    const heroFactor = hero
      ? (config.GetConfigByType(ConfigType.HeroLevelUp, hero.HeroLevel)?.IncomeMultiple ?? 1) *
        (config.GetConfigByType(ConfigType.HeroStar, hero.HeroStarID)?.IncomeMultiple ?? 1)
      : 1;
    // A missing or zero value becomes 1, because this factor is part of the divisor for the base
    // output below.
    const townFactor = LevelManager.Instance.GetLevelConfig()?.Coinproduce || 1;
    const skillFactor = BuildSkillUtils.GetHeroSkillCoinProduce(levelBuildingID, hero?.HeroID ?? null);
    this.m_heroMulti.text = times(heroFactor);
    this.m_levelMulti.text = times(townFactor);
    // A factor of exactly 1 would change nothing, so its row stays hidden.
    this.m_outputSkill.active = skillFactor > 1;
    this.m_skillMulti.text = this.m_outputSkillMulti.text = times(skillFactor);
    // With an output of 1200 and factors of 3 for the hero, 2 for the skills and 4 for the town,
    // the base shown is 1200 / 24 = 50.
    const output = building.GetBuildingOutput();
    // What the house earns by itself, with its trade and the player's privileges, so that the factors make the sum.
    this.m_baseOutput.text = StringUtils.NumberFormatter(output.div(heroFactor * skillFactor * townFactor));
    this.m_output.text = StringUtils.NumberFormatter(output);

    // The work time is in milliseconds: 2500 becomes "2.5".
    const second = (building.GetBuildingWorkTime() / 1000).toFixed(1);
    this.m_baseTimer.text = t('building.seconds', { second });
    this.m_timer.text = second;

    const isTop = building.Level >= TerritoryUtils.MaxBuildingLevel;
    // At the highest level there is no next step to price, so a text stands in place of the cost.
    const cost = isTop
      ? t('Extra.fulllevel')
      : StringUtils.NumberFormatter(building.GetBuildingUpgradeCost(building.Level));
    this.m_baseCost.text = this.m_cost.text = cost;

    // Without a hero the left side is 0, so an AutoLevel of 20 reads "0/20".
    this.m_herolevel.text = `${hero?.HeroLevel ?? 0}/${place.AutoLevel}`;
    this.m_auto.isAuto = building.IsAutoProduceCoins();
  }

  onClickOutputSkillBtn(): void {
    // The same button opens and closes the group.
    this.m_outputSkillGroup.active = !this.m_outputSkillGroup.active;
  }

  onClickCloseBtn(): void {
    this.PlayClickAudio();
    this.RemoveSelf();
  }
}
