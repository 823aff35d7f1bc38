import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Puppet } from '@engine';
import { t } from '@game/Common/i18n';
import { TimeUtils } from '@game/Common/TimeUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { type Egg, eggPrice, eggRest, eggsLeft, isVideoEgg, smashEgg } from '@game/deeds/eggs';
import { canPay, type Goods } from '@game/deeds/purse';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';
import type { EggStand } from './EggStand';

/** Seconds from the smith's first movement to his blow, and from there until the prize can be seen. */
const BLOW = 0.32;
const WONDER = 0.75;

/** The smith's stall: he breaks silver eggs for nothing or for a video, and golden ones for yuanbao. */
export class UISmashEgg extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  /** The smith stands between the eggs and turns to the one that he strikes. */
  m_smith!: Puppet;
  readonly m_eggs = {} as Record<Egg, Button>;
  readonly m_stands = {} as Record<Egg, EggStand>;
  readonly m_buttons = {} as Record<Egg, ActionButton>;
  readonly m_leftLabels = {} as Record<Egg, Label>;

  /** Shows what was in the egg that is being smashed. */
  private reveal: (() => void) | undefined;

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    for (const { gold, silver } of [this.m_buttons, this.m_eggs]) {
      gold.onClick(this.OnClickGoldEgg, this);
      silver.onClick(this.OnClickSilverEgg, this);
    }
    // Each second: rests end, and at midnight there are new eggs.
    this.schedule(() => this.UpdateUI(), 1);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    DataStatisticsManager.Instance.OpenSmashEgg('0');
    this.UpdateUI();
  }

  override UpdateUI(): void {
    if (this.reveal) return;
    this.InitSmashGoldState();
    this.InitSmashSilverState();
  }

  InitSmashGoldState(): void {
    const { gold: button } = this.m_buttons;
    this.showStand('gold');
    button.setPrice(String(eggPrice().amount), 'main:ico_ingot_02');
    button.poor = !canPay(eggPrice());
    button.interactable = eggsLeft('gold') > 0 && eggRest('gold') <= 0;
  }

  InitSmashSilverState(): void {
    const { silver: button } = this.m_buttons;
    const rest = eggRest('silver');
    const needsVideo = isVideoEgg();
    this.showStand('silver');
    button.kind = needsVideo ? 'video' : 'claim';
    button.iconPicture = needsVideo && rest <= 0 ? 'main:video' : '';
    button.text = rest > 0 ? TimeUtils.SecToTimeFormat(rest) : t('Extra.free');
    button.interactable = eggsLeft('silver') > 0 && rest <= 0;
  }

  private showStand(egg: Egg): void {
    const num = eggsLeft(egg);
    this.m_stands[egg].refresh();
    this.m_leftLabels[egg].text = num > 0 ? t('smashEgg.todayRemainNum', { num }) : t('smashEgg.todayNoRemainNum');
  }

  private isReady(egg: Egg): boolean {
    return !this.reveal && !ADManager.Instance.IsWatchAd && this.m_buttons[egg].interactable;
  }

  OnClickGoldEgg(): void {
    if (!this.isReady('gold')) return;
    this.PlayClickAudio();
    if (!canPay(eggPrice())) {
      UIManager.Instance.ShowTips(t('common.yuanbaoNotEnough'));
      return;
    }
    const statistics = DataStatisticsManager.Instance;
    const prize = smashEgg('gold');
    if (prize) {
      statistics.AfEvent('元宝消耗点', 'act_cost_eggs', String(eggPrice().amount));
      statistics.OpenSmashEgg('1');
    }
    this.show('gold', prize);
  }

  OnClickSilverEgg(): void {
    if (!this.isReady('silver')) return;
    this.PlayClickAudio();
    if (!isVideoEgg()) {
      this.show('silver', smashEgg('silver'));
      return;
    }
    const onClose = (isWatched: boolean) => {
      if (!isWatched) return;
      DataStatisticsManager.Instance.OpenSmashEgg('2');
      this.show('silver', smashEgg('silver', true));
    };
    ADManager.Instance.ShowVideo(AdType.SmashSilverEgg, null, onClose, () => {});
  }

  /** The prize is the player's already; the smith only makes it last. */
  private show(egg: Egg, prize: Goods | null): void {
    if (!prize) {
      if (this.isValid) this.UpdateUI();
      return;
    }
    const open = () => {
      this.reveal = undefined;
      const refresh = () => {
        if (this.isValid) this.UpdateUI();
      };
      const rewardData = [{ itemID: prize.id!, num: prize.amount }];
      const data = { rewardData, title: t('jianghu.egg'), receiveCb: refresh };
      UIManager.Instance.ShowWindow(WindowID.UIRewardDialog, data, undefined, refresh);
    };
    // A player who has left the stall meanwhile is still shown the prize.
    if (!this.isValid || this.IsClosing) {
      open();
      return;
    }
    this.reveal = open;
    for (const button of Object.values(this.m_buttons)) button.interactable = false;
    const { node } = this.m_smith;
    node.scaleX = (egg === 'gold' ? -1 : 1) * Math.abs(node.scaleX);
    // The silver egg lies in front of the smith, until he steps round it.
    node.zIndex = egg === 'gold' ? 0 : 1;
    this.m_smith.play('attack');
    this.scheduleOnce(() => {
      AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Chest_Open);
      this.m_stands[egg].break();
    }, BLOW);
    this.scheduleOnce(() => this.reveal?.(), BLOW + WONDER);
  }

  OnClickCloseBtn(): void {
    if (ADManager.Instance.IsWatchAd) return;
    this.OnClickClose();
    this.reveal?.();
  }
}
