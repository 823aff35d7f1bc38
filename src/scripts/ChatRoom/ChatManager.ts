import { BaseManager } from '@game/Managers/BaseManager';

/** Tells the news of the jianghu. */
export class ChatManager extends BaseManager {
  static get Instance(): ChatManager {
    return BaseManager.single(ChatManager);
  }
}
