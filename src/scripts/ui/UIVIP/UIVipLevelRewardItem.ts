/*
 * Shows the hero of one VIP level and opens his page on a tap. Init ties the item to a level, and
 * UpdateUI derives every mark from whyNoHero. It runs again on VipUp and when the hero's page
 * closes. The item keeps no flag of its own for a hero who was taken, so the marks cannot drift
 * from that rule.
 */
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import { Component, type Label, type Node } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { VipObstacle, whyNoHero } from '@game/deeds/vip';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIUtils } from '../common/UIUtils';
import { introduce } from '../UIHero/promisedHeroes';
import type { UIHeroFace } from '../UIHero/UIHeroFace';
import type { UIHeroInfoDialog } from '../UIHero/UIHeroInfoDialog';

/** The hero who comes with a VIP level. A tap leads to the place where the player can take him. */
export class UIVipLevelRewardItem extends Component {
  m_face!: UIHeroFace;
  m_levelLabel!: Label;
  m_redPoint!: Node;
  m_receivedTip!: Node;

  private vipID = 0;
  private heroID = 0;

  override onLoad(): void {
    // The face lies on the slot and would keep the taps for itself.
    for (const node of [this.node, this.m_face.node]) node.on('click', this.OnClickGetBtn, this);
    EventDispacher.Instance.Register(GEvent.VipUp, () => this.UpdateUI(), this);
  }

  Init(vipID: number): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID);
    // Nothing is set for an unknown level: ids, label and face stay as they were.
    if (!row) return;
    this.vipID = vipID;
    this.heroID = Number(row.RewardID);
    this.m_levelLabel.text = `VIP${row.Level}`;
    this.m_face.Init({ ItemID: this.heroID, IsNoGray: true, IsShowInitData: true, IsShowDescrible: false });
    this.UpdateUI();
  }

  UpdateUI(): void {
    const obstacle = whyNoHero(this.vipID);
    UIUtils.SetSpriteStates(this.m_face.node, obstacle === VipObstacle.TooLow, true);
    this.m_redPoint.active = obstacle === VipObstacle.None;
    this.m_receivedTip.active = obstacle === VipObstacle.Taken;
    // The promise holds both for a level still too high and for a hero ready to be taken. It ends
    // once he is taken.
    this.m_face.promise(obstacle !== VipObstacle.Taken);
  }

  OnClickGetBtn(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const data = { ItemID: this.heroID, VipID: this.vipID, IsExchange: true };
    const watch = (page: UIHeroInfoDialog) => {
      page.OnClose = () => {
        // The item may be destroyed while the page is open, and then its nodes must not be
        // touched.
        if (this.isValid) this.UpdateUI();
        EventDispacher.Instance.Dispach(GEvent.GetVIPHero);
        DataStatisticsManager.Instance.GetVIPReward(this.heroID);
      };
    };
    // A hero already taken has his page opened directly, any other goes through introduce. Both
    // ways get the same data and the same watch, so closing is handled alike.
    if (whyNoHero(this.vipID) === VipObstacle.Taken) {
      UIManager.Instance.ShowWindow(WindowID.UIHeroInfoDialog, data, watch);
    } else introduce(data, watch);
  }
}
