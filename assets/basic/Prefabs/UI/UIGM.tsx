import { Column, prefab, Scroll } from '@engine';
import { UIGM } from '@game/ui/UIGM/UIGM';
import { Action, Dialog, TOOL_WIDTH } from '../kit';

const HEIGHT = 1080;
const ROOM = HEIGHT - 230;

export default prefab(UIGM, (ui) => (
  <Dialog height={HEIGHT} title="GM工具" unclosable>
    <Scroll y={34} width={TOOL_WIDTH + 10} height={ROOM}>
      <Column
        name="tools"
        anchor={[0.5, 1]}
        y={ROOM / 2}
        width={TOOL_WIDTH}
        gap={14}
        padding={6}
        bind={[ui, 'm_content']}
      />
    </Scroll>
    <Action name="close" y={-HEIGHT / 2 + 88} text="关闭" bind={[ui, 'm_closeBtn']} />
  </Dialog>
));
