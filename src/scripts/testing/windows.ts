import { buildPackage } from '@content/package';
import { type LanguageCode, textTable } from '@content/texts';
import { assets, director, Node, system } from '@engine';
import { StandInFiles } from '@engine/assets/sources';
import { ConfigManager, type ConfigPackage } from '@game/Common/ConfigManager';
import { init } from '@game/Common/i18n';
import type { WindowID } from '@game/Common/UIEnums';
import { AudioManager } from '@game/Managers/AudioManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { TownWelcome } from '@game/Managers/TownWelcome';
import { UIManager } from '@game/Managers/UIManager';
import { WaitingRoom } from '@game/Managers/WaitingRoom';
import type { ShowDataOf, WindowOf } from '@game/ui/common/Windows';
import { vi } from 'vitest';
import { registerAssets } from '../../registerAssets';
import { newGame } from './newGame';

const tables = buildPackage() as unknown as ConfigPackage;

/**
 * The game with its real tables, texts and windows, but without a page, a picture or a sound: that of a new player, or
 * the one that was found on the device.
 */
export async function openGame(language: LanguageCode = 'zh', found: Record<string, unknown> = {}): Promise<void> {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  ConfigManager.Instance.TakeIn(tables);
  newGame(found, tables);
  init(language, textTable(language));
  for (const manager of [TaskManger.Instance, TownWelcome.Instance]) manager.Init();
  AudioManager.Instance.EnablePlaySoundEffect = false;
  AudioManager.Instance.EnablePlayMusic = false;
  assets.useFiles(new StandInFiles());
  registerAssets();
  director.registerScene('test', async () => ({ default: () => [new Node('Canvas')] }));
  await director.loadScene('test');
}

/** Ends a test. Windows that are still loading arrive first, so that they can't disturb the next one. */
export async function closeGame(): Promise<void> {
  await vi.dynamicImportSettled();
  UIManager.Instance.node.destroy();
  vi.restoreAllMocks();
  init('zh', {});
  system.platform = 'browser';
}

/** Opens a window and waits until it can be seen. */
export const show = <ID extends WindowID>(id: ID, data?: ShowDataOf<ID>): Promise<WindowOf<ID>> =>
  new Promise((done, fail) =>
    UIManager.Instance.ShowWindow(id, data, done, () => fail(new Error(`window ${id} did not open`))),
  );

/** Loads windows, so that they can open within a frame. */
export const fetchWindows = (...ids: WindowID[]): Promise<void> =>
  new Promise((done, fail) => UIManager.Instance.PreloadWindows(ids, done, fail));

/** Opens windows at once that would otherwise wait for a quiet moment. */
export function openWaitingWindows(): void {
  vi.spyOn(WaitingRoom.prototype, 'Wait').mockImplementation((_window, _visit, enter) => enter());
}

/** The tips that the game shows from now on. */
export function hearTips(): string[] {
  const tips: string[] = [];
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation((text) => void tips.push(text));
  return tips;
}

/** Waits for a window that the game opens by itself; its code is loaded first, which takes a busy machine a while. */
export const whenOpen = <ID extends WindowID>(id: ID): Promise<WindowOf<ID>> =>
  vi.waitFor(() => {
    const window = UIManager.Instance.FindWindow(id);
    if (!window) throw new Error(`window ${id} is not open`);
    return window;
  });
