/*
 * Lays out one chapter of the long scroll as a tall card. A sketch lies at the bottom with the
 * coloured painting over it in a clipped canvas, and above them come the layers for a finished
 * chapter, the painter at work, the current chapter with its rewards and fight button, and the end
 * of the scroll. Badge, level and lock come last, so no layer covers them. The item holds the
 * nodes and decides which of them are seen.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Clip, Figure, Picture, Plate, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { UIWulinDuplicateItem } from '@game/ui/UIJianghu/UIWulinDuplicateItem';
import { Action, Goods, onPicture, Part, Person } from '../../kit';

const WIDTH = UIWulinDuplicateItem.Width;
/**
 * The same as the height of the scroll that holds the cards. Heights are counted from the top, so
 * 450 is the middle, and 850 for the fight button becomes -400.
 */
const HEIGHT = 900;
/** Height from the upper edge, as the middle sees it. */
const down = (y: number) => HEIGHT / 2 - y;

/**
 * The canvas hangs from the card's left edge, and the painting inside is shifted by half the width
 * to lie exactly over the sketch. Making the canvas narrower therefore uncovers the sketch from
 * the right while the painting stays in place; with a centred anchor it would slide. In the
 * current chapter, the rewards are centred at -186 - 76 = -262 and end at -314, 5 above the limit
 * pill, so a larger tile would run into it. The lock plate shares that pill's height, so the two
 * shouldn't be visible together.
 */
export default prefab(UIWulinDuplicateItem, (item) => (
  <Tap name="UIWulinDuplicateItem" width={WIDTH} height={HEIGHT} bind={[item, 'm_button']}>
    <Picture width={WIDTH} height={HEIGHT} bind={[item, 'm_sketch']} />
    <Box
      name="canvas"
      anchor={[0, 0.5]}
      x={-WIDTH / 2}
      width={WIDTH}
      height={HEIGHT}
      has={[new Clip()]}
      bind={[item, 'm_canvas']}
    >
      <Picture x={WIDTH / 2} width={WIDTH} height={HEIGHT} bind={[item, 'm_painting']} />
    </Box>
    <Box name="finished" bindNode={[item, 'm_finishedNode']}>
      <Plate width={WIDTH} height={HEIGHT} fill="#efe4cf" opacity={75} />
      <Part of="seal" x={70} y={down(750)} scale={1.3} angle={9}>
        <Text width={72} height={56} size={30} ink="#fbf6ea" text={t('Extra.taskDone')} />
      </Part>
    </Box>
    <Box name="painter" bind={[item, 'm_painter']}>
      <Picture x={26} y={down(486)} frame="Textures/jianghu/stroke_of_colour" />
      <Person who="ink" x={14} y={down(742)} scale={0.56} trick="attack" rest={3} />
    </Box>
    <Box name="current" bind={[item, 'm_currentNode']}>
      <Part of="glow" y={down(450)} scale={2.6} color="#ffe1a0" opacity={140} />
      <Part of="fade" y={down(HEIGHT - 190)} width={WIDTH} height={380} color="#1d1420" />
      <Figure
        y={down(590)}
        scale={[-0.76, 0.76]}
        playing="idle"
        has={[new Inhabitant('win', 8)]}
        bind={[item, 'm_traveller']}
      />
      <Box name="rewards" y={down(636)} bind={[item, 'm_rewardNode']}>
        <Text
          anchor={[0, 0.5]}
          x={-WIDTH / 2 + 26}
          width={200}
          height={36}
          align="left"
          size={27}
          ink={tones.gold.hi}
          outline={onPicture.outline}
          text={t('Extra.reward')}
        />
        {[0, 1].map((place) => (
          <Goods x={-WIDTH / 2 + 76 + place * 116} y={-76} size={104} bind={[item.m_rewards, place]} />
        ))}
      </Box>
      <Part of="pill" y={down(790)} width={WIDTH - 40} height={42}>
        <Text width={WIDTH - 70} height={34} size={24} ink={tones.gold.lt} bind={[item, 'm_limitLabel']} />
      </Part>
      <Action size="S" y={down(850)} width={WIDTH - 60} text={t('Extra.challenge')} bind={[item, 'm_fightBtn']} />
      <Picture name="frame" frame="Textures/jianghu/scroll_frame" />
    </Box>
    <Box name="end" bindNode={[item, 'm_endNode']}>
      <Plate width={WIDTH} height={HEIGHT} fill="#efe4cf" opacity={150} />
      <Person who="ink" y={down(600)} scale={0.7} trick="win" rest={4} />
      <Text y={down(700)} width={WIDTH - 36} height={120} size={27} text={t('jianghu.scrollFull')} />
    </Box>
    <Part of="level_jade" x={-WIDTH / 2 + 58} y={down(56)} scale={1.45} bind={[item, 'm_badge']}>
      <Text width={38} height={34} size={24} ink={SNOW} outline={onPicture.outline} bind={[item, 'm_chapterLabel']} />
    </Part>
    <Part of="pill" x={WIDTH / 2 - 70} y={down(54)} width={100} height={48} bindNode={[item, 'm_levelNode']}>
      <Text width={86} height={38} size={27} ink={tones.gold.hi} bind={[item, 'm_levelLabel']} />
    </Part>
    <Part of="plate" y={down(792)} width={WIDTH - 90} bindNode={[item, 'm_lockNode']}>
      <Picture x={-WIDTH / 2 + 82} width={50} height={50} frame="main:lock" />
      <Text x={24} width={WIDTH - 180} height={44} size={26} ink={tones.gold.hi} text={t('Extra.locked')} />
    </Part>
  </Tap>
));
