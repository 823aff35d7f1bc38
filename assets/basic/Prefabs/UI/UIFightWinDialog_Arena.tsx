import { Box, Figure, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFightWinDialog_Arena } from '@game/ui/UIJianghu/UIFightWinDialog_Arena';
import { Action, FightResult, GOOD, Goods, Heading, Part, Standing, victoryTitle } from '../kit';

const INNER = 566;

export default prefab(UIFightWinDialog_Arena, (ui) => (
  <FightResult
    isWon
    height={560}
    ring={<Figure name="title" figure={victoryTitle()} bind={[ui, 'm_winEffect']} />}
    bindPeople={[ui, 'm_people']}
    bindRibbon={[ui, 'm_ribbonLabel']}
    button={<Action kind="main" size="L" text={t('Extra.allright')} bind={[ui, 'm_confirmBtn']} />}
  >
    <Text y={-74} width={INNER} height={40} size={30} ink={GOOD} bind={[ui, 'm_winNumLabel']} />
    <Standing y={-176} width={INNER} bind={[ui, 'm_standing']} />
    <Heading y={-276} width={INNER} text={t('Extra.reward')} />
    <Part of="panel_good" y={-386} width={INNER} height={170}>
      <Box name="items">
        <Goods x={-80} size={120} bind={[ui.m_items, 0]} />
        <Goods x={80} size={120} bind={[ui.m_items, 1]} />
      </Box>
    </Part>
  </FightResult>
));
