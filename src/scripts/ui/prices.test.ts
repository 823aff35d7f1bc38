/*
 * Clicks through the buttons of the game's windows in each language and gathers those that cost
 * something; none of them may carry a verb of receiving. A button is priced if it shows a price or
 * if its click reaches ReduceItem or PurchaseGoods. Both are mocked, so nothing is really spent
 * and one click doesn't change the next. Free offers are used up beforehand, since a button that
 * is free at first would rightly say that it gives.
 */
import { readFileSync } from 'node:fs';
import { ActionButton } from '@assets/basic/Prefabs/kit';
import { LANGUAGE_CODES, type LanguageCode } from '@content/texts';
import { OnlineRewardType, WindowID } from '@game/Common/UIEnums';
import { claimsLeft } from '@game/deeds/offers';
import { DrawKind, nextDraw } from '@game/deeds/treasury';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { ADManager } from '@game/Managers/ADManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { forEachButton, forEachWindow, wordsIn } from '@game/testing/everyWindow';
import { leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame } from '@game/testing/windows';
import { afterEach, expect, it, vi } from 'vitest';

/** Verbs of what is given, or only agreed to. */
const GIVES: Record<LanguageCode, RegExp> = {
  zh: /[领获收]取|获得|收下|确[定认]|好的/,
  ft: /[領獲收]取|獲得|收下|確[定認]|好的/,
  en: /\b(get|claim|collect|receive|take|confirm|ok)\b/i,
  jp: /受け?取|もらう|決定|確認|よし/,
  kr: /받기|확인|좋아요/,
};

const hero = { ItemID: '10001', heroID: '10001' };
/** What some windows name the price of. */
const wares = {
  [WindowID.UIBuildingLevelUp]: { ItemID: '33001', ChapterID: '31001' },
  [WindowID.UIReviveComfirmDialog]: { heroID: '10001', goldNum: 30 },
  [WindowID.UIHeroInfoDialog]: hero,
  [WindowID.UIHeroStarDialog]: hero,
  [WindowID.UIHeroInfoResetDialog]: hero,
  [WindowID.UISpecialGiftDialog]: { id: 77008 },
  [WindowID.UIOnlineRewardDialog]: { Type: OnlineRewardType.Light },
};

/** From now on the player would have to pay for what is free at first. */
function takeWhatIsFree(): void {
  const game = GameDataManager.Instance;
  while (claimsLeft(Offer.QuickFight)) game.ShopData.RecieveByItem(Offer.QuickFight);
  game.GetDataByType(SaveDataType.Arena).ManualRefreshOpponents();
  // The reported number of draws rises from 0 until the next draw costs Yuanbao, so the test
  // needn't know how many come before. The mock then keeps the last number for the clicks that
  // follow.
  const draws = vi.spyOn(game.TreasuryData, 'GetDrawTime');
  for (let drawn = 0; nextDraw().kind !== DrawKind.Yuanbao; drawn++) draws.mockReturnValue(drawn);
}

afterEach(async () => {
  await closeGame();
  leaveHost();
});

it.each(LANGUAGE_CODES)('whatever costs something says so by its verb, in %s', async (code) => {
  await openGame(code, JSON.parse(readFileSync(new URL('../../../tools/saves/jianghu.json', import.meta.url), 'utf8')));
  playOn('app');
  const game = GameDataManager.Instance;
  game.ShopData.setClickInterval = () => {};
  takeWhatIsFree();
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockReturnValue();
  const ways = [
    vi.spyOn(game, 'ReduceItem').mockReturnValue(),
    vi.spyOn(ShopManager.Instance, 'PurchaseGoods').mockReturnValue(),
  ];
  const priced: string[] = [];
  await forEachWindow((id, window) => {
    forEachButton(window, (node) => {
      // The words are read before the click, which may change the button or close its window.
      const words = wordsIn(node).join(' ');
      const { priceLabel, priceIcon } = node.getComponent(ActionButton) ?? {};
      const hasPrice = priceLabel?.node.active && priceIcon?.picture !== 'main:clock';
      // Yuanbao is filled up before each click, so that a lack of it doesn't keep a button from
      // its payment. The mocks are cleared so that a call counts for this button alone.
      game.Yuanbao = 1e6;
      for (const way of ways) way.mockClear();
      node.emit('click');
      if (hasPrice || ways.some((way) => way.mock.calls.length)) priced.push(`${WindowID[id]}: ${words}`);
    });
  }, wares);
  // The window's name serves the failure message and is cut off here, so that only the button's
  // own words are matched.
  expect(priced.filter((button) => GIVES[code].test(button.replace(/^.*?: /, '')))).toEqual([]);
  // Without this lower bound the check above would also pass if no priced button had been found.
  expect(priced.length).toBeGreaterThan(15);
});
