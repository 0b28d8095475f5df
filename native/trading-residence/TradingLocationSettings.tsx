import {
  type CountryCode,
  isKnownCountryCode,
  subdivisionsByCountry,
} from '@velto-common/geolocation';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  isCountrySubdivisionEmpty,
  residenceActions,
  selectTradingResidence,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, Select, TitleHeader, VStack } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { getLocales } from 'expo-localization';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { CountryPicker } from './CountryPicker';

type Residence = { country: CountryCode | null; countrySubdivision: string | null };

/** The form holds a choice that the user hasn't confirmed yet. */
const ResidenceFormContext = createContext<Residence>({ country: null, countrySubdivision: null });

/** The phone's settings suggest a country, so no network has to be asked for it. */
function suggestCountry(): CountryCode | null {
  const region = getLocales()[0]?.regionCode ?? '';
  return isKnownCountryCode(region) ? region : null;
}

type Context = 'onboarding' | 'settings';

function useReportCountry(type: Context) {
  const { analytics } = useServices(injectNativeAnalytics);
  return {
    reportChange: () =>
      analytics.report({
        type: events.tradingParameterChangedEvent.name,
        payload: { type, parameter: 'country' },
      }),
    /** A question that was dismissed has no country. */
    reportSelection(country: CountryCode | null) {
      const submission = country === suggestCountry() ? 'submitDefault' : 'submitCustom';
      analytics.report({
        type: events.tradingCountrySelectionEvent.name,
        payload: { type, action: country ? submission : 'cancel' },
      });
    },
  };
}

type Dismissal = {
  isApplicable: boolean;
  hasChosen: { current: boolean };
  reportSelection: (country: CountryCode | null) => void;
};

/** Leaving the settings as they were dismisses the question. */
function useReportDismissal({ isApplicable, hasChosen, reportSelection }: Dismissal) {
  const report = useRef(reportSelection);
  report.current = reportSelection;
  useEffect(
    () => () => {
      if (isApplicable && !hasChosen.current) report.current(null);
    },
    [isApplicable, hasChosen],
  );
}

type SettingsProps = { context: Context; children?: ReactNode };

/** A choice in the settings counts at once, and in onboarding when it is confirmed. */
export function TradingLocationSettings({ context, children }: SettingsProps) {
  const { translate } = useTranslate();
  const dispatch = useDispatch();
  const stored = useSelector(selectTradingResidence);
  const [residence, setResidence] = useState<Residence>(() => ({
    country: stored.country ?? (context === 'onboarding' ? suggestCountry() : null),
    countrySubdivision: stored.countrySubdivision,
  }));
  const { reportChange, reportSelection } = useReportCountry(context);
  const hasChosen = useRef(false);
  useReportDismissal({ isApplicable: context === 'settings', hasChosen, reportSelection });
  const choose = (chosen: Residence) => {
    hasChosen.current = true;
    setResidence(chosen);
    if (context === 'settings') dispatch(residenceActions.setResidence(chosen));
  };
  const chooseCountry = (chosen: CountryCode) => {
    choose({ country: chosen, countrySubdivision: null });
    reportChange();
    if (context === 'settings') reportSelection(chosen);
  };
  const { country, countrySubdivision } = residence;
  const subdivisions = useMemo(
    () =>
      (country ? (subdivisionsByCountry[country] ?? []) : []).map(({ code, name }) => ({
        value: code,
        label: name,
      })),
    [country],
  );
  return (
    <ResidenceFormContext value={residence}>
      <VStack flex={1} spacing="sp24">
        <TitleHeader
          titleVariant="headline-md"
          title={<Translation id="tradingResidence.locationSettings.title" />}
          subtitle={<Translation id="tradingResidence.locationSettings.subtitle" />}
        />
        <VStack spacing="sp12">
          <CountryPicker country={country} onSelect={chooseCountry} />
          {subdivisions.length > 0 && (
            <Select
              title={translate('tradingResidence.locationSettings.selectCountrySubdivisionLabel')}
              items={subdivisions}
              value={countrySubdivision}
              onSelectItem={(code) => choose({ country, countrySubdivision: code })}
              testID="@residence/subdivision"
            />
          )}
        </VStack>
        {children}
      </VStack>
    </ResidenceFormContext>
  );
}

export function OnboardingButtons({ afterPress }: { afterPress: () => void }) {
  const dispatch = useDispatch();
  const residence = useContext(ResidenceFormContext);
  const { country, countrySubdivision } = residence;
  const isComplete = country !== null && !isCountrySubdivisionEmpty(country, countrySubdivision);
  const { reportSelection } = useReportCountry('onboarding');
  const leave = () => {
    dispatch(residenceActions.setOnboardingVisited());
    afterPress();
  };
  const skip = () => {
    reportSelection(null);
    leave();
  };
  const confirm = () => {
    dispatch(residenceActions.setResidence(residence));
    reportSelection(country);
    leave();
  };
  return (
    <VStack spacing="sp12" style={{ marginTop: 'auto' }}>
      <Button
        isFullWidth
        isDisabled={!isComplete}
        onPress={confirm}
        testID="@onboarding/confirmLocation"
      >
        <Translation id="tradingResidence.locationSettings.confirm" />
      </Button>
      <Button
        isFullWidth
        intent="neutral"
        priority="secondary"
        onPress={skip}
        testID="@onboarding/skipLocation"
      >
        <Translation id="tradingResidence.locationSettings.skip" />
      </Button>
    </VStack>
  );
}
