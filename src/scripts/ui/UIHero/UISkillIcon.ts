import { ConfigType } from '@content/ConfigType';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { BuildSkillUtils } from '@game/GameData/BuildSkillUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { HeroSkill } from '@game/GameData/Items/SaveData_Hero';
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

  /** The levels that the hero has just learned have opened the skill. */
  hasJustOpened = false;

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
    const wasLocked = this.m_lockNode.active;
    this.m_lockNode.active = this.IsLock;
    this.hasJustOpened = data.levelup === true && wasLocked && !this.IsLock;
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
