import { tones } from '@art/palette';
import { Box, Figure, Particles, Picture, prefab, Row, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFirstRecGiftDialog } from '@game/ui/UIShop/UIFirstRecGiftDialog';
import { Action, Dialog, Part, TITLE_FONT } from '../kit';
import item from '../UI_Items/Shop/UIFirstRecGiftItem';

const HEIGHT = 560;
const TOP = HEIGHT / 2;

const notes = (picture: string, direction: [number, number]) =>
  new Particles({
    picture,
    rate: 0.7,
    limit: 6,
    life: [2.2, 3.4],
    speed: [50, 90],
    direction,
    spin: [-40, 40],
    size: [0.6, 1],
    endScale: 0.8,
    spreadX: 60,
    spreadY: 40,
  });

export default prefab(UIFirstRecGiftDialog, (ui) => {
  ui.m_itemPrefab = item;
  const present = (
    <Box name="present" y={TOP}>
      <Part of="glow" y={260} scale={[6.5, 6]} color="#ffe3a0" opacity={190} />
      <Picture x={222} y={112} width={290} height={190} frame="firstRecharge:box_lid" />
      <Figure y={34} scale={1.08} bind={[ui, 'm_hero']} />
      <Picture y={72} width={470} height={186} frame="firstRecharge:open_box" />
      <Box name="notes" x={-150} y={320} has={[notes('firstRecharge:note_jade', [95, 150])]} />
      <Box name="notes" x={170} y={340} has={[notes('firstRecharge:note_plum', [30, 85])]} />
      <Text
        y={540}
        width={700}
        height={80}
        size={54}
        font={TITLE_FONT}
        ink={tones.gold.hi}
        outline={{ color: tones.cinnabar.deep, width: 7 }}
        text={t('caption.firstPurchase')}
      />
    </Box>
  );
  return (
    <Dialog
      height={HEIGHT}
      silk="sheet_cinnabar"
      guests={{ who: present, room: 560 }}
      title={t('Extra.firstRecharge')}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Row
        name="days"
        y={8}
        width={630}
        height={400}
        gap={14}
        justify="center"
        resizes={false}
        bind={[ui, 'm_itemContainer']}
      />
      <Action kind="buy" size="L" y={-TOP + 8} width={330} bind={[ui, 'm_button']} />
    </Dialog>
  );
});
