import { prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIExchangeGiftDialog } from '@game/ui/UIGift/UIExchangeGiftDialog';
import { Action, Dialog, Field, Person } from '../kit';

const SHEET = { width: 620, height: 390 };

/** The porter, who asks for a password that he has forgotten himself. */
const porter = <Person who="plank" y={SHEET.height / 2 + 4} scale={0.56} trick="hurt" rest={4} />;

export default prefab(UIExchangeGiftDialog, (ui) => (
  <Dialog {...SHEET} guests={{ who: porter, room: 190 }} title={t('Extra.exchangeGift')} bindClose={[ui, 'm_closeBtn']}>
    <Field y={40} width={460} hint={t('Extra.inputPassword')} bind={[ui, 'm_EditBox']} />
    <Action kind="claim" y={-92} width={280} text={t('Extra.confrimExchange')} bind={[ui, 'm_enterBtn']} />
  </Dialog>
));
