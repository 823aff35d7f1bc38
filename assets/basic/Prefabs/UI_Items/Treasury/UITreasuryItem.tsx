/*
 * Lays out one treasury cell: a ground with an icon and a label on it, a halo behind and a larger
 * mark in front. The halo and the mark start hidden, and the card switches them through its bound
 * fields.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UITreasuryItem } from '@game/ui/UITreasury/UITreasuryItem';
import { onPicture, Part } from '../../kit';

/**
 * Shared by the amount and the big-reward words, which therefore lie on the same spot, so only one
 * of them can be read at a time.
 */
const label = { y: -62, width: 160, height: 36, size: 27, outline: onPicture.outline } as const;

export default prefab(UITreasuryItem, (card) => (
  <Box name="card" width={180} height={166}>
    <Part of="halo" width={184} height={170} color={tones.gold.hi} active={false} bindNode={[card, 'm_lightNode']} />
    <Picture width={186} height={176} frame="treasury:cell_white" bind={[card, 'm_bgCard']} />
    <Box name="content" bind={[card, 'm_content']}>
      <Picture y={18} width={92} height={92} bind={[card, 'm_iconSpr']} />
      <Text {...label} ink={SNOW} bind={[card, 'm_numLabel']} />
      <Text {...label} ink={tones.gold.hi} text={t('treasury.bigReward')} bind={[card, 'm_bigRewardLabel']} />
    </Box>
    <Picture
      y={14}
      width={112}
      height={112}
      frame="treasury:ico_level_get_01"
      active={false}
      bindNode={[card, 'm_getNode']}
    />
  </Box>
));
