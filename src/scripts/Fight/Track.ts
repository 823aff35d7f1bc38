import { FixPointPosType, TrackType } from '@content/kinds/fights';
import type { Point } from '@engine';
import { MathUtils } from '@game/Common/MathUtils';

export interface Bearing extends Point {
  /** Degrees, counter-clockwise from the right. */
  angle: number;
}

/** The path of one bullet as a function of time, so that a stage can ask for any moment. */
export interface Track {
  /** Fight time from the start until it strikes. */
  readonly seconds: number;
  /** The straight distance from the caster to the target. */
  readonly reach: number;
  /** The bullet's place and angle so many seconds after the start. */
  at(seconds: number): Bearing;
}

/** What determines a path. */
export interface Course {
  type: TrackType;
  from: Point;
  to: Point;
  /** Units in a second. */
  speed: number;
  /** For skills that stand instead of flying: when they hit, and where they stand. */
  hitTime: number;
  stands: FixPointPosType;
  enemiesCenter: Point;
}

/** The control points of every curve, behind the heroes' backs. */
const BENDS: readonly [Point, Point] = [
  { x: 115.778, y: 507.312 },
  { x: 57.152, y: 871.716 },
];
/** A curved bullet strikes when this much of the straight way is left. */
const CLOSE_ENOUGH = 40;

const angleOf = ({ x, y }: Point): number => (Math.atan2(y, x) * 180) / Math.PI;
const between = (from: Point, to: Point): Point => ({ x: to.x - from.x, y: to.y - from.y });

function line({ from, to, speed }: Course): Track {
  const reach = MathUtils.Distance(from, to);
  const seconds = reach / speed;
  const way = between(from, to);
  const angle = angleOf(way);
  return {
    seconds,
    reach,
    at(time) {
      const share = seconds > 0 ? Math.min(time / seconds, 1) : 1;
      return { x: from.x + way.x * share, y: from.y + way.y * share, angle };
    },
  };
}

function curve({ from, to, speed }: Course): Track {
  const [first, second] = to.y < from.y ? [BENDS[1], BENDS[0]] : BENDS;
  const reach = MathUtils.Distance(from, to);
  return {
    seconds: Math.max(0, reach - CLOSE_ENOUGH) / speed,
    reach,
    at(time) {
      const share = reach > 0 ? Math.min((time * speed) / reach, 1) : 1;
      const slope = MathUtils.CubicBezierCurveSlope(from, first, second, to, share);
      return { ...MathUtils.CubicBezierCurve(from, first, second, to, share), angle: angleOf(slope) };
    },
  };
}

function standing({ type, from, to, hitTime, stands, enemiesCenter }: Course): Track {
  const places: Partial<Record<FixPointPosType, Point>> = {
    [FixPointPosType.Target]: to,
    [FixPointPosType.EnemiesCenter]: enemiesCenter,
  };
  const angle = type === TrackType.FixPoint_NoRotate ? 0 : angleOf(between(from, to));
  const bearing = { ...(places[stands] ?? from), angle };
  return { seconds: hitTime, reach: MathUtils.Distance(from, to), at: () => bearing };
}

/** Null for types without a path. */
export function layTrack(course: Course): Track | null {
  switch (course.type) {
    case TrackType.Line:
      return line(course);
    case TrackType.CubicBezier:
      return curve(course);
    case TrackType.FixPoint_Rotate:
    case TrackType.FixPoint_NoRotate:
    case TrackType.FixPointLine:
      return standing(course);
    default:
      return null;
  }
}
