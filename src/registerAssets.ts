import { assets, director, type Node } from '@engine';
import type { PrefabLoader } from '@engine/assets/Bundle';

/** Prefabs lie on disk under the path by which the game loads them: `assets/<bundle>/<path>.tsx`. */
const prefabFiles = import.meta.glob<{ default: never }>([
  '../assets/*/Prefabs/**/*.tsx',
  '!../assets/*/Prefabs/kit/**',
]);
const sceneFiles = import.meta.glob<{ default: () => Node[] }>('../assets/main/*.tsx');

/** Tells the engine which prefabs and scenes the game has. Each is fetched when it is first wanted. */
export function registerAssets(): void {
  for (const [file, load] of Object.entries(prefabFiles)) {
    const [, bundle, path] = /assets\/([^/]+)\/(.+)\.tsx$/.exec(file)!;
    assets.registerPrefabs(bundle, { [path]: load as PrefabLoader });
  }
  for (const [file, load] of Object.entries(sceneFiles)) {
    director.registerScene(/([^/]+)\.tsx$/.exec(file)![1], load);
  }
}
