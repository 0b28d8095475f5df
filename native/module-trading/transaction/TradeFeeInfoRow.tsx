import { useSelector } from '@velto-common/redux-utils';
import { selectSendPrecomposedTx, selectSigning } from '@velto-common/send';
import type { TradingQuote } from '@velto-common/trading';
import type { AccountKey } from '@velto-common/wallet-types';
import { parseAccountKey } from '@velto-common/wallet-utils';
import { BoxSkeleton } from '@velto-native/atoms';
import { ExactCryptoAmountFormatter } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { TradeInfoRow } from '../atoms';
import { useComposeFailure } from './useComposeTradingTransaction';

type TradeFeeInfoRowProps = { trade: TradingQuote; accountKey: AccountKey; tradingType: string };

/** The network's fee is known once the transaction is composed. */
export function TradeFeeInfoRow({ trade: { orderId }, accountKey }: TradeFeeInfoRowProps) {
  const { networkSymbol } = parseAccountKey(accountKey);
  const transaction = useSelector(selectSendPrecomposedTx);
  const isOfTrade = useSelector((state) => selectSigning(state)?.purpose === orderId);
  const hasFailed = useComposeFailure(orderId) !== undefined;
  if (hasFailed) return null;
  return (
    <TradeInfoRow label={<Translation id="moduleTrading.tradeFee" />} testID="@trading/fee">
      {transaction && isOfTrade ? (
        <ExactCryptoAmountFormatter
          variant="body-sm"
          value={transaction.fee}
          symbol={networkSymbol}
          isBalance={false}
          discreetMode="disabled"
        />
      ) : (
        <BoxSkeleton width={96} height={16} />
      )}
    </TradeInfoRow>
  );
}
