import { TextBase } from '@engine';

type TextHook = (text: TextBase) => void;

/** One place in a list of the engine's hooks, for one callback at a time. */
class HookPlace {
  private hook: TextHook | undefined;

  constructor(private readonly hooks: TextHook[]) {}

  take(hook: TextHook): void {
    if (this.hook) {
      console.error('Only extend method once!');
      return;
    }
    this.hook = hook;
    this.hooks.push(hook);
  }

  free(): void {
    if (this.hook) this.hooks.splice(this.hooks.indexOf(this.hook), 1);
    this.hook = undefined;
  }
}

const onLoad = new HookPlace(TextBase.loadHooks);
const onDestroy = new HookPlace(TextBase.destroyHooks);

/** Does something with every text of the game when it appears and when it goes: gives it the language's font. */
export class CCLabel_Extend {
  static ExtendOnLoad = (callback: TextHook) => onLoad.take(callback);
  static ExtendOnDestroy = (callback: TextHook) => onDestroy.take(callback);
  static UnextendOnLoad = () => onLoad.free();
  static UnextendOnDestroy = () => onDestroy.free();
}
