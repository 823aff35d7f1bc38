/*
 * Lays out one tier of the arena ranks: a panel with badge and name at the head, and five slips
 * below for its steps. Building a slip also creates its component and adds it to the tier's list,
 * so the tier can reach its slips by step.
 */
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIArenaRankItem } from '@game/ui/UIJianghu/UIArenaRankItem';
import { UIArenaRankSumItem } from '@game/ui/UIJianghu/UIArenaRankSumItem';
import { Action, Goods, Part, TITLE_FONT } from '../../kit';

const WIDTH = 580;
const HEAD = 110;
const ROW = 100;
const STEPS = [0, 1, 2, 3, 4];
/**
 * 110 for the head, five rows of 100 and 14 at the foot make 624.
 */
const HEIGHT = HEAD + STEPS.length * ROW + 14;

function rank(tier: UIArenaRankSumItem, step: number) {
  const item = new UIArenaRankItem();
  // The list follows the order of the calls, so steps must be built from 0 upward for index and
  // step to agree.
  tier.m_arenaRankItems.push(item);
  // Slips are centred in their rows: step 0 at 312 - 110 - 50 = 152, step 4 at -248. The tick has
  // the same centre as the claim button and starts hidden, so it can take the button's place.
  return (
    <Part of="slip_gold" y={HEIGHT / 2 - HEAD - (step + 0.5) * ROW} width={WIDTH - 32} height={ROW - 12} has={[item]}>
      <Text
        anchor={[0, 0.5]}
        x={-WIDTH / 2 + 54}
        width={200}
        height={40}
        align="left"
        size={28}
        bind={[item, 'm_rankNameLabel']}
      />
      <Goods x={32} size={78} bind={[item, 'm_prize']} />
      <Action
        kind="claim"
        size="S"
        x={WIDTH / 2 - 110}
        width={150}
        text={t('Extra.get')}
        bind={[item, 'm_receiveBtn']}
      />
      <Picture
        name="got"
        x={WIDTH / 2 - 110}
        width={64}
        height={64}
        frame="main:tick"
        active={false}
        bindNode={[item, 'm_gotSprite']}
      />
    </Part>
  );
}

export default prefab(UIArenaRankSumItem, (item) => (
  <Box name="UIArenaRankSumItem" width={WIDTH} height={HEIGHT}>
    <Part of="panel" width={WIDTH} height={HEIGHT} />
    <Picture
      x={-WIDTH / 2 + 86}
      y={HEIGHT / 2 - 58}
      width={122}
      height={105}
      frame="arena:ico_badge_01"
      bind={[item, 'm_rankIcon']}
    />
    <Text
      anchor={[0, 0.5]}
      x={-WIDTH / 2 + 160}
      y={HEIGHT / 2 - 58}
      width={WIDTH - 190}
      height={56}
      align="left"
      size={38}
      font={TITLE_FONT}
      bind={[item, 'm_rankLabel']}
    />
    {STEPS.map((step) => rank(item, step))}
  </Box>
));
