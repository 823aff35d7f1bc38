/*
 * Builds the small chat window at the left edge: a round button and, beside it, a dark panel with
 * the latest lines. The panel starts inactive, and the button stands outside it, so it can still
 * be tapped while the panel is hidden. The line width comes from the chat item itself, which keeps
 * panel, scroll and lines in agreement.
 */
import { Box, Column, Picture, prefab, Scroll, Tap } from '@engine';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UIChatRoom } from '@game/ui/UIChatRoom/UIChatRoom';
import { Part } from '../kit';
import item, { NEWS_WIDTH } from '../UI_Items/ChatItem';

/** Room for four lines. */
const HEIGHT = 158;
/**
 * Free space at the left and right of the lines. The scroll is also lower than the panel by this
 * much in all, so 9 stays free above and below.
 */
const EDGE = 18;

export default prefab(UIChatRoom, (ui) => {
  ui.m_itemPrefab = item;
  // The button covers 2 to 86 and the panel begins at 88, so they do not overlap.
  return (
    <Box name="UIChatRoom" width={750} height={1334}>
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="corner" edges={{ left: 0, bottom: 470 }}>
          <Box
            name="panel"
            x={88}
            anchor={[0, 0.5]}
            width={NEWS_WIDTH + EDGE * 2}
            height={HEIGHT}
            active={false}
            blocks
            bind={[ui, 'm_panel']}
          >
            <Part
              of="panel_dark"
              name="ground"
              anchor={[0, 0.5]}
              width={NEWS_WIDTH + EDGE * 2}
              height={HEIGHT}
              opacity={215}
            />
            <Scroll x={EDGE} anchor={[0, 0.5]} width={NEWS_WIDTH} height={HEIGHT - EDGE} bind={[ui, 'm_scroll']}>
              <Column anchor={[0, 1]} width={NEWS_WIDTH} gap={4} align="start" bind={[ui, 'm_lines']} />
            </Scroll>
          </Box>
          <Tap name="toggle" x={44} width={84} height={84} bind={[ui, 'm_toggleBtn']}>
            <Picture width={70} height={70} bind={[ui, 'm_toggleIcon']} />
          </Tap>
        </Box>
      </Box>
    </Box>
  );
});
