import { tones } from '@art/palette';
import { Box, type Edges, Figure, HollowMask, prefab, Rich, Tap } from '@engine';
import { t } from '@game/Common/i18n';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { Spotlight } from '@game/ui/UIGuide/Spotlight';
import { UIGuide } from '@game/ui/UIGuide/UIGuide';
import { Action, Part, Plaque } from '../kit';

const everywhere: Edges = { left: 0, right: 0, top: 0, bottom: 0 };
const BUBBLE = 440;

export default prefab(UIGuide, (ui) => {
  const light = new Spotlight();
  const dark = new HollowMask();
  ui.m_spotlight = light;
  light.m_hollowMask = dark;
  dark.rim = { color: tones.gold.lt, width: 7 };
  return (
    <Box name="UIGuide" width={750} height={1334}>
      <Box name="content" edges={everywhere} bindNode={[ui, 'm_content']}>
        <Box name="dark" edges={everywhere} has={[dark, light]} />
        <Tap name="anywhere" edges={everywhere} bind={[ui, 'm_anywhere']} />
        <Box name="safe" edges={everywhere} has={[new MenuSafeArea()]}>
          <Box name="stage" edges={{ bottom: 0, middleX: 0 }} bindNode={[ui, 'm_stage']}>
            <Box name="narrator" bindNode={[ui, 'guide_npc']}>
              <Figure scale={[-0.82, 0.82]} figure="Actors/sweeper" playing="idle" />
              <Plaque y={-36} width={240} text={t('Extra.npcName')} />
            </Box>
            <Box name="bubble" bindNode={[ui, 'guide_label_container']}>
              <Box scale={[-1, 1]}>
                <Part of="bubble" anchor={[0.5, 0]} width={BUBBLE} height={150} bind={[ui, 'guide_label_bg']} />
              </Box>
              <Rich name="words" width={BUBBLE - 66} size={29} bind={[ui, 'guide_label']} />
              <Action name="confirm" y={58} size="S" text={t('guide.goOn')} bind={[ui, 'm_confirmButton']} />
            </Box>
            <Action
              name="skip"
              kind="second"
              size="S"
              x={-252}
              y={176}
              width={196}
              text={t('guide.skip')}
              bind={[ui, 'm_skipButton']}
            />
          </Box>
        </Box>
        <Figure name="finger" active={false} figure="Effects/Finger" bind={[light, 'm_finger']} />
      </Box>
    </Box>
  );
});
