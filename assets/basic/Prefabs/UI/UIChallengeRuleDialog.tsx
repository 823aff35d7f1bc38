/*
 * Shows the challenge rules as a single section of text, presented by the sage.
 */
import { prefab } from '@engine';
import { UIChallengeRuleDialog } from '@game/ui/UIJianghu/UIChallengeRuleDialog';
import { Rules } from '../kit';

export default prefab(UIChallengeRuleDialog, (ui) => (
  <Rules window={ui} who="sage" sections={[{ heading: 'Extra.rule', body: 'Extra.ruleDes2' }]} />
));
