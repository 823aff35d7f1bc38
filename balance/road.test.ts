import { Findings } from '@content/check/Findings';
import { buildPackage } from '@content/package';
import type { Cell, SheetName } from '@content/rows';
import { describe, expect, it } from 'vitest';
import { checkRoad, travel } from './road';
import { people } from './simulation/habits';

describe('the road', () => {
  it('can be travelled to its end by a player who looks in three times a day', { timeout: 120_000 }, () => {
    const findings = new Findings();
    checkRoad(findings);
    expect(findings.faults).toEqual([]);
  });

  const blocked: [sheet: SheetName, id: number, column: string, cell: Cell, complaint: RegExp][] = [
    ['Level', 32002, 'StartCoin', 1, /Town 3 can't be finished: 1 coins don't pay for its first building/],
    ['Task', 8100107, 'Schedule', 9999, /Town 1 can't be finished: task 8100107 stands at \d+ of 9999/],
    ['Task', 8100203, 'param1', 20015, /Town 2 can't be finished: .*task 8100203 stands at 0 of 1/],
  ];
  it.each(blocked)('ends where %s %s has no sound %s', (sheet, id, column, cell, complaint) => {
    const config = buildPackage();
    (config[sheet] as Record<string, Record<string, Cell>>)[id][column] = cell;
    const findings = new Findings();
    travel(findings, people.casual, 3, config);
    expect(findings.faults.join('\n')).toMatch(complaint);
  });
});
