import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { call, director, type Label, moveTo, type Node, run } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { EmbattleManager } from '@game/deeds/EmbattleManager';
import { chapterNumberOf, fittest, stagesWon } from '@game/deeds/gauntlet';
import { BattleManager } from '@game/Fight/BattleManager';
import { UIManager } from '@game/Managers/UIManager';
import { offerLineup } from '@game/NewGuide/fightLessons';
import { FightUtils } from '@game/rules/FightUtils';
import type { RecordButton } from '../common/RecordButton';
import { UIBase } from '../common/UIBase';
import { UIUtils } from '../common/UIUtils';
import { courseOfNow } from './courseOfNow';
import type { FightLineup } from './FightLineup';
import type { UIFightControlBar } from './UIFightControlBar';
import type { UIFightScene } from './UIFightScene';
import type { UIFightTopBar } from './UIFightTopBar';
import type { UIHerosJoinFightDialog } from './UIHerosJoinFightDialog';
import type { UIWulinLevelContainer } from './UIWulinLevelContainer';

/** How high the tray with the cards is, and the bar that is left of it in a fight, with the faces over it. */
export const TRAY_HEIGHT = 466;
export const BAR_HEIGHT = 108;
const FACES_HEIGHT = 160;
export const TOP_HEIGHT = 108;
/** The stages of a gauntlet hang below the top bar while the player chooses. */
export const STRIP_HEIGHT = 84;
const SLIDE = 0.2;

/** Everything round the battlefield: both sides' health above, and below first the line-up, then the controls. */
export class UIFightHUD extends UIBase {
  m_topBar!: UIFightTopBar;
  m_controlBar!: UIFightControlBar;
  m_herosJoinFightDialog!: UIHerosJoinFightDialog;
  /** The cards of the fighting heroes, below the field. */
  m_lineup!: FightLineup;
  m_tray!: Node;
  m_wulinLevelContainer!: UIWulinLevelContainer;
  /** Which stage of which chapter is fought. */
  m_wulinLevel!: Label;
  m_wulinLevelSign!: Node;
  /** The round buttons ride on the upper edge of the tray, and in a fight on the bar. */
  m_discs!: Node;
  m_startFightBtn!: ActionButton;
  m_oneKeyGoFightBtn!: ActionButton;
  /** Opens the testers' controls of the fight. */
  m_enableGMBtn!: ActionButton;
  m_recorder!: RecordButton;
  /** The parent of a hero while the finger drags him, in front of everything. */
  DragUIContainer!: Node;

  /** False while a window offers help between two levels. */
  IsCanStartFight = true;

  get StartFightBtn(): Node {
    return this.m_startFightBtn.node;
  }
  get FightControlBar(): UIFightControlBar {
    return this.m_controlBar;
  }
  get HerosJoinFightDialog(): UIHerosJoinFightDialog {
    return this.m_herosJoinFightDialog;
  }

  override onLoad(): void {
    this.m_startFightBtn.onClick(UIUtils.Throttle(() => this.OnClickStart(), 400));
    this.m_oneKeyGoFightBtn.onClick(this.OnClickOneKey, this);
    this.m_enableGMBtn.node.active = AppUtils.IsTest;
    this.m_enableGMBtn.onClick(this.OnClickGM, this);
    EventDispacher.Instance.Register(GEvent.ShowFightDialog, () => this.showLineup(), this);
    EventDispacher.Instance.Register(GEvent.StartFight, () => this.m_recorder.Begin(), this);
    const finish = (_event: unknown, isGivenUp?: boolean) =>
      isGivenUp ? this.m_recorder.Drop() : this.m_recorder.Offer();
    EventDispacher.Instance.Register(GEvent.EndFight, finish, this);
    director.events.on('resized', this.fitScene, this);
  }

  override onDestroy(): void {
    director.events.off('resized', this.fitScene, this);
  }

  override Show(): void {
    super.Show();
    this.m_controlBar.Init();
    this.showLineup();
    EventDispacher.Instance.Dispach(GEvent.Guide_FailEmbattle);
    offerLineup();
  }

