import { type Node, Picture, Tap } from '@engine';
import type { UIBaseButton } from '@game/ui/UIMain/UIBaseButton';
import { Caption } from './Dialog';
import { RedPoint } from './RedPoint';

/** A way to a feature at the edge of the town: icon and name without a tile, so that the town shows through. */
export function Shortcut({
  to,
  icon,
  text,
  x = 0,
  y = 0,
}: {
  to: UIBaseButton;
  icon: string;
  text: string;
  x?: number;
  y?: number;
}): Node {
  return (
    <Tap name={to.constructor.name} x={x} y={y} width={92} height={96} has={[to]}>
      <Picture name="icon" y={10} width={66} height={66} frame={icon} />
      <Picture name="lock" x={22} y={-4} width={36} height={36} frame="main:lock" bindNode={[to, 'm_lockPoint']} />
      <Caption y={-32} width={104} size={21} text={text} />
      <RedPoint x={32} y={36} active={false} bind={[to, 'm_redPoint']} />
    </Tap>
  );
}
