import { ItemGoodsType } from '@content/kinds/goods';
import { textTable } from '@content/texts';
import { director, onError, storage, system } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { GEvent } from '@game/Common/GEvent';
import { init } from '@game/Common/i18n';
import { LanguageType } from '@game/Common/LanguageType';
import { storedLanguage } from '@game/Common/languages';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { hear, newGame, restart, setClock, stored } from '@game/testing/newGame';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameDataManager } from './GameDataManager';
import { SaveDataType } from './GameDataUtils';
import { ADSaveType } from './Items/SaveData_AD';
import { recordClasses } from './recordClasses';

const NOON = '2026-05-04 12:00';
/**
 * Differs from the clock by a calendar day, which is what renews daily counts.
 */
const YESTERDAY = new Date('2026-05-03 12:00').getTime();

beforeEach(() => {
  setClock(NOON);
  // Empties the list in place, since the tests share this one array. It is declared further down,
  // but the callback runs only after the whole module has been evaluated.
  told.length = 0;
  // Notes the text and answers at once, as if the player had confirmed. Troubles that reload the
  // page after the answer therefore go on to do so.
  system.services.ask = async ({ text }) => void told.push(text);
});

const game = () => GameDataManager.Instance;

/**
 * Asks for the house at each call, so that after a restart the one read from the device is seen.
 */
const firstHouse = () => game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(33001)!;
/**
 * The two halves of a purchase. They lie in different records, the house in Chapter and the coins
 * in Role, so only a common write keeps them in step.
 */
const houseAndCoins = () => [firstHouse().OccupyState, game().Coin.toNumber()];

/** The troubles with his saved game that the player was told of. */
const told: string[] = [];
init('zh', textTable('zh'));
/**
 * The expected texts come from the same table the messages are made from, under the names of the
 * troubles.
 */
const { NotStored, Unreadable, PlayedElsewhere } = textTable('zh').saving;

test('the changes of a frame are one write, and the page may close in that frame', () => {
  const device = newGame();
  const coins = () => JSON.parse(device.getItem('Role')!).Coin;
  // Writes what the start has left to save, so that the list emptied next holds only the writes of
  // this test.
  game().flush();
  device.written = [];
  for (let coin = 0; coin < 50; coin++) game().AddItem(ItemGoodsType.Coin, 1);
  expect(device.written).toEqual([]);
  // The 50 changes share one timer, which runs with this frame: 100 coins at the start and 50 more
  // make '150' in a single write.
  director.step(1 / 60);
  expect([device.written, coins()]).toEqual([['Role'], '150']);

  game().AddItem(ItemGoodsType.Coin, 1);
  game().flush();
  expect(coins()).toBe('151');
  // The flush has cancelled the timer and left nothing changed, so this frame adds no third write.
  director.step(1 / 60);
  expect(device.written).toEqual(['Role', 'Role']);
});

test('a hidden page writes without waiting for a frame', async () => {
  const device = newGame();
  const coins = () => JSON.parse(device.getItem('Role')!).Coin;
  game().AddItem(ItemGoodsType.Coin, 1);
  // Calls the listeners as the platform does when the page is hidden. The pending coin is saved at
  // once, without a frame.
  for (const listener of system.onHide) listener();
  expect(coins()).toBe('101');
  // A purchase that the player made in another app arrives.
  device.written = [];
  for (let coin = 0; coin < 50; coin++) game().AddItem(ItemGoodsType.Coin, 1);
  // Each of the 50 changes has queued a microtask, and all of them run before this line is passed.
  // The first writes the record, and the others find nothing changed.
  await Promise.resolve();
  expect([device.written, coins()]).toEqual([['Role'], '151']);
  for (const listener of system.onShow) listener();
  game().AddItem(ItemGoodsType.Coin, 1);
  // Once the page is shown, changes wait for a frame again. No frame comes here, so the stored
  // amount stays at 151 although the player has one more.
  await Promise.resolve();
  expect(coins()).toBe('151');
});

test('a start that changes nothing writes no record', () => {
  const device = newGame();
  game().HeroData.AddHero(10001);
  game().SaveAll();
  game().flush();
  device.written = [];
  // An hour later on the same day, so that no daily count is renewed, which would be a real
  // change.
  setClock('2026-05-04 13:00');
  restart();
  director.step(1 / 60);
  // Only the names of records count here, because each start also writes the mark of the open
  // page.
  expect(device.written.filter((key) => key in SaveDataType)).toEqual([]);
});

