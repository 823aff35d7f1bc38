import bottomBar from '@assets/basic/Prefabs/UI/UIBottomBar';
import home from '@assets/basic/Prefabs/UI/UIMain';
import { director } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { closeGame, openGame } from '@game/testing/windows';
import { UIBaseButton } from '@game/ui/UIMain/UIBaseButton';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { people } from './simulation/habits';
import { Player } from './simulation/Player';

beforeEach(() => openGame());
afterEach(closeGame);

/** Seconds. What only time changes is told once a second. */
const TICK = 2;

/** The buttons of the home screen and of the bar below it. */
const makeButtons = (): UIBaseButton[] =>
  [home, bottomBar].flatMap((prefab) => {
    const window = prefab.create();
    director.scene!.addChild(window);
    return window.getComponentsInChildren(UIBaseButton);
  });

it.each(['keen', 'patron'] as const)('no red point comes or goes late for a %s player', (habits) => {
  const player = new Player(people[habits], 1);
  const buttons = makeButtons();
  const late = new Set<string>();
  const delays = new Map<UIBaseButton, number>();
  const game = GameDataManager.Instance;
  const run = game.OnUpdate.bind(game);
  let town: string | number = '';
  game.OnUpdate = (seconds) => {
    const { LevelID } = game.ChapterData.GetCurrentChapter();
    // A new town has a new home screen.
    if (town !== LevelID) for (const button of buttons) button.UpdateUI();
    town = LevelID;
    for (const button of buttons) {
      const { m_redPoint: point, node } = button;
      if (!node.active) continue;
      const isWanted = !button.IsLock && button.HasRed();
      const delay = point && point.active !== isWanted ? (delays.get(button) ?? 0) + seconds : 0;
      delays.set(button, delay);
      if (delay > TICK) late.add(`${node.name} ${isWanted ? 'comes' : 'goes'} late`);
    }
    run(seconds);
  };
  player.play({ days: 7 });
  expect(buttons.filter(({ m_redPoint }) => m_redPoint).length).toBeGreaterThan(10);
  expect([...late]).toEqual([]);
});
