/** Collects the faults that the checks find, and counts the checks. */
export class Findings {
  readonly faults: string[] = [];
  tests = 0;

  expect(holds: boolean, fault: string): void {
    this.tests++;
    if (!holds) this.faults.push(fault);
  }
}
