import type { BaseGuide } from '@game/NewGuide/BaseGuide';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import type { NewGuideType } from '@game/NewGuide/NewGuideUtils';

/** Pretends that a lesson is running, without showing anything; null ends it. */
export function pretendLesson(NewGuideType: NewGuideType | null): void {
  const guide = { NewGuideType, IsTips: false, Clear: () => {}, OnUpdate: () => {} };
  NewGuideManager.Instance.CurGuide = NewGuideType === null ? null : (guide as unknown as BaseGuide);
}
