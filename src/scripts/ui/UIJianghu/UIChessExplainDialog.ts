import { PopDialog } from '../common/PopDialog';

/** How one hops round the pond, and how one grows stronger elsewhere. */
export class UIChessExplainDialog extends PopDialog {}
