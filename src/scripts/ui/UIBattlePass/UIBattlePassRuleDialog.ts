import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Layout, Prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { passReward } from '@game/deeds/pass';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import { buyWithMoney, priceTag } from '../UIShop/buyWithMoney';
import { summed } from './passGoods';
import type { UIBattlePassRuleItem } from './UIBattlePassRuleItem';

/** How the pass works, and all that its better half gives. */
export class UIBattlePassRuleDialog extends PopDialog {
  m_buyBtn!: ActionButton;
  m_layout!: Layout;
  m_itemPrefab!: Prefab<UIBattlePassRuleItem>;

  override onLoad(): void {
    super.onLoad();
    this.m_buyBtn.onClick(this.OnClickBuyBtn, this);
    this.node.addComponent(BannerBelow);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    const price = ConfigManager.Instance.GetSettingConfigValueByID('BattlePassPrice');
    const isBought = GameDataManager.Instance.BattlePassData.IsBuyKingReceive();
    this.m_buyBtn.text = isBought ? t('battlePass.unLock') : priceTag(price);
    this.m_buyBtn.poor = isBought;
    const rows = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {});
    const great = (['King1', 'King2'] as const).flatMap((column) =>
      rows.flatMap((row) => passReward(row, column) ?? []),
    );
    this.m_layout.node.destroyAllChildren();
    for (const reward of summed(great).reverse()) {
      const cell = this.m_itemPrefab.make();
      this.m_layout.node.addChild(cell.node);
      cell.Init(reward);
    }
    this.m_layout.layoutNow();
  }

  OnClickBuyBtn(): void {
    if (GameDataManager.Instance.BattlePassData.IsBuyKingReceive()) {
      this.PlayClickAudio();
      UIManager.Instance.ShowTips(t('battlePass.unLockHighReward'));
      return;
    }
    const config = ConfigManager.Instance;
    const product = config.GetSettingConfigValueByID('BattlePassCommodity');
    const price = config.GetSettingConfigValueByID('BattlePassPrice');
    const sale = { product, price, report: ['江湖令', 'iap_battlepass_succeed'] as const };
    buyWithMoney(this.m_buyBtn.node, sale, () => this.RemoveSelf());
  }
}
