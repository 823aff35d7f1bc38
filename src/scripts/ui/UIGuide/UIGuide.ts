import type { ActionButton, PartPicture } from '@assets/basic/Prefabs/kit';
import { EnumAudio } from '@content/kinds/sounds';
import { type Button, backOut, type Node, type RichText, run, scaleTo } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import type { GuideAction, GuideData } from '@game/NewGuide/GuideData';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { Treat } from '../common/Treat';
import { UIBase } from '../common/UIBase';
import type { Spotlight } from './Spotlight';

/** A tap that was meant for the town is too early to have read anything, in seconds. */
const FIRST_GLANCE = 0.4;
/** A lesson without anything to point at for so long has been left behind, in seconds. */
const GIVE_UP = 20;
/** Room round the words in the bubble, and for the button below them. */
const BUBBLE = { margin: 62, button: 84, least: 130 };
/** Where the button that ends the lesson usually is, from the lower left corner: above the doors of the game. */
const SKIP = { y: 176, right: 225, half: 44 };
/** The highest place for a bubble, below the upper edge. */
const TOP_MARGIN = 130;

/** Lies over the whole screen while the player learns something: darkness, a hand, and what the old sweeper says. */
export class UIGuide extends UIBase {
  override UIType = UIType.Guide;

  m_spotlight!: Spotlight;
  /** All of the lesson; it is hidden while the story is told, or a curtain hides the game. */
  m_content!: Node;
  /** Bubble and narrator, measured from the lower edge. */
  m_stage!: Node;
  guide_label!: RichText;
  guide_label_container!: Node;
  guide_label_bg!: PartPicture;
  guide_npc!: Node;
  m_confirmButton!: ActionButton;
  /** Covers the screen: a tap anywhere ends a step that was only to be read. */
  m_anywhere!: Button;
  m_skipButton!: ActionButton;

  private hasTarget = false;
  private skipHeight = SKIP.y;
  /** The step whose words wait, and for what. */
  private unsaid: GuideData | null = null;
  private treat = new Treat();

  /** The target has been missing for so long that the player can't be following the lesson. */
  get IsLost(): boolean {
    return this.hasTarget && this.m_spotlight.Missing > GIVE_UP;
  }

  override onLoad(): void {
    this.m_confirmButton.onClick(this.OnClickConfirm, this);
    this.m_anywhere.pressedScale = 1;
    this.m_anywhere.onClick(this.OnClickConfirm, this);
    this.m_skipButton.onClick(() => NewGuideManager.Instance.OnClickSkipBtn());
    this.m_stage.active = false;
  }

  /** Not `OnUpdate`: on phones that stutter all the time the lesson would never go on. */
  override update(seconds: number): void {
    const isAside = PlotManager.Instance.IsPlaying || UIManager.Instance.FindWindow(WindowID.UILevelLoading) !== null;
    this.m_content.active = !isAside;
    // The target may still be loading.
    if (isAside || GameManager.Instance.IsLoadingScene || UIManager.Instance.IsLoadingWindow) return;
    this.speakInTime(seconds);
    this.m_spotlight.OnUpdate(seconds);
    // The button that ends the lesson must not lie on what is to be touched.
    const { Bounds } = this.m_spotlight;
    const isInTheWay =
      Bounds &&
      Bounds.x < SKIP.right &&
      Bounds.y < this.skipHeight + SKIP.half &&
      Bounds.y + Bounds.height > this.skipHeight - SKIP.half;
    this.m_skipButton.node.y = isInTheWay ? Bounds.y + Bounds.height + 1.5 * SKIP.half : this.skipHeight;
    NewGuideManager.Instance.CurGuide?.OnUpdate();
  }

  /** Shows a step: what is said, who says it, and what is to be done. */
  SetUIForCfg(step: GuideData, { target, view, skipHeight = SKIP.y }: GuideAction): void {
    this.skipHeight = skipHeight;
    this.hasTarget = target !== undefined;
    if (target) this.m_spotlight.follow(target, step.IsShowFinger, step.FingerOffsetPos, step.FingerAngle);
    else if (view === 'free') this.m_spotlight.free();
    else if (view === 'watch') this.m_spotlight.watch();
    else this.m_spotlight.cover();
    this.m_skipButton.node.active = step.IsSkip && view !== 'free';
    // Congratulations for the last step come up with the next frame: the words wait for their end.
    this.unsaid = step;
    this.treat = new Treat();
    this.m_anywhere.node.active = false;
  }

  private speakInTime(seconds: number): void {
    const step = this.unsaid;
    if (!step) return;
    const isEarly = !this.treat.isOver(seconds);
    this.m_spotlight.IsHeldBack = isEarly;
    this.m_stage.active = !isEarly;
    if (isEarly) return;
    this.unsaid = null;
    this.speak(step);
    const voice = EnumAudio[step.Audio as keyof typeof EnumAudio];
    if (voice) AudioManager.Instance.PlaySoundEffect(voice);
  }

  private speak({ GuideText, GuideTextPos, NPCPos, IsShowAnyConfirmBtn: mustConfirm }: GuideData): void {
    this.m_confirmButton.node.active = mustConfirm;
    this.m_anywhere.node.active = mustConfirm;
    this.m_anywhere.interactable = false;
    this.scheduleOnce(() => {
      this.m_anywhere.interactable = true;
    }, FIRST_GLANCE);
    this.guide_npc.active = NPCPos !== null;
    if (NPCPos) this.guide_npc.setPosition(NPCPos.x, NPCPos.y);
    this.guide_label_container.active = GuideText !== '' || mustConfirm;
    if (!this.guide_label_container.active) return;
    this.guide_label.text = GuideText;
    const button = mustConfirm ? BUBBLE.button : 0;
    const height = Math.max(this.guide_label.node.height + BUBBLE.margin + button, BUBBLE.least);
    this.guide_label_bg.node.height = height;
    // The bubble has a tail when there is a narrator at whom it can point.
    this.guide_label_bg.setPart(NPCPos ? 'bubble' : 'bubble_plain');
    this.guide_label.node.y = (height + button) / 2;
    const { x, y } = GuideTextPos ?? { x: 0, y: 0 };
    const highest = this.node.height - TOP_MARGIN - height;
    this.guide_label_container.setPosition(x, Math.min(y, highest));
    this.guide_label_container.scale = 0.8;
    run(this.guide_label_container, scaleTo(0.2, 1, backOut));
  }

  private OnClickConfirm(): void {
    this.PlayClickAudio();
    EventDispacher.Instance.Dispach(GEvent.ConfirmGuide);
  }
}
