import { QuickGameAD } from './QuickGameAD';

export class VideoAD_Oppo extends QuickGameAD {
  protected override onNativeMade(): void {
    void Promise.resolve(this.m_nativeAd?.load()).catch(() => {});
  }
}
