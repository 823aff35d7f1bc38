/*
 * Builds small trees from JSX and compares the sizes and positions that Layout and Widget give
 * them with exact numbers. Positions are in the parent's own coordinates, with y upwards, and a
 * box's position is that of its middle, so expected values include half the box's size. Where
 * children change later, the tree goes on the shared stage, and the postponed layout runs in
 * `director.step(0)` or at once through `layoutNow`.
 */
import { Box, Column, director, Grid, type Label, type Layout, Node, Row, Text } from '@engine';
import { afterEach, expect, it } from 'vitest';

afterEach(() => director.stage.destroyAllChildren());

/**
 * Hidden children are left out because a layout skips them, so their positions say nothing about
 * it.
 */
const places = (node: Node) => node.children.filter((child) => child.active).map(({ x, y }) => [x, y]);
const cells = (...sizes: [width: number, height: number][]) =>
  sizes.map(([width, height]) => <Box width={width} height={height} />);

// In the second case the boxes take 60 of 100, so `justify="end"` starts them 40 from the left
// edge at -50: the first middle is at -50 + 40 + 10 = 0. In the fourth, two cells of 20 with a gap
// of 10 fill the width of 50, so the third wraps.
it.each<[name: string, node: Node, size: [number, number], places: number[][]]>([
  [
    'a row',
    <Row gap={10}>{cells([20, 10], [40, 30])}</Row>,
    [70, 30],
    [
      [-25, 0],
      [15, 0],
    ],
  ],
  [
    'a row in a given width',
    <Row width={100} height={50} resizes={false} justify="end" align="end">
      {cells([20, 10], [40, 30])}
    </Row>,
    [100, 50],
    [
      [0, -20],
      [30, -10],
    ],
  ],
  [
    'a column with a border',
    <Column width={100} padding={5} gap={2} align="start" anchor={[0.5, 1]}>
      {cells([20, 10], [40, 30])}
    </Column>,
    [100, 52],
    [
      [-35, -10],
      [-25, -32],
    ],
  ],
  [
    'a grid that fits what it can',
    <Grid width={50} gap={10} align="start">
      {cells([20, 20], [20, 20], [20, 20])}
    </Grid>,
    [50, 50],
    [
      [-15, 15],
      [15, 15],
      [-15, -15],
    ],
  ],
  [
    'a grid with a short last row in the middle',
    <Grid columns={2} gap={10} rowGap={0}>
      {cells([20, 20], [20, 20], [20, 20])}
    </Grid>,
    [50, 40],
    [
      [-15, 10],
      [15, 10],
      [0, -10],
    ],
  ],
])('places %s', (_name, node, size, wanted) => {
  expect([node.width, node.height]).toEqual(size);
  expect(places(node)).toEqual(wanted);
});

it('closes up when a child is hidden, and tells the column round it', () => {
  const ui: { list?: Layout } = {};
  const list = (
    <Column width={100} bind={[ui, 'list']}>
      <Row height={20}>{cells([20, 20], [20, 20])}</Row>
      <Box name="hidden" width={20} height={30} />
      <Box width={20} height={10} />
    </Column>
  );
  director.stage.addChild(list);
  list.find('hidden')!.active = false;
  // Hiding a child only requests a layout, so the height is still 20 + 30 + 10.
  expect(list.height).toBe(60);
  director.step(0);
  expect(list.height).toBe(30);
  list.find('hidden')!.active = true;
  ui.list!.layoutNow();
  expect(list.height).toBe(60);
});

it('puts children of a lower order first, whenever they came, each as high as its words', () => {
  const ui: { list?: Layout; words?: Label } = {};
  const list = director.stage.addChild(
    <Column width={100} bind={[ui, 'list']}>
      <Box name="right" zIndex={1} width={100} height={50} />
    </Column>,
  );
  list.addChild(<Text name="words" width={100} size={20} bind={[ui, 'words']} />);
  ui.words!.text = 'one\ntwo';
  ui.list!.layoutNow();
  // The height of the words depends on the font, so it is read from the label's node instead of
  // being written as a number.
  expect(list.height).toBe(ui.words!.node.height + 50);
  expect(ui.words!.node.y).toBeGreaterThan(list.find('right')!.y);
});

// The row and the grid have no size across, so they follow the larger child: the row becomes 40 +
// 2 * 5 = 50 high. The column keeps its given 90.
it('follows its children across, too, unless it was given a size', () => {
  const row = <Row padding={5}>{cells([20, 20])}</Row>;
  const column = <Column width={90}>{cells([20, 20])}</Column>;
  const grid = <Grid columns={2}>{cells([20, 20], [20, 20])}</Grid>;
  for (const node of [row, column, grid]) {
    director.stage.addChild(node);
    node.children[0]!.setSize(50, 40);
  }
  director.step(0);
  expect([row, column, grid].map(({ width, height }) => [width, height])).toEqual([
    [60, 50],
    [90, 40],
    [100, 40],
  ]);
});

it.each([
  [{ left: 10, bottom: 20 }, [40, 20], [30, 30]],
  [{ right: 10, top: 20 }, [40, 20], [170, 70]],
  [{ left: 10, right: 30, top: 0, bottom: 0 }, [160, 100], [90, 50]],
  [{ middleX: 5, middleY: -5 }, [40, 20], [105, 45]],
] as const)('keeps %o from the edges of its parent', (edges, size, place) => {
  const parent = director.stage.addChild(new Node());
  parent.setAnchor(0, 0);
  const child = parent.addChild(<Box width={40} height={20} edges={edges} />);
  // The parent gets its size after the child was aligned, so the expected numbers come out only if
  // the widget follows `resized`. For `right: 10` the middle lands at 200 - 10 - 20 = 170.
  parent.setSize(200, 100);
  expect([child.width, child.height]).toEqual(size);
  expect([child.x, child.y]).toEqual(place);
});
