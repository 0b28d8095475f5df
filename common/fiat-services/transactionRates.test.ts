import { roundTimestampToNearestPastHour } from '@velto-common/wallet-utils';
import { expect, it } from 'vitest';
import { createFetchTransactionsRates, type HistoricRate } from './transactionRates';

it('looks up each hour of a history once', async () => {
  const rates: HistoricRate[] = [];
  const hour = roundTimestampToNearestPastHour(1_700_000_000);
  const fetchRates = createFetchTransactionsRates(async (_, timestamps) => ({
    tickers: timestamps.map((ts, index) => ({ ts, rates: { usd: index ? -1 : 7 } })),
  }));
  await fetchRates({ symbol: 'btc' }, [hour + 5, hour + 10, hour + 3600], 'usd', false, rates);
  expect(rates).toEqual([{ key: 'btc-usd', timestamp: hour, rate: 7 }]);
});
