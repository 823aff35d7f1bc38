import { prefab, Text } from '@engine';
import { UIComfirmDialog } from '@game/ui/common/UIComfirmDialog';
import { Action, Dialog } from '../kit';

export default prefab(UIComfirmDialog, (ui) => (
  <Dialog width={620} height={430} bindTitle={[ui, 'm_titleLabel']} bindClose={[ui, 'm_closeBtn']}>
    <Text bind={[ui, 'm_descLabel']} y={44} width={520} height={190} size={30} lineHeight={42} />
    <Action bind={[ui, 'm_cancelBtn']} kind="second" x={-138} y={-116} />
    <Action bind={[ui, 'm_confirmBtn']} x={138} y={-116} />
  </Dialog>
));
