import { DEFAULT_PAYMENT, DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type { FormState } from '@velto-common/wallet-types';

/** Makes the form with which the call of a contract is composed. The amount is in whole coins. */
export const buildEarnComposeFormState = (
  address: string,
  amount: string,
  transactionData: string,
): FormState => ({
  ...DEFAULT_VALUES,
  outputs: [
    { ...DEFAULT_PAYMENT, address, amount, token: null, currency: { label: '', value: '' } },
  ],
  options: ['transactionData'],
  transactionData,
  selectedFee: 'normal',
});
