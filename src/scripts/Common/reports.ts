import type { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';

let statistics: DataStatisticsManager | null = null;

/** Sets the manager that passes reports on. */
export function sendReportsTo(manager: DataStatisticsManager): void {
  statistics = manager;
}

/** Reports how the game is played, if there is a statistics manager: records, deeds and fights don't import it. */
export function report(tell: (statistics: DataStatisticsManager) => void): void {
  if (statistics) tell(statistics);
}
