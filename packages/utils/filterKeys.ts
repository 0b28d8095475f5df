/** The entries whose key contains none of the ids. */
export const filterKeysByPartialMatch = <T>(
  record: Readonly<Record<string, T>>,
  ids: readonly string[],
): Record<string, T> =>
  Object.fromEntries(Object.entries(record).filter(([key]) => !ids.some((id) => key.includes(id))));
