/*
 * Plays whole chest openings in a running game: draw gives out the heroes and opens the window,
 * tap sends clicks to it, and director.run moves the clock by a chosen number of seconds. The
 * window is kept in one shared variable that tap and card read, so draw has to come first in a
 * test. The spans given to director.run are sums of the dialog's own delays, so a change to those
 * delays can break tests whose logic still holds.
 */
import { ItemGoodsType, TreasureType } from '@content/kinds/goods';
import { director } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { UIManager } from '@game/Managers/UIManager';
import { hear } from '@game/testing/newGame';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIBase } from '../common/UIBase';
import { UIHeroItem } from '../UIHero/UIHeroItem';
import type { UIGetRewardDialog } from './UIGetRewardDialog';

/** Two common heroes and a great one. */
const [INK, WOK, GENERAL] = [10013, 10017, 10002];
let dialog: UIGetRewardDialog;

/** Draws these heroes as the shop does: they are given out before the chest opens. */
async function draw(...heroes: number[]): Promise<void> {
  const RewardItems = heroes.map((ItemID) => ({ ItemType: ItemGoodsType.Hero, ItemNum: 1, ItemID }));
  // The dialog takes copies still in the chest off the owned count, so without this step its
  // numbers would come out too low.
  for (const { ItemID } of RewardItems) GameDataManager.Instance.AddItem(ItemGoodsType.Hero, 1, ItemID);
  // More than one hero counts as a great draw here, so three are enough to get the count on the
  // lock and the picture.
  dialog = await show(WindowID.UIGetRewardDialog, {
    RewardItems,
    IsDrawTen: heroes.length > 1,
    TreasureType: TreasureType.Gold,
  });
}
const owned = (hero: number) => GameDataManager.Instance.HeroData.GetHeroNumByID(hero);
const tap = () => dialog.m_areaBtn.node.emit('click');
/** What can be read while a card hangs in the air: cards in the chest, the hero, how many copies the player has. */
const card = () =>
  dialog.m_cardHolder.active ? [dialog.m_countLabel.text, Number(dialog.m_card.ItemID), dialog.m_numLabel.text] : null;
const isOpen = () => UIManager.Instance.FindWindow(WindowID.UIGetRewardDialog) !== null;

beforeEach(async () => {
  // The expected texts below are English.
  await openGame('en');
});
afterEach(closeGame);

it('deals ten heroes one by one and shows them together, whatever is tapped meanwhile', async () => {
  // Read before draw hands out nine copies, so the numbers don't depend on what a new game starts
  // with.
  const before = owned(INK);
  await draw(...Array.from({ length: 9 }, () => INK), WOK);
  // This tap cuts the landing short and calls the first card, which isn't in the air until the
  // chest's event or 0.3 seconds later.
  tap();
  expect(card()).toBeNull();
  director.run(1.8);
  for (let left = 10; left > 1; left--) {
    // With left at 10, nine copies are owned on top of before but eight are still in the chest, so
    // the label says before + 1; with left at 2 none is hidden and it says before + 9.
    expect(card()).toEqual([String(left), INK, `You own: X${before + 11 - left}`]);
    tap();
    // The second tap finds the card still coming out and must do nothing, or a card would be
    // skipped.
    tap();
    // Longer than the 0.5 seconds after which a common card is finished and the next tap counts.
    director.run(0.6);
  }
  expect(card()?.slice(0, 2)).toEqual(['', WOK]);
  // Enough for the last look of 2 seconds and the chest's rise of 0.3, but not for the further
  // second after which the window takes taps again.
  director.run(2.5);
  expect(dialog.m_result.getComponentsInChildren(UIHeroItem)).toHaveLength(10);
  expect(dialog.m_areaBtn.node.active).toBe(false);
  director.run(1);
  expect(dialog.m_buttons.node.active).toBe(false);
  tap();
  director.run(1);
  expect(isOpen()).toBe(false);
  expect(owned(INK)).toBe(before + 9);
});

it('tells how good a card is before it shows the face, and a tap brings the first one at once', async () => {
  GameDataManager.Instance.AddItem(ItemGoodsType.Hero, 1, GENERAL);
  // Makes the hero a known one, so no welcome screen comes between.
  GameDataManager.Instance.HeroData.ClearNewHero(GENERAL);
  await draw(GENERAL);
  tap();
  // From its start the card waits 0.15 seconds, shivers six times for 0.3 in all and turns for 0.1
  // before the face shows. It starts 0.3 seconds after the tap at the latest, so the face is there
  // by 0.85, well within the 1.4 that both runs add up to.
  director.run(0.6);
  expect(dialog.m_qualityLabel.text).toBe('Epic hero');
  expect([dialog.m_back.node.active, dialog.m_face.active]).toEqual([true, false]);
  director.run(0.8);
  expect([dialog.m_back.node.active, dialog.m_face.active]).toEqual([false, true]);
});

