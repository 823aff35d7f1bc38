import { Box, Grid, Picture, Plate, prefab, Text } from '@engine';
import { UISpecialGiftDialog } from '@game/ui/UIShop/UISpecialGiftDialog';
import { Action, Dialog, Part, QUIET } from '../kit';
import item from '../UI_Items/Shop/UISpecialGiftItem';

const HEIGHT = 770;
const TOP = HEIGHT / 2;

export default prefab(UISpecialGiftDialog, (ui) => {
  ui.m_itemPrefab = item;
  const accountant = (
    <Box name="accountant" y={TOP + 130}>
      <Part of="glow" scale={[6, 4]} color="#ffd98a" opacity={150} />
      <Picture x={40} y={10} width={420} height={300} frame="Textures/gift/accountant" />
    </Box>
  );
  return (
    <Dialog
      height={HEIGHT}
      silk="sheet_cinnabar"
      guests={{ who: accountant, room: 250 }}
      bindTitle={[ui, 'm_titleLabel']}
      bindClose={[ui, 'm_closeBtn']}
      bindPanel={[ui, 'm_mainPanel']}
    >
      <Picture name="cloth" y={TOP - 292} width={642} height={548} frame="Textures/gift/cloth" />
      <Plate name="hem" fill="#f0c55f" y={TOP - 566} width={642} height={6} />
      <Grid name="presents" y={TOP - 296} width={640} columns={3} gap={6} bind={[ui, 'm_itemLayout']} />
      <Action kind="buy" size="L" y={-TOP + 128} width={360} bind={[ui, 'm_buyBtn']} />
      <Text y={-TOP + 54} width={400} height={32} size={25} ink={QUIET} bind={[ui, 'm_limitLabel']} />
    </Dialog>
  );
});
