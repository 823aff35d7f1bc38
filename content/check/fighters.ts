/*
 * Checks heroes, monsters, their skills and casts, and the line-ups they fight in. `checkFighters`
 * is the way in: it looks for a few rows first, then goes through the fighters, the wishes and
 * stars of heroes, the casts and at last the line-ups. Nothing is returned; each rule reports to
 * the shared `findings`, and a broken one does not stop those after it. A fault names its sheet
 * and id in the form "Hero 10002", which `Findings` needs in order to add the name.
 */
import {
  AttackTargetType,
  BuffDurationType,
  BuffEffectType,
  FixPointPosType,
  SkillScope,
  SkillTriggerType,
  SkillType,
  TrackType,
} from '../kinds/fights';
import type { ConfigPackage } from '../package';
import type { Cell, HeroRow, MonsterRow, Sheet } from '../rows';
import type { Findings } from './Findings';
import { entries } from './references';
import { expectRow } from './towns';

/** Kinds of targets that can't be found any more when their own fighter has fallen. */
const goneAtDeath: AttackTargetType[] = [
  AttackTargetType.Target,
  AttackTargetType.Enemy_Adjacency,
  AttackTargetType.Self,
  AttackTargetType.Friend_Adjacency,
];
/**
 * These need a speed to arrive, while the standing ones need to live long enough to hit.
 */
const flying: TrackType[] = [TrackType.Line, TrackType.CubicBezier];
/**
 * Only these may be placed at the middle of the enemies; the beam in `standing` may not.
 */
const turning: TrackType[] = [TrackType.FixPoint_Rotate, TrackType.FixPoint_NoRotate];
const standing: TrackType[] = [...turning, TrackType.FixPointLine];

/**
 * The levels of a skill are rows with consecutive ids, beginning at the id in the fighter's own
 * row. The upgrade list has one entry for each level, so its length tells how many rows must
 * exist.
 */
function checkSkills(config: ConfigPackage, findings: Findings, at: string, fighter: HeroRow | MonsterRow): void {
  const strikes = config.SkillAttack[fighter.AttackID]?.IsNormalAttack === 1;
  findings.expect(strikes, `${at} repeats a skill where he should strike`);
  let hadGap = false;
  for (const slot of [1, 2, 3] as const) {
    // An empty cell becomes 0 and means that the slot has no skill.
    const first = Number(fighter[`SkillID${slot}`]);
    const rises = entries(fighter[`SkillID${slot}Upgrade`]).map(Number);
    if (!first) {
      // Empty slots are fine at the end only: with slots 1 and 3 filled and 2 empty, the fault
      // comes at slot 3.
      hadGap = true;
      continue;
    }
    findings.expect(!hadGap, `${at}: an empty skill stands before skill ${slot}`);
    findings.expect(rises.length > 0, `${at}: skill ${slot} never opens`);
    rises.forEach((level, index) => {
      // A first id of 500 with three entries asks for rows 500, 501 and 502, with the levels 1, 2
      // and 3. A row that does not exist fails as well.
      const row = config.Skill[first + index];
      findings.expect(row?.Level === index + 1, `${at}: skill ${slot} has no level ${index + 1}`);
      // Equal neighbours fail too: 1;40;40 is refused at its third entry.
      findings.expect(index === 0 || level > rises[index - 1], `${at}: skill ${slot} does not rise in order`);
    });
  }
}

