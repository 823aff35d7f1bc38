import { ConfigType } from '@content/ConfigType';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { BuildSkillUtils } from '@game/GameData/BuildSkillUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { HeroSkill } from '@game/GameData/Items/SaveData_Hero';
import { UIManager } from '@game/Managers/UIManager';
import { UIUtils } from '../common/UIUtils';
import { type SkillTips, skillTipsOf } from './skillTips';
import { TooltipIcon } from './TooltipIcon';

export interface SkillIconData {
  HeroID: string | number;
  /** Which of the hero's skills. */
  Index: 1 | 2 | 3;
  /** Greys skills that do nothing for the building. */
  LvBuildID?: string;
  /** The icon showed another hero before. */
  isSwitch?: boolean;
  /** The hero has just learned a level. */
  levelup?: boolean;
}

/** One of a hero's skills. */
export class UISkillIcon extends TooltipIcon {
  m_icon!: Sprite;
  m_levelLabel!: Label;
  m_lockNode!: Node;
  m_nameLabel: Label | null = null;

  private data: SkillIconData | undefined;
  /** What the icon showed last. */
  private shown: { SkillID: string | number; SkillLevel: number } | undefined;

  /** The hero's level has not come to this skill yet. */
  get IsLock(): boolean {
    return this.data !== undefined && !BuildSkillUtils.CheckHeroBuildSkillUnlock(this.data.HeroID, this.data.Index);
  }

  Init(data: SkillIconData): void {
    this.data = data;
    const { HeroID, Index, LvBuildID } = data;
    const skill = GameDataManager.Instance.HeroData.GetHeroSkillData(HeroID, Index);
    const row = skill && ConfigManager.Instance.GetConfigByType(ConfigType.Skill, skill.SkillID);
    this.node.active = Boolean(row);
    if (!skill || !row) return;
    if (this.shown && !data.isSwitch && skill.SkillLevel > this.shown.SkillLevel) this.tellOfRise(skill);
    this.shown = { SkillID: skill.SkillID, SkillLevel: skill.SkillLevel };

    this.m_icon.picture = `skill:${row.Icon}`;
    this.m_levelLabel.text = `Lv.${StringUtils.NumberFormatter(skill.SkillLevel)}`;
    if (this.m_nameLabel) {
      this.m_nameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Skill, skill.SkillID, 'Name');
    }
    const isIdle = LvBuildID !== undefined && !BuildSkillUtils.IsBuildSkillWorks(LvBuildID, skill.SkillID, HeroID);
    UIUtils.SetSpriteStates(this.node, this.IsLock || isIdle, true);
    this.m_lockNode.active = this.IsLock;
    if (data.levelup && this.hasJustOpened) this.tellOfUnlock(skill);
  }

  /** The hero's level is the very one that opens the skill. Skills of the first level were never closed. */
  private get hasJustOpened(): boolean {
    const { HeroID, Index } = this.data!;
    const thresholds = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, HeroID)?.[`SkillID${Index}Upgrade`];
    const opensAt = Number(StringUtils.GetStringArrayByIndex(thresholds, 0) ?? 1);
    return opensAt > 1 && GameDataManager.Instance.HeroData.GetHeroLevelByID(HeroID) === opensAt;
  }

  private tellOfUnlock({ SkillID, SkillLevel }: HeroSkill): void {
    UIManager.Instance.ShowWindow(WindowID.UISkillUnlock, { SkillID, SkillLevel, HeroID: this.data!.HeroID });
  }

  /** Each level that the skill has taken since waits to be told; another icon may have told of it already. */
  private tellOfRise(skill: HeroSkill): void {
    const { SkillUpList } = GameDataManager.Instance.HeroData;
    const { SkillID, SkillLevel } = this.shown!;
    for (let step = 0; SkillLevel + step < skill.SkillLevel; step++) {
      const before = Number(SkillID) + step;
      if (SkillUpList.some((rise) => Number(rise.SkillID) === before)) continue;
      SkillUpList.push({ SkillID: before, SkillLevel: SkillLevel + step, HeroID: this.data!.HeroID });
    }
    EventDispacher.Instance.Dispach(GEvent.SkillUp);
  }

  protected override tips(): SkillTips | null | undefined {
    return this.data && skillTipsOf(this.data.HeroID, this.data.Index);
  }
}
