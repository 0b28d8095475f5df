import { getOtcProvidersByCountry, type TradingType, useFetchOtc } from '@velto-common/trading';
import { BannerFull } from '@velto-native/atoms';
import { useFormContext, useFormState } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import { CRYPTO_MAX_FORM_TYPE } from './amountInputs';
import { useTradingTabs } from './tabs';

type Values = {
  fiatValue?: string;
  fiatStringAmount?: string;
  fiatCurrency?: string;
  country?: { value?: string };
};

function isLarge(amount: string | undefined, minimum: string | undefined): boolean {
  return !!amount && minimum !== undefined && Number(amount) >= Number(minimum);
}

/** Large orders get better terms from people than from forms. */
export function ConciergeAlert({ tradingType }: { tradingType: TradingType }) {
  const { data } = useFetchOtc();
  const { setActiveTab } = useTradingTabs();
  const { getValues } = useFormContext<Values>();
  const { errors } = useFormState();
  const { fiatValue, fiatStringAmount, fiatCurrency = '', country } = getValues();
  const isBuy = tradingType === 'buy';
  const isDue =
    isLarge(isBuy ? fiatValue : fiatStringAmount, data?.minFiatLimits[fiatCurrency]) ||
    errors.cryptoValue?.type === CRYPTO_MAX_FORM_TYPE;
  if (!isDue || !getOtcProvidersByCountry(data, country?.value).length) return null;
  const kind = isBuy ? 'Buy' : 'Sell';
  return (
    <BannerFull
      intent="info"
      iconName="handshake"
      title={<Translation id={`moduleTrading.tradingScreen.concierge.alert.label${kind}`} />}
      primaryButtonLabel={
        <Translation id={`moduleTrading.tradingScreen.concierge.alert.cta${kind}`} />
      }
      onPressPrimaryButton={() => setActiveTab('concierge')}
      testID="@trading/concierge-alert"
    />
  );
}
