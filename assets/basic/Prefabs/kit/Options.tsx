import { type Bind, Box, type Button, type Children, type Node, Picture, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import type { UISetting } from '@game/ui/UISetting/UISetting';
import { Part } from './Part';

const HEIGHT = 92;
/** From one option to the next. */
export const OPTION_STEP = HEIGHT + 14;

/** A line of the settings: what it is about on the left, its state on the right. The whole line can be touched. */
export function Option<Owner>({
  icon,
  text,
  y,
  width,
  bind,
  children,
}: {
  icon: string;
  text: string;
  y: number;
  width: number;
  bind: Bind<Owner, Button>;
  children?: Children;
}): Node {
  return (
    <Tap name="option" y={y} width={width} height={HEIGHT} bind={bind}>
      <Part of="panel" width={width} height={HEIGHT} />
      <Picture name="icon" x={-width / 2 + 52} width={64} height={64} frame={icon} />
      <Text x={-width / 2 + 98} anchor={[0, 0.5]} width={210} height={56} size={30} align="left" text={text} />
      <Box name="state" x={width / 2 - 82}>
        {children}
      </Box>
    </Tap>
  );
}

/** The switches for music and sounds. */
export function SoundOptions({ ui, y, width }: { ui: UISetting; y: number; width: number }): Node {
  return (
    <Box name="sounds" y={y}>
      <Option icon="main:music" text={t('Extra.bgm')} y={0} width={width} bind={[ui, 'm_bgMusicBtn']}>
        <Part of="toggle_on" bindNode={[ui, 'm_bgMusicBtn_enable']} />
        <Part of="toggle_off" bindNode={[ui, 'm_bgMusicBtn_disable']} />
      </Option>
      <Option icon="main:sound" text={t('Extra.soundEffect')} y={-OPTION_STEP} width={width} bind={[ui, 'm_soundBtn']}>
        <Part of="toggle_on" bindNode={[ui, 'm_soundBtn_enable']} />
        <Part of="toggle_off" bindNode={[ui, 'm_soundBtn_disable']} />
      </Option>
    </Box>
  );
}
