import { Box, Figure, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFightWinDialog } from '@game/ui/UIFight/UIFightWinDialog';
import { Action, FightResult, FoeRow, Goods, Heading, Part, Price, TITLE_FONT, victoryTitle } from '../kit';

const INNER = 566;

export default prefab(UIFightWinDialog, (ui) => (
  <FightResult
    isWon
    height={606}
    ring={<Figure name="title" figure={victoryTitle()} bind={[ui, 'm_winEffect']} />}
    bindPeople={[ui, 'm_people']}
    bindRibbon={[ui, 'm_ribbonLabel']}
    button={<Action kind="main" size="L" text={t('Extra.allright')} bind={[ui, 'm_confirmBtn']} />}
  >
    <Heading y={-88} width={INNER} text={t('Extra.reward')} />
    <Part of="panel_good" y={-220} width={INNER} height={212}>
      <Box name="building" bind={[ui, 'm_buildingRewardGroup']}>
        <Text x={-142} y={24} width={240} height={100} size={40} font={TITLE_FONT} bind={[ui, 'm_buildingNameLabel']} />
        <Price x={-142} y={-46} bind={[ui, 'm_income']} />
        <Picture name="house" anchor={[0.5, 0]} x={130} y={-108} bind={[ui, 'm_buildingModel']} />
      </Box>
      <Box name="items" bind={[ui, 'm_itemRewardGroup']}>
        <Goods size={130} bind={[ui.m_items, 0]} />
        <Goods size={130} bind={[ui.m_items, 1]} />
      </Box>
      <Price y={-78} size={25} icon="main:ico_pocke_token" bind={[ui, 'm_raise']} />
    </Part>
    <Heading y={-362} width={INNER} text={t('fight.beaten')} />
    <FoeRow y={-440} icons={ui.m_enemyIcons} />
  </FightResult>
));
