import { UIRuleDialog } from './UIRuleDialog';

/** How the challenges of the three schools work. */
export class UIChallengeRuleDialog extends UIRuleDialog {}
