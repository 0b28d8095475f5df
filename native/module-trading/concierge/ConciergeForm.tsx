import { useSelector } from '@velto-common/redux-utils';
import {
  getOtcProvidersByCountry,
  selectTradingCountry,
  type TradingOtcLink,
  useFetchOtc,
} from '@velto-common/trading';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { BannerInline, LinkRow, Loader, RowsCard, TitleHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { ProviderLogo, useTradeAmounts } from '../atoms';
import { TradingCountryRow, TradingTabFrame } from '../forms';
import { isSafePage } from '../provider/links';

const TEXTS = 'moduleTrading.tradingScreen.concierge';

function ProviderRow({ name, url, logo }: TradingOtcLink) {
  const openLink = useOpenLink();
  return (
    <LinkRow
      icon={<ProviderLogo logo={logo} providerName={name} size={32} />}
      title={name}
      note={<Translation id={`${TEXTS}.visit`} />}
      onPress={() => openLink(url)}
      testID={`@trading/concierge/${name}`}
    />
  );
}

/** Large orders are made with people: the form only tells with whom. */
export function ConciergeForm() {
  const { data, isLoading, isError, refetch } = useFetchOtc();
  const country = useSelector(selectTradingCountry);
  const currency = useSelector(selectBaseCurrency);
  const { writeMoney } = useTradeAmounts();
  const links = getOtcProvidersByCountry(data, country).filter(({ url }) => isSafePage(url));
  const [limitCurrency, limit] =
    data && currency in data.minFiatLimits
      ? [currency, data.minFiatLimits[currency] as string]
      : (Object.entries(data?.minFiatLimits ?? {})[0] ?? [currency, '0']);
  return (
    <TradingTabFrame type="concierge">
      {data && (
        <TitleHeader
          titleVariant="headline-sm"
          title={<Translation id={`${TEXTS}.title`} />}
          subtitle={
            <Translation
              id={`${TEXTS}.description`}
              values={{ amount: writeMoney(limitCurrency, limit) }}
            />
          }
        />
      )}
      {isLoading && <Loader />}
      {isError && (
        <BannerInline
          intent="critical"
          title={<Translation id="moduleTrading.form.failures.silent" />}
          buttonLabel={<Translation id="generic.buttons.tryAgain" />}
          onButtonPress={() => refetch()}
        />
      )}
      {data &&
        (links.length ? (
          <RowsCard>
            {links.map((link) => (
              <ProviderRow key={link.name} {...link} />
            ))}
          </RowsCard>
        ) : (
          <BannerInline intent="neutral" title={<Translation id={`${TEXTS}.none`} />} />
        ))}
      <VStack>
        <RowsCard>
          <TradingCountryRow tradingType="buy" />
        </RowsCard>
      </VStack>
    </TradingTabFrame>
  );
}
