import { SNOW } from '@art/palette';
import { FootLine, FootPanel, TitleScreen } from '@assets/basic/Prefabs/kit/TitleScreen';
import { prefab } from '@engine';
import { UILaunchLoading } from '@game/ui/login/UILaunchLoading';

export default prefab(UILaunchLoading, (ui) => (
  <TitleScreen bindBackground={[ui, 'm_loginBg']} bindTitle={[ui, 'm_bgLogoSprite']} bindView={[ui, 'm_view']}>
    <FootLine y={164} size={26} ink={SNOW} bind={[ui, 'm_loadingLabel']} />
    <FootLine y={126} size={22} text="首次加载资源较多，请耐心等待..." bind={[ui, 'm_loadingWaitLabel']} />
    <FootPanel bind={[ui, 'm_advice']} />
    <FootLine y={102} bind={[ui, 'm_versionLabel']} />
  </TitleScreen>
));
