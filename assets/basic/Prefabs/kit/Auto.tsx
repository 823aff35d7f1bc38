/*
 * Builds a small switch with a sign, a word and a hidden line of tips to its right. The `AutoSign`
 * made here gets these parts through the bindings, then joins the node and goes to the caller, who
 * changes what is shown through it.
 */
import { type Bind, Box, type BoxProps, fill, type Node, Picture, Tap, Text } from '@engine';
import { AutoSign } from '@game/ui/UITerritory/AutoSign';
import { Part } from './Part';

/**
 * The switch takes this much of `width`, the tips get the rest: at 104 that is max(104 - 104 - 10,
 * 0) = 0, at 300 it is 186, beginning at x = 114.
 */
const PLATE = 104;

/** Whether a building works by itself; beside it is room for what that takes. It begins at its left edge. */
export function Auto<Owner>({
  width = PLATE,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & { bind?: Bind<Owner, AutoSign> }): Node {
  const sign = new AutoSign();
  const node = (
    <Box {...props} name={props.name ?? 'auto'} width={width} height={44}>
      <Tap name="state" x={PLATE / 2} width={PLATE} height={80} bind={[sign, 'm_button']}>
        <Part of="pill" width={PLATE} height={38} />
        <Picture x={-PLATE / 2 + 20} width={36} height={36} bind={[sign, 'm_icon']} />
        <Text x={16} width={PLATE - 48} height={32} size={21} bind={[sign, 'm_label']} />
      </Tap>
      <Text
        name="tips"
        anchor={[0, 0.5]}
        x={PLATE + 10}
        width={Math.max(width - PLATE - 10, 0)}
        height={56}
        align="left"
        size={20}
        active={false}
        bind={[sign, 'm_tips']}
      />
    </Box>
  );
  node.addComponent(sign);
  fill(bind, sign);
  return node;
}
