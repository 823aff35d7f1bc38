import type { Amount } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { HeroRow } from '@content/rows';
import { assets, type Label, type Node, run, type Sprite, scaleTo, sequence } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { ResUtils } from '@game/Common/ResUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIHeroState } from '@game/rules/heroes';
import { HeroUtils } from './HeroUtils';
import { type HeroItemData, UIHeroFace } from './UIHeroFace';

/** The events after which a hero's hints may have changed. */
const HINT_EVENTS = [
  GEvent.UpgradeHeroLevel,
  GEvent.UpgradeHeroStar,
  GEvent.AddHero,
  GEvent.UpdateExchangeNum,
  GEvent.ExchangeSuccess,
  GEvent.DrawHeros,
  GEvent.UpdateItem,
  GEvent.CollectJiangHuHeroToken,
] as const;

/** A hero's card: his portrait with name, camp and power, and hints at what can be raised now. */
export class UIHeroItem extends UIHeroFace {
  m_nameLabel!: Label;
  m_campIcon!: Sprite;
  m_power!: Amount;
  /** The hero's next star can be had. */
  m_redPoint!: Node;
  /** The player can pay the hero's next level. */
  m_upArrow!: Node;

  private state: UIHeroState | undefined;

  override onLoad(): void {
    super.onLoad();
    const events = EventDispacher.Instance;
    for (const event of HINT_EVENTS) events.Register(event, () => this.lookForHints(), this);
    events.Register(
      GEvent.UnlockHero,
      (_name, heroID) => {
        if (String(heroID) === this.ItemID && this.state === UIHeroState.Lock) this.state = UIHeroState.Activated;
        this.lookForHints();
      },
      this,
    );
  }

  override onEnable(): void {
    this.lookForHints();
  }

  /** Brings the hints up to date; hidden cards do so when they are shown again. */
  private lookForHints(): void {
    if (this.state !== undefined && this.node.activeInTree) this.updateUITips();
  }

  override Init(data: HeroItemData): void {
    super.Init(data);
    this.state = data.HeroState;
    this.updateUITips();
  }

  updateUITips(): void {
    this.m_upArrow.active = this.m_redPoint.active = false;
    if (this.state !== UIHeroState.Activated) return;
    const { HeroData, Token } = GameDataManager.Instance;
    const config = ConfigManager.Instance;
    const { level, star } = this.rank;
    const highest = config.GetConfigByType(ConfigType.HeroStar, star)?.MaxLevel ?? 0;
    const price = config.GetConfigByType(ConfigType.HeroLevelUp, level)?.CostNum;
    this.m_upArrow.active = level < highest && price !== undefined && Token.gte(price || 0);
    this.m_redPoint.active = HeroData.CheckIsCanStarUpByID(this.ItemID);
  }

  /** Squashes and stretches once, when the card is revealed. */
  CardAnimation(): void {
    const { node } = this;
    node.stopActions();
    const { scaleX, scaleY } = node;
    const to = (x: number, y: number) => scaleTo(0.1, [scaleX * x, scaleY * y]);
    run(node, sequence(to(0.8, 1.2), to(1, 1), to(1.2, 0.8), to(1, 1)));
  }

  protected override showPictures(row: HeroRow): void {
    const ground = HeroUtils.GetHeroBgNameByQuality(row.Quality);
    if (ground) this.m_bg.picture = `heroPanel:${ground}`;
    const portrait = ResUtils.GetHeroPicPath(row.Icon);
    this.m_portrait.picture = portrait;
    // Pages show dozens of cards. A stranger's grey portrait has a page of its own anyway.
    if (!this.IsLock || this.Data.IsNoGray) {
      void assets.loadFrame(portrait).then((frame) => DynamicAtlasManager.insertFrame('Hero', frame));
    }
    const camp = HeroUtils.GetHeroCampSpriteNameByType(row.Camp);
    if (camp) this.m_campIcon.picture = `hero:${camp}`;
    this.m_nameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Hero, this.ItemID, 'Name') ?? '';
  }

  protected override showRank(): void {
    super.showRank();
    const { level, star } = this.rank;
    this.m_levelLabel.text = `Lv.${level}`;
    this.m_power.text = StringUtils.NumberFormatter(ActorUtils.CalculateHeroFightPower(level, star));
  }
}
