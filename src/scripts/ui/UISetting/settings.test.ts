/*
 * Checks that both sound switches act and are stored at once, and that a new language counts only
 * after the player has agreed. The language tests share two helpers: one opens the settings with
 * the list unfolded, the other goes on to the question about Japanese. From there the tests part:
 * the player confirms, cancels, or confirms while a scene is loading.
 */
import { director } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { LanguageType } from '@game/Common/LanguageType';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { hear, stored } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { UISettingNewLanguageItem } from './UISettingNewLanguageItem';

beforeEach(() => openGame());
afterEach(closeGame);

it.each([
  ['m_bgMusicBtn', 'EnablePlayMusic'],
  ['m_soundBtn', 'EnablePlaySoundEffect'],
] as const)('%s turns its sound on and off at once and for good', async (button, flag) => {
  const dialog = await show(WindowID.UISetting);
  const shown = () => [dialog[`${button}_enable`].active, dialog[`${button}_disable`].active];
  // The game opened for these tests begins with both flags off, so the first tap turns the sound
  // on.
  expect(shown()).toEqual([false, true]);
  dialog[button].node.emit('click');
  expect(shown()).toEqual([true, false]);
  expect(AudioManager.Instance[flag]).toBe(true);
  // The store holds a number and not a boolean: 1 stands for on and, as the second tap shows, 2
  // for off.
  expect(stored('Audio')[flag]).toBe(1);
  dialog[button].node.emit('click');
  expect(shown()).toEqual([false, true]);
  expect(stored('Audio')[flag]).toBe(2);
});

describe('the language', () => {
  const open = async () => {
    // Must be set before the window opens, because Show leaves the current language out of the
    // list when it fills it.
    GameDataManager.Instance.UserData.Language = LanguageType.English;
    const dialog = await show(WindowID.UISettingNew);
    dialog.m_languageBtn.node.emit('click');
    const items = dialog.node.getComponentsInChildren(UISettingNewLanguageItem);
    return { dialog, items };
  };
  const chooseJapanese = async () => {
    const { items } = await open();
    // English is left out, so Japanese is the fourth item, after both kinds of Chinese and Korean.
    items[3].m_button.node.emit('click');
    return whenOpen(WindowID.UIComfirmDialog);
  };

  it('is named, and a list offers the others', async () => {
    const { dialog, items } = await open();
    expect(dialog.m_languageLabel.text).toBe('English');
    expect(dialog.m_languageList.active).toBe(true);
    // The names are in their own languages although the game speaks English.
    expect(items.map((item) => item.m_nameLabel.text)).toEqual(['简体中文', '繁體中文', '한국어', '日本語']);
    dialog.m_languageBtn.node.emit('click');
    expect(dialog.m_languageList.active).toBe(false);
  });

  it('changes with a new start of the game, once the player has agreed', async () => {
    const heard = hear(GEvent.UpdateLanguage);
    // An empty scene under the name that the restart goes to, so the test needn't load the real
    // login.
    director.registerScene('login', async () => ({ default: () => [] }));
    const question = await chooseJapanese();
    // The tap on the item has only raised the question; nothing is changed before the answer.
    expect(GameDataManager.Instance.UserData.Language).toBe(LanguageType.English);
    question.m_confirmBtn.node.emit('click');
    expect(stored('Player').Language).toBe(LanguageType.Japanese);
    expect(heard).toHaveLength(1);
    // The settings are gone right after the click, while the change of scene takes longer and has
    // to be waited for.
    expect(UIManager.Instance.FindWindow(WindowID.UISettingNew)).toBeNull();
    await vi.waitFor(() => expect(director.sceneName).toBe('login'));
  });

  it.each(['the player cancels', 'the game is loading'])('stays when %s', async (reason) => {
    const question = await chooseJapanese();
    const heard = vi.spyOn(EventDispacher.Instance, 'Dispach');
    // Set only now, with the question already open: the scene's state counts when the player
    // confirms, not when he picks the language.
    if (reason === 'the game is loading') GameManager.Instance.IsLoadingScene = true;
    // While loading the player does confirm, so it is the check in SwitchLanguage that stops the
    // change. In the other case he cancels, and the game is free to change.
    const button = GameManager.Instance.IsLoadingScene ? question.m_confirmBtn : question.m_cancelBtn;
    button.node.emit('click');
    // The flag belongs to a manager that isn't part of the window, so it is put back before the
    // test goes on.
    GameManager.Instance.IsLoadingScene = false;
    expect(GameDataManager.Instance.UserData.Language).toBe(LanguageType.English);
    expect(heard).not.toHaveBeenCalledWith(GEvent.UpdateLanguage);
  });
});
