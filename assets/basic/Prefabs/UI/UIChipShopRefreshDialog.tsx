import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { CHIP_REFRESH_PRICE } from '@game/deeds/shop';
import { UIChipShopRefreshDialog } from '@game/ui/UIShop/UIChipShopRefreshDialog';
import { Action, Dialog } from '../kit';

export default prefab(UIChipShopRefreshDialog, (ui) => (
  <Dialog width={620} height={400} host="shards" title={t('Extra.chipRefreshTitle')} bindClose={[ui, 'm_closeBtn']}>
    <Text
      y={48}
      width={500}
      height={110}
      size={32}
      text={t('Extra.chipRefreshDes', { num: CHIP_REFRESH_PRICE.amount })}
    />
    <Action size="L" y={-88} text={t('Extra.chipRefreshBtn')} bind={[ui, 'm_refreshBtn']} />
  </Dialog>
));
