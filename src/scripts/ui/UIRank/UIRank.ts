/*
 * Opens a view into which the host draws the friends' ranks, and tells the host by messages what
 * to draw. A tab leads through choose to showView, which takes back the last type and sends the
 * new one with the player's data. Enabling and disabling the window send the same messages, so the
 * host hears when it is hidden and when it comes back. The invite button shares the game, and the
 * host's abilities decide whether the player is paid or just thanked.
 */
import type { ActionButton, TabBar } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Button, CanvasView } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { ResUtils } from '@game/Common/ResUtils';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { payForInvitation } from '@game/deeds/sharing';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { flyGoods } from '../common/flyGoods';
import { UIBase } from '../common/UIBase';
import { HideWindow_WXSubContextView, ShowWindow_WXSubContextView } from '../common/windowShortcuts';

/** What the host's program for ranks can show. */
export enum RankUIType {
  /**
   * Tabs count from 0 and these from 1, so a tab's index plus one is its type: tab 2 gives 3,
   * Contacts.
   */
  None,
  Level,
  Score,
  Contacts,
}

/** How the player stands among his friends. The host alone knows them, and draws them into this window. */
export class UIRank extends UIBase {
  override UIType = UIType.Dialog;

  m_tabs!: TabBar;
  /** What the host draws. */
  m_view!: CanvasView;
  m_inviteBtn!: ActionButton;
  m_closeBtn!: Button;

  /**
   * No tab yet. Plus one this gives None, and it differs from 0, so the first choose(0) isn't
   * taken for a repeated tap.
   */
  private m_selectIndex = -1;
  private m_lastRankUIType = RankUIType.None;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.node.addComponent(BannerBelow);
    this.m_closeBtn.onClick(() => this.RemoveSelf());
    this.OnClickMask(() => this.RemoveSelf());
    this.m_inviteBtn.onClick(this.OnClickInvite, this);
    this.m_tabs.onChoose = (index) => this.choose(index);
    // Goes out ahead of the first ShowWindow message, which onEnable sends after onLoad.
    this.tellOfShares();
    const canvas = AppPlatformManager.Instance.friendsCanvas;
    if (canvas) this.m_view.canvas = canvas;
  }

  /**
   * At the first opening no tab is chosen yet, so type 0 goes out and start follows with type 1.
   * When the window is shown again, the tab that was open last is sent at once.
   */
  override onEnable(): void {
    this.showView();
    AppPlatformManager.Instance.PostMessage({ message: 'Interactable_Rank', interactable: true });
  }

  override start(): void {
    this.choose(0);
  }

  override onDisable(): void {
    this.hideView();
    AppPlatformManager.Instance.PostMessage({ message: 'Interactable_Rank', interactable: false });
    // Only hosts with this trait are sent the level and the score here, after they were told that
    // the window is gone.
    if (!miniGame()?.friends?.hearsProgressAfterwards) return;
    LevelManager.Instance.PostUploadLevelMessage();
    LevelManager.Instance.PostUploadScoreMessage();
  }

  private choose(index: number): void {
    if (index === this.m_selectIndex) return;
    this.m_selectIndex = index;
    // The bar has to be set from here too, because start chooses the first tab without a tap.
    this.m_tabs.index = index;
    this.m_inviteBtn.node.active = index + 1 === RankUIType.Contacts;
    this.showView();
  }

  /**
   * Hides before it shows, so the host gets the old type and then the new one: from the first tab
   * to the third it hears hide 1, show 3.
   */
  private showView(): void {
    this.hideView();
    const uiType = this.m_selectIndex + 1;
    ShowWindow_WXSubContextView('Rank', {
      uiType,
      userData: GameDataManager.Instance.UserData.OpenUserData(),
      chapterSheet: ConfigManager.Instance.GetConfigSheetByType(ConfigType.Chapter),
      startLevelID: LevelManager.Instance.StartLevelID,
    });
    this.m_lastRankUIType = uiType;
  }

  /**
   * Forgets the type once it is sent. A second hide in a row, as when the window is closed and
   * shown again, therefore carries 0 and not a stale type.
   */
  private hideView(): void {
    HideWindow_WXSubContextView('Rank', { uiType: this.m_lastRankUIType });
    this.m_lastRankUIType = RankUIType.None;
  }

  /** The host's program invites friends by itself, with the game's own words. */
  private tellOfShares(): void {
    const texts = (['ShareText1', 'ShareText2', 'ShareText3', 'ShareText4'] as const).map((name) =>
      ConfigManager.Instance.GetSettingConfigValueByID(name),
    );
    const platform = AppPlatformManager.Instance;
    platform.PostMessage({
      message: 'InitShareInfo',
      shareTexts: texts,
      shareUrls: ResUtils.GetShareUrls(),
      shareSupports: { onInteractiveStorageModified: platform.api?.onInteractiveStorageModified !== undefined },
    });
  }

  private OnClickInvite(): void {
    this.PlayClickAudio();
    // Runs when the sharing has ended. A failed one only brings a tip; a successful one is paid
    // where the host has paysInvitations, and otherwise thanked and reported.
    const onShared = (isShared: boolean) => {
      if (!isShared) UIManager.Instance.ShowTips(t('rank.shareNewUserTips'));
      else if (miniGame()?.friends?.paysInvitations) this.reward();
      else this.thank();
    };
    AppPlatformManager.Instance.shareAppMessage(onShared, 'RankClickInvite');
  }

  private thank(): void {
    UIManager.Instance.ShowTips(t('rank.inviteSuccess'));
    const { m_sharePictureId: picture_id } = AppPlatformManager.Instance.sharing;
    const reward = { reward_type: 4, reward_num: 0 };
    const share = { share_type: 0, share_sub: 5, stage: null, ...reward, picture_id, result: 1 };
    DataStatisticsManager.Instance.IxaldSpecial('share', share);
  }

  private reward(): void {
    const reward = payForInvitation();
    // Nothing comes back once the day's limit is reached: the sharing went well, but the player
    // only gets a tip.
    if (!reward) {
      UIManager.Instance.ShowTips(t('rank.shareRewardLimitTips'));
      return;
    }
    DataStatisticsManager.Instance.ReceiveInContext('元宝', '排行榜分享', Number(reward.amount));
    // The answer may come after the window is gone, and then there is no button left for the goods
    // to fly from.
    if (this.isValid) flyGoods(this.m_inviteBtn.node, reward);
  }
}
