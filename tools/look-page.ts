/** Runs in the game's page for `npm run look`. */

import { UIMainBtnType } from '@content/kinds/story';
import { director, timers } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { windowOfPage } from '@game/ui/UIMain/BottomBtn';
import { BigNumber } from 'bignumber.js';
import { kitSheet } from './kit-sheet';

const idOf = (name: string): WindowID => {
  const id = WindowID[name as keyof typeof WindowID];
  if (!id) throw new Error(`there is no window ${name}`);
  return id;
};

const bottomBar = () => UIManager.Instance.FindWindow(WindowID.UIBottomBar);

/** Answers as soon as the window can be seen, or with false when it can't be opened. */
export function openWindow(name: string, data: object | undefined): Promise<boolean> {
  const id = idOf(name);
  const bar = bottomBar();
  const page = Object.values(UIMainBtnType).find((page) => typeof page === 'number' && windowOfPage(page) === id);
  return new Promise((done) => {
    // Windows of the bottom bar are opened by the bar, which closes everything else for them.
    if (page && bar) bar.SwitchPanel(page as UIMainBtnType, { ...data, showCB: () => done(true) });
    else {
      UIManager.Instance.ShowWindow(
        id,
        data,
        () => done(true),
        () => done(false),
      );
    }
  });
}

export function closeWindow(name: string): void {
  UIManager.Instance.DestroyWindow(idOf(name), true);
  bottomBar()?.SwitchPanel(UIMainBtnType.Main);
}

/** Covers the game with the sheet of the kit. */
export const showKit = (): void => void director.stage.addChild(kitSheet());

/** Waits by the game's own clock, which is slower on a busy machine, so that no window is caught half open. */
export const letPass = (seconds: number): Promise<void> => new Promise((done) => timers.after(seconds, done));

/** Lets the saved game be in the town of that number, or further on. */
export function moveOnTo(number: number): void {
  const { ChapterData } = GameDataManager.Instance;
  while (LevelManager.Instance.LevelIndex < number) {
    if (!LevelManager.Instance.GetCurrentChapter().GotoNextLevel()) ChapterData.GotoNextChapter();
  }
}

/** Travels on to the town of that number, takes all its houses, lets each hold coins and gives the player a full purse. */
export async function travelTo(number: number): Promise<void> {
  const chapter = () => LevelManager.Instance.GetCurrentChapter();
  moveOnTo(number);
  const town = UIManager.Instance.FindWindow(WindowID.UITerritory)!;
  await new Promise<void>((loadMapDoneCb, loadMapFailCb) => town.Init({ loadMapDoneCb, loadMapFailCb }));
  for (const { ItemID } of town.TerritoryMap.BuildingEntitys) {
    const house = chapter().GetBuildingItemModelByID(ItemID)!;
    house.OutputCoins = new BigNumber(905070);
    house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    chapter().CheckOpenNextLevelBuilding();
  }
  GameDataManager.Instance.Coin = 1e90;
  town.zoom(0);
}
