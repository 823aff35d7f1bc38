/*
 * Checks several smaller parts of the saved game: friends, signing in, the log of levels, and the
 * copy of the whole game as one text. The clock is set by hand, because some counts belong to a
 * calendar day. Records are changed through their own members and then read again, from the device
 * or in the running game.
 */
import { storage } from '@engine';
import { SaveDataSyncer } from '@game/Managers/SaveDataSyncer';
import { newGame, setClock, stored } from '@game/testing/newGame';
import { expect, test, vi } from 'vitest';
import { GameDataManager } from './GameDataManager';
import { SaveDataType } from './GameDataUtils';
import { SaveData_FriendInteract } from './Items/SaveData_FriendInteract';

/**
 * Reads the record afresh from the device, as a new start would. What an earlier record changed is
 * seen here only after its `SaveData`.
 */
function friends(): SaveData_FriendInteract {
  const record = new SaveData_FriendInteract();
  record.Init(SaveDataType.FriendInteract);
  record.ReadData();
  return record;
}

test('friends are counted by the day and in all', () => {
  newGame();
  setClock('2026-05-03 12:00');
  const yesterday = friends();
  yesterday.dailyRankInviteTimes = 2;
  yesterday.TotalPresentGold = 7;
  yesterday.AddRecvInviteNewCount(2);
  yesterday.SaveData();
  expect(stored('FriendInteract').InviteRewardData).toMatchObject({ receiveRecords: { 'Sun May 03 2026': 2 } });
  expect(friends().dailyRankInviteTimes).toBe(2);

  setClock('2026-05-04 12:00');
  const today = friends();
  today.AddRecvInviteNewCount(1);
  // The daily count starts again at 0 while the gold stays at 7. Of the invited, today has 1 and
  // the total is 2 + 1 = 3.
  expect([today.dailyRankInviteTimes, today.TotalPresentGold]).toEqual([0, 7]);
  expect([today.TodayRecvInviteNewCount, today.TotalRecvInviteNewCount]).toEqual([1, 3]);
});

test('a player who has signed in can do so again on the next day, also without a new start', () => {
  setClock('2026-05-03 23:59');
  newGame();
  const { SignData } = GameDataManager.Instance;
  SignData.Issign = true;
  GameDataManager.Instance.CheckNewDay();
  expect([SignData.Issign, SignData.GetCurrDay()]).toEqual([true, 1]);
  // Two minutes are enough, since the date counts and not the hours that have passed.
  setClock('2026-05-04 00:01');
  GameDataManager.Instance.CheckNewDay();
  expect([SignData.Issign, SignData.GetCurrDay()]).toEqual([false, 2]);
});

test('levels are logged with their best number and latest stars', () => {
  newGame();
  const levels = GameDataManager.Instance.LevelData;
  levels.SetLevelID(32005, 3);
  levels.SetLevelID(32002, 1);
  levels.SetLevelID(32002, 2);
  levels.ReceivedReward(32002);
  // The level stays at 32005 although 32002 was logged later. The stars are 3 + 2 = 5, as the
  // second result of 32002 replaces its first; a level never logged has 0.
  expect([levels.LevelID, levels.TotalStars(), levels.GetLevelStar(32009)]).toEqual([32005, 5, 0]);
  expect(levels.GetLevelDataByID(32002)).toMatchObject({ Times: 2, Star: 2, RewardReceived: true });
});

test('the saved game can leave the device as one text and come back', () => {
  newGame();
  const game = GameDataManager.Instance;
  const syncer = SaveDataSyncer.Instance;
  game.Coin = 777;
  const { GuestAccount, GuestPassword } = game.UserData;
  const copy = syncer.SerializeSaveData();
  // Parsed twice, because the field `localStorage` is itself a JSON text inside the copy.
  const texts = JSON.parse(JSON.parse(copy).localStorage);
  expect(texts.Role).toBe(storage.get('Role'));
  expect(texts).not.toHaveProperty('OpenPage');
  expect(copy).not.toMatch(new RegExp(`${GuestAccount}|${GuestPassword}`));

  // A different amount shows whether a later call has brought back the 777. Refused texts and an
  // empty storage must leave the 500 alone.
  game.Coin = 500;
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(['half a {', '[]', '{}'].map((text) => syncer.UnSerializeSaveData(text))).toEqual([false, false, false]);
  expect(syncer.UnserializeLocalStorage('half a {')).toBe(false);
  expect(error.mock.calls.map(([text]) => text)).toEqual([
    '存档数据 JSON解析失败 err:',
    '存档数据 JSON解析失败 err:',
    '存档数据为空',
    '存档里的本地存储数据字段值 JSON解析失败 err:',
  ]);
  expect([syncer.UnserializeLocalStorage('{}'), game.Coin.toNumber()]).toEqual([true, 500]);
  expect([syncer.UnSerializeSaveData(copy), game.Coin.toNumber()]).toEqual([true, 777]);
  // The copy holds no account or password, so bringing it back must keep those on the device.
  expect(stored('Player').UserAccount).toEqual({ account: GuestAccount, password: GuestPassword });
});

test('no host takes or gives saved games, so both are over at once', () => {
  const done = vi.fn();
  SaveDataSyncer.Instance.UpdateSaveData(done);
  SaveDataSyncer.Instance.UploadSaveData(done);
  // Counted without waiting: both callbacks must have run before their calls return.
  expect(done).toHaveBeenCalledTimes(2);
});
