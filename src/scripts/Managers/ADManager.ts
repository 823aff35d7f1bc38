import { BaseManager } from './BaseManager';

type OnClose = (isRewarded: boolean) => void;
type OnError = (error: unknown) => void;

/** Keeps who waits for the video that is shown just now. */
export class ADManager extends BaseManager {
  AppVideoAdEvent_OnCloseCb: OnClose | null = null;
  AppVideoAdEvent_OnErrorCb: OnError | null = null;

  static get Instance(): ADManager {
    return BaseManager.single(ADManager);
  }

  /** Hands over who waits for the video; its next answer finds nobody. */
  takeVideoCallbacks(): { onClose: OnClose | null; onError: OnError | null } {
    const waiting = { onClose: this.AppVideoAdEvent_OnCloseCb, onError: this.AppVideoAdEvent_OnErrorCb };
    this.AppVideoAdEvent_OnCloseCb = null;
    this.AppVideoAdEvent_OnErrorCb = null;
    return waiting;
  }
}
