/*
 * Sells today's wares for challenge points and shows how long they stay. Showing the dialog draws
 * the points, the time and the wares; after that two events keep it up to date. A change of points
 * redraws the existing items, while the end of the countdown replaces them all. Closing it runs
 * the callback of the opener, if there is one.
 */
import type { Amount } from '@assets/basic/Prefabs/kit';
import type { Button, Label, Node, Prefab, Puppet } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { waresOfToday } from '@game/deeds/challengeShop';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { SaveData_Challenge } from '@game/GameData/Items/SaveData_Challenge';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';
import type { UIChallengeShopItem } from './UIChallengeShopItem';

/** A toad sits on its hoard and sells it for what the challenges bring. */
export class UIChallengeShopDialog extends UIBase<{ closeCB?: () => void }> {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  /** Holds the wares. */
  m_content!: Node;
  m_itemPrefab!: Prefab<UIChallengeShopItem>;
  m_integralNumLabel!: Amount;
  m_timeLabel!: Label;
  m_toad!: Puppet;

  private m_shopItems: UIChallengeShopItem[] = [];
  /**
   * Set anew on each showing, also to undefined, so that no callback is left over from an earlier
   * opener.
   */
  private m_closeCB: (() => void) | undefined;

  private get m_challengeData(): SaveData_Challenge {
    return GameDataManager.Instance.ChallengeData;
  }

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    const events = EventDispacher.Instance;
    events.Register(GEvent.UpdateChallengeShopCD, (_event, seconds) => this.OnEvent_Countdown(seconds), this);
    events.Register(GEvent.UpdateChallengePoint, this.OnEvent_Points, this);
  }

  override Show(data?: { closeCB?: () => void }): void {
    super.Show(data);
    this.m_closeCB = data?.closeCB;
    this.ShowPoints();
    this.ShowTime();
    this.InitItems();
  }

  override OnClickClose(): void {
    super.OnClickClose();
    // The dialog closes first, and only then may the opener put its own window back.
    this.m_closeCB?.();
  }

  private InitItems(): void {
    // The old nodes go before new ones are made, and the array is replaced along with them, so
    // later events reach only items that are in view.
    this.m_content.destroyAllChildren();
    this.m_shopItems = waresOfToday().map(({ id }) => {
      const item = this.m_itemPrefab.make();
      this.m_content.addChild(item.node);
      item.Init(id);
      return item;
    });
  }

  private ShowPoints(): void {
    this.m_integralNumLabel.text = t('Extra.left') + StringUtils.NumberFormatter(this.m_challengeData.ChallengePoint);
  }
  private ShowTime(): void {
    const time = TimeUtils.SecToTimeFormat(this.m_challengeData.ShopUpdateCD, true);
    this.m_timeLabel.text = t('jianghu.updateShopTime', { time });
  }

  /** The toad swallows what it is paid. */
  private OnEvent_Points(): void {
    this.ShowPoints();
    // Every item is redrawn, not just the one bought, because with fewer points others may have
    // become too dear.
    for (const item of this.m_shopItems) item.InitUI();
    this.m_toad.play('win');
  }

  private OnEvent_Countdown(seconds: number): void {
    this.ShowTime();
    // At 5 seconds only the time changes, at 1 the items stop selling, and at 0 they are replaced
    // by new ones, which start out ready for sale.
    if (seconds <= 0) this.InitItems();
    // What is bought now may be gone before it is seen.
    else if (seconds <= 1) for (const item of this.m_shopItems) item.IsClick = false;
  }
}
