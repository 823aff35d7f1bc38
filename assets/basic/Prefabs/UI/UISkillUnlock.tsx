import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UISkillUnlock } from '@game/ui/UIHero/UISkillUnlock';
import { Action, Demonstration, Dialog, SkillCard, TITLE_FONT } from '../kit';

const HEIGHT = 600;

export default prefab(UISkillUnlock, (ui) => (
  <Dialog
    width={600}
    height={HEIGHT}
    title={t('Extra.unlockSkill')}
    guests={{ who: <Demonstration news={ui} y={HEIGHT / 2 - 16} />, room: 230 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Text y={212} width={500} height={50} size={36} font={TITLE_FONT} bind={[ui, 'm_nameLabel']} />
    <SkillCard good width={480} y={24} bind={[ui, 'm_skill']} />
    <Action size="L" y={-196} text={t('Extra.allright')} bind={[ui, 'm_confirmBtn']} />
  </Dialog>
));
