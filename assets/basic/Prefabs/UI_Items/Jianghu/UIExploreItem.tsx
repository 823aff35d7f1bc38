/*
 * Lays out one tomb as a wide strip that can be in several states, with their parts stacked in the
 * same space. Exploring shows a walker, up to five heads, the time and a video button; receiving
 * shows a chest, three happy heroes and a claim button; otherwise there is the button to set out.
 * A dark cover with eyes and a lock goes over these. The item holds the node of each state and has
 * to keep them from showing together.
 */
import { tones } from '@art/palette';
import { Box, Figure, Picture, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Blink } from '@game/ui/UIJianghu/Blink';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { UIExploreItem } from '@game/ui/UIJianghu/UIExploreItem';
import { Action, Disc, Goods, HeroHead, Part, TITLE_FONT } from '../../kit';

const WIDTH = 750;
/**
 * The upper edge is at 104 and the lower at -104, so figures standing at -66 have 38 of ground in
 * front of them.
 */
const HEIGHT = 208;
/** The ground on which the figures stand. */
const FLOOR = -66;
/** The middle of what can be done. */
const RIGHT = 227;
/**
 * Spread first on each button, so that a kind written after it wins over 'main'. The buttons then
 * share one column, from 125 to 329.
 */
const ACTION = { kind: 'main', size: 'S', x: RIGHT, width: 204 } as const;

/** Pairs of eyes in the dark. */
const EYES = [
  [-262, -18, 0.8],
  [-206, -50, 0.55],
  [262, 34, 0.65],
] as const;

/**
 * The dark cover comes after the rest so that it hides them, and the title plate comes last so
 * that a locked tomb can still be read. The shards sit at -54, 0 and 54; adding 1 to their place
 * turns -1, 0, 1 into the list's 0, 1, 2.
 */
export default prefab(UIExploreItem, (item) => (
  <Box name="UIExploreItem" width={WIDTH} height={HEIGHT}>
    <Picture width={WIDTH} height={HEIGHT} bind={[item, 'm_picture']} />
    <Figure
      name="resident"
      x={40}
      y={FLOOR}
      scale={[0.32, 0.32]}
      playing="idle"
      has={[new Inhabitant('win', 9)]}
      bind={[item, 'm_resident']}
    />
    <Box name="exploring" bind={[item, 'm_exploringNode']}>
      <Figure name="walker" x={48} y={FLOOR} scale={[-0.32, 0.32]} playing="walk" bind={[item, 'm_walker']} />
      {[0, 1, 2, 3, 4].map((place) => (
        <HeroHead x={-306 + place * 66} y={-36} bind={[item.m_heads, place]} />
      ))}
      <Part of="pill" x={RIGHT} y={52} width={204} height={48} bindNode={[item, 'm_timeNode']}>
        <Picture x={-78} width={40} height={40} frame="main:clock" />
        <Text x={20} width={146} height={40} size={29} ink={tones.gold.lt} bind={[item, 'm_timeLabel']} />
      </Part>
      <Action {...ACTION} kind="video" y={-26} text={t('Extra.finishAtOnce')} bind={[item, 'm_adBtn']} />
    </Box>
    <Box name="receive" bind={[item, 'm_receiveNode']}>
      <Picture x={40} y={FLOOR + 66} width={150} height={150} frame="Textures/jianghu/tomb_chest" />
      {[0, 1, 2].map((place) => (
        <Figure
          name="hero"
          x={-252 + place * 92}
          y={FLOOR}
          scale={[-0.32, 0.32]}
          playing="idle"
          has={[new Inhabitant('win', 3)]}
          bind={[item.m_happy, place]}
        />
      ))}
      <Action {...ACTION} kind="claim" y={-4} text={t('Extra.get')} bind={[item, 'm_receiveBtn']} />
    </Box>
    <Tap name="shards" x={4} y={58} width={160} height={62} bind={[item, 'm_rewardIconContent']}>
      {[-1, 0, 1].map((place) => (
        <Goods x={place * 54} size={52} bind={[item.m_rewardIcons, place + 1]} />
      ))}
    </Tap>
    <Disc of="disc_info" scale={0.6} x={114} y={60} bind={[item, 'm_showRewardBtn']} />
    <Action {...ACTION} y={-4} text={t('jianghu.goExploring')} bind={[item, 'm_exploreBtn']} />
    <Box name="lock" bind={[item, 'm_lockNode']}>
      <Picture width={WIDTH} height={HEIGHT} frame="Textures/jianghu/tomb_dark" />
      <Box name="eyes" bind={[item, 'm_eyes']}>
        {EYES.map(([x, y, scale]) => (
          <Picture x={x} y={y} scale={scale} frame="Textures/jianghu/tomb_eyes" has={[new Blink()]} />
        ))}
      </Box>
      <Part of="plate" y={-14} width={350}>
        <Picture x={-140} width={50} height={50} frame="main:lock" />
        <Text x={24} width={266} height={44} size={26} ink={tones.gold.hi} bind={[item, 'm_unlockLabel']} />
      </Part>
    </Box>
    <Part of="plate" x={-220} y={58} width={232} height={56}>
      <Text width={206} height={42} size={27} font={TITLE_FONT} ink={tones.gold.hi} bind={[item, 'm_titleLabel']} />
    </Part>
  </Box>
));
