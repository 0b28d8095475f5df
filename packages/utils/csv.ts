const DELIMITERS = [',', ';', '\t', '|', '^'];

function mostFrequentDelimiter(text: string): string {
  let best = { delimiter: ',', count: 0 };
  for (const delimiter of DELIMITERS) {
    const count = text.split(delimiter).length - 1;
    if (count > best.count) best = { delimiter, count };
  }
  return best.delimiter;
}

/** Rows as records by key, or by position where there is no key. Quotes do not protect a delimiter. */
export function parseCSV(
  text: string,
  keys: readonly string[] = [],
  delimiter = mostFrequentDelimiter(text),
): Record<string, string>[] {
  const rows: Record<string, string>[] = [];
  for (const line of text.replace(/\r/g, '\n').replace(/\n\n/g, '\n').split('\n')) {
    if (!line) continue;
    const row: Record<string, string> = {};
    line.split(delimiter).forEach((raw, position) => {
      const cell = raw.replace(/^"/, '').replace(/"$/, '').trim();
      const key = keys[position];
      if (!key) row[position] = cell;
      // A header line names the columns: its cells are dropped.
      else if (!keys.includes(cell.toLowerCase())) row[key] = cell;
    });
    if (Object.keys(row).length) rows.push(row);
  }
  return rows;
}
