import { Component, type Label } from '@engine';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { DayState, SignDay } from './SignDay';

/** How bright the names of the other weeks are, out of 255. */
const OTHER_WEEK = 130;
const NAMES = ['one', 'two', 'three', 'four'];

/** A week of the month of sign-in gifts. */
export class UINewSignWindowItem extends Component {
  m_titleLabel!: Label;
  m_itemCells: SignDay[] = [];

  private m_initID = 0;

  /** @param index The week, counted from 1. */
  Init({ initID, index }: { initID: number; index: number }): void {
    this.m_initID = initID;
    this.writeTitle(t('sign.week', { num: t(`sign.${NAMES[index - 1]}`) }));
    this.UpdateUI();
  }

  /** The panel is tall and narrow: signs stand below each other there, Latin letters lie on their side. */
  private writeTitle(title: string): void {
    const { node } = this.m_titleLabel;
    const isLatin = /^[ -~]+$/.test(title);
    const [long, short] = [Math.max(node.width, node.height), Math.min(node.width, node.height)];
    node.angle = isLatin ? 90 : 0;
    node.setSize(isLatin ? long : short, isLatin ? short : long);
    this.m_titleLabel.text = isLatin ? title : [...title].join('\n');
  }

  UpdateUI(): void {
    const { SignData } = GameDataManager.Instance;
    const today = SignData.InitID + SignData.GetCurrDay();
    const stateOf = (id: number): DayState => {
      if (SignData.IsRecMonthSignByID(id)) return 'taken';
      if (id === today) return 'today';
      return id < today ? 'missed' : 'coming';
    };
    this.m_itemCells.forEach((cell, day) => {
      const id = this.m_initID + day;
      cell.show(id, String(id - SignData.InitID), stateOf(id));
    });
    const isThisWeek = today >= this.m_initID && today < this.m_initID + this.m_itemCells.length;
    this.m_titleLabel.node.opacity = isThisWeek ? 255 : OTHER_WEEK;
  }
}