// The first and the last text can't be parsed. The other two are valid JSON but not the body of a
// record, so they take the other way to being put aside.
test.each([
  ['half a text', '{"Coin":"5'],
  ['another kind of value', '[1,2]'],
  ['nothing', 'null'],
  ['a text of another program', 'hello'],
])('%s in place of a record is put aside, and only that record begins anew', (_, text) => {
  const device = newGame({ Role: text, Hero: text, Plot: text, Item: { itemList: { 410004: 7 } } });
  // The 100 and the 5 come from records that began anew, and the 7 from Item, which was intact.
  expect([game().Coin.toNumber(), game().GetItemNum(410004), game().HeroData.HeroTotalNum()]).toEqual([100, 7, 5]);
  game().flush();
  // A copy is stored under the record's key followed by ".unreadable." and the time, so this
  // prefix finds copies but not the record itself.
  const aside = storage.keys().filter((key) => key.startsWith('Role.'));
  expect(aside.map((key) => device.getItem(key))).toEqual([text]);
  restart();
  // Three unreadable records make one message. The restart adds none, since it reads the records
  // that were written anew.
  expect(told).toEqual([Unreadable]);
});

// An unreadable record leaves the choice to the device, which gives Korean. A readable one without
// a usable language gives Chinese, whatever the device says. The early look into the storage and
// the record itself have to agree.
test.each([
  ['{"Langu', LanguageType.Korean],
  ['[1]', LanguageType.Korean],
  ['null', LanguageType.Korean],
  ['{}', LanguageType.Chinese],
  ['{"Language":99}', LanguageType.Chinese],
])('a player stored as %s has a language, on a Korean device', (text, language) => {
  // The device has to be set up before the game starts, because the language is chosen while the
  // record is read.
  system.platform = 'native';
  system.languageCode = 'ko_kr';
  newGame({ Player: text });
  expect([storedLanguage(), game().UserData.Language]).toEqual([language, language]);
  system.platform = 'browser';
  system.languageCode = 'zh_cn';
});

test('a full device is told once, and what it refused is written when there is room', () => {
  const device = newGame();
  game().flush();
  device.isFull = true;
  game().AddItem(ItemGoodsType.Coin, 1);
  game().flush();
  game().AddItem(ItemGoodsType.yuanbao, 1);
  game().flush();
  expect(told).toEqual([NotStored]);
  // A refused write leaves the former text whole: still the 100 coins and 3 diamonds of the start.
  expect(JSON.parse(device.getItem('Role')!)).toMatchObject({ Coin: '100', Diamond: 3 });
  device.isFull = false;
  // A change in another record is enough. The refused record is still noted as changed and goes
  // along with the next write.
  game().HeroData.AddHero(10001);
  game().flush();
  expect(JSON.parse(device.getItem('Role')!)).toMatchObject({ Coin: '101', Diamond: 4 });
});

test('a house that finds no room on the device is not paid for there either', () => {
  const device = newGame();
  game().flush();
  // No reserved room is left either.
  device.removeItem('UnfinishedStep');
  // From here on no text can grow, so the records of the purchase can't both be stored.
  device.room = 0;
  firstHouse().SetOccupyState(TerritoryBuildOccupyState.Occupied);
  game().Coin = 50;
  restart();
  expect(houseAndCoins()).toEqual([TerritoryBuildOccupyState.Unoccupied, 100]);
});

test('wherever the page dies, a house is bought and paid for or neither', () => {
  const outcomes = new Set<string>();
  // Sixteen runs are eight moments of dying, each with and without room: runs 0 and 1 allow no
  // write, runs 2 and 3 one, and runs 14 and 15 seven.
  for (let writes = 0; writes < 16; writes++) {
    const device = newGame();
    game().flush();
    // In every second run the device is full as well.
    if (writes % 2) device.room = 0;
    device.writesLeft = writes >> 1;
    firstHouse().SetOccupyState(TerritoryBuildOccupyState.Occupied);
    game().Coin = 50;
    game().flush();
    // The device works again before it is opened anew, so that the next start can read it and
    // write to it.
    device.writesLeft = Number.POSITIVE_INFINITY;
    storage.replace(device);
    restart();
    outcomes.add(houseAndCoins().join(' for '));
  }
  // A set keeps the order of arrival. The old state comes first, because the first runs allow no
  // write at all; a mixed state such as '2 for 100' would appear as a further entry.
  expect([...outcomes]).toEqual(['1 for 100', '2 for 50']);
});

