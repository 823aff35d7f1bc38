/** Collects what is wrong with the data, and counts how often it looked. */
export class Findings {
  readonly faults: string[] = [];
  tests = 0;

  expect(holds: boolean, fault: string): void {
    this.tests++;
    if (!holds) this.faults.push(fault);
  }
}
