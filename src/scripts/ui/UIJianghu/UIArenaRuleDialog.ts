import { UIRuleDialog } from './UIRuleDialog';

/** How the arena works. */
export class UIArenaRuleDialog extends UIRuleDialog {}
