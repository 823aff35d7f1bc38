/*
 * Fills the shared Rules layout with one section, given as text keys.
 */
import { prefab } from '@engine';
import { UIArenaRuleDialog } from '@game/ui/UIJianghu/UIArenaRuleDialog';
import { Rules } from '../kit';

export default prefab(UIArenaRuleDialog, (ui) => (
  <Rules window={ui} who="rank" sections={[{ heading: 'Extra.rule', body: 'Extra.ruleDes' }]} />
));
