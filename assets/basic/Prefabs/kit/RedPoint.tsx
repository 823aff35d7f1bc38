import { type Bind, Component, fill, type Node } from '@engine';
import { pulse } from '@game/ui/common/pulse';
import { Part } from './Part';

/** The beat of a red point, which says that something can be fetched here. */
class Pulse extends Component {
  override onEnable(): void {
    pulse(this.node);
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
