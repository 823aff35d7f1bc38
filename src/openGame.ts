import { assets, director, Label, type Node, PageSpeaker, sound, touchInput } from '@engine';
import { PageScreen } from '@engine/view/PageScreen';
import { askToLoadAgain } from '@game/Common/loadFailure';
import { openDrawer } from '@game/GameData/openDrawer';
import { hasGraphics, tellOfNoGraphics, watchGraphics } from './graphics';
import { registerAssets } from './registerAssets';

registerAssets();
openDrawer();

function safeInsets() {
  const style = getComputedStyle(document.documentElement);
  const inset = (side: string) => Number.parseFloat(style.getPropertyValue(`--safe-${side}`)) || 0;
  return { top: inset('top'), right: inset('right'), bottom: inset('bottom'), left: inset('left') };
}

/** Starts the engine in the page, with nothing on it. */
export async function openStage(parent: HTMLElement): Promise<void> {
  sound.speaker = new PageSpeaker();
  const screen = await PageScreen.create(parent, safeInsets);
  if (import.meta.env.DEV || import.meta.env.MODE === 'test') exposeDirector();
  screen.start();
}

/** Starts the engine and opens the first scene. */
export async function openGame(parent: HTMLElement): Promise<void> {
  if (!hasGraphics()) {
    tellOfNoGraphics();
    return;
  }
  watchGraphics();
  // Loaded while the engine starts; what fails here is loaded again below.
  for (const early of [assets.loadBundle('resources'), director.preloadScene('login')]) early.catch(() => {});
  await insist(() => openStage(parent));
  // The pictures of the first scene.
  await insist(() => assets.loadBundle('resources'));
  await insist(() => director.loadScene('login'));
}

/** Asks the player after each failure, until it succeeds. */
async function insist(step: () => Promise<unknown>): Promise<void> {
  for (;;) {
    try {
      await step();
      return;
    } catch (error) {
      console.error('the game did not begin:', error);
      await askToLoadAgain();
    }
  }
}

/** Gives browser tests the running engine by name: `director.find(path)`, `text(node)` and `tap(node)`. */
function exposeDirector(): void {
  const handles = {
    text: (node: Node | null) => node?.getComponentInChildren(Label)?.text ?? '',
    /** A real touch in the middle of a node. */
    tap: (node: Node) => {
      const { x, y } = node.worldMiddle;
      touchInput.start(-1, x, y);
      touchInput.end(-1, x, y);
    },
  };
  Object.assign(globalThis, { director: Object.assign(director, handles), assets });
}
