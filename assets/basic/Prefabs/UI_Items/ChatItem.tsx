/*
 * Lays out one chat message as rich text hung from its upper left corner, so longer messages grow
 * downward.
 */
import { Box, prefab, Rich } from '@engine';
import { ChatItem } from '@game/ui/UIChatRoom/ChatItem';

export const NEWS_WIDTH = 500;

export default prefab(ChatItem, (item) => (
  <Box name="ChatItem" anchor={[0, 1]} width={NEWS_WIDTH} height={30}>
    <Rich anchor={[0, 1]} width={NEWS_WIDTH} size={23} lineHeight={32} align="left" bind={[item, 'm_label']} />
  </Box>
));
