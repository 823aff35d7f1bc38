import { expect, it } from 'vitest';
import { parseTable } from './readTable';

const allowed = {
  name: 'key',
  cast: ['', 'Attack', 'Ability'],
  damage: 'number?',
  towns: { each: ['pond', 'mill'] },
} as const;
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
  ['one of several', 'Bow\tAttack\t30\tpond;moon', 'line 3, towns: "moon" means nothing'],
  ['several where one belongs', 'Bow\tAttack;Ability\t30\tpond', 'line 3, cast: "Attack;Ability" means nothing'],
  ['two letters that have changed places', 'Bow\tAttack\t30\tpnod', '"pnod" means nothing to the game; it knows pond'],
  ['a decimal comma', 'Bow\tAttack\t1,5\tpond', 'line 3, damage: "1,5" is not a number'],
  ['a name that is taken', 'Bow\tAttack\t30\tpond\r\nBow\t\t\tmill', 'line 4, name: another line has "Bow" as well'],
  ['no number', 'Bow\tAttack\tmuch\tpond', 'line 3, damage: "much" is not a number'],
  ['a missing cell', 'Bow\tAttack\t30', 'line 3: 3 cells instead of 4'],
])('names the line and the cell with %s', (_, line, complaint) => {
  expect(() => read('', line)).toThrow(complaint);
});

it('names a column that is missing, also in one language only', () => {
  expect(() => parseTable('skills.tsv', 'name\nBow', { damage: 'number' })).toThrow('skills.tsv has no column damage');
  expect(() => parseTable('foes.tsv', 'name_zh\tname_ft\tname_jp\tname_kr')).toThrow('foes.tsv has no column name_en');
});

it('reads what a spreadsheet has put in quotation marks', () => {
  expect(parseTable('lines.tsv', '\uFEFFwho\ttext\r\nlin\t"North, or ""north""?"\r\n')).toEqual([
    { who: 'lin', text: 'North, or "north"?' },
  ]);
});
