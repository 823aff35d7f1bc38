/*
 * Shows the current town's name and main progress, and swaps the progress for a way on once the
 * work is done. No copy of the town's state is kept: each refresh reads the chapter from
 * LevelManager again, so a refresh after a change of town is enough to show the new one. The home
 * screen calls Init when it is shown, and events bring later changes. The clicks open windows, and
 * those about the way on also tell the guide, so that its lesson and finger tip can follow.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import {
  type Button,
  Component,
  escapeMarkup,
  forever,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  run,
  type Sprite,
  scaleTo,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import type { ItemModel_Chapter } from '@game/GameData/ItemModels/ItemModel_Chapter';
import { AudioManager } from '@game/Managers/AudioManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType, NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { UIUtils } from '../common/UIUtils';

/** The name stands over the progress, or alone in the middle. */
const NAME_HEIGHT = 15;

/** The scroll over the town: its name, how much of its work is done, and what waits at the end of it. */
export class UIMain_mapInfo extends Component {
  m_mapNameLabel!: RichText;
  m_mapBtn!: Button;
  m_mapProgressUI!: Node;
  m_mapProgBar!: ProgressBar;
  m_mapProgLabel!: Label;
  m_rewardBtn!: Button;
  m_rewardIcon!: Sprite;
  /** All towns are open again. */
  m_endSign!: Node;
  /** The way on; it appears when the town's work is done. */
  m_nextMapUI!: Node;
  m_nextLevelBtn!: ActionButton;

  get NextLevelBtn(): Node {
    return this.m_nextLevelBtn.node;
  }
  get NextMapUI(): Node {
    return this.m_nextMapUI;
  }

  override onLoad(): void {
    this.m_mapBtn.onClick(this.OnClickMapBtn, this);
    this.m_nextLevelBtn.onClick(this.OnClickNextLevel, this);
    this.m_rewardBtn.onClick(this.OnClickReward, this);
    const events = EventDispacher.Instance;
    // Handlers are passed the event's name first. Registered directly, UpdateMainProgress would
    // take that name as a true isJustShown and put the lesson off.
    events.Register(GEvent.UpdateChapterMainProgress, () => this.UpdateMainProgress(), this);
    events.Register(GEvent.FinishChapterMainProgress, this.celebrate, this);
    events.Register(GEvent.PassChapter, this.arrive, this);
    events.Register(GEvent.PassLevel, this.arrive, this);
  }

  /** Each time the home screen is shown. */
  Init(): void {
    this.UpdateChapterInfo();
    // True because the town itself may not be in view yet. The home screen then only notes that
    // the work is done, and starts the lesson when the main map has loaded.
    this.UpdateMainProgress(true);
  }

  GetChapterData(): ItemModel_Chapter {
    return LevelManager.Instance.GetCurrentChapter();
  }

  UpdateChapterInfo(): void {
    const config = ConfigManager.Instance;
    const { LevelID, ItemID } = this.GetChapterData();
    // The label reads markup, so both names are escaped before they go in among the colour tags.
    const town = escapeMarkup(config.GetConfigNameByType(ConfigType.Level, LevelID, 'Name'));
    const chapter = escapeMarkup(config.GetConfigNameByType(ConfigType.Chapter, ItemID, 'WorldLevel'));
    this.m_mapNameLabel.text = `${town}<color=#b58a5c> · </color><color=#7d4433>${chapter}</color>`;
  }

  UpdateMainProgress(isJustShown = false): void {
    const chapter = this.GetChapterData();
    const { ChapterMainProgress: done, ChapterMainTarget: target } = chapter;
    const isComplete = chapter.IsChapterMainProgressFinished();
    const isLastTown = LevelManager.Instance.SaveDataChapters.IsInLastTown();
    this.m_mapProgLabel.text = `${done}/${target}`;
    // With 3 of 12 done the bar stands at 0.25. A target of zero gives a full bar instead of a
    // division by zero.
    this.m_mapProgBar.progress = target ? done / target : 1;
    this.m_mapProgressUI.active = !isComplete;
    this.m_mapNameLabel.node.y = isComplete ? 0 : NAME_HEIGHT;
    // UIMain reads this node's active state to tell whether something waits for the player, so it
    // has to stay in step with the progress. In the last town the end sign takes its place.
    this.m_nextMapUI.active = isComplete && !isLastTown;
    // At the end of the road nothing waits behind the gate.
    this.m_rewardBtn.node.active = !isLastTown;
    this.m_endSign.active = isLastTown && isComplete;
    this.m_nextLevelBtn.text = t(chapter.IsInLastLevel() ? 'building.nextChapterBtn' : 'building.nextLevelBtn');
    this.showReward();
    this.TipsAnimation();
    if (!isComplete) return;
    // A lesson that belongs to the finished town waits until the town can be seen.
    if (isJustShown) EventDispacher.Instance.Dispach(GEvent.Guide_RefreshLvProgress);
    else NewGuideManager.Instance.TriggerGuide(NewGuideType.OpenNextLevel);
  }

  /**
   * Without a level, a reward or an item for it, the icon keeps the picture it had before.
   */
  private showReward(): void {
    const reward = LevelManager.Instance.GetLevelConfig()?.LevelRewardType;
    const item = reward ? ConfigManager.Instance.GetConfigByType(ConfigType.Item, reward) : null;
    if (item) UIUtils.SetIconSprite(this.m_rewardIcon, item.IconPath2, item.IconAtlas);
  }

  /** The way on asks to be taken. */
  TipsAnimation(): void {
    const { node } = this.m_nextLevelBtn;
    // Every refresh of the progress comes through here, so the old endless beat must stop before a
    // new one starts. It may stop at any size between 0.9 and 1, hence the reset.
    node.stopActions();
    node.scale = 1;
    run(node, forever(scaleTo(0.3, 1), scaleTo(0.3, 0.9)));
  }

  private celebrate(): void {
    UIManager.Instance.ShowWindow(WindowID.UIFinishLevelCelebration);
  }

  /**
   * The name goes with the progress here, since the current chapter may be another one now. The
   * flag is left out, so a town that is already finished asks for its lesson directly.
   */
  private arrive(): void {
    this.UpdateChapterInfo();
    this.UpdateMainProgress();
  }

  OnClickMapBtn(): void {
    this.click();
    UIManager.Instance.ShowWindow(WindowID.UIMiniMap, { ChapterID: LevelManager.Instance.GetCurrentChapterID() });
  }

  OnClickNextLevel(): void {
    this.click();
    this.showWayOn();
    EventDispacher.Instance.Dispach(GEvent.HideFingerTips, LeisureTipType.GotoNextLevel);
  }

  OnClickReward(): void {
    this.click();
    this.showWayOn();
  }

  private showWayOn(): void {
    const chapter = this.GetChapterData();
    const LevelID = String(chapter.LevelID);
    // The gate's reward can be tapped before the work is done. The same window opens either way,
    // and this flag tells it which case it has.
    const isUnfinish = !chapter.IsChapterMainProgressFinished();
    UIManager.Instance.ShowWindow(WindowID.UINextLevelArea, { LevelID, isUnfinish });
    EventDispacher.Instance.Dispach(GEvent.Guide_OpenNextLevel);
  }

  private click(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
  }
}
