/*
 * Opens the real map windows and reads back what they show: how far each town is passed, where the
 * pin stands, the buildings of a town, and the way through the list of chapters to another map.
 * Two helpers boil a map down to a string of letters and an index, so that a whole chapter fits in
 * one row of the table.
 */
import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { UIBuildingNameItem } from './UIBuildingNameItem';
import { UIChapterWorldItem } from './UIChapterWorldItem';
import type { UIMiniMap } from './UIMiniMap';

/** A letter for each town: passed, reached, a small one or a great one ahead. */
const townsOf = ({ m_points }: UIMiniMap) =>
  m_points
    .map((point) => {
      // The flag counts only together with the red point: passed towns have both, the one where
      // the player stands has the point alone.
      if (point.m_redPoint.active) return point.m_flag.active ? 'P' : 'R';
      return point.m_bigBuilding.active ? 'G' : 's';
    })
    .join('');
/**
 * Finds the town exactly 30 below the pin, the height at which the map places it; -1 if there is
 * none.
 */
const pinOf = ({ m_points, m_avatarPin }: UIMiniMap) =>
  m_points.findIndex(({ node }) => node.x === m_avatarPin.x && node.y + 30 === m_avatarPin.y);

beforeEach(() => openGame());
afterEach(closeGame);

it.each([
  ['the present chapter', 3102, 'PPRsGssssG', 2],
  ['one that lies behind', 3101, 'PPPPPPPPPR', 9],
  ['one that lies ahead', 3103, 'RsssGssssG', 0],
])('shows the towns of %s', async (_name, ChapterID, towns, pin) => {
  LevelManager.Instance.NextChapter();
  // Chapter 3102 starts at 32011, so this leaves two towns passed, the third reached, and the
  // great ones ahead at 32015 and 32020.
  LevelManager.Instance.GetCurrentChapter().LevelID = 32013;
  const map = await show(WindowID.UIMiniMap, { ChapterID });
  expect([townsOf(map), pinOf(map)]).toEqual([towns, pin]);
  const passed = map.m_lines.map((line) => line.m_dashes[0].picture.includes('red'));
  // A line is red once its first town is left behind, so there are as many red lines as towns
  // before the pin: 2, 9 and 0.
  expect(passed.filter(Boolean)).toHaveLength(pin);
});

it('tells what can be built in a town', async () => {
  const map = await show(WindowID.UIMiniMap, { ChapterID: 3101 });
  // The second point of the chapter is town 32002, whose config row is read below.
  map.m_points[1].node.emit('click');
  const town = await whenOpen(WindowID.UIMiniMapBuildInfo);
  const names = town.node.getComponentsInChildren(UIBuildingNameItem).map((item) => item.m_nameLabel.text);
  const buildings = String(ConfigManager.Instance.GetConfigByType(ConfigType.Level, 32002)?.LevelBuilding).split(';');
  expect(names).toHaveLength(buildings.length);
  expect(names.every(Boolean)).toBe(true);
});

it('leads through the list of chapters to the map of another one', async () => {
  const map = await show(WindowID.UIMiniMap, { ChapterID: 3101 });
  map.m_chapterLevelBtn.node.emit('click');
  const world = await whenOpen(WindowID.UIChapterWorld);
  const chapters = world.node.getComponentsInChildren(UIChapterWorldItem);
  expect(chapters.map((chapter) => chapter.m_lockGroup.active)).toEqual([false, true, true, true]);
  expect(chapters.map((chapter) => chapter.m_cursorSprite.active)).toEqual([true, false, false, false]);
  chapters[1].m_mapBtn.node.emit('click');
  const other = await whenOpen(WindowID.UIMiniMap);
  // The tap must have made a new map, not shown the first one again.
  expect(other).not.toBe(map);
  expect(other.m_chapterLabel.text).toBe(chapters[1].m_nameLabel.text);
  expect(UIManager.Instance.FindWindow(WindowID.UIChapterWorld)).toBeNull();
});
