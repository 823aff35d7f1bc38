import { Box, Column, type Node, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { SkillRiseRow, UISkillUp } from '@game/ui/UIHero/UISkillUp';
import { Action, Demonstration, Dialog, SkillCard, SkillLine, TITLE_FONT } from '../kit';

const HEIGHT = 600;
const CARD = 270;
/** A hero has three skills. */
const ROWS = 3;

function Risen({ ui }: { ui: UISkillUp }): Node {
  const row = new SkillRiseRow();
  ui.m_rows.push(row);
  return <SkillLine row={row} width={600} height={114} />;
}

export default prefab(UISkillUp, (ui) => (
  <Dialog
    height={HEIGHT}
    title={t('Extra.skillLevelUp')}
    guests={{ who: <Demonstration news={ui} y={HEIGHT / 2 - 16} />, room: 230 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Box name="pair" width={600} height={400} bind={[ui, 'm_pair']}>
      <Text y={212} width={560} height={50} size={36} font={TITLE_FONT} bind={[ui, 'm_nameLabel']} />
      <SkillCard width={CARD} x={-160} y={24} bind={[ui, 'm_before']} />
      <SkillCard good width={CARD} x={160} y={24} bind={[ui, 'm_now']} />
      <Picture y={84} width={64} height={64} frame="main:arrow" />
    </Box>
    <Column y={56} width={600} height={370} gap={8} justify="center" resizes={false}>
      {Array.from({ length: ROWS }, () => (
        <Risen ui={ui} />
      ))}
    </Column>
    <Action size="L" y={-196} text={t('Extra.allright')} bind={[ui, 'm_confirmBtn']} />
  </Dialog>
));
