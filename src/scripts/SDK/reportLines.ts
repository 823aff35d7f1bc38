import { system } from '@engine';
import type { Facts, ReportLines } from '@game/Managers/DataStatisticsManager';
import { TAAPI } from '@game/VendorSDK/TAAPI';
import { JSNativeCommon } from './JSNativeCommon';
import type { MiniGameHost } from './MiniGameHost';

// The publisher's own receiver, if any, gets the same reports as the host.
export const tellPublisher = (name: string, facts: Facts): void => TAAPI.TA.track(name, facts);

/** For hosts with the statistics kit. */
export const kitLines = (api: MiniGameHost): ReportLines => ({
  kit: {
    event: (name, facts) => {
      api.aldSendEvent?.(name, facts);
      tellPublisher(name, facts);
    },
    stage: (moment, facts) => {
      api.aldStage?.[moment]?.(facts);
      tellPublisher(`stage.${moment}`, facts);
    },
    player: (openId) => api.aldSendOpenid?.(openId),
  },
});

/** Where there is no mini-game host, only an app receives reports. */
export function appLines(): ReportLines {
  if (!system.isNative) return {};
  return {
    app: (category, id, value, withDay, withStage) => {
      JSNativeCommon.AfEvent(category, id, value, withDay, withStage);
      tellPublisher(id, { category, value });
    },
  };
}
