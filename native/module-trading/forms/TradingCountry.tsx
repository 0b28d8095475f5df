import type { CountryCode } from '@velto-common/geolocation';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  residenceActions,
  selectIsTradingSubdivisionMissing,
  selectTradingCountry,
  selectTradingResidence,
  type TradeType,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, LinkRow, Text, VStack } from '@velto-native/atoms';
import { useFormContext, useWatch } from '@velto-native/forms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import {
  CountryFlag,
  CountrySheet,
  CountrySubdivisionSheet,
  useCountryName,
  useCountrySubdivisionPickerControls,
} from '@velto-native/trading-residence';
import { useEffect, useState } from 'react';

type Option = { value?: string };

/** Some providers need to know the part of the country. The button stands inside a form with a country. */
export function TradingCountrySubdivisionPickerButton({ testID }: { testID?: string }) {
  const { showSheet } = useCountrySubdivisionPickerControls();
  const country = useWatch({ name: 'country' }) as Option | undefined;
  const subdivision = useWatch({ name: 'countrySubdivision' }) as Option | undefined;
  const isMissing = useSelector((state) =>
    selectIsTradingSubdivisionMissing(state, country?.value, subdivision?.value),
  );
  if (!isMissing) return null;
  return (
    <VStack spacing="sp8">
      <Button isFullWidth priority="secondary" onPress={showSheet} testID={testID}>
        <Translation id="tradingResidence.locationSettings.selectCountrySubdivisionButton" />
      </Button>
      <Text variant="body-sm" color="contentSecondary" textAlign="center">
        <Translation id="tradingResidence.locationSettings.selectCountrySubdivisionLabel" />
      </Text>
    </VStack>
  );
}

/** The residence is the same everywhere, so the form's country follows the stored one. */
export function useResidenceInForm(): void {
  const { setValue } = useFormContext();
  const country = useSelector(selectTradingCountry);
  const { country: stored, countrySubdivision } = useSelector(selectTradingResidence);
  const subdivision = stored === country ? countrySubdivision : null;
  useEffect(() => {
    setValue('country', { value: country });
    setValue('countrySubdivision', { value: subdivision ?? undefined });
  }, [country, subdivision, setValue]);
}

export function TradingCountryRow({ tradingType }: { tradingType: TradeType }) {
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const [isOpen, setIsOpen] = useState(false);
  const country = useSelector(selectTradingCountry) as CountryCode | undefined;
  const name = useCountryName(country);
  const choose = (chosen: CountryCode) => {
    dispatch(residenceActions.setResidence({ country: chosen, countrySubdivision: null }));
    analytics.report({
      type: events.tradingParameterChangedEvent.name,
      payload: { type: tradingType, parameter: 'country' },
    });
  };
  return (
    <>
      <LinkRow
        icon={
          country ? (
            <CountryFlag country={country} />
          ) : (
            <Icon name="house" color="contentSecondary" />
          )
        }
        title={name ?? <Translation id="moduleTrading.form.chooseCountry" />}
        note={<Translation id="moduleTrading.form.countryNote" />}
        onPress={() => setIsOpen(true)}
        testID="@trading/country"
      />
      <CountrySheet
        country={country ?? null}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        onSelect={choose}
      />
      <CountrySubdivisionSheet />
    </>
  );
}
