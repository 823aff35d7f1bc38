/*
 * Builds one card of the calendar around a new SignDay component and binds the card's ground,
 * texts, gift and marks to it. The mark for a gift taken and the pill for a missed day both start
 * inactive.
 */
import { tones } from '@art/palette';
import { Box, type Node, Picture, Text } from '@engine';
import { videoSign } from '@game/Common/videoSign';
import { SignDay } from '@game/ui/UISign/SignDay';
import { Part } from './Part';

/** A day of a sign-in calendar as a card; what is not called for hides behind a stamp. */
export function SignCard({
  x,
  y = 0,
  width,
  height,
  into,
}: {
  x: number;
  y?: number;
  width: number;
  height: number;
  into: SignDay[];
}): Node {
  const day = new SignDay();
  // The array grows in the order in which the cards are built, so a caller that goes by index must
  // build them in the order of the days.
  into.push(day);
  // The texts keep to the edges: at a height of 150 the title sits at 58 and the amount at -54.
  const top = height / 2;
  const ink = tones.lacquer.deep;
  return (
    <Part of="card" name="day" x={x} y={y} width={width} height={height} has={[day]} bind={[day, 'm_ground']}>
      <Text y={top - 17} width={width - 8} height={26} size={21} ink={ink} bind={[day, 'm_titleLabel']} />
      <Box name="gift" bind={[day, 'm_gift']}>
        <Picture y={4} width={58} height={58} bind={[day, 'item_icon']} />
        <Text y={-top + 21} width={width - 8} height={26} size={20} ink={ink} bind={[day, 'itemNum_label']} />
        <Picture name="guest" x={19} y={5} width={48} height={48} bind={[day, 'm_guest']} />
      </Box>
      <Picture
        name="taken"
        width={82}
        height={82}
        frame="sign:tips_got_01"
        active={false}
        bindNode={[day, 'm_receivedTips']}
      />
      <Part of="pill" name="missed" width={60} height={42} active={false} bindNode={[day, 'm_waitSignBtn']}>
        <Picture width={36} height={36} frame={videoSign('main:gift')} />
      </Part>
    </Part>
  );
}
