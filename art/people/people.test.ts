/*
 * Checks that the parts of each puppet among the people fit together: layers, pictures and
 * animations. The sources are turned into a table first, so that a failure names the path of its
 * hero or foe.
 */
import type { PuppetData } from '@engine/puppet/PuppetData';
import { describe, expect, it } from 'vitest';
import type { PuppetSource, Source } from '../pipeline/source';
import { people } from './assets';
import { moment } from './moving';

const puppets = people.filter((source: Source): source is PuppetSource => source.kind === 'puppet');

describe('every hero and foe', () => {
  it.each(puppets.map((source) => [source.path, source] as const))('%s moves', (_, source) => {
    const { layers, animations } = source.data() as PuppetData;
    const known = new Set<string>();
    for (const { name, parent } of layers) {
      // The layer's own name is added only afterwards, so it can hang neither from itself nor from
      // a later layer.
      if (parent !== undefined) expect(known, `what "${name}" hangs from comes first`).toContain(parent);
      known.add(name);
    }
    const pictures = [
      ...layers.map(({ picture }) => picture),
      ...Object.values(animations).flatMap(({ keys }) => keys.flatMap((key) => Object.values(key.pictures ?? {}))),
    ];
    const drawn = Object.keys(source.frames);
    // Layers without a picture are passed over.
    expect(pictures.filter((picture) => picture !== undefined && !drawn.includes(picture))).toEqual([]);
    expect(Object.keys(animations)).toEqual(['idle', 'walk', 'attack', 'hurt', 'die', 'dazed', 'win']);
    expect(animations.attack!.events).toMatchObject([{ name: 'hit' }]);
    expect(moment(source, 'walk', 0.2)).not.toEqual(moment(source, 'walk', 0));
  });
});
