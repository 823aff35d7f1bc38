import { Picture, prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFightFailDialog_Arena } from '@game/ui/UIJianghu/UIFightFailDialog_Arena';
import { Action, defeatTitle, FightResult, Goods, Heading, Part, Standing } from '../kit';

const INNER = 566;

export default prefab(UIFightFailDialog_Arena, (ui) => (
  <FightResult
    isWon={false}
    height={530}
    ring={<Picture name="title" width={360} height={330} frame={defeatTitle()} />}
    bindPeople={[ui, 'm_people']}
    bindRibbon={[ui, 'm_ribbonLabel']}
    button={<Action kind="second" size="L" text={t('Extra.allright')} bind={[ui, 'm_confirmBtn']} />}
  >
    <Standing y={-142} width={INNER} bind={[ui, 'm_standing']} />
    <Heading y={-246} width={INNER} text={t('Extra.reward')} />
    <Part of="panel" y={-358} width={INNER} height={170}>
      <Goods size={120} bind={[ui.m_items, 0]} />
    </Part>
  </FightResult>
));
