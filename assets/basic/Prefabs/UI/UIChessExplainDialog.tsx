import { prefab } from '@engine';
import { UIChessExplainDialog } from '@game/ui/UIJianghu/UIChessExplainDialog';
import { Rules } from '../kit';

export default prefab(UIChessExplainDialog, (ui) => (
  <Rules
    window={ui}
    who="carp"
    sections={[
      { heading: 'Extra.rule', body: 'Extra.ruleDes3' },
      { heading: 'Extra.howToDo', body: 'Extra.ruleDes5' },
    ]}
  />
));
