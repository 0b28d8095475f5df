import type { RootState } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';

export const selectTradingAccountKeyByTradeType = (
  { trading }: RootState,
  tradeType: 'sell' | 'exchange',
): AccountKey | undefined => trading[tradeType].sendAccountKey;
