/*
 * Lays out the dialog for rewards that have gathered over time: an upper panel with the rate and
 * the amount, a lower one with the time, a meter and notes on the heroes, and the buttons for
 * claiming. Most numbers are bound labels that the dialog writes to. The exception is the sentence
 * from rule(), which is put together from the configuration while the tree is built.
 */
import { SNOW } from '@art/palette';
import { Picture, prefab, Tap, Text } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIHubiaoHangupDialog } from '@game/ui/UIJianghu/UIHubiaoHangupDialog';
import { Action, Dialog, Meter, Part, Person, Price, QUIET } from '../kit';

const HEIGHT = 760;
const INNER = 560;
/**
 * The inner margin of the lower panel: 280 less 24 gives 256. Labels are anchored to it on both
 * sides, and the meter is twice as wide, 512, so it ends flush with them.
 */
const EDGE = INNER / 2 - 24;
/**
 * Two notes share one line, each 248 wide. One runs from -256 to -8 and the other from 8 to 256,
 * which leaves 16 between them, so longer texts cannot run into each other as long as they keep to
 * their boxes.
 */
const note = { width: EDGE - 8, height: 36, size: 25 };

/** What a hero is worth to the escorts. */
function rule(): string {
  // The configuration has to be loaded before the builder runs. The quotient is not rounded: a
  // setting of 480 shows as 8, but 90 would show as 1.5.
  const hours = ConfigManager.Instance.GetSettingConfigValueByID('HeroOffLineTime2') / 60;
  // Trimming the first text avoids a double space where a translation already ends in one.
  return `${t('Extra.offlineDes1').trimEnd()} ${hours} ${t('Extra.offlineDes2')}`;
}

/** The cart with the panda, and the clerk who counts the tokens. */
const people = [
  <Picture name="cart" x={-176} y={HEIGHT / 2 + 74} frame="Textures/jianghu/escort_cart" />,
  <Person who="rat" x={196} y={HEIGHT / 2 - 8} scale={0.5} trick="win" rest={4} />,
];

/**
 * The text of rule() is set once and has no binding, so a later change of the setting does not
 * reach a dialog already built. The tag starts at the middle of the meter and is bound as a node,
 * which lets the dialog move it along.
 */
export default prefab(UIHubiaoHangupDialog, (ui) => (
  <Dialog
    width={650}
    height={HEIGHT}
    title={t('Extra.reward')}
    guests={{ who: people, room: 150 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Part of="panel_good" y={176} width={INNER} height={250}>
      <Part of="glow" y={14} scale={3} />
      <Price y={92} icon="main:ico_pocke_token" size={26} letters={{ ink: QUIET }} bind={[ui, 'm_rate']} />
      <Picture y={14} width={120} height={120} frame="main:token" />
      <Text y={-84} width={INNER - 60} height={66} size={54} bind={[ui, 'm_amountLabel']} />
    </Part>
    <Part of="panel" y={-76} width={INNER} height={224}>
      <Picture x={-EDGE + 20} y={76} width={42} height={42} frame="main:clock" />
      <Text anchor={[0, 0.5]} x={-EDGE + 50} y={76} width={240} height={40} align="left" text={t('Extra.hangupTime')} />
      <Text
        anchor={[1, 0.5]}
        x={EDGE}
        y={76}
        width={200}
        height={44}
        size={34}
        align="right"
        bind={[ui, 'm_timeLabel']}
      />
      <Meter y={24} width={2 * EDGE} tone="gold" bind={[ui, 'm_progress']} />
      <Picture name="tag" y={24} width={54} height={54} frame="main:token" bindNode={[ui, 'm_tagContainer']} />
      <Text anchor={[0, 0.5]} x={-EDGE} y={-26} {...note} align="left" bind={[ui, 'm_heroLabel']} />
      <Text anchor={[1, 0.5]} x={EDGE} y={-26} {...note} align="right" bind={[ui, 'm_mostLabel']} />
      <Text y={-74} width={2 * EDGE} height={54} size={22} ink={QUIET} text={rule()} />
    </Part>
    <Tap name="vip" y={-216} width={260} height={64} bind={[ui, 'm_vipInfoBtn']}>
      <Price icon="main:ico_vip_priv_02" size={25} letters={{ ink: QUIET }} text={t('jianghu.vipExplain')} />
    </Tap>
    <Action kind="claim" y={-292} width={268} bind={[ui, 'm_getBtn']} />
    <Action kind="video" x={144} y={-292} width={268} bind={[ui, 'm_adGetBtn']} />
    <Part of="pill" x={-226} y={-240} width={96} angle={4} bindNode={[ui, 'm_vipLevelSign']}>
      <Text width={80} height={36} size={24} ink={SNOW} bind={[ui, 'm_vipLevelLabel']} />
    </Part>
  </Dialog>
));
