import { buildPackage } from '../package';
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

/** Checks all tables: that a player never gets stuck, and that nothing that is promised gets lost. */
export function checkContent(config = buildPackage()): Findings {
  const findings = new Findings(namesIn(config));
  checkReferences(config, findings);
  checkValues(config, findings);
  checkTexts(config, findings);
  checkTowns(config, findings);
  checkFighters(config, findings);
  checkGuide(config, findings);
  checkJianghu(config, findings);
  checkShop(config, findings);
  checkReleased(meaningsOf(config), findings);
  return findings;
}
