import { Box, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UISignWindow } from '@game/ui/UISign/UISignWindow';
import { Action, Dialog, Person, QUIET, SignCard } from '../kit';

const SHEET = { width: 670, height: 760 };
const TOP = SHEET.height / 2;
const CARD = { width: 136, height: 168, step: 148 };

/** The abbot of the lotus steps, who has come every day for ten years. */
const host = <Person who="abbot" x={-180} y={TOP + 4} looks="right" scale={0.5} trick="win" rest={4} />;

export default prefab(UISignWindow, (ui) => (
  <Dialog {...SHEET} guests={{ who: host, room: 150 }} title={t('Extra.sign')} bindClose={[ui, 'm_CloseBtn']}>
    <Text y={TOP - 80} width={590} height={54} size={25} ink={QUIET} text={t('Extra.signTip')} bind={[ui, 'des']} />
    <Box name="days">
      {Array.from({ length: 7 }, (_, day) => {
        const isUpper = day < 4;
        const x = isUpper ? (day - 1.5) * CARD.step : (day - 5) * CARD.step;
        const size = day === 6 ? { ...CARD, width: CARD.width + 12 } : CARD;
        return <SignCard x={x} y={isUpper ? 172 : -12} width={size.width} height={size.height} into={ui.m_days} />;
      })}
    </Box>
    <Action
      kind="video"
      size="L"
      y={-TOP + 204}
      width={340}
      text={t('sign.threeMult')}
      bind={[ui, 'm_SignInVideobtn']}
    />
    <Action kind="second" size="M" y={-TOP + 82} width={240} text={t('Extra.normalGet')} bind={[ui, 'm_SignInbtn']} />
  </Dialog>
));
