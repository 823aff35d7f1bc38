import { Box, Grid, prefab, Tap } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFragmentsRewardDialog } from '@game/ui/UIHero/UIFragmentsRewardDialog';
import { Caption, Mask, Part } from '../kit';
import card from '../UI_Items/UIHeroItem';

export default prefab(UIFragmentsRewardDialog, (ui) => {
  ui.m_cardPrefab = card;
  return (
    <Box name="UIFragmentsRewardDialog" width={750} height={1334}>
      <Mask opacity={220} />
      <Box name="fgContainer">
        <Part of="glow" scale={[7, 6]} color="#ffd98a" />
        <Grid name="heroes" width={720} columns={4} gap={28} rowGap={44} bind={[ui, 'm_grid']} />
        <Caption y={-440} width={500} size={28} text={t('Extra.clickAnyWhere')} />
      </Box>
      <Tap name="leave" edges={{ left: 0, right: 0, top: 0, bottom: 0 }} bind={[ui, 'm_area']} />
    </Box>
  );
});
