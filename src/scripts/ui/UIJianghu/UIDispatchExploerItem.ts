/*
 * Shows a hero who may join an expedition, with his stars, his talent and whether he is chosen.
 * The row holds no choice of its own: it asks the data it was given, and a tap is passed on
 * through the same data to the dialog, which owns the team. Heroes who are away are dimmed and
 * stamped, and don't react to taps.
 */
import type { PartPicture, StarRow } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { HeroQuality, HeroSearchAttribute } from '@content/kinds/heroes';
import type { Button, Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { talentOf } from '@game/deeds/exploring';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ListViewItem } from '../common/ListViewItem';
import type { HeroHead } from '../UIHero/HeroHead';

/** A hero of the list. */
export interface ScoutOfList {
  heroID: string;
  /** The hero is out with another team. */
  isAway: boolean;
  /**
   * A function and not a plain value, because the team changes while the row keeps the same data.
   */
  isChosen(): boolean;
  /** Takes the hero into the team, or out of it. */
  choose(): void;
}

/**
 * A talent without an entry here leaves the row with neither icon nor text for it.
 */
const TALENTS: Partial<Record<HeroSearchAttribute, { icon: string; text: string }>> = {
  [HeroSearchAttribute.Time]: { icon: 'main:clock', text: 'jianghu.timeReduce' },
  [HeroSearchAttribute.SilverCoin]: { icon: 'main:ico_pocke_coin', text: 'jianghu.silverIncome' },
  [HeroSearchAttribute.Token]: { icon: 'main:ico_pocke_token', text: 'jianghu.tokenIncome' },
  [HeroSearchAttribute.Yuanbao]: { icon: 'main:ico_ingot_01', text: 'jianghu.yuanbaoIncome' },
  [HeroSearchAttribute.HeroFragmentObb]: { icon: 'main:shard', text: 'jianghu.heroFragmentChance' },
};

/** A hero who could join the expedition, and what he is good for on the way. */
export class UIDispatchExploerItem extends ListViewItem<ScoutOfList> {
  m_selfBtn!: Button;
  m_row!: PartPicture;
  m_head!: HeroHead;
  m_nameLabel!: Label;
  m_stars!: StarRow;
  m_incomeIcon!: Sprite;
  m_incomeLabel!: Label;
  m_toggle!: PartPicture;
  /** The stamp over a hero who is out with another team. */
  m_exploringNode!: Node;

  override onLoad(): void {
    this.m_selfBtn.onClick(this.OnClickSelfBtn, this);
  }

  override onSetData(data: ScoutOfList, index: number): void {
    super.onSetData(data, index);
    const { heroID, isAway } = data;
    const config = ConfigManager.Instance;
    const quality = config.GetConfigByType(ConfigType.Hero, heroID)?.Quality;
    // The save data gives an ID into the star sheet, not the number of stars itself; without a row
    // there, one star is shown.
    const star = config.GetConfigByType(ConfigType.HeroStar, GameDataManager.Instance.HeroData.GetHeroStarByID(heroID));
    const { kind, percent: num } = talentOf(heroID);
    const talent = TALENTS[kind];
    this.m_head.Show(heroID);
    this.m_nameLabel.text = config.GetConfigNameByType(ConfigType.Hero, heroID, 'Name');
    this.m_stars.count = star?.StarNum ?? 1;
    this.m_incomeIcon.picture = talent?.icon ?? '';
    this.m_incomeLabel.text = talent ? t(talent.text, { num }) : '';

    const isChosen = data.isChosen();
    const colours: Partial<Record<HeroQuality, 'row_gold' | 'row_plum'>> = {
      [HeroQuality.Legend]: 'row_gold',
      [HeroQuality.Epic]: 'row_plum',
    };
    // Being chosen outweighs quality: a chosen Legend hero gets row_lit, an unchosen one row_gold.
    // Qualities without a colour of their own, such as Rare, get row_indigo.
    this.m_row.setPart(isChosen ? 'row_lit' : (colours[quality as HeroQuality] ?? 'row_indigo'));
    this.m_toggle.setPart(isChosen ? 'check_on' : 'check_off');
    // The check box gives way to the stamp, since a hero who is away can't be ticked.
    this.m_toggle.node.active = !isAway;
    this.m_exploringNode.active = isAway;
    this.m_row.node.opacity = isAway ? 150 : 255;
  }

  /** Heroes who are out with another team can't be chosen. */
  OnClickSelfBtn(): void {
    // Nothing is redrawn here: the dialog changes its team and then reloads all rows, this one
    // included. Before the first onSetData there may be no data, and a tap does nothing.
    if (this.data && !this.data.isAway) this.data.choose();
  }
}
