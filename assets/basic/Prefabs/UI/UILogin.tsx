/*
 * Lays out the login screen with a start button and a version line; the button is bound twice,
 * once as a control and once as a node, for the class to use either.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UILogin } from '@game/ui/login/UILogin';
import { Action, FootLine, TitleScreen } from '../kit';

export default prefab(UILogin, (ui) => (
  <TitleScreen bindBackground={[ui, 'm_bg']} bindTitle={[ui, 'm_bgLogoSprite']} bindView={[ui, 'm_view']}>
    <Action
      name="StartButton"
      size="L"
      y={130}
      width={340}
      text={t('login.enterGame')}
      bind={[ui, 'm_guestButton']}
      bindNode={[ui, 'm_guestLoginBtn']}
    />
    <FootLine y={26} bind={[ui, 'm_versionLabel']} />
  </TitleScreen>
));
