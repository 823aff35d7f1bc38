/*
 * Plays whole absences: a town is built, the game is left, the clock is moved and the player comes
 * back, either to the same page or to a restarted one. The tests then tap the dialog's buttons and
 * compare the purse with sums worked out by hand. Most of them reload once more at the end, which
 * shows that the payment was saved and isn't offered again. Time passes only through `setClock`
 * and `director.run`.
 */
import { director, system } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AbsenceManager } from '@game/Managers/AbsenceManager';
import { ADManager } from '@game/Managers/ADManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { newGame, restart, setClock } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { closeGame, openGame, openWaitingWindows, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { UIHangUpDialog } from './UIHangUpDialog';

/**
 * The cases of 59 and 61 seconds lie on either side of `CoinOfflineLimit`. A `PValue9` of 0 leaves
 * the coins as they are, one of 1.5 multiplies them by 1.5.
 */
const tables = {
  ...smallWorld,
  Setting: {
    ...smallWorld.Setting,
    CoinOfflineLimit: { Value: 60 },
    CoinOffLineUnlock: { Value: 1 },
    CheckingUnlock: { Value: 8100101 },
  },
  Vip: { 76001: { Level: 0, PValue9: 0 }, 76002: { Level: 1, PValue9: 1.5 } },
};
const game = () => GameDataManager.Instance;
const coins = () => game().Coin.toNumber();

function begin(): void {
  // The clock is set first, so that the new game already starts at the known time.
  setClock('2026-03-01T12:00');
  newGame({}, tables);
  GameManager.Instance.FirstEnterMain();
}

/** The first hero makes a teahouse earn 60 coins in 4 seconds; the herb shop earns 20 in 3 seconds without one. */
function buildTown(heroes: number): void {
  for (let hero = 0; hero < heroes; hero++) game().HeroData.AddHero(10002 + hero);
  if (heroes) game().HeroData.UpgradeHeroLevel(10002, 5);
  const town = game().ChapterData.GetCurrentChapter();
  for (const house of [33001, 33002]) {
    town.GetBuildingItemModelByID(house)!.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  }
  if (heroes) town.GetBuildingItemModelByID(33001)!.AssignHeroByID('10002');
  // Emptied last, so that the purse afterwards holds the coins of the absence and nothing else.
  game().Coin = 0;
}

const leave = () => EventDispacher.Instance.Dispach(GEvent.AppEnterBackground);

/** The player sees the main screen again, and the dialog if there is one. */
async function comeBack(inNewPage: boolean): Promise<UIHangUpDialog | null> {
  if (inNewPage) {
    UIManager.Instance.DestroyAllWindows([], true);
    restart(tables);
    GameManager.Instance.FirstEnterMain();
  } else {
    EventDispacher.Instance.Dispach(GEvent.AppEnterForeground);
    AbsenceManager.Instance.Welcome();
  }
  // Without an offer no dialog comes, so there is nothing to wait for.
  return game().HangUpData.IsOffered ? whenOpen(WindowID.UIHangUpDialog) : null;
}

/**
 * The clock stands still meanwhile, so this adds no coins. It shows what was saved and whether
 * anything is still on offer.
 */
const reload = () => {
  leave();
  return comeBack(true);
};

/** The next video ends like this. */
const videoEnds = (isWatched: boolean) =>
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose) => onClose(isWatched));

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  openWaitingWindows();
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  vi.spyOn(AudioManager.prototype, 'PlaySoundEffect').mockReturnValue(0);
  begin();
});
afterEach(closeGame);

// Only whole rounds pay: 61 seconds hold 15 rounds of 4 seconds and 20 of 3, which makes 900 + 400
// = 1300 coins. One hero caps the time at 1800 seconds, so 450 and 600 rounds; four heroes cap it
// at 7200, so 1800 and 2400, for a night as for a month.
it.each([
  ['a minute', '2026-03-01T12:01:01', 1, 15 * 60 + 20 * 20],
  ['ten minutes', '2026-03-01T12:10', 1, 150 * 60 + 200 * 20],
  ['a night with one hero, who is good for half an hour', '2026-03-01T20:00', 1, 450 * 60 + 600 * 20],
  ['a night with four heroes', '2026-03-01T20:00', 4, 1800 * 60 + 2400 * 20],
  ['a month', '2026-04-01T12:00', 4, 1800 * 60 + 2400 * 20],
  ['too short a time', '2026-03-01T12:00:59', 1, 0],
  ['a night without a hero', '2026-03-01T20:00', 0, 0],
  ['a time that the clock was set back', '2026-02-01T12:00', 4, 0],
])('pays %s once, whether the page was closed or not', async (_, end, heroes, expected) => {
  for (const inNewPage of [false, true]) {
    begin();
    buildTown(heroes);
    leave();
    setClock(end);
    const dialog = await comeBack(inNewPage);
    dialog?.OnClickGetBtn();
    // The second tap must not pay again.
    dialog?.OnClickGetBtn();
    director.run(0.5);
    // The list is evaluated in order, so the coins are read after the restart.
    expect([await reload(), coins()]).toEqual([null, expected]);
  }
});

