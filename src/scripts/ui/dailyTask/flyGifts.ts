import type { Node } from '@engine';
import type { Gift } from '@game/deeds/daily';
import { EffectManager } from '@game/Managers/EffectManager';
import { BigNumber } from 'bignumber.js';

/** Shows gifts on their way from the place where they were claimed. */
export function flyGifts(source: Node, gifts: readonly Gift[]): void {
  for (const { id, amount } of gifts) EffectManager.Instance.ShowFlyEffectByItemId(id, new BigNumber(amount), source);
}
