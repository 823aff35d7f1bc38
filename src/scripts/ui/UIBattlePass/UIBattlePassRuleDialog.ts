/*
 * Shows what the paid half of the pass holds and sells it. Show lists the rewards of all levels,
 * then showPace does the same for the level the player would reach at his present pace. Both lists
 * go through summed, so each kind of goods appears once with its total. The buy button starts a
 * purchase, or only shows a tip when the pass is already bought.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import type { Label, Layout, Node, Prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { boughtRewards, levelAtThisPace } from '@game/deeds/pass';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';
import { buyWithMoney, priceTag } from '../UIShop/buyWithMoney';
import { passCount, passIcon, summed } from './passGoods';
import type { UIBattlePassRuleItem } from './UIBattlePassRuleItem';

/** How the pass works, all that its better half gives, and how much of that the player may expect. */
export class UIBattlePassRuleDialog extends PopDialog {
  m_buyBtn!: ActionButton;
  m_wholeLabel!: Label;
  m_layout!: Layout;
  m_itemPrefab!: Prefab<UIBattlePassRuleItem>;
  m_pace!: Node;
  m_paceLabel!: Label;
  /** A place for each kind of goods that the player may expect. */
  m_shares: Amount[] = [];
  m_shareRow!: Layout;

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
    // The button only looks poor: it still takes taps, and OnClickBuyBtn answers them with a tip.
    this.m_buyBtn.poor = isBought;
    const levels = GameDataManager.Instance.BattlePassData.MaxLevel;
    this.m_wholeLabel.text = t('caption.wholePass', { levels });
    // Without this, a second Show would add the whole list again below the first.
    this.m_layout.node.destroyAllChildren();
    // summed sorts by rising id, so reversing puts the highest ids, the rarer goods, first. It
    // returns a new array, which makes reversing in place harmless to the rewards themselves.
    for (const reward of summed(boughtRewards(levels)).reverse()) {
      const cell = this.m_itemPrefab.make();
      this.m_layout.node.addChild(cell.node);
      cell.Init(reward);
    }
    // Placed once after the loop, when all cells are in.
    this.m_layout.layoutNow();
    this.showPace();
  }

  private showPace(): void {
    const level = levelAtThisPace();
    // Who has not begun yet has no pace.
    this.m_pace.active = level > 1;
    this.m_paceLabel.text = t('caption.passPace', { level });
    const expected = summed(boughtRewards(level)).reverse();
    // The places are fixed, unlike the cells made above. Places without goods are hidden, and
    // kinds beyond the last place are not shown.
    this.m_shares.forEach((share, place) => {
      const reward = expected[place];
      share.node.active = Boolean(reward);
      if (!reward) return;
      share.picture = passIcon(reward.id);
      share.text = passCount(reward);
    });
    // Comes after the loop, because it is there that places are switched on and off and get their
    // text.
    this.m_shareRow.layoutNow();
  }

  OnClickBuyBtn(): void {
    // Asked again at the tap, so that a pass already bought is not paid for twice.
    if (GameDataManager.Instance.BattlePassData.IsBuyKingReceive()) {
      this.PlayClickAudio();
      UIManager.Instance.ShowTips(t('battlePass.unLockHighReward'));
      return;
    }
    const config = ConfigManager.Instance;
    const product = config.GetSettingConfigValueByID('BattlePassCommodity');
    const price = config.GetSettingConfigValueByID('BattlePassPrice');
    const sale = { product, price, report: ['江湖令', 'iap_battlepass_succeed'] as const };
    // The dialog closes itself only through this callback, so it stays open until buyWithMoney
    // calls back.
    buyWithMoney(this.m_buyBtn.node, sale, () => this.RemoveSelf());
  }
}
