import type { TranslationKey } from '@velto-native/intl';

const errors = 'transactionManagement.precomposedTransaction.errors';

const TEXTS: Record<string, TranslationKey> = {
  AMOUNT_IS_NOT_ENOUGH: `${errors}.amountNotEnough`,
  'NOT-ENOUGH-FUNDS': `${errors}.amountNotEnough`,
  UTXO_BALANCE_INSUFFICIENT: `${errors}.amountNotEnough`,
  AMOUNT_NOT_ENOUGH_CURRENCY_FEE: `${errors}.amountNotEnoughCurrencyFee`,
  AMOUNT_NOT_ENOUGH_CURRENCY_FEE_WITH_ETH_AMOUNT: `${errors}.amountNotEnoughCurrencyFee`,
};

/** Why a payment can't be made at a fee. */
export const getComposeErrorText = (error: string | undefined): TranslationKey =>
  (error && TEXTS[error]) || `${errors}.other`;
