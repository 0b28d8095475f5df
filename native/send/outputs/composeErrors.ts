import { writeDecimal } from '@korvel/utils';
import { getDisplaySymbol, getNetworkType } from '@velto-common/wallet-config';
import type { PrecomposedLevels, PrecomposedTransaction } from '@velto-common/wallet-types';
import type { Translate, TranslationKey } from '@velto-native/intl';
import type { NetworkSymbol, NetworkType } from '@velto-networks/core';

export type Reason = {
  id: TranslationKey;
  values?: Record<string, string>;
  /** Said beside the recipient: no other amount would help. */
  isOfRecipient?: boolean;
};

const errors = 'moduleSend.outputs.errors';

const REASONS: Record<string, TranslationKey> = {
  AMOUNT_IS_NOT_ENOUGH: `${errors}.notEnough`,
  'NOT-ENOUGH-FUNDS': `${errors}.notEnough`,
  'MISSING-UTXOS': `${errors}.notEnough`,
  UTXO_BALANCE_INSUFFICIENT: `${errors}.notEnough`,
  AMOUNT_NOT_ENOUGH_CURRENCY_FEE: `${errors}.notEnoughForFee`,
  AMOUNT_NOT_ENOUGH_CURRENCY_FEE_WITH_ETH_AMOUNT: `${errors}.notEnoughForFeeOf`,
  REMAINDER_BELOW_RENT: `${errors}.networkReserve`,
  AMOUNT_IS_LESS_THAN_RESERVE: `${errors}.belowRecipientReserve`,
  RECIPIENT_HAS_NO_ROOM: `${errors}.recipientHasNoRoom`,
  RECIPIENT_REFUSES: `${errors}.recipientRefuses`,
  RECIPIENT_WANTS_NONE: `${errors}.recipientWantsNone`,
  KR_STELLAR_RECIPIENT_MISSING_TRUSTLINE: 'moduleSend.outputs.recipients.stellar.missingTrustline',
  'AMOUNT-BELOW-DUST': `${errors}.dust`,
  'TRANSACTION-TOO-LARGE': `${errors}.tooManyCoins`,
  'TOKEN-FROZEN': `${errors}.tokenFrozen`,
  'TOKEN-NEEDS-MEMO': `${errors}.tokenNeedsMemo`,
  'TOKEN-BOUND': `${errors}.tokenBound`,
  'TOKEN-REFUSED': `${errors}.tokenRefused`,
};

/** What a new account has to be opened with, in whole coins. */
const FIRST_PAYMENTS: Partial<Record<NetworkType, string>> = {
  ripple: '1',
  stellar: '1',
  solana: '0.0009',
};

const OF_RECIPIENT = [
  'KR_STELLAR_RECIPIENT_MISSING_TRUSTLINE',
  'RECIPIENT_REFUSES',
  'RECIPIENT_WANTS_NONE',
];

/** What stands in the way at every fee, whichever one is chosen. */
const ALWAYS = [...OF_RECIPIENT, 'AMOUNT_IS_LESS_THAN_RESERVE'];

const isError = (level?: PrecomposedTransaction) => level?.type === 'error';

/** What is said beside the tag, and not beside the amount. */
export const isTagNeeded = (levels: PrecomposedLevels = {}): boolean =>
  Object.values(levels).some(
    (level) => level.type === 'error' && level.error === 'DESTINATION_TAG_REQUIRED',
  );

export function getComposeError(
  levels: PrecomposedLevels,
  chosen: PrecomposedTransaction | undefined,
  symbol: NetworkSymbol,
  locale: string,
): Reason | undefined {
  const all = Object.values(levels).filter((level) => level.type === 'error');
  const blocking = ALWAYS.flatMap((code) => all.find(({ error }) => error === code) ?? []);
  const [error] = isError(chosen) ? [...blocking, chosen] : blocking;
  if (error?.type !== 'error' || isTagNeeded(levels)) return undefined;
  const { feeAmount, amount, ...values } = error.errorMessage?.values ?? {};
  const write = (amount = '') => writeDecimal(amount, { locale });
  return {
    id: REASONS[error.error] ?? `${errors}.impossible`,
    isOfRecipient: OF_RECIPIENT.includes(error.error),
    values: {
      symbol: getDisplaySymbol(symbol),
      amount: write(amount ?? FIRST_PAYMENTS[getNetworkType(symbol)]),
      feeAmount: write(feeAmount),
      ...values,
    },
  };
}

export const translateReason = (translate: Translate, reason: Reason | undefined) =>
  reason && translate(reason.id, reason.values);
