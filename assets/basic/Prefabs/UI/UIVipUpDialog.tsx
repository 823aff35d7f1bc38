import { SNOW, tones } from '@art/palette';
import { Box, Column, Picture, prefab, Scroll, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIVipUpDialog } from '@game/ui/UIVIP/UIVipUpDialog';
import { Action, Dialog, onPicture, Part } from '../kit';
import line from '../UI_Items/Vip/UIVIPDescItem';

const HEIGHT = 560;
const TOP = HEIGHT / 2;

export default prefab(UIVipUpDialog, (ui) => {
  ui.m_linePrefab = line;
  const magistrate = (
    <Box name="guests" y={TOP + 140}>
      <Part of="glow" x={-60} scale={[5, 4]} color="#ffd98a" opacity={170} />
      <Picture x={160} y={0} width={340} height={310} frame="Textures/vip/bow_8" />
    </Box>
  );
  return (
    <Dialog height={HEIGHT} unclosable guests={{ who: magistrate, room: 260 }} title={t('Extra.vipLevelUp')}>
      <Box name="medal" x={-110} y={TOP + 118} scale={1.3}>
        <Picture width={170} height={150} bind={[ui, 'm_medal']} />
        <Text y={22} width={70} height={28} size={23} ink={tones.gold.hi} outline={onPicture.outline} text="VIP" />
        <Text
          y={-12}
          width={74}
          height={60}
          size={50}
          ink={SNOW}
          outline={onPicture.outline}
          bind={[ui, 'm_levelLabel']}
        />
      </Box>
      <Scroll name="privileges" y={-6} width={630} height={414}>
        <Column anchor={[0.5, 1]} width={614} gap={6} bind={[ui, 'm_lines']} />
      </Scroll>
      <Text
        y={-TOP - 74}
        width={600}
        height={42}
        size={27}
        ink="#f0e3c8"
        outline={onPicture.outline}
        text={t('Extra.clickAnyWhere')}
      />
      <Tap name="leave" width={2000} height={3000} bind={[ui, 'm_closeBtn']} />
      <Action kind="second" y={-TOP + 14} text={t('Extra.showOff')} bind={[ui, 'm_shareBtn']} />
    </Dialog>
  );
});
