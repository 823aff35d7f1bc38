import { type Bind, Box, type EditBox, type Node, Text } from '@engine';
import { Action, type ActionButton } from './ActionButton';
import { Heading } from './Dialog';
import { Field } from './Field';
import { Part } from './Part';

export const TOOL_WIDTH = 590;
const INNER = TOOL_WIDTH - 40;
const HEAD = 62;
const LINE = 96;
const BUTTON = 130;
const GAP = 12;

/** A panel of the testers' tools: a heading and lines below each other. */
export function ToolPanel({ title, lines }: { title: string; lines: Node[] }): Node {
  const height = HEAD + lines.length * LINE + 10;
  lines.forEach((line, index) => {
    line.y = height / 2 - HEAD - LINE * (index + 0.5);
  });
  return (
    <Part of="panel" name="tool" width={TOOL_WIDTH} height={height}>
      <Heading text={title} width={INNER} y={height / 2 - 36} />
      {lines}
    </Part>
  );
}

/** A line with text fields, and a button that uses them. */
export function ToolLine<Owner>({
  label,
  hints,
  text = '增加',
  fields,
  bind,
}: {
  /** Stands before the fields. */
  label?: string;
  /** Stand in the fields as long as they are empty. */
  hints?: readonly string[];
  text?: string;
  fields: readonly Bind<Owner, EditBox>[];
  bind: Bind<Owner, ActionButton>;
}): Node {
  const start = label ? 170 : 0;
  const room = (INNER - start - BUTTON) / fields.length - GAP;
  return (
    <Box name="line" width={INNER}>
      {label && (
        <Text x={-INNER / 2} anchor={[0, 0.5]} width={start - 10} height={40} size={26} align="left" text={label} />
      )}
      {fields.map((field, index) => (
        <Field
          x={start - INNER / 2 + (room + GAP) * index + room / 2}
          width={room}
          hint={hints?.[index]}
          numeric
          bind={field}
        />
      ))}
      <Action kind="second" size="S" x={INNER / 2 - BUTTON / 2} width={BUTTON} text={text} bind={bind} />
    </Box>
  );
}

/** Buttons side by side. */
export function ToolButtons<Owner>({
  buttons,
}: {
  buttons: readonly { text: string; bind: Bind<Owner, ActionButton> }[];
}): Node {
  const room = (INNER + GAP) / buttons.length - GAP;
  return (
    <Box name="line" width={INNER}>
      {buttons.map(({ text, bind }, index) => (
        <Action
          kind="second"
          size="S"
          x={(room + GAP) * index + room / 2 - INNER / 2}
          width={room}
          text={text}
          bind={bind}
        />
      ))}
    </Box>
  );
}
