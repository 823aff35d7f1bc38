/*
 * Shows the school and the figures of one hero, and makes a change of those figures visible. Init
 * takes the hero and drops the figures remembered from earlier; UpdateUI then reads the current
 * level and star, and can be called again after either has changed. Whether figures are remembered
 * decides how a label gets its text: written outright the first time, rolled to its new value
 * later.
 */
import { ConfigType } from '@content/ConfigType';
import { Component, type Label, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { rollNumber } from '../../common/rollNumber';
import { HeroUtils } from '../HeroUtils';
import { figuresOf, type HeroFigures, inWords } from '../heroFigures';

const KINDS = ['income', 'attack', 'health'] as const;
/** Letters that rise over a figure that has grown. */
const GROWTH = { size: 26, color: '#3c7a5d' };

/** A hero's school and what he is worth at work and in a fight. */
export class UIHeroInfo_Property extends Component {
  m_typeSprite!: Sprite;
  m_typeLabel!: Label;
  readonly m_values: Partial<Record<keyof HeroFigures, Label>> = {};

  private m_ItemID: string | number = '';
  private shown: HeroFigures | undefined;

  Init({ ItemID }: { ItemID: string | number }): void {
    this.m_ItemID = ItemID;
    // Without this the new hero's figures would be compared with those of the hero before him, and
    // the difference would rise as a gain.
    this.shown = undefined;
    this.UpdateUI();
  }

  /** Figures that changed while the player looked at them run to where they are now. */
  UpdateUI(): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Hero, this.m_ItemID);
    if (!row) return;
    this.m_typeLabel.text = HeroUtils.GetJobStringByType(row.JobType) ?? '';
    const sign = HeroUtils.GetHeroJobTypeSpriteNameByType(row.JobType);
    if (sign) this.m_typeSprite.picture = `hero:${sign}`;

    const { HeroData } = GameDataManager.Instance;
    const before = this.shown;
    const now = figuresOf(HeroData.GetHeroLevelByID(this.m_ItemID), HeroData.GetHeroStarByID(this.m_ItemID));
    this.shown = now;
    for (const kind of KINDS) {
      const label = this.m_values[kind];
      if (!label) continue;
      // With remembered figures and no change neither branch runs, so the label is left alone.
      if (before && before[kind] !== now[kind]) this.grow(label, kind, before[kind], now[kind]);
      else if (!before) {
        label.node.stopActions();
        label.text = inWords[kind](now[kind]);
      }
    }
  }

  private grow(label: Label, kind: keyof HeroFigures, from: number, to: number): void {
    rollNumber(label, from, to, inWords[kind]);
    // A loss only rolls down; the rising text is kept for gains. The 'x' is taken out of the
    // wording so that it doesn't stand behind the plus sign.
    if (to <= from) return;
    const more = `+${inWords[kind](to - from).replace('x', '')}`;
    UIManager.Instance.ShowRiseTips(label.node, more, GROWTH.size, GROWTH.color);
  }
}
