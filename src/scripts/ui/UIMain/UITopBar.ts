import type { PartPicture } from '@assets/basic/Prefabs/kit';
import { ItemGoodsType } from '@content/kinds/goods';
import { UIMainBtnType } from '@content/kinds/story';
import type { Button, Label, Node, Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hasVideos, miniGame } from '@game/Common/miniGame';
import { ShortAmount } from '@game/Common/NumberFormatter';
import { StringUtils } from '@game/Common/StringUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import { GoToRecharge, ifStillHere, ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { shownName, showPlayerFace } from '../UIPlayer/playerFace';

/** The events after which the town's income may have changed. */
const INCOME_EVENTS = [
  GEvent.BuildingAssignHero,
  GEvent.UpdateBuilding,
  GEvent.BuildingRecallHero,
  GEvent.BuildingLevelUp,
  GEvent.UpgradeHeroLevel,
  GEvent.UpgradeHeroStar,
  GEvent.ResetHeroLevel,
  GEvent.PassChapter,
  GEvent.PassLevel,
] as const;

/** The beam along the upper edge: the player's money and, on the home screen, his face, name and income. */
export class UITopBar extends UIBase<{ allShow?: boolean }> {
  override UIType = UIType.TopBar;

  m_coinLabel!: Label;
  /** Hero tokens. */
  m_tokenLabel!: Label;
  /** Yuanbao. */
  m_diamondLabel!: Label;
  m_coinIcon!: Sprite;
  m_tokenIcon!: Sprite;
  m_diamondIcon!: Sprite;
  m_addCoinBtn!: Button;
  m_addYuanbaoBtn!: Button;
  m_addDiamondBtn!: Button;

  m_roleBtn!: Button;
  /** The header of the home screen and the small one of all other pages. */
  m_roleContainer1!: Node;
  m_roleContainer2!: Node;
  m_userIcon1!: Sprite;
  m_userIcon2!: Sprite;
  m_userNameLabel!: Label;
  m_incomeLabel1!: Label;
  m_incomeLabel2!: Label;
  /** The number of the town on the road. */
  m_levelLabel!: Label;

  /** The beam itself. */
  m_bgTop!: PartPicture;

  private isHeld = false;

  get BgTop(): Sprite {
    return this.m_bgTop.sprite;
  }

  // Where rewards fly to

  GetGoldNode = (): Node => this.m_coinIcon.node;
  GetYuanbaoNode = (): Node => this.m_tokenIcon.node;
  GetDiamondNode = (): Node => this.m_diamondIcon.node;
  GetCoinLabelNode = (): Node => this.m_coinLabel.node;
  GetTokenLabelNode = (): Node => this.m_tokenLabel.node;
  GetYuanbaoLabelNode = (): Node => this.m_diamondLabel.node;

  override onLoad(): void {
    // A host helps out with videos. The app has none for coins and tokens, and sells yuanbao.
    const canBeHelped = !AppUtils.isAppBuild() && hasVideos();
    this.m_addCoinBtn.node.active = this.m_addYuanbaoBtn.node.active = canBeHelped;
    this.m_addDiamondBtn.node.active = canBeHelped || AppUtils.isAppOrTestBuild();
    this.m_addCoinBtn.onClick(() => this.askFor(ItemGoodsType.Coin));
    this.m_addYuanbaoBtn.onClick(() => this.askFor(ItemGoodsType.token));
    this.m_addDiamondBtn.onClick(this.OnClickYuanbaoBtn, this);
    this.m_roleBtn.onClick(this.OnClickRoleBtn, this);

    const events = EventDispacher.Instance;
    events.Register(GEvent.UpdateCoin, this.updateCounters, this);
    events.Register(GEvent.UpdateYuanbao, this.updateCounters, this);
    events.Register(GEvent.UpdateDiamond, this.updateCounters, this);
    events.Register(GEvent.UpdateUserInfo, this.InitUserInfo, this);
    events.Register(GEvent.UpdateNickname, this.UpdateUserInfo, this);
    for (const event of INCOME_EVENTS) events.Register(event, this.UpdateIncomeLabel, this);
  }

