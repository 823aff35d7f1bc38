/*
 * Hands the window and its translated words to the shared Authorization layout; title and button
 * use the same text.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIAuthorizationDialog } from '@game/ui/sdk/UIAuthorizationDialog';
import { Authorization } from '../kit';

export default prefab(UIAuthorizationDialog, (ui) => (
  <Authorization
    window={ui}
    title={t('Extra.authoriza')}
    text={t('Extra.authorizaDes')}
    button={t('Extra.authoriza')}
  />
));
