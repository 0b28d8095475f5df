// Amounts of a transaction, and what they were worth when it was made.
import { useSelector } from '@velto-common/redux-utils';
import type { AccountTransaction, TokenTransfer } from '@velto-common/wallet-types';
import { getTxOperation } from '@velto-common/wallet-utils';
import { HStack, Text, type TextProps } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  CryptoToFiatAmountFormatter,
  convertTokenValueToDecimal,
  ExactCryptoAmountFormatter,
  ExactTokenAmountFormatter,
  TokenToFiatAmountFormatter,
} from '@velto-native/formatters';
import { selectTransactionRate } from '@velto-native/transactions';

type Variant = Pick<TextProps, 'variant'>;
type CoinProps = Variant & { amount: string; transaction: AccountTransaction };
type TokenProps = Variant & { tokenTransfer: TokenTransfer; transaction: AccountTransaction };

const signs = { positive: '+', negative: '\u2212' };
const fitting = {
  adjustsFontSizeToFit: true,
  textAlign: 'center',
  style: { flexShrink: 1 },
} as const;

const Sign = ({ operation, variant }: Variant & { operation?: keyof typeof signs }) =>
  operation ? <Text variant={variant}>{signs[operation]}</Text> : null;

export const TransactionDetailCryptoAmount = ({ amount, transaction, variant }: CoinProps) => (
  <HStack justifyContent="center" alignItems="center">
    <Sign operation={getTxOperation(transaction.type)} variant={variant} />
    <ExactCryptoAmountFormatter
      {...fitting}
      discreetMode="disabled"
      variant={variant}
      value={amount}
      symbol={transaction.symbol}
      isBalance={false}
    />
  </HStack>
);

export const useHasHistoricValue = (transaction: AccountTransaction, contract?: string): boolean =>
  useSelector((state) => selectTransactionRate(state, transaction, contract)) !== undefined;

export function TransactionDetailCryptoFiatAmount({ amount, transaction, ...props }: CoinProps) {
  const historicRate = useSelector((state) => selectTransactionRate(state, transaction));
  return (
    <CryptoToFiatAmountFormatter
      {...props}
      value={amount}
      symbol={transaction.symbol}
      historicRate={historicRate}
      useHistoricRate
    />
  );
}

const toWhole = ({ amount, decimals }: TokenTransfer) =>
  convertTokenValueToDecimal(amount || '0', decimals);

export const TransactionDetailTokenAmount = ({
  tokenTransfer,
  transaction,
  variant,
}: TokenProps) => (
  <HStack justifyContent="center" alignItems="center">
    <Sign operation={getTxOperation(tokenTransfer.type)} variant={variant} />
    <ExactTokenAmountFormatter
      {...fitting}
      discreetMode="disabled"
      variant={variant}
      value={asDecimalTokenAmount(toWhole(tokenTransfer))}
      networkSymbol={transaction.symbol}
      contractAddress={tokenTransfer.contract}
    />
  </HStack>
);

export function TransactionDetailTokenFiatAmount({
  tokenTransfer,
  transaction,
  ...props
}: TokenProps) {
  const { contract } = tokenTransfer;
  const historicRate = useSelector((state) => selectTransactionRate(state, transaction, contract));
  return (
    <TokenToFiatAmountFormatter
      {...props}
      value={toWhole(tokenTransfer)}
      symbol={transaction.symbol}
      contract={contract}
      historicRate={historicRate}
      useHistoricRate
    />
  );
}
