import { FixPointPosType, TrackType } from '@content/kinds/fights';
import type { SkillAttackRow } from '@content/rows';
import type { Track } from '@game/Fight/Track';

/** How far figures stand beside their places in the rules: the caster's, and that of him at whom the bullet flies. */
export interface Asides {
  caster: number;
  target: number;
}

type Kind = Pick<SkillAttackRow, 'TrackType' | 'FixPointPosType'>;

/** A bullet's path as the player sees it: from figure to figure, in the time of the rules. */
export function seenTrack(track: Track, { TrackType: type, FixPointPosType: stands }: Kind, asides: Asides): Track {
  const { seconds, reach } = track;
  const { caster } = asides;
  const drift = asides.target - caster;
  switch (type) {
    case TrackType.Line:
    case TrackType.CubicBezier: {
      const shareAt = (time: number) => (seconds > 0 ? Math.min(time / seconds, 1) : 1);
      return { seconds, reach, at: (time) => moved(track.at(time), caster + drift * shareAt(time)) };
    }
    case TrackType.FixPointLine: {
      const start = track.at(0);
      const turn = (start.angle * Math.PI) / 180;
      const way = { x: reach * Math.cos(turn) + drift, y: reach * Math.sin(turn) };
      const bearing = { ...moved(start, caster), angle: (Math.atan2(way.y, way.x) * 180) / Math.PI };
      return { seconds, reach: Math.hypot(way.x, way.y), at: () => bearing };
    }
    default: {
      const isAtCaster = Number(stands) === FixPointPosType.Self;
      return isAtCaster ? { seconds, reach, at: (time) => moved(track.at(time), caster) } : track;
    }
  }
}

const moved = <At extends { x: number }>(at: At, x: number): At => ({ ...at, x: at.x + x });
