/*
 * Lays out a general message box whose title and text are bound to its class; the two buttons,
 * cancel left and confirm right, carry no words here.
 */
import { prefab, Rich } from '@engine';
import { UIMessageBox } from '@game/ui/common/UIMessageBox';
import { Action, Dialog } from '../kit';

export default prefab(UIMessageBox, (ui) => (
  <Dialog width={620} height={430} bindTitle={[ui, 'm_title']} bindClose={[ui, 'm_closeBtn']}>
    <Rich bind={[ui, 'm_context']} y={44} width={520} height={190} size={30} lineHeight={42} />
    <Action bind={[ui, 'm_cancelBtn']} kind="second" x={-138} y={-116} />
    <Action bind={[ui, 'm_confirmBtn']} x={138} y={-116} />
  </Dialog>
));
