import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Node, type Sprite } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';
import { BuildSkillUtils } from '@game/Fight/Skill/BuildSkillUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIUtils } from '../common/UIUtils';
import { skillTipsOf } from './skillTips';

export interface SkillIconData {
  HeroID: string | number;
  /** Which of the hero's skills. */
  Index: 1 | 2 | 3;
  /** Greys skills that do nothing for the building. */
  LvBuildID?: string;
}

/** One of a hero's skills. As long as a finger rests on it, it tells what the skill does. */
export class UISkillIcon extends Component {
  m_icon!: Sprite;
  m_levelLabel!: Label;
  m_lockNode!: Node;

  private data: SkillIconData | undefined;
  private isTelling = false;

  /** The hero's level has not come to this skill yet. */
  get IsLock(): boolean {
    return this.data !== undefined && !BuildSkillUtils.CheckHeroBuildSkillUnlock(this.data.HeroID, this.data.Index);
  }

  override onLoad(): void {
    this.node.on('touchstart', this.showTips, this);
    this.node.on('touchend', this.hideTips, this);
    this.node.on('touchcancel', this.hideTips, this);
  }

  override onDisable(): void {
    this.hideTips();
  }

  Init(data: SkillIconData): void {
    this.data = data;
    const skill = GameDataManager.Instance.HeroData.GetHeroSkillData(data.HeroID, data.Index);
    const row = skill && ConfigManager.Instance.GetConfigByType(ConfigType.Skill, skill.SkillID);
    this.node.active = Boolean(row);
    if (!skill || !row) return;
    this.m_icon.picture = `skill:${row.Icon}`;
    this.m_levelLabel.text = `Lv.${StringUtils.NumberFormatter(skill.SkillLevel)}`;
    const { LvBuildID } = data;
    const isIdle = LvBuildID !== undefined && !BuildSkillUtils.IsBuildSkillWorks(LvBuildID, skill.SkillID, data.HeroID);
    UIUtils.SetSpriteStates(this.node, this.IsLock || isIdle, true);
    this.m_lockNode.active = this.IsLock;
  }

  private showTips(): void {
    const tips = this.data && skillTipsOf(this.data.HeroID, this.data.Index);
    if (!tips) return;
    this.isTelling = true;
    UIManager.Instance.ShowSkillTips(this.node, tips);
  }

  private hideTips(): void {
    if (!this.isTelling) return;
    this.isTelling = false;
    UIManager.Instance.HideUISkillTips();
  }
}
