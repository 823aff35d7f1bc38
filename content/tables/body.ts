import { nice } from '../economy/growth';
import { parameters } from '../economy/parameters';

/**
 * Blows and health of a fighter. Heroes and foes of the same level are equals. Nobody has a thick skin: what an art
 * promises is what rises over the heads of those whom it strikes.
 */
export function body(level: number) {
  const growth = parameters.hero.strength ** (level - 1);
  return {
    Attack: nice(100 * growth, 3),
    Defense: 0,
    HP: nice(1850 * growth, 3),
    AttackSpeed: 3,
  };
}
