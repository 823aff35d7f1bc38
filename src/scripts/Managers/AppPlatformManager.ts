import { BaseManager } from './BaseManager';

/** What a host's window of friends and ranks is told. */
export interface OpenDataMessage {
  message: string;
  [field: string]: unknown;
}

/** The mini-game host round the game, when there is one. */
export class AppPlatformManager extends BaseManager {
  static get Instance(): AppPlatformManager {
    return BaseManager.single(AppPlatformManager);
  }

  /** Hands a message to the host's window of friends and ranks. */
  PostMessage(_message: OpenDataMessage): void {}
}
