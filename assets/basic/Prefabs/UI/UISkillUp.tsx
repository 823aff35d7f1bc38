import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UISkillUp } from '@game/ui/UIHero/UISkillUp';
import { Action, Demonstration, Dialog, SkillCard, TITLE_FONT } from '../kit';

const HEIGHT = 600;
const CARD = 270;

export default prefab(UISkillUp, (ui) => (
  <Dialog
    height={HEIGHT}
    title={t('Extra.skillLevelUp')}
    guests={{ who: <Demonstration news={ui} y={HEIGHT / 2 - 16} />, room: 230 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Text y={212} width={560} height={50} size={36} font={TITLE_FONT} bind={[ui, 'm_nameLabel']} />
    <SkillCard width={CARD} x={-160} y={24} bind={[ui, 'm_before']} />
    <SkillCard good width={CARD} x={160} y={24} bind={[ui, 'm_now']} />
    <Picture y={84} width={64} height={64} frame="main:arrow" />
    <Action size="L" y={-196} text={t('Extra.allright')} bind={[ui, 'm_confirmBtn']} />
  </Dialog>
));
