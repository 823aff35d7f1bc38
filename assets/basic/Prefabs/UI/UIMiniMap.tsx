/*
 * Lays out the map of a chapter from the road's plan: a mark for each town, dashes between
 * neighbours and a pin with the player's face. The plan's points are scaled once, and towns and
 * dashes both use the result, so they match the picture. Each mark and each stretch carries a
 * component, collected in road order for the map's class.
 */
import { SNOW } from '@art/palette';
import { curve } from '@art/world/plan/geometry';
import { CHAPTER_MAP, chapterRoad } from '@art/world/plan/road';
import { Box, type Node, Picture, type Point, prefab, Tap, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIMiniMap } from '@game/ui/UIMiniMap/UIMiniMap';
import { UIMiniMapLine } from '@game/ui/UIMiniMap/UIMiniMapLine';
import { UIMiniMapPoint } from '@game/ui/UIMiniMap/UIMiniMapPoint';
import { Action, Dialog, onPicture, Part } from '../kit';

const WIDTH = 596;
/**
 * One scale for both directions, so the map keeps its proportions whatever WIDTH is.
 */
const SCALE = WIDTH / CHAPTER_MAP.width;
const HEIGHT = CHAPTER_MAP.height * SCALE;
/**
 * A dash is 20 wide, which leaves about 6 between two of them.
 */
const DASH = 26;
/** How much of the road a town hides on each side. */
const TOWN = 34;

/** From the map's upper left corner, y downwards, to its middle, y upwards. */
const onMap = ([x, y]: readonly number[]): Point => ({ x: x * SCALE - WIDTH / 2, y: HEIGHT / 2 - y * SCALE });
/**
 * The plan's corner [0, 0] becomes x -298 and y HEIGHT / 2, the upper left of the picture.
 */
const towns = chapterRoad.map(onMap);
/**
 * The curve is made in the plan's units and scaled afterwards, so the step is divided by SCALE
 * first to come out as DASH on the screen.
 */
const road = curve([...chapterRoad], false, DASH / SCALE).map((point) => onMap(point));
const distance = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y);

/** The dashes between a town and the next one. */
function way(from: number): Node {
  const line = new UIMiniMapLine();
  // Towns are found again by distance, as scaled fractions need not be equal. This needs the curve
  // to pass within 1 of every town, in road order; a missing end would give no dashes at all.
  const begin = road.findIndex((point) => distance(point, towns[from]) < 1);
  const end = road.findIndex((point) => distance(point, towns[from + 1]) < 1);
  const dashes: Node[] = [];
  for (let step = begin; step < end; step++) {
    const [one, next] = [road[step], road[step + 1]];
    const middle = { x: (one.x + next.x) / 2, y: (one.y + next.y) / 2 };
    // Measured from the middle of the dash: one 30 away from a town is left out, one 40 away
    // stays.
    if (distance(middle, towns[from]) < TOWN || distance(middle, towns[from + 1]) < TOWN) continue;
    // Both axes are already turned upwards, so a step of 10 right and 10 up gives 45 degrees.
    const angle = (Math.atan2(next.y - one.y, next.x - one.x) * 180) / Math.PI;
    // Counts the dashes kept, not the steps, so those left out near a town make no holes in
    // m_dashes.
    dashes.push(<Picture {...middle} width={20} height={9} angle={angle} bind={[line.m_dashes, dashes.length]} />);
  }
  return (
    <Box name={`line${from + 1}`} has={[line]}>
      {dashes}
    </Box>
  );
}

/**
 * Builds the mark of one town, with its states laid over each other: a small and a large ash mark,
 * the cinnabar one and the tick. None is hidden here; the component holds each of them to choose.
 */
function town(place: Point, index: number): Node {
  const point = new UIMiniMapPoint();
  return (
    <Tap name={`point${index + 1}`} {...place} width={80} height={80} has={[point]} bind={[point, 'm_button']}>
      <Part of="level_ash" scale={0.92} bindNode={[point, 'm_smallBuilding']} />
      <Part of="level_ash" scale={1.16} bindNode={[point, 'm_bigBuilding']} />
      <Part of="level_cinnabar" bindNode={[point, 'm_redPoint']} />
      <Text width={40} height={32} size={25} ink={SNOW} outline={onPicture.outline} bind={[point, 'm_numberLabel']} />
      <Part of="tick_badge" x={21} y={20} scale={0.72} bindNode={[point, 'm_flag']} />
    </Tap>
  );
}

export default prefab(UIMiniMap, (ui) => {
  const points = towns.map(town);
  // One stretch fewer than towns: five towns give the indexes 0 to 3, and the last goes from
  // towns[3] to towns[4].
  const lines = points.slice(1).map((_, index) => way(index));
  // The component is surely there, since town and way put it on the very node they return.
  ui.m_points = points.map((node) => node.getComponent(UIMiniMapPoint)!);
  ui.m_lines = lines.map((node) => node.getComponent(UIMiniMapLine)!);
  // The lines come before the marks and the pin last, so that the pin lies on top.
  return (
    <Dialog height={HEIGHT + 236} bindTitle={[ui, 'm_chapterLabel']} bindClose={[ui, 'm_closeBtn']}>
      <Box name="map" y={58}>
        <Picture name="country" width={WIDTH} height={HEIGHT} bind={[ui, 'm_mapPicture']} />
        <Box name="lines">{lines}</Box>
        <Box name="points">{points}</Box>
        <Box name="pin" bind={[ui, 'm_avatarPin']}>
          <Part of="bubble_small" y={56}>
            <Picture name="face" y={4} width={68} height={68} frame="heroIcon:head_ink" bind={[ui, 'm_avatar']} />
          </Part>
        </Box>
      </Box>
      <Action
        kind="second"
        icon="main:map"
        width={330}
        y={-HEIGHT / 2 - 26}
        text={t('Extra.chapterWorld')}
        bind={[ui, 'm_chapterLevelBtn']}
      />
    </Dialog>
  );
});
