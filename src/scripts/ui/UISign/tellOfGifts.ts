import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import type { Goods } from '@game/deeds/purse';
import { UIManager } from '@game/Managers/UIManager';
import { flyGoods, welcomeHeroes } from '../common/flyGoods';

/** A new hero enters; whatever else a day has brought flies to where it belongs, and a tip names the first two. */
export const tellOfGifts = (from: Node, goods: readonly Goods[]): void => welcomeHeroes(from, goods, tell);

function tell(from: Node, goods: readonly Goods[]): void {
  flyGoods(from, ...goods);
  const named = goods.slice(0, 2).map(({ kind, id, amount }) => ({
    name: ConfigManager.Instance.GetConfigNameByType(
      kind === ItemGoodsType.Hero ? ConfigType.Hero : ConfigType.Item,
      id ?? 0,
      'Name',
    ),
    num: StringUtils.NumberFormatter(amount),
  }));
  const [first, second] = named;
  if (!first) return;
  const values = second ? { ...first, name1: second.name, num1: second.num } : first;
  UIManager.Instance.ShowTips(t(second ? 'sign.signReward2' : 'sign.signReward', values));
}
