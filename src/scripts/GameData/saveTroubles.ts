import { system } from '@engine';
import { t } from '@game/Common/i18n';

/** Why the player's progress is in danger. The names are those of the texts. */
export enum SaveTrouble {
  /** The browser keeps nothing, or has no room left: what happens now is lost with the page. */
  NotStored,
  /** A part of the saved game could not be read and began anew. */
  Unreadable,
  /** The game was opened in another page since; only that one is saved. */
  PlayedElsewhere,
  /** The player is further than this release goes. */
  NewerRelease,
}

const told = new Set<SaveTrouble>();

/** Tells the player what can't be saved, each trouble once, over whatever he is doing. */
export function tellOfSaveTrouble(trouble: SaveTrouble): void {
  if (told.has(trouble)) return;
  told.add(trouble);
  const isElsewhere = trouble === SaveTrouble.PlayedElsewhere;
  const isNewer = trouble === SaveTrouble.NewerRelease;
  const answer = system.services.ask({
    title: t('saving.title'),
    text: t(`saving.${SaveTrouble[trouble]}`),
    confirm: t(isElsewhere ? 'saving.playHere' : isNewer ? 'saving.lookAgain' : 'Extra.confirm'),
  });
  // The other page has gone on: this one has to begin where that one is. And a newer release may be back.
  if (isElsewhere || isNewer) void answer.then(() => system.services.reload());
}

/** For tests: a new page has told nothing yet. */
export const forgetSaveTroubles = (): void => told.clear();
