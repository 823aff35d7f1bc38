/** `npm run content:check` proves that the tables of the game hold together and that its road leads to the end. */
import '@engine/testing/withoutPage';

// Tables are read when they are imported. What is wrong in one of them is told without the way through the code.
const { checkContent } = await import('../content/check').catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
const { checkRoad } = await import('@balance/road');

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
