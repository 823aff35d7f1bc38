/*
 * Lays out the full-screen greeting for a newly won hero: the figure under a ribbon, the name on a
 * plaque, and a sheet with quality, camp, greeting, properties and skills above the confirm
 * button. The ground is pinned to the screen's four edges, while the rest sits in a content box
 * with a FitsScreen component. The texts about the hero have no content here; the screen reaches
 * them through the bound fields.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Figure, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { FitsScreen } from '@game/ui/common/FitsScreen';
import { UIHeroUnlock } from '@game/ui/UIHero/UIHeroUnlock';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { Action, HeroProperties, onPicture, Part, Skills, TITLE_FONT } from '../kit';

const INNER = 614;
/**
 * Used both for the height of the foreground box and for FitsScreen, and the two have to agree.
 * The content is laid out for it: half is 590, with the ribbon at 550 near the top and the foot of
 * the sheet at -548, which is -282 less half of 532.
 */
const HEIGHT = 1180;

/**
 * The outer box blocks touches for what lies behind it. The figure's negative x scale of -1.12
 * mirrors it without changing its proportions, so a new size has to be set in both numbers with
 * the sign kept.
 */
export default prefab(UIHeroUnlock, (ui) => (
  <Box name="UIHeroUnlock" width={750} height={1334} blocks>
    <Picture
      name="ground"
      width={750}
      height={1334}
      frame="Textures/hero/bg_hero_get_01"
      edges={{ left: 0, right: 0, top: 0, bottom: 0 }}
      bind={[ui, 'm_ground']}
    />
    <Box name="fgContainer" width={750} height={HEIGHT}>
      <Box name="content" has={[new FitsScreen(HEIGHT)]}>
        <Figure name="hero" y={70} scale={[-1.12, 1.12]} has={[new Inhabitant('win', 4)]} bind={[ui, 'm_model']} />
        <Part of="ribbon_gold" y={550} width={330} bind={[ui, 'm_ribbon']}>
          <Text width={310} height={50} size={34} ink={SNOW} outline={onPicture.outline} text={t('Extra.getNewHero')} />
        </Part>
        <Part of="plaque" y={26} width={420}>
          <Text
            y={2}
            width={350}
            height={60}
            size={42}
            font={TITLE_FONT}
            ink={tones.gold.hi}
            bind={[ui, 'm_nameLabel']}
          />
        </Part>
        <Part of="sheet" y={-282} width={682} height={532} />
        <Box name="kind" y={-62}>
          <Part of="pill" x={-90} width={140} height={44}>
            <Text width={120} height={38} size={27} bind={[ui, 'm_qualityLabel']} />
          </Part>
          <Picture x={22} width={44} height={44} bind={[ui, 'm_campIcon']} />
          <Text anchor={[0, 0.5]} x={52} width={240} height={40} align="left" size={28} bind={[ui, 'm_campLabel']} />
        </Box>
        <Text y={-122} width={INNER} height={66} size={27} ink={tones.lacquer.lt} bind={[ui, 'm_greetingLabel']} />
        <HeroProperties y={-228} width={INNER} bind={[ui, 'm_property']} />
        <Skills x={-INNER / 2} y={-348} size={86} nameWidth={106} gap={18} bind={[ui, 'm_skill']} />
        <Action name="leave" size="L" y={-460} width={360} text={t('Extra.comfrim')} bind={[ui, 'm_confirmBtn']} />
      </Box>
    </Box>
  </Box>
));
