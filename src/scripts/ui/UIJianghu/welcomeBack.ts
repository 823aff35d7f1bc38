import type { Node } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { sites, stateOf, takeFinds } from '@game/deeds/exploring';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { tellOfGifts } from '../UISign/tellOfGifts';

/** Takes what a team has brought, and calls it to the gate, from where one more touch sends it out again. */
export function welcomeBack(exploreID: string, from: Node): void {
  const team = GameDataManager.Instance.ExploreData.GetExploreHeroIDsByID(exploreID);
  const finds = takeFinds(exploreID);
  if (!finds) return;
  // The rarest come last, and are worth telling first.
  tellOfGifts(from, [...finds].reverse());
  if (GameDataManager.Instance.ExploreData.SpareQueueNum) {
    UIManager.Instance.ShowWindow(WindowID.UIDispatchExploerDialog, { exploreID, team });
  }
}

/** When a team that was back has left again, the next one steps to the gate. */
export function welcomeNext(from: Node): void {
  const next = sites().find((site) => stateOf(site) === ExploreItemState.Receive);
  if (next) welcomeBack(next, from);
}
