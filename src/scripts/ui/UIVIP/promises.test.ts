/*
 * Checks that the privileges which the game promises are the ones that really change with the VIP
 * level. The table reality measures each privilege, mostly through the deeds and windows that
 * grant it. The first test takes these measures at the lowest and the highest level and compares
 * the differences with doesWork, once per host. The other two read the lines of the level window
 * and of the level-up dialog. Measuring writes to the game's data, so each test opens a game of
 * its own and closes it afterwards.
 */
import arenaDialog from '@assets/basic/Prefabs/UI/UIArenaDialog';
import site from '@assets/basic/Prefabs/UI_Items/Jianghu/UIExploreItem';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { UIMainBtnType } from '@content/kinds/story';
import { type Component, director, type Prefab } from '@engine';
import { hasVideos } from '@game/Common/miniGame';
import { WindowID } from '@game/Common/UIEnums';
import { timesOfAbsence } from '@game/deeds/absence';
import { canAddChallenges } from '@game/deeds/arena';
import { priceFactorOfTen } from '@game/deeds/draws';
import { escortPayTimes } from '@game/deeds/escort';
import { callsHomeLeft } from '@game/deeds/exploring';
import { type Course, challengeOf, recordOf, WULIN, whyNoRevive } from '@game/deeds/gauntlet';
import { claimsOfDay } from '@game/deeds/offers';
import { type Currency, videosOfDay } from '@game/deeds/supplies';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { WaitingRoom } from '@game/Managers/WaitingRoom';
import { ChallengeType } from '@game/rules/FightUtils';
import { doesWork, type Privilege } from '@game/rules/privileges';
import { everyMiniGame, leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { UIVIPDescItem } from './UIVIPDescItem';

const game = () => GameDataManager.Instance;

beforeEach(() => openGame('en'));
afterEach(async () => {
  await closeGame();
  leaveHost();
});

/** Something that has to be paid by a video, where there are any. */
const forVideos = (count: () => number) => () => (hasVideos() ? count() : 0);

/** The videos of a day that help out a player who lacks something. */
const supplies = (kind: Currency, ShopItemID: number) => () => {
  // The spy keeps real windows from opening and records which one was asked for. It is restored at
  // once, because later measures and tests need the real ShowWindow.
  const open = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  ShowWindowItemNotEnough(kind);
  const isHelped = open.mock.calls.some(([id]) => id === WindowID.UIAddItemDialog);
  open.mockRestore();
  // Videos count only if the player is really led to them. Without that dialog the result is 0,
  // whatever videosOfDay would say.
  return isHelped ? videosOfDay({ ItemGoodsType: kind, ShopItemID }) : 0;
};

/** How often a fallen hero can be revived in a day. */
const revivals = (course: Course) => () => {
  const record = recordOf(course);
  // Counts up until the rule refuses for this very reason: if revives 0 and 1 pass and 2 is
  // refused, the result is 2. Starting from 0 makes the second measurement independent of the
  // first.
  for (record.PaidRevives = 0; whyNoRevive(course, '10001') !== 'jianghu.noRevive'; ) record.PaidRevives += 1;
  return record.PaidRevives;
};

/** Puts a window, or a part of one, on the stage. */
function put<Part extends Component>(prefab: Prefab<Part>): Part {
  const part = prefab.make();
  director.scene!.addChild(part.node);
  return part;
}

const extraFights = () => {
  const arena = game().GetDataByType(SaveDataType.Arena);
  // The dialog has to meet a player who has no fights left before InitOpBtn sets up its buttons.
  arena.RemainChallengeTimes = 0;
  const dialog = put(arenaDialog);
  dialog.InitOpBtn();
  // Without the button the player cannot get extra fights, so the rule behind it is not even
  // asked.
  if (!dialog.m_buyTimesBtn.node.active) return 0;
  for (arena.AdAddChallengeTimes = 0; canAddChallenges(); ) arena.AdAddChallengeTimes += 1;
  return arena.AdAddChallengeTimes;
};

const HOUSE = '33001';

/** What the player really gets, by the privilege that promises it. */
const reality: Record<Privilege, () => number> = {
  [VIPItemType.FreeYuanbaoADs]: forVideos(() => claimsOfDay(Offer.FreeYuanbao)),
  [VIPItemType.GoldChestADs]: forVideos(() => claimsOfDay(Offer.GoldChest)),
  [VIPItemType.SupremeChestADs]: forVideos(() => claimsOfDay(Offer.SupremeChest)),
  [VIPItemType.DailyResources]: () => claimsOfDay(Offer.DailyResources[0]),
  [VIPItemType.CoinADs]: supplies(ItemGoodsType.Coin, 71007),
  [VIPItemType.TokenADs]: supplies(ItemGoodsType.token, 71008),
  [VIPItemType.YuanbaoADs]: supplies(ItemGoodsType.yuanbao, 71009),
  [VIPItemType.FreeQuickFights]: () => claimsOfDay(Offer.QuickFight),
  [VIPItemType.OfflineCoins]: timesOfAbsence,
  [VIPItemType.EscortTokens]: escortPayTimes,
  // The output of one building stands for all: the privilege counts as real if this number differs
  // between the levels.
  [VIPItemType.BuildingOutput]: () =>
    LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID(HOUSE)!.GetBuildingOutput().toNumber(),
  [VIPItemType.FightSpeeds]: () => game().ShopData.GetVipValueByType(VIPItemType.FightSpeeds),
  [VIPItemType.ExploreADs]: () => (put(site).m_adBtn.node.active ? callsHomeLeft() : 0),
  [VIPItemType.WulinRevives]: revivals(WULIN),
  // The Record type demands an entry for every privilege. A constant 0 never changes, so the test
  // expects doesWork to deny this one.
  [VIPItemType.Unused15]: () => 0,
  [VIPItemType.ArenaADs]: extraFights,
  [VIPItemType.ChallengeRevives]: revivals(challengeOf(ChallengeType.Internal)),
  [VIPItemType.TenDrawsPrice]: priceFactorOfTen,
  [VIPItemType.Unused19]: () => 0,
};

it.each(['app', ...everyMiniGame] as const)(
  'promises on %s what a higher level changes there, and nothing else',
  (place) => {
    playOn(place);
    const { ShopData } = game();
    // Moves the player to a level and takes all measures there. The results come in the key order
    // of reality, which is what makes the two lists comparable by index.
    const at = (vipID: number) => {
      ShopData.VipID = vipID;
      return Object.values(reality).map((measure) => measure());
    };
    const [low, high] = [at(ShopData.InitVipID), at(ShopData.MaxVipID)];
    // The keys are enum numbers as text, and the enum's reverse mapping turns them into names, so
    // a failure names the privilege. Their order is that of the measures above.
    const names = Object.keys(reality).map((privilege) => VIPItemType[Number(privilege)]);
    const changed = names.filter((_, index) => low[index] !== high[index]);
    // Equality works both ways: a promise without effect fails, and so does an effect that nobody
    // promises.
    expect(names.filter((name) => doesWork(VIPItemType[name as keyof typeof VIPItemType] as Privilege))).toEqual(
      changed,
    );
    // Guards against an empty success, since two empty lists would be equal as well.
    expect(changed.length).toBeGreaterThan(5);
  },
);

it('says to the hundredth how much more a level brings', async () => {
  playOn('app');
  const panel = await show(WindowID.UIVIPNewPanel);
  // The index counts from 0, so this is the third level in the list.
  panel.m_levels.scrollTo(2, true);
  const lines = panel.node.getComponentsInChildren(UIVIPDescItem).map(({ m_addLabel }) => m_addLabel.text);
  // A difference such as 1.05 - 1 comes out as 0.050000000000000044 in floating point; rounding to
  // two digits leaves 0.05. An empty text means that the level adds nothing to that line.
  expect(lines).toEqual(['(+1)', '(+1)', '', '(+1)', '(+1)', '', '', '(+0.05)', '']);
});

it.each([
  ['app', []],
  ['BL', ['Daily VIP gold +25']],
] as const)('celebrates on %s what all levels bring that came since the last time', async (place, more) => {
  playOn(place);
  await show(WindowID.UIBottomBar, { UIMainBtnType: UIMainBtnType.Hero });
  const visits: (() => void)[] = [];
  // The waiting room would decide when the dialog may open. Here it only collects the callbacks,
  // so the test can choose which one to run.
  vi.spyOn(WaitingRoom.prototype, 'Wait').mockImplementation((_window, _visit, enter) => void visits.push(enter));
  const { ShopData } = game();
  // Each of the two scores, like each call of UpVipLevel, brings one rise, so two visits must be
  // waiting at level 2.
  if (place === 'app') for (const score of [50, 200]) ShopData.AddVIPScore(score);
  else for (let rise = 0; rise < 2; rise++) ShopData.UpVipLevel();
  expect([visits.length, ShopData.VipLevel]).toEqual([2, 2]);
  // Only the second visit is entered, yet its dialog has to tell the gains of both rises.
  visits[1]();
  const dialog = await whenOpen(WindowID.UIVipUpDialog);
  const lines = dialog.node
    .getComponentsInChildren(UIVIPDescItem)
    .map(({ m_descLabel, m_valueLabel }) => `${m_descLabel.text} ${m_valueLabel.text}`);
  // These two are measured in videos and are expected in the app alone. The daily gold in the
  // table above is the reverse case: the dialog adds that line only outside the app.
  const forVideo = place === 'app' ? ['Free gold a day x3', 'Free golden chests a day x2'] : [];
  const everywhere = ['Daily resources x2', 'Free quick fights a day x2', 'Building output x1.05', 'Fight speeds x3'];
  expect(lines).toEqual([...forVideo, ...everywhere, ...more]);
});
