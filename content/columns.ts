type Sheets = Record<string, Record<string, object>>;

/**
 * The first cell that tables from elsewhere lack beside those of the release, or undefined. The rules and windows of the
 * release read all of its columns, texts in all languages included.
 */
export function missingCell(tables: Sheets, release: Sheets): string | undefined {
  for (const [sheet, rows] of Object.entries(tables)) {
    const [known = {}] = Object.values(release[sheet] ?? {});
    const columns = Object.keys(known);
    for (const [id, row] of Object.entries(rows)) {
      const missing = columns.find((column) => !(column in row));
      if (missing) return `${sheet} ${id} has no ${missing}`;
    }
  }
  return undefined;
}
