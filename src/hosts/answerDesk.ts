/** The object by which the game receives an app's answers. */
export interface AnswerDesk {
  OnLogin(userId: string, userName: string): void;
  OnRewardVideoAdLoadEvent(name: string, argument?: unknown): void;
  OnCommonEvent(name: string, argument?: unknown): void;
}

/** Answers the game once its call has returned, as an app does. */
export function answer(tell: (desk: AnswerDesk) => void): void {
  setTimeout(() => {
    const { AppSDKManager } = globalThis as { AppSDKManager?: { Instance: AnswerDesk } };
    if (AppSDKManager) tell(AppSDKManager.Instance);
  });
}
