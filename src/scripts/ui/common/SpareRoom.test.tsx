/*
 * Lays out a real list three times, with rows of different heights, and reads the guest's scale
 * and place, or `false` where he is hidden.
 */
import { Box, Column, director, Scroll } from '@engine';
import { expect, it } from 'vitest';
import { SpareRoom } from './SpareRoom';

it('shows a figure below a short list, larger the more room there is, and hides it below a long one', () => {
  const room = new SpareRoom();
  const rows = <Box width={100} height={300} />;
  const list = (
    <Scroll x={200} y={500} width={400} height={1000}>
      <Column anchor={[0.5, 1]} width={400}>
        {rows}
        <Box height={10} has={[room]}>
          <Box name="guest" anchor={[0.5, 0]} width={100} height={200} bindNode={[room, 'guest']} />
        </Box>
      </Column>
    </Scroll>
  );
  director.stage.addChild(list);
  const seen = [300, 750, 900].map((height) => {
    rows.setSize(100, height);
    director.run(0.1);
    const { guest } = room;
    return guest.active && [guest.scale, list.fromWorld(0, guest.toWorld().y).y];
  });
  // The view is 1000 high and the last row takes 10. Rows of 300 leave 690: 690 / 200 / 1.5 = 2.3,
  // capped at 1.25. Rows of 750 leave 240, which gives 0.8, raised to 1. Rows of 900 leave 90,
  // less than the guest's 200.
  expect(seen).toEqual([[1.25, -500], [1, -500], false]);
  list.destroy();
});
