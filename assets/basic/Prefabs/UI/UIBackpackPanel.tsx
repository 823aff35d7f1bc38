/*
 * Lays out the backpack page: tabs above, a scrolling grid of goods below, and a hidden note for
 * an empty bag. The window gets the item prefab and the bound grid, and no goods are placed here.
 */
import { Box, Grid, Picture, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIBackpackPanel } from '@game/ui/UIBackpack/UIBackpackPanel';
import { Page, QUIET, Tabs } from '../kit';
import item from '../UI_Items/UIBackpackItem';

/**
 * The grid is 24 wider to make up for its padding of 12 on each side; five columns with four gaps
 * of 18 then leave 126 each.
 */
const WIDTH = 702;
/**
 * Text keys in the order of the tabs; code that goes by a tab's index depends on it.
 */
const tabs = ['tavern.tag_All', 'tavern.tag_HeroFragments', 'tavern.tag_Resource'];

export default prefab(UIBackpackPanel, (ui) => {
  ui.m_itemPrefab = item;
  return (
    <Page name="UIBackpackPanel" title={t('Extra.backpack')}>
      <Tabs
        edges={{ top: 108, middleX: 0 }}
        width={WIDTH}
        items={tabs.map((key) => ({ text: t(key) }))}
        bind={[ui, 'm_tabs']}
      />
      <Scroll name="goods" edges={{ left: 12, right: 12, top: 210, bottom: 0 }}>
        <Grid
          anchor={[0.5, 1]}
          width={WIDTH + 24}
          columns={5}
          gap={18}
          padding={12}
          align="start"
          bind={[ui, 'm_grid']}
        />
      </Scroll>
      <Box name="empty" active={false} bind={[ui, 'm_emptyNode']}>
        <Picture y={30} width={170} height={170} frame="main:bag" grey opacity={150} />
        <Text y={-92} size={32} ink={QUIET} text={t('Extra.emptyLabel')} />
      </Box>
    </Page>
  );
});