test('what can be neither read nor put aside waits until there is room', () => {
  const device = newGame();
  game().flush();
  // Spoils only the text on the device. The running game doesn't notice until the restart reads
  // it.
  device.setItem('Role', '{"Coin":"5');
  device.isFull = true;
  restart();
  game().AddItem(ItemGoodsType.Coin, 1);
  game().flush();
  // The damaged text is the only one there is, so it must not be overwritten while its copy finds
  // no room.
  expect(device.getItem('Role')).toBe('{"Coin":"5');
  device.isFull = false;
  game().AddItem(ItemGoodsType.Coin, 1);
  // The record began anew with 100 coins. The one earned while the device was full and the one
  // earned now are both in it.
  expect(stored('Role').Coin).toBe('102');
  expect(storage.keys().filter((key) => device.getItem(key) === '{"Coin":"5')).toHaveLength(1);
  // Sorted on both sides, since the order of the two messages doesn't matter here.
  expect(told.sort()).toEqual([NotStored, Unreadable].sort());
});

test('where there is no room for the copy of an unreadable record, all others are saved', () => {
  const device = newGame();
  game().flush();
  const unread = `{"Later${'!'.repeat(20_000)}`;
  device.setItem('Hero', unread);
  restart();
  // Too little for a copy of more than 20,000 characters, but enough for one more coin. The writer
  // first tries everything together, is refused, and then tries again without the copy and without
  // Hero.
  device.room = 100;
  game().AddItem(ItemGoodsType.Coin, 1);
  game().flush();
  expect([stored('Role').Coin, device.getItem('Hero')]).toEqual(['101', unread]);
  device.room = Number.POSITIVE_INFINITY;
  game().HeroData.AddHero(10001);
  expect(stored('Hero').DataList).toHaveProperty('10001');
  // Exactly one copy: the failed attempt has left none behind, and Hero itself now holds a new
  // text.
  expect(storage.keys().filter((key) => device.getItem(key) === unread)).toHaveLength(1);
});

test('when the storage is emptied while the game is open, the next change saves all of it anew', () => {
  const device = newGame();
  game().HeroData.AddHero(10001);
  game().flush();
  for (const key of storage.keys()) device.removeItem(key);
  // The change is needed: a flush with nothing to write returns before it looks for the missing
  // mark. With it, all records are noted as changed, so the hero comes back too, although only the
  // coins have changed.
  game().AddItem(ItemGoodsType.Coin, 1);
  game().flush();
  restart();
  expect([game().Coin.toNumber(), game().HeroData.GetHeroNumByID(10001)]).toEqual([101, 1]);
});

test('a page that opens where not one character is left is still the one that is saved', () => {
  const device = newGame();
  game().flush();
  const older = device.getItem('OpenPage');
  device.room = 0;
  restart();
  // A mark is 8 random bytes written as 16 digits, so the new one takes exactly the place of the
  // old one and needs no further room.
  expect(device.getItem('OpenPage')).not.toBe(older);
  expect(told).toEqual([]);
});

test('of two open pages the later one is saved', async () => {
  const reload = vi.spyOn(system.services, 'reload');
  const device = newGame();
  game().flush();
  // Another page of the same game opens and earns something.
  device.setItem('OpenPage', 'another');
  device.setItem('Role', JSON.stringify({ ...stored('Role'), Coin: '5000' }));
  // Gives this page a reason to write. The writer then finds a foreign mark, drops its own changes
  // and leaves the 5000 coins alone.
  game().AddItem(ItemGoodsType.Coin, 1);
  game().flush();
  expect(JSON.parse(device.getItem('Role')!).Coin).toBe('5000');
  expect(told).toEqual([PlayedElsewhere]);
  // Opened anew, this page goes on from there.
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  // The restart makes this page the one that saves. Its own last coin is gone, as the other page's
  // state counts.
  expect(restart().Coin.toNumber()).toBe(5000);
});

test('a record that asks a later one while it is read hears that it has to wait', () => {
  newGame({ Hero: { DataList: { 10001: { HeroNum: 4 } } } });
  const copies: number[] = [];
  // Stands in for the Role record, which is read before Hero, and asks for a hero twice: at once,
  // and again through `WhenRead`.
  class Hasty extends recordClasses[SaveDataType.Role] {
    override ReadData(): void {
      super.ReadData();
      const count = () => copies.push(game().HeroData.GetHeroNumByID(10001));
      count();
      game().WhenRead(count);
    }
  }
  const errors: string[] = [];
  onError((error) => errors.push(String(error)));
  game().Init({ ...recordClasses, [SaveDataType.Role]: Hasty });
  onError(undefined);
  // The direct question finds no hero yet and reports an error; the postponed one finds the stored
  // 4.
  expect(copies).toEqual([0, 4]);
  expect(errors.join()).toMatch(/"Hero" .*WhenRead/);
});

