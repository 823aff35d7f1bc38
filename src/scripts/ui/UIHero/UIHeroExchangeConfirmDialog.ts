/*
 * Lists the copies offered beside the wished hero and, on a tap, carries out the exchange. Show
 * keeps the request in m_data and draws it. OnClickExchange takes the request out again, so one
 * opening leads to at most one exchange, and then closes the window whether or not a hero came of
 * it.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Layout, Prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { spareCopies } from '@game/deeds/heroes';
import { type Copies, exchange } from '@game/deeds/recruits';
import { UIManager } from '@game/Managers/UIManager';
import { PopDialog } from '../common/PopDialog';
import type { CopyTile } from './CopyTile';
import type { UIExchangeTargetItem } from './ExchangeTarget';

export interface ExchangeConfirmData {
  Heroes: Copies;
  /** The wish. */
  ID: string;
}

/** Says once more which copies leave and what kind of hero comes. */
export class UIHeroExchangeConfirmDialog extends PopDialog<ExchangeConfirmData> {
  m_grid!: Layout;
  m_copyPrefab!: Prefab<CopyTile>;
  m_target!: UIExchangeTargetItem;
  m_exchangeBtn!: ActionButton;

  private m_data: ExchangeConfirmData | undefined;

  override onLoad(): void {
    super.onLoad();
    this.m_exchangeBtn.onClick(this.OnClickExchange, this);
  }

  override Show(data?: ExchangeConfirmData): void {
    // Without data the tiles and the stored request stay as they were.
    if (data) {
      this.m_data = data;
      // A tap turns the button off, so a window shown again has to turn it back on.
      this.m_exchangeBtn.interactable = true;
      this.m_grid.node.destroyAllChildren();
      for (const [heroID, count] of Object.entries(data.Heroes)) {
        const tile = this.m_copyPrefab.make();
        this.m_grid.node.addChild(tile.node);
        tile.showHero(heroID);
        tile.showCount(count, spareCopies(heroID), true);
      }
      this.m_grid.layoutNow();
      this.m_target.init(data);
      this.m_target.wonder(true);
    }
    super.Show(data);
  }

  OnClickExchange(): void {
    const { m_data } = this;
    if (!m_data) return;
    // Emptied before the exchange, so that a second tap returns early and can't spend the same
    // copies twice.
    this.m_data = undefined;
    this.m_exchangeBtn.interactable = false;
    const ItemID = exchange(m_data.ID, m_data.Heroes);
    if (ItemID) UIManager.Instance.ShowWindow(WindowID.UIExchangeSuccessDialog, { ItemID });
    else UIManager.Instance.ShowTips(t('hero.notEnoughFragments'));
    this.RemoveSelf();
  }
}
