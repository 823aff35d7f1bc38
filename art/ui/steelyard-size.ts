/** How far the beam of the scales reaches from its ring, and the part of it along which the weight slides. */
export const steelyardSize = { left: 90, right: 372, above: 64, below: 24, groove: { from: 40, to: 326 } };
