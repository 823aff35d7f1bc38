import { nice } from '../economy/growth';
import { parameters } from '../economy/parameters';

/** Blows and health of a fighter. Heroes and foes of the same level are equals. */
export function body(level: number) {
  const growth = parameters.hero.strength ** (level - 1);
  return {
    Attack: nice(100 * growth, 3),
    Defense: nice(10 * growth, 3),
    HP: nice(1700 * growth, 3),
    AttackSpeed: 3,
  };
}
