/*
 * Lays out the lantern gift: a floating lantern over a pile of three goods, the amount, and two
 * ways to take it, a plain button and a video button for three times as much. The pictures of the
 * goods are bound by their place in the pile, so m_icons[2] is the large one in front.
 */
import { Figure, Picture, prefab } from '@engine';
import { t } from '@game/Common/i18n';
import { UIOnlineRewardDialog } from '@game/ui/UIMain/UIOnlineRewardDialog';
import { Action, Dialog, Part, Price } from '../kit';

/** The goods under the lantern, the foremost last. */
const PILE = [
  [-54, -42, 84],
  [54, -42, 84],
  [0, -34, 100],
];

/**
 * The pictures are bound into ui.m_icons itself, not into a field of ui, so that collection has to
 * exist before this runs.
 */
export default prefab(UIOnlineRewardDialog, (ui) => (
  <Dialog width={650} height={640} title={t('Extra.lanternGift')} bindClose={[ui, 'm_closeBtn']}>
    <Part of="panel_good" y={66} width={552} height={350}>
      <Part of="glow" y={30} scale={3} />
      <Figure y={70} scale={1.5} figure="Effects/Level" playing="kongMingDeng" />
      {PILE.map(([x, y, size], index) => (
        <Picture x={x} y={y} width={size} height={size} bind={[ui.m_icons, index]} />
      ))}
      <Price y={-126} size={52} bind={[ui, 'm_amount']} />
    </Part>
    <Action
      kind="buy"
      size="L"
      x={-142}
      y={-200}
      width={268}
      price="0"
      priceIcon="main:ico_ingot_01"
      bind={[ui, 'm_getBtn']}
    />
    <Action kind="video" size="L" x={142} y={-200} width={268} text={t('Extra.getx3')} bind={[ui, 'm_adGetBtn']} />
  </Dialog>
));
