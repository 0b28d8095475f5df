import { BigNumber } from '@korvel/utils';
import { type ExchangeQuote, getChange, type SellQuote } from '@velto-common/trading';
import { BannerInline } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useTradeAmounts } from '../atoms';

type WorseOfferBannerProps = { quote: SellQuote | ExchangeQuote; shownAmount?: string };

/** The provider gives less than the user has seen. A later offer can be as good as the first again. */
export function WorseOfferBanner({ quote, shownAmount }: WorseOfferBannerProps) {
  const { writeCoins, writeMoney } = useTradeAmounts();
  const { toValue, toCurrency, isToCrypto } = getChange(quote);
  if (!shownAmount || !new BigNumber(toValue).lt(shownAmount)) return null;
  const write = isToCrypto ? writeCoins : writeMoney;
  return (
    <BannerInline
      intent="warning"
      title={
        <Translation
          id="moduleTrading.worse"
          values={{ amount: write(toCurrency, toValue), before: write(toCurrency, shownAmount) }}
        />
      }
      testID="@trading/worse-offer"
    />
  );
}
