/*
 * Asks the player for an opinion of the game, names the reward, and offers two answers. The dialog
 * is unclosable, so the way out is through m_noBtn or m_yesBtn.
 */
import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIPlayerRemarkTipsDialog } from '@game/ui/UIPlayer/UIPlayerRemarkTipsDialog';
import { Action, Dialog, Part, Price } from '../kit';

/**
 * Shared by the text and the reward panel, so that their edges line up.
 */
const INNER = 520;

export default prefab(UIPlayerRemarkTipsDialog, (ui) => (
  <Dialog width={620} height={560} host="ear" title={t('common.remark')} unclosable>
    <Text y={110} width={INNER} height={190} size={29} lineHeight={44} text={t('common.remarkTips')} />
    <Part of="panel_good" y={-50} width={INNER} height={96}>
      <Price icon="main:ingot" size={42} bind={[ui, 'm_reward']} />
    </Part>
    <Action name="leave" kind="second" x={-138} y={-178} text={t('common.ordinary')} bind={[ui, 'm_noBtn']} />
    <Action x={138} y={-178} text={t('common.satisfaction')} bind={[ui, 'm_yesBtn']} />
  </Dialog>
));
