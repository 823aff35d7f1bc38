/*
 * Fills the shared rules page with two sections, handing over text keys for heading and body
 * rather than finished words.
 */
import { prefab } from '@engine';
import { UIWulinExplainDialog } from '@game/ui/UIJianghu/UIWulinExplainDialog';
import { Rules } from '../kit';

export default prefab(UIWulinExplainDialog, (ui) => (
  <Rules
    window={ui}
    who="umbra"
    sections={[
      { heading: 'Extra.rule', body: 'Extra.ruleDes4' },
      { heading: 'Extra.howToDo', body: 'Extra.ruleDes5' },
    ]}
  />
));
