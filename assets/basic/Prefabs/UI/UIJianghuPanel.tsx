/*
 * Lays out the page of places to visit: a road and a two-column grid inside one scroll, under a
 * title that stays put. Both start empty, and the panel's class gets the prefabs to fill them
 * with.
 */
import { Box, Column, Grid, prefab, Scroll } from '@engine';
import { UIJianghuPanel } from '@game/ui/UIJianghu/UIJianghuPanel';
import { Page, Plaque } from '../kit';
import arena from '../UI_Items/Jianghu/UIArenaItem';
import challenge from '../UI_Items/Jianghu/UIChallenge';
import explore from '../UI_Items/Jianghu/UIExplore';
import hubiao from '../UI_Items/Jianghu/UIHubiao';
import chess from '../UI_Items/Jianghu/UIJumpingChess';
import egg from '../UI_Items/Jianghu/UISmashEggItem';
import tower from '../UI_Items/Jianghu/UITower';
import wulin from '../UI_Items/Jianghu/UIWulin';

/**
 * Two columns with a gap of 14 leave 348 for each card; the column of 750 leaves 20 on either
 * side.
 */
const WIDTH = 710;

export default prefab(UIJianghuPanel, (ui) => {
  ui.m_Clone_hubiao = hubiao;
  ui.m_Clone_wulin = wulin;
  ui.m_Clone_egg = egg;
  ui.m_Clone_explore = explore;
  ui.m_Clone_chess = chess;
  ui.m_Clone_arena = arena;
  ui.m_Clone_challenge = challenge;
  ui.m_Clone_tower = tower;
  // The column hangs from its top edge, so it grows downwards as cards are added. The title is
  // outside the scroll and does not move with it.
  return (
    <Page name="UIJianghuPanel">
      <Scroll name="places" edges={{ left: 0, right: 0, top: 6, bottom: 0 }} bind={[ui, 'm_scrollView']}>
        <Column anchor={[0.5, 1]} width={750} gap={14} padding={30}>
          <Box name="road" width={WIDTH} height={600} bind={[ui, 'm_road']} />
          <Grid name="layout" width={WIDTH} columns={2} gap={14} align="start" bindNode={[ui, 'm_Layout']} />
        </Column>
      </Scroll>
      <Box name="title" edges={{ top: 36, middleX: 0 }}>
        <Plaque width={250} bind={[ui, 'm_title']} />
      </Box>
    </Page>
  );
});
