/** What flies through the air in a fight, and what it does where it lands. */
import type { School } from '../story';
import type { Written } from '../written';

const targets = [
  '',
  'Target',
  'Enemy_Adjacency',
  'Enemy_HP_MAX',
  'Enemy_HP_MIN',
  'Enemey_FightPower_MIN',
  'Enemey_FightPower_MAX',
  'AllEneneis',
  'Self',
  'Friend_Adjacency',
  'Friend_HP_MIN',
  'Friend_HP_MAX',
  'Friend_FightPower_MIN',
  'Friend_FightPower_MAX',
  'AllFriends',
  'RandomFriend',
  'RandomEnemy',
];

const Track = { Line: 2, Standing: 6 };
const AmongTheEnemies = 3;
const BuffFor = { nobody: '', everybodyStruck: 2 } as const;

/** Units a second of fight time; a battlefield is about 600 wide. */
const FLIGHT = 900;

/** How the arts of a school look: one that flies, one that comes down on everybody, and the hit. */
const looks: Record<School, { flying: string; falling: string; hit: string }> = {
  internal: { flying: 'HalfMoonSlash', falling: 'Electricshock1', hit: 'AirHit1' },
  external: { flying: 'Fireball', falling: 'FireHit2', hit: 'YellowHit1' },
  poison: { flying: 'Poison1', falling: 'PoisonAttack2', hit: 'PoisonAttack1' },
};

/** Everything that a cast has in common with the others. */
const plain = {
  AttackTargetAttach: 3,
  AttackTargetOffset: '0;0',
  AttackInitOffset: '0;0',
  FlyEffectScale: 1,
  FlyEffectSize: '100;100',
  HitAttachPoint: 3,
  HitEffectScale: 1,
  LiveTime: 0,
} as const;

/** The strike that everybody repeats: he throws what he has at hand. */
export const strikeRow = (thing: string, school: School, spins: boolean): Written<'SkillAttack'> => ({
  ...plain,
  IsNormalAttack: 1,
  SkillType: 1,
  AttackTargetType: targets.indexOf('Target'),
  TrackType: Track.Line,
  MoveSpeed: FLIGHT,
  RotateSpeed: spins ? 720 : 0,
  FlyEffectPrefab: 'SkillFlyEffect',
  FlyEffectRes: thing,
  FlyEffectAnimationLoop: 0,
  HitEffectRes: looks[school].hit,
  ReleaseSound: 'Battle_Throw_Attack',
  HitSound: 'Battle_Palm_Attack',
});

export interface Cast {
  school: School;
  target: string;
  /** Gives its buff at once and throws nothing. */
  isAbility: boolean;
  damage: number;
  buff: number;
  helps: boolean;
  heals: boolean;
}

function abilityRow({ target, buff, helps, heals }: Cast): Written<'SkillAttack'> {
  const forFriends = helps ? 'Battle_Skill_Buff' : 'Battle_Skill_Debuff';
  return {
    ...plain,
    IsNormalAttack: 0,
    SkillType: 2,
    AttackTargetType: targets.indexOf(target),
    TrackType: 0,
    BuffID: buff,
    ReleaseSound: heals ? 'Battle_Restore_HP' : forFriends,
  };
}

export function castRow(cast: Cast): Written<'SkillAttack'> {
  if (cast.isAbility) return abilityRow(cast);
  const { school, target, damage, buff } = cast;
  const look = looks[school];
  const onEverybody = target === 'AllEneneis';
  return {
    ...plain,
    IsNormalAttack: 0,
    SkillType: 1,
    AttackTargetType: targets.indexOf(target),
    SkillDamage: damage,
    BuffID: buff,
    BuffTargetType: buff ? BuffFor.everybodyStruck : BuffFor.nobody,
    TrackType: onEverybody ? Track.Standing : Track.Line,
    FixPointPosType: onEverybody ? AmongTheEnemies : '',
    // A standing cast ends only by the clock, so it must live on until it has hit.
    HitTime: onEverybody ? 0.4 : '',
    LiveTime: onEverybody ? 1 : 0,
    MoveSpeed: FLIGHT,
    FlyEffectPrefab: 'SkillFlyEffect',
    FlyEffectKey: 'BattleEft',
    FlyEffectAnimation: onEverybody ? look.falling : look.flying,
    FlyEffectAnimationLoop: onEverybody ? 0 : 1,
    FlyEffectScale: onEverybody ? 2 : 1,
    HitEffectRes: look.hit,
    ReleaseSound: 'Battle_Skill_Attack',
    HitSound: 'Battle_Injured',
  };
}
