import type { ActionButton, GoodsTile, PartPicture } from '@assets/basic/Prefabs/kit';
import { EnumAudio } from '@content/kinds/sounds';
import { type Button, type Label, motion, type Node, type Puppet, run, type Sprite } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import {
  type Course,
  chapterIdOf,
  chapterRow,
  mayEnter,
  powerAskedBy,
  stagesWon,
  WULIN,
  whyNoEntry,
} from '@game/deeds/gauntlet';
import { chapterPrizes } from '@game/deeds/prizes';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { ChallengeType } from '@game/rules/FightUtils';
import { showGoods } from '../common/goodsLooks';
import { ListViewItem } from '../common/ListViewItem';
import { UIUtils } from '../common/UIUtils';
import { landscapeOf } from '../UIFight/battlefields';

/** A place in the list of chapters. */
export interface ChapterOfCourse {
  course: Course;
  chapterID: number;
  /** Counted from 1. */
  number: number;
}

/** The figure that walks through each scroll. */
const TRAVELLERS: Record<ChallengeType, string> = {
  [ChallengeType.None]: 'umbra',
  [ChallengeType.Internal]: 'sage',
  [ChallengeType.External]: 'anvil',
  [ChallengeType.Posion]: 'moth',
};
const LIMITS: Partial<Record<ChallengeType, string>> = {
  [ChallengeType.Internal]: 'jianghu.InternalLimit',
  [ChallengeType.External]: 'jianghu.ExternalLimit',
  [ChallengeType.Posion]: 'jianghu.PosionLimit',
};
/** Seconds in which a new chapter gets its colours. */
const PAINTING_TIME = 0.8;

/** A chapter on the scroll: sealed when it is done, in colour where the player walks, and only sketched further on. */
export class UIWulinDuplicateItem extends ListViewItem<ChapterOfCourse> {
  static readonly Width = 316;

  m_button!: Button;
  m_sketch!: Sprite;
  m_painting!: Sprite;
  /** How much of the sketch is painted over. */
  m_canvas!: Node;
  m_badge!: PartPicture;
  m_chapterLabel!: Label;
  m_levelLabel!: Label;
  m_levelNode!: Node;

  m_finishedNode!: Node;
  m_lockNode!: Node;
  /** Everything about the chapter that comes next. */
  m_currentNode!: Node;
  m_traveller!: Puppet;
  readonly m_rewards: GoodsTile[] = [];
  m_rewardNode!: Node;
  m_limitLabel!: Label;
  /** Says what a touch does; the whole strip answers it. */
  m_fightBtn!: ActionButton;
  /** The painter, on the chapter after the current one. */
  m_painter!: Node;
  /** The scroll is full. */
  m_endNode!: Node;

  override onLoad(): void {
    // The scroll is of one piece.
    this.m_button.pressedScale = 1;
    this.m_button.onClick(UIUtils.Throttle(() => this.OnClickStartFightBtn(), 300));
  }

  override onSetData(data: ChapterOfCourse, index: number): void {
    super.onSetData(data, index);
    const { course, chapterID, number } = data;
    const current = chapterIdOf(course);
    const isCurrent = chapterID === current;
    const isLocked = chapterID > current;
    const landscape = `Textures/jianghu/scroll_${landscapeOf(number)}`;
    this.m_sketch.picture = `${landscape}_sketch`;
    this.m_painting.picture = landscape;
    this.m_chapterLabel.text = String(number);
    this.m_badge.setPart(isCurrent ? 'level_cinnabar' : isLocked ? 'level_ash' : 'level_jade');
    this.m_finishedNode.active = chapterID < current;
    this.m_currentNode.active = isCurrent;
    this.m_lockNode.active = isLocked;
    this.m_painter.active = chapterID === current + 1;

    const row = chapterRow(course, chapterID);
    this.m_endNode.active = !row;
    this.m_badge.node.active = row !== null;
    if (!row) {
      this.m_levelNode.active = this.m_currentNode.active = false;
      this.paint(0, false);
      return;
    }
    const stages = row.EndID - row.StartID + 1;
    const won = isCurrent ? stagesWon(course) : stages;
    this.m_levelNode.active = !isLocked;
    this.m_levelLabel.text = `${won}/${stages}`;
    this.paint(isLocked ? 0 : 1, isCurrent && !won);
    if (!isCurrent) return;

    this.m_traveller.path = `Actors/${TRAVELLERS[course.type]}`;
    const prizes = chapterPrizes(row);
    this.m_rewardNode.active = prizes.length > 0;
    this.m_rewards.forEach((tile, place) => {
      const prize = prizes[place];
      tile.node.active = prize !== undefined;
      if (prize) showGoods(tile, prize.id, `+${StringUtils.NumberFormatter(prize.amount)}`);
    });
    this.m_fightBtn.kind = mayEnter(course) ? 'main' : 'off';
    const limit = LIMITS[course.type];
    this.m_limitLabel.text = limit
      ? t(limit)
      : `${t('hero.Power')} ≥ ${StringUtils.NumberFormatter(powerAskedBy(chapterID))}`;
  }

  /** @param isNew The player hasn't begun the chapter: it is painted before his eyes. */
  private paint(share: number, isNew: boolean): void {
    const { m_canvas: canvas } = this;
    const show = (part: number) => canvas.setSize(UIWulinDuplicateItem.Width * part, canvas.height);
    canvas.stopActions();
    show(isNew ? 0 : share);
    if (isNew)
      run(
        canvas,
        motion(PAINTING_TIME, () => show),
      );
  }

  OnClickStartFightBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (!this.data) return;
    const { course, chapterID } = this.data;
    const current = chapterIdOf(course);
    const row = chapterRow(course, chapterID);
    if (!row) return;
    const tell = (text: string) => UIManager.Instance.ShowTips(t(text));
    if (chapterID !== current) {
      tell(chapterID > current ? 'jianghu.lockChapter' : 'jianghu.finshedChapter');
      EventDispacher.Instance.Dispach(GEvent.WulinScrollToTargetItem, this.index);
      return;
    }
    const refusal = whyNoEntry(course);
    if (refusal) {
      tell(refusal);
      return;
    }
    if (course === WULIN) DataStatisticsManager.Instance.OpenWulinDialog('1');
    const levelID = row.StartID + stagesWon(course);
    GameManager.Instance.EnterFight(course.mode, { levelID, chapterID, challengeType: course.type });
  }
}
