import { selectArePaymentRequestsEnabled } from '@velto-common/app-settings';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import type { SignArguments } from '@velto-common/send';
import type { Account } from '@velto-common/wallet-types';

type PaymentRequest = NonNullable<SignArguments['paymentRequests']>[number];

/** Families whose signing takes a provider's payment request along. */
const FAMILIES: readonly Account['networkType'][] = [
  'bitcoin',
  'ethereum',
  'ripple',
  'solana',
  'tron',
];

export const selectIsTradingSlip24Enabled = (
  state: RootState,
  account: Account | undefined,
  tradeType: 'sell' | 'exchange',
): boolean =>
  selectArePaymentRequestsEnabled(state) &&
  account !== undefined &&
  FAMILIES.includes(account.networkType) &&
  // The call of a decentralised exchange pays no provider.
  !(tradeType === 'exchange' && state.trading.exchange.selectedQuote?.isDex);

type Arguments = { tradeType: 'sell' | 'exchange'; account: Account };

/** What the provider has signed of this payment; nothing where nobody wants it. */
export const getPaymentRequestThunk = createThunk<PaymentRequest | undefined, Arguments>(
  '@trading/getPaymentRequest',
  async ({ tradeType, account }, { getState }) => {
    if (!selectIsTradingSlip24Enabled(getState(), account, tradeType)) return undefined;
    throw new Error('Payment requests are to come');
  },
);
