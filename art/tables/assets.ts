import { buildPackage } from '@content/package';
import { LANGUAGE_CODES, textTable } from '@content/texts';
import type { FileSource } from '../pipeline/source';

const jsonFile = (path: string, value: unknown): FileSource => {
  const text = JSON.stringify(value);
  return { kind: 'file', bundle: 'basic', path, key: () => text, make: () => new TextEncoder().encode(text) };
};

/** The game's numbers, and its words: a player loads only those of his own language. */
export const tables: FileSource[] = [
  jsonFile('Configs/GameJsonCfg.json', buildPackage()),
  ...LANGUAGE_CODES.map((code) => jsonFile(`texts/${code}.json`, textTable(code))),
];
