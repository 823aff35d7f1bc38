import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';

const LEAVES = [WindowID.UISetting, WindowID.UIPlayerInfoDialog, WindowID.UIMiniMap, WindowID.UIBackpackPanel];

/** Runs in the page of the town: opens and closes so many windows, one after the other. */
export async function leafThroughWindows(count: number): Promise<void> {
  for (let index = 0; index < count; index++) {
    const id = LEAVES[index % LEAVES.length];
    await new Promise<void>((done) => {
      UIManager.Instance.ShowWindow(id, {}, () => done(), done);
    });
    UIManager.Instance.DestroyWindow(id, true);
    await new Promise((done) => requestAnimationFrame(done));
  }
}
