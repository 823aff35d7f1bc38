import { placesAt, scouts, sendTeam, sites, stateOf, takeFinds, timeFor } from '@game/deeds/exploring';
import { ExploreItemState } from '@game/rules/FightUtils';

const sitesWhere = (state: ExploreItemState): string[] => sites().filter((site) => stateOf(site) === state);

/** Takes what teams have found on expeditions. Returns how many teams were back. */
export const takesFinds = (): number =>
  sitesWhere(ExploreItemState.Receive).filter((site) => takeFinds(site) !== null).length;

/** Sends a team to the farthest site from which it is back in so many seconds, or else to the nearest. */
export function explores(seconds: number): boolean {
  const free = scouts().flatMap(({ heroID, isAway }) => (isAway ? [] : heroID));
  const ways = sitesWhere(ExploreItemState.Unlock)
    .map((site) => ({ site, team: free.slice(0, placesAt(site)) }))
    .map((way) => ({ ...way, time: timeFor(way.site, way.team) }))
    .sort((one, other) => one.time - other.time);
  const way = ways.findLast(({ time }) => time <= seconds) ?? ways[0];
  return way !== undefined && sendTeam(way.site, way.team);
}
