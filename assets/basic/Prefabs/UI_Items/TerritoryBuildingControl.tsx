/*
 * Builds the controls of a territory building: an occupy button for the locked state, worker and
 * coin bubbles for the unlocked one, a door sign and a finger. Three helpers return parts of the
 * tree bound to the same Territory_BuildingControl, except that door binds its inner nodes to a
 * DoorSign. The locked, unlocked and door groups start hidden, so they stay out of sight until
 * they are switched on.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, RingBar, Tap, Text } from '@engine';
import { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { DoorSign } from '@game/ui/UITerritory/DoorSign';
import { Territory_BuildingControl } from '@game/ui/UITerritory/Territory_BuildingControl';
import { Action, Finger, Part } from '../kit';

/** The hero who works in the building, within the clock of its production. */
const worker = (ui: Territory_BuildingControl) => (
  <Tap name="opBubbleNode" x={-74} y={-16} width={80} height={80} bindNode={[ui, 'm_opBubbleNode']}>
    <Picture name="ground" frame="map:login_round" />
    <RingBar name="opProgBar" frame="map:login_round_orange" width={74} height={74} bind={[ui, 'm_opProgBar']} />
    <RingBar
      name="opProgRotate"
      frame="map:login_round_green"
      width={74}
      height={74}
      progress={0.3}
      active={false}
      bindNode={[ui, 'm_opProgRotate']}
    />
    <Picture name="bubbleBg" frame="map:bg_main_qp_green_01" width={56} height={56} bind={[ui, 'm_bubbleBg']} />
    <Picture name="opIcon" frame="heroIcon:login_round_add" width={50} height={50} bind={[ui, 'm_opIcon']} />
  </Tap>
);

/**
 * Hidden by itself as well as by the unlockedUI group around it, so both have to be active before
 * it shows. The worker bubble has no such switch of its own and appears with the group.
 */
const coins = (ui: Territory_BuildingControl) => (
  <Tap
    name="opBubbleBtn"
    anchor={[0.5, 0]}
    x={14}
    y={-60}
    width={94}
    height={110}
    active={false}
    bind={[ui, 'm_opBubbleBtn']}
  >
    <Part of="bubble_small" y={66} />
    <Picture name="coin" frame="main:coin" y={70} width={58} height={58} />
    {/* On the white of the bubble, what shows over the point of a figure would make it an exclamation mark. */}
    <Part of="pill" y={36} width={94} height={31} />
    <Text name="output" y={36} width={88} height={30} size={23} ink={SNOW} bind={[ui, 'm_outputLabel']} />
  </Tap>
);

/**
 * Board and arrow start hidden separately, so either can be shown without the other once the box
 * around them is active. The arrow sits in a place node, which can be moved whether or not the
 * arrow is shown.
 */
function door(ui: Territory_BuildingControl) {
  const sign = new DoorSign();
  // The control gets the sign through this assignment; the bind on the box below fills m_doorUI
  // instead.
  ui.m_doorSign = sign;
  return (
    <Box name="doorUI" y={-14} active={false} has={[sign]} bind={[ui, 'm_doorUI']}>
      <Part of="tag" name="nameLvGroup" width={140} active={false} bindNode={[sign, 'm_board']}>
        <Text name="lv" size={21} ink={tones.gold.hi} bind={[sign, 'm_levelLabel']} />
        <Text name="name" size={22} ink={tones.kraft.lt} bind={[sign, 'm_nameLabel']} />
      </Part>
      <Box name="arrowPlace" bind={[sign, 'm_arrowPlace']}>
        <Picture
          name="levelUpIcon"
          frame="main:up"
          width={46}
          height={46}
          active={false}
          bindNode={[sign, 'm_arrow']}
        />
      </Box>
    </Box>
  );
}

/**
 * The door stands outside the locked and unlocked groups, so its visibility does not depend on
 * theirs.
 */
export default prefab(Territory_BuildingControl, (ui) => (
  <Box name="control" anchor={0}>
    <Box name="lockedUI" y={16} active={false} bind={[ui, 'm_lockedUI']}>
      <Action name="occupyBtn" width={232} scale={0.86} price="0" bind={[ui, 'm_occupyBtn']} />
    </Box>
    <Box name="unlockedUI" active={false} bind={[ui, 'm_unlockedUI']}>
      {worker(ui)}
      {coins(ui)}
    </Box>
    {door(ui)}
    <Finger tips={[LeisureTipType.BattleBuild, LeisureTipType.ReceiveSilverCoin]} bind={[ui, 'finger_spriteAnim']} />
  </Box>
));
