import { EnumAudio } from '@content/kinds/sounds';
import { type Button, Component, type Label } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { LanguageType } from '@game/Common/LanguageType';
import { tongueOf } from '@game/Common/languages';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';

/** A language that the player can change to. The game starts anew for it. */
export class UISettingNewLanguageItem extends Component {
  m_button!: Button;
  m_nameLabel!: Label;

  private m_language = LanguageType.None;

  override onLoad(): void {
    this.m_button.onClick(this.OnClickItem, this);
  }

  Init(language: LanguageType): void {
    this.m_language = language;
    this.m_nameLabel.text = t(tongueOf(language).name);
  }

  OnClickItem(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    UIManager.Instance.ShowWindow(WindowID.UIComfirmDialog, {
      desc: t('setting.swtichLanguage'),
      confirmCB: () => this.SwitchLanguage(),
    });
  }

  private SwitchLanguage(): void {
    // While a scene is loading the game can't start anew: half of it would speak the old language.
    if (GameManager.Instance.IsLoadingScene) return;
    GameDataManager.Instance.UserData.Language = this.m_language;
    EventDispacher.Instance.Dispach(GEvent.UpdateLanguage);
    GameManager.Instance.GotoLogin();
  }
}
