import { INK, SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, SignRow, Text } from '@engine';
import { UIDamageTipsItem } from '@game/ui/UIFight/UIDamageTipsItem';

export default prefab(UIDamageTipsItem, (item) => {
  item.m_numerals = new SignRow();
  return (
    <Box name="UIDamageTips1">
      <Picture name="burst" frame="fight:burst" bindNode={[item, 'm_burst']}>
        <Text
          name="critical"
          x={-6}
          y={44}
          size={28}
          ink={SNOW}
          outline={{ color: INK, width: 4 }}
          bind={[item, 'm_critLabel']}
        />
      </Picture>
      <Box name="number" has={[item.m_numerals]} />
      <Text
        name="miss"
        size={30}
        ink={tones.silver.dk}
        outline={{ color: SNOW, width: 5 }}
        angle={-4}
        bind={[item, 'm_missLabel']}
      />
    </Box>
  );
});
