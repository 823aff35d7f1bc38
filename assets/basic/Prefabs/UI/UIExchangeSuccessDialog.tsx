import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIExchangeSuccessDialog } from '@game/ui/UIHero/UIExchangeSuccessDialog';
import { Action, Dialog, HeroCard, Part, QUIET, TITLE_FONT } from '../kit';

const HEIGHT = 680;
const TOP = HEIGHT / 2;

export default prefab(UIExchangeSuccessDialog, (ui) => (
  <Dialog width={600} height={HEIGHT} title={t('Extra.cardExchange')} bindClose={[ui, 'm_closeBtn']}>
    <Part of="glow" y={TOP - 240} scale={4} color="#ffd98a" />
    <HeroCard y={TOP - 250} scale={1.4} bind={[ui, 'm_card']} />
    <Text y={TOP - 456} width={500} height={50} size={38} font={TITLE_FONT} bind={[ui, 'm_nameLabel']} />
    <Text y={TOP - 510} width={500} height={60} size={25} ink={QUIET} bind={[ui, 'm_greetingLabel']} />
    <Action kind="claim" size="L" y={TOP - 602} text={t('Extra.get')} bind={[ui, 'm_getBtn']} />
  </Dialog>
));
