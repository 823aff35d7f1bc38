/** `npm run check` runs all of these, also when one complains, and fails when any did. */
import { spawnSync } from 'node:child_process';

const CHECKS = ['tsc --noEmit -p .', 'biome check .', 'tsx tools/floors.ts', 'tsx tools/oldBrowsers.ts'];

// With a shell the names are found on every system.
const complaining = CHECKS.filter((check) => spawnSync(check, { shell: true, stdio: 'inherit' }).status !== 0);
if (complaining.length > 0) {
  console.error(`Faults were found by ${complaining.join(', ')}`);
  process.exitCode = 1;
}
