/*
 * Records play through the host's recorder and hands back a clipped film, which can then be shared
 * as a video. A caller starts a film, stops it, and gets a path or null. The recorder answers by
 * events, so the callbacks wait in fields until an event or a failure uses them.
 */
import { guard } from '@engine';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { askToShare, type HostShare, type OnShared } from './HostShare';
import type { GameRecorder, MiniGameHost } from './MiniGameHost';

/** The length of a short clip, in seconds. */
const SHORT_CLIP = 15;

/** Films the game where the host can, and shares the films. */
export class HostRecording {
  /**
   * Stays undefined while the host offers no recorder, so the next use asks the host again.
   */
  private known: GameRecorder | undefined;
  private onStarted: (() => void) | undefined;
  private onStopped: ((path: string | null) => void) | undefined;
  private onFailed: (() => void) | undefined;

  constructor(
    private readonly sharing: HostShare,
    private readonly host: () => MiniGameHost | null,
  ) {}

  start(duration: number, onStarted: () => void, onFailed?: () => void): void {
    this.onStarted = onStarted;
    this.onFailed = onFailed;
    try {
      this.recorder!.start({ duration });
    } catch (error) {
      // The host doesn't film, or breaks it off.
      this.fail(error);
    }
  }

  stop(onStopped: (path: string | null) => void, isShort: boolean): void {
    const recorder = guard('the film', () => this.recorder);
    if (!recorder) {
      onStopped(null);
      return;
    }
    const { timeTick } = GameDataManager.Instance.GetDataByType(SaveDataType.RecordScreen);
    // Set before the recorder is stopped, so an answer that comes during that call already finds
    // it.
    this.onStopped = (path) => {
      if (!path) {
        onStopped(null);
        return;
      }
      const fail = (error: unknown) => {
        console.warn('the film could not be cut', error);
        onStopped(null);
      };
      // Seconds before and after the moment of the cut: a short clip asks for [15, 0], otherwise a
      // timeTick of 40 gives [40, 0].
      const timeRange: [number, number] = [isShort ? SHORT_CLIP : timeTick, 0];
      try {
        recorder.clipVideo({ path, timeRange, success: (clip) => onStopped(clip.path), fail });
      } catch (error) {
        fail(error);
      }
    };
    try {
      recorder.stop();
    } catch {
      // Dropped first, so a late stop event can't answer the same caller twice.
      this.onStopped = undefined;
      onStopped(null);
    }
  }

  share(videoPath: string, onResult: OnShared): void {
    const title = t('rank.title');
    const description = t('rank.content');
    const extra = { videoPath, videoTopics: [title], hashtag_list: [title], video_title: description };
    const api = this.host();
    if (!api) {
      onResult(false);
      return;
    }
    const content = { channel: 'video', desc: description, title: '', imageUrl: '', templateId: '', query: '', extra };
    askToShare(api, content, (isShared) => {
      // A refusal goes only to the caller. The host may still report success after it, so onResult
      // can hear false and then true.
      if (isShared) this.sharing.DispatchShareResult(true);
      onResult(isShared);
    });
  }

  /** Its listeners can't be removed, so they are added once and call the callbacks of the present film. */
  private get recorder(): GameRecorder | undefined {
    if (this.known) return this.known;
    const recorder = this.host()?.getGameRecorderManager?.();
    if (!recorder) console.error('the host does not film');
    recorder?.onStart(() => {
      const tell = this.onStarted;
      this.onStarted = undefined;
      tell?.();
    });
    recorder?.onStop(({ videoPath }) => {
      // Taken out before the call, so a repeated event does nothing.
      const tell = this.onStopped;
      this.onStopped = undefined;
      tell?.(videoPath);
    });
    recorder?.onError?.(({ errMsg }) => this.fail(errMsg));
    this.known = recorder;
    return recorder;
  }

  private fail(why: unknown): void {
    console.warn('the film failed:', why);
    const { onStopped, onFailed } = this;
    // Cleared before the callbacks run, so one that starts a new film doesn't lose what it has
    // just set.
    this.onStarted = this.onStopped = this.onFailed = undefined;
    onStopped?.(null);
    onFailed?.();
  }
}
