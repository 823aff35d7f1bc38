/*
 * Lays out a window around a component that the caller has made: the round close button goes into
 * its `m_closeBtn`, the wide button into its `m_authorizeBtn`. Nothing here handles a tap. The
 * figure and the question mark share one panel, text and button stand below it, all measured from
 * the sheet's middle.
 */
import { type Node, Picture, Text } from '@engine';
import type { UIAuthorizationDialog } from '@game/ui/sdk/UIAuthorizationDialog';
import { Action } from './ActionButton';
import { Dialog } from './Dialog';
import { Part } from './Part';
import { Person } from './Place';

/** The window that asks for the player's name, with a masked figure that doesn't tell its own. */
export const Authorization = ({
  window,
  title,
  text,
  button,
}: {
  window: UIAuthorizationDialog;
  title: string;
  text: string;
  button: string;
}): Node => (
  <Dialog width={620} height={620} title={title} bindClose={[window, 'm_closeBtn']}>
    <Part of="panel_good" y={80} width={520} height={280}>
      <Part of="glow" y={-10} scale={3} />
      <Person who="mask" y={-126} scale={0.62} trick="win" rest={4} />
      <Picture x={150} y={60} width={92} height={92} frame="main:question" />
    </Part>
    <Text y={-101} width={500} height={64} size={29} text={text} />
    <Action size="L" y={-211} width={300} text={button} bind={[window, 'm_authorizeBtn']} />
  </Dialog>
);
