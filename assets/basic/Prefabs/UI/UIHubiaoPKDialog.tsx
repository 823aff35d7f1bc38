/*
 * Lays out the dialog shown before a fight: the leader on top, a row for the enemies, the strength
 * of both sides and two prizes. The row is left empty and the dialog's class is given the prefab
 * of an enemy's icon to go with it. The other changing parts are bound to the class's fields.
 */
import { Figure, Picture, prefab, Row, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { UIHubiaoPKDialog } from '@game/ui/UIJianghu/UIHubiaoPKDialog';
import { Action, Dialog, GOOD, Goods, Heading, Part, QUIET, TOO_DEAR } from '../kit';
import enemy from '../UI_Items/Jianghu/UIEnemyIcon';

/**
 * The leader stands at 700 / 2 + 24 = 374, so he rises with the height.
 */
const HEIGHT = 700;
/**
 * The outer captions of the strength strip reach 214 + 65 = 279 to either side, just inside half
 * of this, 282.
 */
const INNER = 564;

export default prefab(UIHubiaoPKDialog, (ui) => {
  ui.m_iconPrefab = enemy;
  const leader = (
    <Figure
      y={HEIGHT / 2 + 24}
      scale={0.7}
      playing="idle"
      has={[new Inhabitant('attack', 4)]}
      bind={[ui, 'm_leader']}
    />
  );
  // Both sides of the strip mirror each other round the sword, at 98 and 214, so a change on one
  // side needs its twin on the other.
  return (
    <Dialog
      width={650}
      height={HEIGHT}
      guests={{ who: leader, room: 230 }}
      bindTitle={[ui, 'm_titleLabel']}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Heading y={240} width={INNER} text={t('Extra.enemy')} />
      <Row
        name="enemies"
        y={146}
        width={INNER}
        height={128}
        gap={10}
        justify="center"
        resizes={false}
        bind={[ui, 'm_iconLayout']}
      />
      <Part of="panel_inset" y={38} width={INNER} height={60}>
        <Text x={-214} width={130} height={36} size={23} ink={QUIET} text={t('caption.ourSide')} />
        <Text x={-98} width={110} height={40} size={29} ink={GOOD} bind={[ui, 'm_ownPowerLabel']} />
        <Picture width={56} height={56} frame="main:sword" />
        <Text x={98} width={110} height={40} size={29} ink={TOO_DEAR} bind={[ui, 'm_enemyPowerLabel']} />
        <Text x={214} width={130} height={36} size={23} ink={QUIET} text={t('caption.enemySide')} />
      </Part>
      <Heading y={-34} width={INNER} text={t('Extra.reward')} />
      <Row name="prizes" y={-120} width={INNER} height={120} gap={14} justify="center" resizes={false}>
        <Goods bind={[ui.m_prizes, 0]} />
        <Goods bind={[ui.m_prizes, 1]} />
      </Row>
      <Action kind="main" size="L" y={-254} text={t('Extra.fight')} bind={[ui, 'm_fightBtn']} />
    </Dialog>
  );
});
