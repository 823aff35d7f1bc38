/*
 * Gives the shared authorization dialog the ranking's title, explanation and button text; binding
 * the controls is left to that component.
 */
import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIRankAuthorizationDialog } from '@game/ui/UIRank/UIRankAuthorizationDialog';
import { Authorization } from '../kit';

export default prefab(UIRankAuthorizationDialog, (ui) => (
  <Authorization
    window={ui}
    title={t('Extra.rankAuthoriza')}
    text={t('Extra.rankAuthorizaDes')}
    button={t('Extra.Authoriza')}
  />
));
