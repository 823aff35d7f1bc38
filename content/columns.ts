type Sheets = Record<string, Record<string, object>>;

const isCell = (value: unknown): boolean => typeof value === 'string' || typeof value === 'number';

/**
 * The first row or cell that tables from elsewhere lack beside those of the release, or undefined. The rules and windows of
 * the release read all of its columns, texts in all languages included, and a row keeps its id for ever: other sheets and
 * saved games name it.
 */
export function missingCell(tables: Sheets, release: Sheets): string | undefined {
  for (const [sheet, rows] of Object.entries(tables)) {
    const known = release[sheet] ?? {};
    const lost = Object.keys(known).find((id) => !(id in rows));
    if (lost) return `${sheet} has no ${lost}`;
    const columns = Object.keys(Object.values(known)[0] ?? {});
    for (const [id, row] of Object.entries(rows)) {
      const cells: Record<string, unknown> = { ...row };
      const missing = columns.find((column) => !isCell(cells[column]));
      if (missing) return `${sheet} ${id} has no ${missing}`;
    }
  }
  return undefined;
}
