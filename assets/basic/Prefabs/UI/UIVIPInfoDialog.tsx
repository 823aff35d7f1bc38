import { Column, prefab, Scroll, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIVIPInfoDialog } from '@game/ui/UIVIP/UIVIPInfoDialog';
import { Dialog, Part } from '../kit';
import item from '../UI_Items/Vip/UIVIPInfoItem';

export default prefab(UIVIPInfoDialog, (ui) => {
  ui.m_itemPrefab = item;
  return (
    <Dialog host="rank" width={650} height={790} title={t('jianghu.vipExplain')} bindClose={[ui, 'm_closeBtn']}>
      <Part of="pill" y={300} width={150} height={50}>
        <Text width={130} height={42} size={30} ink="#ffeeb4" bind={[ui, 'm_levelLabel']} />
      </Part>
      <Scroll name="levels" y={-46} width={580} height={610}>
        <Column anchor={[0.5, 1]} width={560} gap={4} bind={[ui, 'm_lines']} />
      </Scroll>
    </Dialog>
  );
});
