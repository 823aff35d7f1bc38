import { Component, type Node, type Point } from '@engine';
import { standPoint } from '@game/Fight/field';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Camp } from '@game/rules/FightUtils';
import type { FightFigure } from './FightFigure';
import type { UIFightPosCell } from './UIFightPosCell';

/** The places of both sides, as the player sees them while he chooses his line-up. */
export class UIFightPosMap extends Component {
  readonly HeroPosCells: UIFightPosCell[] = [];
  readonly EnemyPosCells: UIFightPosCell[] = [];
  /** The marks on the ground, behind the fighters, and the plates over their heads. */
  m_ground!: Node;
  m_plates!: Node;
  m_selectCircle!: Node;

  override onLoad(): void {
    for (const cell of this.HeroPosCells) cell.SelectCb = () => this.select(cell);
    this.HidePointsUI();
  }

  ShowPointsUI(): void {
    this.m_ground.active = this.m_plates.active = true;
    this.m_selectCircle.active = false;
  }

  HidePointsUI(): void {
    this.m_ground.active = this.m_plates.active = false;
  }

  /** Where heroes may stand. */
  get OpenPlaces(): Point[] {
    return this.HeroPosCells.filter(({ node }) => node.active).map(({ PID }) => standPoint(Camp.Hero, PID));
  }

  /** Brings every place up to date with the fighters on the field. */
  Refresh(figures: readonly FightFigure[]): void {
    const record = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
    const at = (camp: Camp, pid: number) =>
      figures.find(({ actor }) => actor.Camp === camp && actor.PID === pid && !actor.IsDie);
    for (const cell of this.HeroPosCells) {
      const figure = at(Camp.Hero, cell.PID);
      cell.Init(figure ? 'occupied' : record.IsHeroFightPosLock(cell.PID) ? 'disabled' : 'empty', figure);
    }
    for (const cell of this.EnemyPosCells) {
      const figure = at(Camp.Monster, cell.PID);
      cell.Init(figure ? 'occupied' : 'disabled', figure);
    }
  }

  private select({ node }: UIFightPosCell): void {
    this.m_selectCircle.active = true;
    this.m_selectCircle.setPosition(node.x, node.y);
  }
}
