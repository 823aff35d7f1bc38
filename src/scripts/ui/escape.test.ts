import { readFileSync } from 'node:fs';
import { TreasureType } from '@content/kinds/goods';
import { director } from '@engine';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import { forEachWindow } from '@game/testing/everyWindow';
import { closeGame, openGame } from '@game/testing/windows';
import { afterEach, expect, it, vi } from 'vitest';

const HERO = '10001';
const fight = { fightMode: FightMode.WulinDuplicate, frActorDataList: [] };

/** What some windows tell of. */
const data = {
  [WindowID.UIFightWinDialog]: fight,
  [WindowID.UIFightFailDialog]: fight,
  [WindowID.UIHubiaoPKDialog]: { LevelID: 1 },
  [WindowID.UIReviveComfirmDialog]: { heroID: HERO, goldNum: 5, confirmCB: () => {} },
  [WindowID.UIHeroUnlock]: { ItemID: HERO },
  [WindowID.UIGetRewardDialog]: {
    RewardItems: Array.from({ length: 10 }, () => ({ ItemID: HERO })),
    IsDrawTen: true,
    TreasureType: TreasureType.Gold,
  },
  [WindowID.UIVideoAD]: { onClose: () => {}, onError: () => {} },
};

/** A lesson, a story that nobody tells, and what goes by itself. */
const STAYING = ['UIBuildingAssignTips', 'UILoading', 'UILevelLoading', 'UIPlot', 'UIGuide'];

const purse = () => {
  const { Coin, Token, Yuanbao } = GameDataManager.Instance;
  return [Coin, Token, Yuanbao].map(Number);
};

afterEach(closeGame);

it('the Escape key leaves every dialog, and never spends anything', async () => {
  const save = readFileSync(new URL('../../../tools/saves/jianghu.json', import.meta.url), 'utf8');
  await openGame('zh', JSON.parse(save));
  vi.spyOn(GameManager.Instance, 'EnterMain').mockReturnValue();
  const staying: string[] = [];
  const dear: string[] = [];
  await forEachWindow((id, window) => {
    const isOpen = () => UIManager.Instance.FindWindow(id) === window && window.node.active;
    director.run(1);
    const before = purse();
    // A chest has ten heroes, and each has to be seen.
    for (let presses = 0; presses < 40 && isOpen(); presses++) {
      director.events.emit('escaped');
      director.run(1);
    }
    if (window.UIType >= UIType.Dialog && isOpen()) staying.push(WindowID[id]);
    if (purse().some((sum, index) => sum < before[index])) dear.push(WindowID[id]);
    UIManager.Instance.DestroyAllWindows([], true);
  }, data);
  expect(staying).toEqual(STAYING);
  expect(dear).toEqual([]);
});
