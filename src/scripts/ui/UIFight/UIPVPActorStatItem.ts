import { ConfigType } from '@content/ConfigType';
import { type Button, Component, type Label, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { FightConfigUtils } from '@game/rules/FightConfigUtils';
import { Camp, type JoinActorData } from '@game/rules/FightUtils';
import type { UIFightInfo_Skill } from './UIFightInfo_Skill';

/** A fighter's face and his power. */
export class FightActorStatIcon extends Component {
  m_icon!: Sprite;
  m_powerLabel!: Label;
  power = 0;

  Init({ ItemID, ItemLevel, ItemStar }: JoinActorData, camp = Camp.Hero): void {
    const isHero = camp === Camp.Hero;
    const row = isHero
      ? ConfigManager.Instance.GetConfigByType(ConfigType.Hero, ItemID)
      : FightConfigUtils.GetEnemyConfig(ItemID);
    const powerOf = isHero ? ActorUtils.CalculateHeroFightPower : ActorUtils.CalculateEnemyFightPower;
    this.power = Math.ceil(powerOf(ItemLevel, ItemStar));
    this.m_powerLabel.text = StringUtils.NumberFormatter(this.power);
    this.m_icon.picture = row ? `heroIcon:${row.mapIcon}` : '';
  }
}

/** A place in the line-up of one side, and what its fighter can do. */
export class UIPVPActorStatItem extends Component {
  m_button!: Button;
  m_taken!: Node;
  m_statIcon!: FightActorStatIcon;
  m_actorSkillInfo!: UIFightInfo_Skill;
  m_addBtn!: Node;
  /** Drops of sweat: the fighter opposite is much stronger. */
  m_sweat!: Node;

  constructor(
    readonly m_camp: Camp,
    readonly m_pid: number,
  ) {
    super();
  }

  override onLoad(): void {
    if (this.m_camp === Camp.Hero) this.m_button.onClick(this.OnClick, this);
  }

  get power(): number {
    return this.m_taken.active ? this.m_statIcon.power : 0;
  }

  Init(fighter?: JoinActorData): void {
    this.m_taken.active = fighter !== undefined;
    this.m_addBtn.active = !fighter && this.m_camp === Camp.Hero;
    if (!fighter) return;
    this.m_statIcon.Init(fighter, this.m_camp);
    this.m_actorSkillInfo.Init(fighter, this.m_camp);
  }

  private OnClick(): void {
    if (this.m_taken.active) EmbattleManager.Instance.SetHeroExitFightByPID(this.m_pid);
  }
}
