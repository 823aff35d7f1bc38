import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { PlotItemRow } from '@content/rows';
import { type Button, cubicOut, fadeIn, type Label, moveTo, type Node, type RichText, run, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { UIType } from '@game/Common/UIEnums';
import { PlotManager } from '@game/Plot/PlotManager';
import { Treat } from '../common/Treat';
import { UIBase } from '../common/UIBase';

/** Where the band beside a name has its middle, towards the other side of the screen. */
const BAND_X = 240;
/** The second half of a double tap is too early to have read anything, in seconds. */
const GLANCE = 0.25;
/** The same for the first line: the player's finger may still be busy with the town. */
const FIRST_GLANCE = 0.8;
/** How far from his place a new speaker comes into sight. */
const STEP = 50;

/** Tells the story: a speaker's picture, his name and one line. A tap anywhere leads to the next. */
export class UIPlot extends UIBase {
  override UIType = UIType.Dialog;

  m_nameLabel!: Label;
  m_roleIcon!: Sprite;
  /** A sweep of ink behind the speaker, with a light where he stands. */
  m_ground!: Node;
  m_RichText!: RichText;
  m_nameContainer!: Node;
  /** The band that runs from the name's board along the sheet. */
  m_nameBand!: Node;
  m_continueBtn!: Button;
  m_skipBtn!: ActionButton;

  private treat: Treat | null = new Treat();

  override onLoad(): void {
    this.m_skipBtn.onClick(() => PlotManager.Instance.CurPlot?.Skip());
    this.m_continueBtn.pressedScale = 1;
    this.m_continueBtn.onClick(() => PlotManager.Instance.NextStep());
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.node.opacity = 0;
  }

  /** Not `OnUpdate`: phones that stutter all the time would never show anything. */
  override update(seconds: number): void {
    if (!this.treat?.isOver(seconds)) return;
    this.treat = null;
    run(this.node, fadeIn(0.2));
    this.letRead(FIRST_GLANCE);
  }

  /** The scene ends in whatever way the window is closed, or the town would rest for ever. */
  override OnClose(): void {
    PlotManager.Instance.Clear();
  }

  SetUI(lineID: number): void {
    const config = ConfigManager.Instance;
    const line = config.GetConfigByType(ConfigType.PlotItem, lineID);
    if (!line) return;
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.PlotItem, lineID, 'Name');
    this.m_RichText.text = config.GetConfigNameByType(ConfigType.PlotItem, lineID, 'Talk');
    this.showSpeaker(line);
    this.m_continueBtn.interactable = false;
    if (!this.treat) this.letRead(GLANCE);
  }

  private letRead(seconds: number): void {
    this.scheduleOnce(() => {
      this.m_continueBtn.interactable = true;
    }, seconds);
  }

  /** Pictures look to the right; those of speakers who stand at the right are mirrored. */
  private showSpeaker({ Icon, IsRight }: PlotItemRow): void {
    const side = IsRight ? 1 : -1;
    const { m_nameContainer: board, m_roleIcon: portrait } = this;
    const picture = Icon && ResUtils.GetHeroPicPath(Icon);
    portrait.node.active = picture !== '';
    if (picture && picture !== portrait.picture) {
      portrait.picture = picture;
      this.stepIn(portrait.node, side);
    }
    portrait.node.setScale(-side, 1);
    this.m_ground.setScale(-side, 1);
    board.x = side * Math.abs(board.x);
    this.m_nameBand.x = -side * BAND_X;
    this.m_nameBand.setScale(side, 1);
  }

  private stepIn(speaker: Node, side: number): void {
    speaker.stopActions();
    speaker.x = side * STEP;
    run(speaker, moveTo(0.2, 0, speaker.y, cubicOut));
  }
}
