/*
 * Lays out the dialog that explains the battle pass: a grid of the rewards, the rules as text, and
 * a button to buy. The grid starts empty and the window gets the prefab for its cells. Beside the
 * fixed texts, a box shows the player's pace with a row of prices bound one by one to m_shares.
 */
import { Box, Grid, prefab, Row, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIBattlePassRuleDialog } from '@game/ui/UIBattlePass/UIBattlePassRuleDialog';
import { Action, Dialog, GOOD, Heading, Part, Person, Price, QUIET } from '../kit';
import reward from '../UI_Items/BattlePass/UIBattlePassRuleItem';

/**
 * Spread into the dialog as its width and height; the positions inside are worked out from the
 * height.
 */
const SHEET = { width: 670, height: 1050 };
/**
 * Places count from the middle of the sheet, so TOP - 92 is 92 below the upper edge and -TOP + 82
 * is 82 above the lower one.
 */
const TOP = SHEET.height / 2;
/**
 * Leaves 40 on each side of the sheet.
 */
const INNER = 590;
/** Kinds of goods that a pass may hold. */
const KINDS = 8;

/** The town crier, tired of reading the rules aloud. */
const crier = <Person who="lord" x={-190} y={TOP + 4} looks="right" scale={0.46} trick="hurt" rest={5} />;

/**
 * All eight prices are made at once and bound to places 0 to 7 of m_shares, so that list must
 * exist before the layout runs, and a ninth kind would need KINDS raised.
 */
export default prefab(UIBattlePassRuleDialog, (ui) => {
  // The cells of the reward grid are not laid out here; the window makes them from this prefab.
  ui.m_itemPrefab = reward;
  return (
    <Dialog
      {...SHEET}
      guests={{ who: crier, room: 150 }}
      title={t('battlePass.explain')}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Heading y={TOP - 92} width={INNER} text={t('battlePass.highReward')} />
      <Text
        anchor={[1, 0.5]}
        x={INNER / 2}
        y={TOP - 92}
        width={INNER / 2 + 40}
        height={36}
        align="right"
        size={23}
        ink={QUIET}
        bind={[ui, 'm_wholeLabel']}
      />
      <Part of="panel_good" y={TOP - 279} width={INNER} height={324}>
        <Grid name="rewards" width={550} gap={4} columns={4} justify="center" bind={[ui, 'm_layout']} />
      </Part>
      <Text y={TOP - 462} width={INNER} height={36} size={23} text={t('battlePass.ruleInfoLabel')} />
      <Heading y={TOP - 508} width={INNER} text={t('Extra.rule')} />
      <Text
        y={TOP - 666}
        width={INNER}
        height={270}
        size={22}
        lineHeight={31}
        align="left"
        verticalAlign="top"
        text={t('battlePass.ruleDes6')}
      />
      <Box name="pace" y={-TOP + 196} bind={[ui, 'm_pace']}>
        <Text y={26} width={INNER} height={34} size={24} ink={GOOD} bind={[ui, 'm_paceLabel']} />
        <Row name="shares" y={-16} height={44} gap={14} bind={[ui, 'm_shareRow']}>
          {Array.from({ length: KINDS }, (_, place) => (
            <Price size={27} bind={[ui.m_shares, place]} />
          ))}
        </Row>
      </Box>
      <Action kind="buy" size="L" y={-TOP + 82} width={330} bind={[ui, 'm_buyBtn']} />
    </Dialog>
  );
});
