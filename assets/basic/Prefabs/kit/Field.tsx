/*
 * Builds a one-line input: a framed part with a label in it, and an `EditBox` that writes to that
 * label. The box is set up after the label is bound and before it joins the node, then handed to
 * the caller.
 */
import { INK } from '@art/palette';
import { type Bind, type BoxProps, EditBox, fill, type Node, Text } from '@engine';
import { QUIET } from './looks';
import { Part } from './Part';

const HEIGHT = 64;
/**
 * Free room at each side of the text: a field of 300 leaves 260 for it.
 */
const INSET = 20;

/** A text field. */
export function Field<Owner>({
  width = 300,
  hint = '',
  numeric = false,
  maxLength = 40,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'height'> & {
  /** Shown as long as the field is empty. */
  hint?: string;
  /** Digits only; phones show their number keys. */
  numeric?: boolean;
  maxLength?: number;
  bind?: Bind<Owner, EditBox>;
}): Node {
  const field = new EditBox();
  const node = (
    <Part {...props} of="field" name={props.name ?? 'field'} width={width} height={HEIGHT}>
      <Text width={width - INSET * 2} height={HEIGHT - 16} size={27} align="left" bind={[field, 'label']} />
    </Part>
  );
  field.placeholder = hint;
  field.isNumeric = numeric;
  field.maxLength = maxLength;
  field.textColor = INK;
  field.placeholderColor = QUIET;
  node.addComponent(field);
  fill(bind, field);
  return node;
}
