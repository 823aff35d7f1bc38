import { Component, type Label, type Sprite } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { LanguageType } from '@game/Common/LanguageType';
import { storedLanguage } from '@game/Common/languages';
import { miniGame } from '@game/Common/miniGame';
import { LoadingManager } from '@game/Managers/LoadingManager';
import type { HealthAdvice } from './HealthAdvice';
import { showTitle } from './keyArt';
import type { PaintedView } from './PaintedView';

/** What is seen while the game itself loads, before there are any windows. */
export class UILaunchLoading extends Component {
  m_versionLabel!: Label;
  m_loadingLabel!: Label;
  m_loadingWaitLabel!: Label;
  /** Stays an ink drawing: the colours come with the main scene. */
  m_loginBg!: Sprite;
  m_view!: PaintedView;
  m_bgLogoSprite!: Sprite;
  m_advice!: HealthAdvice;

  /** How far the loader was when this view opened. */
  private m_loadingSProgress = 0;
  private m_loadingComplete = false;
  private m_loadCompleteCb: (() => void) | undefined;

  Init({ loadCb }: { loadCb?: () => void }): void {
    this.m_loadCompleteCb = loadCb ?? this.m_loadCompleteCb;
    const loader = LoadingManager.Instance;
    this.m_loadingSProgress = loader.VisualProgress;
    this.m_loadingLabel.text = '';
    this.m_versionLabel.text = t('login.versionLabel', { VersionName: AppUtils.VersionName });
    this.m_loadingWaitLabel.node.active = miniGame()?.isSlow ?? false;

    const events = EventDispacher.Instance;
    events.Register(GEvent.LoadingMgrProgress, this.OnEvent_LoadingMgrProgress, this);
    events.Register(GEvent.LoadingMgrCompress, this.OnEvent_LoadingMgrCompress, this);
    events.Register(GEvent.LoadingMgrComplete, this.OnEvent_LoadingMgrComplete, this);
    if (loader.IsLoadFinished) this.complete();
    this.m_advice.Init();
  }

  override onLoad(): void {
    this.m_loadingWaitLabel.node.active = false;
    showTitle(this.m_bgLogoSprite, storedLanguage() ?? LanguageType.Chinese);
  }

  private OnEvent_LoadingMgrProgress(_event: string, progress: number): void {
    const start = this.m_loadingSProgress;
    const share = start === 1 ? 1 : Math.max(progress - start, 0) / (1 - start);
    this.m_loadingLabel.text = t('loading.loadingResources', { progress: Math.floor(100 * share) });
  }

  private OnEvent_LoadingMgrCompress(): void {
    this.m_loadingLabel.text = '正在解压...';
  }

  private OnEvent_LoadingMgrComplete(): void {
    this.m_loadingLabel.text = '';
    this.complete();
  }

  private complete(): void {
    if (this.m_loadingComplete) return;
    this.m_loadingComplete = true;
    this.m_loadCompleteCb?.();
  }
}
