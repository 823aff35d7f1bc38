import { UIMainBtnType } from '@content/kinds/story';
import type { Node } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AbsenceManager } from '@game/Managers/AbsenceManager';
import { ShowLimitTimeMonthDialog } from '@game/Managers/giftOffers';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { Visit, WaitingRoom } from '@game/Managers/WaitingRoom';
import { UIBase } from '../common/UIBase';
import type { BottomBtn } from './BottomBtn';

/** What a page is opened with: its own data, and a callback for when its window is there. */
export interface PageData {
  showCB?: (window: UIBase) => void;
  [field: string]: unknown;
}

/** A player who draws this many chests in one run is offered the month's pack. */
const DRAWS_OF_A_GOOD_CUSTOMER = 5;
const MONTH_PACK = 3;

/** The row of pages at the lower edge, and the way from one to the next. */
export class UIBottomBar extends UIBase<{ UIMainBtnType: UIMainBtnType }> {
  override UIType = UIType.Fixed;

  m_btnParent!: Node;
  readonly m_btnDic: Record<number, BottomBtn> = {};

  private m_curIndex = UIMainBtnType.None;
  private m_isInit = false;

  /** The page that is open. */
  get CurIndex(): UIMainBtnType {
    return this.m_curIndex;
  }

  override onLoad(): void {
    EventDispacher.Instance.Register(GEvent.VipUp, this.OnEvent_VipUp, this);
  }

  override Show(data?: { UIMainBtnType: UIMainBtnType }): void {
    if (!this.m_isInit) {
      this.m_isInit = true;
      AbsenceManager.Instance.Welcome();
      this.SwitchPanel(data?.UIMainBtnType ?? UIMainBtnType.Main);
      UIManager.Instance.ShowWindow(WindowID.UITopBar, undefined, () => this.UpdateUITopBarState());
    }
    super.Show(data);
  }

  GetBottomBtnByType(page: UIMainBtnType): BottomBtn | null {
    return this.m_btnDic[page] ?? null;
  }

  /** Where offers of the shop go when they are closed. */
  GetShopNode(): Node {
    return this.m_btnDic[UIMainBtnType.Shop].node;
  }

  /** Opens a page without looking at its lock: that is the caller's part. */
  SwitchPanel(page: UIMainBtnType, data?: PageData): void {
    if (page === UIMainBtnType.Main) {
      EventDispacher.Instance.Dispach(GEvent.GotoMain);
      UIManager.Instance.DestroyWindow(WindowID.UIBuildingAssign);
    }
    if (page === this.m_curIndex) return;
    const previous = this.m_curIndex;
    this.m_curIndex = page;
    for (const button of Object.values(this.m_btnDic)) button.UpdateUI();
    if (page !== UIMainBtnType.Main) this.CloseBuildingWindows();
    this.CloseOtherWindow();
    if (page === UIMainBtnType.Main) this.openHome();
    else this.openPage(page, previous, data);
  }

  private openPage(page: UIMainBtnType, previous: UIMainBtnType, data?: PageData): void {
    const events = EventDispacher.Instance;
    if (page === UIMainBtnType.JiangHu) events.Dispach(GEvent.Guide_WorldChallenge);
    const onShown = (window: UIBase) => {
      // The player may have gone on while the page was loading.
      if (this.m_curIndex === page) data?.showCB?.(window);
      else window.HideSelf();
    };
    const onFail = () => {
      if (this.m_curIndex === page) this.SwitchPanel(previous || UIMainBtnType.Main);
    };
    UIManager.Instance.ShowWindow(this.m_btnDic[page].Window, data, onShown, onFail);
    if (page === UIMainBtnType.Shop) events.Dispach(GEvent.Guide_ClickShop);
  }

  private openHome(): void {
    const ui = UIManager.Instance;
    const onFail = () => {
      // The next tap tries again.
      if (this.m_curIndex === UIMainBtnType.Main) this.m_curIndex = UIMainBtnType.None;
    };
    ui.ShowWindow(WindowID.UIMain, undefined, () => this.UpdateUIMainState(), onFail);
    // Who enters the main screen opens the town himself, as he waits for its map.
    if (ui.FindWindow(WindowID.UITerritory)) ui.ShowWindow(WindowID.UITerritory);
    if (!AppUtils.isAppBuild() || AppUtils.IsTest) {
      ui.ShowWindow(WindowID.UISideBar, undefined, () => this.UpdateUISideBarState());
    }
    if (!AppUtils.isAppOrTestBuild()) {
      ui.ShowWindow(WindowID.UIChatRoom, undefined, () => this.UpdateChatRoomState());
    }
    EventDispacher.Instance.Dispach(GEvent.Guide_ClickMain);
    this.offerMonthPack();
  }

  private offerMonthPack(): void {
    const shop = ShopManager.Instance;
    if (!AppUtils.isAppOrTestBuild() || shop.isShowGetBoxTips || shop.GetBoxTimes < DRAWS_OF_A_GOOD_CUSTOMER) return;
    shop.isShowGetBoxTips = true;
    ShowLimitTimeMonthDialog(MONTH_PACK);
  }

  CloseBuildingWindows(): void {
    const ui = UIManager.Instance;
    ui.HideWindow(WindowID.UITerritory);
    ui.HideWindow(WindowID.UIBuildingLevelUp);
    ui.DestroyWindow(WindowID.UIBuildingAssign);
  }

  CloseOtherWindow(): void {
    for (const { Window } of Object.values(this.m_btnDic)) {
      if (Window !== WindowID.UIMain) UIManager.Instance.HideWindow(Window);
    }
    UIManager.Instance.HideWindow(WindowID.UIChatRoom);
    this.UpdateUIMainState();
    this.UpdateUITopBarState();
    this.UpdateUISideBarState();
    this.UpdateChatRoomState();
  }

  /** The top bar is at hand on every page, with the player's name only at home. */
  UpdateUITopBarState(): void {
    const topBar = UIManager.Instance.FindWindow(WindowID.UITopBar);
    topBar?.SetActive(true);
    topBar?.SetAllShow(this.m_curIndex === UIMainBtnType.Main);
  }

  // Windows that belong to the home screen and are seen only there

  UpdateUIMainState(): void {
    this.showAtHome(WindowID.UIMain);
  }
  UpdateUISideBarState(): void {
    this.showAtHome(WindowID.UISideBar);
  }
  UpdateChatRoomState(): void {
    this.showAtHome(WindowID.UIChatRoom);
  }

  private showAtHome(id: WindowID): void {
    UIManager.Instance.FindWindow(id)?.SetActive(this.m_curIndex === UIMainBtnType.Main);
  }

  /** New VIP levels are celebrated all at once, and after them one of the heroes that came with them. */
  private OnEvent_VipUp(): void {
    const { ShopData } = GameDataManager.Instance;
    const welcomeHero = () => {
      const hero = ShopData.VIPHeroRewardList.shift();
      if (hero) UIManager.Instance.ShowWindow(WindowID.UIHeroUnlock, { ItemID: hero });
    };
    WaitingRoom.Instance.Wait(WindowID.UIVipUpDialog, Visit.News, () => {
      const levels = { vipID: ShopData.VipID, lastVipID: ShopData.RisenFrom };
      ShopData.RisenFrom = undefined;
      UIManager.Instance.ShowWindow(WindowID.UIVipUpDialog, levels, (dialog) => {
        dialog.OnClose = welcomeHero;
      });
    });
  }
}
