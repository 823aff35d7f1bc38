/*
 * Lays out the skill tips as a column on a card, with the name first and then one block per level.
 * Root, ground and column are anchored at the bottom, so the tips extend upwards from their
 * position. UISkillTips reaches the blocks through m_rows.
 */
import { Box, Column, prefab, Rich, Text } from '@engine';
import { type SkillTipsRow, UISkillTips } from '@game/ui/UIHero/UISkillTips';
import { PAPER, Part, QUIET } from '../../kit';

const WIDTH = 430;
/**
 * Width for text, with a margin of 24 on either side: 430 - 48 = 382.
 */
const ROOM = WIDTH - 48;
/** The skill at its present level and at the next one. */
const LEVELS = 2;

export default prefab(UISkillTips, (tips) => (
  <Box name="UISkillTips" anchor={[0.5, 0]} width={WIDTH} zIndex={1}>
    <Part of="card" name="ground" anchor={[0.5, 0]} width={WIDTH} height={200} bindNode={[tips, 'm_bg']} />
    <Column name="list" anchor={[0.5, 0]} y={12} width={WIDTH} gap={6} bind={[tips, 'm_list']}>
      <Text name="name" width={ROOM} height={44} size={30} bind={[tips, 'm_nameLabel']} />
      {Array.from({ length: LEVELS }, (_, index) => {
        // Empty in spite of the cast, until the bind props below fill in node, level, unlock and
        // text. The levels need separate objects, or the second would overwrite the references of
        // the first.
        const row = {} as SkillTipsRow;
        tips.m_rows[index] = row;
        return (
          <Box name="level" anchor={[0.5, 1]} width={ROOM} height={90} bind={[row, 'node']}>
            <Text anchor={[0, 1]} x={-ROOM / 2} width={100} height={36} align="left" size={25} bind={[row, 'level']} />
            <Text
              anchor={[1, 1]}
              x={ROOM / 2}
              width={250}
              height={36}
              align="right"
              size={21}
              ink={QUIET}
              bind={[row, 'unlock']}
            />
            <Rich
              anchor={[0, 1]}
              x={-ROOM / 2}
              y={-38}
              width={ROOM}
              align="left"
              size={23}
              ground={PAPER}
              bind={[row, 'text']}
            />
          </Box>
        );
      })}
    </Column>
  </Box>
));
