/*
 * Fills a pop-up from one QuickFight result: how many stages were won, which stage ended the run,
 * and what was earned. Show does all the filling, matching prize tiles, their notes and the
 * rewards by index. The button hands out no goods; it only plays the collecting effects and
 * closes.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { backOut, type Label, type Node, run, scaleTo, sequence, wait } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import type { QuickFight } from '@game/deeds/escort';
import { AudioManager } from '@game/Managers/AudioManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { BannerBelow } from '../common/BannerBelow';
import { showGoods } from '../common/goodsLooks';
import { PopDialog } from '../common/PopDialog';

const TOKEN = '410002';

/** How a quick fight ended. Everything on it belongs to the player already. */
export class UIHubiaoMopUpDialog extends PopDialog<QuickFight> {
  m_getBtn!: ActionButton;
  m_winLabel!: Label;
  m_failLabel!: Label;
  m_failRow!: Node;
  readonly m_prizes: GoodsTile[] = [];
  readonly m_prizeNotes: Label[] = [];

  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
    this.m_getBtn.onClick(this.OnClickGetBtn, this);
  }

  override Show(outcome: QuickFight): void {
    super.Show(outcome);
    const config = ConfigManager.Instance;
    this.m_winLabel.text = String(outcome.WinLevelList.length);
    const { FailLevelID } = outcome;
    // A FailLevelID of 0 means that no stage was lost, so the row hides and its label stays empty.
    this.m_failRow.active = FailLevelID > 0;
    this.m_failLabel.text = FailLevelID ? config.GetConfigNameByType(ConfigType.PVE1HuBiao, FailLevelID, 'Name') : '';

    const hours = config.GetSettingConfigValueByID('QuickFightReward');
    const rewards = Object.values(outcome.RewardMap);
    this.m_prizes.forEach((tile, index) => {
      const reward = rewards[index];
      // Tiles without a reward hide together with their parent, and rewards beyond the last tile
      // are not shown.
      tile.node.parent!.active = reward !== undefined;
      if (!reward) return;
      showGoods(tile, reward.ItemID, StringUtils.NumberFormatter(reward.ItemNum));
      this.m_prizeNotes[index].text = reward.IsIncome
        ? t('jianghu.Desc_QuickFightReward', { num: hours })
        : t('jianghu.Desc_Fight');
      // Starts at nothing so that the tile stays unseen until its turn: index 0 grows from 0.25 s
      // to 0.5 s, index 3 from 0.55 s to 0.8 s.
      tile.node.scale = 0;
      run(tile.node, sequence(wait(0.25 + index * 0.1), scaleTo(0.25, 1, backOut)));
    });
  }

  OnClickGetBtn(): void {
    // A second click during closing would play the effects again.
    if (this.IsClosing) return;
    EffectManager.Instance.ShowTopBarFlyEffectByItemId(TOKEN, this.m_getBtn.node);
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Collect_YuanBao);
    this.RemoveSelf();
  }
}
