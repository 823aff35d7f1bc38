import type { WindowID } from '@game/Common/UIEnums';
import type { Course } from '@game/deeds/gauntlet';
import type { Prize } from '@game/deeds/prizes';
import type { ShowDataOf } from '@game/ui/common/Windows';

/** The windows around a fight, for its rules. */
export interface FightWindows {
  /** Shows the battlefield with everything that belongs to it. When that fails the player returns to the town. */
  open(): void;
  /** There are no opponents: tells the player and returns to the town. */
  refuse(): void;
  show<ID extends WindowID>(id: ID, data: ShowDataOf<ID>): void;
  /** The last stage of a chapter is won: returns to the list of chapters, with the prizes on top. */
  finishChapter(course: Course, prizes: readonly Prize[]): void;
  /** The first defeat of a run: offers help. */
  offerHelp(): void;
}
