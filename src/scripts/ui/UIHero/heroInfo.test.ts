/*
 * Checks the page of a single hero: training by holding or by all tokens at once, strangers,
 * leafing, news of skills and the hero of a VIP level. A test gives the tokens for an exact span
 * of levels, opens the page, acts by touch or by handler, and lets the engine's clock run by hand.
 * What follows is read from the hero's level, the tokens left, the recorded tips and the windows
 * that come up. The finger has to be released and the platform set back after each test, since
 * both outlive the game that is closed.
 */
import { ConfigType } from '@content/ConfigType';
import { director, system, touchInput } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { tokensBetween } from '@game/deeds/heroes';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { features } from '@game/NewGuide/scripts/features';
import { hear } from '@game/testing/newGame';
import { closeGame, fetchWindows, openGame, openWaitingWindows, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { SkillNews } from './SkillNews';
import type { UIHeroInfoDialog } from './UIHeroInfoDialog';
import type { UISkillUp } from './UISkillUp';

const LU = '10001';
const MONK = '10004';
const game = () => GameDataManager.Instance;
const level = (heroID = MONK) => game().HeroData.GetHeroLevelByID(heroID);
/** Gives the player exactly what the levels between two cost. */
const payFor = (from: number, to: number) => {
  // Replaces the tokens instead of adding to them, so a test that spends the whole span ends at
  // exactly zero.
  game().Token = tokensBetween(from, to);
};
let dialog: UIHeroInfoDialog;
let tips: ReturnType<typeof vi.spyOn>;

async function open(ItemID = MONK): Promise<void> {
  dialog = await show(WindowID.UIHeroInfoDialog, { ItemID });
  director.run(0.6);
}

/** A finger on the button that trains the hero. */
const press = () => {
  // Touches are given in world coordinates, so the button's own place is converted first.
  const { x, y } = dialog.UplvBtn.toWorld();
  touchInput.start(1, x, y);
};
/**
 * Ends the touch at a far corner unless told otherwise, which is a release off the button.
 */
const lift = (x = 5, y = 5) => touchInput.end(1, x, y);

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  for (const id of [LU, MONK]) game().HeroData.AddHero(id);
  tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
});
afterEach(async () => {
  // A test may end with the finger still down, and the next one must not begin with it.
  touchInput.cancelAll();
  await closeGame();
  system.platform = 'browser';
});

describe('the button that trains a hero', () => {
  it('gives a level at once and then five a second, until it is let go, wherever that is', async () => {
    payFor(1, 4);
    await open();
    press();
    expect(level()).toBe(2);
    // The first level comes with the touch and the next after a fifth of a second, so 0.25 seconds
    // hold exactly one more.
    director.run(0.25);
    expect(level()).toBe(3);
    lift();
    director.run(2);
    // Three levels were paid for and two taken, so the price of the third must be left even after
    // two more seconds.
    expect([level(), game().Token.toString()]).toEqual([3, tokensBetween(3, 4).toString()]);
  });

  it('stops by itself when the tokens are gone, and offers help once in a run', async () => {
    openWaitingWindows();
    const offers = vi.spyOn(UIManager.Instance, 'ShowWindow');
    payFor(1, 3);
    await open();
    // Forgets the windows shown while the page opened, so that only offers made during training
    // are counted.
    offers.mockClear();
    press();
    director.run(3);
    expect([level(), game().Token.toNumber()]).toEqual([3, 0]);
    lift();
    press();
    lift();
    expect(tips.mock.calls.flat()).toContain(t('common.tokenNotEnough'));
    // The first press runs dry after two levels and the second finds nothing. That makes two tips,
    // but one counted failure and one offer.
    expect([tips.mock.calls.length, LevelManager.Instance.ClickUpHeroFailTimes]).toEqual([2, 1]);
    expect(offers.mock.calls.filter(([id]) => id === WindowID.UISpecialGiftDialog)).toHaveLength(1);
  });

  it('ends where the star ends, and says so', async () => {
    game().HeroData.UpgradeHeroLevel(MONK, 129);
    // Tokens for eleven levels make sure that the star, and not the purse, stops the hero at 130.
    // The single tip shows that the hold has ended and does not keep asking.
    payFor(129, 140);
    await open();
    press();
    director.run(1);
    expect([level(), tips.mock.calls]).toEqual([130, [[t('hero.OverLevel')]]]);
  });

  it('lets go when another window comes up over the page', async () => {
    payFor(1, 60);
    await open();
    press();
    await show(WindowID.UIHeroAttributeDialiog, { heroID: MONK });
    // Read after the other window is up, because the press has already given at least one level by
    // then.
    const before = level();
    director.run(2);
    expect(level()).toBe(before);
  });

  it('asks first when it shall take all tokens, and takes them once', async () => {
    payFor(1, 4);
    await open();
    dialog.OnClicChangeLevelModelBtn();
    expect(dialog.m_upLvBtn.text).toBe(`${t('hero.upGrade')} +3`);
    // In this mode touching down spends nothing. The question comes when the finger is lifted on
    // the button, hence the button's own place below.
    press();
    expect(level()).toBe(1);
    lift(...(Object.values(dialog.UplvBtn.toWorld()) as [number, number]));
    const question = await whenOpen(WindowID.UIHeroInfoTipsDialog);
    expect(question.m_toLabel.text).toBe('Lv.4');
    question.OnClickYes();
    // The second yes stands for a double tap and must neither raise the hero again nor spend below
    // zero.
    question.OnClickYes();
    expect([level(), game().Token.toNumber()]).toEqual([4, 0]);
  });
});

