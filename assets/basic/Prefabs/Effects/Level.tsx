/*
 * Ties the Effects/Level figure to the m_model field of CommonEffect.
 */
import { Figure, prefab } from '@engine';
import { CommonEffect } from '@game/effects/CommonEffect';

export default prefab(CommonEffect, (effect) => (
  <Figure bind={[effect, 'm_model']} name="Level" figure="Effects/Level" />
));
