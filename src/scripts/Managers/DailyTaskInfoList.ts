import { type DailyTaskKind, DailyTaskType } from '@content/kinds/tasks';
import { GEvent } from '@game/Common/GEvent';

/** The event that counts for each kind of daily task. No event serves two kinds. */
export const DailyTaskInfoList: Partial<Record<DailyTaskType, GEvent>> = {
  [DailyTaskType.DailyLogin]: GEvent.DailyLoginTask,
  [DailyTaskType.HuBiao]: GEvent.HuBiaoTask,
  [DailyTaskType.Duplicate]: GEvent.DuplicateTask,
  [DailyTaskType.JumpingChess]: GEvent.JumpingChessTask,
  [DailyTaskType.SmashEgg]: GEvent.SmashEggTask,
  [DailyTaskType.Challenge]: GEvent.ChallengeTask,
  [DailyTaskType.WatchVideoGotCoin]: GEvent.WatchVideoGotCoinTask,
  [DailyTaskType.WatchVideoGotToken]: GEvent.WatchVideoGotTokenTask,
  [DailyTaskType.WatchVideoGotYuanBao]: GEvent.WatchVideoGotYuanBaoTask,
  [DailyTaskType.FinishMainTask]: GEvent.FinishMainTask,
  [DailyTaskType.DrawHeros]: GEvent.DrawHerosTask,
  [DailyTaskType.UpgradeStar]: GEvent.UpgradeStarTask,
  [DailyTaskType.PassLevel]: GEvent.PassLevelTask,
  [DailyTaskType.ReceiveVipFreeYuanbao]: GEvent.ReceiveVipFreeYuanbaoTask,
  [DailyTaskType.GotCoinTimes]: GEvent.GotCoinTimesTask,
  [DailyTaskType.GotPileOfToken]: GEvent.GotPileOfTokenTask,
  [DailyTaskType.GotBoxOfToken]: GEvent.GotBoxOfTokenTask,
  [DailyTaskType.WatchAD]: GEvent.WhatchAdSuc,
} satisfies Record<DailyTaskKind, GEvent>;

/** The heroes that count for opening a chest ten times at once. */
const LARGE_DRAW = 10;

/** How much an event counts for. */
export function stepOf(event: GEvent, payload: unknown): number {
  if (event !== GEvent.DrawHerosTask) return 1;
  return (payload as { isDrawOne?: boolean } | undefined)?.isDrawOne ? 1 : LARGE_DRAW;
}
