/*
 * Runs the hero page inside an opened game and reads back the order of the heroes, the count
 * label, the locked grid and the way to the exchange. Before a test starts, the hero records are
 * set to zero and four heroes join, so the expected orders and counts rest on a known roster. The
 * tests then change the data directly or through events and compare what the page gives back.
 */
import { director } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { train } from '@game/deeds/heroes';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { UIHeroPanel } from './UIHeroPanel';

/** Two legends, an epic hero and two rare ones. */
const [LU, GOURD, DRIZZLE, MONK, ANVIL] = ['10001', '10003', '10002', '10004', '10006'];
const roster = () => GameDataManager.Instance.HeroData;
let page: UIHeroPanel;

/** The player's heroes as they stand, by walking from one to the next. */
function order(first: string): string[] {
  const found = [first];
  // The walk ends at a null or back at the start. The ring has to lead to `first` again, or the
  // loop would go on for ever.
  for (let next = page.GetNextUnlockHeroIDBySelf(first); next && next !== first; ) {
    found.push(next);
    next = page.GetNextUnlockHeroIDBySelf(next);
  }
  return found;
}

beforeEach(async () => {
  await openGame();
  for (const hero of Object.values(roster().GetHeroMap())) Object.assign(hero, { HeroNum: 0, HeroState: 0 });
  for (const id of [MONK, LU, DRIZZLE, ANVIL]) roster().AddHero(id);
  page = await show(WindowID.UIHeroPanel);
  director.run(0.2);
});
afterEach(closeGame);

it('shows the best heroes first, and a trained one before his equals', () => {
  expect(order(LU)).toEqual([LU, DRIZZLE, MONK, ANVIL]);
  // The ring closes backwards too: before the first hero comes the last. A hero who hasn't joined
  // has no neighbour and gives null.
  expect([page.GetLastUnlockHeroIDBySelf(LU), page.GetNextUnlockHeroIDBySelf(GOURD)]).toEqual([ANVIL, null]);
  GameDataManager.Instance.Token = 1e6;
  train(ANVIL, 9);
  // ANVIL overtakes MONK, who is as rare as he is, but not the epic DRIZZLE: rarity counts before
  // training.
  expect(order(LU)).toEqual([LU, DRIZZLE, ANVIL, MONK]);
  // A star shows at the next chance: cards don't jump away under the finger.
  roster().UpgradeHeroStar(MONK);
  roster().UpgradeHeroLevel(MONK, 9);
  EventDispacher.Instance.Dispach(GEvent.UpgradeHeroStar, MONK);
  expect(order(LU)).toEqual([LU, DRIZZLE, ANVIL, MONK]);
});

it('moves the card of a hero who joins to the others, once', () => {
  const before = page.m_countLabel.text;
  roster().AddHero(GOURD);
  EventDispacher.Instance.Dispach(GEvent.ExchangeSuccess, GOURD);
  roster().AddHero(GOURD);
  // The second AddHero is a duplicate, so the count goes from 4 to 5 and not to 6.
  expect([before, page.m_countLabel.text]).toEqual(['4/54', '5/54']);
  expect(order(LU)).toEqual([LU, GOURD, DRIZZLE, MONK, ANVIL]);
});

it('makes cards only for places in view', () => {
  // A place without children, or with a hidden card, doesn't count, so this gives the cards in use
  // and not the places.
  const cards = () => page.m_lockedGrid.node.children.filter((place) => place.children[0]?.active).length;
  const before = cards();
  expect(before).toBeGreaterThan(0);
  expect(before).toBeLessThan(15);
  page.ScrollView.scrollToBottom();
  director.run(0.3);
  // The number stays under the same limit after scrolling, so cards don't pile up on the way down,
  // and the last place has one by then.
  expect(cards()).toBeLessThan(15);
  expect(page.m_lockedGrid.node.children.at(-1)!.children[0].active).toBe(true);
});

it('tells a player without heroes where they are found', async () => {
  expect(page.m_nobody.active).toBe(false);
  for (const hero of Object.values(roster().GetHeroMap())) Object.assign(hero, { HeroNum: 0, HeroState: 0 });
  // The records were changed without an event, so the page is asked to draw itself anew before it
  // is read.
  page.UpdateUI();
  expect([page.m_nobody.active, page.m_countLabel.text]).toEqual([true, '0/54']);
});

it('opens the exchange when the road has come that far', () => {
  const tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  // With ShowWindow replaced, the second click leaves its window id in the mock and opens nothing.
  const open = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  page.OnClickExchange();
  expect([open.mock.calls.length, tips.mock.calls[0][0]]).toEqual([0, t('main.unlockTips', { level: 7 })]);
  GameDataManager.Instance.ChapterData.GetCurrentChapter().LevelID = '32007';
  page.OnClickExchange();
  expect(open.mock.calls[0][0]).toBe(WindowID.UIHeroExchangeDialog);
});
