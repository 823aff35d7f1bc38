import { prefab } from '@engine';
import { hasVideos } from '@game/Common/miniGame';
import { UIChessExplainDialog } from '@game/ui/UIJianghu/UIChessExplainDialog';
import { Rules } from '../kit';

export default prefab(UIChessExplainDialog, (ui) => (
  <Rules
    window={ui}
    who="carp"
    sections={[
      { heading: 'Extra.rule', body: ['Extra.ruleDes3', ...(hasVideos() ? ['Extra.chessVideo'] : [])] },
      { heading: 'Extra.howToDo', body: 'Extra.ruleDes5' },
    ]}
  />
));
