/*
 * Lays out the dialog of limited packs, as tall as the list of packs needs.
 */
import { Box, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { welcomePacks } from '@game/deeds/welcomePacks';
import { UILimitGift } from '@game/ui/UIGift/UILimitGift';
import { Dialog, Part } from '../kit';
import item, { PACK } from '../UI_Items/Gift/UILimitGiftItem';

export default prefab(UILimitGift, (ui) => {
  // Of the extra 120, 66 go above the first pack and 54 below the last. Three packs 100 high would
  // give 420, with the first one centred at 210 - 66 - 50 = 94.
  const height = welcomePacks().length * PACK.height + 120;
  ui.m_itemPrefab = item;
  return (
    <Dialog width={682} height={height} title={t('Extra.limitGift')} bindClose={[ui, 'm_closeBtn']}>
      <Box name="packs" y={height / 2 - 66 - PACK.height / 2} bind={[ui, 'm_content']} />
      <Part of="pill" name="tip" width={200} height={50} active={false} bindNode={[ui, 'm_tipNode']}>
        <Text size={25} ink="#fffaf0" bind={[ui, 'm_tipLabel']} />
      </Part>
    </Dialog>
  );
});
