import { t } from '@game/Common/i18n';
import { sites } from '@game/deeds/exploring';

/** Who has moved into the chambers of the hill, from above to below. */
const RESIDENTS = ['belly', 'boat', 'abbot', 'supper', 'crane', 'kite', 'opera', 'moth'];

export const chamberOf = (siteID: string): string => `Textures/jianghu/tomb_${sites().indexOf(siteID) + 1}`;
export const residentOf = (siteID: string): string => `Actors/${RESIDENTS[sites().indexOf(siteID)]}`;
/** What he has to say of it. */
export const lineOf = (siteID: string): string => t(`jianghu.tombLine${sites().indexOf(siteID) + 1}`);
