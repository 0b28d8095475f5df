// The amounts at the end of a row: what moved, and what it was worth then.
import { selectHistoricFiatRates } from '@velto-common/fiat-rates';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import type { AccountTransaction, TokenTransfer } from '@velto-common/wallet-types';
import { getFiatRateKey, getHistoricRate, isNftTokenTransfer } from '@velto-common/wallet-utils';
import { HStack, Text } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
  CryptoToFiatAmountFormatter,
  convertTokenValueToDecimal,
  TokenToFiatAmountFormatter,
} from '@velto-native/formatters';
import type { ColorToken } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { getCoinChange } from './coinChange';
import { getNftPieces } from './nftPieces';

export const selectTransactionRate = (
  state: RootState,
  { symbol, blockTime }: Pick<AccountTransaction, 'symbol' | 'blockTime'>,
  contract?: string,
): number | undefined =>
  getHistoricRate(
    selectHistoricFiatRates(state),
    getFiatRateKey(symbol, selectBaseCurrency(state), contract),
    blockTime,
  ) || undefined;

type Sign = 'positive' | 'negative' | '';
const SIGNS = { positive: '+', negative: '\u2212', '': '' };

type SignedProps = { sign: Sign; value: string; children: ReactNode };
/** Nothing has no sign, and dust is written as "less than". */
const LEAST_WITH_SIGN = 0.00001;

/** Received is ours and so in colour; red is for danger, and spending is none. */
const Signed = ({ sign, value, children }: SignedProps) => (
  <HStack alignItems="center">
    <Text variant="body-md-strong" color={colorOf(sign)} maxFontSizeMultiplier={MOST_GROWTH}>
      {Number(value) < LEAST_WITH_SIGN ? '' : SIGNS[sign]}
    </Text>
    {children}
  </HStack>
);

const colorOf = (sign: Sign): ColorToken =>
  sign === 'positive' ? 'contentBrand' : 'contentPrimary';
/** A part of an amount is another amount: all of it has to fit. */
const MOST_GROWTH = 1.5;
const amountProps = (sign: Sign) => ({
  variant: 'body-md-strong' as const,
  color: colorOf(sign),
  textAlign: 'right' as const,
  maxFontSizeMultiplier: MOST_GROWTH,
  style: { flexShrink: 1 },
});
const valueProps = {
  variant: 'body-sm',
  color: 'contentSecondary',
  numberOfLines: 1,
  useHistoricRate: true,
} as const;

export function CoinValues({ transaction }: { transaction: AccountTransaction }) {
  const { symbol } = transaction;
  const historicRate = useSelector((state) => selectTransactionRate(state, transaction));
  const { amount, sign } = getCoinChange(transaction);
  return (
    <>
      <Signed sign={sign} value={amount}>
        <CompactCryptoAmountFormatter {...amountProps(sign)} value={amount} symbol={symbol} />
      </Signed>
      {!isTestnet(symbol) && historicRate !== undefined && (
        <CryptoToFiatAmountFormatter
          {...valueProps}
          value={amount}
          symbol={symbol}
          historicRate={historicRate}
          isBalance
        />
      )}
    </>
  );
}

const transferSigns: Partial<Record<TokenTransfer['type'], Sign>> = {
  sent: 'negative',
  recv: 'positive',
};

type TokenValuesProps = { transaction: AccountTransaction; transfer: TokenTransfer };

export function TokenValues({ transaction, transfer }: TokenValuesProps) {
  const { symbol } = transaction;
  const { contract, amount, decimals, type } = transfer;
  const historicRate = useSelector((state) => selectTransactionRate(state, transaction, contract));
  const sign = transferSigns[type] ?? '';
  if (isNftTokenTransfer(transfer))
    return (
      <Text variant="body-md-strong" numberOfLines={1}>
        {getNftPieces(transfer)}
      </Text>
    );
  const value = convertTokenValueToDecimal(amount || '0', decimals);
  return (
    <>
      <Signed sign={sign} value={value}>
        <CompactTokenAmountFormatter
          {...amountProps(sign)}
          networkSymbol={symbol}
          contractAddress={contract}
          value={asDecimalTokenAmount(value)}
        />
      </Signed>
      {historicRate !== undefined && (
        <TokenToFiatAmountFormatter
          {...valueProps}
          value={value}
          symbol={symbol}
          contract={contract}
          historicRate={historicRate}
        />
      )}
    </>
  );
}
