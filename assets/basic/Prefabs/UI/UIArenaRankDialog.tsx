/*
 * Lays out the dialog of rank prizes: a frame with an empty scroll, for which the window receives
 * the prefab of one tier.
 */
import { prefab, Scroll } from '@engine';
import { t } from '@game/Common/i18n';
import { UIArenaRankDialog } from '@game/ui/UIJianghu/UIArenaRankDialog';
import { Dialog, Person } from '../kit';
import tier from '../UI_Items/Jianghu/UIArenaRankSumItem';

/**
 * Both the scroll and the treasurer are placed by it; he stands 4 above the upper edge, at 469.
 */
const HEIGHT = 930;

/** The treasurer, who counts out the prizes one bead at a time. */
const treasurer = <Person who="abacus" x={-190} y={HEIGHT / 2 + 4} looks="right" scale={0.5} trick="hurt" rest={4} />;

export default prefab(UIArenaRankDialog, (ui) => {
  ui.m_rankSumItemPrefab = tier;
  return (
    <Dialog
      width={670}
      height={HEIGHT}
      title={t('Extra.rankTitle')}
      guests={{ who: treasurer, room: 150 }}
      bindClose={[ui, 'm_closeBtn']}
    >
      <Scroll name="tiers" y={-16} width={590} height={HEIGHT - 130} bind={[ui, 'm_rankSumScroll']} />
    </Dialog>
  );
});
