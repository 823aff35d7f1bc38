/**
 * `npm run content:check` proves that the tables of the game hold together, that its road leads to the end, and that
 * players' saved games keep their meaning. `-- GameJsonCfg.json` checks tables for a configuration server instead.
 */
import '@engine/testing/withoutPage';
import { readFileSync } from 'node:fs';

// Tables are read when they are imported. What is wrong in one of them is told with its line there, but without the way
// through the code.
const { checkContent } = await import('../content/check').catch((error: Error) => {
  const { message, stack = '' } = error;
  const [line] = stack.match(/content\/tables\/\w+\.ts:\d+/) ?? [];
  const what = error instanceof TypeError ? `something that this line asks for is in no table (${message})` : message;
  console.error(line ? `${line}: ${what}` : what);
  process.exit(1);
});
const { missingCell } = await import('@content/columns');
const { buildPackage } = await import('@content/package');
const { addNew, checkReleased, checkStoredNames, meaningsOf, meaningsOfKinds, readReleased } = await import(
  '@content/check/released'
);
const { checkRoad } = await import('@balance/road');
const { storedKinds } = await import('./storedKinds');
const { storedNames } = await import('./storedNames');

const release = buildPackage();
const [file] = process.argv.slice(2);
const served = file ? JSON.parse(readFileSync(file, 'utf8')) : {};
const missing = missingCell(served, release);
if (missing) {
  console.error(`${file}: ${missing}`);
  process.exit(1);
}

const tables = { ...release, ...served };
const findings = checkContent(tables);
const { faults } = findings;
const { error: tell } = console;
// With faulty tables the game stumbles at every step, and what is wrong with them is known already.
if (faults.length > 0) console.error = () => {};
checkReleased(meaningsOfKinds(storedKinds), findings);
checkStoredNames(storedNames(findings), findings);
let days = 0;
try {
  days = checkRoad(findings, tables);
} catch (error) {
  findings.expect(faults.length > 0, `The game breaks off on the road: ${error}`);
}
console.error = tell;
const { tests } = findings;
for (const fault of faults) console.error(fault);
console.log(
  faults.length > 0
    ? `${faults.length} of ${tests} tests failed`
    : `No fault in ${tests} tests. Three short visits a day lead to the end of the road in ${days.toFixed(0)} days.`,
);
const added = addNew(meaningsOf(tables), readReleased());
if (added) console.log(`Ids that no release has had: ${added}. "npm run content:release" notes them for the next.`);
process.exit(faults.length > 0 ? 1 : 0);
