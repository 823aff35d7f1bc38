import { SNOW, tones } from '@art/palette';
import { Picture, prefab, Tap, Text } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIHangUpDialog } from '@game/ui/UIMain/UIHangUpDialog';
import { Action, Dialog, Meter, Part, Person, Price, QUIET } from '../kit';

const HEIGHT = 850;
const INNER = 552;
const EDGE = INNER / 2 - 24;
const note = { width: EDGE - 8, height: 36, size: 25 };

/** The line that tells how many hours each hero adds to the longest absence that pays. */
function rule(): string {
  const hours = ConfigManager.Instance.GetSettingConfigValueByID('HeroOffLineTime1') / 60;
  return `${t('Extra.offlineDes1').trimEnd()} ${hours} ${t('Extra.offlineDes2')}`;
}

/** The cook, who has kept the stove warm while the player was away. */
const cook = <Person who="wok" x={-170} y={HEIGHT / 2 + 4} looks="right" scale={0.5} trick="win" rest={4} />;

export default prefab(UIHangUpDialog, (ui) => (
  <Dialog
    width={650}
    height={HEIGHT}
    guests={{ who: cook, room: 130 }}
    title={t('Extra.offlineReward')}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Part of="panel_good" y={206} width={INNER} height={280}>
      <Part of="glow" y={14} scale={3} />
      <Text y={106} width={INNER - 40} height={40} size={29} ink={QUIET} text={t('Extra.offlineIncome')} />
      <Picture x={-62} y={20} width={104} height={104} frame="main:coin" />
      <Picture x={62} y={20} width={104} height={104} frame="main:coin" />
      <Picture y={30} width={124} height={124} frame="main:coin" />
      <Text y={-92} width={INNER - 60} height={70} size={56} bind={[ui, 'm_amountLabel']} />
      <Part of="burst_cinnabar" x={196} y={50} angle={10} active={false} bindNode={[ui, 'm_multiplesSign']}>
        <Text
          width={88}
          height={50}
          size={36}
          ink={SNOW}
          outline={{ color: tones.cinnabar.deep, width: 3.5 }}
          bind={[ui, 'm_multiplesLabel']}
        />
      </Part>
    </Part>
    <Part of="panel" y={-64} width={INNER} height={236}>
      <Picture x={-EDGE + 20} y={82} width={42} height={42} frame="main:clock" />
      <Text anchor={[0, 0.5]} x={-EDGE + 50} y={82} width={240} height={40} align="left" text={t('Extra.hangupTime')} />
      <Text
        anchor={[1, 0.5]}
        x={EDGE}
        y={82}
        width={200}
        height={44}
        size={34}
        align="right"
        bind={[ui, 'm_timeLabel']}
      />
      <Meter y={28} width={2 * EDGE} tone="gold" bind={[ui, 'm_progress']} />
      <Picture name="tag" y={28} width={56} height={56} frame="main:coin" bindNode={[ui, 'm_tag']} />
      <Text anchor={[0, 0.5]} x={-EDGE} y={-24} {...note} align="left" bind={[ui, 'm_heroLabel']} />
      <Text anchor={[1, 0.5]} x={EDGE} y={-24} {...note} align="right" bind={[ui, 'm_mostLabel']} />
      <Text y={-76} width={2 * EDGE} height={58} size={22} ink={QUIET} text={rule()} />
    </Part>
    <Tap name="vip" y={-214} width={260} height={80} bind={[ui, 'm_vipInfoBtn']}>
      <Price icon="main:ico_vip_priv_02" size={27} letters={{ ink: QUIET }} text={t('jianghu.vipExplain')} />
    </Tap>
    <Action name="leave" kind="claim" x={-142} y={-300} width={268} bind={[ui, 'm_getBtn']} />
    <Action kind="video" x={142} y={-300} width={268} bind={[ui, 'm_videoGetBtn']} />
    <Action
      kind="claim"
      size="L"
      y={-300}
      text={t('Extra.offlineMulitipsGet')}
      active={false}
      bind={[ui, 'm_multiplesGetBtn']}
    />
    <Part of="pill" x={-236} y={-246} width={96} angle={4} active={false} bindNode={[ui, 'm_vipLevelSign']}>
      <Text width={80} height={36} size={24} ink={SNOW} bind={[ui, 'm_vipLevelLabel']} />
    </Part>
  </Dialog>
));
