/*
 * Builds a two-word switch and the component that runs it. A tap doesn't move the choice by
 * itself: it only calls the callback of `onSwitch`, and whoever listens sets `index`, which moves
 * the lit part and colours the words. Bindings fill `labels`, `lit` and `button` while the nodes
 * are built, so `index` can be set only after that.
 */
import { INK, tones } from '@art/palette';
import { type Bind, type BoxProps, type Button, Component, fill, type Label, type Node, Tap, Text } from '@engine';
import { UIManager } from '@game/Managers/UIManager';
import { Part } from './Part';

/** A switch between two words, of which one is chosen; a tap beside that word chooses the other. */
export class ChoiceSwitch extends Component {
  readonly labels: Label[] = [];
  lit!: Node;
  button!: Button;
  private chosen = 0;
  /**
   * Whether the last touch began on the chosen word; kept from the touch's start until the click
   * that uses it.
   */
  private isOnChosen = false;

  get index(): number {
    return this.chosen;
  }
  /**
   * Takes 0 or 1, as it reads that label's node without a check. It calls no callback, so a
   * listener may set it without starting a loop.
   */
  set index(value: number) {
    this.chosen = value;
    this.lit.x = this.labels[value].node.x;
    this.labels.forEach((label, index) => {
      label.color = index === value ? INK : tones.kraft.base;
    });
  }

  /** Calls back when a tap wants the other word. A lesson points at the whole switch: there every tap does. */
  onSwitch(callback: () => void, target?: unknown): void {
    // The click handler gets no position, so the place is noted when the touch begins. Touches
    // exactly on the border count as beside the word.
    this.node.on('touchstart', ({ x, y }) => {
      const { worldBounds: word } = this.lit;
      this.isOnChosen = x > word.x && x < word.x + word.width && y > word.y && y < word.y + word.height;
    });
    this.button.onClick(() => {
      // Read before the reset below, which keeps an old touch from deciding a later click.
      const isKept = this.isOnChosen && !UIManager.isInLesson();
      this.isOnChosen = false;
      if (!isKept) callback.call(target);
    });
  }

  set interactable(value: boolean) {
    this.button.interactable = value;
    this.node.opacity = value ? 255 : 130;
  }
}

export function Choice<Owner, Other>({
  texts,
  width = 200,
  height = 100,
  bind,
  ...props
}: Omit<BoxProps, 'children'> & {
  texts: readonly [string, string];
  bind?: Bind<Owner, ChoiceSwitch>;
  bindNode?: Bind<Other, Node>;
}): Node {
  const choice = new ChoiceSwitch();
  // Half the switch without a margin of 8: at a width of 200 it is 92, so the words stand at x =
  // -46 and 46, each 78 wide.
  const half = width / 2 - 8;
  const node = (
    <Tap {...props} name={props.name ?? 'choice'} width={width} height={height} bind={[choice, 'button']}>
      <Part of="choice" width={width} height={height} />
      <Part of="choice_on" width={half} height={height - 16} bindNode={[choice, 'lit']} />
      {texts.map((text, index) => (
        <Text
          x={(index - 0.5) * half}
          y={2}
          width={half - 14}
          height={height - 30}
          size={29}
          text={text}
          bind={[choice.labels, index]}
        />
      ))}
    </Tap>
  );
  node.addComponent(choice);
  // Needs both labels and `lit` in place. Without it the lit part would stay in the middle,
  // between the words.
  choice.index = 0;
  fill(bind, choice);
  return node;
}
