import type { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';

let statistics: DataStatisticsManager | null = null;

/** Who passes reports on from now on. */
export function sendReportsTo(manager: DataStatisticsManager): void {
  statistics = manager;
}

/** Reports how the game is played, to the statistics manager if there is one: records, deeds and fights don't know it. */
export function report(tell: (statistics: DataStatisticsManager) => void): void {
  if (statistics) tell(statistics);
}
