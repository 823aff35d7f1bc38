/*
 * Lays out a full page with a sideways scroll of chapters between two bands of silk, a note about
 * the daily reset and a sleeping donkey below. The scroll is empty here: the window is given the
 * chapter prefab and the scroll view, and no chapter is placed in the layout itself.
 */
import { INK, tones } from '@art/palette';
import { Box, Picture, Plate, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Breathes } from '@game/ui/common/Breathes';
import { UIWulinDuplicateDialog } from '@game/ui/UIJianghu/UIWulinDuplicateDialog';
import { Hall, Part } from '../kit';
import chapter from '../UI_Items/Jianghu/UIWulinDuplicateItem';

/**
 * The height equals that of a chapter card, 900, so change the two together.
 */
const SCROLL = { y: 7, height: 900 };
/**
 * The indigo plate is 10 less than this, which leaves a rim of 5 in ink along both long edges.
 */
const EDGE = 38;
/** Where short screens make it smaller, the scroll still reaches from side to side. */
const WIDTH = 750 + 2 * UIWulinDuplicateDialog.Beyond;

/** The silk along one side of the scroll. */
const silk = (side: 1 | -1) => {
  // The band lies just outside the scroll: 7 + 450 + 19 = 476 above, 7 - 450 - 19 = -462 below.
  // The stripes use the same sign, so the light one faces outward at both ends.
  const y = SCROLL.y + side * (SCROLL.height / 2 + EDGE / 2);
  return (
    <Box name="silk" y={y}>
      <Plate width={WIDTH} height={EDGE} fill={INK} />
      <Plate width={WIDTH} height={EDGE - 10} fill={tones.indigo.base} />
      <Plate y={side * 11} width={WIDTH} height={5} fill={tones.indigo.lt} />
      <Plate y={side * -6} width={WIDTH} height={4} fill={tones.gold.base} />
    </Box>
  );
};

export default prefab(UIWulinDuplicateDialog, (ui) => {
  ui.m_itemPrefab = chapter;
  return (
    <Hall
      name="UIWulinDuplicateDialog"
      picture="Textures/page/paper"
      bindTitle={[ui, 'm_title']}
      bindClose={[ui, 'm_closeBtn']}
      bindInfo={[ui, 'm_helpBtn']}
    >
      {silk(1)}
      {silk(-1)}
      <Scroll
        name="chapters"
        y={SCROLL.y}
        width={WIDTH}
        height={SCROLL.height}
        horizontal
        bind={[ui, 'm_scrollView']}
      />
      <Part of="pill" y={-555} width={420} height={56} bindNode={[ui, 'm_resetNote']}>
        <Picture x={-176} width={48} height={48} frame="main:clock" />
        <Text x={22} width={340} height={42} size={26} ink={tones.gold.lt} text={t('Extra.dailyReset')} />
      </Part>
      {/* The donkey that carries the luggage, asleep by the wayside: long phones see all of it, others nothing. */}
      <Picture y={-748} scale={0.85} width={440} height={150} frame="Textures/jianghu/wayside">
        <Picture
          anchor={[0.5, 0]}
          x={60}
          y={-66}
          width={150}
          height={160}
          frame="Textures/jianghu/donkey"
          has={[new Breathes()]}
        />
      </Picture>
    </Hall>
  );
});
