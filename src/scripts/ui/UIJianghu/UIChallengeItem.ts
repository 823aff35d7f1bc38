/*
 * Draws one gate of the secret realm, open or shut, and leads through it to the fight window. The
 * type is given once, on construction, and Init derives everything else from it. Init runs on each
 * drawing and again on each click, so the click is judged by the present day.
 */
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Node, Sprite } from '@engine';
import { Component } from '@engine';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { challengeRow, isGateOpen, openDaysOf } from '@game/GameData/Items/SaveData_Challenge';
import { AudioManager } from '@game/Managers/AudioManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import type { ChallengeType } from '@game/rules/FightUtils';
import { HeroUtils } from '../UIHero/HeroUtils';
import { CHALLENGE_TITLES } from './UIWulinDuplicateDialog';

const NIGHT = '#a596c4';

/** A gate of the secret realm. On the days on which it is shut, its keeper sleeps. */
export class UIChallengeItem extends Component {
  m_bgBtn!: Button;
  m_bgSpr!: Sprite;
  m_sign!: Sprite;
  m_nameLabel!: Label;
  /** On which days it opens. */
  m_daysLabel!: Label;
  m_keeper!: Node;
  m_asleep!: Node;

  /**
   * True as of the last Init, so code that acts on it should call Init first.
   */
  private m_isOpen = false;

  constructor(readonly type: ChallengeType) {
    super();
  }

  override onLoad(): void {
    this.m_bgBtn.onClick(this.OnClickItem, this);
  }

  Init(): void {
    const row = challengeRow(this.type);
    // A gate without a row in the config vanishes altogether, while a shut one stays in view, grey
    // and with its keeper asleep.
    this.node.active = row !== null;
    if (!row) return;
    this.m_isOpen = isGateOpen(this.type);
    this.m_bgSpr.picture = `Textures/jianghu/${row.ChapterWorldRes}`;
    this.m_bgSpr.grey = !this.m_isOpen;
    // Behind a closed gate it is night.
    this.m_bgSpr.node.color = this.m_isOpen ? '#fff' : NIGHT;
    this.m_sign.picture = `hero:${HeroUtils.GetHeroJobTypeSpriteNameByType(Number(this.type))}`;
    this.m_sign.grey = !this.m_isOpen;
    this.m_nameLabel.text = t(CHALLENGE_TITLES[this.type]);
    this.m_nameLabel.grey = !this.m_isOpen;
    // One translated text holds all the names, parted by spaces, and the day numbers are indexes
    // into it. A translation must therefore keep their order and have no space within a name. With
    // "A B C" and the days 0 and 2, the label reads "A · C".
    const names = t('Extra.weekdays').split(' ');
    this.m_daysLabel.text = openDaysOf(this.type)
      .map((day) => names[day])
      .join(' · ');
    this.m_keeper.active = this.m_isOpen;
    this.m_asleep.active = !this.m_isOpen;
  }

  OnClickItem(): void {
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    const ui = UIManager.Instance;
    // The day may have changed since the gates were shown.
    this.Init();
    if (!this.m_isOpen) ui.ShowTips(t('jianghu.noOpenTime'));
    else ui.ShowWindow(WindowID.UIWulinDuplicateDialog, { fightMode: FightMode.Challenge, challengeType: this.type });
  }
}
