import { nice } from '../economy/growth';
import { parameters } from '../economy/parameters';

/**
 * Attack and health of a fighter. Heroes and foes of the same level are equals. There is no defence, so that the damage
 * in an art's text is the number that rises over those whom it strikes.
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