test('a record of an earlier round no longer writes', () => {
  newGame();
  // Held from before `forgetAll`, because afterwards `game()` leads to the new round.
  const old = game().RoleData;
  BaseManager.forgetAll();
  restart();
  old.Yuanbao = 99;
  old.SaveData();
  // The key now belongs to the record of the new round, so the request of the old one stores the
  // successor's 3 and not its own 99.
  expect(stored('Role').Diamond).toBe(3);
});

test('records hear of seconds and frames once the game has begun', () => {
  newGame();
  const seconds = hear(GEvent.UpdateOnlinePlayTime);
  const steps: [number, number][] = [];
  for (const time of [1, 0.01, 3, 0.9, 0.2]) {
    game().OnUpdate(time);
    steps.push([time, seconds.length]);
  }
  // Time is summed until it exceeds one second, and then starts from nothing: 1 is not enough,
  // 1.01 is. A frame of 3 seconds counts as one and leaves no rest, or else the following 0.9
  // would already be a second.
  expect(steps).toEqual([
    [1, 0],
    [0.01, 1],
    [3, 2],
    [0.9, 2],
    [0.2, 3],
  ]);
  game().SetUpdateLogic(false);
  game().OnUpdate(5);
  expect(seconds).toHaveLength(3);
  // Counts the seconds that were heard, not the time that went by: 3, although more than 5 seconds
  // had passed even before the pause.
  expect(game().UserData.GetRunningPlayTime()).toBe(3);
});

test('a day ends while the game runs and while it is closed', () => {
  newGame({
    Role: { OnlineReceiveTimes: 1, OfflineReceiveTimes: 0, SaveDate: new Date(NOON).getTime() },
    AD: { ADData: { 0: { type: 0, DailyADCnt: 4, TotalADCnt: 9, LastADTime: YESTERDAY } } },
    RecordScreen: { recordNumForUIProp: 2, recordUIPropTime: YESTERDAY },
    Level: { PassLevelCount: 3, SaveDate: YESTERDAY },
  });
  const ads = () => game().GetDataByType(SaveDataType.AD);
  // Role was saved today and keeps its counts. The other records carry a stamp of yesterday, so
  // their daily counts are 0 while the total of 9 stays.
  expect([game().RoleData.OnlineReceiveTimes, game().RoleData.OfflineReceiveTimes]).toEqual([1, 0]);
  expect([ads().GetADDailyCntByType(ADSaveType.Video), ads().GetADTotalCntByType(ADSaveType.Video)]).toEqual([0, 9]);
  expect(game().GetDataByType(SaveDataType.RecordScreen).RecordNum).toBe(0);
  expect(game().LevelData.DailyPassLevelCount).toBe(0);

  ads().SetADComplete(ADSaveType.Video);
  setClock('2026-05-05 00:00:01');
  // No restart here: the first second after midnight is enough to renew the counts. The
  // advertisement seen before midnight remains in the total, 9 and 1.
  game().OnUpdate(1.1);
  expect([game().RoleData.OnlineReceiveTimes, game().RoleData.OfflineReceiveTimes]).toEqual([12, 3]);
  expect([ads().GetADDailyCntByType(ADSaveType.Video), ads().GetADTotalCntByType(ADSaveType.Video)]).toEqual([0, 10]);
});

test('the wait before coins are tripled ends by itself and survives a restart', () => {
  newGame();
  const heard = hear(GEvent.UpdateCritCoinInCd, GEvent.UpdateCritCoinOutCd);
  game().RoleData.SetCritCoinCd(60);
  for (let second = 0; second < 58; second++) game().OnUpdate(1.1);
  // 60 less 58 seconds, read back from the storage.
  expect(restart().RoleData.GetCritCoinCd()).toBe(2);
  const rest = hear(GEvent.UpdateCritCoinInCd, GEvent.UpdateCritCoinOutCd);
  for (let second = 0; second < 5; second++) game().OnUpdate(1.1);
  expect(heard).toHaveLength(58);
  // Two seconds are left, then the end is told once. The remaining two of the five updates cause
  // no further event.
  expect(rest.map(([name]) => name)).toEqual(['UpdateCritCoinInCd', 'UpdateCritCoinInCd', 'UpdateCritCoinOutCd']);
});

