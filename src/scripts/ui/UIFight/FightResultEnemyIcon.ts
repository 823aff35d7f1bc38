import { Component, type Label, type Node, type ProgressBar, type Sprite } from '@engine';
import { StringUtils } from '@game/Common/StringUtils';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { FightConfigUtils } from '@game/rules/FightConfigUtils';
import type { FightResultActorData } from '@game/rules/FightUtils';
import { UIUtils } from '../common/UIUtils';

/** An enemy after a fight: in colours with what is left of his health, or grey and crossed out. */
export class FightResultEnemyIcon extends Component {
  m_icon!: Sprite;
  m_powerLabel!: Label;
  m_hpBar!: ProgressBar;
  m_cross!: Node;

  Init({ joinActorData: { ItemID, ItemLevel, ItemStar }, Hp, MaxHp }: FightResultActorData): void {
    const row = FightConfigUtils.GetEnemyConfig(ItemID);
    this.m_icon.picture = row ? `heroIcon:${row.mapIcon}` : '';
    const power = ActorUtils.CalculateEnemyFightPower(ItemLevel, ItemStar);
    this.m_powerLabel.text = StringUtils.NumberFormatter(Math.ceil(power), 1);
    const isBeaten = Hp <= 0;
    this.m_hpBar.node.active = !isBeaten && MaxHp > 0;
    this.m_hpBar.progress = MaxHp > 0 ? Hp / MaxHp : 0;
    UIUtils.SetSpriteStates(this.node, isBeaten, true);
    UIUtils.SetSpriteStates(this.m_cross, false, true);
    this.m_cross.active = isBeaten;
  }
}
