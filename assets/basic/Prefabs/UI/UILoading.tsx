/*
 * Lays out the loading screen with the title: a progress bar with its own text, a line for tips
 * and a panel at the foot, all bound to its class.
 */
import { SNOW } from '@art/palette';
import { prefab } from '@engine';
import { UILoading } from '@game/ui/loading/UILoading';
import { FootLine, FootPanel, LoadingBar, TitleScreen } from '../kit';

export default prefab(UILoading, (ui) => (
  <TitleScreen bindBackground={[ui, 'm_bg']} bindTitle={[ui, 'm_bgLogoSprite']} bindView={[ui, 'm_view']}>
    <LoadingBar bind={[ui, 'm_ProgressBar']} bindText={[ui, 'm_loadLabel']} />
    <FootLine y={114} size={26} ink={SNOW} bind={[ui, 'm_tipsLabel']} />
    <FootPanel bind={[ui, 'm_advice']} />
  </TitleScreen>
));
