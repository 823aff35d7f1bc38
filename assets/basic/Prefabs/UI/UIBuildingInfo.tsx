/*
 * Builds the dialog that breaks a building's figures down into the factors behind them: cash, work
 * time, cost and auto. Each figure is a panel made by section, with its result at the upper right
 * and its factors below, and factor makes one name and value pair. Both take bind pairs and pass
 * them on to the labels, so the window can later write the numbers without knowing the layout.
 */
import { type Bind, Box, type Children, type Label, type Node, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIBuildingInfo } from '@game/ui/UITerritory/UIBuildingInfo';
import { Auto, Dialog, GOOD, Part, QUIET } from '../kit';

const INNER = 540;
/**
 * The panels' content keeps 22 from either side, which gives -248 here and 248 for RIGHT.
 */
const LEFT = -INNER / 2 + 22;
const RIGHT = INNER / 2 - 22;

/** One figure of the building with the factors that make it below. */
function section({
  caption,
  icon,
  y,
  height = 100,
  result,
  children,
}: {
  /**
   * Serves as the node's name too, so that name changes with the language.
   */
  caption: string;
  icon: string;
  y: number;
  /**
   * The default has room for one row of factors; cash passes 158 to fit two.
   */
  height?: number;
  /**
   * Left out where the result is not a plain label: the auto panel draws its own Auto mark in that
   * corner.
   */
  result?: Bind<UIBuildingInfo, Label>;
  children?: Children;
}): Node {
  // The caption line stays 30 below the panel's upper edge at either height: y is 20 for 100 and
  // 49 for 158. Children are placed from the panel's centre, so their y has to be chosen with the
  // height in mind.
  const top = height / 2 - 30;
  return (
    <Part of="panel" name={caption} y={y} width={INNER} height={height}>
      <Picture x={LEFT + 18} y={top} width={40} height={40} frame={icon} />
      <Text anchor={[0, 0.5]} x={LEFT + 48} y={top} width={270} height={38} align="left" size={27} text={caption} />
      {result && (
        <Text
          anchor={[1, 0.5]}
          x={RIGHT}
          y={top}
          width={170}
          height={40}
          align="right"
          size={32}
          ink={GOOD}
          bind={result}
        />
      )}
      {children}
    </Part>
  );
}

/** A factor: its name, and how much it is. */
function factor(caption: string, x: number, y: number, bind: Bind<UIBuildingInfo, Label>): Node {
  // The name grows from the left edge and the value ends at 226, so a pair takes 226 in width.
  // Placed at LEFT it ends at -22, which leaves 46 before the second column at 24.
  return (
    <Box name="factor" x={x} y={y}>
      <Text anchor={[0, 0.5]} width={124} height={30} align="left" size={23} ink={QUIET} text={caption} />
      <Text anchor={[1, 0.5]} x={226} width={100} height={30} align="right" size={24} bind={bind} />
    </Box>
  );
}

export default prefab(UIBuildingInfo, (ui) => {
  const second = 24;
  // Built ahead of the tree because this one node is needed twice, as a child of the cash panel
  // and as a reference in the window. Calling factor again in the list would make another node,
  // and the window would then hold one that is not on the screen.
  const skill = factor(t('Extra.skill'), second, -50, [ui, 'm_skillMulti']);
  // The window gets the whole row here, name and value, while m_skillMulti is just the value's
  // label.
  ui.m_outputSkill = skill;
  // The four panels are placed by hand with gaps of 10 to 12: cash covers 249 to 91, work time 79
  // to -21, cost -31 to -131 and auto -141 to -241. Changing one height means moving those below
  // it. The plate with the skill's output lies over the cash panel and starts inactive.
  return (
    <Dialog width={640} height={650} host="abacus" bindTitle={[ui, 'm_buildingName']} bindClose={[ui, 'm_closeBtn']}>
      {section({
        caption: t('Extra.cash'),
        icon: 'main:ico_pocke_coin',
        y: 170,
        height: 158,
        result: [ui, 'm_output'],
        children: [
          factor(t('Extra.base'), LEFT, -10, [ui, 'm_baseOutput']),
          factor(t('Extra.hero'), second, -10, [ui, 'm_heroMulti']),
          factor(t('Extra.level'), LEFT, -50, [ui, 'm_levelMulti']),
          skill,
        ],
      })}
      {section({
        caption: t('Extra.worktime'),
        icon: 'main:clock',
        y: 29,
        result: [ui, 'm_timer'],
        children: factor(t('Extra.base'), LEFT, -22, [ui, 'm_baseTimer']),
      })}
      {section({
        caption: t('Extra.cost'),
        icon: 'main:up',
        y: -81,
        result: [ui, 'm_cost'],
        children: factor(t('Extra.base'), LEFT, -22, [ui, 'm_baseCost']),
      })}
      {section({
        caption: t('Extra.auto'),
        icon: 'main:auto',
        y: -191,
        children: [
          factor(t('Extra.heroLevel'), LEFT, -22, [ui, 'm_herolevel']),
          <Auto anchor={[0, 0.5]} x={RIGHT - 104} y={18} bind={[ui, 'm_auto']} />,
        ],
      })}
      <Tap name="skills" x={54} y={219} width={90} height={84} bind={[ui, 'm_outputSkillBtn']}>
        <Part of="disc_info" scale={0.56} />
      </Tap>
      <Part of="plate" x={20} y={164} width={250} active={false} bindNode={[ui, 'm_outputSkillGroup']}>
        <Text x={-40} width={140} height={34} size={23} ink="#fbf6ea" text={t('caption.outputSkill')} />
        <Text x={76} width={80} height={34} size={25} ink="#fbf6ea" bind={[ui, 'm_outputSkillMulti']} />
      </Part>
    </Dialog>
  );
});
