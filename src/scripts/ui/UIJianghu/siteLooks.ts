import { sites } from '@game/deeds/exploring';

/** Who has moved into the chambers of the hill, from above to below. */
const RESIDENTS = ['belly', 'boat', 'abbot', 'supper', 'crane', 'kite', 'opera', 'moth'];

export const chamberOf = (siteID: string): string => `Textures/jianghu/tomb_${sites().indexOf(siteID) + 1}`;
export const residentOf = (siteID: string): string => `Actors/${RESIDENTS[sites().indexOf(siteID)]}`;
