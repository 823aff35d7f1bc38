import { type Bind, type BoxProps, Figure, fill, type Node } from '@engine';
import type { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import { FingerTip } from '@game/ui/common/FingerTip';

/** The guide's hand. It can't be seen until it is told to `play`; its fingertip is at its own place. */
export function Finger<Owner>({
  tips,
  bind,
  ...props
}: Omit<BoxProps, 'children' | 'width' | 'height'> & {
  /** The hints that it gives to an idle player. */
  tips?: readonly LeisureTipType[];
  bind?: Bind<Owner, FingerTip>;
}): Node {
  const finger = new FingerTip(tips);
  const node = (
    <Figure
      name="finger_sprite"
      active={false}
      zIndex={1}
      {...props}
      figure="Effects/Finger"
      bind={[finger, 'm_hand']}
    />
  );
  node.addComponent(finger);
  fill(bind, finger);
  return node;
}
