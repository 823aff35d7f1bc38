/*
 * Presents one hero by his id and then leads on to the next who waits. Show keeps the id, clears
 * the hero's mark as new and fills the two panels, then showHero paints the rest from his config
 * row. Confirming takes an id from the shop data's VIP list and asks for the same window again, or
 * removes this one when the list is empty.
 */
import { INK, SNOW } from '@art/palette';
import type { ActionButton, PartPicture } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { HeroQuality, UICamp } from '@content/kinds/heroes';
import type { HeroRow } from '@content/rows';
import type { Label, Puppet, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import type { UIHeroInfo_Property } from './HeroInfo/UIHeroInfo_Property';
import { HeroUtils } from './HeroUtils';
import type { UIHeroInfo_Skill } from './UIHeroInfo_Skill';

/** The better the hero, the warmer the light in which he arrives. */
const LIGHTS = {
  [HeroQuality.Rare]: { ground: 'bg_hero_get_03', ribbon: 'ribbon_indigo', ink: '#1482e3', rim: SNOW },
  [HeroQuality.Epic]: { ground: 'bg_hero_get_02', ribbon: 'ribbon_plum', ink: '#a415e3', rim: SNOW },
  [HeroQuality.Legend]: { ground: 'bg_hero_get_01', ribbon: 'ribbon_gold', ink: '#FAD83F', rim: INK },
} as const;

/** Introduces a hero who has joined the player: who he is and what he brings. */
export class UIHeroUnlock extends UIBase<{ ItemID: string | number }> {
  override UIType = UIType.Dialog;

  m_ground!: Sprite;
  m_ribbon!: PartPicture;
  m_model!: Puppet;
  m_nameLabel!: Label;
  m_qualityLabel!: Label;
  m_campLabel!: Label;
  m_campIcon!: Sprite;
  /** The hero's first words. */
  m_greetingLabel!: Label;
  m_property!: UIHeroInfo_Property;
  m_skill!: UIHeroInfo_Skill;
  m_confirmBtn!: ActionButton;

  /**
   * Set in Show before showHero runs, because nameOf looks up the texts by this id and not by the
   * row it is given.
   */
  private m_ItemID: string | number = '';

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_confirmBtn.onClick(this.OnClickConfirm, this);
  }

  override Show(data?: { ItemID: string | number }): void {
    if (data) {
      this.m_ItemID = data.ItemID;
      // From now on the player knows the hero, also when another copy comes out of a chest.
      GameDataManager.Instance.HeroData.ClearNewHero(data.ItemID);
      this.m_property.Init(data);
      this.m_skill.Init({ ItemID: data.ItemID });
      const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, data.ItemID);
      if (row) this.showHero(row);
    }
    super.Show(data);
  }

  private showHero(row: HeroRow): void {
    const nameOf = (column: 'Name' | 'Greeting') =>
      ConfigManager.Instance.GetConfigNameByType(ConfigType.Hero, this.m_ItemID, column);
    // The cast quiets the type check only. A quality without an entry gives undefined, and then
    // the ground, the ribbon and the ink stay as they are.
    const light = LIGHTS[row.Quality as keyof typeof LIGHTS];
    if (light) {
      this.m_ground.picture = `Textures/hero/${light.ground}`;
      this.m_ribbon.setPart(light.ribbon);
      this.m_qualityLabel.setLook({ color: light.ink, outline: { color: light.rim, width: 4 } });
    }
    const path = `Actors/${row.Model}`;
    // The old figure is dropped together with its path, so that the previous hero does not stand
    // under the new name. A hero with the same model keeps the figure already there.
    if (this.m_model.path !== path) {
      this.m_model.figure = null;
      this.m_model.path = path;
    }
    this.m_nameLabel.text = nameOf('Name');
    this.m_greetingLabel.text = nameOf('Greeting');
    this.m_qualityLabel.text = HeroUtils.GetQualityNameByType(row.Quality) ?? '';
    const camp = HeroUtils.GetHeroCampSpriteNameByType(row.Camp);
    // Stands last, so that a camp without a sprite costs only the icon and the camp's label.
    if (!camp) return;
    this.m_campIcon.picture = `hero:${camp}`;
    this.m_campLabel.text = t(`hero.Camp_${UICamp[row.Camp]}`);
  }

  /** Heroes who came with VIP levels wait behind this one. */
  OnClickConfirm(): void {
    this.PlayClickAudio();
    // Taking the id out of the shared list shows each waiting hero once. With two waiting, the
    // first two confirmations bring them and the third closes.
    const next = GameDataManager.Instance.ShopData.VIPHeroRewardList.shift();
    if (next) UIManager.Instance.ShowWindow(WindowID.UIHeroUnlock, { ItemID: next });
    else this.RemoveSelf();
  }
}
