/** What flies through the air in a fight, and what it does where it lands. */
import { AttackTargetType, BuffAttackTargetType, EffectAttachPoint, SkillType } from '../kinds/fights';
import { type LookStory, looks } from '../story';
import { animations } from '../story/lookWords';
import type { Written } from '../written';

/** Seconds for which the field stands still while an art is announced. */
const announcement: Record<LookStory['cutin'], number | ''> = { no: '', short: 0.7, grand: 1.4 };

/** Strikes have slot 0, arts the slot of the skill or trick. */
export function lookOf(key: string, slot: number): LookStory {
  const [look, ...others] = looks.filter((one) => one.key === key && one.slot === slot);
  if (!look) throw new Error(`looks.tsv does not say how art ${slot} of ${key} looks`);
  if (others.length > 0) throw new Error(`looks.tsv says twice how art ${slot} of ${key} looks`);
  const { FlyEffectKey: file, FlyEffectAnimation: animation } = look.cells;
  if (animation && !(animation in (animations[file ?? ''] ?? {}))) {
    throw new Error(`looks.tsv: art ${slot} of ${key} looks for ${animation} in ${file}, where it is not drawn`);
  }
  return look;
}

function shownAs(key: string, slot: number) {
  const { cutin, cells } = lookOf(key, slot);
  return {
    AttackTargetAttach: EffectAttachPoint.Front,
    AttackTargetOffset: '0;0',
    AttackInitOffset: '0;0',
    FlyEffectPrefab: 'SkillFlyEffect',
    HitAttachPoint: EffectAttachPoint.Front,
    CutInTime: announcement[cutin],
    ...cells,
  } as const;
}

/** The row of a fighter's ordinary strike: he throws what he holds. */
export const strikeRow = (key: string): Written<'SkillAttack'> => ({
  ...shownAs(key, 0),
  IsNormalAttack: 1,
  SkillType: SkillType.Attack,
  AttackTargetType: AttackTargetType.Target,
});

export interface Cast {
  key: string;
  slot: number;
  target: keyof typeof AttackTargetType;
  /** The cast only gives its buff and throws nothing. */
  isAbility?: boolean;
  /** Percent of the attack. */
  damage: number;
  buff?: number;
}

export const castRow = ({ key, slot, target, isAbility, damage, buff }: Cast): Written<'SkillAttack'> => ({
  ...shownAs(key, slot),
  IsNormalAttack: 0,
  SkillType: isAbility ? SkillType.Ability : SkillType.Attack,
  AttackTargetType: AttackTargetType[target],
  SkillDamage: damage || '',
  BuffID: buff ?? '',
  BuffTargetType: buff && !isAbility ? BuffAttackTargetType.Target : '',
});
