import { ConfigType } from '@content/ConfigType';
import { SkillScope } from '@content/kinds/fights';
import { Component } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { FightConfigUtils } from '@game/rules/FightConfigUtils';
import { Camp, type JoinActorData } from '@game/rules/FightUtils';
import type { SkillSlot } from '@game/rules/SkillUtils';
import type { UIFightInfo_SkillIcon } from './UIFightInfo_SkillIcon';

const SLOTS: readonly SkillSlot[] = [1, 2, 3];

/** A fighter's skills for fights, side by side; those for work are left out. */
export class UIFightInfo_Skill extends Component {
  readonly m_icons: UIFightInfo_SkillIcon[] = [];

  Init(fighter: JoinActorData, camp = Camp.Hero): void {
    const config = ConfigManager.Instance;
    const row =
      camp === Camp.Hero
        ? config.GetConfigByType(ConfigType.Hero, fighter.ItemID)
        : FightConfigUtils.GetEnemyConfig(fighter.ItemID);
    const arts = SLOTS.filter((slot) => {
      const first = row?.[`SkillID${slot}`];
      return first && config.GetConfigByType(ConfigType.Skill, first)?.Type === SkillScope.Fight;
    });
    this.m_icons.forEach((icon, index) => {
      icon.node.active = index < arts.length;
      if (row && arts[index]) icon.Init({ fighter, camp, row, slot: arts[index] });
    });
  }
}
