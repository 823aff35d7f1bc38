/** Fights, as blows that are exchanged, and the escort road that consists of them. */
import type { Cell, FighterLevel, FighterStar } from '../../rows';
import { type Game, grant, type OwnHero, setting } from './game';
import { announce } from './tasks';

interface Fighter {
  attack: number;
  defense: number;
  health: number;
  every: number;
  critRate: number;
  critDamage: number;
  missRate: number;
}

const fighter = (level: FighterLevel, star: FighterStar): Fighter => ({
  attack: level.Attack * star.AttackMultiple,
  defense: level.Defense * star.DefenceMultiple,
  health: level.HP * star.HPMultiple,
  every: Math.floor(level.AttackSpeed),
  critRate: level.CritRate,
  critDamage: level.CritDamage,
  missRate: level.MissRate,
});

/** The number that stands beside a fighter. */
const power = ({ attack, every, health }: Fighter): number => Math.ceil(((attack / every) * health) / 1000);
const powerOf = (side: Fighter[]): number => side.reduce((sum, one) => sum + power(one), 0);

const fighterOf = (game: Game, hero: OwnHero): Fighter =>
  fighter(game.config.HeroLevelUp[hero.level], game.config.HeroStar[hero.star]);

/** The strongest heroes, as many as there are places. */
export function lineup(game: Game): OwnHero[] {
  const ranked = [...game.heroes.values()].map((hero) => ({ hero, power: power(fighterOf(game, hero)) }));
  ranked.sort((one, other) => other.power - one.power);
  return ranked.slice(0, game.lineupPlaces.size).map(({ hero }) => hero);
}

/** A row with guards: a house or a stage. */
export type Guarded = object;

function guardsOf(game: Game, stage: Guarded): Fighter[] {
  const row = stage as Record<string, Cell>;
  return [1, 2, 3, 4, 5].flatMap((place) => {
    const star = row[`Monster${place}Star`];
    const level = row[`Monster${place}Level`] || row[`Monstet${place}Level`];
    return star && level ? [fighter(game.config.MonsterLevelUp[level], game.config.MonsterStar[star])] : [];
  });
}

export const ownPower = (game: Game): number => powerOf(lineup(game).map((hero) => fighterOf(game, hero)));
export const guardPower = (game: Game, stage: Guarded): number => powerOf(guardsOf(game, stage));

/** What the skills of either side amount to: so many times the attack, every so many seconds. */
const skills = { heroes: { every: 8, force: 2.2 }, guards: { every: 10, force: 1.6 } };

interface Standing extends Fighter {
  place: number;
  left: number;
  strikesIn: number;
  skillIn: number;
}

const STEP = 0.5;
const LONGEST = 300;

/** Power misleads when the numbers of fighters differ, so the blows are played out. */
export function fight(game: Game, stage: Guarded): { won: boolean; seconds: number } {
  const stand = (side: Fighter[], skill: { every: number }): Standing[] =>
    side.map((one, place) => ({
      ...one,
      place,
      left: one.health,
      strikesIn: 1 + 2 * game.chance(),
      skillIn: skill.every,
    }));
  const heroes = stand(
    lineup(game).map((hero) => fighterOf(game, hero)),
    skills.heroes,
  );
  const guards = stand(guardsOf(game, stage), skills.guards);

  const strike = (attacker: Standing, enemies: Standing[], force: number) => {
    const distance = (enemy: Standing) => Math.abs(enemy.place - attacker.place);
    const standing = enemies.filter((enemy) => enemy.left > 0).sort((one, other) => distance(one) - distance(other));
    const enemy = standing[0];
    if (!enemy || game.chance() < enemy.missRate) return;
    const crit = game.chance() < attacker.critRate ? 1 + attacker.critDamage : 1;
    enemy.left -= Math.max(1, attacker.attack * force - enemy.defense) * crit;
  };
  const act = (side: Standing[], enemies: Standing[], skill: { every: number; force: number }) => {
    for (const one of side) {
      if (one.left <= 0) continue;
      one.skillIn -= STEP;
      one.strikesIn -= STEP;
      if (one.skillIn <= 0) {
        one.skillIn = skill.every;
        one.strikesIn = one.every;
        strike(one, enemies, skill.force);
      } else if (one.strikesIn <= 0) {
        one.strikesIn = one.every;
        strike(one, enemies, 1);
      }
    }
  };
  const isStanding = (side: Standing[]) => side.some((one) => one.left > 0);

  // The clock of a fight runs twice as fast as the player's.
  for (let time = 0; time < LONGEST; time += STEP) {
    act(heroes, guards, skills.heroes);
    act(guards, heroes, skills.guards);
    if (!isStanding(guards)) return { won: true, seconds: time / 2 };
    if (!isStanding(heroes)) return { won: false, seconds: time / 2 };
  }
  return { won: false, seconds: LONGEST / 2 };
}

const FIRST_STAGE = 34001;
const LAST_STAGE = 34400;

export const escortStage = (game: Game) => game.config.PVE1HuBiao[game.escort.stage];

const rates: number[] = [0];

/** Hero tokens a minute, once the first stage is won. */
export function tokensPerMinute(game: Game): number {
  const won = game.escort.stage - FIRST_STAGE;
  if (won === 0) return 0;
  while (rates.length <= won) {
    rates.push(rates[rates.length - 1] + game.config.PVE1HuBiao[FIRST_STAGE + rates.length - 1].NormalReward);
  }
  return rates[won] + setting(game, 'BasicProduce1');
}

export function escortWorks(game: Game, seconds: number): void {
  if (game.escort.stage === FIRST_STAGE) return;
  const most = 60 * setting(game, 'HeroOffLineTime2') * game.heroes.size;
  game.escort.seconds = Math.min(most, game.escort.seconds + seconds);
}

export function collectEscortPay(game: Game): void {
  game.tokens += Math.floor((game.escort.seconds / 60) * tokensPerMinute(game));
  game.escort.seconds = 0;
  announce(game, { what: 'escortPay' });
}

export function winEscortStage(game: Game): void {
  const stage = escortStage(game);
  game.escort.stage = Math.min(LAST_STAGE, game.escort.stage + 1);
  grant(game, stage.LevelReward1Type, stage.LevelReward1Num);
  grant(game, stage.LevelReward2Type, stage.LevelReward2Num);
}

/** Two hours of pay at once, and every stage whose guards look weaker. */
export function quickEscort(game: Game): void {
  game.tokens += setting(game, 'QuickFightReward') * 60 * tokensPerMinute(game);
  const strength = ownPower(game);
  for (let fights = 0; fights < setting(game, 'QuickAutoFightTimes'); fights++) {
    if (game.escort.stage === LAST_STAGE || strength < guardPower(game, escortStage(game))) break;
    winEscortStage(game);
  }
  announce(game, { what: 'quickEscort' });
}
