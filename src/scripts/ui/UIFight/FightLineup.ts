import { ConfigType } from '@content/ConfigType';
import { backOut, Component, clock, type Node, type ProgressBar, run, type Sprite, scaleTo } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { Actor } from '@game/Fight/Actor/Actor';
import { ActorManager } from '@game/Fight/Actor/ActorManager';
import { BattleManager } from '@game/Fight/BattleManager';
import { SkillManager } from '@game/Fight/Skill/SkillManager';
import { ActorType } from '@game/rules/FightUtils';
import { UIUtils } from '../common/UIUtils';
import { HeroUtils } from '../UIHero/HeroUtils';

/** Seconds for which a card goes on naming a great art that is out. */
const TAG_SHOWN = 1.5;

/** Below this share of health a card trembles, by so many degrees. */
const NEARLY_BEATEN = 0.3;
const TREMBLE = 4;

/** One of the heroes who are fighting: his face, his life, and how soon his next art comes. */
export class LineupSlot {
  m_card!: Node;
  m_ground!: Sprite;
  m_face!: Sprite;
  m_school!: Sprite;
  m_hpBar!: ProgressBar;
  m_artBar!: ProgressBar;
  /** Says that the hero's great art is due or out. */
  m_artTag!: Node;
  /** The hero may fall soon. */
  m_sweat!: Node;

  private actor: Actor | undefined;
  private readiness = 0;
  /** Seconds for which the tag stays. */
  private tagLeft = 0;

  show(actor: Actor | undefined): void {
    this.actor = actor;
    this.m_card.active = actor !== undefined;
    this.tagLeft = 0;
    const row = actor && ConfigManager.Instance.GetConfigByType(ConfigType.Hero, actor.ItemID);
    if (!row) return;
    UIUtils.SetSpriteStates(this.m_card, false, true);
    this.m_ground.picture = `hero:${HeroUtils.GetHeroIconBgNameByQuality(row.Quality)}`;
    this.m_face.picture = `heroIcon:${row.mapIcon}`;
    this.m_school.picture = `hero:${HeroUtils.GetHeroJobTypeSpriteNameByType(row.JobType)}`;
    this.follow(0);
  }

  follow(seconds: number): void {
    const { actor, readiness } = this;
    if (!actor) return;
    this.m_hpBar.progress = actor.Hp / actor.MaxHp;
    const isInDanger =
      BattleManager.Instance.GetFightLogic()?.IsPlaying && !actor.IsDie && actor.Hp < actor.MaxHp * NEARLY_BEATEN;
    this.m_sweat.active = isInDanger === true;
    this.m_card.angle = isInDanger ? TREMBLE * Math.sin(clock.now() / 45) : 0;
    this.readiness = actor.IsDie ? 0 : actor.AI.Readiness;
    this.m_artBar.progress = this.readiness;
    if (SkillManager.Instance.HasGreatArtDue(actor)) {
      if (!this.m_artTag.active) this.pulse();
      this.m_artTag.active = true;
      this.tagLeft = TAG_SHOWN;
      return;
    }
    this.tagLeft -= seconds;
    this.m_artTag.active = this.tagLeft > 0 && !actor.IsDie;
    if (actor.IsDie) {
      UIUtils.SetSpriteStates(this.m_card, true, true);
      this.actor = undefined;
    } else if (this.readiness < readiness) this.pulse();
  }

  /** The hero's card jumps when he has used an art, or when his great art is due. */
  private pulse(): void {
    this.m_card.scale = 1.12;
    run(this.m_card, scaleTo(0.25, 1, backOut));
  }
}

/** The line-up below the field while it fights. */
export class FightLineup extends Component {
  readonly slots = [0, 1, 2, 3, 4].map(() => new LineupSlot());
  /** All heroes who went into the fight, also those who have fallen. */
  heroIDs: string[] = [];

  Show(): void {
    const heroes = [...ActorManager.Instance.GetActorListByActorType(ActorType.Hero)].sort(
      (one, other) => one.PID - other.PID,
    );
    this.heroIDs = heroes.map(({ ItemID }) => ItemID);
    for (const [index, slot] of this.slots.entries()) slot.show(heroes[index]);
  }

  override update(seconds: number): void {
    for (const slot of this.slots) slot.follow(seconds);
  }
}
