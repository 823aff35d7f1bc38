/*
 * Lays out one week of sign-in as a narrow title panel and seven day cards, which are handed
 * week.m_itemCells.
 */
import { tones } from '@art/palette';
import { Box, prefab, Text } from '@engine';
import { UINewSignWindowItem } from '@game/ui/UISign/UINewSignWindowItem';
import { Part, SignCard } from '../../kit';

/**
 * A step of 86 leaves 5 between cards. The seventh stands at -242 + 6 × 86 = 274 and ends at
 * 314.5, inside the half width of 320.
 */
const CARD = { width: 81, height: 136, step: 86 };

export default prefab(UINewSignWindowItem, (week) => (
  <Box name="week" width={640} height={CARD.height + 12}>
    <Part of="panel_dark" x={-304} width={34} height={CARD.height}>
      <Text width={30} height={CARD.height - 10} size={21} ink={tones.gold.hi} bind={[week, 'm_titleLabel']} />
    </Part>
    {Array.from({ length: 7 }, (_, day) => (
      <SignCard x={-242 + day * CARD.step} width={CARD.width} height={CARD.height} into={week.m_itemCells} />
    ))}
  </Box>
));
