import { INK, tones } from '@art/palette';
import { type Bind, type BoxProps, Component, fill, type Label, type Node, Picture, Tap, Text } from '@engine';
import { Part } from './Part';
import { RedPoint } from './RedPoint';

export interface TabItem {
  text: string;
  icon?: string;
}

/** A tray of hanging tablets of which one is open. */
export class TabBar extends Component {
  /** Called for every tab that the player opens. The answer false leaves the old one open. */
  onChoose: ((index: number) => unknown) | undefined;
  readonly labels: Label[] = [];
  readonly redPoints: Node[] = [];
  readonly tablets: Node[] = [];
  open!: Node;

  private chosen = 0;

  get index(): number {
    return this.chosen;
  }
  /** Opens a tab without calling its listener. */
  set index(value: number) {
    this.chosen = value;
    this.open.x = this.tablets[value]?.x ?? 0;
    this.labels.forEach((label, index) => {
      label.color = index === value ? INK : tones.kraft.lt;
    });
  }

  choose(index: number): void {
    const before = this.index;
    this.index = index;
    if (this.onChoose?.(index) === false) this.index = before;
  }
}

export function Tabs<Owner, Other>({
  items,
  width = 640,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & {
  items: readonly TabItem[];
  bind?: Bind<Owner, TabBar>;
  bindNode?: Bind<Other, Node>;
}): Node {
  const bar = new TabBar();
  const icons: Node[] = [];
  const step = (width - 16) / items.length;
  const size = Math.min(
    29,
    ...items.map((item) => (step - 24 - (item.icon ? 48 : 0)) / Math.max(item.text.length * 0.6, 2)),
  );
  const node = (
    <Part {...props} of="tabs" name={props.name ?? 'tabs'} width={width} height={88}>
      <Part of="tab_open" width={step} height={72} bindNode={[bar, 'open']} />
      {items.map((item, index) => {
        const room = item.icon ? 48 : 0;
        const tablet = (
          <Tap
            name={`tab${index}`}
            x={-width / 2 + 8 + step * (index + 0.5)}
            width={step}
            height={88}
            onClick={() => bar.choose(index)}
          >
            {item.icon && <Picture width={44} height={44} frame={item.icon} bindNode={[icons, index]} />}
            <Text
              x={room / 2}
              width={step - 20 - room}
              height={64}
              size={Math.max(size, 22)}
              text={item.text}
              bind={[bar.labels, index]}
            />
            <RedPoint x={step / 2 - 20} y={30} active={false} bind={[bar.redPoints, index]} />
          </Tap>
        );
        bar.tablets.push(tablet);
        // The icon stands close to its words, however long they are.
        const words = Math.min(bar.labels[index].textWidth, step - 20 - room);
        if (icons[index]) icons[index].x = room / 2 - words / 2 - 28;
        return tablet;
      })}
    </Part>
  );
  node.addComponent(bar);
  bar.index = 0;
  fill(bind, bar);
  return node;
}
