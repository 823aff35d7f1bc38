import type { StarRow } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { HeroQuality } from '@content/kinds/heroes';
import { type Button, Component, type Node, type Sprite, type Timer, whim } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ScrollOptionCell } from '../common/ScrollOption';
import { HeroUtils } from './HeroUtils';

export const WISH_CARD = { width: 190, height: 232 };

/** Stars on the card of a wish. */
const STARS: Partial<Record<HeroQuality, number>> = {
  [HeroQuality.Rare]: 2,
  [HeroQuality.Epic]: 3,
  [HeroQuality.Legend]: 5,
};
/** Seconds until the outline changes to that of another hero. */
const GUESS = 1.2;
const ASIDE = 110;

/** A row of the sheet of wishes. */
export interface Wish {
  ID: string;
}

/** The card of a wish: it shows what kind of hero will come, but not which one. */
export class UIExchangeTargetItem extends Component {
  m_ground!: Sprite;
  m_outline!: Sprite;
  m_jobIcon!: Sprite;
  m_campIcon!: Sprite;
  m_stars!: StarRow;
  m_button!: Button;
  m_halo!: Node;

  private fitting: string[] = [];
  private guessing: Timer | undefined;

  init({ ID }: Wish): void {
    const wish = ConfigManager.Instance.GetConfigByType(ConfigType.HeroExchange, ID);
    if (!wish) return;
    const ground = HeroUtils.GetExchangeHeroBgNameByQuality(wish.Quality);
    if (ground) this.m_ground.picture = `Textures/hero/${ground}`;
    const job = HeroUtils.GetHeroJobTypeSpriteNameByType(wish.JobType);
    const camp = HeroUtils.GetHeroCampSpriteNameByType(wish.Camp);
    this.m_jobIcon.node.active = job !== null;
    this.m_campIcon.node.active = camp !== null;
    if (job) this.m_jobIcon.picture = `hero:${job}`;
    if (camp) this.m_campIcon.picture = `hero:${camp}`;
    this.m_stars.node.active = STARS[wish.Quality as HeroQuality] !== undefined;
    this.m_stars.count = STARS[wish.Quality as HeroQuality] ?? 1;
    const { HeroData } = GameDataManager.Instance;
    this.fitting = HeroData.GetHeroIDListByQualiyJobCamp(wish.Quality, wish.JobType, wish.Camp);
    this.guess();
  }

  /** Lets the outline change as long as the player looks at this card. */
  wonder(isWondering: boolean): void {
    this.guessing?.cancel();
    this.guessing = isWondering ? this.schedule(() => this.guess(), GUESS) : undefined;
  }

  private guess(): void {
    const heroID = this.fitting[Math.floor(whim.next() * this.fitting.length)];
    const hero = heroID && ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID);
    if (hero) this.m_outline.picture = ResUtils.GetHeroPicPath(hero.Icon);
  }
}

/** A wish in the strip; the one in the middle counts. */
export class ExchangeTargetCell extends ScrollOptionCell<Wish> {
  private get card(): UIExchangeTargetItem {
    return this.getComponent(UIExchangeTargetItem)!;
  }

  override updateContent(list: Wish[]): void {
    this.node.name = `cell_${this.dataIndex}`;
    this.card.init(list[this.dataIndex]);
  }

  override enableCell(): void {
    super.enableCell();
    this.light(true);
  }

  override disableCell(): void {
    super.disableCell();
    this.light(false);
  }

  private light(isCurrent: boolean): void {
    this.node.opacity = isCurrent ? 255 : ASIDE;
    this.card.m_halo.active = isCurrent;
    this.card.wonder(isCurrent);
  }
}
