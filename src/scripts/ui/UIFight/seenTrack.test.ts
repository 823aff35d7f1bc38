import { FixPointPosType, TrackType } from '@content/kinds/fights';
import { layTrack } from '@game/Fight/Track';
import { expect, it } from 'vitest';
import { seenTrack } from './seenTrack';

const { Self, EnemiesCenter } = FixPointPosType;
/** Seen from the figures, the way is 120 shorter. */
const asides = { caster: 60, target: -60 };
const lay = (type: TrackType, stands: FixPointPosType) => {
  const [from, to] = [
    { x: 100, y: 500 },
    { x: 660, y: 260 },
  ];
  return layTrack({ type, from, to, speed: 500, hitTime: 1, stands, enemiesCenter: to })!;
};

it.each([
  ['flies in a line', TrackType.Line, Self, 160, 600],
  ['stands before its caster', TrackType.FixPoint_NoRotate, Self, 160, 160],
  ['stands in the middle of the enemies', TrackType.FixPoint_NoRotate, EnemiesCenter, 660, 660],
])('what %s is shown where the figures are, in the time of the rules', (_, type, stands, begin, end) => {
  const track = lay(type, stands);
  const seen = seenTrack(track, { TrackType: type, FixPointPosType: stands }, asides);
  expect([seen.seconds, seen.at(0).x, seen.at(seen.seconds).x]).toEqual([track.seconds, begin, end]);
});

it('a beam ends at the figure', () => {
  const kind = { TrackType: TrackType.FixPointLine, FixPointPosType: Self };
  const seen = seenTrack(lay(kind.TrackType, Self), kind, asides);
  const { x, y, angle } = seen.at(0);
  const turn = (angle * Math.PI) / 180;
  expect(x + seen.reach * Math.cos(turn)).toBeCloseTo(600);
  expect(y + seen.reach * Math.sin(turn)).toBeCloseTo(260);
});
