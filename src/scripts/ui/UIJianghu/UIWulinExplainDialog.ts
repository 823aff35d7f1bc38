import { PopDialog } from '../common/PopDialog';

/** How the journey through the Wulin works, and what helps a player who is stuck. */
export class UIWulinExplainDialog extends PopDialog {}
