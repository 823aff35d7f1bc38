/*
 * Checks how the interface keeps clear of notches, round corners and the menu button of a host,
 * along with some helpers of UIUtils. Each test starts on a screen of 750 by 1600 with known
 * insets, and most put a component on the stage and read the edges, place or scale that it gave
 * its node. The host and the screen are global, so both are put back after each test.
 */
import { Box, clock, director, Node, Sprite, system, Widget } from '@engine';
import { leaveHost, playOn } from '@game/testing/hosts';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ClearsMenu, FitsAbove } from './FitsScreen';
import { MenuInsetArea, MenuInsetRegion } from './MenuInsetArea';
import { MenuSafeArea } from './MenuSafeArea';
import { UIUtils } from './UIUtils';

const ALL = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * The area works on the Widget that the edges give its node, and it does so once the node is on
 * the stage.
 */
const place = (area: MenuSafeArea | MenuInsetArea) => {
  const node = (<Box edges={ALL} has={[area]} />) as Node;
  director.stage.addChild(node);
  return node;
};
const edgesOf = (node: Node) => node.getComponent(Widget)!.edges;

beforeEach(() => {
  // A notch of 80 at the top, a home line of 34 below, round corners of 20 at the sides.
  director.resize(750, 1600, { x: 20, y: 34, width: 710, height: 1486 });
  // The window of the host is half as large as the world, so one of its units is worth two in the
  // world.
  system.frameWidth = 375;
  system.frameHeight = 800;
});
afterEach(() => {
  director.stage.destroyAllChildren();
  director.resize(750, 1334);
  leaveHost();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('keeps windows inside the safe area, also after the screen was turned', () => {
  const area = new MenuSafeArea({ top: 20, leftEnabled: false });
  // Set before the node is placed, so that the first update is counted as well as the one after
  // the resize.
  area.updateAreaCB = vi.fn();
  const node = place(area);
  // The insets are 20 at each side, 80 at the top and 34 below. The left one is switched off, and
  // the given top of 20 is taken off the notch: 80 - 20 = 60.
  expect(edgesOf(node)).toEqual({ left: 0, right: 20, top: 60, bottom: 34 });
  expect(area.isUpdateArea).toBe(true);
  director.resize(750, 1334);
  // Without insets the given top still counts, which lets the window reach 20 beyond the screen.
  expect(edgesOf(node)).toEqual({ left: 0, right: 0, top: -20, bottom: 0 });
  expect(area.updateAreaCB).toHaveBeenCalledTimes(2);
});

// The places are the middles of the strips: the upper one runs from 1520 to 1600, so its middle is
// 1560 and its height 80.
it.each([
  [MenuInsetRegion.Top, { x: 375, y: 1560, width: 750, height: 80 }],
  [MenuInsetRegion.Bottom, { x: 375, y: 17, width: 750, height: 34 }],
  [MenuInsetRegion.Left, { x: 10, y: 800, width: 20, height: 1600 }],
  [MenuInsetRegion.Right, { x: 740, y: 800, width: 20, height: 1600 }],
])('covers exactly the strip of region %i', (region, { x, y, width, height }) => {
  const node = place(new MenuInsetArea(region, false, 99));
  expect([node.x, node.y, node.width, node.height]).toEqual([x, y, width, height]);
});

it('goes below the menu button of a host, when that reaches below the notch', () => {
  const button = { bottom: 60 };
  playOn('WeiChat', { getMenuButtonBoundingClientRect: () => button });
  // The button ends at 60 in the window, which is 120 in the world. The notch already takes 80, so
  // another 40 are lost.
  expect(UIUtils.GetSafeAreaRectWithMenu().height).toBe(1486 - (120 - 80));
  // The host hands out this same object, so changing it changes its next answer. Now 30 makes 60,
  // which lies within the notch, and the area stays as it was.
  button.bottom = 30;
  expect(UIUtils.GetSafeAreaRectWithMenu()).toEqual(UIUtils.getSafeAreaRect());
});

it('moves a dialog down when the menu button would lie on it, and no other', () => {
  const area = { x: 0, y: 0, width: 750, height: 1400 };
  vi.spyOn(UIUtils, 'GetSafeAreaRectWithMenu').mockReturnValue(area);
  const topOf = (reach: number) => {
    const sheet = (<Box has={[new ClearsMenu(reach)]} />) as Node;
    director.stage.addChild(<Box>{sheet}</Box>);
    return sheet.y + reach;
  };
  // The area ends at 1400, which is 600 above the middle of the screen at 800. A sheet reaching
  // 500 stays; one reaching 650 sinks by 50.
  expect([topOf(500), topOf(650)]).toEqual([500, 600]);
});

it.each([
  [500, 1],
  [1200, 0.5],
])('makes a sheet that is %i high as large as the menu button lets it be', (height, scale) => {
  vi.spyOn(UIUtils, 'GetSafeAreaRectWithMenu').mockReturnValue({ x: 0, y: 0, width: 750, height: 1000 });
  // Of the height of 1000, 400 are kept free, which leaves 600. A sheet of 500 fits and isn't
  // enlarged; one of 1200 is scaled to 600 / 1200 = 0.5.
  const sheet = (<Box has={[new FitsAbove(height, 400)]} />) as Node;
  director.stage.addChild(sheet);
  expect(sheet.scale).toBe(scale);
});

it('leaves the notches to a host that lays the game out between them itself', () => {
  // Read before a host is set, this shows that it is the host that makes the difference below.
  expect(UIUtils.getSafeAreaRect().height).toBe(1486);
  playOn('QQ');
  expect(UIUtils.getSafeAreaRect()).toEqual({ x: 0, y: 0, width: 750, height: 1600 });
  expect(edgesOf(place(new MenuSafeArea()))).toMatchObject({ left: 0, right: 0 });
});

it('converts between the window of the host and the world', () => {
  // The window counts y from the top downwards and the world from the bottom upwards, so the
  // corner at 0 lies at 1600.
  expect(UIUtils.WindowPosToWorldPos({ x: 0, y: 0 })).toEqual({ x: 0, y: 1600 });
  expect(UIUtils.WorldPosToWindowPos(UIUtils.WindowPosToWorldPos({ x: 30, y: 70 }))).toEqual({ x: 30, y: 70 });
});

it('lets a throttled call through once in its interval', () => {
  const calls: number[] = [];
  const call = UIUtils.Throttle((time: number) => void calls.push(time), 500);
  for (const time of [0, 200, 600, 1100]) {
    // The clock begins at 5000, so that the first call already lies further from zero than the
    // interval.
    clock.replace(() => 5000 + time);
    call(time);
  }
  // The call at 200 is too early after 0. The one at 1100 comes exactly 500 after 600 and passes,
  // so the end of the interval counts as over.
  expect(calls).toEqual([0, 600, 1100]);
});

it('greys a node alone or with all that it holds', () => {
  const parent = new Node();
  const child = parent.addChild(new Node());
  const sprites = [parent, child].map((node) => node.addComponent(Sprite));
  UIUtils.SetSpriteStates(parent, true);
  expect(sprites.map((sprite) => sprite.grey)).toEqual([true, false]);
  // The third argument extends the grey to the children.
  UIUtils.SetSpriteStates(parent, true, true);
  expect(sprites.map((sprite) => sprite.grey)).toEqual([true, true]);
});
