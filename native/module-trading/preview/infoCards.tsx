/*
 * Builds the rows of a trade preview that tell what is paid or received in money, by which method,
 * through which provider and at what rate. TradingPreviewInfoCard arranges them in two cards and
 * takes the money amount straight from the quote. RateRow works out its price from the two sides
 * of the same quote, while provider details come from the store by exchange name and trade type.
 */
import { useSelector } from '@velto-common/redux-utils';
import {
  type BuyQuote,
  getChange,
  type SellQuote,
  selectTradingProviderByNameAndTradeType,
  type TradeType,
} from '@velto-common/trading';
import { IconCircle, RowsCard, VStack } from '@velto-native/atoms';
import { AmountText, AssetRow } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';
import { PaymentMethodDisplay, ProviderDisplay, TradeInfoRow, useTradeAmounts } from '../atoms';

type ProviderInfoRowProps = { exchange?: string; tradingType: TradeType; noBorder?: boolean };

export function ProviderInfoRow({ exchange, tradingType }: ProviderInfoRowProps) {
  // The store may not know this provider. The selector's empty result is then what the component
  // returns, and the row is left out.
  const provider = useSelector((state) =>
    selectTradingProviderByNameAndTradeType(state, exchange, tradingType),
  );
  return (
    provider && (
      <TradeInfoRow
        label={<Translation id="moduleTrading.tradingScreen.provider" />}
        testID="@trading/provider"
      >
        <ProviderDisplay logo={provider.logo} providerName={provider.companyName} />
      </TradeInfoRow>
    )
  );
}

/** The price of one coin has all fees in it, and can be compared with others. */
function RateRow({ quote, isFixed }: { quote: BuyQuote | SellQuote; isFixed: boolean }) {
  const { writeCoins, writeMoney } = useTradeAmounts();
  const { fromValue, toValue, isFromCrypto, fromCurrency, toCurrency } = getChange(quote);
  // Puts the coin side first whichever way the trade goes. Selling 0.5 coins for 20000 gives [0.5,
  // 20000] and a price of 40000; buying 0.002 coins for 100 swaps the pair to [0.002, 100] and
  // gives 50000.
  const [coins, money] = isFromCrypto ? [fromValue, toValue] : [toValue, fromValue];
  // The currencies must be swapped by the same test as the values, or the price would be written
  // with the coin's id in place of the currency.
  const [cryptoId, currency] = isFromCrypto
    ? [fromCurrency, toCurrency]
    : [toCurrency, fromCurrency];
  const price = Number(money) / Number(coins);
  // A missing amount makes the price NaN, and a division by zero coins makes it Infinity or NaN.
  // The row is dropped in these cases.
  if (!Number.isFinite(price)) return null;
  return (
    <TradeInfoRow
      label={<Translation id={`moduleTrading.preview.${isFixed ? 'fixedRate' : 'floatingRate'}`} />}
    >
      <AmountText
        variant="body-sm"
        value={`${writeCoins(cryptoId, '1')} = ${writeMoney(currency, String(price))}`}
      />
    </TradeInfoRow>
  );
}

type TradingPreviewInfoCardProps = {
  quote: BuyQuote | SellQuote;
  /**
   * This value also forms the text id of the payment method label, so a new trade type would need
   * a text of its own.
   */
  tradingType: 'buy' | 'sell';
  fiatAmountLabel: ReactNode;
  children?: ReactNode;
};

export function TradingPreviewInfoCard({
  quote,
  tradingType,
  fiatAmountLabel,
  children,
}: TradingPreviewInfoCardProps) {
  const { writeMoney } = useTradeAmounts();
  // The provider is read here just for its rate type. While it is unknown, the rate is labelled as
  // floating.
  const provider = useSelector((state) =>
    selectTradingProviderByNameAndTradeType(state, quote.exchange, tradingType),
  );
  const { paymentMethod, paymentMethodName, fiatCurrency, fiatStringAmount } = quote;
  // The money of a sale arrives, so its amount is marked "in"; a purchase gets no direction. The
  // caller's children follow the rate as the last rows of the second card.
  return (
    <VStack spacing="sp16">
      <RowsCard testID="@trading/preview/info">
        <AssetRow
          isLarge
          picture={<IconCircle name="money" />}
          title={fiatAmountLabel}
          amount={writeMoney(fiatCurrency, fiatStringAmount)}
          direction={tradingType === 'sell' ? 'in' : undefined}
          discreetMode="disabled"
        />
        {paymentMethod && (
          <TradeInfoRow label={<Translation id={`moduleTrading.preview.${tradingType}Method`} />}>
            <PaymentMethodDisplay
              paymentMethod={paymentMethod}
              paymentMethodName={paymentMethodName}
            />
          </TradeInfoRow>
        )}
      </RowsCard>
      <RowsCard>
        <ProviderInfoRow exchange={quote.exchange} tradingType={tradingType} />
        <RateRow quote={quote} isFixed={!!provider?.isFixedRate} />
        {children}
      </RowsCard>
    </VStack>
  );
}
