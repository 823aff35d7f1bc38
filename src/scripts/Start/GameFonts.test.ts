import { assets, director, fontDefaults, Label, MemoryStore, Node, storage } from '@engine';
import type { Manifest } from '@engine/assets/Manifest';
import { StandInFiles } from '@engine/assets/sources';
import * as measure from '@engine/text/measure';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { LanguageType } from '@game/Common/LanguageType';
import { CCLabel_Extend } from '@game/Start/CCLabel_Extend';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { gameFonts } from './GameFonts';

const font = (family: string): Manifest[string] => ({ kind: 'font', file: family, family });
const write = (name: string) => {
  const label = new Label();
  label.font = name;
  const node = new Node();
  node.addComponent(label);
  return director.stage.addChild(node).getComponent(Label)!;
};
const familiesOf = ({ font: family }: Label) => measure.familiesOf({ family });
const speak = async (Language: LanguageType) => {
  storage.set('Player', JSON.stringify({ Language }));
  EventDispacher.Instance.Dispach(GEvent.UpdateLanguage);
  await vi.waitFor(() => expect(fontDefaults.family).toBe(Language === LanguageType.English ? 'Asap' : 'YaHei'));
};
const { family } = fontDefaults;

beforeEach(() => {
  assets.useFiles(new StandInFiles({ basic: { 'fonts/MSYHBD': font('YaHei'), 'fonts/AsapBoldItalic': font('Asap') } }));
  storage.replace(new MemoryStore());
  gameFonts.watch();
});
afterEach(() => {
  director.stage.destroyAllChildren();
  EventDispacher.Instance.Clear();
  fontDefaults.family = family;
  vi.restoreAllMocks();
});

it('writes texts in the font of the language, and leaves those with a font of their own alone', async () => {
  await speak(LanguageType.Chinese);
  const [text, other, title] = ['MSYHBD', 'KleeOne-SemiBold', 'Title'].map(write);
  const anew = vi.spyOn(text, 'refresh');
  await speak(LanguageType.English);
  expect(anew).toHaveBeenCalledOnce();
  expect([text, other, title].map(familiesOf)).toEqual([
    expect.stringMatching(/^"Asap"/),
    expect.stringMatching(/^"Asap"/),
    expect.stringMatching(/^"Title", "Asap"/),
  ]);
});

it('has one place for each hook on texts', () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  const first = vi.fn();
  CCLabel_Extend.ExtendOnLoad(first);
  expect(told).toHaveBeenCalledWith('Only extend method once!');
  CCLabel_Extend.UnextendOnLoad();
  CCLabel_Extend.ExtendOnLoad(first);
  write('Title');
  expect(first).toHaveBeenCalledOnce();
});
