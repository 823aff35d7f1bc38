import { textTable } from '@content/texts';
import { system, timers } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { type GameRecorder, hostGlobals } from '@game/SDK/MiniGameHost';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { Listeners } from '@hosts/Listeners';
import { afterEach, beforeEach, expect, it, type Mock, vi } from 'vitest';
import { endFilm, filmRecord, startFilm } from './film';

const { rank } = textTable('zh');
let tips: Mock;
let isShared = true;
let breakOff: () => void;

/** A host that films, and cuts as it is told. */
function recorder(): GameRecorder {
  const started = new Listeners();
  const stopped = new Listeners<{ videoPath: string }>();
  const failed = new Listeners<{ errMsg: string }>();
  // Set anew with each recorder, so a test that calls it always breaks off the film of its own
  // host.
  breakOff = () => failed.tell({ errMsg: 'no room' });
  return {
    onStart: started.on,
    onStop: stopped.on,
    onError: failed.on,
    start: () => started.tell(),
    stop: () => stopped.tell({ videoPath: 'film' }),
    // An array in a template string is joined by commas, so the path 'film' with the range [15, 0]
    // becomes 'film 15,0', the value the tests expect.
    clipVideo: ({ path, timeRange, success }) => success({ path: `${path} ${timeRange}` }),
  };
}

beforeEach(async () => {
  await openGame();
  // The same recorder is handed out on every call. That lets a test swap its `start`, `stop` or
  // `clipVideo` and have the game meet the change.
  const known = recorder();
  hostGlobals.tt = {
    getGameRecorderManager: () => known,
    shareAppMessage: ({ success, fail }) => (isShared ? success?.({}) : fail?.({})),
  };
  system.platform = 'bytedance-game';
  AppPlatformManager.Instance.setAppPlatformApi();
  tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {}) as unknown as Mock;
});
afterEach(async () => {
  await closeGame();
  delete hostGlobals.tt;
  system.platform = 'browser';
  AppPlatformManager.Instance.setAppPlatformApi();
});

const tell = (event: GEvent.StartFight | GEvent.EndFight) => EventDispacher.Instance.Dispach(event);
const offered = () => UIManager.Instance.FindWindow(WindowID.UIShareAd);

it('films a fight by itself, and offers the film when the fight is over', async () => {
  const { m_recorder } = await show(WindowID.UIFightHUD);
  tell(GEvent.StartFight);
  timers.step(1.01);
  expect([m_recorder.m_recordingBtn.node.active, m_recorder.m_timeLabel.text]).toEqual([true, '00:01']);
  m_recorder.m_recordingBtn.node.emit('click');
  expect(tips).toHaveBeenLastCalledWith(rank.shareAdTips.replace('%{num}', '4'));
  for (let second = 0; second < 20; second++) timers.step(1.01);
  // The longest film is over, the fight is not.
  expect(tips).toHaveBeenLastCalledWith(rank.shareAdFinish);
  // At its limit the film ends through the `Record_Stop` listener, which calls `endFilm('keep')`:
  // the path is stored but no window opens until the fight ends.
  expect([m_recorder.m_recordingBtn.node.active, offered()]).toEqual([false, null]);
  tell(GEvent.EndFight);
  expect((await whenOpen(WindowID.UIShareAd)).ShowData).toEqual({ videoPath: 'film 15,0' });
});

it('does not offer a film on which nothing can be seen, of a lesson, or of a fight that was left', async () => {
  await show(WindowID.UIFightHUD);
  const lesson = vi.spyOn(NewGuideManager.Instance, 'IsPlaying', 'get').mockReturnValue(true);
  tell(GEvent.StartFight);
  expect(filmRecord().isStart).toBe(false);
  lesson.mockReturnValue(false);
  tell(GEvent.StartFight);
  // Two seconds are too few for an offer. The next film runs for about six, so there it is the
  // `true` sent with `EndFight` that prevents one.
  timers.step(2);
  tell(GEvent.EndFight);
  tell(GEvent.StartFight);
  for (let second = 0; second < 6; second++) timers.step(1.01);
  EventDispacher.Instance.Dispach(GEvent.EndFight, true);
  // Windows are loaded by dynamic import. Without this wait, a share window on its way would not
  // be found yet and the check would pass for nothing.
  await vi.dynamicImportSettled();
  expect([offered(), filmRecord().isStart, filmRecord().videoPath]).toEqual([null, false, '']);
});

