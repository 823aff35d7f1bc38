import { GEvent } from '@game/Common/GEvent';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { ActorType, Camp } from '@game/rules/FightUtils';
import { Actor } from './Actor';

/** One of the player's heroes. */
export class Hero extends Actor {
  override readonly ActorType = ActorType.Hero;
  override readonly Camp = Camp.Hero;
  override readonly DirScale = -1;
  override readonly FightPower = ActorUtils.CalculateHeroFightPower(this.ItemLevel, this.ItemStar);
  protected override readonly hurtEvent = GEvent.HeroHurt;
}
