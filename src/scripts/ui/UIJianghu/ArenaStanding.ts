/*
 * Draws a rank's sign, name, points and bar, either at once or as a climb from one standing to
 * another. Points are a running total over the ranks, so the label and the bar both subtract what
 * was gathered before the rank. In a climb the words and the sign change after the bar has
 * arrived.
 */
import { ConfigType } from '@content/ConfigType';
import {
  backOut,
  Component,
  call,
  type Label,
  type ProgressBar,
  run,
  type Sprite,
  scaleTo,
  sequence,
  tween,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { ArenaUtils } from '@game/rules/ArenaUtils';

/** A rank of the arena with its sign, and how far the points have led inside it. */
export class ArenaStanding extends Component {
  m_rankIcon!: Sprite;
  m_rankLabel!: Label;
  m_pointsProgBar!: ProgressBar;
  m_pointsLabel!: Label;

  show(rank: number, points: number): void {
    this.showRank(rank);
    this.showPoints(rank, points);
    this.m_pointsProgBar.progress = shareOf(rank, points);
  }

  /** The bar grows from one standing to the other; where a rank is left, it fills and begins anew. */
  rise(from: { rank: number; points: number }, to: { rank: number; points: number }): void {
    // The old standing is drawn first because the climb starts from the progress that this leaves
    // in the bar.
    this.show(from.rank, from.points);
    const start = this.m_pointsProgBar.progress;
    const end = shareOf(to.rank, to.points);
    const grow = (seconds: number, low: number, high: number) =>
      tween(seconds, (share) => {
        this.m_pointsProgBar.progress = low + (high - low) * share;
      });
    // From 0.7 of one rank to 0.3 of a higher one, the bar goes from 0.7 to 1 and then from 0 to
    // 0.3, 0.2 seconds each. It fills once, however many ranks are gained.
    const steps = to.rank > from.rank ? [grow(0.2, start, 1), grow(0.2, 0, end)] : [grow(0.4, start, end)];
    const arrive = call(() => {
      this.showPoints(to.rank, to.points);
      if (to.rank > from.rank) this.changeSign(to.rank);
    });
    run(this.m_pointsProgBar.node, sequence(...steps, arrive));
  }

  /** The old sign gives way to the new one at its smallest. */
  private changeSign(rank: number): void {
    const { node } = this.m_rankIcon;
    const change = call(() => this.showRank(rank));
    run(node, sequence(scaleTo(0.15, 0.1), change, scaleTo(0.35, 1, backOut)));
  }

  private showRank(rank: number): void {
    const config = ConfigManager.Instance;
    this.m_rankLabel.text = config.GetConfigNameByType(ConfigType.PVPRank, rank, 'Name');
    const icon = config.GetConfigByType(ConfigType.PVPRank, rank)?.Icon;
    if (icon) this.m_rankIcon.picture = `arena:${icon}`;
  }

  private showPoints(rank: number, points: number): void {
    const goal = ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, rank)?.RankUp;
    const isHighest = rank >= ArenaUtils.MaxArenaRank;
    // With 130 points in total and 100 gathered before this rank, 30 are left; for a goal of 50
    // the label reads 30/50.
    const here = points - ArenaUtils.GetRankCurAccumulatePoint(rank);
    this.m_pointsLabel.text = isHighest ? t('caption.highestRank') : `${here}/${goal}`;
  }
}

function shareOf(rank: number, points: number): number {
  const goal = ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, rank)?.RankUp;
  // A full bar stands for the highest rank and for a rank without a goal, which also keeps the
  // division below from a zero. Otherwise 30 of 50 points give 0.6.
  if (!goal || rank >= ArenaUtils.MaxArenaRank) return 1;
  return Math.min((points - ArenaUtils.GetRankCurAccumulatePoint(rank)) / goal, 1);
}
