import type { Label, Node, Prefab, ScrollView } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { UIType } from '@game/Common/UIEnums';
import { prepareFight } from '@game/Managers/fightWindows';
import { UIBase } from '../common/UIBase';
import type { UIArenaItem } from './UIArenaItem';
import type { UIChallenge } from './UIChallenge';
import type { UIExplore } from './UIExplore';
import type { UIHubiao } from './UIHubiao';
import { UIJianghuItem } from './UIJianghuItem';
import type { UIJumpingChess } from './UIJumpingChess';
import type { UISmashEggItem } from './UISmashEggItem';
import type { UIWulin } from './UIWulin';

/** How far down the page stood when a fight closed it: the player comes back to where he was. */
let lastOffset = 0;

/** The page of the jianghu: the escort road, and below it a window into every other place. */
export class UIJianghuPanel extends UIBase {
  override UIType = UIType.Normal;

  m_title!: Label;
  m_scrollView!: ScrollView;
  /** The card of the escort road, over the whole width. */
  m_road!: Node;
  /** The cards of the other places, two beside each other. */
  m_Layout!: Node;
  m_Clone_hubiao!: Prefab<UIHubiao>;
  m_Clone_wulin!: Prefab<UIWulin>;
  m_Clone_egg!: Prefab<UISmashEggItem>;
  m_Clone_explore!: Prefab<UIExplore>;
  m_Clone_chess!: Prefab<UIJumpingChess>;
  m_Clone_arena!: Prefab<UIArenaItem>;
  m_Clone_challenge!: Prefab<UIChallenge>;
  /** A tower that is still being built; the app doesn't speak of it. */
  m_Clone_tower!: Prefab;

  private m_hubiao!: UIHubiao;

  get UIHubiao(): UIHubiao {
    return this.m_hubiao;
  }
  get ScrollView(): ScrollView {
    return this.m_scrollView;
  }

  override onLoad(): void {
    this.InitItems();
    EventDispacher.Instance.Register(GEvent.FinishHubiao, this.OnEvent_Hubiao, this);
    EventDispacher.Instance.Register(GEvent.NewDay, this.UpdateItems, this);
  }

  override Show(data?: unknown): void {
    this.UpdateItems();
    super.Show(data);
    this.m_title.text = t('Extra.jianghu');
    prepareFight();
  }

  override start(): void {
    // Once the cards have their places.
    const offset = lastOffset;
    this.scheduleOnce(() => this.m_scrollView.scrollTo(0, offset));
  }

  override onDestroy(): void {
    lastOffset = this.m_scrollView.offset.y;
    super.onDestroy();
  }

  InitItems(): void {
    this.m_hubiao = this.m_Clone_hubiao.make();
    this.m_road.addChild(this.m_hubiao.node);
    const places: Prefab[] = [
      this.m_Clone_wulin,
      this.m_Clone_egg,
      this.m_Clone_explore,
      this.m_Clone_chess,
      this.m_Clone_arena,
      this.m_Clone_challenge,
    ];
    if (!AppUtils.isAppOrTestBuild()) places.push(this.m_Clone_tower);
    for (const place of places) this.m_Layout.addChild(place.create());
  }

  UpdateItems(): void {
    for (const item of this.node.getComponentsInChildren(UIJianghuItem)) item.Init();
  }

  /** The caravan has moved on. */
  OnEvent_Hubiao(): void {
    this.m_hubiao.Init();
  }
}