// None of these heroes is among the two that beforeEach adds. The last column says whether the
// button that leads to the draw is offered.
it.each([
  ['who may be in a chest', '10018', 'hero.whereToMeet', true],
  ['who waits at a gate', '10022', 'hero.waitsAhead', false],
  ['whom chests only have in a later town', '10025', 'hero.waitsAhead', false],
] as const)('shows a stranger %s without a price, and where he may be found', async (_, hero, where, isInShop) => {
  await open(hero);
  const { m_upLvBtn, m_upStarBtn, m_stranger, m_leftBtn, m_whereLabel, m_drawBtn } = dialog;
  expect([m_upLvBtn, m_upStarBtn, m_leftBtn].map(({ node }) => node.active)).toEqual([false, false, false]);
  expect([m_stranger.active, m_whereLabel.text, m_drawBtn.node.active]).toEqual([true, t(where), isInShop]);
});

it('leafs through the heroes of the page, and shows only the last one asked for', async () => {
  // The panel is opened first because the page leafs through its heroes.
  await show(WindowID.UIHeroPanel);
  await open(LU);
  dialog.OnClickSwitchRightBtn();
  expect(dialog.m_role.m_model.path).toBe('Actors/belly');
  // One step right is already made; one more right and two left come back to LU. Nothing is
  // awaited between them, so the figure must still be null and no figure from a hero passed on the
  // way may appear.
  dialog.OnClickSwitchRightBtn();
  dialog.OnClickSwitchLeftBtn();
  dialog.OnClickSwitchLeftBtn();
  expect([dialog.m_role.m_model.path, dialog.m_role.m_model.figure]).toEqual(['Actors/lin', null]);
});

it('a hero who rises by many levels at once has done what the lesson asks for, and counts by his levels', async () => {
  payFor(1, 41);
  await open();
  const heard = hear(GEvent.Guide_UpGradeHero, GEvent.UpgradeHeroLevel);
  dialog.OnClicChangeLevelModelBtn();
  // The target is a function, because the lesson's last step points at the training button until
  // the question is open, and at its yes button from then on.
  const pointsAt = features[NewGuideType.UpGradeHero]!.at(-1)!.target!;
  expect(pointsAt()).toBe(dialog.UplvBtn);
  dialog.UpMaxLvHero();
  const { YesBtn } = await whenOpen(WindowID.UIHeroInfoTipsDialog);
  expect(pointsAt()).toBe(YesBtn);
  YesBtn.emit('click');
  // The 40 levels from 1 to 41 are told in one event that carries their number, not in 40 events.
  expect(heard).toEqual([['Guide_UpGradeHero'], ['UpgradeHeroLevel', MONK, 40]]);
});

// The second row pays from level 1 to level 1, which is nothing, so the button's text must not end
// in a digit.
it.each([
  ['as many levels as the tokens pay for', 41, /\+40$/],
  ['no number of levels when not even one can be paid', 1, /[^\d]$/],
])('"Max" promises %s', async (_, to, words) => {
  payFor(1, to);
  await open();
  dialog.OnClicChangeLevelModelBtn();
  expect(dialog.m_upLvBtn.text).toMatch(words);
});

