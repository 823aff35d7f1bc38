/*
 * Switches the app's shop between its two tabs and keeps their red points up to date. Each Show
 * picks the tab afresh from the running lesson and the waiting news, then refreshes the points.
 * SelectTab is the one place that changes the visible half, and it fills that half each time.
 */
import type { TabBar } from '@assets/basic/Prefabs/kit';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType } from '@game/Common/UIEnums';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { UIBase } from '../common/UIBase';
import { openTab } from './openTab';
import { hasCardNews, hasFundNews, hasMarketNews } from './shopNews';
import type { UIShopMarket } from './UIShopMarket';
import { PavilionPage, type UIShopZhenBao } from './UIShopZhenBao';

/**
 * The values are positions in the tab bar and in its list of red points, so their order must match
 * the tabs.
 */
enum ShopTab {
  Pavilion,
  Market,
}

/** The events after which the shop's red points may have changed. */
const NEWS = [
  GEvent.UpdateShopRedPoints,
  GEvent.PassLevel,
  GEvent.GetShopTreasure1,
  GEvent.GetDailyRewardCoin,
] as const;

/** The shop of the app: a pavilion where everything costs money, and the market. */
export class UIShopNewPanel extends UIBase {
  override UIType = UIType.Normal;

  m_tabs!: TabBar;
  Zhenbaoge!: UIShopZhenBao;
  Market!: UIShopMarket;

  /**
   * No tab has the number -1, so the first choice is never taken for a repeated one.
   */
  private tab = -1;

  override onLoad(): void {
    this.m_tabs.onChoose = openTab((tab) => this.SelectTab(tab));
    for (const event of NEWS) EventDispacher.Instance.Register(event, () => this.UpdateRedPoint(), this);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.openWhereNewsAre();
    this.UpdateRedPoint();
  }

  /** The red point that has called the player leads him to what it means; without one the shop begins at its front. */
  private openWhereNewsAre(): void {
    // Cards go before the fund, and both go before the market. The recruiting lesson overrides
    // them all, because its chests are in the market.
    const page = hasCardNews() ? PavilionPage.MonthCards : hasFundNews() ? PavilionPage.GrowthFund : null;
    const isRecruiting = NewGuideManager.Instance.IsPlayingByType(NewGuideType.Recruit);
    const isMarket = isRecruiting || (page === null && hasMarketNews());
    // Forced, because a shop that opens again on the same tab must still be filled anew.
    this.SelectTab(isMarket ? ShopTab.Market : ShopTab.Pavilion, true);
    // Has to follow SelectTab, which shows the pavilion at its yuanbao page and would undo an
    // earlier choice of page.
    if (!isMarket && page !== null) this.Zhenbaoge.GotoVIP(page);
  }

  SelectTab(tab: number, isForced = false): void {
    if (tab === this.tab && !isForced) return;
    this.tab = tab;
    this.m_tabs.index = tab;
    const isMarket = tab === ShopTab.Market;
    this.Market.node.active = isMarket;
    this.Zhenbaoge.node.active = !isMarket;
    if (isMarket) this.Market.Init();
    else this.Zhenbaoge.Show();
    DataStatisticsManager.Instance.AfEvent('界面相关打点', isMarket ? 'act_shop_open' : 'act_pack_open');
  }

  UpdateRedPoint(): void {
    const { redPoints } = this.Zhenbaoge.m_tabs;
    redPoints[PavilionPage.MonthCards].active = hasCardNews();
    redPoints[PavilionPage.GrowthFund].active = hasFundNews();
    this.m_tabs.redPoints[ShopTab.Pavilion].active = hasCardNews() || hasFundNews();
    this.m_tabs.redPoints[ShopTab.Market].active = hasMarketNews();
  }

  /** Leads to a page of the pavilion. */
  GotoZhenbaoGeSystem(page: PavilionPage): void {
    // Not forced: if the pavilion is already open it does not jump to its yuanbao page first.
    this.SelectTab(ShopTab.Pavilion);
    this.Zhenbaoge.GotoVIP(page);
  }
}
