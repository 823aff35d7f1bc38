/*
 * Presents the gift of a newly entered town and holds back what comes next until the player takes
 * it. Show looks up the gift in the level's config and decides whether it is goods or a hero, and
 * that choice then rules both the picture and what happens on receiving. The caller's callback is
 * kept from Show until the gift is received, and is handed on once.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Label, Puppet, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { EffectManager } from '@game/Managers/EffectManager';
import { UIManager } from '@game/Managers/UIManager';
import { BigNumber } from 'bignumber.js';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';
import { UIUtils } from '../common/UIUtils';
import { figureOf } from '../UIHero/HeroHead';

export interface NewLevelData {
  levelID: string | number;
  /** The town's story waits until the gift is taken. */
  receiveCb?: () => void;
}

/** A new town welcomes the player and shows what he has been given at its gate: goods, or a hero who joins him. */
export class UINewLevelRewardDialog extends UIBase<NewLevelData> {
  override UIType = UIType.Dialog;

  m_titleLabel!: Label;
  m_itemIcon!: Sprite;
  m_hero!: Puppet;
  /** What it is, and how many. */
  m_nameLabel!: Label;
  m_receiveBtn!: ActionButton;

  private gift = '';
  private isHero = false;
  private goOn: (() => void) | undefined;

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.m_receiveBtn.onClick(this.OnClickReceive, this);
    // A tap beside the dialog receives the gift too, so the callback is not lost that way.
    this.OnClickMask(() => this.OnClickReceive());
  }

  override Show(data?: NewLevelData): void {
    super.Show(data);
    this.goOn = data?.receiveCb;
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Level, data?.levelID ?? '');
    this.gift = String(level?.EnterLevelRewardType ?? '');
    // Ids that start with 410 are looked up among the items, all others among the heroes. Goods
    // with another prefix would need a change here.
    this.isHero = !this.gift.startsWith('410');
    const sheet = this.isHero ? ConfigType.Hero : ConfigType.Item;
    const name = ConfigManager.Instance.GetConfigNameByType(sheet, this.gift, 'Name');
    // A missing amount counts as 0. toFixed writes large numbers in full, where 1e21 would
    // otherwise keep its exponent.
    this.m_nameLabel.text = `${name} X${new BigNumber(level?.EnterLevelRewardNum || 0).toFixed()}`;
    const town = ConfigManager.Instance.GetConfigNameByType(ConfigType.Level, data?.levelID ?? '', 'Name');
    this.m_titleLabel.text = t('caption.welcomeTo', { town });
    this.m_itemIcon.node.active = !this.isHero;
    this.m_hero.node.active = this.isHero;
    if (this.isHero) this.m_hero.path = figureOf(this.gift);
    else this.showItem();
  }

  private showItem(): void {
    const item = ConfigManager.Instance.GetConfigByType(ConfigType.Item, this.gift);
    if (item) UIUtils.SetIconSprite(this.m_itemIcon, item.IconPath2, item.IconAtlas);
  }

  OnClickReceive(): void {
    this.PlayClickAudio();
    const { goOn } = this;
    // Cleared before anything is opened, so a second tap finds no callback to run again.
    this.goOn = undefined;
    if (this.isHero) {
      const showHero = (window: UIBase) => {
        // The callback runs when the hero's window closes. This dialog has been told to go by
        // then, so the local copy is used.
        window.OnClose = () => goOn?.();
      };
      UIManager.Instance.ShowWindow(WindowID.UIHeroUnlock, { ItemID: this.gift }, showHero, goOn);
    } else {
      goOn?.();
      EffectManager.Instance.ShowTopBarFlyEffectByItemId(this.gift, this.m_receiveBtn.node);
    }
    this.RemoveSelf();
  }
}
