import type { HostAd, MiniGameHost } from '../MiniGameHost';
import type { VideoAD_Base } from './VideoAD_Base';

type Hooks = Pick<VideoAD_Base, 'OnInterAdEvent_OnLoad' | 'OnInterAdEvent_OnError' | 'OnInterAdEvent_OnClose'>;

/** Shows an advertisement between two screens. Loads it first if it can't be shown at once, or if told to. */
export function showInterstitial(
  hooks: Hooks,
  api: MiniGameHost | undefined,
  adUnitId: string,
  isFetchedFirst = false,
  onShown?: () => void,
): HostAd | null {
  const ad = api?.createInterstitialAd?.({ adUnitId }) ?? null;
  if (!ad) {
    console.error('创建插屏广告失败!');
    return null;
  }
  ad.onLoad(() => hooks.OnInterAdEvent_OnLoad?.());
  ad.onError((error) => hooks.OnInterAdEvent_OnError?.(error));
  ad.onClose?.(() => hooks.OnInterAdEvent_OnClose?.());
  const fetchAndShow = async () => {
    await ad.load();
    await ad.show();
  };
  const shown = isFetchedFirst ? fetchAndShow() : Promise.resolve(ad.show()).catch(fetchAndShow);
  shown.then(onShown, (error) => console.warn('插屏广告 广告显示失败', error));
  return ad;
}
