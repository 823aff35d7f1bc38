/*
 * Builds the story scene: a darkened screen, the speaker behind a sheet with his words, a plaque
 * with his name, and a button to skip. The order of the layers carries the control: the mask
 * blocks what is below, a tap over the whole screen continues the talk, and the corner with the
 * skip button comes after it. Speaker, words and name are bound to the window, which changes them
 * as the talk goes on.
 */
import { SNOW, tones } from '@art/palette';
import { talkSize } from '@art/people/cardSize';
import { Box, type Edges, Picture, Plate, prefab, Rich, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UIPlot } from '@game/ui/UIPlot/UIPlot';
import { Action, onPicture, Part, Plaque } from '../kit';

/**
 * Hung by its upper edge: its middle lies at 358 - 119 = 239, so the sheet covers 358 down to 120
 * above the screen's edge.
 */
const SHEET = { width: 682, height: 238 };
/** Where the sheet's upper roller lies, above the lower edge of the screen. */
const ROLLER = 358;
/** From the middle of the screen to the speaker's face, and to his name. */
const FACE = 142;
const NAME = 168;
/**
 * Colours both the mask and the fade at the foot, so the two blend into one darkness.
 */
const NIGHT = '#1d1420';

/**
 * Zero on four sides stretches a node over its whole parent, whatever the size of the screen.
 */
const everywhere: Edges = { left: 0, right: 0, top: 0, bottom: 0 };

/**
 * The speaker's anchor is a fraction of his picture's width. Taking the face's distance from the
 * left edge and adding FACE puts the face, not the picture's middle, 142 left of the centre. The
 * corner has a safe area of its own because it must come after the tap that continues; inside the
 * first one, the skip button would lie under that tap.
 */
export default prefab(UIPlot, (ui) => (
  <Box name="UIPlot" width={750} height={1334}>
    <Plate name="mask" fill={NIGHT} opacity={80} edges={everywhere} blocks />
    <Part of="fade" height={900} color={NIGHT} edges={{ left: 0, right: 0, bottom: 0 }} />
    <Box name="safe" edges={everywhere} has={[new MenuSafeArea()]}>
      <Box name="stage" edges={{ bottom: 0, middleX: 0 }}>
        <Picture
          name="ground"
          y={ROLLER + 220}
          width={750}
          height={460}
          frame="Textures/story/ground"
          bindNode={[ui, 'm_ground']}
        />
        <Picture
          name="speaker"
          anchor={[(talkSize.face + FACE) / talkSize.width, 0]}
          y={ROLLER}
          width={talkSize.width}
          height={talkSize.height}
          active={false}
          bind={[ui, 'm_roleIcon']}
        />
        <Part of="sheet" y={ROLLER - SHEET.height / 2} {...SHEET}>
          <Rich
            y={-14}
            width={SHEET.width - 76}
            height={160}
            size={34}
            align="left"
            verticalAlign="top"
            bind={[ui, 'm_RichText']}
          />
          <Part of="more" x={SHEET.width / 2 - 42} y={-SHEET.height / 2 + 40} />
        </Part>
        <Box name="name" x={-NAME} y={ROLLER - 2} bind={[ui, 'm_nameContainer']}>
          <Box name="band" bind={[ui, 'm_nameBand']}>
            <Part of="fade" angle={90} width={4} height={480} color={tones.gold.lt} />
          </Box>
          <Plaque width={352} bind={[ui, 'm_nameLabel']} />
        </Box>
        <Text
          name="clickanywhere"
          y={58}
          width={680}
          height={40}
          size={25}
          ink={SNOW}
          outline={onPicture.outline}
          text={t('Extra.clickAnyWhere')}
        />
      </Box>
    </Box>
    <Tap name="continue" edges={everywhere} bind={[ui, 'm_continueBtn']} />
    <Box name="corner" edges={everywhere} has={[new MenuSafeArea()]}>
      <Box edges={{ top: 62, right: 100 }}>
        <Action
          name="leave"
          kind="second"
          size="S"
          width={158}
          icon="main:speed"
          text={t('Extra.skipStory')}
          bind={[ui, 'm_skipBtn']}
        />
      </Box>
    </Box>
  </Box>
));
