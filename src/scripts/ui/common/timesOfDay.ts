import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';

/** "VIP2 (Daily: 3 times)": how often the player's VIP level lets him have something each day. */
export function timesOfDay(times: number): string {
  // The text closes a bracket, each language with its own.
  const text = t('shop.title_dailyNum', { num: times });
  return `VIP${GameDataManager.Instance.ShopData.VipLevel}${text.endsWith('）') ? '（' : ' ('}${text}`;
}
