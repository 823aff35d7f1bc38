import { type Bind, Component, fill, forever, type Node, run, scaleTo, wait } from '@engine';
import { Part } from './Part';

/** Beats three times, rests a second, and again: something can be fetched here. */
export class Pulse extends Component {
  override onEnable(): void {
    const { node } = this;
    node.stopActions();
    node.scale = 1;
    const beat = [scaleTo(0.3, 1), scaleTo(0.3, 0.8)];
    run(node, forever(...beat, ...beat, ...beat, wait(1)));
  }
}

export function RedPoint<Owner>(props: {
  name?: string;
  x?: number;
  y?: number;
  active?: boolean;
  bind?: Bind<Owner, Node>;
}): Node {
  const { bind, ...rest } = props;
  const node = <Part of="point" name="redPoint" {...rest} has={[new Pulse()]} />;
  fill(bind, node);
  return node;
}
