import { FixPointPosType, TrackType } from '@content/kinds/fights';
import { expect, it } from 'vitest';
import { type Course, layTrack } from './Track';

const course: Course = {
  type: TrackType.Line,
  from: { x: 100, y: 300 },
  to: { x: 400, y: 300 },
  speed: 150,
  hitTime: 0.5,
  stands: FixPointPosType.None,
  enemiesCenter: { x: 500, y: 600 },
};
const above = { x: 100, y: 500 };

it.each<[string, Partial<Course>, seconds: number, end: { x: number; y: number; angle: number }]>([
  ['flies straight at its own speed', {}, 2, { x: 400, y: 300, angle: 0 }],
  ['is there at once when there is no way to go', { to: course.from }, 0, { x: 100, y: 300, angle: 0 }],
  [
    'strikes on a curve shortly before its end',
    { type: TrackType.CubicBezier },
    260 / 150,
    { x: 400, y: 300, angle: -59 },
  ],
  ['stands with its caster', { type: TrackType.FixPoint_Rotate, to: above }, 0.5, { x: 100, y: 300, angle: 90 }],
  [
    'stands with its target',
    { type: TrackType.FixPoint_Rotate, to: above, stands: FixPointPosType.Target },
    0.5,
    { ...above, angle: 90 },
  ],
  [
    'stands upright amid the enemies',
    { type: TrackType.FixPoint_NoRotate, to: above, stands: FixPointPosType.EnemiesCenter },
    0.5,
    { x: 500, y: 600, angle: 0 },
  ],
])('what is cast %s', (_, change, seconds, end) => {
  const track = layTrack({ ...course, ...change });
  expect(track?.seconds).toBeCloseTo(seconds);
  const { x, y, angle } = track!.at(60);
  expect({ x, y, angle: Math.round(angle) }).toEqual(end);
});

it('a curve begins at its caster and bends behind the heroes, upward or downward', () => {
  for (const to of [
    { x: 600, y: 900 },
    { x: 600, y: 100 },
  ]) {
    const track = layTrack({ ...course, to, type: TrackType.CubicBezier })!;
    expect(track.at(0)).toMatchObject(course.from);
    const middle = track.at(track.seconds / 2);
    expect(middle.x).toBeLessThan(350);
    expect(Math.sign(track.at(0.01).y - 300)).toBe(1);
  }
});

it('some types of casts have no path', () => {
  expect([TrackType.None, TrackType.Parabola].map((type) => layTrack({ ...course, type }))).toEqual([null, null]);
});
