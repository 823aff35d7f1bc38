/**
 * `npm run content:release` notes what the ids in the tables mean, so that `content:check` can tell when a later change
 * would give players' saved games another meaning. It belongs to each release. With `-- --anew` it forgets what ids meant
 * before, which is only right until the first release.
 */
import '@engine/testing/withoutPage';
import { Findings } from '@content/check/Findings';
import {
  addNew,
  checkReleased,
  checkStoredNames,
  meaningsOf,
  meaningsOfKinds,
  readReleased,
  writeReleased,
} from '@content/check/released';
import { buildPackage } from '@content/package';
import { storedKinds } from './storedKinds';
import { storedNames } from './storedNames';

const now = { ...meaningsOf(buildPackage()), ...meaningsOfKinds(storedKinds) };
const released = process.argv.includes('--anew') ? {} : readReleased();
const findings = new Findings();
checkReleased(now, findings, released);
const Stored = storedNames(findings);
checkStoredNames(Stored, findings, released.Stored);
for (const fault of findings.faults) console.error(fault);

if (findings.faults.length > 0) process.exit(1);

const added = addNew({ ...now, Stored }, released);
writeReleased(released);
console.log(`New ids in content/released.tsv: ${added}`);
// Some parts of the game keep timers.
process.exit();
