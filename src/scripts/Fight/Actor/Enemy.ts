import { MonsterType } from '@content/kinds/fights';
import type { MonsterRow } from '@content/rows';
import { GEvent } from '@game/Common/GEvent';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { ActorType, Camp } from '@game/rules/FightUtils';
import { Actor } from './Actor';

/** A guard or, in the arena, a rival's hero. */
export class Enemy extends Actor {
  override readonly ActorType = ActorType.Enemy;
  override readonly Camp = Camp.Monster;
  override readonly DirScale = 1;
  override readonly MonsterType = (this.row as Partial<MonsterRow>).MonsterType ?? MonsterType.Normal;
  override readonly FightPower = ActorUtils.CalculateEnemyFightPower(this.ItemLevel, this.ItemStar);
  protected override readonly hurtEvent = GEvent.MonsterHurt;
}
