/*
 * Lays out the dialog that offers a finished recording for sharing: a strip of film with a
 * performer in its frame, a description, the reward and the share button. The film is drawn from
 * plates, with no picture of its own.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, Plate, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShareAd } from '@game/ui/sdk/UIShareAd';
import { Action, Dialog, Part, Person } from '../kit';

const FILM = { width: 540, height: 320 };
/**
 * Middles of the holes, 40 apart: index 0 gives -240, 6 gives 0 and 12 gives 240. A hole is 20
 * wide, so the row ends at 250, inside the 270 of half the film.
 */
const HOLES = Array.from({ length: 13 }, (_, index) => (index - 6) * 40);

/**
 * The rows of holes lie at 138 and -138; the frame between them ends at 118, which leaves 12 free
 * before a hole begins.
 */
export default prefab(UIShareAd, (ui) => (
  <Dialog width={640} height={720} title={t('rank.recordFinish')} bindClose={[ui, 'm_exitBtn']}>
    <Part of="panel_dark" y={106} {...FILM}>
      {[1, -1].map((side) => (
        <Box name="holes" y={side * (FILM.height / 2 - 22)}>
          {HOLES.map((x) => (
            <Plate x={x} width={20} height={16} fill={tones.paper.lt} />
          ))}
        </Box>
      ))}
      <Plate width={FILM.width - 12} height={FILM.height - 84} fill={tones.paper.base}>
        <Part of="glow" y={10} scale={3} />
        <Person who="opera" y={-110} scale={0.6} trick="attack" rest={2} />
      </Plate>
    </Part>
    <Text y={-98} width={530} height={72} size={28} fit="wrap" bind={[ui, 'm_descLabel']} />
    <Part of="plate" y={-170} width={250}>
      <Picture x={-84} width={54} height={54} frame="main:ingot" />
      <Text x={26} width={160} height={44} size={30} ink={SNOW} bind={[ui, 'm_rewardLabel']} />
    </Part>
    <Action kind="claim" size="L" y={-262} text={t('Extra.issue')} icon="main:share" bind={[ui, 'm_shareBtn']} />
  </Dialog>
));
