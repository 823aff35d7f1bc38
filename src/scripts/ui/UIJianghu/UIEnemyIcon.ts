/*
 * Fills an enemy's tile with his power as ready text and his picture from the fight config; an
 * unknown ItemID leaves the picture unchanged.
 */
import { Component, type Label, type Sprite } from '@engine';
import { FightConfigUtils } from '@game/rules/FightConfigUtils';

/** An enemy of a stage, with his power. */
export class UIEnemyIcon extends Component {
  m_icon!: Sprite;
  m_powerLabel!: Label;

  Init({ ItemID, Power }: { ItemID: string; Power: string }): void {
    this.m_powerLabel.text = Power;
    const enemy = FightConfigUtils.GetEnemyConfig(ItemID);
    if (enemy) this.m_icon.picture = `heroIcon:${enemy.mapIcon}`;
  }
}