test('the first start is known to be the first, and makes no account that nobody has asked for', () => {
  newGame({ Player: { Language: 3 } });
  // An exact comparison, so an account made without being asked for would fail it.
  expect(stored('Player')).toEqual({
    Language: 3,
    FirstLoginTime: new Date(NOON).getTime(),
    UnlockTipsID: 830001,
    UserAvatar: null,
  });
  expect(game().IsNewUser).toBe(true);
  game().UserData.SetOfflineTime();
  restart();
  // The first start has stored its time, by which the second one knows that the player has been
  // here.
  expect(game().IsNewUser).toBe(false);
  expect(game().UserData.GetOfflineTime()).toBe(new Date(NOON).getTime());
});

test('the account is created word by word for who asks, kept, and its password never logged', () => {
  newGame();
  const log = vi.mocked(console.log);
  // Forgets what was logged before, so that the last check sees only the calls of this test.
  log.mockClear();
  // Reading the property creates the account name and nothing else: the stored account has no
  // password until that is read as well.
  const { GuestAccount } = game().UserData;
  expect(stored('Player').UserAccount).toEqual({ account: GuestAccount });
  restart();
  const { GuestPassword } = game().UserData;
  expect([GuestAccount, GuestPassword].every((word) => /^[0-9A-Za-z]{8}$/.test(word))).toBe(true);
  restart();
  expect([game().UserData.GuestAccount, game().UserData.GuestPassword]).toEqual([GuestAccount, GuestPassword]);
  expect(JSON.stringify(log.mock.calls)).not.toContain(GuestPassword);
});

test('the seconds of a run add up and are reported', () => {
  newGame();
  const { UserData } = game();
  const statistics = DataStatisticsManager.Instance;
  const event = vi.spyOn(statistics, 'AfEvent');
  const online = vi.spyOn(statistics, 'UpdateOnlineTime');
  const play = (seconds: number) => game().ElapseUpdateSeconds(seconds);
  play(40);
  UserData.UpdateTotalPlayTime();
  play(60);
  // The saved total is that of the last `UpdateTotalPlayTime`, 40, while the live one goes on to
  // 100.
  expect([UserData.GetTotalPlayTime(), UserData.GetSavedTotalPlayTime()]).toEqual([100, 40]);
  play(200);
  // Each full minute is reported even if a step jumps over it: from 40 to 100 passes 60, and the
  // 200 seconds after that pass four more. The online time is reported once, at 300.
  expect(event.mock.calls.map(([, id, seconds]) => `${id} ${seconds}`)).toEqual(
    [60, 120, 180, 240, 300].map((seconds) => `act_gametime ${seconds}`),
  );
  expect(online.mock.calls).toEqual([[300]]);
});

test('switches, scenes and lessons are remembered', () => {
  newGame({ Audio: { EnablePlayMusic: 2 } });
  const audio = AudioManager.Instance;
  // A stored 2 means off, and a switch that was never stored is on.
  expect([audio.EnablePlayMusic, audio.EnablePlaySoundEffect]).toEqual([false, true]);
  audio.SetActiveSoundEffect(false);
  game().GetDataByType(SaveDataType.Plot).Finish(820100);
  game().GuideData.FinishGuide(NewGuideType.Battle);
  restart();
  expect(stored('Audio')).toEqual({ EnablePlayMusic: 2, EnablePlaySoundEffect: 2 });
  expect(game().GetDataByType(SaveDataType.Plot).IsCompleteByID('820100')).toBe(true);
  expect([NewGuideType.Battle, NewGuideType.Task].map((guide) => game().GuideData.IsCompleteByType(guide))).toEqual([
    true,
    false,
  ]);
});

test('a recording counts its seconds and ends by itself', () => {
  newGame();
  const heard = hear(GEvent.Record_Update, GEvent.Record_Stop);
  game().GetDataByType(SaveDataType.RecordScreen).OnRecorder(3);
  // Goes on for longer than the 3 seconds of the recording, so that an event after the stop would
  // be noticed.
  director.run(5, 0.5);
  expect(heard).toEqual([['Record_Update', 1], ['Record_Update', 2], ['Record_Update', 3], ['Record_Stop']]);
});
