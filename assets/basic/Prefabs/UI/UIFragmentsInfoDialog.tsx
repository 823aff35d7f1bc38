import { prefab, Text, Use } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFragmentsInfoDialog } from '@game/ui/UIHero/UIFragmentsInfoDialog';
import { Action, Dialog, Disc, Meter, Part, Person, QUIET } from '../kit';
import item from '../UI_Items/UIBackpackItem';

const HEIGHT = 620;
const INNER = 540;
const TOP = HEIGHT / 2;
const TEXT_X = -110;

/** The mender, who puts the shards together. */
const mender = <Person who="plank" x={-150} y={TOP - 16} scale={0.62} looks="right" trick="attack" rest={5} />;

export default prefab(UIFragmentsInfoDialog, (ui) => (
  <Dialog
    width={650}
    height={HEIGHT}
    title={t('Extra.itemInfo')}
    guests={{ who: mender, room: 210 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Part of="panel" y={TOP - 158} width={INNER} height={180}>
      <Use prefab={item} x={-190} bind={[ui, 'm_item']} />
      <Text
        anchor={[0, 0.5]}
        x={TEXT_X}
        y={54}
        width={260}
        height={40}
        align="left"
        size={30}
        bind={[ui, 'm_nameLabel']}
      />
      <Text
        anchor={[1, 0.5]}
        x={254}
        y={54}
        width={96}
        height={34}
        align="right"
        size={24}
        ink={QUIET}
        bind={[ui, 'm_qualityLabel']}
      />
      <Text
        anchor={[0, 0.5]}
        x={TEXT_X}
        y={-22}
        width={362}
        height={96}
        align="left"
        size={24}
        bind={[ui, 'm_desLabel']}
      />
    </Part>
    <Text y={TOP - 286} width={INNER} height={36} size={26} ink={QUIET} text={t('Extra.useNum')} />
    <Disc of="disc_minus" x={-160} y={TOP - 346} bind={[ui, 'm_reduceBtn']} />
    <Meter y={TOP - 346} width={210} bind={[ui, 'm_progress']} bindText={[ui, 'm_progressLabel']} />
    <Disc of="disc_plus" x={160} y={TOP - 346} bind={[ui, 'm_addBtn']} />
    <Action kind="second" size="S" x={-246} y={TOP - 346} width={80} text="-5" bind={[ui, 'm_minBtn']} />
    <Action kind="second" size="S" x={246} y={TOP - 346} width={84} text={t('Extra.max')} bind={[ui, 'm_maxBtn']} />
    <Action size="L" y={TOP - 490} text={t('Extra.use')} bind={[ui, 'm_useBtn']} />
  </Dialog>
));
