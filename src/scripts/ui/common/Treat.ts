import { UIType } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';

/** In seconds. */
const LONGEST = 2;

/** Rewards are on their way to their counters, fireworks are in the sky, or the player is congratulated. */
const isCelebrating = (): boolean =>
  [UIType.UIReward, UIType.UITips].some((layer) =>
    UIManager.Instance.GetRootNodeByUIType(layer)?.children.some(({ active }) => active),
  );

/** Time for the player to look at what he has just won: lessons and stories wait for its end, but not for ever. */
export class Treat {
  private left = LONGEST;

  /** To be called in each frame. */
  isOver(seconds: number): boolean {
    this.left -= seconds;
    return this.left <= 0 || !isCelebrating();
  }
}
