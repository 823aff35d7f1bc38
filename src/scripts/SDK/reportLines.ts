import { system } from '@engine';
import type { Facts, ReportLines } from '@game/Managers/DataStatisticsManager';
import { TAAPI } from '@game/VendorSDK/TAAPI';
import { JSNativeCommon } from './JSNativeCommon';
import type { MiniGameHost } from './MiniGameHost';
import { MiniGamePlatID } from './MiniGamePlatID';

/** The channels by which a host receives reports. The publisher's own receiver, if any, gets the same ones. */
export function reportLines(platform: MiniGamePlatID, api: MiniGameHost | null): ReportLines {
  const tellPublisher = (name: string, facts: Facts) => TAAPI.TA.track(name, facts);
  switch (platform) {
    case MiniGamePlatID.WeiChat:
    case MiniGamePlatID.QQ:
      return {
        kit: {
          event: (name, facts) => {
            api?.aldSendEvent?.(name, facts);
            tellPublisher(name, facts);
          },
          stage: (moment, facts) => {
            api?.aldStage?.[moment]?.(facts);
            tellPublisher(`stage.${moment}`, facts);
          },
          player: (openId) => api?.aldSendOpenid?.(openId),
        },
      };
    case MiniGamePlatID.TT:
      return {
        byteDance: (name, facts) => {
          api?.reportAnalytics?.(name, facts);
          tellPublisher(name, facts);
        },
      };
    case MiniGamePlatID.Oppo:
    case MiniGamePlatID.Vivo:
    case MiniGamePlatID.BL:
    case MiniGamePlatID.BD:
      return {};
    case MiniGamePlatID.None:
      if (api || !system.isNative) return {};
      return {
        app: (category, id, value, withDay, withStage) => {
          JSNativeCommon.AfEvent(category, id, value, withDay, withStage);
          tellPublisher(id, { category, value });
        },
      };
  }
}
