import { SNOW, tones } from '@art/palette';
import { Box, Column, Picture, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIVIPNewPanel, WORTH } from '@game/ui/UIVIP/UIVIPNewPanel';
import { Action, Goods, HeroFace, Meter, onPicture, Part, Price, QUIET, VipDialog } from '../kit';
import line from '../UI_Items/Vip/UIVIPDescItem';
import title from '../UI_Items/Vip/UIVipTitleItem';

const WIDTH = 630;

export default prefab(UIVIPNewPanel, (ui) => {
  ui.m_titlePrefab = title;
  ui.m_linePrefab = line;
  return (
    <VipDialog ui={ui}>
      <Picture x={-284} y={-22} width={56} height={56} frame="main:ico_vip_03" />
      <Meter x={34} y={-22} width={556} tone="gold" bind={[ui.m_bars, 0]} bindText={[ui.m_barLabels, 0]} />
      <Part of="panel_good" y={-152} width={WIDTH} height={176}>
        <Part of="ribbon_cinnabar" x={-200} y={86} width={170} scale={0.8}>
          <Text
            y={3}
            width={160}
            height={46}
            size={30}
            ink={SNOW}
            outline={onPicture.outline}
            text={t('Extra.vipGift')}
          />
        </Part>
        <Text width={400} height={50} size={30} ink={QUIET} text={t('Extra.noReward')} bind={[ui, 'm_noRewardLabel']} />
        <Box name="gift" bind={[ui, 'm_giftNode']}>
          {[0, 1, 2, 3].map((index) => (
            <Goods x={-260 + index * 98} y={-16} size={90} bind={[ui.m_gifts, index]} />
          ))}
          <Price
            x={206}
            y={56}
            size={24}
            icon="main:ico_ingot_01"
            letters={{ ink: '#8f7446' }}
            bind={[ui, 'm_oldPrice']}
          />
          <Part of="white" x={206} y={56} width={130} height={5} color="#cf4b39" />
          <Action x={206} y={-20} width={196} bind={[ui, 'm_buyBtn']} />
          <Part of="burst_cinnabar" x={106} y={44} angle={-8} scale={0.72} bindNode={[ui, 'm_discountNode']}>
            <Text width={84} height={40} size={30} ink={SNOW} text={`-${100 - 100 / WORTH}%`} />
          </Part>
          <Part of="pill" y={76} width={330} height={52} active={false} bindNode={[ui, 'm_tipNode']}>
            <Text width={310} height={44} size={23} ink={SNOW} bind={[ui, 'm_tipLabel']} />
          </Part>
        </Box>
      </Part>
      <Scroll name="privileges" y={-460} width={WIDTH} height={406}>
        <Column anchor={[0.5, 1]} width={614} gap={2} bind={[ui, 'm_lines']}>
          <Part of="row_plum" name="hero" width={614} height={76} bindNode={[ui, 'm_heroLine']}>
            <HeroFace x={-254} scale={0.52} bind={[ui, 'm_heroFace']} />
            <Part of="pill" x={-180} width={70} height={36}>
              <Text width={60} height={30} size={21} ink={tones.gold.hi} bind={[ui, 'm_newLabel']} />
            </Part>
            <Text
              anchor={[0, 0.5]}
              x={-134}
              width={424}
              height={62}
              size={25}
              align="left"
              ink={tones.plum.dk}
              bind={[ui, 'm_heroLabel']}
            />
          </Part>
        </Column>
      </Scroll>
    </VipDialog>
  );
});
