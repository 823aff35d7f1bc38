/*
 * Lays out the escort card: a landscape with seven stages along a road, and below it the gathered
 * income, a progress bar and three buttons. Each stage gets a component of its own, stored on the
 * card by its index. The landscape is built in layers, with the far stages first, then people and
 * cart, then the near stages, so figures stand in front of some stages and behind others. The lock
 * is laid over the finished card.
 */
import { INK, SNOW, tones } from '@art/palette';
import { Box, Clip, Figure, Picture, prefab, Row, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIHubiao } from '@game/ui/UIJianghu/UIHubiao';
import { UIHubiaoPoint } from '@game/ui/UIJianghu/UIHubiaoPoint';
import { Action, Meter, onPicture, Part, PlaceLock, PlaceName, Price, RedPoint } from '../../kit';

const WIDTH = 710;
const HEIGHT = 600;
/** Below the land, the card is paper. */
const LAND = 432;
const LEFT = -WIDTH / 2;
/**
 * Positions on the card are measured from its upper left corner: x is added to LEFT and y taken
 * from TOP. The stage at [424, 332] thus lands at 69, -32.
 */
const TOP = HEIGHT / 2;

/** The stages along the road, from the card's upper left; the fourth is the one that comes next. */
const ROUTE = [
  [62, 356],
  [172, 374],
  [286, 366],
  [424, 332],
  [526, 276],
  [632, 222],
  [556, 176],
] as const;
/**
 * Must stay an index of ROUTE. This stage gets a larger icon area, 150 by 110 instead of 96 by 84,
 * and a larger name in gold.
 */
const NEXT = 3;

function stage(item: UIHubiao, index: number) {
  const point = new UIHubiaoPoint();
  // Stored by index, not pushed: stages 4 to 6 are built before 0 to 3, so pushing would mix up
  // the order.
  item.m_points[index] = point;
  const [x, y] = ROUTE[index];
  const isNext = index === NEXT;
  return (
    <Tap
      name={`point${index}`}
      x={LEFT + x}
      y={TOP - y}
      width={isNext ? 150 : 96}
      height={isNext ? 110 : 84}
      bind={[point, 'm_button']}
      has={[point]}
    >
      <Part of="glow" scale={1.1} color="#fff0b0" active={false} bindNode={[point, 'm_glow']} />
      <Picture name="icon" frame="jianghu:route_locked" bind={[point, 'm_icon']} />
      <Text
        name="name"
        y={isNext ? -50 : -36}
        width={isNext ? 170 : 118}
        height={isNext ? 34 : 30}
        size={isNext ? 26 : 24}
        ink={isNext ? tones.gold.hi : SNOW}
        outline={{ color: INK, width: 4 }}
        bind={[point, 'm_nameLabel']}
      />
    </Tap>
  );
}

/**
 * The clip window stands on the land's lower edge at -132 and is 30 taller than the land, so
 * things may rise past the card's top but are cut off where the paper begins. The inner box moves
 * up by the same 132, so its children keep the card's own coordinates. The robbers' feet, at -146
 * and -150, fall below the cut. The two lists of stage numbers must together name every point of
 * ROUTE once, or the card's list gets a gap.
 */
export default prefab(UIHubiao, (item) => (
  <Box name="UIHubiao" width={WIDTH} height={HEIGHT} blocks>
    <Picture x={2} y={-5} frame="Textures/jianghu/escort" bind={[item, 'm_picture']} />
    <Box name="land" anchor={[0.5, 0]} y={TOP - LAND} width={WIDTH - 14} height={LAND + 30} has={[new Clip()]}>
      <Box name="land" x={0} y={LAND - TOP}>
        {[4, 5, 6].map((index) => stage(item, index))}
        <Box name="people" bind={[item, 'm_inhabitants']}>
          <Figure x={LEFT + 44} y={TOP - 344} scale={[-0.3, 0.3]} playing="idle" bind={[item.m_guards, 1]} />
          <Picture name="cart" x={LEFT + 166} y={TOP - 262} frame="Textures/jianghu/escort_cart" />
          <Figure x={LEFT + 318} y={TOP - 322} scale={[-0.36, 0.36]} playing="idle" bind={[item.m_guards, 0]} />
          <Picture name="buffalo" x={LEFT + 306} y={TOP - 310} frame="Textures/jianghu/escort_buffalo" />
          <Box name="hideout" bind={[item, 'm_hideout']}>
            <Figure x={LEFT + 582} y={TOP - 446} scale={0.34} playing="idle" bind={[item.m_robbers, 1]} />
            <Figure x={LEFT + 652} y={TOP - 450} scale={0.36} playing="idle" bind={[item.m_robbers, 0]} />
          </Box>
          <Picture name="bush" x={LEFT + 616} y={TOP - 398} frame="Textures/jianghu/escort_bush" />
        </Box>
        {[0, 1, 2, 3].map((index) => stage(item, index))}
      </Box>
    </Box>
    <Row anchor={[0, 0.5]} x={LEFT + 26} y={TOP - 68} height={60} gap={16}>
      <PlaceName size={46} text={t('Extra.hubiao')} />
      <Part of="pill" width={250} height={46}>
        <Price
          icon="main:ico_pocke_token"
          size={25}
          letters={{ ink: tones.gold.lt, outline: onPicture.outline }}
          bind={[item, 'm_output']}
        />
      </Part>
    </Row>
    <Price x={LEFT + 130} y={TOP - LAND - 38} icon="main:ico_pocke_token" size={32} bind={[item, 'm_total']} />
    <Meter x={LEFT + 468} y={TOP - LAND - 38} width={440} tone="gold" bind={[item, 'm_progress']} />
    <Action
      kind="claim"
      size="S"
      x={LEFT + 126}
      y={TOP - 542}
      width={196}
      text={t('Extra.get')}
      bind={[item, 'm_getHangupBtn']}
    />
    <Action
      kind="second"
      size="S"
      x={LEFT + 342}
      y={TOP - 542}
      width={212}
      text={t('Extra.quickFight')}
      bind={[item, 'm_quickFightBtn']}
    />
    <Action
      kind="main"
      size="S"
      x={LEFT + 570}
      y={TOP - 542}
      width={228}
      text={t('Extra.nextLevel')}
      bind={[item, 'm_nextLevelBtn']}
    />
    <RedPoint x={LEFT + 444} y={TOP - 506} active={false} bind={[item, 'm_redPoint']} />
    <PlaceLock item={item} width={WIDTH} height={HEIGHT} y={90} />
  </Box>
));
