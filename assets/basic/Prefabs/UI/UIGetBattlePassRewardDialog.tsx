import { tones } from '@art/palette';
import { Box, Grid, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIGetBattlePassRewardDialog } from '@game/ui/UIBattlePass/UIGetBattlePassRewardDialog';
import { Caption, Mask, onPicture, Part, TITLE_FONT } from '../kit';
import reward from '../UI_Items/BattlePass/UIBattlePassRewardItem';

export default prefab(UIGetBattlePassRewardDialog, (ui) => {
  ui.m_itemPrefab = reward;
  return (
    <Box name="UIGetBattlePassRewardDialog" width={750} height={1334}>
      <Mask />
      <Tap name="leave" edges={{ left: 0, right: 0, top: 0, bottom: 0 }} bind={[ui, 'm_exitBtn']} />
      <Box name="fgContainer" width={700} height={500}>
        <Part of="glow" scale={[6, 4.4]} color="#ffd98a" />
        <Text
          y={214}
          width={640}
          height={80}
          size={60}
          font={TITLE_FONT}
          ink={tones.gold.hi}
          outline={onPicture.outline}
          text={t('Extra.youEarn')}
        />
        <Box name="season" y={282} active={false} bind={[ui, 'm_seasonLabel']}>
          <Caption width={640} size={27} text={t('caption.passOver')} />
        </Box>
        <Grid name="rewards" width={560} gap={8} columns={4} justify="center" bind={[ui, 'm_layout']} />
        <Caption y={-230} width={500} text={t('Extra.clickAnyWhere')} />
      </Box>
    </Box>
  );
});
