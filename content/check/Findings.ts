/** Collects the faults that the checks find, and counts the checks. */
export class Findings {
  readonly faults: string[] = [];
  tests = 0;

  /** `names` tells who stands behind a row like "Skill 700111". */
  constructor(private readonly names: ReadonlyMap<string, string> = new Map()) {}

  expect(holds: boolean, fault: string): void {
    this.tests++;
    if (!holds) this.faults.push(fault.replaceAll(/\w+ \d+/g, (row) => this.named(row)));
  }

  private named(row: string): string {
    const name = this.names.get(row);
    return name ? `${row} (${name})` : row;
  }
}
