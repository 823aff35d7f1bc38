/*
 * Checks the few words that go with a promised hero in the windows that offer him: the first
 * purchase, both calendars, the VIP levels and the welcome packs. They are empty until the hero
 * has joined, then speak of stars, and of an exchange once his stars are full. The game is opened
 * in English because the expected texts are written out here.
 */
import { ConfigType } from '@content/ConfigType';
import { system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { closeGame, hearTips, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { UIHeroFace } from './UIHeroFace';
import { UIHeroItem } from './UIHeroItem';

/** He comes with the first purchase, and she is the guest of the first week. */
const [CARPENTER, GRANNY] = ['10034', '10007'];
const roster = () => GameDataManager.Instance.HeroData;

beforeEach(async () => {
  await openGame('en');
  system.platform = 'native';
});
afterEach(closeGame);

it.each([
  ['nothing to strangers', 0, ''],
  ['stars to friends', 1, 'For stars'],
  ['an exchange for a hero with all stars', 99, 'To exchange'],
])('promises %s', async (_whom, stars, words) => {
  // `stars` chooses a case and is no exact count: 0 leaves him a stranger, 1 lets him join, and 99
  // raises him up to the MaxStar of his row.
  if (stars) roster().AddHero(CARPENTER);
  const last = Number(ConfigManager.Instance.GetConfigByType(ConfigType.Hero, CARPENTER)?.MaxStar);
  if (stars > 1) while (roster().GetHeroStarByID(CARPENTER) < last) roster().UpgradeHeroStar(CARPENTER);
  const presents = await show(WindowID.UIFirstRecGiftDialog);
  const card = presents.node.getComponentsInChildren(UIHeroItem).find(({ ItemID }) => ItemID === CARPENTER)!;
  expect([card.m_copyNode.active, card.m_copyLabel.text]).toEqual([words !== '', words]);
});

it('says on the calendar, and when one touches her, what the copy of a guest is good for', async () => {
  const tips = hearTips();
  const calendar = await show(WindowID.UINewSignWindow);
  expect(calendar.m_guestQuality.text).toBe('Guest of day 7, Epic');
  roster().AddHero(GRANNY);
  calendar.InitUI();
  expect(calendar.m_guestQuality.text).toBe('Guest of day 7 · For stars');
  const week = await show(WindowID.UISignWindow);
  // The days are counted from 0, so index 6 is day 7, the day of the guest.
  week.m_days[6].node.emit('click');
  await whenOpen(WindowID.UIHeroInfoDialog);
  expect(tips).toEqual([expect.stringContaining('A copy pays for stars')]);
});

it('says so in the welcome packs, and on the page of a VIP level that is yet to come', async () => {
  const levels = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip) ?? {});
  // The first level that gives a hero. Its index also serves as the place to scroll to, so the
  // panel has to list the levels in the order of the sheet.
  const place = levels.findIndex(({ RewardID }) => RewardID);
  roster().AddHero(String(levels[place].RewardID));
  const panel = await show(WindowID.UIVIPNewPanel);
  panel.m_levels.scrollTo(place, true);
  expect(panel.m_heroLabel.text).toContain('For stars');

  const packs = await show(WindowID.UILimitGift);
  // A function, so that the faces are looked up anew after Show. Faces under a hidden parent are
  // left out.
  const guests = () => packs.node.getComponentsInChildren(UIHeroFace).filter(({ node }) => node.activeInTree);
  expect(guests().map(({ m_copyLabel }) => m_copyLabel.text)).toEqual(['', '']);
  for (const { ItemID } of guests()) roster().AddHero(ItemID);
  packs.Show();
  expect(guests().map(({ m_copyLabel }) => m_copyLabel.text)).toEqual(['For stars', 'For stars']);
});
