/*
 * Lays out the page on which a hero is put to work in a building: the present worker on a gold
 * slip, two tabs, and below them the list of heroes. The window gets the row prefab first and
 * then, through the bind pairs, the nodes it fills; no row is placed here. Two pairs of views
 * share their space, worker and nobody on the slip, and the scroll and the empty notice below the
 * tabs, so the window has to switch between them.
 */
import { Box, Picture, prefab, Rich, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIBuildingAssign } from '@game/ui/UITerritory/UIBuildingAssign';
import { Action, Disc, Finger, Page, Part, QUIET, Tabs, Worker } from '../kit';
import item from '../UI_Items/UIBuildingAssignItem';

/**
 * Leaves 24 free on both sides of a screen 750 wide.
 */
const WIDTH = 702;
/**
 * The slip begins 110 from the top and so ends at 300, 18 above the tabs at 318. A higher slip
 * means moving the tabs and the list as well.
 */
const SLIP = 190;

export default prefab(UIBuildingAssign, (ui) => {
  // Handed over as a prefab, not as a node, so that rows can be made from it as they are needed.
  ui.m_itemPrefab = item;
  // The empty notice starts inactive, while worker and nobody both start active and overlap until
  // one of them is hidden.
  return (
    <Page name="UIBuildingAssign" bindTitle={[ui, 'm_buildingNameLabel']}>
      <Box name="corners" edges={{ top: 54, middleX: 0 }}>
        <Picture x={-198} width={64} height={64} bind={[ui, 'm_jobTypeIcon']} />
        <Disc of="disc_close" x={318} bind={[ui, 'm_closeBtn']} />
      </Box>
      <Part of="slip_gold" name="atWork" edges={{ top: 110, middleX: 0 }} width={WIDTH} height={SLIP}>
        <Box name="worker" bind={[ui, 'm_workerGroup']}>
          <Worker x={-WIDTH / 2 + 30} width={470} bind={[ui, 'm_worker']} />
          <Action
            kind="second"
            size="M"
            x={WIDTH / 2 - 98}
            width={160}
            text={t('Extra.recall')}
            bind={[ui, 'm_recallBtn']}
          />
        </Box>
        <Box name="nobody" bind={[ui, 'm_emptyGroup']}>
          <Picture x={-WIDTH / 2 + 104} width={128} height={134} frame="hero:bg_hero_add_01" />
          <Text
            anchor={[0, 0.5]}
            x={-WIDTH / 2 + 192}
            y={20}
            width={460}
            height={84}
            align="left"
            text={t('Extra.empty')}
          />
          <Text
            anchor={[0, 0.5]}
            x={-WIDTH / 2 + 192}
            y={-46}
            width={460}
            height={30}
            align="left"
            size={22}
            ink={QUIET}
            text={`${t('Extra.incomeAdd')} ${t('common.none')}`}
          />
        </Box>
        <Finger x={-WIDTH / 2 + 100} bind={[ui, 'finger_spriteAnim']} />
      </Part>
      <Tabs
        edges={{ top: 318, middleX: 0 }}
        width={WIDTH}
        items={[{ text: t('Extra.available') }, { text: t('Extra.unavailable') }]}
        bind={[ui, 'm_tabs']}
      />
      <Scroll name="heroes" edges={{ left: 0, right: 0, top: 420, bottom: 0 }} bind={[ui, 'm_scroll']} />
      <Box name="empty" edges={{ top: 540, middleX: 0 }} active={false} bind={[ui, 'm_emptyList']}>
        <Rich width={600} size={30} ink={QUIET} text={t('Extra.emptyHeroAssign')} />
        <Action size="L" y={-130} text={t('Extra.goto')} bind={[ui, 'm_gotoBtn']} />
      </Box>
    </Page>
  );
});
