import { ConfigType } from '@content/ConfigType';
import { UnlockType } from '@content/kinds/story';
import type { UnlockTipsRow } from '@content/rows';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { EffectType } from '@game/effects/EffectType';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { taskLockTip } from './taskLock';
import { UIBaseButton } from './UIBaseButton';

/** The first promise of the list; the others follow without a gap. */
const FIRST_ID = 830001;

const towns = (level: number) => (level === 1 ? t('main.remainLastLevel') : t('main.remainLevel', { level }));

/**
 * Promises what opens next and how far away it is. When a promise comes true, a ball of light flies to the page where
 * the new thing is.
 */
export class UIUnlockTipButton extends UIBaseButton {
  m_nameLabel!: Label;
  m_descLabel!: Label;
  m_iconSpr!: Sprite;

  private target: UnlockTipsRow | null = null;
  /** What has opened and waits for its ball of light until the new town's story is told. */
  private opened: UnlockTipsRow | null = null;

  override onLoad(): void {
    super.onLoad();
    const events = EventDispacher.Instance;
    for (const event of [GEvent.PassLevel, GEvent.SpecificTaskIsShowed, GEvent.SpecificTaskFinished] as const) {
      events.Register(event, this.UpdateUI, this);
    }
    events.Register(GEvent.UnlockNewSystemTips, this.OnEvent_UnlockNewSystemTips, this);
  }

  /** Finds the first promise behind everything that is open. */
  override UpdateUI(): void {
    const { UserData } = GameDataManager.Instance;
    const promises = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.UnlockTips) ?? {});
    const lastOpen = promises.findLastIndex((promise) => !this.IsLockByTipsID(promise));
    const next = lastOpen + 1;
    const previous = this.target;
    const previousID = UserData.UnlockTipsID;
    this.target = promises[next] ?? null;
    UserData.UnlockTipsID = FIRST_ID + (this.target ? next : promises.length - 1);
    UserData.SaveData();
    // What has opened while there was no home screen, as in a fight, is greeted too.
    const hasChanged = previous ? previous !== this.target : this.target && UserData.UnlockTipsID !== previousID;
    if (hasChanged && lastOpen >= 0) this.greet(promises[lastOpen]);
    if (this.target) this.show(this.target, UserData.UnlockTipsID);
    // Nothing is left to promise. The last ball of light still takes its way.
    else if (!previous && !this.opened) this.node.destroy();
  }

  IsLockByTipsID({ UnlockType: type, UnlockID }: UnlockTipsRow): boolean {
    const level = LevelManager.Instance.GetLevelConfig();
    if (type === UnlockType.Level) return level !== null && level.Index < UnlockID;
    return type === UnlockType.Task && !TaskManger.Instance.IsTaskShownAndFinished(UnlockID);
  }

  private show(target: UnlockTipsRow, id: number): void {
    this.m_unlockType = target.UnlockType;
    this.m_unlockTaskID = target.UnlockID;
    this.m_LockLevelNum = target.UnlockID;
    this.m_nameLabel.text = this.nameOf(id).split('、')[0];
    this.m_descLabel.text = this.distanceTo(target);
    this.m_iconSpr.picture = `Textures/UnlockTips/${target.Icon1Path}`;
  }

  private nameOf(id: number): string {
    return ConfigManager.Instance.GetConfigNameByType(ConfigType.UnlockTips, id, 'UnlockSystem');
  }

  /** The number of towns until something opens or, when it opens in this town, of tasks. */
  private distanceTo({ UnlockType: type, UnlockID }: UnlockTipsRow): string {
    const { LevelIndex } = LevelManager.Instance;
    if (type === UnlockType.Level) return towns(UnlockID - LevelIndex);
    const place = TaskManger.Instance.GetTaskIDRelatedLevelInfo(UnlockID);
    if (!place) return '';
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Level, place.levelID);
    const gap = (level?.Index ?? 0) - LevelIndex;
    if (gap > 0) return towns(gap);
    const tasks = StringUtils.StringToStringArray(level?.TaskID) ?? [];
    const done = tasks.filter((task) => TaskManger.Instance.IsTaskShownAndFinished(task)).length;
    const num = place.taskLevelIndex - done;
    return num === 1 ? t('main.remainLastTask') : t('main.remainTask', { num });
  }

  // The ball of light

  /** What opens with a task is greeted at once, what opens with a town after the town's story. */
  private greet(opened: UnlockTipsRow): void {
    this.opened = opened;
    if (opened.UnlockType === UnlockType.Task) this.OnEvent_UnlockNewSystemTips();
  }

  OnEvent_UnlockNewSystemTips(): void {
    const { opened } = this;
    this.opened = null;
    for (const page of StringUtils.StringToStringArray(opened?.UnlockSystemLocation) ?? []) {
      this.CreateEffAndFly(Number(page));
    }
  }

  CreateEffAndFly(page: number): void {
    const effects = EffectManager.Instance;
    const centre = { x: 0, y: 0 };
    effects.CreateEffectAndDestroy(EffectType.UnlockBall1, this.node, centre, 0, () => {
      const button = UIManager.Instance.FindWindow(WindowID.UIBottomBar)?.GetBottomBtnByType(page);
      const goal = button?.node.find('Background');
      if (button && goal) this.fly(button.node, goal);
      if (!this.target) this.node.destroy();
    });
  }

  private fly(button: Node, goal: Node): void {
    const effects = EffectManager.Instance;
    const ball = effects.CreateEffectAndDestroy(EffectType.UnlockBall3, button, this.node.placeIn(button), 1);
    if (!ball) return;
    effects.ShowBezierFly(ball, goal, () => {
      effects.CreateEffectAndDestroy(EffectType.UnlockBall2, goal, { x: 0, y: 0 });
    });
  }

  override OnClickButton(): void {
    this.PlayClickAudio();
    if (!this.target || GameManager.Instance.IsLoadingScene || NewGuideManager.Instance.IsPlaying) return;
    const name = this.nameOf(GameDataManager.Instance.UserData.UnlockTipsID);
    UIManager.Instance.ShowTips(
      this.target.UnlockType === UnlockType.Level ? this.levelTip(name) : taskLockTip(this.target.UnlockID, name),
    );
  }

  private levelTip(name: string): string {
    const town = t('main.unlockLevel', { level: this.m_LockLevelNum });
    // The name follows at once; Latin words need a gap.
    return /\w$/.test(town) ? `${town} ${name}` : town + name;
  }
}
