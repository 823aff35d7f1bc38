import { PopDialog } from '../common/PopDialog';

/** How the arena works. */
export class UIArenaRuleDialog extends PopDialog {}
