/*
 * Lays out a gift in a steamer, with basket, steam, icon, lid and number stacked in that order and
 * the name below.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Particles, Picture, prefab, Text } from '@engine';
import { UISpecialGiftItem } from '@game/ui/UIShop/UISpecialGiftItem';
import { Part } from '../../kit';

/**
 * A function rather than one shared object, so that items do not share a particle component.
 */
const makeSteam = () =>
  new Particles({
    picture: 'gift:steam',
    rate: 0.9,
    limit: 4,
    life: [1.6, 2.4],
    speed: [26, 40],
    direction: [82, 98],
    spin: [-8, 8],
    size: [0.5, 0.8],
    endScale: 1.2,
    spreadX: 120,
    spreadY: 4,
  });

/**
 * Later nodes cover earlier ones. The lid, hidden at first, lies over the icon when shown, as it
 * measures 218 × 142 against 126 × 126; the pill follows it, so the number stays in view.
 */
export default prefab(UISpecialGiftItem, (item) => (
  <Box name="UISpecialGiftItem" width={190} height={236}>
    <Picture y={10} width={208} height={190} frame="gift:steamer" />
    <Box name="steam" y={40} has={[makeSteam()]} bind={[item, 'm_steamNode']} />
    <Picture y={34} width={126} height={126} bind={[item, 'm_icon']} />
    <Picture y={44} width={218} height={142} frame="gift:steamer_lid" active={false} bindNode={[item, 'm_lidNode']} />
    <Part of="pill" y={-30} width={122} height={42}>
      <Text width={108} height={36} size={26} ink={tones.gold.hi} bind={[item, 'm_numLabel']} />
    </Part>
    <Text
      y={-94}
      width={186}
      height={52}
      size={25}
      lineHeight={26}
      ink={SNOW}
      outline={{ color: tones.cinnabar.deep, width: 3.5 }}
      bind={[item, 'm_nameLabel']}
    />
  </Box>
));
