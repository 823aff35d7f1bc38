import type { TabBar } from '@assets/basic/Prefabs/kit';
import { Component } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { openTab } from './openTab';
import type { ShopColumn } from './ShopColumn';

/** The pages of the pavilion, in the order of their tabs. */
export enum PavilionPage {
  Yuanbao,
  MonthCards,
  GrowthFund,
  CheapGifts,
  LimitedGifts,
}

const EVENTS = [
  'act_diamonds_open',
  'act_monthlycard_open',
  'act_growthfunds_open',
  'act_cheappacks_open',
  'act_dwmpacks_open',
];

/** Everything that costs money. */
export class UIShopZhenBao extends Component {
  m_tabs!: TabBar;
  readonly pages: ShopColumn[] = [];

  private page = -1;

  override onLoad(): void {
    this.m_tabs.onChoose = openTab((page) => this.SelectTab(page));
  }

  Show(): void {
    this.SelectTab(PavilionPage.Yuanbao);
  }

  SelectTab(page: PavilionPage): void {
    if (page === this.page) {
      // What was bought while the shop was closed shows as well.
      this.pages[page].UpdateUI();
      return;
    }
    this.page = page;
    this.m_tabs.index = page;
    this.pages.forEach(({ node }, index) => {
      node.active = index === page;
    });
    this.pages[page].Init();
    if (page === PavilionPage.MonthCards) this.lookAtCards();
    DataStatisticsManager.Instance.AfEvent('界面相关打点', EVENTS[page]);
  }

  GotoVIP(page: PavilionPage): void {
    this.SelectTab(page);
  }

  /** From now on nothing calls the player to the cards before tomorrow. */
  private lookAtCards(): void {
    const { ShopData } = GameDataManager.Instance;
    if (!ShopData.IsClickMonthCard) {
      ShopData.IsClickMonthCard = true;
      ShopData.SaveData();
    }
    EventDispacher.Instance.Dispach(GEvent.UpdateShopRedPoints);
    EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
  }
}
