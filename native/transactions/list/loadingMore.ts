type Request = { requestedCount: number; visibleCount: number; pageSize: number };

/** One page more than there is to see, or than was asked for already. */
export const getNextRequestedTransactionCount = ({
  requestedCount,
  visibleCount,
  pageSize,
}: Request): number => Math.max(requestedCount, visibleCount) + pageSize;

/** The page that follows `count` transactions; the first is 1. */
export const getOlderHistoryPage = (count: number, pageSize: number): number =>
  Math.floor(count / pageSize) + 1;
