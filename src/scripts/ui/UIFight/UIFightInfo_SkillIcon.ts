import { ConfigType } from '@content/ConfigType';
import type { FighterLook, SkillSlots } from '@content/rows';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { UIManager } from '@game/Managers/UIManager';
import { Camp, type JoinActorData } from '@game/rules/FightUtils';
import { isSkillOpen, type SkillSlot } from '@game/rules/SkillUtils';
import { UIUtils } from '../common/UIUtils';
import { placeOf, type SkillTips, skillInWords } from '../UIHero/skillTips';
import { TooltipIcon } from '../UIHero/TooltipIcon';

export interface FightSkillData {
  fighter: JoinActorData;
  camp: Camp;
  row: FighterLook & SkillSlots;
  slot: SkillSlot;
}

/** How far from the middle of the screen a tip has to open to the left. */
const NEAR_THE_EDGE = 100;

/** One of a fighter's arts. */
export class UIFightInfo_SkillIcon extends TooltipIcon {
  m_icon!: Sprite;
  m_levelLabel!: Label;
  m_lock!: Node;

  private data: FightSkillData | undefined;

  Init(data: FightSkillData): void {
    this.data = data;
    const { row, slot, fighter } = data;
    const isLocked = !isSkillOpen(row, slot, fighter.ItemLevel);
    const skill = ConfigManager.Instance.GetConfigByType(ConfigType.Skill, this.skillID);
    this.m_icon.picture = skill ? `skill:${skill.Icon}` : '';
    this.m_levelLabel.text = `Lv.${this.level}`;
    this.m_lock.active = isLocked;
    UIUtils.SetSpriteStates(this.node, isLocked, true);
  }

  private get level(): number {
    const { row, slot, fighter } = this.data!;
    return ActorUtils.GetActorSkillLevel(row[`SkillID${slot}Upgrade`], fighter.ItemLevel);
  }

  private get skillID(): number {
    const { row, slot } = this.data!;
    return Number(row[`SkillID${slot}`]) + this.level - 1;
  }

  protected override tips(): SkillTips | null {
    if (!this.data) return null;
    const { camp, fighter, row, slot } = this.data;
    const isHero = camp === Camp.Hero;
    const attackOf = isHero ? ActorUtils.CalculateHeroAttack : ActorUtils.CalculateEnemyAttack;
    const tips = skillInWords({
      skillID: this.skillID,
      level: this.level,
      thresholds: row[`SkillID${slot}Upgrade`],
      attack: attackOf(fighter.ItemLevel, fighter.ItemStar),
      place: isHero ? placeOf(fighter.ItemID) : '',
    });
    if (!tips) return null;
    const { x } = this.node.toWorld();
    const isRight = x > UIManager.Instance.ScreenWidth / 2 + NEAR_THE_EDGE;
    return { ...tips, Flip: isHero && !isRight };
  }
}
