import { type Bind, type Button, type Label, type Node, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFightFailDialog } from '@game/ui/UIFight/UIFightFailDialog';
import { Action, defeatTitle, FightResult, FoeRow, Heading, Part, QUIET } from '../kit';

const INNER = 566;

/** A piece of advice that can be followed at once. */
function Advice<Owner>(props: {
  y: number;
  of: 'row_jade' | 'row_gold' | 'row_indigo';
  icon: string;
  text: string;
  /** Fixed, or written by the window. */
  note?: string;
  bindNote?: Bind<Owner, Label>;
  bind: Bind<Owner, Button>;
}): Node {
  return (
    <Tap name="advice" y={props.y} width={INNER} height={80} bind={props.bind}>
      <Part of={props.of} width={INNER} height={80} />
      <Picture x={-224} y={4} width={60} height={60} frame={props.icon} />
      <Text x={10} y={17} width={380} height={38} size={28} align="left" text={props.text} />
      <Text
        x={10}
        y={-15}
        width={380}
        height={30}
        size={21}
        ink={QUIET}
        align="left"
        text={props.note}
        bind={props.bindNote}
      />
      <Picture x={238} y={4} width={42} height={42} frame="main:arrow" />
    </Tap>
  );
}

export default prefab(UIFightFailDialog, (ui) => (
  <FightResult
    isWon={false}
    height={640}
    ring={<Picture name="title" width={360} height={330} frame={defeatTitle()} />}
    bindPeople={[ui, 'm_people']}
    bindRibbon={[ui, 'm_ribbonLabel']}
    button={<Action kind="second" size="L" text={t('Extra.allright')} bind={[ui, 'm_confirmBtn']} />}
  >
    <Heading y={-82} width={INNER} text={t('fight.beaten')} />
    <FoeRow y={-164} icons={ui.m_enemyIcons} />
    <Heading y={-282} width={INNER} text={t('Extra.tip')} />
    <Advice
      y={-352}
      of="row_indigo"
      icon="main:refresh"
      text={t('Extra.embatle')}
      note={t('fight.otherPlaces')}
      bind={[ui, 'm_embatleBtn']}
    />
    <Advice
      y={-442}
      of="row_jade"
      icon="main:hero"
      text={t('Extra.upgradeHero')}
      bindNote={[ui, 'm_practiceNote']}
      bind={[ui, 'm_upgradeBtn']}
    />
    <Advice
      y={-532}
      of="row_gold"
      icon="main:chestGold"
      text={t('Extra.usePowerfulHero')}
      bindNote={[ui, 'm_mastersNote']}
      bind={[ui, 'm_usePowerfulHeroBtn']}
    />
  </FightResult>
));
