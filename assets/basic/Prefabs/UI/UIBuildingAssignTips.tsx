/*
 * Builds two cards that compare a building's cash and auto state before and after a change, one
 * for the gain and one for the loss. Both come from the same function, which fills the OutputNote
 * it is given, so the window's m_gain and m_loss must exist before the tree is built.
 */
import { Box, type Node, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { type OutputNote, UIBuildingAssignTips } from '@game/ui/UITerritory/UIBuildingAssignTips';
import { Auto, GOOD, Part, TOO_DEAR } from '../kit';

const WIDTH = 560;

/** A slip of paper with the building's figures before and after the change. */
function note(note: OutputNote, isGain: boolean): Node {
  // The captions start 36 inside the card's left edge, at -280 + 36 = -244, and their words at
  // -192.
  const left = -WIDTH / 2 + 36;
  const caption = (icon: string, text: string) => (
    <Box x={left}>
      <Picture x={20} width={44} height={44} frame={icon} />
      <Text anchor={[0, 0.5]} x={52} width={120} height={40} align="left" size={28} text={text} />
    </Box>
  );
  // The flag changes only the card's name and the colour of the new figure. base and autoLine are
  // bound as whole rows, so a row can be handled together with its caption.
  return (
    <Part of="card" name={isGain ? 'gain' : 'loss'} width={WIDTH} height={160} bindNode={[note, 'node']}>
      <Box name="base" y={34} bind={[note, 'base']}>
        {caption('main:ico_pocke_coin', t('Extra.cash'))}
        <Text x={-6} width={140} height={40} size={30} bind={[note, 'last']} />
        <Picture x={88} width={36} height={36} frame="main:arrow" />
        <Text x={188} width={140} height={40} size={32} ink={isGain ? GOOD : TOO_DEAR} bind={[note, 'now']} />
      </Box>
      <Box name="auto" y={-34} bind={[note, 'autoLine']}>
        {caption('main:auto', t('Extra.auto'))}
        <Auto anchor={[0, 0.5]} x={-58} bind={[note, 'before']} />
        <Picture x={88} width={36} height={36} frame="main:arrow" bindNode={[note, 'autoArrow']} />
        <Auto anchor={[0, 0.5]} x={136} bind={[note, 'after']} />
      </Box>
    </Part>
  );
}

/**
 * Neither card is given a place of its own, so both start at the same spot.
 */
export default prefab(UIBuildingAssignTips, (ui) => (
  <Box name="UIBuildingAssignTips" width={750} height={1334}>
    <Box name="overTheHouse" y={200}>
      {note(ui.m_gain, true)}
      {note(ui.m_loss, false)}
    </Box>
  </Box>
));
