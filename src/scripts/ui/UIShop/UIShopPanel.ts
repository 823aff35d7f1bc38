import type { ScrollView } from '@engine';
import { UIType } from '@game/Common/UIEnums';
import { UIBase } from '../common/UIBase';
import type { UIShopItem_TreasureContainer } from './UIShopItem_TreasureContainer';
import type { UIShopMarket } from './UIShopMarket';

/** The shop of mini-game hosts, where nothing costs money. */
export class UIShopPanel extends UIBase {
  override UIType = UIType.Normal;

  Market!: UIShopMarket;

  // Lessons and tasks lead the player to a row.
  get ScrollView(): ScrollView {
    return this.Market.ScrollView;
  }
  get TreasureContainer(): UIShopItem_TreasureContainer {
    return this.Market.TreasureContainer;
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.Market.Init();
  }
}
