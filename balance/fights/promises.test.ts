import { buildPackage } from '@content/package';
import { expect, it } from 'vitest';
import { keepPromises } from './promises';

const isFirst = (level: number) => level === 1;

it('what players read of an art is what it does in a fight', () => {
  const arts = keepPromises(isFirst);
  expect(arts.length).toBeGreaterThan(100);
  expect(arts.filter(({ broken }) => broken.length)).toEqual([]);
});

it('a text that names another number, another target or another moment is found out', () => {
  const tables = buildPackage() as unknown as Record<string, Record<string, Record<string, string>>>;
  const lies = { 'down to': 'down to 1', 'all enemies': 'the weakest enemy', 'skill damage': 'strike damage' };
  for (const words of Object.values(tables.Skilllang)) {
    for (const [truth, lie] of Object.entries(lies)) words.Describle_EN = words.Describle_EN.replace(truth, lie);
  }
  const arts = keepPromises(isFirst, tables as never);
  const isTouched = ({ text }: { text: string }) => /down to|the weakest enemy|strike damage/.test(text);
  expect(arts.filter(({ broken }) => broken.length).every(isTouched)).toBe(true);
  expect(arts.filter(({ broken }) => broken.length).length).toBeGreaterThan(50);
});
