import { SNOW } from '@art/palette';
import { type Node, Picture, Tap, Text } from '@engine';
import type { UIBaseButton } from '@game/ui/UIMain/UIBaseButton';
import { onPicture } from './looks';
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
    <Tap name={to.constructor.name} x={x} y={y} width={104} height={108} has={[to]}>
      <Picture name="icon" y={12} width={62} height={62} frame={icon} />
      <Picture name="lock" x={22} y={-4} width={36} height={36} frame="main:lock" bindNode={[to, 'm_lockPoint']} />
      <Text
        name="caption"
        anchor={[0.5, 1]}
        y={-17}
        width={110}
        height={48}
        size={23}
        lineHeight={22}
        verticalAlign="top"
        ink={SNOW}
        outline={onPicture.outline}
        text={text}
      />
      <RedPoint x={32} y={36} active={false} bind={[to, 'm_redPoint']} />
    </Tap>
  );
}
