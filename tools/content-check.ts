/** `npm run content:check` proves that the tables of the game hold together. */
import { checkContent } from '../content/check';

const { faults, tests } = checkContent();
for (const fault of faults) console.error(fault);
console.log(
  faults.length > 0 ? `${faults.length} faults in ${tests} tests` : `The tables hold together: ${tests} tests`,
);
if (faults.length > 0) process.exitCode = 1;
