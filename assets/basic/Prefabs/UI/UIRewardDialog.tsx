/*
 * Shows the rewards just received, in a centred row for a few or a grid of three columns for many,
 * and a button to take them. Both containers are built empty, and the window fills them from the
 * item prefab.
 */
import { Grid, prefab, Row } from '@engine';
import { t } from '@game/Common/i18n';
import { HEIGHT, UIRewardDialog } from '@game/ui/common/UIRewardDialog';
import { Action, Dialog, Part } from '../kit';
import rewardItem from '../UI_Items/UIRewardItem';

const INNER = 520;

export default prefab(UIRewardDialog, (ui) => {
  ui.m_itemPrefab = rewardItem;
  // Panel and button hang on edges, not on a fixed y, so they follow when the dialog grows from
  // its least height. The panel gets the height less 66 and 194: a dialog of 600 leaves it 340.
  return (
    <Dialog
      width={620}
      height={HEIGHT.least}
      host="cracker"
      unclosable
      bindTitle={[ui, 'm_titleLabel']}
      bindPanel={[ui, 'm_panel']}
    >
      <Part of="panel_good" width={INNER} edges={{ top: 66, bottom: 194, middleX: 0 }}>
        <Part of="glow" scale={3.6} />
        <Row
          name="few"
          width={INNER}
          height={150}
          scale={1.25}
          gap={16}
          justify="center"
          resizes={false}
          bind={[ui, 'm_fewItems']}
        />
        <Grid name="many" width={INNER} gap={8} columns={3} bind={[ui, 'm_manyItems']} />
      </Part>
      <Action
        kind="claim"
        size="L"
        edges={{ bottom: 56, middleX: 0 }}
        text={t('Extra.get')}
        bind={[ui, 'm_receiveBtn']}
      />
    </Dialog>
  );
});
