const numbers = (key: string) => key.split('-').map(Number);

// The platform reads "2024-05-01" as midnight in London, which is still April in New York.

/** The day that a group of transactions stands for, such as "2024-05-01". */
export function parseTransactionDateKey(key: string): Date {
  const [year = 0, month = 1, day = 1] = numbers(key);
  return new Date(year, month - 1, day);
}

/** The first day of the month that a group of transactions stands for, such as "2024-05". */
export const parseTransactionMonthKey = parseTransactionDateKey;
