import { Component, type Label, type Node, type ProgressBar, type Sprite } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import type { Actor } from '@game/Fight/Actor/Actor';
import { ActorManager } from '@game/Fight/Actor/ActorManager';
import { BattleManager } from '@game/Fight/BattleManager';
import { FightLogic_Arena } from '@game/Fight/FightLogic/FightLogic_Arena';
import type { ArenaOpponentData } from '@game/GameData/Items/SaveData_Arena';
import { AtlasType } from '@game/Managers/AtlasManager';
import { ActorType } from '@game/rules/FightUtils';
import { UIUtils } from '../common/UIUtils';
import { shownName, showPlayerFace } from '../UIPlayer/playerFace';

/** What the bar shows of one side. */
export class FightSide {
  m_nameLabel!: Label;
  m_powerLabel!: Label;
  m_hpLabel!: Label;
  m_hpBar!: ProgressBar;
  m_avatar!: Sprite;
  /** The full health of all fighters who stood when the side was last counted. */
  maxHp = 0;
  /** Health has changed since it was last written. */
  isStale = false;

  constructor(readonly type: ActorType) {}

  get actors(): Actor[] {
    return ActorManager.Instance.GetActorListByActorType(this.type);
  }

  count(): void {
    this.maxHp = sum(this.actors, ({ MaxHp }) => MaxHp);
    this.m_powerLabel.text = whole(sum(this.actors, ({ FightPower }) => FightPower));
    this.showHp();
  }

  showHp(): void {
    this.isStale = false;
    const hp = sum(this.actors, ({ Hp }) => Hp);
    this.m_hpLabel.text = `${whole(hp)}/${whole(this.maxHp)}`;
    this.m_hpBar.progress = this.maxHp > 0 ? hp / this.maxHp : 0;
  }
}

const sum = (actors: readonly Actor[], worth: (actor: Actor) => number) =>
  actors.reduce((total, actor) => total + worth(actor), 0);

/** With one decimal: two sides of 15.4M and 14.6M are not alike. */
const whole = (amount: number) => StringUtils.NumberFormatter(Math.ceil(amount), 1);

/** Compares the two sides of a fight: what is left of their health, and their power. */
export class UIFightTopBar extends Component {
  readonly heroes = new FightSide(ActorType.Hero);
  readonly enemies = new FightSide(ActorType.Enemy);
  m_versus!: Node;
  /** The player's rival in the arena, where each side shows a player's face and name. */
  private rival: ArenaOpponentData | undefined;

  override onLoad(): void {
    const events = EventDispacher.Instance;
    const { heroes, enemies } = this;
    // Many blows may land in one frame; the numbers are written once.
    const stale = (side: FightSide) => () => {
      side.isStale = true;
    };
    events.Register(GEvent.HeroHurt, stale(heroes), this);
    events.Register(GEvent.MonsterHurt, stale(enemies), this);
    for (const event of [
      GEvent.HeroGoFight,
      GEvent.HeroExitFight,
      GEvent.InitFightHeros,
      GEvent.UpdateFightHeroInfos,
      GEvent.UpdateFightHeros,
    ]) {
      events.Register(event, () => this.InitHeros(), this);
    }
    events.Register(GEvent.InitFightEnemies, () => this.InitMonsters(), this);
  }

  override update(): void {
    for (const side of [this.heroes, this.enemies]) if (side.isStale) side.showHp();
  }

  Init(): void {
    const rules = BattleManager.Instance.GetFightLogic();
    this.rival = rules instanceof FightLogic_Arena ? rules.GetOpponentData() : undefined;
    this.heroes.m_nameLabel.text = this.rival ? shownName() : t('fight.us');
    this.enemies.m_nameLabel.text = this.rival?.playerName || t('fight.them');
    this.InitHeros();
    this.InitMonsters();
  }

  InitHeros(): void {
    this.heroes.count();
    if (this.rival) showPlayerFace(this.heroes.m_avatar);
    else showLeader(this.heroes);
  }

  InitMonsters(): void {
    this.enemies.count();
    if (this.rival) UIUtils.SetAvatarIcon(this.enemies.m_avatar, this.rival.avatar, AtlasType.heroIcon);
    else showLeader(this.enemies);
  }
}

/** Shows the face of the side's strongest fighter. */
function showLeader({ actors, m_avatar: avatar }: FightSide): void {
  const [leader] = [...actors].sort((one, other) => other.FightPower - one.FightPower);
  avatar.picture = `heroIcon:${leader?.row.mapIcon ?? 'head_hero_01'}`;
}
