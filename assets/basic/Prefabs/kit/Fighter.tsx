/*
 * Builds the nodes of a fighter and the row of his skill icons. `Fighter` fills the fields of a
 * `FightFigure` that exists already, and does not add it to the node. Its boxes are nested so that
 * moving `m_recoil` or `m_step` carries model, life bar and icons along, while the shadow outside
 * them stays. `FightSkills` makes its own component and hands it out.
 */
import { SNOW } from '@art/palette';
import { type Bind, Box, type BoxProps, Figure, fill, type Node, Picture, ProgressBar, SignRow, Text } from '@engine';
import type { FightFigure } from '@game/ui/UIFight/FightFigure';
import { UIFightInfo_Skill } from '@game/ui/UIFight/UIFightInfo_Skill';
import { UIFightInfo_SkillIcon } from '@game/ui/UIFight/UIFightInfo_SkillIcon';
import { onPicture } from './looks';

/**
 * The bar's outer length. The fill is 5 shorter and begins at -44 + 2.5 = -41.5, so 2.5 stay free
 * at each end.
 */
const LIFE = 88;

/** A fighter on the battlefield; the node's place is between his feet. */
export function Fighter({ figure }: { figure: FightFigure }): Node {
  const life = new ProgressBar();
  // Must match the width of the fill below, or a full bar would end short of its frame or beyond
  // it.
  life.totalLength = LIFE - 5;
  life.leastLength = 10;
  figure.m_hpBar = life;
  // Set before the nodes are built, because the "number" box below reads it from the figure to
  // take it as its component.
  figure.m_hpNumber = new SignRow();
  return (
    <Box name="fighter">
      <Picture name="shadow" y={2} frame="fight:shadow" bindNode={[figure, 'm_shadow']} />
      <Box name="recoil" bind={[figure, 'm_recoil']}>
        <Box name="step" bind={[figure, 'm_step']}>
          <Figure name="model" anchor={[0.5, 0]} bind={[figure, 'm_model']} />
          <Box name="over" bind={[figure, 'm_over']}>
            <Picture name="hpbar" frame="fight:life" has={[life]} bindNode={[figure, 'm_hpNode']}>
              <Picture
                name="fill"
                anchor={[0, 0.5]}
                x={-LIFE / 2 + 2.5}
                width={LIFE - 5}
                height={10}
                bind={[figure, 'm_hpFill']}
                bindNode={[life, 'bar']}
              />
              <Box name="number" has={[figure.m_hpNumber]} />
              <Picture name="sweat" x={LIFE / 2 + 8} y={-22} frame="fight:sweat" bindNode={[figure, 'm_sweat']} />
            </Picture>
            <Box name="skillIcons" y={26} bind={[figure, 'm_skillIcons']} />
          </Box>
        </Box>
      </Box>
    </Box>
  );
}

/** The arts of a fighter, side by side; the node's place is the middle of the first. */
export function FightSkills<Owner>({
  size,
  gap,
  isOnCard = false,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  /**
   * The edge of one slot; text and lock grow with it. At 50 the level is written in size 13 and
   * the lock is 28 wide.
   */
  size: number;
  gap: number;
  /**
   * Makes the level text invisible but still binds it, so the icon's component has its label in
   * either case.
   */
  isOnCard?: boolean;
  bind: Bind<Owner, UIFightInfo_Skill>;
}): Node {
  const skills = new UIFightInfo_Skill();
  // Always three slots, however many skills there are. With size 60 and gap 6 they stand at 0, 66
  // and 132, and their components enter `m_icons` in the same order.
  const slots = [0, 1, 2].map((index) => {
    const icon = new UIFightInfo_SkillIcon();
    icon.isOnCard = isOnCard;
    skills.m_icons.push(icon);
    return (
      <Box name="skill" x={index * (size + gap)} width={size} height={size} has={[icon]}>
        <Picture name="icon" width={size} height={size} bind={[icon, 'm_icon']} />
        <Text
          name="level"
          y={-size * 0.4}
          width={size * 1.1}
          height={size * 0.42}
          size={size * 0.26}
          // On a card the text would be too small to read.
          opacity={isOnCard ? 0 : 255}
          ink={SNOW}
          outline={onPicture.outline}
          bind={[icon, 'm_levelLabel']}
        />
        <Picture name="lock" width={size * 0.56} height={size * 0.56} frame="main:lock" bindNode={[icon, 'm_lock']} />
      </Box>
    );
  });
  // Only now does the owner get the component, with all three icons in it.
  fill(bind, skills);
  return (
    <Box {...props} name={props.name ?? 'skills'} has={[skills]}>
      {slots}
    </Box>
  );
}
