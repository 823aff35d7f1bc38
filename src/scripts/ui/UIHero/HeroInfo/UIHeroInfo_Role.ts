import { ConfigType } from '@content/ConfigType';
import type { HeroRow } from '@content/rows';
import {
  backOut,
  Component,
  fadeOut,
  hide,
  type Label,
  type Node,
  type Puppet,
  run,
  type Sprite,
  scaleTo,
  sequence,
  wait,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { houseOn } from '@game/rules/houses';
import { HeroUtils } from '../HeroUtils';

const NAME_MARGIN = 160;
/** How long a greeting stands there, in seconds. */
const GREETING = 3.4;
const GOOD_NEWS = '#3c7a5d';

/** The hero himself, alive, with his name, his quality and the house where he works. */
export class UIHeroInfo_Role extends Component {
  m_nameLabel!: Label;
  /** Reaches from the screen's edge as far as his name. */
  m_namePlate!: Node;
  /** What people call the hero. */
  m_titleLabel!: Label;
  m_lvLabel!: Label;
  m_typeSprite!: Sprite;
  m_typeLabel!: Label;
  m_model!: Puppet;
  m_DispatchContainer!: Node;
  m_buildingModel!: Sprite;
  /** The bubble with the hero's greeting. */
  m_bubble!: Node;
  m_greetingLabel!: Label;

  private m_ItemID: string | number = '';

  override onLoad(): void {
    this.m_model.node.on('click', this.greet, this);
    this.m_model.onFinished = (animation) => {
      if (animation !== 'idle') this.m_model.play('idle', true);
    };
  }

  Init({ ItemID }: { ItemID: string | number }): void {
    const isOther = String(ItemID) !== String(this.m_ItemID);
    this.m_ItemID = ItemID;
    this.UpdateUI();
    if (isOther) this.greet();
  }

  UpdateUI(): void {
    const config = ConfigManager.Instance;
    const row = config.GetConfigByType(ConfigType.Hero, this.m_ItemID);
    if (row) this.showPerson(row);
    const { HeroData } = GameDataManager.Instance;
    const star = config.GetConfigByType(ConfigType.HeroStar, HeroData.GetHeroStarByID(this.m_ItemID));
    this.m_lvLabel.text = `Lv.${HeroData.GetHeroLevelByID(this.m_ItemID)}/${star?.MaxLevel ?? ''}`;
    this.showWorkplace();
  }

  private showPerson(row: HeroRow): void {
    const config = ConfigManager.Instance;
    this.InitModel(row.Model);
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.Hero, this.m_ItemID, 'Name');
    this.m_namePlate.width = this.m_nameLabel.textWidth + NAME_MARGIN;
    this.m_titleLabel.text = config.GetConfigNameByType(ConfigType.Hero, this.m_ItemID, 'Title');
    this.m_typeLabel.text = HeroUtils.GetQualityNameByType(row.Quality) ?? '';
    const camp = HeroUtils.GetHeroCampSpriteNameByType(row.Camp);
    if (camp) this.m_typeSprite.picture = `hero:${camp}`;
  }

  /** Until the new hero's pictures have loaded the place is empty, rather than showing the hero before him. */
  InitModel(model: string, animation = 'idle'): void {
    const path = `Actors/${model}`;
    if (this.m_model.path === path) return;
    this.m_model.figure = null;
    this.m_model.path = path;
    this.m_model.play(animation, true);
  }

  private showWorkplace(): void {
    const workplace = LevelManager.Instance.GetCurrentChapter()?.GetHeroAssignedLvBuildingID(this.m_ItemID);
    const house = workplace && houseOn(workplace);
    this.m_DispatchContainer.active = Boolean(house);
    if (house) this.m_buildingModel.picture = `smallBuildIcon:${house.SmallResPath}`;
  }

  private greet(): void {
    const words = ConfigManager.Instance.GetConfigNameByType(ConfigType.Hero, this.m_ItemID, 'Greeting');
    const { m_bubble: bubble } = this;
    bubble.stopActions();
    bubble.active = Boolean(words);
    if (!words) return;
    this.m_greetingLabel.text = words;
    bubble.opacity = 255;
    bubble.scale = 0;
    run(bubble, sequence(wait(0.3), scaleTo(0.25, 1, backOut), wait(GREETING), fadeOut(0.3), hide()));
  }

  /** The hero is glad about what he has learned. */
  cheer(): void {
    this.m_model.play('win');
  }

  /** Says how much more the town earns since the hero has learned something. */
  tellOfIncome(text: string): void {
    UIManager.Instance.ShowRiseTips(this.m_DispatchContainer, text, 28, GOOD_NEWS);
  }
}
