import type { RootState } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';

/** The account that pays for the trade. */
export const selectTradingAccountKeyByTradeType = (
  { trading }: RootState,
  tradeType: 'sell' | 'exchange',
): AccountKey | undefined => trading[tradeType].sendAccountKey;
