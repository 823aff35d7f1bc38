import { Box, Column, prefab, Row, Scroll, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { hasVideos } from '@game/Common/miniGame';
import { UIVipPanel } from '@game/ui/UIVIP/UIVipPanel';
import { Action, Meter, Part, Price, QUIET, VipDialog } from '../kit';
import line from '../UI_Items/Vip/UIVIPDescItem';
import reward from '../UI_Items/Vip/UIVipLevelRewardItem';
import title from '../UI_Items/Vip/UIVipTitleItem';

const WIDTH = 630;
const WAYS = ['Extra.loginDays', 'Extra.taskFinish'];

export default prefab(UIVipPanel, (ui) => {
  const ways = hasVideos() ? [...WAYS, 'Extra.adTime'] : WAYS;
  ui.m_titlePrefab = title;
  ui.m_linePrefab = line;
  ui.m_rewardPrefab = reward;
  return (
    <VipDialog ui={ui}>
      {ways.map((key, index) => (
        <Box name="way" x={(index - (ways.length - 1) / 2) * 212} y={-26}>
          <Text y={14} width={200} height={28} size={20} ink={QUIET} text={t(key)} />
          <Meter
            y={-16}
            width={196}
            thick={false}
            tone="gold"
            bind={[ui.m_bars, index]}
            bindText={[ui.m_barLabels, index]}
          />
        </Box>
      ))}
      <Part of="panel_good" y={-166} width={WIDTH} height={186}>
        <Text x={-150} y={70} width={280} height={30} size={22} ink={QUIET} text={t('Extra.vipLevelReward')} />
        <Row
          name="heroes"
          x={-110}
          y={-20}
          width={400}
          height={160}
          scale={0.86}
          gap={10}
          justify="center"
          resizes={false}
          bind={[ui, 'm_rewards']}
        />
        <Text x={204} y={70} width={200} height={30} size={22} ink={QUIET} text={t('Extra.vipDailyYuanbao')} />
        <Price x={204} y={28} size={34} icon="main:ico_ingot_02" bind={[ui, 'm_yuanbao']} />
        <Action
          kind="claim"
          size="S"
          x={204}
          y={-44}
          width={196}
          text={t('Extra.getYuanbao')}
          bind={[ui, 'm_getBtn']}
        />
      </Part>
      <Scroll name="privileges" y={-466} width={WIDTH} height={396}>
        <Column anchor={[0.5, 1]} width={614} gap={2} bind={[ui, 'm_lines']} />
      </Scroll>
      <Tap name="test" x={0} y={-690} width={200} height={60} bindNode={[ui, 'm_testBtn']}>
        <Text width={200} height={40} size={26} ink="#fbf6ea" text="升级vip" />
      </Tap>
    </VipDialog>
  );
});
