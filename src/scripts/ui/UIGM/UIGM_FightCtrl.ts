import type { ActionButton } from '@assets/basic/Prefabs/kit';
import type { Layout, Prefab } from '@engine';
import { UIType } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { ActorType, Camp, FightUtils } from '@game/rules/FightUtils';
import { UIBase } from '../common/UIBase';
import { hit, UIGMItem_ActorCtrl } from './UIGMItem_ActorCtrl';

/** The testers' strings on a fight: win or lose it at once, or pull at single fighters. */
export class UIGM_FightCtrl extends UIBase {
  override UIType = UIType.UIGM;

  m_winBtn!: ActionButton;
  m_failBtn!: ActionButton;
  m_closeBtn!: ActionButton;
  m_heroes!: Layout;
  m_enemies!: Layout;
  m_actorPrefab!: Prefab;

  override onLoad(): void {
    this.m_winBtn.onClick(() => this.fell(ActorType.Enemy));
    this.m_failBtn.onClick(() => this.fell(ActorType.Hero));
    // A dialog may have come meanwhile, and cover the button of the fight.
    this.m_closeBtn.onClick(() => this.RemoveSelf());
    this.fill(this.m_heroes, Camp.Hero, FightUtils.JoinFightHeroNumber);
    this.fill(this.m_enemies, Camp.Monster, FightUtils.JoinFightMonsterNumber);
  }

  private fill(column: Layout, camp: Camp, places: number): void {
    for (let place = 0; place < places; place++) {
      const row = this.m_actorPrefab.create();
      column.node.addChild(row);
      row.getComponent(UIGMItem_ActorCtrl)?.Init(camp, place);
    }
    column.layoutNow();
  }

  /** Strikes each fighter of a side for all his health. Those who dodge or are well armoured still stand. */
  private fell(side: ActorType): void {
    for (const actor of [...BattleManager.Instance.actors.GetActorListByActorType(side)]) hit(actor, actor.MaxHp);
  }
}
