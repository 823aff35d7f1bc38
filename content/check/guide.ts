import type { ConfigPackage } from '../package';
import type { Findings } from './Findings';

/**
 * What the code of each lesson expects: the number of steps, those where the player has to confirm, and the one where
 * he only watches. At all others the finger points at something.
 */
const lessons: Record<string, { steps: number; confirm: number[]; watch?: number }> = {
  Level01: { steps: 8, confirm: [0, 1, 2, 3] },
  Task: { steps: 3, confirm: [], watch: 0 },
  CollectCoin: { steps: 5, confirm: [0] },
  UpGradeBuild: { steps: 8, confirm: [0, 7] },
  OpenNextLevel: { steps: 4, confirm: [0, 1] },
  Battle: { steps: 7, confirm: [0], watch: 5 },
  BattleSuccess: { steps: 4, confirm: [2, 3] },
  DisPatch: { steps: 4, confirm: [0] },
  DisPatchTips: { steps: 1, confirm: [0] },
  Recruit: { steps: 7, confirm: [0], watch: 4 },
  RecruitTips: { steps: 1, confirm: [0] },
  UpGradeHero: { steps: 4, confirm: [0] },
  WorldChallenge: { steps: 3, confirm: [] },
  HeroGoFight: { steps: 2, confirm: [] },
  HubiaoToken: { steps: 1, confirm: [0] },
};

/** Checks that the guide's steps fit its code, and that the player can leave every lesson. */
export function checkGuide({ Guide }: ConfigPackage, findings: Findings): void {
  Object.entries(lessons).forEach(([name, { steps, confirm, watch }], index) => {
    const rows = Object.values(Guide).filter((row) => row.Group === index + 1);
    findings.expect(rows.length === steps, `Guide ${name} has ${rows.length} steps, not ${steps}`);
    rows.forEach((row, step) => {
      const at = `Guide ${name}, step ${step}`;
      const waits = confirm.includes(step);
      findings.expect(row.Name === name, `${at} bears another name`);
      findings.expect((row.IsShowAnyConfirmBtn === 1) === waits, `${at}: the button does not fit the step`);
      const points = !waits && step !== watch;
      findings.expect((row.IsShowFinger === 1) === points, `${at}: the finger does not fit the step`);
      findings.expect(row.IsPause !== 1, `${at} stops the world that it waits for`);
      findings.expect(row.IsSkip === 1, `${at} cannot be left`);
      findings.expect(!waits || row.GuideText !== '', `${at} asks to confirm silence`);
    });
  });
}