it('waits while a great hero is welcomed, and welcomes each only once', async () => {
  const welcome = new UIBase();
  const open = vi.spyOn(UIManager.Instance, 'ShowWindow');
  await draw(GENERAL, GENERAL, INK);
  // Set after draw, so it answers only what the dialog asks for from here on. It hands over a bare
  // window, on which the dialog hangs its OnClose; nothing closes that window until the test does.
  open.mockImplementation((_id, _data, onShown) => {
    onShown?.(welcome);
    return null;
  });
  director.run(2);
  expect(dialog.m_newBadge.active).toBe(true);
  // Ignored, since the card isn't finished before the welcome closes; otherwise the lock would
  // show 2 below.
  tap();
  director.run(1);
  expect(card()?.[0]).toBe('3');
  expect(open).toHaveBeenLastCalledWith(
    WindowID.UIHeroUnlock,
    { ItemID: GENERAL },
    expect.anything(),
    expect.anything(),
  );
  open.mockClear();
  // Finishes the first card, so the next tap deals the second copy, which is no longer new.
  welcome.OnClose();
  tap();
  director.run(1);
  expect(card()?.[0]).toBe('2');
  expect(dialog.m_newBadge.active).toBe(false);
  expect(open).not.toHaveBeenCalled();
});

it.each([true, false])('ends a single draw with buttons; in the app (%s) without a second chance', async (isApp) => {
  vi.spyOn(AppUtils, 'isAppOrTestBuild').mockReturnValue(isApp);
  await draw(INK);
  const heard = hear(GEvent.Guide_Recruit);
  // Landing 1.2, card 0.5, last look 2, rise 0.3 and buttons 1 make 5 seconds.
  director.run(5.5);
  expect(dialog.m_buttons.node.active).toBe(true);
  expect(dialog.m_areaBtn.node.active).toBe(false);
  expect(dialog.m_adAgainBtn.node.active).toBe(!isApp);
  // Checked before the clicks, because the close button sends the same event.
  expect(heard).toHaveLength(1);
  dialog.m_closeBtn.node.emit('click');
  dialog.m_closeBtn.node.emit('click');
  director.run(1);
  expect(isOpen()).toBe(false);
});

it('gives the hero once more for a video that was watched to the end, and only once', async () => {
  vi.spyOn(AppUtils, 'isAppOrTestBuild').mockReturnValue(false);
  const video = vi.spyOn(ADManager.Instance, 'ShowVideo');
  await draw(INK);
  // Read after draw, so the drawn hero is already in it and only the video's copy is added.
  const before = owned(INK);
  const heard = hear(GEvent.DrawHeros);
  director.run(5.5);
  const again = () => dialog.m_adAgainBtn.node.emit('click');
  video.mockImplementationOnce((_place, _data, onClose) => onClose(false));
  again();
  expect(owned(INK)).toBe(before);
  video.mockImplementationOnce((_place, _data, onClose) => onClose(true));
  again();
  // The reward has been taken by now, so this click asks for no third video.
  again();
  expect(video).toHaveBeenCalledTimes(2);
  expect(video.mock.lastCall?.[0]).toBe(AdType.Shop_GoldChestDrawAgain);
  expect(heard).toHaveLength(1);
  expect(owned(INK)).toBe(before + 1);
  // The watched video has started the deal anew, which hides the result.
  expect(dialog.m_result.active).toBe(false);
  director.run(5.5);
  expect(dialog.m_closeBtn.node.active).toBe(true);
  expect(dialog.m_adAgainBtn.node.active).toBe(false);
});

it('gives the hero for each of two videos that are told as watched too late', async () => {
  vi.spyOn(AppUtils, 'isAppOrTestBuild').mockReturnValue(false);
  // The video never reports back by itself, so both clicks pass the check, which looks at a flag
  // that only the callback sets. The callbacks are then called by hand, and each gives a hero.
  const video = vi.spyOn(ADManager.Instance, 'ShowVideo').mockReturnValue();
  await draw(INK);
  const before = owned(INK);
  director.run(5.5);
  for (let time = 0; time < 2; time++) dialog.m_adAgainBtn.node.emit('click');
  for (const [, , onClose] of video.mock.calls) onClose(true);
  expect(owned(INK)).toBe(before + 2);
});

it('takes no taps while a video plays', async () => {
  await draw(INK);
  director.run(5.5);
  const heard = hear(GEvent.Guide_Recruit);
  // Set only once the buttons are there, so the flag alone can stop the click.
  ADManager.Instance.IsWatchAd = true;
  dialog.m_closeBtn.node.emit('click');
  expect(heard).toHaveLength(0);
  // Time in which a window that had begun to close would be gone.
  director.run(1);
  expect(isOpen()).toBe(true);
});
