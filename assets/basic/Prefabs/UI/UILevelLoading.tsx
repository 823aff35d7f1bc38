/*
 * Lays out the loading screen of a level: a title screen with a progress bar and a separate line
 * of text, all bound to its class.
 */
import { SNOW } from '@art/palette';
import { prefab } from '@engine';
import { UILevelLoading } from '@game/ui/loading/UILevelLoading';
import { FootLine, LoadingBar, TitleScreen } from '../kit';

export default prefab(UILevelLoading, (ui) => (
  <TitleScreen bindBackground={[ui, 'm_bg']} bindView={[ui, 'm_view']}>
    <LoadingBar bind={[ui, 'm_ProgressBar']} />
    <FootLine y={114} size={30} ink={SNOW} bind={[ui, 'm_loadLabel']} />
  </TitleScreen>
));
