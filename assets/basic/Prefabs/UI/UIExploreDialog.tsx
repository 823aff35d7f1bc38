import { tones } from '@art/palette';
import { Box, Picture, Plate, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UIExploreDialog } from '@game/ui/UIJianghu/UIExploreDialog';
import { Disc, Part, Plaque } from '../kit';
import site from '../UI_Items/Jianghu/UIExploreItem';

/** From the screen's upper edge to the turf. */
const HILL = 250;
/** What the hill's picture has above and below that, for tall phones and hanging turf. */
const [SKY, TURF] = [212, 34];

export default prefab(UIExploreDialog, (ui) => {
  ui.m_itemPrefab = site;
  return (
    <Box name="UIExploreDialog" width={750} height={1334} blocks>
      <Plate name="depth" fill="#433a48" edges={{ left: 0, right: 0, top: 0, bottom: 0 }} />
      <Box name="safe" edges={{}} has={[new MenuSafeArea({ bottomEnabled: false })]}>
        <Scroll name="sites" edges={{ left: 0, right: 0, top: HILL, bottom: 0 }} bind={[ui, 'm_scrollView']} />
        <Picture
          name="hill"
          width={750}
          height={SKY + HILL + TURF}
          frame="Textures/jianghu/tomb_hill"
          edges={{ top: -SKY, middleX: 0 }}
        />
        <Box name="title" edges={{ top: 60, middleX: 0 }}>
          <Part of="plate" y={-62} width={226} height={58}>
            <Text y={-6} width={196} height={36} size={26} ink={tones.gold.hi} bind={[ui, 'm_duilieLabel']} />
          </Part>
          <Plaque width={340} text={t('Extra.explore')} />
          <Disc of="disc_close" x={321} bind={[ui, 'm_closeBtn']} />
        </Box>
      </Box>
    </Box>
  );
});
