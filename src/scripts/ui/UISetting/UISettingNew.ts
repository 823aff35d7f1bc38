/*
 * Adds a list of languages, links to the community and a dancing musician to the plain settings.
 * The sound switches are inherited, and the musician follows them through UpdateUI. Show closes
 * the list, names the current language and, the first time, makes an item for each other language;
 * the items handle the change themselves. The list and the musician are never shown together,
 * which showLanguages sees to.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import {
  type Button,
  backOut,
  type Label,
  type Layout,
  type Node,
  type Prefab,
  type Puppet,
  run,
  type Sprite,
  scaleTo,
  system,
} from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { LANGUAGES, tongueOf } from '@game/Common/languages';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { showTitle } from '../login/keyArt';
import { UISetting } from './UISetting';
import type { UISettingNewLanguageItem } from './UISettingNewLanguageItem';

/** The app's settings: here the player also chooses his language and finds the game's community. */
export class UISettingNew extends UISetting {
  m_titlePicture!: Sprite;
  m_languageBtn!: Button;
  m_languageLabel!: Label;
  m_languageArrow!: Node;
  m_languageList!: Node;
  m_languageItems!: Layout;
  m_languageItemPrefab!: Prefab<UISettingNewLanguageItem>;
  m_community!: Node;
  m_musician!: Puppet;
  m_fackBookBtn!: ActionButton;
  m_discordBtn!: ActionButton;

  private m_isInit = false;

  override onLoad(): void {
    super.onLoad();
    this.m_languageBtn.onClick(this.OnClickLanguage, this);
    this.m_fackBookBtn.onClick(() => this.visit(AppUtils.FacebookPage, 'act_fb_setup'));
    this.m_discordBtn.onClick(() => this.visit(AppUtils.DiscordInvite, 'act_dc_setup'));
    // A button without an address is hidden, and the community part goes too when neither button
    // is left.
    this.m_fackBookBtn.node.active = AppUtils.FacebookPage !== '';
    this.m_discordBtn.node.active = AppUtils.DiscordInvite !== '';
    this.m_community.active = this.m_fackBookBtn.node.active || this.m_discordBtn.node.active;
  }

  override Show(data?: unknown): void {
    super.Show(data);
    const { Language } = GameDataManager.Instance.UserData;
    // The list starts closed even if it was open when the window was last hidden.
    this.showLanguages(false);
    this.m_languageLabel.text = t(tongueOf(Language).name);
    showTitle(this.m_titlePicture, Language);
    // Show may run again on the same window, and without this flag each language would be listed
    // twice.
    if (this.m_isInit) return;
    this.m_isInit = true;
    for (const language of LANGUAGES) {
      // The label names this one already. With English set, the list offers the other four. It
      // needn't be filled again later, since a change of language leads back to the login.
      if (language === Language) continue;
      const item = this.m_languageItemPrefab.make();
      this.m_languageItems.node.addChild(item.node);
      item.Init(language);
    }
    // Once after the loop is enough, when all the items are in.
    this.m_languageItems.layoutNow();
  }

  /**
   * Called by the inherited Show and by both switches, so she starts or stops dancing with the tap
   * on the music.
   */
  override UpdateUI(): void {
    super.UpdateUI();
    this.m_musician.play(AudioManager.Instance.EnablePlayMusic ? 'win' : 'idle', true);
  }

  OnClickLanguage(): void {
    this.PlayClickAudio();
    this.showLanguages(!this.m_languageList.active);
  }

  private showLanguages(isOpen: boolean): void {
    const list = this.m_languageList;
    list.active = isOpen;
    // Dancing, she would stick out behind it.
    this.m_musician.node.active = !isOpen;
    this.m_languageArrow.angle = isOpen ? 90 : -90;
    // An opening that still runs would go on changing the scale after it is set below, so a quick
    // second tap must stop it first.
    list.stopActions();
    // Opening starts at 0.4 of the height and grows to 1 in 0.18 seconds, going a little beyond on
    // the way. Closing just hides the list and leaves it at full size.
    list.setScale(1, isOpen ? 0.4 : 1);
    if (isOpen) run(list, scaleTo(0.18, 1, backOut));
  }

  private visit(address: string, event: string): void {
    this.PlayClickAudio();
    system.services.openPage(address);
    DataStatisticsManager.Instance.AfEvent('设置页面', event);
  }
}
