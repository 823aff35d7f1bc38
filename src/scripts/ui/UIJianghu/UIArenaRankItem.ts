/*
 * Draws one arena rank with its prize and lets the player claim it. Init ties the item to a rank,
 * and both the state of the button and the claim work from that stored number, so Init has to come
 * before any click. The state is read from the save data each time, also straight after a claim,
 * and never kept here.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { Component, type Label, type Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { claimRank, rankPrize } from '@game/deeds/arena';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { BigNumber } from 'bignumber.js';
import { showGoods } from '../common/goodsLooks';

/** A rank and the prize that waits there for the first visit. */
export class UIArenaRankItem extends Component {
  m_rankNameLabel!: Label;
  m_prize!: GoodsTile;
  m_receiveBtn!: ActionButton;
  m_gotSprite!: Node;

  private m_arenaRank = 0;

  override onLoad(): void {
    this.m_receiveBtn.onClick(this.OnClickReceive, this);
  }

  Init(arenaRank: number): void {
    this.m_arenaRank = arenaRank;
    this.m_rankNameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.PVPRank, arenaRank, 'Name');
    const prize = rankPrize(arenaRank);
    if (prize) showGoods(this.m_prize, prize.id, `x${prize.amount}`);
    this.InitReceiveState();
  }

  private InitReceiveState(): void {
    const arena = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    const isTaken = arena.GetRankReceiveStatus(this.m_arenaRank);
    // Ranks below the player's own count as reached too, so a prize passed on the way up can still
    // be claimed. With the player at 5, rank 3 is reached and rank 6 isn't.
    const isReached = arena.ArenaRank >= this.m_arenaRank;
    this.m_gotSprite.active = isTaken;
    // An unreached rank keeps its button, but disabled and without the red point; only a taken
    // prize removes it.
    this.m_receiveBtn.node.active = !isTaken;
    this.m_receiveBtn.interactable = isReached;
    this.m_receiveBtn.redPoint.active = isReached;
  }

  OnClickReceive(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const prize = claimRank(this.m_arenaRank);
    // Without a prize from claimRank nothing was handed out, so no effect, event or statistic may
    // follow.
    if (!prize) return;
    const amount = new BigNumber(prize.amount);
    // Comes before the state is refreshed, because that hides the button from which the goods fly.
    EffectManager.Instance.ShowFlyEffectByItemId(String(prize.id), amount, this.m_receiveBtn.node);
    this.InitReceiveState();
    EventDispacher.Instance.Dispach(GEvent.ReceiveRankReward, { arenaRank: this.m_arenaRank });
    const rank = ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, this.m_arenaRank)?.Rank;
    DataStatisticsManager.Instance.AfEvent('段位相关', `act_wulinrank_${rank}`, undefined, true);
  }
}
