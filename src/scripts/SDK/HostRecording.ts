import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { HostShare, OnShared } from './HostShare';
import { type GameRecorder, hostGlobals } from './MiniGameHost';

/** The length of a short clip, in seconds. */
const SHORT_CLIP = 15;

/** Films the game on the one host that can, and shares what it has filmed. */
export class HostRecording {
  constructor(private readonly sharing: HostShare) {}

  start(duration: number, onStarted: () => void): void {
    const recorder = this.recorder;
    recorder?.onStart(onStarted);
    recorder?.start({ duration });
  }

  stop(onStopped: (path: string | null) => void, isShort: boolean): void {
    const { recorder } = this;
    if (!recorder) {
      onStopped(null);
      return;
    }
    const record = GameDataManager.Instance.GetDataByType(SaveDataType.RecordScreen);
    recorder.onStop(({ videoPath }) =>
      recorder.clipVideo({
        path: videoPath,
        timeRange: [isShort ? SHORT_CLIP : record.timeTick, 0],
        success: ({ path }) => {
          record.videoPath = path;
          onStopped(path);
        },
        fail: (error) => {
          console.warn('the film could not be cut', error);
          onStopped(null);
        },
      }),
    );
    recorder.stop();
  }

  share(videoPath: string, onResult: OnShared): void {
    const title = t('rank.title');
    const description = t('rank.content');
    const extra = { videoPath, videoTopics: [title], hashtag_list: [title], video_title: description };
    const api = hostGlobals.tt;
    if (!api?.shareAppMessage) {
      onResult(false);
      return;
    }
    api.shareAppMessage({
      channel: 'video',
      desc: description,
      title: '',
      imageUrl: '',
      templateId: '',
      query: '',
      extra,
      success: () => {
        this.sharing.DispatchShareResult(true);
        onResult(true);
      },
      fail: () => onResult(false),
    });
  }

  private get recorder(): GameRecorder | undefined {
    const recorder = hostGlobals.tt?.getGameRecorderManager?.();
    if (!recorder) console.error('the host does not film');
    return recorder;
  }
}
