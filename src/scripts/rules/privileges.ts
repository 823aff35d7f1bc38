import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { hasVideos } from '@game/Common/miniGame';

export type Privilege = Exclude<VIPItemType, VIPItemType.None | VIPItemType.Max>;

const everywhere = () => true;
const nowhere = () => false;
const inApp = () => AppUtils.isAppBuild();
const onHosts = () => !AppUtils.isAppOrTestBuild();
/** In the app, teams come home by themselves and the day has only its own fights. */
const outsideApp = () => !AppUtils.isAppBuild() && hasVideos();

/** Where each privilege does something. */
const WORKS: Record<Privilege, () => boolean> = {
  [VIPItemType.FreeYuanbaoADs]: hasVideos,
  [VIPItemType.GoldChestADs]: hasVideos,
  [VIPItemType.SupremeChestADs]: hasVideos,
  [VIPItemType.DailyResources]: everywhere,
  [VIPItemType.CoinADs]: () => onHosts() && hasVideos(),
  [VIPItemType.TokenADs]: () => onHosts() && hasVideos(),
  [VIPItemType.YuanbaoADs]: () => onHosts() && hasVideos(),
  [VIPItemType.FreeQuickFights]: everywhere,
  [VIPItemType.OfflineCoins]: everywhere,
  [VIPItemType.EscortTokens]: everywhere,
  [VIPItemType.BuildingOutput]: everywhere,
  [VIPItemType.FightSpeeds]: everywhere,
  [VIPItemType.ExploreADs]: outsideApp,
  // In the app their number is the same at every level.
  [VIPItemType.WulinRevives]: onHosts,
  [VIPItemType.Unused15]: nowhere,
  [VIPItemType.ArenaADs]: outsideApp,
  [VIPItemType.ChallengeRevives]: onHosts,
  [VIPItemType.TenDrawsPrice]: inApp,
  [VIPItemType.Unused19]: nowhere,
};

/** Whether a privilege does anything where the game runs. Others are not promised. */
export const doesWork = (privilege: Privilege): boolean => WORKS[privilege]();

/** What a privilege is worth at a VIP level. */
export const worthAt = (vipID: number, privilege: Privilege): number =>
  ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.[`PValue${privilege}`] ?? 0;

/** The privileges that are worth more at one VIP level than at another. */
export const gainedBetween = (before: number, vipID: number): Privilege[] =>
  Object.keys(WORKS)
    .map((type) => Number(type) as Privilege)
    .filter((privilege) => doesWork(privilege) && worthAt(vipID, privilege) > worthAt(before, privilege));
