import { expect, it } from 'vitest';
import { parseTable } from './readTable';

const allowed = { cast: ['', 'Attack', 'Ability'], damage: 'number', towns: ['pond', 'mill'] } as const;
const read = (...lines: string[]) =>
  parseTable('skills.tsv', ['name\tcast\tdamage\ttowns', ...lines].join('\r\n'), allowed);

it('gives a row for each line that says something', () => {
  const [row, ...rest] = read('Bow\tAttack\t30\tpond;mill', '', 'Nap\t\t\tpond', '');
  expect(row).toEqual({ name: 'Bow', cast: 'Attack', damage: '30', towns: 'pond;mill' });
  expect(rest).toHaveLength(1);
});

it.each([
  ['a slip of the finger', 'Bow\tAtack\t30\tpond', 'line 3, cast: "Atack" means nothing to the game; it knows Attack'],
  ['another letter', 'Bow\tattack\t30\tpond', 'line 3, cast: "attack" means nothing to the game; it knows Attack'],
  ['a strange word', 'Bow\tSing\t30\tpond', 'it knows an empty cell, Attack, Ability'],
  ['one of several', 'Bow\tAttack\t30\tpond;moon', 'line 3, towns: "pond;moon" means nothing'],
  ['no number', 'Bow\tAttack\tmuch\tpond', 'line 3, damage: "much" is not a number'],
  ['a missing cell', 'Bow\tAttack\t30', 'line 3: 3 cells instead of 4'],
])('names the line and the cell with %s', (_, line, complaint) => {
  expect(() => read('', line)).toThrow(complaint);
});
