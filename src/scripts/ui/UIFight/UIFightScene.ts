import { ConfigType } from '@content/ConfigType';
import { AttackTargetType, EffectAttachPoint, FixPointPosType, MonsterType, TrackType } from '@content/kinds/fights';
import type { SkillAttackRow } from '@content/rows';
import {
  clock,
  director,
  fadeTo,
  moveBy,
  Node,
  type Particles,
  type Point,
  type PuppetSeats,
  run,
  type Shape,
  Sprite,
  system,
  wait,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { ResUtils } from '@game/Common/ResUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { CommonEffect } from '@game/effects/CommonEffect';
import { EffectType } from '@game/effects/EffectType';
import { UIEffect } from '@game/effects/UIEffect';
import type { Actor } from '@game/Fight/Actor/Actor';
import { BattleManager } from '@game/Fight/BattleManager';
import type { BaseBuff } from '@game/Fight/Buff/BaseBuff';
import { type DamageData, DamageSourceType } from '@game/Fight/DamageData';
import type { CutIn, FightStage } from '@game/Fight/FightStage';
import { FIELD, middleOfPlaces } from '@game/Fight/field';
import type { BaseSkill } from '@game/Fight/Skill/BaseSkill';
import type { Track } from '@game/Fight/Track';
import { EffectManager } from '@game/Managers/EffectManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { UIManager } from '@game/Managers/UIManager';
import { Camp, DamageTipsType } from '@game/rules/FightUtils';
import { UIBase } from '../common/UIBase';
import { battlefieldOf, type Occasion } from './battlefields';
import { Extras } from './Extras';
import { FightFigure } from './FightFigure';
import { FreeGround, isGift } from './FreeGround';
import { fieldTime, giftTime, playersTime, timeOfArt } from './fieldTime';
import { playHit, playRelease } from './fightSounds';
import { Limelight } from './Limelight';
import { HEART, PlayersEye } from './PlayersEye';
import { playMusicAt } from './playMusicAt';
import { letGo, rehearseSounds, rehearseStage } from './rehearse';
import { SkillFlyEffect } from './SkillFlyEffect';
import { seenTrack } from './seenTrack';
import { DAMAGE_TIPS, UIDamageTipsItem } from './UIDamageTipsItem';
import type { UIFightPosMap } from './UIFightPosMap';
import type { UIFightSkillFeature } from './UIFightSkillFeature';

const FIGURES = { [Camp.Hero]: 'FightHero', [Camp.Monster]: 'FightEnemy' } as Record<Camp, string>;

/** The speed on the switch from which on nothing trembles or freezes any more. */
const HASTE = 3;
/** The fight runs at twice the number on the switch. */
const PACE_OF_SPEED = 2;
/** Milliseconds between two tremblings. */
const STILL = 2000;
const DUSK = 26;
/** From the last fall to the sound of its result the music holds its breath, for so many seconds and at this volume. */
const SILENCE = { seconds: 1, share: 0.25 };
/** What comes down on a small fighter falls further, by this share of what he lacks. */
const LOWER = 0.7;
/** Numbers begin so far over the head: there they hide no health. */
const OVER_BAR = 44;
/** Round the numbers. */
const RIM = 10;
/** In milliseconds: blows so close to each other are one. */
const AT_ONCE = 100;

/** The kinds of targets that strike several fighters at once. */
const MANY = [AttackTargetType.AllEneneis, AttackTargetType.Enemy_Adjacency];

const isForAll = ({ CutInTime, AttackTargetType: target }: SkillAttackRow): boolean =>
  Number(CutInTime) > 0 && target === AttackTargetType.AllEneneis;

/** A heavy blow takes more than this share of a life. */
const HEAVY = 0.2;
interface Blow {
  /** What fighters do between their arts. */
  isStrike: boolean;
  /** Of the health that the fighter has at best. */
  share: number;
  /** He falls. */
  isLast: boolean;
}

/** How far a blow presses a fighter together: strikes hardly, great arts visibly. */
const weightOf = ({ isStrike, share }: Blow): number => (isStrike ? 0.08 : share > HEAVY ? 0.25 : 0.16);

/** The bullets of a cast, by its tracks; none for what only gives something. */
type Flight = { effect: SkillFlyEffect; track: Track | undefined }[];

/**
 * The battlefield. It shows what the rules of the fight tell and changes nothing: unseen fights end the same.
 */
export class UIFightScene extends UIBase implements FightStage {
  override UIType = UIType.Map;

  /** Everything that belongs together on the field; its points are those of the rules. */
  m_field!: Node;
  /** The land with all that stands on it, behind the fighters: it follows the view from afar. */
  m_land!: Node;
  /** The same, and trembles. */
  m_scenery!: Node;
  m_sceneMap!: Sprite;
  m_ground!: Shape;
  m_air!: Particles;
  /** What stands in the back of the field: the house that is fought for, or the escort's cart. */
  m_sights!: Node;
  FightPosMap!: UIFightPosMap;
  ndActorPool!: Node;
  m_veil!: Node;
  /** Before the veil stand those who are in the light. */
  m_light!: Node;
  ndBulletPool!: Node;
  /** Hits and farewells, and before them numbers: they take as long as ever at each speed. */
  ndEffectPool!: Node;
  m_numbers!: Node;
  /** Falls over the field when a single foe is left and can hardly stand. */
  m_dusk!: Node;
  /** The bowl that the enemies leave for the last hero when they have won. */
  m_bowl!: Node;
  /** A cat who watches from where we stand, and flinches at heavy blows. */
  m_cat!: Node;

  private missiles!: Extras;
  private hits!: Extras;
  private numbers!: Extras;
  private readonly figures = new Map<Actor, FightFigure>();
  private readonly flights = new Map<BaseSkill, Flight>();
  /** What has landed since the last frame, and whom it hit: a blow that everybody dodges sounds different. */
  private readonly landings: { art: SkillAttackRow; hits: boolean[] }[] = [];
  /** When the picture trembled last, when a critical blow had its star, and where the last hero fell. */
  private shakenAt = 0;
  private starAt = 0;
  private lastStand: Point = { x: 0, y: 0 };
  private lastFall: Point = { x: 0, y: 0 };
  readonly eye = new PlayersEye(this);
  private freeGround!: FreeGround;
  private readonly limelight = new Limelight(this);

  override onLoad(): void {
    UIManager.Instance.ShowWindow(WindowID.UIFightSkillFeature, undefined, () => {
      for (const actor of this.figures.keys()) this.banner?.Expect(actor);
    });
    rehearseStage();
    this.ndActorPool.pace = fieldTime;
    this.ndBulletPool.pace = fieldTime;
    this.ndEffectPool.pace = playersTime;
    this.m_numbers.pace = playersTime;
    this.m_light.pace = playersTime;
    this.missiles = new Extras(this.ndBulletPool);
    this.hits = new Extras(this.ndEffectPool);
    this.numbers = new Extras(this.m_numbers);
    this.m_air.node.pace = fieldTime;
    this.freeGround = new FreeGround(this.m_cat, this.eye, () => this.standing);
    EventDispacher.Instance.Register(GEvent.EndFight, () => this.end(), this);
    director.events.on('resized', this.eye.fitToScreen, this.eye);
  }

  override onDestroy(): void {
    for (const missile of this.ndBulletPool.getComponentsInChildren(SkillFlyEffect)) missile.Clear();
    for (const extras of [this.missiles, this.hits, this.numbers]) extras.dismiss();
    letGo();
    playMusicAt(1, 'end');
    director.events.off('resized', this.eye.fitToScreen, this.eye);
    if (BattleManager.Instance.stage === this) BattleManager.Instance.stage = null;
  }

  override Show(): void {
    super.Show();
    this.dressField();
    this.eye.fitToScreen();
    BattleManager.Instance.stage = this;
    this.ChooseLineup();
    EventDispacher.Instance.Dispach(GEvent.InitFightScene);
  }

  private dressField(): void {
    const battle = BattleManager.Instance;
    const field = battlefieldOf(battle.FightMode, battle.GetFightLogic()?.data as Occasion);
    const { picture, ground, air, light, sights } = field;
    this.m_sceneMap.picture = picture;
    this.m_sceneMap.node.color = light;
    this.m_ground.fill = ground;
    Object.assign(this.m_air, air);
    this.m_sights.destroyAllChildren();
    for (const { picture, x, y } of sights) {
      const node = new Node('sight');
      node.setAnchor(0.5, 0);
      node.setPosition(x, y);
      node.addComponent(Sprite).picture = picture;
      this.m_sights.addChild(node);
    }
  }

  /** Before a fight the field moves up, so that all fighters can be seen over the cards. */
  LookOver(covered: PlayersEye['covered']): void {
    this.eye.covered = covered;
    this.eye.fitToScreen();
  }

  /** Those who haven't fallen. */
  get standing(): FightFigure[] {
    return [...this.figures.values()].filter(({ actor }) => !actor.IsDie);
  }

  // The line-up

  ChooseLineup(): void {
    this.eye.isChoosing = true;
    this.eye.fitToScreen();
    this.FightPosMap.ShowPointsUI();
    for (const figure of this.figures.values()) figure.relax();
    this.limelight.end();
    for (const sign of [this.m_dusk, this.m_bowl, this.m_cat]) {
      sign.stopActions();
      sign.opacity = 0;
    }
    this.refreshPlaces();
  }

  /** The hero on whom a finger lies. */
  FindHeroAt({ x, y }: Point): Actor | null {
    const point = this.m_field.fromWorld(x, y);
    for (const [actor, figure] of this.figures) {
      if (actor.Camp !== Camp.Hero) continue;
      const { node, width, height } = figure;
      if (Math.abs(point.x - node.x) < Math.max(width, 100) / 2 && point.y > node.y - 20 && point.y < node.y + height) {
        return actor;
      }
    }
    return null;
  }

  private refreshPlaces(): void {
    if (!this.eye.isChoosing) return;
    this.FightPosMap.Refresh([...this.figures.values()]);
    this.eye.fitToScreen();
  }

  enters(actor: Actor): void {
    if (this.figures.has(actor)) return;
    const key = PoolManager.Prefix_FightActorPath + FIGURES[actor.Camp];
    const node = PoolManager.Instance.CreateItemByKey(key);
    const figure = node?.getComponent(FightFigure);
    if (!node || !figure) return;
    node.name = FIGURES[actor.Camp] + actor.PID;
    this.ndActorPool.addChild(node);
    figure.Init(actor);
    figure.onDressed = () => this.refreshPlaces();
    this.figures.set(actor, figure);
    rehearseSounds(actor);
    this.banner?.Expect(actor);
    this.refreshPlaces();
    this.eye.follow();
  }

  moves(actor: Actor): void {
    this.figures.get(actor)?.standAtPlace();
    this.refreshPlaces();
  }

  leaves(actor: Actor): void {
    this.putAway(actor);
    this.refreshPlaces();
  }

  private putAway(actor: Actor): void {
    const figure = this.figures.get(actor);
    this.figures.delete(actor);
    if (!figure) return;
    this.eye.follow();
    figure.Clear();
    PoolManager.Instance.RemoveItemByKey(PoolManager.Prefix_FightActorPath + FIGURES[actor.Camp], figure.node);
  }

  begins(): void {
    this.eye.isChoosing = false;
    this.FightPosMap.HidePointsUI();
    this.eye.turn(0.3);
    this.freeGround.seatCat(Math.min(...[...this.figures.keys()].map(({ StandPos }) => StandPos.y)));
    for (const figure of this.figures.values()) figure.ShowHpBar();
    this.m_air.node.active = this.speed < HASTE;
  }

  // Blows

  windsUp(actor: Actor, _skillID: number, seconds: number): void {
    this.figures.get(actor)?.windUp(seconds);
  }

  castBegins(cast: BaseSkill): void {
    const { row, sender } = cast;
    // Whose turn it is stands in front until it is over.
    if (!BattleManager.Instance.skills.IsIntroduced(sender)) this.figures.get(sender)?.stepBack();
    playRelease(row);
    if (!row.FlyEffectPrefab) return;
    const key = ResUtils.GetFightEffectPrefabPath(row.FlyEffectPrefab);
    const ways = cast.tracks.length || 1;
    const flight: Flight = [];
    for (let way = 0; way < ways; way++) {
      const node = this.missiles.enter(key);
      const effect = node?.getComponent(SkillFlyEffect);
      if (!node || !effect) continue;
      node.pace = isGift(cast) ? giftTime : timeOfArt();
      const track = this.seen(cast, way);
      const size = (row.FlyEffectScale || 1) * (isGift(cast) ? this.freeGround.sizeOfGifts : 1);
      const standsFacing = row.TrackType === TrackType.FixPoint_NoRotate && sender.Camp === Camp.Monster;
      node.setScale(standsFacing ? -size : size, size);
      effect.Init(row, this.seatsOf(cast, node, track));
      // A beam is as long as its way.
      const width = Number.parseFloat(row.FlyEffectSize);
      if (row.TrackType === TrackType.FixPointLine && track) effect.SetUIFlyEffectScale(track.reach / width);
      flight.push({ effect, track });
    }
    this.flights.set(cast, flight);
    this.showFlight(cast, flight);
  }

  /** The path of a bullet between the figures. */
  private seen({ tracks, aims, sender, row }: BaseSkill, way: number): Track | undefined {
    const [caster, target] = [sender, aims[way]].map((fighter) => this.figures.get(fighter)?.aside ?? 0);
    const track = tracks[way];
    return track && seenTrack(track, row, { caster, target });
  }

  /** Where those stand whom a cast reaches, from its own place: each gets what is drawn for his. */
  private seatsOf(cast: BaseSkill, { scaleX, scaleY }: Node, track?: Track): PuppetSeats {
    const { sender, targets } = cast;
    const end = (gift: BaseSkill) => {
      for (const { effect } of this.flights.get(gift) ?? []) effect.Clear();
    };
    const start = track?.at(0) ?? this.castPoint(sender);
    const seatAt = ({ x, y }: Point) => ({ x: (x - start.x) / scaleX, y: (start.y - y) / scaleY });
    const seats = targets.map((target) => {
      return [target.PID, seatAt(this.atFigure(target, target.GetEffectAttachPoint(EffectAttachPoint.Front), LOWER))];
    });
    // What crosses the whole field does so however few are left.
    const { x, y } = middleOfPlaces(sender.Camp === Camp.Hero ? Camp.Monster : Camp.Hero);
    const between = seatAt({ x: FIELD.width / 2, y: y + HEART });
    return {
      ...Object.fromEntries(seats),
      field: seatAt({ x, y: y + HEART }),
      between,
      cat: seatAt(this.freeGround.stageOf(cast, end)),
    };
  }

  /** A point of the fighter's body in the rules, where his figure has it: that may be smaller and further in. */
  private atFigure(fighter: Actor, { x, y }: Point, lower: number): Point {
    const { aside = 0, lack = 0 } = this.figures.get(fighter) ?? {};
    return { x: x + aside, y: y - lower * lack };
  }

  /** Where arts appear that only give something. */
  private castPoint(sender: Actor): Point {
    return this.atFigure(sender, sender.GetEffectAttachPoint(0), 0);
  }

  private showFlight(cast: BaseSkill, flight: Flight): void {
    const time = cast.elapsed + BattleManager.Instance.aheadOf(cast);
    const { TrackType: type, FixPointPosType: stands } = cast.row;
    const isOnOne = type === TrackType.FixPoint_NoRotate && Number(stands) === FixPointPosType.Target;
    const [target] = isOnOne ? cast.targets : [];
    for (const { effect, track } of flight) {
      const bearing = track?.at(time) ?? { ...this.castPoint(cast.sender), angle: 0 };
      effect.moveTo({ ...bearing, ...(target && this.atFigure(target, bearing, LOWER)) });
    }
  }

  override OnUpdate(): void {
    for (const [cast, flight] of this.flights) this.showFlight(cast, flight);
    for (const { art, hits } of this.landings.splice(0)) playHit(art, hits.length > 0 && !hits.includes(true));
  }

  castHits(cast: BaseSkill): void {
    this.landings.push({ art: cast.row, hits: [] });
    if (isForAll(cast.row)) this.shake();
  }

  castEnds(cast: BaseSkill): void {
    for (const { effect } of this.flights.get(cast) ?? []) this.missiles.leave(effect.node);
    this.flights.delete(cast);
  }

  isHurt(actor: Actor, damage: DamageData): void {
    const figure = this.figures.get(actor);
    if (!figure) return;
    figure.showLife();
    this.limelight.reach(figure);
    const { Damage, IsMiss, IsCrit, HitEffectRes, HitEffectScale } = damage;
    if (damage.DamageSourceType === DamageSourceType.Skill) this.landings.at(-1)?.hits.push(!IsMiss);
    if (IsMiss) {
      this.showNumber(figure, DamageTipsType.Miss, 0);
      figure.lean();
      return;
    }
    const kind = Damage < 0 ? DamageTipsType.Heath : IsCrit ? DamageTipsType.Crit : DamageTipsType.NormalDamage;
    // A tester's blow is no art.
    const art = damage.SkillID ? ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, damage.SkillID) : null;
    const blow = {
      isStrike: art?.IsNormalAttack === 1,
      share: Math.min(1, Math.abs(Damage) / actor.MaxHp),
      isLast: actor.Hp <= 0,
    };
    const size = this.numberSize(blow, IsCrit);
    this.showNumber(figure, kind, Math.abs(Damage), size, IsCrit && this.hasRoomForStar(art));
    const effect = EffectType[HitEffectRes as keyof typeof EffectType];
    const place = this.atFigure(actor, actor.GetEffectAttachPoint(damage.HitAttachPoint), 0.5);
    if (effect) this.showHit(effect, place, HitEffectScale);
    if (Damage > 0) figure.takeBlow(weightOf(blow), this.stopOf(damage, art));
    if (Damage > 0 && (IsCrit || blow.isLast || blow.share > HEAVY)) this.freeGround.startleCat(figure.node);
    this.dimLight(actor);
  }

  /** A number is as large as the bite that the blow takes. In haste the eye can only follow the arts. */
  private numberSize({ isStrike, isLast, share }: Blow, isCritical: boolean): number {
    // A critical one has a star round it.
    if (isLast) return isCritical ? 1.2 : 1.5;
    if (isStrike && !isCritical) return this.speed >= HASTE ? 0.6 : 0.75;
    return 1 + Math.min(0.6, 2 * share);
  }

  /** Several great stars at once would hide what struck: one says it for all. */
  private hasRoomForStar(art: SkillAttackRow | null): boolean {
    const now = clock.now();
    const isSaid = art !== null && MANY.includes(Number(art.AttackTargetType)) && now - this.starAt < AT_ONCE;
    if (!isSaid) this.starAt = now;
    return !isSaid;
  }

  /** Seconds for which a fighter freezes under a blow: the faster the fight, the fewer blows do that. */
  private stopOf({ IsCrit }: DamageData, art: SkillAttackRow | null): number {
    if (this.speed >= HASTE) return 0;
    if (art && isForAll(art)) return 0.1;
    if (IsCrit) return 0.08;
    return this.speed > 1 || !art || art.IsNormalAttack ? 0 : 0.05;
  }

  private get speed(): number {
    return BattleManager.Instance.FightSpeed / PACE_OF_SPEED;
  }

  /** The light dims when the last enemy is nearly beaten. */
  private dimLight({ Camp: camp, Hp, MaxHp }: Actor): void {
    const foes = this.standing.filter(({ actor }) => actor.Camp === Camp.Monster);
    if (camp !== Camp.Monster || foes.length !== 1 || Hp > MaxHp / 4 || this.m_dusk.opacity) return;
    run(this.m_dusk, fadeTo(0.4, DUSK));
  }

  private showHit(type: EffectType, place: Point, scale: number): void {
    const key = EffectManager.Instance.GetPrefabPath(type);
    const node = this.hits.enter(key);
    if (!node) return;
    node.getComponent(CommonEffect)?.Init({ Key: key, AnimName: EffectType[type] }, () => this.hits.leave(node));
    node.position = place;
    node.scale = scale;
  }

  private showNumber(figure: FightFigure, kind: DamageTipsType, amount: number, scale = 1, hasStar = false): void {
    const node = this.numbers.enter(DAMAGE_TIPS);
    const item = node?.getComponent(UIDamageTipsItem);
    if (!node || !item) return;
    const { x, y } = figure.roomForNumber();
    // What heals hangs over the head: its number rises in front of the body. Others rise over the health bar.
    const height = kind === DamageTipsType.Heath ? 16 : figure.height + OVER_BAR;
    node.setPosition(figure.node.x + x, figure.node.y + height + y);
    const { view, edges } = this.eye;
    // Seen from nearby, numbers grow less than fighters, or they would hide them.
    item.Init(kind, amount, () => this.numbers.leave(node), scale / Math.sqrt(view.scale), hasStar);
    // Great numbers are broader than the way from the last column to the edge.
    const room = item.width / 2 + RIM;
    node.x = Math.min(Math.max(node.x, edges.left + room), edges.right - room);
    // None rises behind the scroll.
    if (this.banner) node.y = Math.min(node.y, (this.banner.Ceiling - view.y) / view.scale - item.reach);
  }

  falls(actor: Actor): void {
    const figure = this.figures.get(actor);
    if (!figure) return;
    const farewell = new UIEffect();
    this.ndEffectPool.addChild(farewell);
    farewell.setPosition(figure.node.x, figure.node.y);
    farewell.Init(ResUtils.GetFightEffectPrefabPath('Die'));
    farewell.PlayAnimation('animation', false);
    farewell.RemoveSelfOnComplete();
    figure.fall(() => this.putAway(actor));
    this.lastFall = figure.node.position;
    if (actor.Camp === Camp.Hero) this.lastStand = figure.node.position;
    else if (actor.MonsterType === MonsterType.Boss) this.shake();
    // While the field stands still nobody could turn back.
    if (BattleManager.Instance.skills.CurSkillFeature) return;
    const friends = [...this.figures.values()].filter((one) => one !== figure && one.actor.Camp === actor.Camp);
    const away = (one: FightFigure) => Math.abs(one.node.y - figure.node.y);
    friends.sort((one, other) => away(one) - away(other))[0]?.lookRound();
  }

  /** Only the picture behind the fighters trembles: they keep their places. */
  private shake(): void {
    const now = clock.now();
    if (this.speed >= HASTE || now - this.shakenAt < STILL || system.wantsLessMotion()) return;
    this.shakenAt = now;
    const { m_scenery: node } = this;
    node.stopActions();
    node.setPosition(0, 0);
    run(node, moveBy(0.03, 6, 0), moveBy(0.06, -12, 0), moveBy(0.06, 10, 0), moveBy(0.03, -4, 0));
  }

  // Buffs

  buffBegins(buff: BaseBuff): void {
    const figure = this.figures.get(buff.receiver);
    if (!figure) return;
    figure.addBuff(buff);
    this.limelight.reach(figure);
  }

  buffEnds(buff: BaseBuff): void {
    this.figures.get(buff.receiver)?.removeBuff(buff);
  }

  // Great arts

  cutInBegins(cutIn: CutIn): void {
    const figure = this.figures.get(cutIn.caster);
    if (!figure) return;
    if (!cutIn.takesTurns) {
      this.banner?.Announce(cutIn, figure);
      return;
    }
    this.limelight.begin(figure);
    this.banner?.Hang(cutIn, figure);
  }

  cutInEnds(cutIn: CutIn): void {
    this.banner?.Finish();
    this.limelight.end();
    this.figures.get(cutIn.caster)?.stepBack();
  }

  private get banner(): UIFightSkillFeature | null {
    return UIManager.Instance.FindWindow(WindowID.UIFightSkillFeature);
  }

  // The end

  /** The last blow takes its time. Then heroes are glad, from the front to the back; foes do not gloat. */
  private end(): void {
    const state = BattleManager.Instance.GetFightLogic()?.GetFSMState();
    const left = this.standing;
    // The fight may have ended while an art was being announced.
    this.banner?.Finish();
    this.limelight.end();
    playMusicAt(SILENCE.share, 'end');
    this.scheduleOnce(() => playMusicAt(1, 'end'), SILENCE.seconds);
    run(this.m_dusk, fadeTo(0.3, 0));
    if (state === 'Win') {
      this.celebrate();
      left.sort((one, other) => one.node.y - other.node.y);
      for (const [index, figure] of left.entries()) figure.cheer(0.35 + 0.08 * index);
    } else if (state === 'Fail') {
      this.m_bowl.setPosition(this.lastStand.x, this.lastStand.y + 10);
      run(this.m_bowl, wait(0.4), fadeTo(0.2, 255));
    }
    for (const figure of this.figures.values()) {
      // The last blow may have fallen while he stood in front, or in the middle of a swing.
      figure.stepBack();
      figure.slowDown(0.3);
      figure.HideHpBar(0.85);
    }
  }

  /** The last fall is seen from nearby, and the house that is won hops for joy. */
  private celebrate(): void {
    if (system.wantsLessMotion()) return;
    this.eye.closeIn(this.lastFall);
    run(this.m_sights, wait(0.6), moveBy(0.1, 0, 24), moveBy(0.1, 0, -24));
  }
}
