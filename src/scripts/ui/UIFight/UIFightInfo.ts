import type { Button } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { Camp, type JoinActorData } from '@game/rules/FightUtils';
import { UIBase } from '../common/UIBase';
import { UIPVPActorStatItem } from './UIPVPActorStatItem';

const PLACES = [0, 1, 2, 3, 4];
/** A fighter sweats when his opposite has more than so many times his power. */
const TOO_STRONG = 1.6;

/** Both line-ups side by side, place by place, while the player still chooses. */
export class UIFightInfo extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  readonly m_heroStateItems = PLACES.map((place) => new UIPVPActorStatItem(Camp.Hero, place));
  readonly m_enemyStateItems = PLACES.map((place) => new UIPVPActorStatItem(Camp.Monster, place));

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickClose, this);
    for (const event of [GEvent.HeroGoFight, GEvent.HeroExitFight, GEvent.HeroSwapPos]) {
      EventDispacher.Instance.Register(event, () => this.UpdateUI(), this);
    }
  }

  override Show(): void {
    super.Show();
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const rules = BattleManager.Instance.GetFightLogic();
    if (!rules) return;
    const seat = (items: UIPVPActorStatItem[], fighters: readonly JoinActorData[]) => {
      for (const item of items) item.Init(fighters.find(({ PID }) => PID === item.m_pid));
    };
    seat(this.m_heroStateItems, rules.HeroDataList);
    seat(this.m_enemyStateItems, rules.EnemyDataList);
    for (const place of PLACES) {
      const hero = this.m_heroStateItems[place];
      const foe = this.m_enemyStateItems[place];
      hero.m_sweat.active = foe.power > hero.power * TOO_STRONG;
      foe.m_sweat.active = hero.power > foe.power * TOO_STRONG;
    }
  }
}
