import { UIRuleDialog } from './UIRuleDialog';

/** How the journey through the Wulin works, and what helps whoever is stuck. */
export class UIWulinExplainDialog extends UIRuleDialog {}