describe('after ten minutes', () => {
  const EARNED = 150 * 60 + 200 * 20;
  let dialog: UIHangUpDialog;

  beforeEach(async () => {
    buildTown(1);
    leave();
    setClock('2026-03-01T12:10');
    dialog = (await comeBack(false))!;
  });

  it('the coins wait when the player closes the page before he takes them', async () => {
    expect(dialog.m_amountLabel.text).toBe('x 13K');
    // Two restarts in a row must neither lose the offer nor double it.
    await reload();
    dialog = (await reload())!;
    expect([dialog.m_amountLabel.text, dialog.m_timeLabel.text, coins()]).toEqual(['x 13K', '00:10:00', 0]);
    dialog.OnClickGetBtn();
    expect([await reload(), coins()]).toEqual([null, EARNED]);
  });

  it('the coins wait when the player changes the language before he takes them', async () => {
    GameManager.Instance.Reset();
    (await comeBack(true))!.OnClickGetBtn();
    expect(coins()).toBe(EARNED);
  });

  it('an absence that follows before the player takes the coins is added', async () => {
    leave();
    setClock('2026-03-01T12:20');
    // The open dialog is shown again rather than replaced. Nothing was taken yet, so its time
    // covers both absences.
    expect([await comeBack(false), dialog.m_timeLabel.text]).toEqual([dialog, '00:20:00']);
    dialog.OnClickGetBtn();
    expect(coins()).toBe(2 * EARNED);
  });

  it.each([
    ['a video', 76001, 'm_videoGetBtn', '领取X2', 2],
    ['his VIP level', 76002, 'm_getBtn', '领取X1.5', 1.5],
    ['a video and his VIP level', 76002, 'm_videoGetBtn', '领取X2.5', 2.5],
  ] as const)('%s multiplies them at once, even if the page closes then', async (_, vip, button, text, multiple) => {
    // Saved at once, because the restart in `reload` has to find the new level.
    game().ShopData.VipID = vip;
    game().ShopData.SaveData();
    dialog = (await reload())!;
    const video = videoEnds(true);
    const { OfflineReceiveTimes } = game().RoleData;
    expect(dialog[button].text).toBe(text);
    // The mocked video ends within the click, so the second click already finds the coins paid and
    // does nothing.
    dialog[button].node.emit('click');
    dialog[button].node.emit('click');
    expect([coins(), dialog.m_multiplesLabel.text]).toEqual([multiple * EARNED, `x${multiple}`]);
    expect(game().RoleData.OfflineReceiveTimes).toBe(OfflineReceiveTimes - video.mock.calls.length);

    // The player is away again before he has closed the dialog.
    leave();
    setClock('2026-03-01T12:20');
    await comeBack(false);
    // These taps only close the dialog. The second absence was paid on return with the same
    // multiple: for 2.5 that makes 2 × 2.5 × 13000 = 65000 coins in all.
    dialog.OnClickMultiplesGetBtn();
    dialog.OnClickMultiplesGetBtn();
    expect([await reload(), coins()]).toEqual([null, 2 * multiple * EARNED]);
  });

  it('a video that was closed early leaves the player the choice', () => {
    videoEnds(false);
    dialog.OnClickVideoGetBtn();
    expect([coins(), dialog.m_getBtn.node.active]).toEqual([0, true]);
    dialog.OnClickGetBtn();
    expect(coins()).toBe(EARNED);
  });

  it('a video is paid even if a lesson has closed the dialog meanwhile', () => {
    let end = (_isWatched: boolean) => {};
    // Keeps the callback instead of calling it, so that the video is still running when the dialog
    // is destroyed.
    vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose) => {
      end = onClose;
    });
    dialog.OnClickVideoGetBtn();
    UIManager.Instance.DestroyWindow(WindowID.UIHangUpDialog, true);
    end(true);
    // Neither button had paid before, so the end of the video has to bring the plain coins as well
    // as the extra ones: 2 × 13000 = 26000.
    expect(coins()).toBe(2 * EARNED);
  });
});
