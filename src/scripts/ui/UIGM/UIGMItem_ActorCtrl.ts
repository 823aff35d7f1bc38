import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { Component, type EditBox, type Label } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import type { Actor } from '@game/Fight/Actor/Actor';
import { BattleManager } from '@game/Fight/BattleManager';
import { DamageData } from '@game/Fight/DamageData';
import { Camp } from '@game/rules/FightUtils';
import { numberIn } from './UIGMItem';

/** Hurts a fighter by the rules that hold for every blow. */
export function hit({ UID, ActorType }: Actor, Damage: number): void {
  EventDispacher.Instance.Dispach(GEvent.SetActorHP, { UID, ActorType, DamageData: new DamageData({ Damage }) });
}

/** The testers' control of one place on the battlefield: its fighter strikes, suffers or rests as they like. */
export class UIGMItem_ActorCtrl extends Component {
  m_nameLabel!: Label;
  m_numberField!: EditBox;
  m_strikeBtn!: ActionButton;
  m_artBtn!: ActionButton;
  m_hurtBtn!: ActionButton;
  m_invincibleBtn!: ActionButton;
  m_aiBtn!: ActionButton;

  private camp = Camp.None;
  private PID = 0;

  override onLoad(): void {
    this.m_strikeBtn.onClick(() => this.attack(false));
    this.m_artBtn.onClick(() => this.attack(true));
    this.m_hurtBtn.onClick(() => this.pull((actor, number) => number && hit(actor, number)));
    this.m_invincibleBtn.onClick(() =>
      this.pull((actor) => {
        actor.IsInvincible = !actor.IsInvincible;
      }),
    );
    this.m_aiBtn.onClick(() =>
      this.pull(({ AI }) => {
        AI.AIEnabled = !AI.AIEnabled;
        this.showAI(AI.AIEnabled);
      }),
    );
  }

  Init(camp: Camp, PID: number): void {
    this.camp = camp;
    this.PID = PID;
    this.m_nameLabel.text = `${camp === Camp.Hero ? '英雄' : '敌人'}${PID + 1}`;
    this.showAI(this.actor?.AI.AIEnabled ?? true);
  }

  private get actor(): Actor | null {
    const { actors } = BattleManager.Instance;
    return this.camp === Camp.Hero ? actors.FindHeroByPID(this.PID) : actors.FindEnemyByPID(this.PID);
  }

  private pull(move: (actor: Actor, number: number) => unknown): void {
    if (this.actor) move(this.actor, numberIn(this.m_numberField));
    else console.error('对应位置角色未找到');
  }

  /** The number is that of a cast. */
  private attack(isGreat: boolean): void {
    this.pull((actor, castID) => {
      if (castID && BattleManager.Instance.GetFightLogic()?.IsPlaying) actor.DoAttack(castID, isGreat);
    });
  }

  private showAI(isOn: boolean): void {
    this.m_aiBtn.text = isOn ? 'ai关闭' : 'ai开启';
  }
}
