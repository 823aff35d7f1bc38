import { BaseManager } from '@game/Managers/BaseManager';

/** Keeps the skills that run in a fight. */
export class SkillManager extends BaseManager {
  static get Instance(): SkillManager {
    return BaseManager.single(SkillManager);
  }
}
