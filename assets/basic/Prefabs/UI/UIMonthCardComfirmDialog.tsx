/*
 * Lays out the purchase dialog of the month card: a picture with a rich text over it, and a buy
 * button below. The text is bound to m_promise and has no words here, so the window has to supply
 * them.
 */
import { Picture, prefab, Rich } from '@engine';
import { t } from '@game/Common/i18n';
import { UIMonthCardComfirmDialog } from '@game/ui/UIShop/UIMonthCardComfirmDialog';
import { Action, Dialog } from '../kit';

/**
 * Also places the buy button: 8 - 480 / 2 puts its middle at -232, just 8 above the dialog's lower
 * edge.
 */
const HEIGHT = 480;
/** The dancer of the card stands on the left of its ground. */
const WORDS = 124;

export default prefab(UIMonthCardComfirmDialog, (ui) => (
  <Dialog
    height={HEIGHT}
    silk="sheet_cinnabar"
    title={t('shop.HonorGuest')}
    bindClose={[ui, 'm_closeBtn']}
    bindPanel={[ui, 'm_mainPanel']}
  >
    <Picture y={14} width={624} height={288} frame="Textures/shop/bg_yk_purple_01">
      <Rich x={WORDS} width={340} height={250} size={27} lineHeight={52} bind={[ui, 'm_promise']} />
    </Picture>
    <Action kind="buy" size="L" y={8 - HEIGHT / 2} width={320} text={t('Extra.buy')} bind={[ui, 'm_confirmBtn']} />
  </Dialog>
));
