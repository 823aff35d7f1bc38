import type { SkillAttackRow } from '@content/rows';
import { Node } from '@engine';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import { Camp } from '@game/rules/FightUtils';
import { expect, it, vi } from 'vitest';
import type { FightFigure } from './FightFigure';
import { FreeGround } from './FreeGround';
import type { PlayersEye } from './PlayersEye';

const gift = () => ({ tracks: [], row: { CutInTime: 1 } as unknown as SkillAttackRow }) as unknown as BaseSkill;

/** The ground under such fighters, before whom the cat sits. */
function groundOf(fighters: [camp: Camp, x: number, y: number][], scale = 1.5): FreeGround {
  const cat = new Node('cat');
  cat.setPosition(375, 500);
  const standing = fighters.map(([Camp, x, y]) => ({ node: { x, y }, actor: { Camp } }) as FightFigure);
  return new FreeGround(cat, { bestView: { scale } } as PlayersEye, () => standing);
}

it.each<[string, [Camp, number, number][], (x: number) => boolean]>([
  ['in the middle before those who stand further back', [[Camp.Hero, 240, 700]], (x) => x === 375],
  ['beside a hero who stands alone in front', [[Camp.Hero, 240, 510]], (x) => x > 400],
  ['beside a foe who stands alone in front', [[Camp.Monster, 510, 510]], (x) => x < 350],
  [
    'in the middle between both',
    [
      [Camp.Hero, 240, 510],
      [Camp.Monster, 510, 510],
    ],
    (x) => x === 375,
  ],
])('a gift plays %s', (_, fighters, isThere) => {
  expect(groundOf(fighters).stageOf(gift(), () => {}).x).toSatisfy(isThere);
});

it('has room for one gift: the one before it has to go', () => {
  const ground = groundOf([]);
  const [end, first] = [vi.fn(), gift()];
  ground.stageOf(first, end);
  expect(end).not.toHaveBeenCalled();
  ground.stageOf(gift(), end);
  expect(end.mock.calls).toEqual([[first]]);
});
