import { placesAt, scouts, sendTeam, sites, stateOf, takeFinds } from '@game/deeds/exploring';
import { ExploreItemState } from '@game/Fight/FightUtils';

const sitesWhere = (state: ExploreItemState): string[] => sites().filter((site) => stateOf(site) === state);

/** Empties what the teams have brought home, and sends them out again: to the deepest tombs first. */
export function explores(): boolean {
  const taken = sitesWhere(ExploreItemState.Receive).filter((site) => takeFinds(site) !== null);
  const sent = sitesWhere(ExploreItemState.Unlock)
    .reverse()
    .filter((site) => {
      const free = scouts().flatMap(({ heroID, isAway }) => (isAway ? [] : heroID));
      return sendTeam(site, free.slice(0, placesAt(site)));
    });
  return taken.length + sent.length > 0;
}
