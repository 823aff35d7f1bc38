/*
 * Builds the challenge shop, where a toad sits among coins and ingots on the upper roller of a
 * paper sheet and the wares scroll below. Rays, glow, hoard and toad come before the sheet in the
 * tree, so the sheet is drawn over their lower parts; moving it earlier would leave them in front
 * of the paper. The window receives the ware prefab and the empty grid, and no ware is placed
 * here.
 */
import { tones } from '@art/palette';
import { Figure, Grid, Picture, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { UIChallengeShopDialog } from '@game/ui/UIJianghu/UIChallengeShopDialog';
import { Hall, Heading, Part, Price } from '../kit';
import ware from '../UI_Items/Jianghu/UIChallengeShopItem';

/**
 * The sheet's measures are the base for the rest: its upper edge, and so the roller, is at -105 +
 * 422 = 317, and the price, heading and hoard are placed from there.
 */
const SHEET = { width: 682, height: 844, y: -105 };
/**
 * 36 is kept free on either side, which gives 610.
 */
const INNER = SHEET.width - 72;
/** The upper roller, on which the toad sits. */
const ROLLER = SHEET.y + SHEET.height / 2;

/** The things beside the toad on the roller: place and size. */
const HOARD = [
  [-185, 70],
  [187, 74],
  [-257, 54],
  [261, 58],
] as const;

export default prefab(UIChallengeShopDialog, (ui) => {
  ui.m_itemPrefab = ware;
  // In the hoard, even places are coins and odd ones ingots, turned by 30, 16, 2 and -12. A piece
  // is raised by 0.46 of its size, a little less than half, so its foot dips behind the sheet.
  return (
    <Hall
      name="UIChallengeShopDialog"
      picture="Textures/jianghu/cliffs"
      title={t('Extra.mijing')}
      titleWidth={260}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Picture y={ROLLER + 100} frame="Textures/jianghu/toad_rays" />
      <Part of="glow" y={ROLLER + 100} scale={4.6} color="#fff2c0" opacity={190} />
      {HOARD.map(([x, size], index) => (
        <Picture
          x={x}
          y={ROLLER + size * 0.46}
          width={size}
          height={size}
          angle={30 - index * 14}
          frame={index % 2 ? 'main:ico_ingot_01' : 'main:ico_pocke_coin'}
        />
      ))}
      <Figure
        y={ROLLER + 4}
        scale={[0.94, 0.94]}
        figure="Actors/toad"
        playing="idle"
        has={[new Inhabitant()]}
        bind={[ui, 'm_toad']}
      />
      <Part of="sheet" y={SHEET.y} width={SHEET.width} height={SHEET.height} />
      <Price
        anchor={[0, 0.5]}
        x={-INNER / 2 + 4}
        y={ROLLER - 66}
        icon="main:shield"
        size={30}
        bind={[ui, 'm_integralNumLabel']}
      />
      <Part of="pill" x={INNER / 2 - 153} y={ROLLER - 66} width={306} height={48}>
        <Picture x={-129} width={38} height={38} frame="main:clock" />
        <Text x={20} width={250} height={36} size={24} ink={tones.gold.lt} bind={[ui, 'm_timeLabel']} />
      </Part>
      <Heading y={ROLLER - 126} width={INNER} text={t('Extra.tuijian')} />
      <Scroll name="wares" y={SHEET.y - 66} width={INNER + 10} height={SHEET.height - 190}>
        <Grid width={INNER + 10} columns={3} gap={8} padding={4} align="start" bindNode={[ui, 'm_content']} />
      </Scroll>
    </Hall>
  );
});
