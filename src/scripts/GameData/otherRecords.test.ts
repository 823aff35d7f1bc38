import { storage } from '@engine';
import { SaveDataSyncer } from '@game/Managers/SaveDataSyncer';
import { newGame, setClock, stored } from '@game/testing/newGame';
import { expect, test, vi } from 'vitest';
import { GameDataManager } from './GameDataManager';
import { SaveDataType } from './GameDataUtils';
import { SaveData_FriendInteract } from './Items/SaveData_FriendInteract';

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
  expect([today.dailyRankInviteTimes, today.TotalPresentGold]).toEqual([0, 7]);
  expect([today.TodayRecvInviteNewCount, today.TotalRecvInviteNewCount]).toEqual([1, 3]);
});

test('levels are logged with their best number and latest stars', () => {
  newGame();
  const levels = GameDataManager.Instance.LevelData;
  levels.SetLevelID(32005, 3);
  levels.SetLevelID(32002, 1);
  levels.SetLevelID(32002, 2);
  levels.ReceivedReward(32002);
  expect([levels.LevelID, levels.TotalStars(), levels.GetLevelStar(32009)]).toEqual([32005, 5, 0]);
  expect(levels.GetLevelDataByID(32002)).toMatchObject({ Times: 2, Star: 2, RewardReceived: true });
});

test('the saved game can be copied as one text', () => {
  newGame();
  GameDataManager.Instance.SaveAll();
  const syncer = SaveDataSyncer.Instance;
  const copy = JSON.parse(syncer.SerializeSaveData());
  const texts = JSON.parse(copy.localStorage);
  expect(texts.Role).toBe(storage.get('Role'));
  expect(texts).not.toHaveProperty('OpenPage');
  const done = vi.fn();
  syncer.UpdateSaveData(done);
  syncer.UploadSaveData(done);
  expect(done).toHaveBeenCalledTimes(2);
});
