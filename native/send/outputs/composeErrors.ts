import { getDisplaySymbol } from '@velto-common/wallet-config';
import type { PrecomposedLevels, PrecomposedTransaction } from '@velto-common/wallet-types';
import type { Translate, TranslationKey } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';

type Reason = { id: TranslationKey; values?: Record<string, string> };

const errors = 'moduleSend.outputs.errors';

const REASONS: Record<string, TranslationKey> = {
  AMOUNT_IS_NOT_ENOUGH: `${errors}.notEnough`,
  'NOT-ENOUGH-FUNDS': `${errors}.notEnough`,
  'MISSING-UTXOS': `${errors}.notEnough`,
  UTXO_BALANCE_INSUFFICIENT: `${errors}.notEnough`,
  AMOUNT_NOT_ENOUGH_CURRENCY_FEE: `${errors}.notEnoughForFee`,
  AMOUNT_NOT_ENOUGH_CURRENCY_FEE_WITH_ETH_AMOUNT: `${errors}.notEnoughForFeeOf`,
  AMOUNT_IS_LESS_THAN_RESERVE: `${errors}.belowRecipientReserve`,
  KR_STELLAR_RECIPIENT_MISSING_TRUSTLINE: 'moduleSend.outputs.recipients.stellar.missingTrustline',
  'AMOUNT-BELOW-DUST': `${errors}.dust`,
  'TRANSACTION-TOO-LARGE': `${errors}.tooManyCoins`,
};

/** What stands in the way at every fee, whichever one is chosen. */
const ALWAYS = ['KR_STELLAR_RECIPIENT_MISSING_TRUSTLINE', 'AMOUNT_IS_LESS_THAN_RESERVE'];

const isError = (level?: PrecomposedTransaction) => level?.type === 'error';

export function getComposeError(
  levels: PrecomposedLevels,
  chosen: PrecomposedTransaction | undefined,
  symbol: NetworkSymbol,
): Reason | undefined {
  const all = Object.values(levels).filter((level) => level.type === 'error');
  const blocking = ALWAYS.flatMap((code) => all.find(({ error }) => error === code) ?? []);
  const [error] = isError(chosen) ? [...blocking, chosen] : blocking;
  if (error?.type !== 'error') return undefined;
  return {
    id: REASONS[error.error] ?? `${errors}.impossible`,
    values: { symbol: getDisplaySymbol(symbol), ...error.errorMessage?.values },
  };
}

export const translateReason = (translate: Translate, reason: Reason | undefined) =>
  reason && translate(reason.id, reason.values);
