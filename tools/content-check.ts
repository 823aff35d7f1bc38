/** `npm run content:check` proves that the tables of the game hold together and that its road leads to the end. */
import '@engine/testing/withoutPage';

import { checkRoad } from '@balance/road';
import { checkContent } from '../content/check';

const findings = checkContent();
const days = checkRoad(findings);
const { faults, tests } = findings;
for (const fault of faults) console.error(fault);
console.log(
  faults.length > 0
    ? `${faults.length} faults in ${tests} tests`
    : `No fault in ${tests} tests. Three short visits a day lead to the end of the road in ${days.toFixed(0)} days.`,
);
if (faults.length > 0) process.exitCode = 1;
