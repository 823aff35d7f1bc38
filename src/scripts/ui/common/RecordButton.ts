import { EnumAudio } from '@content/kinds/sounds';
import { type Button, Component, type Label } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { TimeUtils } from '@game/Common/TimeUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { endFilm, filmRecord, offerFilm, startFilm } from './film';

/** Films of fewer seconds are thrown away. */
const SHORTEST = 4;

/** Films fights and chests by itself, and other scenes when the player taps it. Most hosts can't film. */
export class RecordButton extends Component {
  m_recordBtn!: Button;
  /** Takes the place of `m_recordBtn` while a film runs. */
  m_recordingBtn!: Button;
  m_timeLabel!: Label;

  private get canFilm(): boolean {
    return miniGame()?.canFilm ?? false;
  }

  override onLoad(): void {
    this.node.active = this.canFilm;
    this.m_recordBtn.onClick(this.OnClickStart, this);
    this.m_recordingBtn.onClick(this.OnClickStop, this);
    const events = EventDispacher.Instance;
    events.Register(GEvent.Record_Start, this.refresh, this);
    events.Register(GEvent.Record_Update, this.refresh, this);
    events.Register(GEvent.Record_Stop, this.OnLongEnough, this);
    this.refresh();
  }

  /** Begins a film by itself, but not during a lesson: the question about it would disturb that. */
  Begin(): void {
    if (this.canFilm && !NewGuideManager.Instance.IsPlaying) startFilm(true);
  }

  /** Ends the film, and asks the player whether his friends should see it. */
  Offer(): void {
    const { isStart, timeTick } = filmRecord();
    endFilm(timeTick >= SHORTEST ? 'offer' : 'drop');
    if (!isStart) offerFilm();
    this.refresh();
  }

  /** Drops the film of a scene that came to nothing. */
  Drop(): void {
    endFilm('drop');
    this.refresh();
  }

  private OnClickStart(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (filmRecord().videoPath) offerFilm();
    else startFilm();
  }

  private OnClickStop(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (filmRecord().timeTick >= SHORTEST) this.Offer();
    else UIManager.Instance.ShowTips(t('rank.shareAdTips', { num: SHORTEST }));
  }

  /** Ends a film that is long enough. The player isn't asked about it in the middle of the scene. */
  private OnLongEnough(): void {
    endFilm('keep');
    this.refresh();
    UIManager.Instance.ShowTips(t('rank.shareAdFinish'));
  }

  private refresh(): void {
    const { isStart, timeTick } = filmRecord();
    this.m_recordBtn.node.active = !isStart;
    this.m_recordingBtn.node.active = isStart;
    this.m_timeLabel.text = TimeUtils.SecToTimeFormat(timeTick);
  }
}
