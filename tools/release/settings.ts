import type { Plugin } from 'vite';
import { SETTINGS } from '../../src/scripts/Common/settings.ts';

const listed: readonly string[] = SETTINGS.map((name) => `VITE_${name}`);

/** Lets nothing of the building machine's environment into the scripts but the game's settings, letter by letter. */
export function onlySettings(): Plugin {
  return {
    name: 'only-settings',
    configResolved({ env }) {
      for (const name of Object.keys(env)) if (name.startsWith('VITE_') && !listed.includes(name)) delete env[name];
    },
  };
}
