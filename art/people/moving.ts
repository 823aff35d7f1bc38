/** Draws a puppet at a moment, through the very player that moves it in the game. */
import type { PuppetData } from '@engine/puppet/PuppetData';
import { PuppetPlayer } from '@engine/puppet/PuppetPlayer';
import type { PuppetSource } from '../pipeline/source';

/**
 * Builds a new player for each call, so no earlier moment leaks in. At 0 seconds no step is taken,
 * but `arrange` is still needed before the matrices are read.
 */
export function moment({ frames, data }: PuppetSource, animation: string, seconds: number): string {
  const player = new PuppetPlayer(data() as PuppetData);
  player.play(animation);
  if (seconds > 0) player.step(seconds);
  player.arrange();
  // Matrices go by layer index, so each is paired with its layer before sorting by depth.
  return player.layers
    .map((layer, index) => ({ layer, matrix: player.matrices[index]!, picture: player.pictureOf(layer) }))
    .sort((one, other) => (one.layer.z ?? 0) - (other.layer.z ?? 0))
    .map(({ layer, matrix, picture }) => {
      const drawing = picture && frames[picture]?.().svg;
      // Moves the pivot to the origin first, so that the matrix turns the picture about it.
      const [x = 0, y = 0] = layer.pivot ?? [];
      return drawing ? `<g transform="matrix(${[...matrix].join(' ')}) translate(${-x} ${-y})">${drawing}</g>` : '';
    })
    .join('');
}
