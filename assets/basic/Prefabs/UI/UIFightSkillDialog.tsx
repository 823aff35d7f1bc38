import type { Node } from '@engine';
import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFightSkillDialog } from '@game/ui/UIFight/UIFightSkillDialog';
import { Action, Dialog, Part, Person, QUIET } from '../kit';

const HEIGHT = 600;
const INNER = 570;
const LEFT = -INNER / 2 + 152;
const words = { anchor: [0, 0.5], x: LEFT, width: INNER - 172, align: 'left' } as const;

/** A remedy from the doctor's box, with its button. */
const remedy = (ui: UIFightSkillDialog, button: 'm_ad1Btn' | 'm_ad2Btn', picture: string, name: string): Node => (
  <Part of="panel_good" name={picture} y={button === 'm_ad1Btn' ? 112 : -122} width={INNER} height={222}>
    <Part of="glow" x={-INNER / 2 + 80} scale={1.5} />
    <Picture x={-INNER / 2 + 80} frame={`fight:${picture}`} />
    <Text {...words} y={82} height={42} size={29} text={t(`jianghu.${name}`)} />
    <Text {...words} y={35} height={54} size={23} ink={QUIET} text={t(`jianghu.${name}Desc`)} />
    <Action kind="video" x={LEFT + 120} y={-55} text={t('jianghu.use')} bind={[ui, button]} />
  </Part>
);

export default prefab(UIFightSkillDialog, (ui) => (
  <Dialog
    width={650}
    height={HEIGHT}
    title={t('jianghu.fightSKillTip')}
    guests={{ who: <Person who="herb" y={HEIGHT / 2 + 16} scale={0.58} trick="attack" rest={5} />, room: 200 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    {remedy(ui, 'm_ad1Btn', 'ointment', 'duanxugao')}
    {remedy(ui, 'm_ad2Btn', 'pill', 'baomingdan')}
  </Dialog>
));
