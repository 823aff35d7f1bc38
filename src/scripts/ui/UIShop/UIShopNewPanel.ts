import { UIBase } from '../common/UIBase';
import { UIType } from '../common/UIEnums';
import type { UIShopMarket } from './UIShopMarket';

/** The shop of the app. */
export class UIShopNewPanel extends UIBase {
  override UIType = UIType.Normal;

  Market!: UIShopMarket;

  override Show(data?: unknown): void {
    super.Show(data);
    this.SelectTab();
  }

  SelectTab(): void {
    this.Market.Init();
  }
}