function checkCasts({ Skill, SkillAttack, Buff }: ConfigPackage, findings: Findings): void {
  for (const [id, cast] of Object.entries(SkillAttack)) {
    const at = `SkillAttack ${id}`;
    findings.expect(!!cast.BuffID || !cast.BuffTargetType, `${at} has a target for a buff, and no buff`);
    // An ability works through its buff alone, so the rules of flight and hitting below don't
    // concern it.
    if (cast.SkillType === SkillType.Ability) {
      findings.expect(!!cast.BuffID, `${at} does nothing`);
      continue;
    }
    const flies = flying.includes(cast.TrackType);
    const stands = standing.includes(cast.TrackType);
    findings.expect(cast.FlyEffectPrefab !== '', `${at} throws nothing, so it never hits`);
    findings.expect(flies || stands, `${at} has no way to its target`);
    findings.expect(!flies || Number(cast.MoveSpeed) > 0, `${at} does not move`);
    // Equal times are not enough: the effect has to outlast the moment of its hit.
    findings.expect(!stands || Number(cast.LiveTime) > Number(cast.HitTime), `${at} is gone before it hits`);
    const isAmongThem = cast.FixPointPosType === FixPointPosType.EnemiesCenter;
    findings.expect(!isAmongThem || turning.includes(cast.TrackType), `${at} does not find the middle of the enemies`);
    const isBeam = cast.TrackType === TrackType.FixPointLine;
    // `parseFloat` reads the number at the start of the text; an empty cell gives NaN, which fails
    // the comparison.
    findings.expect(!isBeam || Number.parseFloat(cast.FlyEffectSize) > 0, `${at} is a beam without a width`);
  }
  for (const [id, skill] of Object.entries(Skill)) {
    const cast = SkillAttack[Number(skill.AttackID)];
    // The keys are the words searched for in the skill's text. A missing cast leaves its values
    // undefined, so a text that mentions them is a fault. For `BuffValue` it is enough that the
    // cast has a buff.
    const told = { SkillDamage: cast?.SkillDamage, BuffValue: cast?.BuffID, TriggerValue: skill.TriggerValue };
    for (const [place, value] of Object.entries(told)) {
      findings.expect(!!value || !skill.Describle.includes(place), `Skill ${id} tells of a ${place} that it lacks`);
    }
    if (skill.Type === SkillScope.Building) {
      // Building skills need no cast, hence the early end. A value of exactly 1 counts as no
      // change.
      findings.expect(skill.TriggerValue > 1, `Skill ${id} changes nothing in a building`);
      continue;
    }
    findings.expect(!!cast, `Skill ${id} casts nothing`);
    // Matters only for skills triggered by death. Without a cast this holds, so that the gap is
    // reported once, by the check above.
    const reaches = skill.TriggerType !== SkillTriggerType.Dead || !goneAtDeath.includes(cast?.AttackTargetType);
    findings.expect(reaches, `Skill ${id} aims at a fighter who is gone by then`);
  }
  for (const [id, buff] of Object.entries(Buff)) {
    const heals = [BuffEffectType.AddHP, BuffEffectType.AddHPPer].includes(buff.BuffEffectType);
    findings.expect(
      buff.DurationType === BuffDurationType.EntireFight || Number(buff.Duration) > 0,
      `Buff ${id} lasts no time`,
    );
    // Healing comes in ticks, so even a buff for the entire fight needs both a number of times and
    // an interval.
    const ticks = Number(buff.TriggerTimes) > 0 && Number(buff.TriggerInterval) > 0;
    findings.expect(!heals || ticks, `Buff ${id} never heals`);
  }
}

/** Each place of a line-up has to be complete or empty, and at least one filled. */
function checkLineups(findings: Findings, name: string, sheet: Sheet<unknown>, columns: string[], mayBeEmpty = false) {
  for (const [id, row] of Object.entries(sheet)) {
    // The `#` gives way to the place: `Monster#ID` becomes `Monster3ID` for the third. Empty and
    // absent cells both read as 0.
    const seats = [1, 2, 3, 4, 5].map((place) =>
      columns.map((column) => Number((row as Record<string, Cell>)[column.replace('#', String(place))] || 0)),
    );
    const filled = seats.filter((cells) => cells.every((cell) => cell > 0)).length;
    // Cells 101, 2, 0 are half of a fighter; 0, 0, 0 is an empty place and passes.
    const half = seats.some((cells) => cells.some((cell) => cell > 0) && cells.some((cell) => cell === 0));
    findings.expect(!half, `${name} ${id}: half of a fighter`);
    findings.expect(filled > 0 || mayBeEmpty, `${name} ${id}: nobody to fight`);
  }
}

