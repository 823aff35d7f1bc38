/*
 * Shows the arena's tiers in a scrolling list and moves to the one that matters to the player now.
 * The list is tied to its scroll view and row prefab once, at load; each showing gives it the tier
 * numbers anew and scrolls a little later.
 */
import { ConfigType } from '@content/ConfigType';
import type { Prefab, ScrollView } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ArenaRankLevel, ArenaUtils } from '@game/rules/ArenaUtils';
import { ListView } from '../common/ListView';
import { PopDialog } from '../common/PopDialog';
import type { UIArenaRankSumItem } from './UIArenaRankSumItem';

/** All ranks of the arena with their rewards. */
export class UIArenaRankDialog extends PopDialog {
  m_rankSumScroll!: ScrollView;
  m_rankSumItemPrefab!: Prefab<UIArenaRankSumItem>;

  private readonly tiers = new ListView<ArenaRankLevel, UIArenaRankSumItem>();

  override onLoad(): void {
    super.onLoad();
    this.tiers.InitData({ scrollview: this.m_rankSumScroll, item_tpl: this.m_rankSumItemPrefab, gap_y: 14 });
  }

  override Show(): void {
    super.Show();
    // Tiers count from 1 and Max itself is left out: if Max were 5, this would give 1, 2, 3, 4.
    const tiers = Array.from({ length: ArenaRankLevel.Max - 1 }, (_, index): ArenaRankLevel => index + 1);
    this.tiers.set_data(tiers);
    this.scheduleOnce(() => this.tiers.scroll_to(tiers.indexOf(this.tierToLookAt), 0.2), 0.2);
  }

  /** Where a prize waits, or else where the player stands. */
  private get tierToLookAt(): ArenaRankLevel {
    const arena = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    let rank = ArenaUtils.ArenaRankStart;
    // Passes ranks whose prize is taken and stops at the first unclaimed one, at the latest at the
    // player's own. Starting from 1, with the player at 5 and prizes 1 and 2 taken, it stops at 3.
    while (rank < arena.ArenaRank && arena.GetRankReceiveStatus(rank)) rank++;
    return ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, rank)?.RankLevel ?? ArenaRankLevel.Bronze;
  }
}
