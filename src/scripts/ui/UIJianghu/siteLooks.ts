import { t } from '@game/Common/i18n';
import { sites } from '@game/deeds/exploring';

/** The inhabitants of the hill's chambers, from above to below. */
const RESIDENTS = ['belly', 'boat', 'abbot', 'supper', 'crane', 'kite', 'opera', 'moth'];

export const chamberOf = (siteID: string): string => `Textures/jianghu/tomb_${sites().indexOf(siteID) + 1}`;
export const residentOf = (siteID: string): string => `Actors/${RESIDENTS[sites().indexOf(siteID)]}`;
/** What the inhabitant of a chamber says. */
export const lineOf = (siteID: string): string => t(`jianghu.tombLine${sites().indexOf(siteID) + 1}`);