describe('news of skills', () => {
  // Reads the window in either of its forms: the pair for a single skill, or the visible rows for
  // several.
  const told = ({ m_pair, m_before, m_now, m_rows }: UISkillUp) =>
    m_pair.active
      ? [`${m_before.m_levelLabel.text} ${m_now.m_levelLabel.text}`]
      : m_rows.filter(({ node }) => node.active).map(({ m_levelsLabel }) => m_levelsLabel.text);

  it.each([
    ['of one skill', 39, 41, ['Lv.1 Lv.2']],
    ['of all skills', 14, 121, ['Lv.1 → 3', 'Lv.1 → 2', 'Lv.1 → 4']],
  ])('%s are told in one window, however many levels they have risen', async (_, from, to, levels) => {
    // From level 14 on no further skill opens, so the news of rises is the first window to come
    // up.
    game().HeroData.UpgradeHeroLevel(MONK, from);
    payFor(from, to);
    await open();
    dialog.OnClicChangeLevelModelBtn();
    dialog.UpMaxLvHero();
    (await whenOpen(WindowID.UIHeroInfoTipsDialog)).OnClickYes();
    director.run(0.05);
    const news = await whenOpen(WindowID.UISkillUp);
    expect(told(news)).toEqual(levels);
    news.OnClickClose();
    // The window takes its news out of the queue when it is shown, so one close ends it and
    // nothing is left to tell again.
    expect([news.IsClosing, game().HeroData.SkillUpList]).toEqual([true, []]);
  });

  it('begin with the level that opens a skill', async () => {
    game().HeroData.UpgradeHeroLevel(MONK, 4);
    payFor(4, 5);
    await open();
    dialog.UplvHero();
    // The wait is the check: it fails if the window does not come up.
    await whenOpen(WindowID.UISkillUnlock);
  });

  it('tell of each skill that many levels at once have opened', async () => {
    game().HeroData.UpgradeHeroLevel(MONK, 2);
    payFor(2, 14);
    await open();
    dialog.OnClicChangeLevelModelBtn();
    dialog.UpMaxLvHero();
    (await whenOpen(WindowID.UIHeroInfoTipsDialog)).OnClickYes();
    const news = await whenOpen(WindowID.UISkillUnlock);
    const first = news.m_nameLabel.text;
    news.OnClickClose();
    // Two skills open between levels 2 and 14. The first close keeps the window and changes the
    // name, the second closes it.
    expect([news.IsClosing, news.m_nameLabel.text === first]).toEqual([false, false]);
    news.OnClickClose();
    expect(news.IsClosing).toBe(true);
  });

  // The second row fetches nothing beforehand, so the order must hold even when the windows have
  // to be loaded first.
  it.each([
    ['at hand', [WindowID.UISkillUnlock, WindowID.UISkillUp]],
    ['on their way', []],
  ])('tell first what has been opened, and then what has risen, with windows %s', async (_, atHand) => {
    await fetchWindows(...atHand);
    payFor(1, 121);
    await open();
    dialog.OnClicChangeLevelModelBtn();
    dialog.UpMaxLvHero();
    (await whenOpen(WindowID.UIHeroInfoTipsDialog)).OnClickYes();
    const seen: WindowID[] = [];
    for (let taps = 0; taps < 4; taps++) {
      director.run(1);
      // Loading goes on in real time and not on the engine's clock, so it has to be awaited
      // between the two runs.
      await vi.waitUntil(() => !UIManager.Instance.IsLoadingWindow);
      director.run(1);
      const front = UIManager.Instance.GetTopWindow()!;
      seen.push(front.WindowID);
      // Only news is closed. Once the hero's page is in front it stays there, which makes it the
      // last of the four seen.
      if (front instanceof SkillNews) front.OnClickClose();
    }
    const { UISkillUnlock, UISkillUp, UIHeroInfoDialog } = WindowID;
    expect(seen).toEqual([UISkillUnlock, UISkillUnlock, UISkillUp, UIHeroInfoDialog]);
  });

  it('are none when another hero is looked at', async () => {
    // Another hero's higher skills must not pass for a rise. The skill icons compare with what
    // they showed last, unless they are told of a switch.
    game().HeroData.UpgradeHeroLevel(LU, 130);
    await show(WindowID.UIHeroPanel);
    await open(MONK);
    dialog.OnClickSwitchRightBtn();
    expect(game().HeroData.SkillUpList).toEqual([]);
  });
});

it('lets the hero of a VIP level come along, once and not before', async () => {
  const { ShopData } = game();
  const offer = { ItemID: '10018', IsExchange: true, VipID: 76003 };
  // Changes the loaded row itself, so that the VIP level brings this hero whatever the content
  // says.
  ConfigManager.Instance.GetConfigByType(ConfigType.Vip, 76003)!.RewardID = 10018;
  dialog = await show(WindowID.UIHeroInfoDialog, offer);
  dialog.OnClickExchangeBtn();
  ShopData.VipID = 76003;
  dialog.OnClickExchangeBtn();
  // The first try is refused for want of the VIP level and the second succeeds, so there is one
  // tip and one copy.
  expect([tips.mock.calls, game().HeroData.GetHeroNumByID(10018)]).toEqual([[[t('shop.vipLevelNotEnough')]], 1]);
  expect(dialog.IsClosing).toBe(true);
  dialog.OnClickExchangeBtn();
  // A third try is answered with a tip of its own, and the count stays at 1.
  expect([tips.mock.lastCall, game().HeroData.GetHeroNumByID(10018)]).toEqual([[t('shop.receiveFinish')], 1]);
});