  /** The tray with the cards comes up, for the first time or for the next guards. */
  private showLineup(): void {
    this.m_topBar.Init();
    this.m_herosJoinFightDialog.Init();
    this.m_wulinLevelContainer.Init();
    this.m_wulinLevelSign.active = false;
    this.m_controlBar.SpeedGroup.active = false;
    this.m_controlBar.SetResearchable(true);
    this.m_discs.stopActions();
    run(this.m_discs, moveTo(SLIDE, 0, TRAY_HEIGHT - 4));
    this.m_lineup.node.active = false;
    this.m_tray.active = true;
    this.m_tray.stopActions();
    this.m_tray.y = -TRAY_HEIGHT;
    run(this.m_tray, moveTo(SLIDE, 0, 0));
    this.scene?.ChooseLineup();
    this.fitScene();
  }

  private get scene(): UIFightScene | null {
    return UIManager.Instance.FindWindow(WindowID.UIFightScene);
  }

  private fitScene(): void {
    const area = UIUtils.GetSafeAreaRectWithMenu();
    const strip = this.m_wulinLevelContainer.node.active ? STRIP_HEIGHT : 0;
    const top = director.visibleHeight - area.y - area.height + TOP_HEIGHT + strip;
    this.scene?.LookOver({ top, choosing: area.y + TRAY_HEIGHT, fighting: area.y + BAR_HEIGHT + FACES_HEIGHT });
  }

  private OnClickStart(): void {
    this.PlayClickAudio();
    if (EmbattleManager.Instance.IsFightingHerosEmpty()) {
      UIManager.Instance.ShowTips(t('fight.noHero'));
      return;
    }
    if (!this.IsCanStartFight || !BattleManager.Instance.GetFightLogic()?.CanStart) return;
    const hide = () => {
      this.m_tray.active = false;
    };
    run(this.m_tray, moveTo(SLIDE, 0, -TRAY_HEIGHT), call(hide));
    this.m_lineup.node.active = true;
    this.m_lineup.Show();
    run(this.m_discs, moveTo(SLIDE, 0, BAR_HEIGHT / 2));
    this.showStage();
    EventDispacher.Instance.Dispach(GEvent.StartFight);
    EventDispacher.Instance.Dispach(GEvent.Guide_StartFight);
    UIManager.Instance.DestroyWindow(WindowID.UIFightInfo);
  }

  /** In a gauntlet the cups make room for the number of the stage. */
  private showStage(): void {
    const course = courseOfNow();
    this.m_wulinLevelContainer.node.active = false;
    this.m_wulinLevelSign.active = course !== undefined;
    if (!course) return;
    this.m_wulinLevel.text = t('jianghu.wulinLevel', { num1: chapterNumberOf(course), num2: stagesWon(course) + 1 });
  }

  private OnClickGM(): void {
    const ui = UIManager.Instance;
    if (ui.FindWindow(WindowID.UIGM_FightCtrl)) ui.DestroyWindow(WindowID.UIGM_FightCtrl);
    else ui.ShowWindow(WindowID.UIGM_FightCtrl);
  }

  /** The best heroes take the places, from the first on. */
  private OnClickOneKey(): void {
    this.PlayClickAudio();
    const lineup = EmbattleManager.Instance;
    const course = courseOfNow();
    const fit = course ? fittest(course) : lineup.BestHeroes;
    for (let place = 0; place < FightUtils.JoinFightHeroNumber; place++) lineup.SetHeroExitFightByPID(place);
    for (const heroID of fit) if (!lineup.SetHeroGoFight(heroID)) break;
    if (course && !fit.length) UIManager.Instance.ShowTips(t('jianghu.noHeroFight'));
    else if (!course && this.couldLookStronger()) UIManager.Instance.ShowTips(t('fight.artsCount'));
  }

  /** Whether others have more power than those who were chosen for their arts. Nobody should take that for an error. */
  private couldLookStronger(): boolean {
    const powers = this.m_herosJoinFightDialog.Candidates.map(({ FightPower }) => FightPower);
    const team = EmbattleManager.Instance.GetHerosInFight().length;
    const most = powers.slice(0, team).reduce((sum, power) => sum + power, 0);
    return EmbattleManager.Instance.TotalPower < most;
  }
}
