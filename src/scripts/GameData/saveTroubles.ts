import { system } from '@engine';
import { t } from '@game/Common/i18n';

/** The reasons why the player's progress is in danger. Their names are those of the texts. */
export enum SaveTrouble {
  /** The browser keeps nothing, or has no room left: what happens now is lost with the page. */
  NotStored,
  /** A part of the saved game could not be read and began anew. */
  Unreadable,
  /** The game was opened in another page later; only that one is saved. */
  PlayedElsewhere,
  /** The player has come further than this release goes. */
  NewerRelease,
}

const told = new Set<SaveTrouble>();

/** Tells the player what can't be saved, once for each trouble, in front of everything else. */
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
  // This page has to go on from what the other one has saved, or may now find the newer release.
  if (isElsewhere || isNewer) void answer.then(() => system.services.reload());
}

/** For tests: forgets what the player was told, as a new page does. */
export const forgetSaveTroubles = (): void => told.clear();
