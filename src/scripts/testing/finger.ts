import { Button, type Component, director, type Node, touchInput } from '@engine';
import { expect } from 'vitest';
import { show } from './windows';

/** The player's finger, which counts its taps. */
export const finger = {
  taps: 0,

  /** Presses a button that can be seen, lies under nothing and answers. */
  async tap({ node }: { node: Node }): Promise<void> {
    // A window that opens has to stand still first.
    director.run(0.6);
    const { x, y } = node.worldMiddle;
    const isFree = touchInput.nodeAt(x, y)?.isWithin(node) ?? false;
    const answers = node.activeInTree && node.getComponent(Button)?.interactable !== false;
    expect([node.name, isFree, answers]).toEqual([node.name, true, true]);
    finger.taps += 1;
    node.emit('click');
    director.run(0.1);
  },

  /** Opens a window, as a button at home or a card of the jianghu does. */
  open: ((id, data) => {
    finger.taps += 1;
    return show(id, data);
  }) as typeof show,
};

/** All parts of a kind that can be seen in a window. */
export const allSeen = <Type extends Component>(window: Component, kind: new () => Type): Type[] =>
  window.node.getComponentsInChildren(kind).filter(({ node }) => node.activeInTree);
