/*
 * Lays out a small dialog with one code field, a confirm button and a close button, each bound to
 * the window.
 */
import { prefab } from '@engine';
import { UIWhatDialog } from '@game/ui/UIGM/UIWhatDialog';
import { Action, Dialog, Field } from '../kit';

export default prefab(UIWhatDialog, (ui) => (
  <Dialog width={600} height={360} title="你要干什么" bindClose={[ui, 'm_closeBtn']}>
    <Field y={40} width={460} hint="Enter Code..." bind={[ui, 'm_codeField']} />
    <Action y={-84} text="确 定" bind={[ui, 'm_enterBtn']} />
  </Dialog>
));
