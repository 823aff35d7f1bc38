/*
 * Builds the card of a treasure chest. The function chestCard makes the whole tree and binds it to
 * the component, and the default export calls it with the chest to the left. UIShopItem_Treasure2
 * calls it with side 1 and extra children, so a change here shows in both chests.
 */
import { SNOW, tones } from '@art/palette';
import { Box, type Children, type Node, Picture, prefab, Rich, Text } from '@engine';
import { UIShopItem_Treasure1 } from '@game/ui/UIShop/UIShopItem_Treasure1';
import { Action, Choice, Disc, onPicture, PAPER, Part, QUIET } from '../../kit';

const WIDTH = 350;
const HEIGHT = 262;
/**
 * Edge of the content on either side: 175 - 18 = 157. The switch is 140 wide, so a centre at -157
 * + 70 puts its left side there.
 */
const EDGE = WIDTH / 2 - 18;
/**
 * Shared by three buttons, which at x ±81 end at ±157, on EDGE. The diamond and token buttons have
 * the same place, so the component has to show one at a time.
 */
const BUTTON = { size: 'S', width: 152, y: -75 } as const;

/**
 * What a chest asks for, on a card below it. The chest stands on the counter of the stall, a little to the side of its
 * card: there the merchant has his place.
 */
export function chestCard(chest: UIShopItem_Treasure1, side: -1 | 1, children?: Children): Node {
  // The chest comes first so that the card covers its foot: at scale 0.62 the picture reaches down
  // to 206 - 80.6 = 125.4, below the card's top at 131. The children sit inside the scaled box and
  // so use the chest's own coordinates. The tips panel comes last, to lie over the chest when it
  // is shown.
  return (
    <Box name="UIShopItem_Treasure" width={WIDTH} height={HEIGHT}>
      <Box name="chest" x={side * 33} y={206} scale={0.62}>
        <Picture width={340} height={260} bind={[chest, 'm_icon']} />
        {children}
      </Box>
      <Part of="card" width={WIDTH} height={HEIGHT} />
      <Part of="ribbon_cinnabar" y={134} width={228} bind={[chest, 'm_ribbon']}>
        <Text
          y={3}
          width={200}
          height={46}
          size={30}
          ink={SNOW}
          outline={onPicture.outline}
          bind={[chest, 'm_nameLabel']}
        />
      </Part>
      <Disc of="disc_info" x={side * 142} y={302} scale={0.66} bind={[chest, 'm_explainBtn']} />
      <Rich y={74} width={WIDTH - 26} height={40} size={22} ground={PAPER} bind={[chest, 'm_lastMustGetRichText']} />
      <Choice x={-EDGE + 70} y={14} width={140} height={80} texts={['x1', 'x10']} bind={[chest, 'm_drawSwitch']} />
      <Text
        anchor={[1, 0.5]}
        x={EDGE}
        y={30}
        width={166}
        height={34}
        size={23}
        align="right"
        bind={[chest, 'm_lastTimesLabel']}
      />
      <Text
        anchor={[1, 0.5]}
        x={EDGE}
        y={0}
        width={166}
        height={30}
        size={23}
        align="right"
        ink={QUIET}
        bind={[chest, 'm_dailyTimesLabel']}
      />
      <Action {...BUTTON} name="free" kind="video" x={-81} bind={[chest, 'm_adBtn']} />
      <Action {...BUTTON} name="paid" kind="second" x={81} bind={[chest, 'm_diamondBtn']} />
      <Action {...BUTTON} name="paid" kind="second" x={81} bind={[chest, 'm_tokenBtn']} />
      <Part of="burst_cinnabar" x={146} y={-112} scale={0.68} bindNode={[chest, 'm_zhekouNode']}>
        <Text width={80} height={36} size={28} ink={SNOW} bind={[chest, 'm_zhekouLabel']} />
      </Part>
      <Part
        of="panel_dark"
        x={side * 20}
        y={236}
        width={280}
        height={144}
        active={false}
        bindNode={[chest, 'm_tipsNode']}
      >
        {(['m_rareHeroProbLabel', 'm_epicHeroProbLabel', 'm_legendHeroProbLabel'] as const).map((label, index) => (
          <Text y={40 - index * 40} width={250} height={36} size={25} ink={tones.gold.hi} bind={[chest, label]} />
        ))}
      </Part>
    </Box>
  );
}

export default prefab(UIShopItem_Treasure1, (chest) => chestCard(chest, -1));
