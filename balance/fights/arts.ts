/**
 * `npm run content:arts` lets every hero and every foe show his arts in a fight, and compares what they did with what
 * players read of them in each language. Luck is left out. `npm run content:arts -- all` prints those that kept their word, too.
 */
import '@engine/testing/withoutPage';

import { keepPromises } from './promises';

const isTalkative = process.argv[2] === 'all';
const arts = keepPromises();
for (const { master, art, level, language, text, broken } of arts) {
  if (!isTalkative && !broken.length) continue;
  console.log(`${broken.length ? '✗' : '✓'} ${master}, ${art} ${level} (${language}): ${text}`);
  for (const line of broken) console.log(`    ${line}`);
}
const liars = arts.filter(({ broken }) => broken.length);
console.log(`${arts.length - liars.length} of ${arts.length} texts say what their arts did.`);
if (liars.length) process.exitCode = 1;
