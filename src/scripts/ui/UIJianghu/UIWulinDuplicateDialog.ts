import type { Button, Label, Node, Prefab, ScrollView } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { type Course, challengeOf, chapterIdOf, chaptersOf, discover, isAtEnd, WULIN } from '@game/deeds/gauntlet';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { prepareFight } from '@game/Managers/fightWindows';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import { ChallengeType } from '@game/rules/FightUtils';
import { BannerBelow } from '../common/BannerBelow';
import { ListView, ListViewDir } from '../common/ListView';
import { PopDialog } from '../common/PopDialog';
import { battlefieldOf } from '../UIFight/battlefields';
import { type ChapterOfCourse, UIWulinDuplicateItem } from './UIWulinDuplicateItem';

export interface ChapterListData {
  fightMode: FightMode;
  /** The school, for a challenge. */
  challengeType?: ChallengeType;
}

export const CHALLENGE_TITLES: Record<number, string> = {
  [ChallengeType.Internal]: 'jianghu.InternalChallenge',
  [ChallengeType.External]: 'jianghu.ExternalChallenge',
  [ChallengeType.Posion]: 'jianghu.PosionChallenge',
};

const GAP = 5;

/** The chapters of a gauntlet, painted one beside the other on a long scroll. */
export class UIWulinDuplicateDialog extends PopDialog<ChapterListData> {
  /** How far the scroll runs on beyond each side of the usual screen. */
  static readonly Beyond = 90;

  m_title!: Label;
  m_helpBtn!: Button;
  m_scrollView!: ScrollView;
  m_itemPrefab!: Prefab<UIWulinDuplicateItem>;
  /** Tells when the chapter begins anew. */
  m_resetNote!: Node;

  private readonly chapters = new ListView<ChapterOfCourse, UIWulinDuplicateItem>();
  private course: Course = WULIN;

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_helpBtn.onClick(this.OnClickHelpBtn, this);
    this.chapters.InitData({
      scrollview: this.m_scrollView,
      item_tpl: this.m_itemPrefab,
      direction: ListViewDir.Horizontal,
      gap_x: GAP,
      padding_left: UIWulinDuplicateDialog.Beyond,
      padding_right: UIWulinDuplicateDialog.Beyond,
    });
    EventDispacher.Instance.Register(GEvent.WulinScrollToTargetItem, (_event, index) => this.LookAt(index, 1), this);
    EventDispacher.Instance.Register(GEvent.NewDay, this.InitList, this);
  }

  override Show(data: ChapterListData): void {
    super.Show(data);
    const isWulin = data.fightMode === FightMode.WulinDuplicate;
    this.course = isWulin ? WULIN : challengeOf(data.challengeType ?? ChallengeType.Internal);
    this.m_title.text = t(isWulin ? 'jianghu.wulin' : CHALLENGE_TITLES[this.course.type]);
    this.m_helpBtn.node.active = isWulin;
    this.InitList();
    const { mode, type: challengeType } = this.course;
    prepareFight(battlefieldOf(mode, { chapterID: chapterIdOf(this.course), challengeType }));
    const { Instance: statistics } = DataStatisticsManager;
    if (isWulin) {
      discover(WULIN);
      statistics.OpenWulinDialog('0');
      statistics.AfEvent('界面相关打点', 'act_youli_open');
    } else statistics.OpenChallengeDialog(String(this.course.type));
  }

  private InitList(): void {
    const { course } = this;
    const ids = chaptersOf(course);
    const current = chapterIdOf(course);
    // When the last chapter is done the scroll has one more strip: its end.
    if (!ids.includes(current)) ids.push(current);
    this.chapters.set_data(ids.map((chapterID, index) => ({ course, chapterID, number: index + 1 })));
    this.m_resetNote.active = !isAtEnd(course);
    this.LookAt(ids.indexOf(current));
  }

  /** Brings a chapter into the middle, between the one before it and the next. */
  private LookAt(index: number, seconds = 0): void {
    const { Width } = UIWulinDuplicateItem;
    const before = (this.m_scrollView.node.width - Width) / 2;
    this.chapters.scroll_to_offset(UIWulinDuplicateDialog.Beyond + index * (Width + GAP) - before, seconds);
  }

  OnClickHelpBtn(): void {
    this.PlayClickAudio();
    UIManager.Instance.ShowWindow(WindowID.UIWulinExplainDialog);
  }
}
