/*
 * Fills one row of the list with a tier: its name, its icon and its ranks. The row keeps a fixed
 * set of rank items and ties them to new ranks whenever it gets another tier.
 */
import { ConfigType } from '@content/ConfigType';
import type { Label, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { ArenaRankLevel, ArenaUtils } from '@game/rules/ArenaUtils';
import { ListViewItem } from '../common/ListViewItem';
import type { UIArenaRankItem } from './UIArenaRankItem';

/** A tier of the arena with its ranks. */
export class UIArenaRankSumItem extends ListViewItem<ArenaRankLevel> {
  m_rankIcon!: Sprite;
  m_rankLabel!: Label;
  readonly m_arenaRankItems: UIArenaRankItem[] = [];

  override onSetData(tier: ArenaRankLevel, index: number): void {
    super.onSetData(tier, index);
    this.m_rankLabel.text = t(`ArenaRankLevel.${ArenaRankLevel[tier]}`);
    const ranks = ArenaUtils.GetSubRankIds(tier);
    // The first rank of the tier lends its icon to the whole tier.
    const icon = ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, ranks[0])?.Icon;
    if (icon) this.m_rankIcon.picture = `arena:${icon}`;
    this.m_arenaRankItems.forEach((item, step) => {
      // Spare items are hidden, not removed, since the next tier may need them: with 5 items and 3
      // ranks, steps 3 and 4 disappear.
      item.node.active = step < ranks.length;
      if (step < ranks.length) item.Init(Number(ranks[step]));
    });
  }
}
