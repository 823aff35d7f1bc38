/*
 * Puts two buttons on the same spot and binds both to one RecordButton component: one with an icon
 * and a caption, one with a plain square and a label for the time. The second starts inactive, so
 * that they don't cover each other at first. Nothing here switches between them.
 */
import { SNOW, tones } from '@art/palette';
import { type Bind, Box, fill, type Node, Picture, Plate, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { RecordButton } from '@game/ui/common/RecordButton';
import { Caption } from './Dialog';
import { Part } from './Part';

/** The button that films the game; while a film runs it shows for how long. */
export function Recorder<Owner>({ x, y, bind }: { x: number; y: number; bind: Bind<Owner, RecordButton> }): Node {
  const recorder = new RecordButton();
  // The caller is given the component before the tree below is built, so its buttons and its label
  // are not yet bound at this point.
  fill(bind, recorder);
  return (
    <Box name="recorder" x={x} y={y} has={[recorder]}>
      <Tap name="record" width={92} height={96} bind={[recorder, 'm_recordBtn']}>
        <Part of="disc" scale={0.86}>
          <Picture width={52} height={52} frame="main:video" />
        </Part>
        <Caption y={-50} width={100} size={20} text={t('caption.film')} />
      </Tap>
      <Tap name="recording" width={92} height={96} active={false} bind={[recorder, 'm_recordingBtn']}>
        <Part of="disc" scale={0.86}>
          <Plate width={30} height={30} fill={tones.cinnabar.lt} />
        </Part>
        <Text
          y={-50}
          width={92}
          height={28}
          size={22}
          ink={SNOW}
          outline={{ color: tones.cinnabar.deep, width: 4 }}
          bind={[recorder, 'm_timeLabel']}
        />
      </Tap>
    </Box>
  );
}