  override Show(data?: { allShow?: boolean }): void {
    super.Show(data);
    this.updateCounters();
    this.UpdateIncomeLabel();
    this.SetAllShow(data?.allShow ?? true);
    this.InitUserInfo();
    EventDispacher.Instance.Dispach(GEvent.ShowTopBar);
  }

  /** The whole header, or the small one. */
  SetAllShow(isWhole: boolean): void {
    this.m_roleContainer1.active = isWhole;
    this.m_roleContainer2.active = !isWhole;
  }

  /** Holds the counters as they are, so that they don't tell the player what he is about to win. */
  set IsHeld(isHeld: boolean) {
    this.isHeld = isHeld;
    this.updateCounters();
  }

  private updateCounters(): void {
    if (this.isHeld) return;
    const { Coin, Token, Yuanbao } = GameDataManager.Instance;
    this.m_coinLabel.text = StringUtils.NumberFormatter(Coin);
    this.m_tokenLabel.text = StringUtils.NumberFormatter(Token);
    this.m_diamondLabel.text = StringUtils.NumberFormatter(Yuanbao);
  }

  /** What all buildings of the town earn in a second. */
  UpdateIncomeLabel(): void {
    const chapter = LevelManager.Instance.GetCurrentChapter();
    const income = `${chapter ? ShortAmount(chapter.IncomePerSecond) : 0}/${t('common.second')}`;
    this.m_incomeLabel1.text = this.m_incomeLabel2.text = income;
    this.m_levelLabel.text = String(chapter?.LevelIndex ?? '');
  }

  // The player

  InitUserInfo(): void {
    this.UpdateUserInfo();
    const update = () => {
      if (this.isValid) this.UpdateUserInfo();
    };
    // Only mini-game hosts know the player by name. One that refuses leaves him with what the game knows.
    if (miniGame()) AppPlatformManager.Instance.getPlatformUserInfo(update, () => {});
  }

  UpdateUserInfo(): void {
    this.m_userNameLabel.text = shownName();
    for (const icon of [this.m_userIcon1, this.m_userIcon2]) showPlayerFace(icon);
  }

  // Buttons

  private askFor(currency: ItemGoodsType.Coin | ItemGoodsType.token): void {
    this.PlayClickAudio();
    ShowWindowItemNotEnough(currency);
  }

  OnClickYuanbaoBtn(): void {
    this.PlayClickAudio();
    if (!AppUtils.isAppOrTestBuild()) {
      ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
      return;
    }
    const ui = UIManager.Instance;
    const shop = ui.FindWindow(WindowID.UIBottomBar)?.GetBottomBtnByType(UIMainBtnType.Shop);
    if (!shop?.IsLock) {
      GoToRecharge();
      return;
    }
    ui.ShowTips(shop.LockTip);
    // The board game hides the bar.
    ui.ShowWindow(WindowID.UIBottomBar);
    ui.DestroyWindow(WindowID.UIJumpingChessDialog);
  }

  OnClickRoleBtn(): void {
    this.PlayClickAudio();
    const showProfile = () => UIManager.Instance.ShowWindow(WindowID.UIPlayerInfoDialog);
    if (!miniGame()?.friends) {
      showProfile();
      return;
    }
    const update = () => {
      if (this.isValid) this.UpdateUserInfo();
    };
    const show = ifStillHere(showProfile);
    const onKnown = () => {
      update();
      show();
    };
    const askForName = (dialog: UIBase) => {
      const close = dialog.OnClose.bind(dialog);
      dialog.OnClose = () => {
        close();
        update();
        showProfile();
      };
    };
    // A player who doesn't give his name stays nameless.
    const onUnknown = ifStillHere(() =>
      UIManager.Instance.ShowWindow(WindowID.UIAuthorizationDialog, undefined, askForName, showProfile),
    );
    AppPlatformManager.Instance.getPlatformUserInfo(onKnown, onUnknown);
  }
}