/** Checks that every fighter has skills that work, and every stage at least one enemy. */
export function checkFighters(config: ConfigPackage, findings: Findings): void {
  const { Hero, HeroStar, HeroLevelUp, Monster, MonsterLevelUp, LevelBuilding, Setting } = config;
  expectRow(findings, 'HeroStar', HeroStar, 1101);
  expectRow(findings, 'HeroLevelUp', HeroLevelUp, 1);
  expectRow(findings, 'MonsterLevelUp', MonsterLevelUp, 1);

  for (const [id, hero] of Object.entries(Hero)) {
    const at = `Hero ${id}`;
    findings.expect(hero.MaxStar >= hero.BeginStar, `${at} loses stars`);
    // `MaxStar` is the id of a HeroStar row, and the count of stars stands in that row. The limit
    // of two binds quality 3 and below.
    const twoPlaces = hero.Quality > 3 || HeroStar[hero.MaxStar].StarNum <= 2;
    findings.expect(twoPlaces, `${at}: rare heroes have two places for stars`);
    checkSkills(config, findings, at, hero);
  }
  // School and camp are looked for separately: a quality needs each of the three values somewhere,
  // not every pair of them.
  for (const quality of [3, 4, 5]) {
    for (const column of ['JobType', 'Camp'] as const) {
      for (const value of [1, 2, 3]) {
        const isFound = Object.values(Hero).some((hero) => hero.Quality === quality && hero[column] === value);
        findings.expect(isFound, `No hero of quality ${quality} has ${column} ${value}`);
      }
    }
  }
  for (const [id, monster] of Object.entries(Monster)) {
    checkSkills(config, findings, `Monster ${id}`, monster);
  }
  for (const [id, wish] of Object.entries(config.HeroExchange)) {
    // An empty school or camp in the wish accepts any hero; the quality always has to match.
    const fits = (hero: HeroRow) =>
      hero.Quality === wish.Quality &&
      (!wish.JobType || hero.JobType === wish.JobType) &&
      (!wish.Camp || hero.Camp === wish.Camp);
    findings.expect(Object.values(Hero).some(fits), `HeroExchange ${id}: there is no such hero`);
  }
  for (const [id, star] of Object.entries(HeroStar)) {
    // Stars are grouped in fives: 1 to 5 are group 1, 6 to 10 group 2. With a maximum of 8, a
    // count of 6 fits and a count of 5 does not; a maximum of 10 fits any count from 1.
    const group = (count: number) => Math.ceil(count / 5);
    const fits = star.MaxStar % 5 === 0 || group(star.MaxStar) === group(star.StarNum);
    findings.expect(star.StarNum >= 1 && fits, `HeroStar ${id}: its stars cannot be drawn`);
    for (const slot of [1, 2, 3, 4, 5] as const) {
      // Type and number have to be both present or both empty.
      const whole = !star[`Cost${slot}Type`] === !star[`Cost${slot}Num`];
      findings.expect(whole, `HeroStar ${id}: half of a price`);
    }
  }
  checkCasts(config, findings);

  const guards = ['Monster#ID', 'Monster#Star', 'Monster#Level'];
  // These names must match the sheet's columns letter for letter: a column that isn't found reads
  // as 0 and turns every filled place into half of a fighter.
  const houses = ['Monster#ID', 'Monster#Star', 'Monstet#Level'];
  // Houses with an `UnlockStyle` above 0 need at least one guard. The second call below takes all
  // houses and lets them stand empty, but still refuses half a fighter.
  const won = Object.entries(LevelBuilding).filter(([, house]) => house.UnlockStyle > 0);
  checkLineups(findings, 'LevelBuilding', Object.fromEntries(won), houses);
  checkLineups(findings, 'LevelBuilding', LevelBuilding, houses, true);
  checkLineups(findings, 'PVE1HuBiao', config.PVE1HuBiao, guards);
  checkLineups(findings, 'PVE2WuLin', config.PVE2WuLin, guards);
  checkLineups(findings, 'PVE5TiaoZhan', config.PVE5TiaoZhan, guards);
  checkLineups(findings, 'PVPLunJian', config.PVPLunJian, ['Hero#ID', 'Hero#Star', 'Hero#Level']);

  const places = ['A', 'B', 'C', 'D', 'E'].map((letter) => Setting[`Location${letter}`].Value);
  // A set drops repeated values, so fewer than five means that two places share a building.
  findings.expect(new Set(places).size === 5, 'Two places of the line-up open with the same building');
}
