import { fight } from '@art/ui/atlases/fight';
import { Sprite } from '@engine';
import { LanguageType } from '@game/Common/LanguageType';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it } from 'vitest';

beforeEach(() => openGame());
afterEach(closeGame);

it.each([
  [LanguageType.Chinese, 'seal'],
  [LanguageType.TraditionalChinese, 'seal_f'],
  [LanguageType.English, 'seal_en'],
  [LanguageType.Korean, 'seal_H'],
  [LanguageType.Japanese, 'seal_JP'],
])('seals great arts in the language of the player (%s)', async (language, seal) => {
  GameDataManager.Instance.UserData.Language = language;
  const { node } = await show(WindowID.UIFightSkillFeature);
  const pictures = node.getComponentsInChildren(Sprite).map(({ picture }) => picture);
  expect(pictures).toContain(`fight:${seal}`);
  expect(fight).toHaveProperty(seal);
});