it('ends by itself a film that begins too late or runs for too long', async () => {
  const stop = vi.spyOn(AppPlatformManager.Instance, 'stopGameRecorder');
  const start = vi.spyOn(AppPlatformManager.Instance, 'startGameRecorder').mockImplementation(() => {});
  startFilm();
  endFilm('offer');
  // Calls `begin` only now, after `endFilm` has already cleared `isWanted`. So `begin` stops the
  // host at once and never sets `isStart`.
  start.mock.lastCall?.[1]();
  expect([filmRecord().isStart, stop.mock.calls.length]).toEqual([false, 1]);
  start.mockRestore();
  startFilm();
  for (let second = 0; second < 16; second++) timers.step(1.01);
  // The second stop is that of `endFilm('keep')`, after the time limit.
  expect([filmRecord().isStart, filmRecord().videoPath, stop.mock.calls.length]).toEqual([false, 'film 15,0', 2]);
});

it('says when a film fails, offers nothing, and films again', () => {
  startFilm();
  breakOff();
  expect(tips).toHaveBeenLastCalledWith(rank.recordFailed);
  endFilm('offer');
  // The failure has already cleared `isStart`, so `endFilm` returns before it reaches the host.
  expect([filmRecord().isStart, filmRecord().videoPath, offered()]).toEqual([false, '', null]);
  startFilm();
  expect(filmRecord().isStart).toBe(true);
  // Hosts may notice only in the end that there is nothing.
  hostGlobals.tt!.getGameRecorderManager!()!.stop = breakOff;
  endFilm('offer');
  expect([filmRecord().isStart, filmRecord().videoPath, offered()]).toEqual([false, '', null]);
});

it('says when the host breaks off a call for a film, or for sharing it', async () => {
  const broken = () => {
    throw new Error('not in this version');
  };
  const host = hostGlobals.tt!;
  const camera = host.getGameRecorderManager!()!;
  const { start } = camera;
  camera.start = broken;
  startFilm();
  expect([filmRecord().isStart, tips.mock.lastCall]).toEqual([false, [rank.recordFailed]]);
  // With `start` working again the film does begin, and it is the cutting at the end that throws.
  Object.assign(camera, { start, clipVideo: broken });
  startFilm();
  endFilm('offer');
  expect([filmRecord().videoPath, offered()]).toEqual(['', null]);
  host.shareAppMessage = broken;
  tips.mockClear();
  const { m_shareBtn } = await show(WindowID.UIShareAd, { videoPath: 'film' });
  m_shareBtn.node.emit('click');
  expect(tips.mock.calls).toEqual([[rank.shareFailed]]);
});

it('pays for so many films on a day, and only for those that were shared', async () => {
  // Returns what was earned, whether the window showed the text for a reached limit, and the last
  // tip. The text is read before the tap, so it tells the state in which the window opened.
  const share = async (isDone: boolean) => {
    isShared = isDone;
    const before = GameDataManager.Instance.Yuanbao;
    const window = await show(WindowID.UIShareAd, { videoPath: 'film' });
    const text = window.m_descLabel.text;
    window.m_shareBtn.node.emit('click');
    UIManager.Instance.DestroyWindow(WindowID.UIShareAd, true);
    return [GameDataManager.Instance.Yuanbao - before, text === rank.recordLim, tips.mock.lastCall?.[0]];
  };
  const paid = [10, false, rank.shareGetReward.replace('%{Num}', '10')];
  // A failed share earns nothing and doesn't use up the day: three paid ones still follow, and
  // only the next is refused.
  expect(await share(false)).toEqual([0, false, rank.shareFailed]);
  for (let film = 0; film < 3; film++) expect(await share(true)).toEqual(paid);
  expect(await share(true)).toEqual([0, true, rank.shareGetRewardLimit]);
});
