import { buildPackage, type ConfigPackage } from '../package';
import { Findings } from './Findings';
import { checkFighters } from './fighters';
import { checkGuide } from './guide';
import { checkJianghu } from './jianghu';
import { namesIn } from './names';
import { checkReferences } from './references';
import { checkReleased, meaningsOf } from './released';
import { checkShop } from './shop';
import { checkTexts } from './texts';
import { checkTowns } from './towns';
import { checkValues } from './values';

const checks: ((config: ConfigPackage, findings: Findings) => void)[] = [
  checkReferences,
  checkValues,
  checkTexts,
  checkTowns,
  checkFighters,
  checkGuide,
  checkJianghu,
  checkShop,
  (config, findings) => checkReleased(meaningsOf(config), findings),
];

/** Checks all tables: that a player never gets stuck, and that nothing that is promised gets lost. */
export function checkContent(config = buildPackage()): Findings {
  const findings = new Findings(namesIn(config));
  for (const check of checks) {
    const { tables, missing } = watched(config);
    try {
      check(tables, findings);
    } catch (error) {
      // Checks take many rows for granted, and can't go on without one.
      const row = missing();
      if (row) findings.expect(false, `There is no ${row}, which the game takes for granted`);
      else findings.expect(findings.faults.length > 0, `A check breaks off: ${error}`);
    }
  }
  return findings;
}

/** The tables, and whether the row that was asked for last is missing. */
function watched(config: ConfigPackage): { tables: ConfigPackage; missing: () => string | undefined } {
  let lost: string | undefined;
  const sheets = Object.entries(config).map(([name, sheet]) => {
    const get = (rows: Record<string, unknown>, id: string) => {
      lost = id in rows ? undefined : `${name} ${id}`;
      return rows[id];
    };
    return [name, new Proxy(sheet, { get } as ProxyHandler<object>)];
  });
  return { tables: Object.fromEntries(sheets), missing: () => lost };
}
