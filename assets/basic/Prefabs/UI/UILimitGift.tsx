import { Box, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UILimitGift } from '@game/ui/UIGift/UILimitGift';
import { Dialog, Part } from '../kit';
import item, { PACK } from '../UI_Items/Gift/UILimitGiftItem';

const HEIGHT = 2 * PACK.height + 120;

export default prefab(UILimitGift, (ui) => {
  ui.m_itemPrefab = item;
  return (
    <Dialog width={682} height={HEIGHT} title={t('Extra.limitGift')} bindClose={[ui, 'm_closeBtn']}>
      <Box name="packs" y={HEIGHT / 2 - 66 - PACK.height / 2} bind={[ui, 'm_content']} />
      <Part of="pill" name="tip" width={200} height={50} active={false} bindNode={[ui, 'm_tipNode']}>
        <Text size={25} ink="#fffaf0" bind={[ui, 'm_tipLabel']} />
      </Part>
    </Dialog>
  );
});
